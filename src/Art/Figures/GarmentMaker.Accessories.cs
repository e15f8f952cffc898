using SnowTown.Art.Geometry;

namespace SnowTown.Art.Figures;

// Hats, jewellery, glasses and gloves. Everything on the head is made in head units.
sealed partial class GarmentMaker
{
    // ---------------------------------------------------------------- head and hands

    public Part Gloves(FigureLook m) => new("gloves", body.HandsMesh(0.0032f, -0.045f).FoldEdges(0.004f), m);

    /// <summary>Shell around the skull; keep selects the covered part in head units.</summary>
    WorkMesh HeadShell(float lift, Field keep, float fold, float cell = 0.085f, Field? relief = null)
    {
        Field f = p => head.Skull(p) - lift - (relief?.Invoke(p) ?? 0);
        var mesh = SurfaceNets.Build(f, new(-1.6f, -1.2f, -1.6f), new(1.6f, 1.9f, 1.6f), cell).Keep(keep);
        return ToHead(mesh.BakeLight(f, 0.3f, 0.8f).Simplify(0.010f, 0.4f).FoldEdges(fold));
    }

    WorkMesh ToHead(WorkMesh mesh, bool mirrored = true) =>
        (mirrored ? mesh.Halves() : mesh).Each(v =>
        {
            if (mirrored)
                v.Uv = new(MathF.Abs(MathF.Atan2(v.Position.X, v.Position.Z)), v.Position.Y);
            v.Uv *= head.Size;
            v.Position = head.Centre + v.Position * head.Size;
            v.BindTo(_bones["Bip001 Head"]);
            return v;
        });

    /// <summary>Lower edge of hats: high on the forehead, low at the neck.</summary>
    public static float HatEdge(Vector3 p, float front = 0.56f, float back = -0.20f) =>
        front + (back - front) * (0.5f - 0.5f * Math.Clamp(p.Z / 1.1f, -1, 1)) - p.Y;

    public IEnumerable<Part> Beanie(FigureLook knit, FigureLook brim, FigureLook pompom)
    {
        yield return new(
            "hat",
            HeadShell(0.17f, p => HatEdge(p) + 0.10f, 0.03f, relief: p => 0.13f * MathF.Max(0, p.Y - 0.5f)),
            knit
        );
        yield return new("hat brim", HeadShell(0.220f, p => MathF.Max(HatEdge(p), -HatEdge(p) - 0.27f), 0.07f, 0.085f), brim);
        var c = new Vector3(0, 1.50f, -0.12f);
        Field ball = p => (p - c).Length() - 0.21f;
        yield return new(
            "pompom",
            ToHead(SurfaceNets.Build(ball, c - new Vector3(0.36f), c + new Vector3(0.36f), 0.10f)),
            pompom,
            false
        );
    }

    /// <summary>Flat cap worn at an angle.</summary>
    public IEnumerable<Part> Beret(FigureLook felt)
    {
        Field field = p =>
        {
            var q = p - new Vector3(0.10f, 0.98f, -0.12f);
            q.Y += 0.16f * q.X - 0.10f * q.Z;
            return Sdf.SmoothMin(
                MathF.Max(head.Skull(p) - 0.20f, 0.52f - p.Y),
                Sdf.Ellipsoid(q, new(1.12f, 0.26f, 1.10f)),
                0.12f
            );
        };
        yield return new(
            "hat",
            ToHead(
                SurfaceNets
                    .Build(field, new(-1.6f, 0.2f, -1.6f), new(1.6f, 1.7f, 1.6f), 0.095f)
                    .Keep(p => HatEdge(p, 0.60f, 0.20f))
                    .BakeLight(field, 0.2f)
                    .Simplify(0.012f, 0.4f)
                    .FoldEdges(0.05f)
            ),
            felt
        );
    }

    public IEnumerable<Part> StrawHat(FigureLook straw, FigureLook ribbon)
    {
        WorkMesh Brim(params ReadOnlySpan<(float, float)> outline)
        {
            var mesh = new WorkMesh().Turn(new(0, 0.62f, -0.10f), new(0, 1, -0.22f), 40, outline);
            return ToHead(
                mesh.Each(v =>
                {
                    v.Position.Y -=
                        0.10f
                        * MathF.Pow(v.Position.X / 1.5f, 2)
                        * MathF.Max(0, new Vector2(v.Position.X, v.Position.Z).Length() - 0.9f);
                    return v;
                }),
                false
            );
        }
        yield return new(
            "hat",
            Brim(
                (0.02f, 1.10f),
                (-0.05f, 1.64f),
                (-0.02f, 1.68f),
                (0.02f, 1.64f),
                (0.09f, 1.16f),
                (0.30f, 1.12f),
                (0.58f, 1.00f),
                (0.74f, 0.74f),
                (0.80f, 0.40f),
                (0.81f, 0.001f)
            ),
            straw
        );
        yield return new("hat ribbon", Brim((0.08f, 1.16f), (0.10f, 1.175f), (0.27f, 1.155f), (0.28f, 1.12f)), ribbon, false);
    }

