using SnowTown.Art.Geometry;

namespace SnowTown.Art.Figures;

/// <summary>How a skirt is cut. Lengths from the waist, radius at the hem.</summary>
/// <param name="Pleats">Sharp pleats instead of soft folds.</param>
/// <param name="From">Where the layer begins (0 = waist, 1 = hem), for flounces and petticoats.</param>
/// <param name="Curve">Below 1 the skirt stands out at once, above 1 it falls first.</param>
readonly record struct SkirtCut(
    float Length,
    float Hem,
    int Folds = 9,
    float Depth = 0.010f,
    float Start = 0,
    bool Pleats = false,
    float Curve = 0.8f,
    float Loose = 0.008f,
    float From = 0
);

// Skirts, belts, bows and trousers.
sealed partial class GarmentMaker
{
    /// <summary>Binds hanging cloth to the skirt bones around the waist; the upper edge stays with the body.</summary>
    WorkMesh Hanging(WorkMesh mesh, float top, float bottom, bool sleeves = true)
    {
        int pelvis = _bones["Bip001 Pelvis"],
            first = _bones["Skirt 0"];
        return mesh.Each(v =>
        {
            float t = (top - v.Position.Y) / (top - bottom);
            if (t <= 0 || sleeves && body.AlongArm(v.Position) > 0 && v.Position.Y > Hip)
                return v;
            float hang = MathF.Min(1, t * 2.1f),
                around = (MathF.Atan2(v.Position.X, v.Position.Z) / MathF.Tau + 1) % 1 * Skeleton.SkirtBones;
            hang = hang * hang * (3 - 2 * hang);
            int a = (int)around % Skeleton.SkirtBones,
                b = (a + 1) % Skeleton.SkirtBones;
            float f = around - (int)around;
            v.Bones = new(pelvis, first + a, first + b, 0);
            v.Weights = new(1 - hang, hang * (1 - f), hang * f, 0);
            v.Bend *= 1 - hang;
            return v;
        });
    }

    /// <summary>One layer of cloth around the waist, between two heights (0 = waist, 1 = hem).</summary>
    WorkMesh SkirtLayer(SkirtCut c, float from, float to, float raise = 0)
    {
        float top = Waist + c.Start,
            bottom = top - c.Length;
        // Pleats get a column at every crease, soft folds six columns each.
        float[] angles = c.Pleats
            ?
            [
                .. Enumerable
                    .Range(0, c.Folds * 4)
                    .Select(i => (i / 4 + new[] { 0, 0.40f, 0.80f, 0.90f }[i % 4]) * MathF.Tau / c.Folds),
            ]
            :
            [
                .. Enumerable
                    .Range(0, Math.Max(36, c.Folds * 6) / 2 * 2)
                    .Select(i => i * MathF.Tau / (Math.Max(36, c.Folds * 6) / 2 * 2)),
            ];
        int rows = Math.Max(1, (int)MathF.Ceiling((to - from) * c.Length / 0.036f)),
            n = angles.Length;
        bool hem = to >= 1;
        var mesh = new WorkMesh();
        for (int r = 0; r <= rows + (hem ? 2 : 0); r++)
        for (int k = 0; k < n; k++)
        {
            bool inside = r > rows;
            float t = from + (to - from) * MathF.Min(r, rows) / rows,
                y = top - c.Length * t,
                a = angles[k],
                part = a / MathF.Tau * c.Folds % 1;
            float fold = c.Pleats
                ? (part < 0.8f ? part / 0.8f : 1 - (part - 0.8f) / 0.2f) * 2 - 1
                : MathF.Cos(a * c.Folds) + 0.35f * MathF.Cos(a * (c.Folds / 2 + 1) + 1);
            float radius =
                _s.WaistHalf
                + c.Loose
                + (c.Hem - _s.WaistHalf - c.Loose) * MathF.Pow(t, c.Curve)
                + c.Depth * MathF.Min(1, t * (c.Pleats ? 3 : 1)) * fold;
            var direction = new Vector3(MathF.Sin(a), 0, MathF.Cos(a) / (1.28f - 0.18f * t));
            if (y > Hip - 0.11f) // never inside the body
            {
                float skin = 0.20f;
                for (int i = 0; i < 12; i++)
                    skin -= body.Body.Distance(direction * skin + new Vector3(0, y, 0)) * 0.85f;
                radius = MathF.Max(radius, skin + c.Loose);
            }
            radius += raise - (inside ? 0.0045f : 0);
            float light = inside ? 0.35f : 0.80f + 0.20f * MathF.Min(1, fold * 0.5f + 0.5f + (1 - t));
            mesh.Add(
                new WorkVertex(
                    direction * radius + new Vector3(0, y + (r == rows + 2 ? 0.014f : 0), 0),
                    direction,
                    new(MathF.Min(a, MathF.Tau - a) * 0.150f, y)
                )
                {
                    Light = light,
                    Edge = y - bottom,
                }
            );
            if (r == rows + (hem ? 2 : 0))
                continue;
            int i0 = r * n + k,
                i1 = r * n + (k + 1) % n;
            mesh.Quad(i0, i0 + n, i1 + n, i1);
        }
        mesh.ComputeNormals();
        return Hanging(body.Bind(mesh.Simplify(0.0012f, 0.06f)), top - 0.045f, bottom, false);
    }

