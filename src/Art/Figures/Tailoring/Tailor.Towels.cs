using SnowTown.Art.Figures.Hair;
using SnowTown.Art.Geometry;

namespace SnowTown.Art.Figures.Tailoring;

// What hair dries in.
sealed partial class Tailor
{
    /// <summary>
    /// A towel wound round the head: two soft rolls cross above the forehead, and its end is turned up like soft ice cream.
    /// </summary>
    public IEnumerable<Part> Turban(FigureLook terry)
    {
        var knot = new Vector3(0, 1.10f, 0.12f);
        Field wound = p =>
        {
            var skull = head.Skull(p);
            var folds = 0.10f * MathF.Abs(MathF.Sin(MathF.Atan2(p.X, p.Z + 0.1f) * 2.5f - 2.6f * p.Y));
            var dome = Sdf.SmoothMax(skull - 0.14f - folds, HatEdge(p, 0.62f, -0.40f), 0.06f);
            var rolls = Sdf.SmoothMin(Roll(p, skull, 1), Roll(p, skull, -1), 0.02f);
            return Sdf.SmoothMin(Sdf.SmoothMin(dome, rolls, 0.02f), Knot(p - knot), 0.03f);
        };
        var mesh = SurfaceNets.Build(wound, new(-1.7f, -0.9f, -1.7f), new(1.7f, 2.1f, 1.7f), 0.050f)
            .Keep(p => -0.05f - head.Skull(p));
        yield return new("turban", ToHead(mesh.BakeLight(wound, 0.22f, 1.1f).Simplify(0.005f, 0.4f)), terry);
    }

    /// <summary>Without them she'd look bald below it. They take the colour of her hair; a dye needs some to fall on.</summary>
    public Part Wisps() => new("wisps", new HairMaker(head, _bones).MakeWisps(),
        new(Surface.Hair, Fabrics.Hex("#7E4C2C")) { Second = Fabrics.Hex("#B47C4C") }, HasOutline: false, Detail: Detail.Fine);

    /// <summary>Low on one side, and up over the other.</summary>
    static float Roll(Vector3 p, float skull, float side)
    {
        var rise = Math.Clamp(p.X * side + 0.25f, 0, 1.2f) * Math.Clamp(p.Z + 0.4f, 0, 1);
        var off = HatEdge(p, 0.74f, -0.30f) + 0.50f * rise;
        return 0.85f * (new Vector2(skull - 0.12f, off).Length() - 0.125f);
    }

    static float Knot(Vector3 p)
    {
        const float tall = 0.50f;
        p.Z -= 0.25f * p.Y;
        var turns = 0.085f * MathF.Abs(MathF.Sin(MathF.Atan2(p.X, p.Z) / 2 + p.Y * 12));
        var wide = 0.37f * MathF.Sqrt(Math.Clamp(1 - p.Y / tall, 0, 1)) + turns;
        return 0.6f * MathF.Max(new Vector2(p.X, p.Z).Length() - wide, MathF.Max(p.Y - tall, -0.25f - p.Y));
    }
}
