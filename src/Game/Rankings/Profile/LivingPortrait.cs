/*
 * Changes the texture of a LivePicture every four seconds of real time, following a fixed course
 * of moods. OnStart fetches the faces from the map's manager, and OnFrame does nothing while there
 * are none, so without a manager the picture is left as it is.
 */
using SnowTown.Shell.Map;

namespace SnowTown.Rankings.Profile;

/// <summary>
/// The values serve as indices into the faces, so their order must match that list.
/// </summary>
public enum Mood
{
    Calm,
    Surprised,
    Laughing,
}

/// <summary>Her photographs from the map, changed now and then: so her picture has a mood.</summary>
public sealed class LivingPortrait : SceneComponent
{
    const float ChangesEvery = 4;

    static readonly Mood[] Course = [Mood.Calm, Mood.Laughing, Mood.Calm, Mood.Surprised];

    IReadOnlyList<Texture> _faces = [];
    LivePicture _picture = null!;
    int _next;
    float _until;

    public static LivingPortrait Add(LivePicture picture) =>
        picture.Object.Add<LivingPortrait>(portrait => portrait._picture = picture);

    protected override void OnStart() => _faces = SceneObject.FindFirst<GameMapSceneManager>()?.Faces ?? [];

    protected override void OnFrame()
    {
        if (Clock.RealNow < _until || _faces.Count == 0)   // they are still being taken
            return;
        _until = Clock.RealNow + ChangesEvery;
        Take(Course[_next++ % Course.Length]);
    }

    void Take(Mood mood)
    {
        if (_faces.Count > (int)mood)
            _picture.Texture = _faces[(int)mood];
    }
}
