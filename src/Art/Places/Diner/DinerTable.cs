using SkiaSharp;
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Diner;

/// <summary>Her table. The chequered cloth goes on to the right, where the menu hangs.</summary>
static class DinerTable
{
    public const float Top = 0.54f;

    const float Wide = 4.2f, Deep = 0.72f, Middle = 0.52f;
    const float PlateZ = 0.37f;
    const int Rows = 9, Columns = 52;

    public static void Build(Place place)
    {
        AddCloth(place.Add("Table").Mesh);
        AddPlate(place.Add("Plate", 0, Top, PlateZ).Mesh);
        AddFork(place.Add("Fork", -0.232f, Top, PlateZ - 0.03f, 8, 1.3f).Mesh);
        AddSpoon(place.Add("Spoon", -0.18f, Top, PlateZ - 0.03f, 4, 1.3f).Mesh);
        AddFlowers(place.Add("Flowers", -0.56f, Top, 0.36f).Mesh);
        place.Mark("Food", 0, Top + 0.008f, PlateZ);
    }

    static void AddCloth(SolidMesh cloth)
    {
        for (var row = 0; row < Rows; row++)
            for (var column = 0; column < Columns; column++)
            {
                var (x, z) = ((column - Columns / 2f) * Wide / Columns, Middle + (row - Rows / 2f) * Deep / Rows);
                cloth.With((row + column) % 2 == 0 ? Cream : row % 2 == 0 ? Red.Tint(0.12f) : Red.Tint(0.42f))
                    .Surface(1, 1, (u, v) => new Vector3(x + u * Wide / Columns, Top, z + v * Deep / Rows),
                        facing: Vector3.UnitY);
            }
        cloth.With(Cream).Surface(120, 4, (u, v) =>
            new Vector3((u - 0.5f) * Wide, Top - 0.20f * v, Middle + Deep / 2 + 0.012f * MathF.Sin(u * 140) * v + 0.02f * v),
                facing: Vector3.UnitZ);
    }

    static void AddPlate(SolidMesh plate)
    {
        const float radius = 0.135f;
        plate.With(White, Finish.Shiny)
            .Dish(64, (radius * 0.55f, 0), (radius, 0.012f), (radius * 0.985f, 0.0145f), (radius * 0.72f, 0.006f),
            (radius * 0.6f, 0.0045f), (0, 0.0045f));
        plate.With(Sky, Finish.Shiny).Dish(64, (radius * 0.94f, 0.0136f), (radius * 0.90f, 0.0126f));
    }

    static readonly SKColor Silver = Stone.Tint(0.6f);

    /// <summary>Both lie with their handles towards her, as she will take them.</summary>
    static void AddFork(SolidMesh fork)
    {
        fork.With(Silver, Finish.Shiny)
            .Tube([new(0, 0.006f, -0.06f), new(0, 0.005f, 0), new(0, 0.007f, 0.045f)], 0.0042f, 10, 0.003f);
        fork.Box(0, 0.005f, 0.052f, 0.022f, 0.003f, 0.014f, 0.001f);
        for (var i = 0; i < 4; i++)
            fork.Rod(new(-0.0093f + i * 0.0062f, 0.0065f, 0.058f), new(-0.0093f + i * 0.0062f, 0.010f, 0.086f), 0.0017f, 6);
    }

    static void AddSpoon(SolidMesh spoon)
    {
        spoon.With(Silver, Finish.Shiny)
            .Tube([new(0, 0.006f, -0.06f), new(0, 0.005f, 0), new(0, 0.007f, 0.048f)], 0.0042f, 10, 0.003f);
        foreach (var side in new[] { 1f, -1f })
            spoon.Surface(24, 6, (u, v) =>
            {
                var (sin, cos) = MathF.SinCos(u * MathF.Tau);
                return new(0.0155f * v * sin, 0.002f + 0.008f * v * v + side * 0.0006f, 0.066f + 0.022f * v * cos);
            }, wrap: true, facing: new(0, side, 0));
    }

    static void AddFlowers(SolidMesh flowers)
    {
        flowers.With(Sky.Mix(Mint, 0.2f), Finish.Shiny)
            .Lathe(32, (0, 0), (0.045f, 0), (0.062f, 0.03f), (0.066f, 0.08f), (0.045f, 0.14f), (0.036f, 0.18f), (0.048f, 0.20f),
            (0.04f, 0.20f), (0.03f, 0.18f), (0, 0.15f));
        (float X, float Y, float Z, SKColor Color)[] heads =
            [(-0.075f, 0.33f, 0.01f, Rose), (0.005f, 0.39f, -0.02f, Pink), (0.075f, 0.35f, 0.015f, Yellow),
                (0.03f, 0.30f, 0.05f, Coral)];
        foreach (var (x, y, z, color) in heads)
        {
            flowers.With(Leaf).Tube([new(0, 0.16f, 0), new(x * 0.5f, 0.25f, z), new(x, y, z)], 0.006f, 6);
            using var head = flowers.Tilted(x, y, z, 58, -x * 200);
            for (var petal = 0; petal < 6; petal++)
            {
                var p = SolidMesh.Around(petal * MathF.Tau / 6, 0.030f, 0);
                flowers.With(color, Finish.Satin).Ball(p.X, 0, p.Z, 0.021f, 0.55f, 10);
            }
            flowers.With(color == Yellow ? Coral : Amber, Finish.Satin).Ball(0, 0.008f, 0, 0.018f, 0.7f, 10);
        }
    }
}
