using SkiaSharp;
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Present;

/// <summary>A wrapped box, 1.3 wide and 1 high, open at the top, and the lid that fits on it.</summary>
static class Gift
{
    public const float Width = 1.3f, Height = 1.0f;
    const float Wall = 0.07f, Band = 0.24f;

    static readonly SKColor Wrapping = Rose.Tint(0.06f), Ribbon = Yellow;

    public static SolidMesh Box()
    {
        var mesh = new SolidMesh();
        foreach (var turn in new[] { 0, 90, 180, 270 })
        {
            using var side = mesh.At(0, 0, 0, turn);
            mesh.With(Wrapping, Finish.Satin).Box(0, 0, Width / 2 - Wall / 2, Width, Height, Wall, 0.03f, 4);
            mesh.With(Ribbon, Finish.Shiny).Box(0, 0.01f, Width / 2 - Wall / 2 + 0.012f, Band, Height - 0.02f, Wall, 0.02f, 2);
            Dots(mesh);
        }
        mesh.With(Lamplight, new Finish(Glow: 0.5f)).Box(0, 0, 0, Width - 0.1f, 0.06f, Width - 0.1f, 0);
        return mesh;
    }

    public static SolidMesh Lid()
    {
        const float wide = Width + 0.12f, high = 0.26f;
        var mesh = new SolidMesh().With(Pink.Mix(Rose, 0.35f), Finish.Satin);
        mesh.Box(0, 0, 0, wide, high, wide, 0.05f, 3);
        mesh.With(Ribbon, Finish.Shiny);
        mesh.Box(0, -0.01f, 0, Band, high + 0.03f, wide + 0.025f, 0.03f, 3);
        mesh.Box(0, -0.01f, 0, wide + 0.025f, high + 0.03f, Band, 0.03f, 3);
        using (mesh.At(0, high + 0.02f, 0))
            Bow(mesh);
        return mesh;
    }

    /// <summary>White dots on the half of a side left and right of its ribbon.</summary>
    static void Dots(SolidMesh mesh)
    {
        mesh.With(White);
        for (var row = 0; row < 3; row++)
            foreach (var x in row % 2 == 0 ? new[] { -0.5f, -0.24f, 0.24f, 0.5f } : [-0.37f, 0.37f])
            {
                using var dot = mesh.Tilted(x, 0.2f + row * 0.3f, Width / 2 - 0.004f, 90);
                mesh.Ball(0, 0, 0, 0.055f, 0.2f, 12);
            }
    }

    /// <summary>Two full loops, two tails and a knot.</summary>
    static void Bow(SolidMesh mesh)
    {
        foreach (var side in new[] { -1, 1 })
        {
            using (mesh.Tilted(0, 0.1f, 0, 0, side * -62))
                Loop(mesh);
            using (mesh.Tilted(side * 0.05f, 0.05f, 0.1f, 62, 0, side * 38))
                mesh.Box(0, 0, 0, 0.17f, 0.55f, 0.035f, 0.015f, 2);
        }
        mesh.Ball(0, 0.12f, 0, 0.13f, 0.9f, 14);
    }

    /// <summary>A cushion that is thin at the knot and hollow at its end.</summary>
    static void Loop(SolidMesh mesh) => mesh.Surface(22, 12, (u, v) =>
    {
        (float Radius, float Height)[] profile =
        [
            (0, 0), (0.07f, 0.02f), (0.12f, 0.12f), (0.19f, 0.25f), (0.235f, 0.38f), (0.235f, 0.49f), (0.2f, 0.56f), (0.16f, 0.57f), (0.13f, 0.53f),
            (0.1f, 0.44f), (0.06f, 0.34f), (0.03f, 0.28f), (0, 0.26f),
        ];
        var (radius, height) = profile[(int)MathF.Round(v * (profile.Length - 1))];
        var around = SolidMesh.Around(u * MathF.Tau, radius, height);
        return around with { X = around.X * 0.62f };
    }, wrap: true);
}