    public IEnumerable<Part> Skirt(
        FigureLook cloth,
        SkirtCut cut,
        FigureLook? trim = null,
        float band = 0.016f,
        string name = "skirt"
    )
    {
        cloth = cloth with { Folds = 0 }; // its folds are modelled
        float border = trim is null ? 1 : 1 - band / cut.Length;
        yield return new(name, SkirtLayer(cut, cut.From, border), cloth);
        if (trim is not null)
            yield return new(name + " trim", SkirtLayer(cut, border, 1, 0.0012f), trim.Value);
    }

    /// <summary>Two pockets and a row of buttons on a plain skirt.</summary>
    public IEnumerable<Part> SkirtDetails(FigureLook pocket, FigureLook button, SkirtCut cut)
    {
        float top = Waist + cut.Start,
            bottom = top - cut.Length;
        Field field = p =>
        {
            float t = Math.Clamp((top - p.Y) / (top - bottom), 0, 1);
            return 0.85f
                * (
                    new Vector2(p.X, p.Z * (1.28f - 0.18f * t)).Length()
                    - _s.WaistHalf
                    - cut.Loose
                    - (cut.Hem - _s.WaistHalf - cut.Loose) * MathF.Pow(t, cut.Curve)
                );
        };
        foreach (float x in Sides)
            yield return new(
                "pocket",
                Hanging(
                    Patch(
                        field,
                        p => Pocket(p, 0.027f, 0.028f),
                        new(x * 0.060f, top - cut.Length * 0.50f),
                        0.045f,
                        0.0060f,
                        0.003f
                    ),
                    Hip + 0.055f,
                    bottom
                ),
                pocket,
                Detail: Detail.Fine
            );
        var row = Buttons(
            p => field(p) - 0.004f,
            button,
            0.0078f,
            [.. Enumerable.Range(0, 4).Select(i => (0f, top - 0.035f - i * 0.046f))]
        );
        yield return row with
        {
            Mesh = Hanging(row.Mesh, Hip + 0.055f, bottom),
        };
    }

    public Part Belt(FigureLook material, float y, float height = 0.018f, float loose = 0.017f)
    {
        var field = TopField(loose, 0, 0);
        return new(
            "belt",
            Shell(
                field,
                And(Below(y + height / 2), Above(y - height / 2), p => MathF.Abs(p.X) - 0.13f),
                0.006f,
                0.0105f,
                y - 0.03f,
                y + 0.03f,
                0.15f,
                0.13f
            ),
            material
        );
    }

    public Part Bow(FigureLook material, Vector3 at, float size, string bone, bool behind = false) =>
        Solid(
            "bow",
            p =>
            {
                var q = (p - at) / size;
                q.X = MathF.Abs(q.X);
                if (behind)
                    q.Z = -q.Z;
                float loop = Sdf.Ellipsoid(q - new Vector3(0.50f, 0.05f, 0), new(0.44f, 0.30f, 0.20f));
                loop = Sdf.SmoothMax(loop, MathF.Abs(q.Y - 0.05f * q.X) - (0.10f + 0.42f * q.X), 0.08f);
                loop = Sdf.SmoothMax(loop, -Sdf.Ellipsoid(q - new Vector3(0.62f, 0.05f, 0.16f), new(0.22f, 0.14f, 0.12f)), 0.06f);
                float tail = Sdf.Limb(q, new(0.08f, -0.1f, 0), new(0.36f, -0.72f, 0.02f), 0.07f, 0.15f);
                tail = Sdf.SmoothMax(tail, MathF.Abs(q.Z) - 0.055f, 0.03f);
                float knot = Sdf.Ellipsoid(q, new(0.16f, 0.17f, 0.20f));
                return MathF.Min(Sdf.SmoothMin(loop, tail, 0.03f), knot) * size;
            },
            at,
            new(size * 1.1f, size, size * 0.35f),
            material,
            size * 0.095f,
            bone
        );

