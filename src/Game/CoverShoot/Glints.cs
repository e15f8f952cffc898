using SnowTown.Look;

namespace SnowTown.CoverShoot;

static class Glints
{
    /// <summary>A ring of sparks round a thing on the screen.</summary>
    public static void Burst(SceneObject around, float radius, int count = 9)
    {
        for (var i = 0; i < count; i++)
        {
            var (sin, cos) = MathF.SinCos((i + Chance.Shared.Next(0, 100) / 150f) * MathF.Tau / count);
            Ui.Sparkle(around, radius * sin, radius * cos, 34 + 34 * (i % 3), 0.03f * (i % 4));
        }
    }
}
