/*
 * Models tableware as turned outlines, tubes and one free surface, all added to the caller's mesh.
 * Cup and bowl go through Turned.AddVessel, which makes the inside from the outline; the bottle is
 * a closed body with label and cap laid over it. The tray instead sweeps a profile round the
 * rounded rectangle that Edge computes.
 */
using SkiaSharp;
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Props;

/// <summary>What stands on tables, in metres, with the origin in the middle below.</summary>
static class Tableware
{
    /// <summary>A fat mug, 8.5 cm high; its handle looks to the front.</summary>
    public static void AddCup(SolidMesh mesh, SKColor color)
    {
        // AddVessel adds half the wall above the last point, so the rim ends at 0.0835.
        mesh.With(color, Finish.Shiny).AddVessel(Cream, 0.003f,
            (0, 0), (0.022f, 0), (0.026f, 0.003f), (0.032f, 0.018f), (0.0335f, 0.05f), (0.0345f, 0.082f));
        // Half an ellipse from y = 0.069 down to 0.023. Its ends at z = 0.030 lie within the cup's
        // outer radius there, so the handle grows out of the wall.
        mesh.With(color.Shade(0.12f), Finish.Shiny).Tube(
            [.. Enumerable.Range(0, 13).Select(i => i / 12f * MathF.PI)
                .Select(a => new Vector3(0, 0.046f + 0.023f * MathF.Cos(a), 0.030f + 0.024f * MathF.Sin(a)))],
            0.005f, 12);
        mesh.With(White, Finish.Shiny)
            .Lathe(Turned.Sides, (0.0335f, 0.052f), (0.0352f, 0.054f), (0.0355f, 0.062f), (0.0338f, 0.064f));
    }

    /// <summary>
    /// All measures follow the radius: at 0.085 the wall is 4.25 mm thick and the outline ends 61
    /// mm up.
    /// </summary>
    public static void AddBowl(SolidMesh mesh, SKColor color, float radius = 0.085f) =>
        mesh.With(color, Finish.Shiny).AddVessel(Cream, radius * 0.05f,
            (0, 0), (radius * 0.42f, 0), (radius * 0.46f, radius * 0.05f), (radius * 0.78f, radius * 0.3f),
                (radius, radius * 0.72f));

    /// <summary>Soap, sauce or medicine: a plump bottle with a neck, a label all round and a cap.</summary>
    public static void AddBottle(SolidMesh mesh, SKColor color, SKColor cap, float height = 0.16f)
    {
        var h = height;
        mesh.With(color, Finish.Shiny).Lathe(Turned.Sides, Turned.Smooth(
            (0, 0), (0.19f * h, 0), (0.23f * h, 0.04f * h), (0.24f * h, 0.3f * h), (0.22f * h, 0.58f * h), (0.10f * h, 0.74f * h),
                (0.085f * h, 0.82f * h), (0, 0.82f * h)));
        mesh.With(Cream, Finish.Satin)
            .Lathe(Turned.Sides, (0.235f * h, 0.17f * h), (0.246f * h, 0.18f * h), (0.241f * h, 0.45f * h),
            (0.228f * h, 0.46f * h));
        // The cap begins at 0.80 of the height, below the neck's end at 0.82, and is wider than
        // the neck, so it covers the open-looking joint.
        mesh.With(cap, Finish.Satin).Lathe(Turned.Sides, Turned.Smooth(
            (0.115f * h, 0.80f * h), (0.125f * h, 0.82f * h), (0.12f * h, 0.95f * h), (0.10f * h, h), (0, h)));
    }

    /// <summary>Round corners, a raised rim, and a handle at each end.</summary>
    public static void AddTray(SolidMesh mesh, SKColor color, float width = 0.42f, float depth = 0.28f)
    {
        // Unit of the profile: In counts rims inwards from the nominal edge on each side, negative
        // is outwards. At -0.7 the lip stands 15.4 mm outside.
        const float rim = 0.022f;
        (float In, float Height)[] profile =
            [(1, 0), (0, 0), (-0.4f, 0.3f), (-0.7f, 1), (-0.4f, 1.12f), (-0.1f, 1), (0.2f, 0.35f), (0.5f, 0.25f)];
        mesh.With(color, Finish.Satin).Surface(64, profile.Length - 1, (u, v) =>
        {
            // v comes in steps of 1/7, one per profile point; rounding keeps a product such as
            // 2.9999 from being cut down to 2.
            var (inwards, height) = profile[(int)MathF.Round(v * (profile.Length - 1))];
            return Edge(u, width - inwards * rim * 2, depth - inwards * rim * 2, height * rim);
        }, wrap: true);
        // Width less one rim is the profile's last point, In = 0.5 at 0.25 rim high, so the floor
        // meets the edge. Change both together.
        mesh.With(color.Tint(0.35f), Finish.Satin)
            .Surface(64, 3, (u, v) => Edge(u, (width - rim) * v, (depth - rim) * v, 0.25f * rim), wrap: true,
            facing: Vector3.UnitY);
        foreach (var side in new[] { -1f, 1f })
            mesh.With(Yellow, Finish.Shiny).Tube(
                [.. Enumerable.Range(0, 9).Select(i => i / 8f * MathF.PI)
                    .Select(a => new Vector3(side * (width / 2 + 0.022f * MathF.Sin(a)), rim, depth * 0.2f * MathF.Cos(a)))],
                0.005f, 12);
    }

    /// <summary>A rectangle whose corners are as round as a cushion's.</summary>
    static Vector3 Edge(float u, float width, float depth, float height)
    {
        var (sin, cos) = MathF.SinCos(u * MathF.Tau);
        // The power below 1 pushes points towards the corners: at 45 degrees 0.707 becomes about
        // 0.86 of the half side.
        return new(width / 2 * Square(sin), height, depth / 2 * Square(cos));

        // Sign and Abs are needed because a negative number to a broken power gives NaN.
        static float Square(float x) => MathF.Sign(x) * MathF.Pow(MathF.Abs(x), 0.45f);
    }
}
