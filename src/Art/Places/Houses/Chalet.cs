/*
 * Builds a complete house into a Thing from a few colours, an icon, a seed and four measures that
 * can be overridden. Build sets the foundation, walls and roof first, then adds door, windows,
 * sign and light, and finally heaps of snow. Nearly all positions derive from the measures through
 * Half and Front, so a house with other sizes keeps its parts together. The record itself is not
 * changed by building.
 */
using SkiaSharp;
using SnowTown.Art.Places.Modelling;
using SnowTown.Art.Places.Winter;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Houses;

/// <summary>
/// The town's house: gable to the street, snow on the roof, beams, windows, door and sign. Shops differ in colour and size.
/// </summary>
sealed record Chalet(SKColor Wall, SKColor Trim, SKColor Roof, SKColor Curtain, string Icon, int Seed)
{
    const float Overhang = 0.95f;

    public float Width { get; init; } = 7.4f;
    public float Depth { get; init; } = 6.4f;
    public float WallHeight { get; init; } = 3.7f;
    public float Rise { get; init; } = 3.1f;

    float Half => Width / 2;
    float Front => Depth / 2;

    public void Build(Thing house)
    {
        house.Mesh.With(Stone.Mix(Lilac, 0.35f)).Box(0, -1.2f, 0, Width + 0.5f, 1.65f, Depth + 0.5f, 0.12f);
        BuildWalls(house.Mesh);
        BuildRoof(house.Mesh);
        house.AddDoor(0, Front, 1.35f, 2.35f, Roof, White);
        foreach (var side in new[] { -1f, 1f })
            BuildSide(house, side);
        house.AddSign(Icon, 0, WallHeight + Rise * 0.3f, Front + 0.42f, 2.35f, Roof);
        house.Glow(0, 2.4f, Front + 1, 2.2f, Lamplight, 0.16f);
        for (var i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f + Seed);
            // The seed shifts the heaps, but the same seed repeats them. The first swaps front for
            // back: with seed 7 and default sizes the cosine is positive, yet it lies at x = 2.8,
            // z = -3.35.
            SnowField.AddHeap(house.Mesh, sin * (Half + 0.6f), 0, MathF.Sign(cos) * (Front + 0.15f) * (i == 0 ? -1 : 1),
                1 + 0.3f * (i % 3), 0.45f, i, 8);
        }
    }

    void BuildWalls(SolidMesh mesh)
    {
        // Darkest at the foot, with a shade of 0.1 that fades to nothing at a height of about 3.3.
        mesh.With(Wall, Finish.Painted).Paint = p => Wall.Shade(Math.Clamp(0.10f - p.Y * 0.03f, 0, 0.1f));
        // Wall and gable are one outline, drawn out along the depth.
        mesh.Extrude([new(-Half, 0.3f), new(Half, 0.3f), new(Half, WallHeight), new(0, WallHeight + Rise),
            new(-Half, WallHeight)], Depth, 0.06f);
        mesh.With(Trim).Box(0, WallHeight - 0.18f, Front, Width, 0.32f, 0.24f, 0);
        foreach (var side in new[] { -1f, 1f })
            foreach (var end in new[] { -1f, 1f })
                mesh.Box(side * (Half - 0.1f), 0.3f, end * Front, 0.34f, WallHeight - 0.3f, 0.22f, 0);
    }

    void BuildRoof(SolidMesh mesh)
    {
        var slope = Rise / Half;
        // The eave continues the gable's slope beyond the wall: by default 3.1 / 3.7 = 0.84, which
        // lowers it by 0.8 to 2.9.
        var (reach, eave, ridge) = (Half + Overhang, WallHeight - slope * Overhang, WallHeight + Rise);
        mesh.With(Roof).Extrude(
            [new(-reach, eave - 0.02f), new(0, ridge), new(reach, eave - 0.02f), new(reach, eave + 0.28f), new(0, ridge + 0.34f),
                new(-reach, eave + 0.28f)],
            Depth + 1.7f, 0.05f);
        // The snow starts at the eave, and its rise is the whole way from eave to ridge, so it
        // keeps the slope of the roof.
        using (mesh.At(0, eave + 0.24f, 0))
            RoofSnow.Add(mesh, reach + 0.12f, Rise + slope * Overhang + 0.08f, Depth + 2.25f, 0.66f, Seed);
    }

    void BuildSide(Thing house, float side)
    {
        // The front window must come before the turn below, after which x runs along the side
        // wall.
        house.AddWindow(side * Half * 0.62f, 2.05f, Front + 0.02f, 1.25f, 1.45f, Curtain, White);
        using var wall = house.Mesh.At(side * Half, 0, 0, side * 90);
        foreach (var x in new[] { -1.4f, 1.4f })
            house.AddWindow(x, 2.05f, 0.02f, 1.2f, 1.4f, Curtain, White, sill: false);
    }
}
