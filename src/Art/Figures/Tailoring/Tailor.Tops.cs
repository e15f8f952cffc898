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
    float Sleeve = 1,
    float Hem = -0.032f,
    float Loose = 0.011f,
    float Straight = 0.5f,
    float Puff = 0,
    Neck Neck = Neck.Round,
    float Opening = 0.060f,
    float Drop = 0,
    float Band = 0.014f,
    bool Joined = false
)
{
    public TopCut() : this(Sleeve: 1) { }
}

// Shirts, jumpers, waistcoats and what is sewn onto them.
sealed partial class Tailor
{
    /// <summary>The surface of a top before it is cut along hem, neck and cuffs.</summary>
    Field ClothOf(TopCut cut)
    {
        var blobs = body.Blobs(cut.Loose, cut.Loose * 0.6f, feet: false);
        if (cut.Straight > 0)
        {
            float half = _s.WaistHalf + (_s.ChestHalf + 0.006f - _s.WaistHalf) * cut.Straight;
            var size = new Vector3(half + cut.Loose, 0.165f, 0.062f + 0.012f * cut.Straight + cut.Loose);
            blobs.Add(Blob.Ellipsoid(_bones["Bip001 Spine1"], new(0, Hip + 0.075f, 0), size, 0.05f));
        }
        if (cut.Puff > 0)
            foreach (var (side, x) in new[] { ("L", 1f), ("R", -1f) })
            {
                var middle = At($"{side} UpperArm") + Skeleton.ArmDirection(x) * (SleeveFull * cut.Sleeve * 0.5f) + Vector3.UnitY * 0.006f;
                blobs.Add(Blob.Ellipsoid(_bones[$"Bip001 {side} UpperArm"], middle, new(0.040f + cut.Puff), 0.03f));
            }
        return new BlobField(blobs).Distance;
    }

    /// <param name="sleeves">Sleeves of another stuff than the body.</param>
    /// <param name="bands">Colours of bands around the chest, from above, when it has sleeves of their own.</param>
    public IEnumerable<Part> Top(FigureLook cloth, FigureLook trim, TopCut cut, FigureLook? sleeves = null, params FigureLook[] bands)
    {
        const float bandWidth = 0.021f;
        var surface = ClothOf(cut);
        float sleeve = SleeveFull * cut.Sleeve - 0.012f,
            lowest = Hip + cut.Hem - 0.03f;
        // The cloth reaches a little below its trim.
        var piece = Shell(surface, Inside(cut.Band * 0.75f), cut.Joined ? 0.005f : 0, low: lowest);
        if (sleeves is { } other)
        {
            var trunk = piece.Keep(Not(Raglan));
            float first = Chest - 0.020f, last = first - bands.Length * bandWidth;
            for (int i = 0; i < bands.Length; i++)
                yield return new("band", Band(first - i * bandWidth, first - (i + 1) * bandWidth), bands[i] with { Thread = default }, Detail: Detail.Exact);
            var plain = bands.Length == 0 ? trunk : trunk.Keep(p => first - p.Y).Append(trunk.Keep(Below(last)));
            yield return new("top", body.Bind(plain), cloth with { Thread = default });

            WorkMesh Band(float from, float to) => body.Bind(trunk.Keep(Below(from)).Keep(Above(to)));
            yield return new("sleeves", body.Bind(piece.Keep(Raglan)), other with { Thread = default });
        }
        else
            yield return new("top", piece, cloth with { Thread = default });
        var edges = Shell(p => surface(p) - 0.0028f, And(Inside(0), Not(Inside(cut.Band))), 0.005f, MathF.Min(Cell, cut.Band * 0.75f), lowest);
        yield return new("top trim", edges, trim);

        Field Inside(float band) => And(
            NeckOf(cut, band),
            Above(Hip + cut.Hem + (cut.Joined ? 0 : band)),
            cut.Neck == Neck.Straps ? Armhole(band) : Sleeve(sleeve - band));
    }

    /// <summary>Sleeves that reach up to the collar, divided from the body by a straight seam.</summary>
    float Raglan(Vector3 p) => Vector3.Dot(new Vector3(_s.ChestHalf + 0.022f, At("L UpperArm").Y - 0.040f, 0) - p with { X = MathF.Abs(p.X) }, new(0.894f, 0.447f, 0));

