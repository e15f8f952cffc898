using SkiaSharp;
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Props;

/// <summary>What swings and flutters. The origin is where it hangs, so that the game can turn it there.</summary>
static class Hanging
{
    /// <summary>A warm lamp on a cord.</summary>
    public static void AddLamp(Thing lamp, SKColor color, float cord = 0.5f, float width = 0.36f)
    {
        var r = width / 2;
        var mesh = lamp.Mesh;
        mesh.With(Plum).Rod(Vector3.Zero, new(0, -cord, 0), 0.006f, 12);
        using (mesh.At(0, -cord - r, 0))
        {
            mesh.With(color, Finish.Satin)
                .Lathe(Turned.Sides, Turned.Smooth((r, 0), (0.95f * r, 0.25f * r), (0.62f * r, 0.68f * r), (0.2f * r, 0.95f * r),
                (0, r)));
            mesh.With(Lamplight, Finish.Lit).Dish(Turned.Sides, (0.97f * r, 0.01f * r), (0.6f * r, 0.6f * r), (0, 0.8f * r));
            mesh.With(Lamplight.Tint(0.4f), Finish.Lit).Ball(0, 0.12f * r, 0, 0.32f * r, 1, 20);
        }
        lamp.Glow(0, -cord - r, 0, 1.2f * r, Lamplight, 0.3f);
    }

    /// <summary>Cloth with a white stripe, hanging from the y axis to the right.</summary>
    public static void AddFlag(SolidMesh mesh, SKColor color, float width, float height)
    {
        foreach (var side in new[] { 1f, -1f })
        {
            mesh.With(color, Finish.Satin).Paint = p => MathF.Abs(p.Y + height / 2) < height / 6 ? White : color;
            mesh.Surface(20, 12, (u, v) =>
                new(u * width, -v * height, 0.07f * width * MathF.Sin(u * 7) * u + side * 0.001f), facing: new(0, 0, side));
        }
        mesh.Paint = null;
    }
}
