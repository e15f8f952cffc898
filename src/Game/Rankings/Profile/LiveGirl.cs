using SnowTown.Characters.Faces;
using SnowTown.Characters.Motion;
using SnowTown.Characters.Roles;
using SnowTown.Kernel.Contexts;
using SnowTown.Shell.Map;

namespace SnowTown.Rankings.Profile;

/// <summary>
/// She herself looks out of a picture on the map, breathes, and does something now and then. Elsewhere, and until she is there,
/// the picture keeps its photograph.
/// </summary>
public sealed class LiveGirl : SceneComponent
{
    const int Sharpness = 2;   // pixels for each unit
    const float OpeningAngle = 24, GestureSeconds = 5;

    LumoRoleEntity? _girl;
    CaptureAvatarManager? _studio;
    Routine? _life;

    /// <summary>From where she is seen; she looks along z.</summary>
    public Vector3 Eye { get; set; } = new(0, 0.98f, 1.72f);

    /// <summary>One after the other, and again.</summary>
    public string[] Gestures { get; set; } = ["wave", "proud", "happy", "shy"];

    /// <summary>Seconds until the first.</summary>
    public float GreetsAfter { get; set; } = 0.9f;

    protected override void OnStart()
    {
        if (SceneObject.FindFirst<GameMapSceneManager>() is { } town
            && LumoRoot.GetInstance<LumoRoleControl>()?.CurRole is { } girl)
            _life = Run(Live(town, girl));
    }

    IEnumerator Live(GameMapSceneManager town, LumoRoleEntity girl)
    {
        yield return Wait.Until(() => !town.IsPhotographingHer);
        _girl = girl;
        girl.Object.ActiveSelf = true;
        girl.Object.SetLayer(CaptureAvatarManager.Layer);
        var waiting = new QWSceneAnimationData();
        waiting.SetStanbyData(new QWAnimationData("du_standby", "", WrapMode.Once));
        girl.Animation.SetAnimationData(waiting);
        girl.Animation.Play("du_standby");
        _studio = CaptureAvatarManager.Create(girl.Transform);
        _studio.Transform.LocalPosition = Eye;
        var picture = Object.Get<LivePicture>()!;
        var size = Object.Area.Size / picture.Part.Size * Sharpness;   // whole, also while only a part of her is seen
        var camera = _studio.m_AvatorCamera;
        (camera.FieldOfView, camera.Depth, camera.Enabled) = (OpeningAngle, -10, true);
        picture.Texture = camera.Target = new RenderTexture((int)size.X, (int)size.Y, samples: 4);
        yield return Wait.RealSeconds(GreetsAfter);
        for (var i = 0; ; i++)
        {
            Play(Gestures[i % Gestures.Length]);
            yield return Wait.RealSeconds(GestureSeconds);
        }
    }

    public void Play(string clip) => _girl?.Animation.Play(clip);
    public void Feel(Feeling feeling) => _girl?.Animation.React(feeling);

    /// <summary>She is needed elsewhere; the picture stays as it was last.</summary>
    public void LetGo()
    {
        _life?.Stop();
        if (_girl == null)
            return;
        _studio!.Object.Destroy();
        _girl.Object.SetLayer(0);
        _girl.Object.ActiveSelf = false;
        _girl = null;
    }

    protected override void OnEnabled() => Watch(true);
    protected override void OnDisabled() => Watch(false);

    void Watch(bool isSeen) => _studio?.m_AvatorCamera.Enabled = isSeen;

    protected override void OnDestroyed()
    {
        LetGo();
        (Object.Get<LivePicture>()?.Texture as RenderTexture)?.Destroy();
    }
}
