using SnowTown.Art.Geometry;

namespace SnowTown.Art.Figures.Tailoring;

/// <summary>How a coat is cut.</summary>
/// <param name="Length">How far it reaches below the hip.</param>
/// <param name="Flare">Radius at the hem.</param>
readonly record struct CoatCut(float Length = 0.20f, float Flare = 0.158f, float Sleeve = 1, float Opening = 0.060f,
    float Loose = 0.015f)
{
    public CoatCut() : this(Length: 0.20f) { }
}

// Coats, jackets and bathrobes. The part below the waist swings like a skirt.
sealed partial class Tailor
{
    Field ClothOf(CoatCut cut)
    {
        var bottom = Hip - cut.Length;
        var top = Waist + 0.02f;
        var upper = ClothOf(new TopCut { Loose = cut.Loose });
        Field bell = p =>
        {
            var t = Math.Clamp((top - p.Y) / (top - bottom), 0, 1.1f);
            var waist = _s.WaistHalf + cut.Loose + 0.007f;
            var wave = 0.004f * t * MathF.Cos(MathF.Atan2(p.X, p.Z) * 6);
            return 0.85f * (new Vector2(p.X, p.Z * (1.28f - 0.18f * t)).Length() - waist * (1 - t) - cut.Flare * t - wave);
        };
        return p => Sdf.SmoothMin(upper(p), MathF.Max(bell(p), p.Y - top), 0.035f);
    }

    Field EdgesOf(CoatCut cut) => And(
        Neckline(cut.Opening),
        Above(Hip - cut.Length),
        Sleeve(SleeveFull * cut.Sleeve - 0.014f),
        p => p.Y < Hip - 0.05f && MathF.Abs(p.X) > 0.24f ? 1 : -1); // no hands

    /// <summary>A coat swings from a little below the waist.</summary>
    WorkMesh CoatSwing(WorkMesh mesh) => Hanging(mesh, Hip + 0.02f);

    public Part Coat(FigureLook cloth, CoatCut cut) =>
        new("coat", CoatSwing(Shell(ClothOf(cut), EdgesOf(cut), 0.008f, Cell, Hip - cut.Length - 0.02f)), cloth);

    /// <summary>The front edge, a thin raised lip, and a row of buttons beside it.</summary>
    public IEnumerable<Part> CoatFront(FigureLook edge, FigureLook button, CoatCut cut)
    {
        var surface = ClothOf(cut);
        Vector3 least = new(-0.02f, Hip - cut.Length - 0.01f, 0.01f);
        Vector3 most = new(0.03f, NeckBase + 0.02f, 0.22f);
        var lip = SurfaceNets.Build(p => surface(p) - 0.0030f, least, most, 0.0105f)
            .Keep(And(EdgesOf(cut), p => MathF.Abs(p.X + 0.002f) - 0.0050f, p => 0.02f - p.Z));
        yield return new("coat edge", CoatSwing(Finish(lip, surface, 0)), edge, HasOutline: false, CastsShadow: false);
        yield return Buttons(surface, button, 0.0105f,
            [.. Enumerable.Range(0, 4).Select(i => (0.022f, NeckBase - 0.072f - i * 0.058f))]);
    }

    public IEnumerable<Part> CoatPockets(FigureLook cloth, CoatCut cut)
    {
        foreach (var x in Skeleton.Sides)
        {
            var patch = Patch(ClothOf(cut), p =>
                Pocket(p, 0.030f, 0.028f), new(x * 0.072f, Hip - 0.02f), 0.045f, 0.0065f, 0.005f);
            // So flat that an outline would break into dots.
            yield return new("pocket", CoatSwing(patch), cloth with { Thread = default }, HasOutline: false, Detail: Detail.Fine);
        }
    }
}
