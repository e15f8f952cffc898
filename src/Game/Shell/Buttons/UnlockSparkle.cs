using SnowTown.Look;

namespace SnowTown.Shell.Buttons;

/// <summary>Glints around an item that has just been opened.</summary>
static class UnlockSparkle
{
    const int Count = 7;
    const float Radius = 62, Seconds = 1.2f;

    [Template("particle_getfree")]
    static void Look(SceneObject root)
    {
        for (var i = 0; i < Count; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Count);
            Ui.Sparkle(root, sin * Radius, cos * Radius, 46, i * 0.05f);
        }
        Tween.Value(root, 0, 1, Seconds, _ => { }).Unscaled().Then(root.Destroy);
    }
}
