/*
 * Describes the particle templates that SledConfigData names by path, so a path must change in
 * both places. Each method adds particles to the root that fade from white to clear; JumpRoleSled
 * then plays, shows and hides them.
 */
namespace SnowTown.SkiJump.Jumper;

/// <summary>The snow below her skis. It lives shortly: the camera comes right behind it.</summary>
static class SledEffects
{
    static readonly Color Snow = Color.White.WithAlpha(0.85f);

    [Template("particle/Particle_trailing")]
    static void Trailing(SceneObject root) => root.Add<Particles>(snow =>
    {
        snow.Loop = true;
        snow.Settings = new()
        {
            Rate = 90, Life = new(0.08f, 0.15f), Speed = new(0.5f, 2), Size = new(0.04f, 0.10f), Growth = 2.4f,
            Gravity = new(0, 2, 0),
            Shape = Emitter.Cone, Angle = 30, World = true, From = Snow, To = Color.Clear, Most = 40,
        };
    });

    /// <summary>
    /// ShowLandingEffect doesn't call Play, so this one starts by itself and loops while OnFrame
    /// switches its object on and off.
    /// </summary>
    [Template("jump/particle_landing_fail")]
    static void Crash(SceneObject root) => root.Add<Particles>(snow =>
    {
        (snow.Loop, snow.PlayOnStart) = (true, true);
        snow.Settings = new()
        {
            Rate = 70, Burst = 12, Life = new(0.3f, 0.7f), Speed = new(1, 3.5f), Size = new(0.05f, 0.16f), Growth = 2.2f,
            Drag = 1,
            Gravity = new(0, -6, 0), Shape = Emitter.Ring, Extent = new(0.2f), From = Snow, To = Color.Clear, Most = 90,
        };
    });

    /// <summary>
    /// Has to die out, because HideWhenSettled waits for that. With a life of at most 0.6 seconds,
    /// 260 a second make 156 flakes, and the burst of 40 brings them to 196, below the 220 of Most.
    /// </summary>
    [Template("jump/particle_stop")]
    static void Stop(SceneObject root) => root.Add<Particles>(snow => snow.Settings = new()
    {
        Rate = 260, Burst = 40, Seconds = 0.75f, Life = new(0.25f, 0.6f), Speed = new(2, 6.5f), Size = new(0.02f, 0.07f),
        Growth = 1.5f,
        Drag = 1.2f, Gravity = new(0, -9, 0), Shape = Emitter.Cone, Angle = 34, Extent = new(0.12f), From = Color.White,
        To = Color.Clear, Most = 220,
    });
}