    /// <summary>Fur balls on a thin band.</summary>
    public IEnumerable<Part> Earmuffs(FigureLook fur, FigureLook band)
    {
        yield return new(
            "earmuff band",
            HeadShell(0.215f, p => MathF.Max(MathF.Abs(p.Z + 0.05f) - 0.045f, -p.Y), 0.05f, 0.07f),
            band
        );
        foreach (float x in Sides)
        {
            var c = new Vector3(x * 1.20f, -0.10f, -0.05f);
            yield return new(
                "earmuff",
                ToHead(
                    SurfaceNets.Build(
                        p => Sdf.Ellipsoid(p - c, new(0.10f, 0.21f, 0.21f)),
                        c - new Vector3(0.4f),
                        c + new Vector3(0.4f),
                        0.085f
                    )
                ),
                fur,
                false
            );
        }
    }

    /// <summary>Small crown with round stones.</summary>
    public IEnumerable<Part> Tiara(FigureLook metal, FigureLook stones)
    {
        Field edge = p =>
        {
            float a = MathF.Atan2(p.X, p.Z + 0.2f);
            return MathF.Max(
                MathF.Max(MathF.Abs(a) - 1.25f, 0.86f - 0.16f * (p.Z + 0.2f) - p.Y),
                p.Y - 0.91f + 0.16f * (p.Z + 0.2f) - 0.16f * MathF.Exp(-a * a * 3) * (0.6f + 0.4f * MathF.Cos(a * 14))
            );
        };
        yield return new("tiara", HeadShell(0.230f, And(edge, p => -p.Z - 0.2f), 0.03f, 0.055f), metal, false);
        var mesh = new WorkMesh();
        for (int i = -2; i <= 2; i++)
            mesh.Ball(
                head.OnSkull(new(MathF.Sin(i * 0.42f), 0.98f, MathF.Cos(i * 0.42f) - 0.10f), 0.265f),
                i == 0 ? 0.050f : 0.034f,
                4,
                7
            );
        yield return new("stones", ToHead(mesh), stones, false);
    }

    public IEnumerable<Part> Helmet(FigureLook shell, FigureLook stripe, FigureLook frame, FigureLook glass)
    {
        Field edge = p => HatEdge(p, 0.50f, -0.55f);
        Field band = p => MathF.Abs(p.X) - 0.16f;
        yield return new("helmet", HeadShell(0.20f, And(edge, Not(band)), 0.06f), shell);
        yield return new("helmet stripe", HeadShell(0.205f, And(edge, band), 0.06f), stripe);
        // Goggles pushed up onto the helmet.
        Field Goggle(float grow) =>
            p =>
            {
                var q = FaceChart.FromDirection(p);
                return new Vector2(MathF.Max(MathF.Abs(q.X) - 0.34f, 0), MathF.Abs(q.Y - 0.87f)).Length() - 0.17f - grow;
            };
        yield return new(
            "goggles frame",
            HeadShell(0.27f, And(Goggle(0.035f), Not(Goggle(-0.01f)), p => -p.Z), 0.08f, 0.06f),
            frame
        );
        yield return new("goggles", HeadShell(0.29f, And(Goggle(0), p => -p.Z), 0.05f, 0.07f), glass);
        Field strap = p =>
        {
            var q = FaceChart.FromDirection(p);
            return MathF.Abs(q.Y - 0.87f + 0.14f * MathF.Max(0, MathF.Abs(q.X) - 0.4f)) - 0.06f;
        };
        yield return new(
            "goggles strap",
            HeadShell(0.222f, And(strap, p => 0.45f - MathF.Abs(FaceChart.FromDirection(p).X), p => -p.Z - 0.3f), 0.03f, 0.07f),
            frame
        );
    }

    public IEnumerable<Part> Headband(FigureLook band, FigureLook bow)
    {
        yield return new(
            "headband",
            HeadShell(
                0.155f,
                p => MathF.Max(MathF.Abs(p.Z - 0.22f + 0.18f * p.Y) - 0.060f, 0.55f - p.Y),
                0.09f,
                0.06f,
                p => 0.020f * MathF.Min(1, MathF.Abs(p.X))
            ),
            band
        );
        var at = head.Centre + new Vector3(0.50f, 1.10f, 0.16f) * head.Size;
        yield return Bow(bow, at, 0.060f, "Head");
    }

