using SnowTown.Art.Figures.Faces;
using SnowTown.Art.Geometry;

namespace SnowTown.Art.Figures.Tailoring;

// Earmuffs, scarfs, goggles, headbands, gloves and a moustache.
sealed partial class Tailor
{
    public Part Gloves(FigureLook cloth) => new("gloves", body.HandsMesh(0.0032f, -0.045f).FoldEdges(0.004f), cloth);

    /// <summary>Two soft cushions on a thin band, which disappears in the hair or below a hat.</summary>
    /// <param name="outline">Form of a cushion seen from the side; round when left out.</param>
    public IEnumerable<Part> Earmuffs(FigureLook cushion, FigureLook band, Func<Vector2, float>? outline = null)
    {
        WorkMesh Band(Func<float, float> lift) => Hoop(94, p => -0.05f, lift, 0.058f);
        yield return new("earmuff band", WithHat(Band(t => 0.205f - 0.03f * t * t), Band(t => 0.08f)), band);
        foreach (var x in Skeleton.Sides)
        {
            var middle = new Vector3(x * 1.10f, -0.10f, -0.05f);
            yield return HeadSolid("earmuff", p =>
            {
                var q = p - middle;
                return outline is null
                    ? Sdf.Ellipsoid(q, new(0.17f, 0.34f, 0.34f))
                    : Sdf.SmoothMax(outline(new(q.Z, q.Y)), MathF.Abs(q.X) - 0.16f, 0.15f);
            }, middle, 0.66f, cushion, 0.070f);
        }
    }

    /// <summary>A blend shape that the game uses when she wears a hat, too.</summary>
    static WorkMesh WithHat(WorkMesh alone, WorkMesh withHat) => With("with hat", alone, withHat);

    static WorkMesh With(string shape, WorkMesh alone, WorkMesh moved)
    {
        alone.Shapes.Add(new(shape, [.. alone.Vertices.Zip(moved.Vertices, (v, to) => to.Position - v.Position)],
            new Vector3[alone.Vertices.Count]));
        return alone;
    }

    /// <summary>A round middle on each cushion, for flowers.</summary>
    public Part EarmuffHearts(FigureLook look)
    {
        var mesh = new WorkMesh();
        foreach (var x in Skeleton.Sides)
            mesh.Ball(new(x * 1.27f, -0.10f, -0.05f), 0.13f, 5, 9);
        return new("earmuff hearts", ToHead(mesh, mirrored: false), look, HasOutline: false);
    }

    /// <summary>Two thick curls under the nose. They rise with the lip: what he says is read from them, too.</summary>
    public Part Moustache(FigureLook hair)
    {
        Vector3 On(float x, float y, float lift) => head.OnSkull(FaceChart.Direction(new(x, y)), lift);
        var (a, b, c, d) = (On(0.035f, -0.450f, 0.070f), On(0.19f, -0.490f, 0.080f), On(0.37f, -0.490f, 0.055f),
            On(0.47f, -0.395f, 0.050f));
        var part = HeadSolid("moustache", p =>
        {
            p.X = MathF.Abs(p.X);
            var curl = Sdf.SmoothMin(Sdf.Limb(p, a, b, 0.050f, 0.068f), Sdf.Limb(p, b, c, 0.068f, 0.046f), 0.02f);
            return Sdf.SmoothMin(curl, Sdf.Limb(p, c, d, 0.050f, 0.018f), 0.02f);
        }, new(0, b.Y, b.Z), 0.62f, hair, 0.030f);
        foreach (var (expression, middle, tips) in new[] { ("Smile", 0.012f, 0.055f), ("Laugh", 0.050f, 0.120f),
            ("Surprised", 0.060f, -0.020f) })
            part.Mesh.Shapes.Add(new(expression, [.. part.Mesh.Vertices.Select(v => Rise(v.Position, middle, tips))],
                new Vector3[part.Mesh.Vertices.Count]));
        return part;

        Vector3 Rise(Vector3 place, float middle, float tips) =>
            new(0, float.Lerp(middle, tips, MathF.Min(1, MathF.Abs(place.X) / head.Size / 0.45f)) * head.Size, 0);
    }

