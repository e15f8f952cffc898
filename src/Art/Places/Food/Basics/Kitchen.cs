using SkiaSharp;
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Food.Basics;

/// <summary>What several dishes are made with.</summary>
static class Kitchen
{
    /// <summary>Coordinates for the relief: as seen from above, walls included.</summary>
    public static void Grain(this SolidMesh mesh) =>
        mesh.MapUv(0, v => new(v.Place.X + 0.37f * v.Place.Y + 300, v.Place.Z + 0.61f * v.Place.Y + 300));

    public static float Smooth(float from, float to, float x) => Ease.Smooth.At((x - from) / (to - from));

    /// <summary>A thread of cheese or honey: thin in the middle, sagging.</summary>
    public static void Thread(this SolidMesh mesh, Vector3 a, Vector3 b, float sag, float thick, float thin, int rings = 18)
    {
        var way = b - a;
        var side = Vector3.Normalize(Vector3.Cross(way, Vector3.UnitY));
        var other = Vector3.Normalize(Vector3.Cross(side, way));
        mesh.Surface(8, rings, (u, v) =>
        {
            var at = Vector3.Lerp(a, b, v) - Vector3.UnitY * sag * 4 * v * (1 - v);
            var radius = thin + (thick - thin) * MathF.Pow(MathF.Abs(2 * v - 1), 2.4f);
            var (sin, cos) = MathF.SinCos(u * MathF.Tau);
            return at + radius * (side * cos + other * sin);
        }, wrap: true);
    }

    static SKColor Grained(Vector3 p, float along, float across) =>
        WoodLight.Mix(Wood, 0.2f + 0.5f * Noise.At(p.X * along + 20, p.Z * across + 20));

    /// <summary>A round board, 5 high.</summary>
    public static void AddRoundBoard(this SolidMesh mesh, float radius)
    {
        (float R, float Y)[] rim = [(radius - 2, 0), (radius, 1.5f), (radius, 3.5f), (radius - 1.5f, 5)];
        mesh.With(WoodLight, new Finish(0.3f)).Paint = p => Grained(p, 0.05f, 0.9f);
        mesh.Dish(96, [.. rim, .. Enumerable.Range(1, 40).Select(i => ((radius - 1.5f) * (1 - i / 40f), 5f))]);
    }

    /// <summary>A board to cut on, 5 high.</summary>
    public static void AddBoard(this SolidMesh mesh, float width, float depth)
    {
        mesh.With(WoodLight, new Finish(0.3f)).Paint = p => Grained(p, 0.04f, 0.8f);
        mesh.Box(0, 0, 0, width, 5, depth, 2.2f, 60);
    }

    /// <summary>A chequered cloth, as far as the camera sees.</summary>
    public static void AddCloth(this SolidMesh mesh, float side = 26, int rows = 9, int columns = 12)
    {
        for (var r = -rows; r < rows; r++)
            for (var c = -columns; c < columns; c++)
            {
                mesh.With(((r & 1) + (c & 1)) switch { 0 => Cream, 2 => Red.Tint(0.22f), _ => Red.Tint(0.58f) });
                mesh.Surface(2, 2, (u, v) => new Vector3((c + u) * side, 0, (r + v) * side), facing: Vector3.UnitY);
            }
    }
}