    // ---------------------------------------------------------------- trousers

    /// <summary>Keeps a clear gap between the trouser legs below the crotch.</summary>
    Field TwoLegs(Field cloth)
    {
        float crotch = Hip - 0.125f;
        return p => Sdf.SmoothMax(cloth(p), MathF.Min(0.011f, 0.35f * (crotch - p.Y)) - MathF.Abs(p.X), 0.008f);
    }

    public IEnumerable<Part> Trousers(
        FigureLook cloth,
        FigureLook? trim,
        float hem = 0.055f,
        float loose = 0.005f,
        float legs = 0.006f,
        float waist = 0.050f,
        float band = 0.020f
    )
    {
        Field field = TwoLegs(new BlobField(body.Blobs(loose, legs, feet: false, arms: false)).Distance);
        WorkMesh Piece(Field f, Field keep, float fold) => Shell(f, keep, fold, Cell, hem - 0.02f, Hip + waist + 0.03f, 0.18f, 0.14f);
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
        Field volume = TwoLegs(new BlobField(body.Blobs(0.013f, 0.002f, feet: false)).Distance);
        float bibTop = NeckBase - 0.085f;
        Field bib = And(Below(bibTop), p => MathF.Abs(p.X) - 0.050f - 0.25f * MathF.Max(0, bibTop - 0.02f - p.Y), p => -p.Z);
        Field straps = And(
            p => MathF.Abs(MathF.Abs(p.X) - 0.046f + (p.Z < 0 ? 0.25f * MathF.Max(0, NeckBase - 0.05f - p.Y) : 0)) - 0.0095f,
            Above(Waist)
        );
        Field all = And(Or(Below(Waist + 0.008f), bib, straps), p => body.AlongArm(p) + 0.004f, Above(hem));
        yield return new(
            "dungarees",
            Shell(volume, And(all, Above(hem + 0.026f)), 0.005f, 0.0115f, hem - 0.02f, wide: 0.18f, deep: 0.14f),
            cloth
        );
        yield return new(
            "cuffs",
            Shell(p => volume(p) - 0.004f, And(all, Below(hem + 0.026f)), 0.007f, Cell, hem - 0.02f, hem + 0.06f, 0.18f, 0.14f),
            cuffs
        );
        yield return new(
            "pocket",
            Patch(volume, p => Pocket(p, 0.030f, 0.026f), new(0, Chest - 0.050f), 0.05f, 0.0040f, 0.003f),
            cloth,
            Detail: Detail.Fine
        );
        yield return Buttons(p => volume(p) - 0.001f, buttons, 0.0085f, (0.043f, bibTop - 0.012f), (-0.043f, bibTop - 0.012f));
    }

    /// <summary>Short tights that belong under every skirt.</summary>
    public Part Shorts(FigureLook cloth) => Tights(cloth, Hip + 0.03f, Hip - 0.148f, 0.004f) with { Name = "shorts", Detail = Detail.Form };

    /// <summary>What can be seen of a sock: the shoe hides the rest.</summary>
    public Part Socks(FigureLook cloth, float top) => Stockings("socks", cloth, p => MathF.Max(p.Y - top, MathF.Max(0.030f - p.Y, p.Z - 0.058f)), 0.002f);

    /// <summary>A very thin second skin.</summary>
    public Part Tights(FigureLook cloth, float top, float bottom = 0.030f, float thick = 0.002f) =>
        Stockings("tights", cloth, And(Below(top), Above(bottom)), thick) with { Detail = Detail.Form };

    Part Stockings(string name, FigureLook cloth, Field keep, float thick)
    {
        var mesh = body.Stockings(keep, thick).MeasureEdges().FoldEdges(0.002f).Each(v =>
        {
            v.Uv = body.ClothUv(v.Position, false);
            return v;
        });
        return new(name, mesh, cloth with { Folds = 0.25f }, Detail: Detail.Exact);
    }
}