    /// <summary>A round face with two ears, for cushions.</summary>
    public static float Bear(Vector2 p, float size)
    {
        var ears = (new Vector2(MathF.Abs(p.X), p.Y) - new Vector2(0.72f, 0.74f) * size).Length() - 0.42f * size;
        return Sdf.SmoothMin(p.Length() - size, ears, 0.02f);
    }

    /// <summary>Five round petals, for cushions.</summary>
    public static float Flower(Vector2 p, float size) => 0.75f * (p.Length() - size * Petals(p));

    /// <summary>A round face with two pointed ears, for cushions.</summary>
    public static float Cat(Vector2 p, float size)
    {
        var ear = new Vector2(MathF.Abs(p.X) - 0.62f * size, p.Y - 0.45f * size);
        return Sdf.SmoothMin(p.Length() - size,
            MathF.Max(0.8f * (MathF.Abs(ear.X) + 0.5f * ear.Y - 0.52f * size), -ear.Y), 0.02f);
    }

    public IEnumerable<Part> Headband(FigureLook band, FigureLook bow)
    {
        // Over the thick hair at the sides, then down into it.
        yield return new("headband", Hoop(64, y =>
            0.22f - 0.18f * y, t => 0.125f + 0.095f * t * t - 0.30f * MathF.Pow(t, 14), 0.085f), band, Detail: Detail.Fine);
        yield return Bow(bow, head.Centre + new Vector3(0.46f, 1.15f, 0.14f) * head.Size, 0.068f, "Head") with
        {
            Detail = Detail.Fine,
        };
    }

    /// <summary>A smooth band over the hair, from one side of the head to the other.</summary>
    /// <param name="reach">Degrees from the crown to its ends.</param>
    /// <param name="forward">How far in front of the middle it runs, for every height.</param>
    /// <param name="lift">Room for the hair below: 0 = crown, 1 and -1 = ends.</param>
    WorkMesh Hoop(float reach, Func<float, float> forward, Func<float, float> lift, float width)
    {
        const float thickness = 0.030f;
        return ToHead(Strap(t =>
        {
            var (x, y) = MathF.SinCos(t * reach * MathF.PI / 180);
            return head.OnSkull(new(x, y, forward(y)), lift(t));
        }, default, width, thickness), mirrored: false);
    }

    /// <summary>Worn over hair or hat; a blend shape pulls them over the eyes.</summary>
    public IEnumerable<Part> Goggles(FigureLook frame, FigureLook glass, FigureLook strap) =>
        PushedUp(frame, glass, strap).Select(part =>
    {
        part.Mesh.Shapes.Add(new("over eyes", [.. part.Mesh.Vertices.Select(v => Down((v.Position - head.Centre) / head.Size))],
            new Vector3[part.Mesh.Vertices.Count]));
        return part;

        Vector3 Down(Vector3 p)
        {
            const float way = 0.78f, ahead = 0.45f;
            var place = FaceChart.FromDirection(p) - new Vector2(0, way * Math.Clamp(p.Z / ahead, 0, 1));
            return p.Z <= 0 ? default : (head.OnSkull(FaceChart.Direction(place), head.Skull(p)) - p) * head.Size;
        }
    });

