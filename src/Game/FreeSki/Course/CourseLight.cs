/*
 * Colours the light, sky and haze by where the camera is along the course. Every late frame
 * CourseLight asks EnvironmnetControl for the landscape here and the one 70 metres ahead, mixes
 * their moods if they differ, and writes the result to the scene's Lighting. Nothing is kept
 * between frames, so a jump of the camera gives the right light at once.
 */
namespace SnowTown.FreeSki.Course;

/// <summary>Each landscape has its hour: morning in the woods, cold noon in the rocks, golden afternoon in the village.</summary>
public sealed class CourseLight : SceneComponent
{
    const float Change = 70;   // metres from one light to the next

    readonly record struct Mood(Color Sun, Color Sky, Color Bounce, Color Haze, Color Tint)
    {
        public static Mood Mix(Mood from, Mood to, float share) => new(
            Color.Mix(from.Sun, to.Sun, share), Color.Mix(from.Sky, to.Sky, share), Color.Mix(from.Bounce, to.Bounce, share),
            Color.Mix(from.Haze, to.Haze, share), Color.Mix(from.Tint, to.Tint, share));
    }

    static readonly Mood
        Forest = new(
            new(0.74f, 0.61f, 0.41f), new(0.38f, 0.48f, 0.72f), new(0.42f, 0.38f, 0.48f),
            new(0.75f, 0.82f, 0.95f), Color.White),
        Rocky = new(
            new(0.66f, 0.61f, 0.50f), new(0.34f, 0.49f, 0.80f), new(0.38f, 0.40f, 0.56f),
            new(0.66f, 0.80f, 0.97f), new(0.86f, 0.95f, 1)),
        Village = new(
            new(0.84f, 0.58f, 0.32f), new(0.42f, 0.43f, 0.70f), new(0.48f, 0.37f, 0.46f),
            new(0.95f, 0.80f, 0.84f), new(1, 0.88f, 0.86f));

    Lighting _light = null!;
    EnvironmnetControl _course = null!;

    protected override void OnStart()
    {
        _light = SceneObject.FindFirst<Lighting>()!;
        // CourseScene adds this component before EnvironmnetControl, so the course can be looked
        // up only after both are there.
        _course = Object.Get<EnvironmnetControl>()!;
    }

    protected override void OnLateFrame()
    {
        if (Camera.Main is not { } eye)
            return;
        var way = eye.Transform.Position.Z;
        var mood = MoodAt(way);
        (_light.Sun, _light.Sky, _light.Bounce) = (mood.Sun, mood.Sky, mood.Bounce);
        (_light.Haze, _light.SkyTint) = (mood.Haze, mood.Tint);
    }

    /// <summary>The change is over where the new landscape begins.</summary>
    Mood MoodAt(float way)
    {
        // Change must stay shorter than a part, or a whole landscape could lie between the two
        // places and be missed.
        var (here, ahead) = (_course.GetLandscapeAt(way), _course.GetLandscapeAt(way + Change));
        if (here == ahead)
            return Of(here);
        var border = EnvironmnetControl.GetPartStart(way + Change);
        // The share grows from 0 to 1 on the way to the border. With a border at 299.9 and the
        // camera at 264.9, 35 metres are left, so it is 1 - 35 / 70 = 0.5.
        return Mood.Mix(Of(here), Of(ahead), 1 - (border - way) / Change);
    }

    static Mood Of(TrackType landscape) => landscape switch
    {
        TrackType.Rocky => Rocky,
        TrackType.Village => Village,
        _ => Forest,
    };
}