    Field NeckOf(TopCut cut, float band) => cut.Neck switch
    {
        Neck.V => VNeck(cut.Opening, band),
        Neck.Straps => Straps(0.009f - band * 0.9f, band),
        _ => Neckline(cut.Opening + band, cut.Drop),
    };

    /// <summary>Waistcoat or slipover, worn over another top.</summary>
    public IEnumerable<Part> Vest(FigureLook cloth, FigureLook trim, TopCut cut)
    {
        var surface = ClothOf(cut);
        float lowest = Hip + cut.Hem - 0.03f;
        yield return new("vest", Shell(surface, Inside(0.010f), 0, low: lowest), cloth with { Thread = default });
        yield return new("vest trim", Shell(p => surface(p) - 0.0015f, And(Inside(0), Not(Inside(0.013f))), 0.005f, 0.0105f, lowest), trim);

        Field Inside(float band) => And(VNeck(cut.Opening, band), Above(Hip + cut.Hem + band * 1.2f), Armhole(band));
    }

    /// <summary>Two soft flaps that fold over at the neck and lie on a top of the given cut.</summary>
    public Part Collar(FigureLook cloth, TopCut cut, float length = 0.038f)
    {
        const float fold = 0.054f, apart = 0.045f;
        const int columns = 18;
        // From the inside over the fold to the edge: which part of the length, and how far off the cloth.
        (float Out, float Off)[] rows = [(0.10f, 0.001f), (0, 0.005f), (0.14f, 0.010f), (0.5f, 0.0085f), (0.92f, 0.0065f), (1, 0.0045f), (0.97f, 0)];
        var surface = ClothOf(cut with { Puff = 0 });
        var mesh = new WorkMesh();
        foreach (float side in Sides)
            for (int c = 0; c <= columns; c++)
            {
                float around = apart + (MathF.PI - apart) * c / columns,
                    reach = length * MathF.Min(1, MathF.Sqrt((around - apart) * 2.6f + 0.02f));
                for (int r = 0; r < rows.Length; r++)
                {
                    var at = AroundNeck(surface, side * around, fold + reach * rows[r].Out);
                    int i = mesh.Add(new(at + Sdf.Gradient(surface, at) * rows[r].Off, default, new(around * 0.06f, reach * rows[r].Out)));
                    if (c == 0 || r == 0)
                        continue;
                    int before = i - rows.Length;
                    if (side > 0)
                        mesh.Quad(before - 1, before, i, i - 1);
                    else
                        mesh.Quad(i - 1, i, before, before - 1);
                }
            }
        return new("collar", body.Bind(mesh.ComputeNormals(weld: true)).BakeLight(surface, 0.02f), cloth with { Thread = default }, Detail: Detail.Fine);
    }

    /// <summary>The point of the cloth in a direction from the neck (0 = front) that lies so far from the neck's middle.</summary>
    Vector3 AroundNeck(Field cloth, float around, float away)
    {
        var middle = new Vector3(0, NeckBase + 0.012f, 0.008f);
        float high = -0.6f, low = 1.4f;
        var at = middle;
        for (int k = 0; k < 14; k++)
        {
            var (sin, cos) = MathF.SinCos((high + low) / 2);
            var way = new Vector3(MathF.Sin(around) * cos, -sin, MathF.Cos(around) * cos);
            float far = 0.02f;
            for (int i = 0; i < 24; i++)
                far -= cloth(middle + way * far) * 0.9f;
            at = middle + way * far;
            if (far < away)
                high = (high + low) / 2;
            else
                low = (high + low) / 2;
        }
        return at;
    }

    /// <summary>A high knitted collar, folded over once.</summary>
    public Part Turtleneck(FigureLook rib) =>
        Solid("turtleneck", p =>
        {
            var q = p - new Vector3(0, NeckBase + 0.022f, 0.001f);
            q.Y += 0.10f * q.Z;
            float ring = MathF.Abs(new Vector2(q.X, q.Z * 1.05f).Length() - 0.047f - 0.10f * MathF.Max(0, -q.Y)) - 0.0085f;
            return Sdf.SmoothMax(ring, MathF.Abs(q.Y) - 0.023f, 0.012f);
        }, new(0, NeckBase + 0.020f, 0.002f), new(0.085f, 0.045f, 0.080f), rib, 0.0085f, "Neck") with
        {
            Detail = Detail.Fine,
        };

