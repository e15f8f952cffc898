using SkiaSharp;
using SnowTown.Art.Geometry;
using SnowTown.Art.Places.Modelling;

namespace SnowTown.Art.Places.Props;

/// <summary>Round things for close looks: few points of an outline become a smooth one.</summary>
static class Turned
{
    public const int Sides = 28;
    const int Steps = 4;   // between two points of an outline

    /// <summary>A soft outline through (radius, height) points. Twice the same point makes an edge.</summary>
    public static (float Radius, float Height)[] Smooth(params (float Radius, float Height)[] points)
    {
        var radius = new SmoothCurve([.. points.Select((p, i) => ((float)i, p.Radius))]);
        var height = new SmoothCurve([.. points.Select((p, i) => ((float)i, p.Height))]);
        return [.. Enumerable.Range(0, (points.Length - 1) * Steps + 1).Select(i => i / (float)Steps)
            .Select(t => (radius[t], height[t]))];
    }

    /// <summary>
    /// A hollow thing with a soft rim: cup, bowl, pot, vase. The outline runs from the middle of the foot to the rim; the inside
    /// follows it in the mesh's own finish.
    /// </summary>
    public static void AddVessel(this SolidMesh mesh, SKColor inside, float wall, params (float Radius, float Height)[] outline)
    {
        var outside = Smooth(outline);
        var (radius, height) = outside[^1];
        mesh.Lathe(Sides, [.. outside, (radius - wall * 0.15f, height + wall * 0.35f),
            (radius - wall * 0.5f, height + wall * 0.5f)]);
        (float, float)[] within =
        [
            .. outside.Where(p => p.Height > wall && p.Radius > wall).Select(p => (p.Radius - wall, p.Height))
            .Prepend((0, wall * 1.2f)),
            (radius - wall * 0.85f, height + wall * 0.35f), (radius - wall * 0.5f, height + wall * 0.5f),
        ];
        mesh.With(inside, mesh.Finish).Dish(Sides, within);
    }
}
