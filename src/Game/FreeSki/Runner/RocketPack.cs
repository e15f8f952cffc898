/*
 * Builds the template that RocketRide instantiates on her spine: a child named Pack that holds the
 * model, a flame on each nozzle, and a ClipPlayer with the five clips. The clips find their target
 * by the name Pack and are played by their own names, so both sets of strings must stay in step
 * with RocketRide. That class also takes the first child of the root for the sound of the flames,
 * so Pack has to remain the first.
 */
using SnowTown.Look;

namespace SnowTown.FreeSki.Runner;

/// <summary>The rocket on her back and how it moves there.</summary>
static class RocketPack
{
    const float Tilt = 16, TurnSeconds = 0.4f;

    [Template("rocketPackage")]
    static void Build(SceneObject root)
    {
        var place = root.Child("Pack").Transform;
        place.LocalScale = Vector3.Zero;   // it grows out of nothing
        var pack = Resources.Get<ObjectTemplate>("Run/RocketPack")!.Create(place);
        // A model without one of these marks simply gets no flame there.
        foreach (var mark in (string[])["Flame1", "Flame2"])
            if (pack.Transform.Find(mark) is { } nozzle)
                Flame(nozzle.Object);
        root.Add<ClipPlayer>(player =>
        {
            Add(player, new AnimationClip("freeski_fly_start", 0.3f)
                .Track("Pack", Property.ScaleX, Pop).Track("Pack", Property.ScaleY, Pop).Track("Pack", Property.ScaleZ, Pop));
            Add(player, new AnimationClip("freeski_fly", 0.8f) { Wrap = Wrap.Loop }
                .Track("Pack", Property.PositionY, Curve.Lines(0.8f, 0, 0.012f, 0, -0.012f, 0)));
            Add(player, Lean("freeski_fly_left", Tilt));
            Add(player, Lean("freeski_fly_right", -Tilt));
            Add(player, new AnimationClip("freeski_fly_end", 0.5f)
                .Track("Pack", Property.AngleZ, Curve.Lines(0.5f, 0, 7, -7, 5, -5, 0)));
        });
    }

    /// <summary>
    /// Swells to 1.15 after 0.2 seconds and settles at full size at 0.3, the length of the start
    /// clip.
    /// </summary>
    static Curve Pop => new(new Curve.Key(0, 0), new Curve.Key(0.2f, 1.15f), new Curve.Key(0.3f, 1));

    /// <summary>
    /// Reaches the full tilt after 0.16 of the 0.4 seconds and is upright again at the end, so the
    /// looping flight clip can follow without a jump in the angle.
    /// </summary>
    static AnimationClip Lean(string name, float degrees) => new AnimationClip(name, TurnSeconds)
        .Track("Pack", Property.AngleZ, new Curve(new(0, 0), new(TurnSeconds * 0.4f, degrees), new(TurnSeconds, 0)));

    static void Add(ClipPlayer player, AnimationClip clip) => player.Clips[clip.ClipName] = clip;

    static void Flame(SceneObject nozzle)
    {
        // The flame gets a child of its own, so the quarter turn leaves the nozzle as the model
        // has it.
        var flame = nozzle.Child("Fire");
        flame.Transform.LocalAngles = new(90, 0, 0);
        flame.Add<Particles>(fire =>
        {
            (fire.PlayOnStart, fire.Loop) = (true, true);
            fire.Settings = new()
            {
                Rate = 60, Life = new(0.18f, 0.34f), Speed = new(3, 5), Size = new(0.16f, 0.3f), Growth = 0.25f,
                Shape = Emitter.Cone, Angle = 10, Glows = true, Most = 40,
                From = Palette.Yellow.ToColor(), To = Palette.Rose.ToColor().WithAlpha(0),
            };
        });
    }
}