    /// <summary>The face of a bear, lying on a top.</summary>
    public IEnumerable<Part> BearFace(FigureLook fur, FigureLook muzzle, FigureLook dark, float y, TopCut cut)
    {
        yield return Emblem(p => Bear(p, 0.038f), y, fur, cut);
        Field raised = p => ClothOf(cut)(p) - 0.0022f;
        yield return new Part("muzzle", Patch(raised, p => new Vector2(p.X * 0.8f, p.Y).Length() - 0.014f, new(0, y - 0.012f), 0.03f, 0.0028f, 0, 0.0050f),
            muzzle with { Thread = default, Folds = 0 }, HasOutline: false, CastsShadow: false, Detail: Detail.Fine);
        yield return Buttons(raised, dark, 0.0046f, (-0.015f, y + 0.006f), (0.015f, y + 0.006f));
        yield return Buttons(p => raised(p) - 0.002f, dark, 0.0052f, (0, y - 0.007f));
    }

    public Part Emblem(Func<Vector2, float> shape, float y, FigureLook cloth, TopCut cut, float x = 0) => new(
        "emblem",
        Patch(ClothOf(cut), shape, new(x, y), 0.07f, 0.0028f, 0, 0.0055f),
        cloth with { Thread = default, Folds = 0 },
        HasOutline: false,
        CastsShadow: false,
        Detail: Detail.Fine);

    /// <param name="from">Height of the highest button; the others follow evenly down to <paramref name="to"/>.</param>
    public Part ButtonRow(FigureLook button, float from, float to, int count, TopCut cut, float radius = 0.0075f, float x = 0) =>
        Buttons(ClothOf(cut), button, radius, [.. Enumerable.Range(0, count).Select(i => (x, from + (to - from) * i / MathF.Max(1, count - 1)))]);

    /// <summary>Belly pocket and strings of a hoodie.</summary>
    public IEnumerable<Part> HoodieDetails(FigureLook cloth, FigureLook strings, TopCut cut)
    {
        var surface = ClothOf(cut);
        float Shape(Vector2 p) => MathF.Max(Pocket(p, 0.062f, 0.030f), MathF.Abs(p.X) + 0.55f * p.Y - 0.058f);
        yield return new("pocket", Patch(surface, Shape, new(0, Hip + 0.035f), 0.08f, 0.0040f, 0.004f), cloth with { Thread = default }, Detail: Detail.Fine);
        var mesh = new WorkMesh();
        foreach (float x in Sides)
        {
            var raised = new Vector3(0, 0, 0.002f);
            Vector3 from = OnFront(surface, x * 0.022f, NeckBase - 0.034f) + raised,
                to = OnFront(surface, x * 0.025f, NeckBase - 0.092f) + raised;
            float end = Vector3.Distance(from, to), tip = end - 0.012f;
            mesh.Turn(from, to - from, 6, (0, 0.0001f), (0, 0.0030f), (tip, 0.0030f), (tip, 0.0045f), (end, 0.0045f), (end, 0.0001f));
        }
        yield return new("strings", body.Bind(mesh), strings, HasOutline: false);
    }

    /// <summary>A hood lying on the back: soft roll around the neck with a pouch.</summary>
    public IEnumerable<Part> Hood(FigureLook cloth, FigureLook? fur = null, float size = 1)
    {
        var middle = new Vector3(0, NeckBase + 0.004f, -0.006f);
        float Ring(Vector3 p, float radius, float thick)
        {
            p.Y += 0.28f * p.Z;
            return MathF.Sqrt(MathF.Pow(new Vector2(p.X, p.Z * 1.02f).Length() - radius, 2) + p.Y * p.Y) - thick;
        }
        yield return Solid("hood", p =>
        {
            var q = p - middle;
            float roll = Ring(q, 0.070f * size, 0.019f * size + 0.008f * Math.Clamp(-q.Z / 0.07f, 0, 1)),
                pouch = Sdf.Ellipsoid(q - new Vector3(0, -0.040f, -0.086f) * size, new Vector3(0.070f, 0.056f, 0.036f) * size);
            return Sdf.SmoothMin(roll, pouch, 0.03f);
        }, middle + new Vector3(0, -0.02f, -0.02f), new Vector3(0.13f, 0.11f, 0.14f) * size, cloth, 0.0105f, "Spine2");
        if (fur is { } edge)
            yield return Solid(
                "hood fur", p => Ring(p - middle - new Vector3(0, 0.014f, 0), 0.078f * size, 0.0135f),
                middle, new(0.125f, 0.07f, 0.125f), edge, 0.0105f, "Spine2");
    }
}
