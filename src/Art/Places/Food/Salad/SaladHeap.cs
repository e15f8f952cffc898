using SkiaSharp;
using SnowTown.Art.Places.Modelling;

namespace SnowTown.Art.Places.Food.Salad;

/// <summary>How high the slices in the bowl lie, and what lies on them: sauce, and whatever the child adds.</summary>
static class SaladHeap
{
    const int Slices = 15, Passes = 7, Points = 420;
    const float Radius = 12.5f, Thick = 3, Bed = 47, Wide = 37, SauceWide = 1.15f, Steepest = 0.55f;

    static readonly SKColor Dressing = new(0xFFFFF3CF);

    /// <summary>All slices lean towards who looks.</summary>
    public static float Top(float x, float z)
    {
        var top = Bed - 0.004f * (x * x + z * z);
        for (var i = 0; i < Slices; i++)
        {
            var far = 8.6f * MathF.Sqrt(i + 0.5f);
            var at = SolidMesh.Around(-i * Turns.Golden, far, 0);
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(26 + i % 3 * 5));
            var (across, along) = (x - at.X, (z - at.Z) / cos);
            if (across * across + along * along < Radius * Radius)
                top = MathF.Max(top, 50 - far * 0.12f - at.Z * 0.08f + Thick - along * sin);
        }
        return top;
    }

    /// <summary>Soft and unseen; things put on the salad stand on it.</summary>
    public static void AddTop(SolidMesh top) => top.Surface(48, 18, (u, v) =>
    {
        var p = SolidMesh.Around(u * MathF.Tau, 50 * v, 0);
        return p with
        {
            Y = Enumerable.Range(0, 13)
            .Average(i => Top(p.X + 1.8f * MathF.Sqrt(i) * MathF.Sin(i * Turns.Golden),
            p.Z + 1.8f * MathF.Sqrt(i) * MathF.Cos(i * Turns.Golden))) + 1
        };
    }, wrap: true, facing: Vector3.UnitY);

    /// <summary>A thread that runs to and fro. Its length is its texture's height.</summary>
    public static void AddSauce(SolidMesh sauce)
    {
        var way = Hanging([.. Enumerable.Range(0, Points).Select(i => Way(i / (Points - 1f)))]);
        sauce.With(Dressing, new Finish(0.9f)).Surface(8, Points - 1, (u, v) =>
        {
            var i = (int)MathF.Round(v * (Points - 1));
            var ahead = Vector3.Normalize(way[Math.Min(i + 1, Points - 1)] - way[Math.Max(i - 1, 0)]);
            var side = Vector3.Normalize(Vector3.Cross(ahead, Vector3.UnitY));
            var (sin, cos) = MathF.SinCos(u * MathF.Tau);
            var thick = SauceWide * (1 + 0.22f * MathF.Sin(i * 0.23f)) * MathF.Sqrt(Math.Clamp(MathF.Min(v, 1 - v) * 60, 0, 1));
            return way[i] + thick * (side * cos * 1.25f + Vector3.Cross(side, ahead) * sin);
        }, wrap: true, withUv: true);
    }

    /// <summary>From the bottle, one unit long and downwards.</summary>
    public static void AddStream(SolidMesh stream) => stream.With(Dressing, new Finish(1)).Surface(12, 24, (u, v) =>
        SolidMesh.Around(u * MathF.Tau + v * 4, (2 - 0.9f * MathF.Sqrt(v)) * (1 + 0.2f * MathF.Cos(2 * u * MathF.Tau)), -v),
            wrap: true);

    static Vector3 Way(float t)
    {
        var z = 33 - 66 * t;
        var x = MathF.Sqrt(Wide * Wide - 0.8f * z * z) * MathF.Sin(t * MathF.PI * Passes);
        return new(x, Top(x, z) + SauceWide * 0.6f, z);
    }

    /// <summary>From slice to slice it hangs: it never falls steeply.</summary>
    static Vector3[] Hanging(Vector3[] way)
    {
        void Hold(int i, int by) => way[i].Y =
            MathF.Max(way[i].Y, way[by].Y - Steepest * Vector2.Distance(new(way[i].X, way[i].Z), new(way[by].X, way[by].Z)));
        for (var i = 1; i < way.Length; i++)
            Hold(i, i - 1);
        for (var i = way.Length - 2; i >= 0; i--)
            Hold(i, i + 1);
        return way;
    }
}