    public IEnumerable<Part> Earrings(FigureLook m)
    {
        var mesh = new WorkMesh();
        foreach (float x in Sides)
            mesh.Ball(new(x * 0.885f, -0.385f, -0.035f), 0.050f, 5, 8);
        yield return new("earring", ToHead(mesh), m, false);
    }

    public IEnumerable<Part> Necklace(FigureLook beads)
    {
        var mesh = new WorkMesh();
        const int count = 24;
        for (int i = 0; i < count; i++)
        {
            float a = i * MathF.Tau / count,
                front = 0.5f + 0.5f * MathF.Cos(a);
            var at = new Vector3(MathF.Sin(a) * 0.056f, NeckBase + 0.05f, MathF.Cos(a) * 0.044f + 0.011f * front - 0.002f);
            for (int k = 0; k < 30; k++)
                at.Y -= body.Body.Distance(at) * 0.8f; // falls onto the skin
            mesh.Ball(at + new Vector3(0, 0.002f, 0.002f * front), i == 0 ? 0.0085f : 0.0052f, 4, 5);
        }
        yield return new("necklace", body.Bind(mesh), beads, false);
    }

    public IEnumerable<Part> Glasses(FigureLook frame)
    {
        var mesh = new WorkMesh();
        void Tube(Func<float, Vector3> line, int segments, float r)
        {
            int first = mesh.Vertices.Count;
            for (int i = 0; i <= segments; i++)
            {
                float t = i / (float)segments;
                var p = line(t);
                var along = Vector3.Normalize(line(t + 0.01f) - line(t - 0.01f));
                var u = Vector3.Normalize(Vector3.Cross(along, Vector3.Normalize(p)));
                var w = Vector3.Cross(u, along);
                for (int k = 0; k < 6; k++)
                {
                    float a = k * MathF.Tau / 6;
                    var n = u * MathF.Cos(a) + w * MathF.Sin(a);
                    mesh.Add(new(p + n * r, n));
                    if (i < segments)
                    {
                        int q = first + i * 6 + k,
                            z = first + i * 6 + (k + 1) % 6;
                        mesh.Quad(q, q + 6, z + 6, z);
                    }
                }
            }
        }
        Vector3 On(Vector2 q, float lift) => head.OnSkull(FaceChart.Direction(q), lift);
        foreach (float x in new[] { 1f, -1f })
        {
            Tube(
                t =>
                    On(
                        new(
                            x * (FaceChart.Eye.X + 0.300f * MathF.Cos(t * MathF.Tau)),
                            FaceChart.Eye.Y + 0.005f + 0.262f * MathF.Sin(t * MathF.Tau)
                        ),
                        0.12f
                    ),
                40,
                0.016f
            );
            Tube(
                t =>
                    Vector3.Lerp(On(new(x * 0.705f, 0.03f), 0.12f), new(x * 0.915f, -0.03f, -0.06f), t)
                    + new Vector3(x * 0.045f * MathF.Sin(t * MathF.PI), 0, 0),
                10,
                0.015f
            );
        }
        Tube(t => On(new(-0.10f + 0.20f * t, 0.0f + 0.03f * MathF.Sin(t * MathF.PI)), 0.13f), 8, 0.015f);
        yield return new("glasses", ToHead(mesh), frame);
    }

    // ---------------------------------------------------------------- spa

    /// <summary>Towel wound around the head and twisted above the forehead.</summary>
    public IEnumerable<Part> TowelTurban(FigureLook towel)
    {
        Field f = p =>
        {
            float wrap = head.Skull(p) - 0.15f - 0.05f * MathF.Max(0, p.Y);
            wrap -= 0.030f * MathF.Sin((p.Y - 0.55f * MathF.Abs(p.X) + 0.25f * p.Z) * 17) * Math.Clamp(p.Y, 0, 1);
            var q = p - new Vector3(0, 1.16f, 0.22f);
            float roll = Sdf.Ellipsoid(q, new(0.34f, 0.30f, 0.62f)) - 0.030f * MathF.Sin(MathF.Atan2(q.X, q.Y) * 4 + q.Z * 7);
            return Sdf.SmoothMin(wrap, roll, 0.12f);
        };
        var mesh = SurfaceNets
            .Build(f, new(-1.5f, -0.8f, -1.5f), new(1.5f, 1.8f, 1.5f), 0.070f)
            .Keep(p => HatEdge(p, 0.50f, -0.50f));
        yield return new("towel turban", ToHead(mesh.BakeLight(f, 0.2f, 1.2f).Simplify(0.010f, 0.4f).FoldEdges(0.08f)), towel);
    }
}
