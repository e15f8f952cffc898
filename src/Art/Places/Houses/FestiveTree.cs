/*
 * Decorates a ready-made pine, scaled up, with coloured bulbs and a star, adding light to half of
 * the bulbs and to the star.
 */
using SkiaSharp;
using SnowTown.Art.Places.Modelling;
using SnowTown.Art.Places.Winter;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Houses;

/// <summary>The town's tree, 11 high: bulbs in a spiral and a star.</summary>
static class FestiveTree
{
    const int Bulbs = 46;

    static readonly SKColor[] Colors = [Yellow, Rose, Sky, Lilac, Coral];

    public static void Build(Thing tree)
    {
        tree.Mesh.Append(Pines.Festive(), 1.9f);
        for (var i = 0; i < Bulbs; i++)
        {
            var (share, color) = (i / (float)Bulbs, Colors[i % Colors.Length]);
            // About six bulbs to a turn, narrowing from radius 2.95 to 0.64 as they climb.
            var p = SolidMesh.Around(i * 1.05f, 2.95f * (1 - share * 0.8f), 1.7f + share * 7);
            tree.Mesh.With(color, new Finish(0.9f, 0.35f)).Ball(p.X, p.Y, p.Z, 0.21f, 1, 6);
            if (i % 2 == 0)
                tree.Glow(p.X, p.Y, p.Z, 0.6f, color, 0.35f);
        }
        // Stays in force to the end, so the star and its glow can both use the origin.
        using var top = tree.Mesh.At(0, 10.3f, 0);
        tree.Mesh.With(Yellow, new Finish(0.8f, 0.6f));
        tree.Mesh.Extrude([.. Enumerable.Range(0, 10).Select(i => (i % 2 == 0 ? 0.95f : 0.45f) * HouseParts.Turned(i / 10f))],
            0.35f, 0.1f);
        tree.Glow(0, 0, 0, 1.9f, Yellow, 0.3f);
    }
}