    IEnumerable<Part> PushedUp(FigureLook frame, FigureLook glass, FigureLook strap)
    {
        const float up = 0.80f;
        Field Lens(float grow) => p =>
        {
            var q = FaceChart.FromDirection(p);
            return new Vector2(MathF.Max(MathF.Abs(q.X) - 0.34f, 0), MathF.Abs(q.Y - up)).Length() - 0.17f - grow;
        };
        yield return new("goggles frame", HeadShell(0.30f, And(Lens(0.035f), p => -p.Z), 0.08f, 0.06f, hole: Lens(-0.01f)),
            frame);
        yield return new("goggles", HeadShell(0.32f, And(Lens(0), p => -p.Z), 0.05f, 0.07f), glass);
        const float fromLens = 0.45f;
        const float overHat = 0.255f;
        WorkMesh Around(float lift) => ToHead(Strap(t =>
        {
            var around = MathF.PI + t * (MathF.PI - fromLens);
            var (sin, cos) = MathF.SinCos(0.42f + 0.34f * MathF.Cos(around)); // lower at the back
            return head.OnSkull(new(MathF.Sin(around) * cos, sin, MathF.Cos(around) * cos),
                float.Lerp(lift, overHat, MathF.Pow(t, 8)));
        }, default, 0.080f, 0.020f, 30), mirrored: false);
        yield return new("goggles strap", With("on flat hair", WithHat(Around(0.17f), Around(overHat)), Around(0.13f)), strap);
    }

    // ---- around the neck ----

    Vector3 Nape => new(0, NeckBase + 0.016f, 0.004f);

    /// <summary>Wound twice around the neck, one end hanging down in front.</summary>
    public Part Scarf(FigureLook cloth) => Solid("scarf", p =>
    {
        var q = p - Nape;
        q.Y += 0.16f * q.Z;
        var away = new Vector2(q.X, q.Z).Length() - 0.062f;
        var lower = new Vector2(away - 0.004f, q.Y + 0.013f).Length() - 0.022f;
        var upper = new Vector2(away, q.Y - 0.014f).Length() - 0.019f;
        var end = MathF.Min(
            Sdf.Limb(p, Nape + new Vector3(0.022f, -0.02f, 0.074f), Nape + new Vector3(0.050f, -0.165f, 0.094f), 0.020f, 0.027f),
            Sdf.Limb(p, Nape + new Vector3(-0.004f, -0.02f, 0.074f), Nape + new Vector3(-0.034f, -0.125f, 0.090f), 0.020f,
                0.026f));
        end = Sdf.SmoothMax(end, MathF.Abs(p.Z - Nape.Z - 0.087f + (p.Y - Nape.Y) * 0.09f) - 0.009f, 0.006f);
        return Sdf.SmoothMin(MathF.Min(lower, upper), end, 0.006f);
    }, Nape + new Vector3(0, -0.07f, 0.02f), new(0.11f, 0.135f, 0.13f), cloth, 0.0092f, "Spine2");

    /// <summary>A thick knitted loop.</summary>
    public Part Snood(FigureLook knit) => Solid("snood", p =>
    {
        var q = p - Nape + new Vector3(0, 0.006f, 0);
        q.Y += 0.20f * q.Z;
        var around = MathF.Atan2(q.X, q.Z);
        var away = new Vector2(q.X, q.Z).Length() - 0.070f;
        return new Vector2(away, q.Y * 0.72f + 0.006f * MathF.Sin(around * 5 + 1))
            .Length() - 0.0305f - 0.003f * MathF.Cos(around * 7);
    }, Nape + new Vector3(0, -0.005f, 0), new(0.125f, 0.09f, 0.125f), knit, 0.0092f, "Spine2");

    /// <summary>Fur around the neck, tied by two pompoms.</summary>
    public IEnumerable<Part> FurScarf(FigureLook fur, FigureLook cord)
    {
        yield return FurCollar(fur);
        var (cords, balls) = (new WorkMesh(), new WorkMesh());
        foreach (var x in Skeleton.Sides)
        {
            var from = Nape + new Vector3(x * 0.012f, -0.026f, 0.086f);
            var to = Nape + new Vector3(x * 0.030f, x > 0 ? -0.105f : -0.085f, 0.098f);
            cords.Turn(from, to - from, 6, (0, 0.0030f), (Vector3.Distance(from, to), 0.0030f));
            balls.Ball(to, 0.014f, 6, 9);
        }
        yield return new("cords", body.Bind(cords), cord, HasOutline: false);
        yield return new("pompoms", body.Bind(balls), fur, HasOutline: false);
    }
}
