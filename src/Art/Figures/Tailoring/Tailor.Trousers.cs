using SnowTown.Art.Geometry;

namespace SnowTown.Art.Figures.Tailoring;

// Trousers, tights and socks.
sealed partial class Tailor
{
    /// <summary>Keeps a clear gap between the trouser legs below the crotch.</summary>
    Field TwoLegs(Field cloth)
    {
        var crotch = Hip - 0.125f;
        return p => Sdf.SmoothMax(cloth(p), MathF.Min(0.011f, 0.35f * (crotch - p.Y)) - MathF.Abs(p.X), 0.008f);
    }

    /// <summary>Patterns run around each leg.</summary>
    WorkMesh Legwear(WorkMesh mesh) => mesh.Each(v =>
    {
        v.Uv = body.LegUv(v.Position);
        return v;
    });

    public IEnumerable<Part> Trousers(
        FigureLook cloth, FigureLook? trim, float hem = 0.055f, float loose = 0.005f, float legs = 0.006f, float waist = 0.040f,
        float band = 0.020f)
    {
        var field = TwoLegs(new BlobField(body.Blobs(loose, legs, feet: false, arms: false)).Distance);
        WorkMesh Piece(Field f, Field keep, float fold) =>
            Legwear(Shell(f, keep, fold, Cell, hem - 0.02f, Hip + waist + 0.03f, 0.18f, 0.14f));
        if (trim is null)
        {
            yield return new("pants", Piece(field, And(Below(Hip + waist), Above(hem)), 0.006f), cloth);
            yield break;
        }
        yield return new("pants", Piece(field, And(Below(Hip + waist), Above(hem + band)), 0), cloth);
        yield return new("pants trim", Piece(p => field(p) - 0.003f, And(Below(hem + band), Above(hem)), 0.007f), trim.Value);
    }

    /// <summary>Trousers with a bib and straps over the shoulders.</summary>
    public IEnumerable<Part> Dungarees(FigureLook cloth, FigureLook cuffs, FigureLook buttons, float hem = 0.075f)
    {
        var volume = TwoLegs(new BlobField(body.Blobs(0.0155f, 0.002f, feet: false)).Distance);
        var bibTop = NeckBase - 0.085f;
        var bib = And(Below(bibTop), p => MathF.Abs(p.X) - 0.050f - 0.25f * MathF.Max(0, bibTop - 0.02f - p.Y), p => -p.Z);
        var straps = And(
            p => MathF.Abs(MathF.Abs(p.X) - 0.046f - 0.022f * Math.Clamp((p.Y - NeckBase + 0.080f) / 0.060f, 0, 1)
                + (p.Z < 0 ? 0.25f * MathF.Max(0, NeckBase - 0.05f - p.Y) : 0)) - 0.0095f,
            Above(Waist));
        var all = And(Or(Below(Waist + 0.008f), bib, straps), p => body.AlongArm(p) + 0.004f, Above(hem));
        yield return new(
            "dungarees", Shell(volume, And(all, Above(hem + 0.026f)), 0.005f, 0.0115f, hem - 0.02f, wide: 0.18f, deep: 0.14f),
            cloth);
        yield return new(
            "cuffs",
            Shell(p => volume(p) - 0.004f, And(all, Below(hem + 0.026f)), 0.007f, Cell, hem - 0.02f, hem + 0.06f, 0.18f, 0.14f),
            cuffs);
        yield return new(
            "pocket", Patch(volume, p => Pocket(p, 0.030f, 0.026f), new(0, Chest - 0.050f), 0.05f, 0.0040f, 0.003f), cloth,
            Detail: Detail.Fine);
        yield return Buttons(p => volume(p) - 0.001f, buttons, 0.0085f, (0.043f, bibTop - 0.012f), (-0.043f, bibTop - 0.012f));
    }

    /// <summary>Short tights that belong under every skirt.</summary>
    public Part Shorts(FigureLook cloth) =>
        Stockings("shorts", cloth, And(Below(Hip - 0.105f), Above(Hip - 0.148f)), Snug(0.0015f)) with { Detail = Detail.Form };

    /// <summary>
    /// Thickness of what is worn under a skirt. Towards the hips it shrinks, so that it stays there when legs lift.
    /// </summary>
    Field Snug(float thick) => p => thick - 0.032f * Math.Clamp((p.Y - Hip + 0.144f) / 0.064f, 0, 1);

    /// <summary>What can be seen of a sock: the shoe hides the rest.</summary>
    /// <param name="from">Height of the opening of the shoe.</param>
    /// <param name="toes">How far towards the toes an open shoe shows it.</param>
    public Part Socks(FigureLook cloth, float top, float from = 0.030f, float toes = 0.058f) =>
        Stockings("socks", cloth, And(Below(top), Above(from), p => p.Z - toes), _ => 0.0044f) with { Detail = Detail.Fine };

    /// <summary>A very thin second skin; socks go over it.</summary>
    public Part Tights(FigureLook cloth, float top, float bottom = 0.030f, float thick = 0.0015f) =>
        Stockings("tights", cloth, And(Below(top), Above(bottom)), Snug(thick));

    /// <summary>All that is seen of her legs below a long gown. There are no knees that could come through it.</summary>
    public Part Shins(FigureLook skin, float top) => new("shins", body.Legs().Keep(Below(top)), skin, Detail: Detail.Exact);

    Part Stockings(string name, FigureLook cloth, Field keep, Field thick)
    {
        var mesh = Legwear(body.Stockings(keep, thick).MeasureEdges().FoldEdges(0.002f));
        return new(name, mesh, cloth with { Folds = 0.25f }, Detail: Detail.Exact);
    }
}
