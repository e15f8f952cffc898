/*
 * Builds the particle effects that are registered as templates under the path above each method.
 * Each method hands its own ParticleSettings to Flakes, which adds a Particles component to the
 * given root; SpeedLines and Wind then add RushingLines as well.
 */
namespace SnowTown.SkiJump.Cameras;

/// <summary>What streams past the camera. +z leads towards the viewer.</summary>
static class CameraEffectLooks
{
    static readonly Color Snow = Color.White.WithAlpha(0.8f);

    [Template("particle/Particle_line_002")]
    static void SpeedLines(SceneObject root)
    {
        Flakes(root, new()
        {
            Rate = 40, Life = new(0.25f, 0.4f), Speed = new(30, 45), Size = new(0.03f, 0.07f),
            Shape = Emitter.Box, Extent = new(7, 4, 6), From = Snow, To = Snow, Most = 30,
        });
        root.Add<RushingLines>();
    }

    /// <summary>The air bursts open round the picture's edge.</summary>
    [Template("particle/Particle_speed_up_01")]
    static void FullSpeed(SceneObject root) => Flakes(root, new()
    {
        Rate = 0, Burst = 46, Seconds = 0.05f, Life = new(0.25f, 0.45f), Speed = new(0.4f, 1.1f), Size = new(0.012f, 0.035f),
        Growth = 1.6f,
        Shape = Emitter.Ball, Extent = new(0.42f), From = Snow, To = Color.Clear, Most = 50,
    });

    [Template("particle/Particle_wind")]
    static void Wind(SceneObject root)
    {
        Flakes(root, new()
        {
            Rate = 34, Life = new(0.8f, 1.3f), Speed = new(9, 15), Size = new(0.03f, 0.08f),
            Shape = Emitter.Box, Extent = new(8, 5, 3), From = Snow, To = Snow, Most = 50,
        });
        // Flakes must have run first, or Get finds no Particles here. JumpCameraEffect calls Play
        // on its speed effects but only switches its wind effect on and off, so this one has to
        // start and loop by itself.
        root.Get<Particles>()!.PlayOnStart = root.Get<Particles>()!.Loop = true;
        root.Add<RushingLines>(lines => lines.Strength = 0.55f);
    }

    static void Flakes(SceneObject root, ParticleSettings settings) => root.Add<Particles>(snow => snow.Settings = settings);
}
