using SnowTown.Art.Geometry;

namespace SnowTown.Art.Figures.Tailoring;

enum Neck
{
    Round,
    V,
    Straps,
}

/// <summary>How a top is cut.</summary>
/// <param name="Sleeve">Part of the arm that is covered.</param>
/// <param name="Hem">Lower edge, seen from the hip.</param>
/// <param name="Loose">Room between skin and cloth. Everything worn below a top needs less than 0.009.</param>
/// <param name="Straight">1 = hangs straight from the chest, 0 = follows the waist.</param>
/// <param name="Puff">How far short sleeves stand out.</param>
/// <param name="Opening">Size of the neckline; of a pointed one its depth.</param>
/// <param name="Band">Width of the trim.</param>
/// <param name="Joined">Sewn to a skirt, so the lower edge has no trim.</param>
readonly record struct TopCut(
    float Sleeve = 1, float Hem = -0.032f, float Loose = 0.011f, float Straight = 0.5f, float Puff = 0, Neck Neck = Neck.Round,
    float Opening = 0.051f, float Drop = 0, float Band = 0.014f, bool Joined = false)
{
    public TopCut() : this(Sleeve: 1) { }
}

// Shirts, jumpers and waistcoats.
sealed partial class Tailor
{
    /// <summary>The surface of a top before it is cut along hem, neck and cuffs.</summary>
    Field ClothOf(TopCut cut)
    {
        var blobs = body.Blobs(cut.Loose, cut.Loose * 0.6f, feet: false);
        if (cut.Straight > 0)
        {
            var half = _s.WaistHalf + (_s.ChestHalf + 0.006f - _s.WaistHalf) * cut.Straight;
            var size = new Vector3(half + cut.Loose, 0.165f, 0.062f + 0.012f * cut.Straight + cut.Loose);
            blobs.Add(Blob.Ellipsoid(_bones["Bip001 Spine1"], new(0, Hip + 0.075f, 0), size, 0.05f));
        }
        if (cut.Puff > 0)
            foreach (var (side, x) in Skeleton.NamedSides)
            {
                var middle = At($"{side} UpperArm") + Skeleton.ArmDirection(x) * (SleeveFull * cut.Sleeve * 0.5f) + Vector3.UnitY
                    * 0.006f;
                blobs.Add(Blob.Ellipsoid(_bones[$"Bip001 {side} UpperArm"], middle, new(0.040f + cut.Puff), 0.03f));
            }
        return new BlobField(blobs).Distance;
    }

    /// <param name="sleeves">Sleeves of another stuff than the body.</param>
    /// <param name="bands">Around the body of such a top, from above.</param>
    public IEnumerable<Part> Top(FigureLook cloth, FigureLook trim, TopCut cut, FigureLook? sleeves = null,
        params FigureLook[] bands)
    {
        var surface = ClothOf(cut);
        var sleeve = SleeveFull * cut.Sleeve - 0.012f;
        var lowest = Hip + cut.Hem - 0.03f;
        // The cloth reaches a little below its trim.
        var piece = Shell(surface, Inside(cut.Band * 0.75f), cut.Joined ? 0.005f : 0, low: lowest);
        if (sleeves is { } other)
            foreach (var part in SetInSleeves(piece, cloth, other, bands))
                yield return part;
        else
            yield return new("top", piece, cloth with { Thread = default });
        var edges = Shell(p => surface(p) - 0.0028f, And(Inside(0), Not(Inside(cut.Band))), 0.005f,
            MathF.Min(Cell, cut.Band * 0.75f), lowest);
        yield return new("top trim", edges, trim);

        Field Inside(float band) => And(
            NeckOf(cut, band),
            Above(Hip + cut.Hem + (cut.Joined ? 0 : band)),
            cut.Neck == Neck.Straps ? And(Armhole(band), ArmholeLine(band + 0.010f)) : Sleeve(sleeve - band));
    }

    /// <summary>Sleeves sewn on where a vest has its armholes: there the seam stays straight when an arm goes up.</summary>
    IEnumerable<Part> SetInSleeves(WorkMesh piece, FigureLook cloth, FigureLook sleeves, FigureLook[] bands)
    {
        const float bandWidth = 0.021f;
        var seam = ArmholeLine();
        var trunk = piece.Keep(seam);
        var highest = Chest - 0.020f;
        var at = highest;
        foreach (var band in bands)
        {
            var ring = trunk.Keep(Below(at)).Keep(Above(at -= bandWidth));
            yield return new("band", body.Bind(ring), band with { Thread = default }, Detail: Detail.Exact);
        }
        var plain = bands.Length == 0 ? trunk : trunk.Keep(Above(highest)).Append(trunk.Keep(Below(at)));
        yield return new("top", body.Bind(plain), cloth with { Thread = default });
        yield return new("sleeves", body.Bind(piece.Keep(Not(seam))), sleeves with { Thread = default });
    }

    Field NeckOf(TopCut cut, float band) => cut.Neck switch
    {
        Neck.V => VNeck(cut.Opening, band),
        Neck.Straps => Straps(0.009f - band * 2.2f, band),   // the straps are nothing but trim
        _ => Neckline(cut.Opening + band, cut.Drop),
    };

    /// <summary>
    /// What is seen of a shirt under such a vest. The rest is left out: in a crowd, where cloth is coarse, it came through.
    /// </summary>
    public IEnumerable<Part> UnderVest(TopCut vest, IEnumerable<Part> shirt)
    {
        var covered = And(VNeck(vest.Opening, 0.030f), Armhole(0.030f));
        return shirt.Select(part => part with { Mesh = body.Bind(part.Mesh.Keep(Not(covered))) });
    }

    /// <summary>Waistcoat or slipover, worn over another top.</summary>
    public IEnumerable<Part> Vest(FigureLook cloth, FigureLook trim, TopCut cut)
    {
        var surface = ClothOf(cut);
        var lowest = Hip + cut.Hem - 0.03f;
        yield return new("vest", Shell(surface, Inside(0.010f), 0, low: lowest), cloth with { Thread = default });
        yield return new("vest trim",
            Shell(p => surface(p) - 0.0015f, And(Inside(0), Not(Inside(0.013f))), 0.005f, 0.0105f, lowest), trim);

        Field Inside(float band) => And(VNeck(cut.Opening, band), Above(Hip + cut.Hem + band * 1.2f), Armhole(band));
    }
}
