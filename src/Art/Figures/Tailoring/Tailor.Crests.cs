using SnowTown.Art.Geometry;

namespace SnowTown.Art.Figures.Tailoring;

// What makes a helmet somebody: ears, a horn, antlers. In head units; a helmet's top is 1.28 above the middle.
sealed partial class Tailor
{
    /// <summary>Blend shapes that let a crest sink into the helmet, her left half and her right half.</summary>
    static readonly (string Name, float Side)[] Sunken = [("crest left", 1), ("crest right", -1)];

    /// <summary>Below the surface of every helmet.</summary>
    const float InHelmet = 0.15f;

    /// <summary>Lets what grows on a helmet sink into it, so that it can pop out, and duck below bars.</summary>
    public Part Growing(Part crest)
    {
        var mesh = crest.Mesh;
        foreach (var (name, side) in Sunken)
            mesh.Shapes.Add(new(name, [.. mesh.Vertices.Select(v => Sink((v.Position - head.Centre) / head.Size, side))],
                new Vector3[mesh.Vertices.Count]));
        return crest with { Detail = Detail.Fine };

        Vector3 Sink(Vector3 p, float side) =>
            p.X * side < 0 || head.Skull(p) < InHelmet ? default : (head.OnSkull(p, InHelmet) - p) * head.Size;
    }

    /// <summary>Two round ears.</summary>
    public IEnumerable<Part> RoundEars(FigureLook fur, FigureLook inside)
    {
        Field Ear(float size, float ahead) => p =>
            Sdf.Ellipsoid(p with { X = MathF.Abs(p.X) } - new Vector3(0.82f, 1.22f, -0.05f + ahead),
                new(0.34f * size, 0.34f * size, 0.15f));
        yield return HeadSolid("ears", Ear(1, 0), new(0, 1.2f, 0), 1.3f, fur, 0.075f);
        yield return HeadSolid("ears inside", Ear(0.62f, 0.09f), new(0, 1.2f, 0), 1.2f, inside, 0.06f);
    }

    /// <summary>A golden horn in rings, between two small ears.</summary>
    public IEnumerable<Part> Horn(FigureLook gold, FigureLook fur)
    {
        Vector3 root = new(0, 1.10f, 0.52f), tip = new(0, 2.05f, 0.92f);
        var way = Vector3.Normalize(tip - root);
        float Horn(Vector3 p)
        {
            var along = Vector3.Dot(p - root, way);
            var around = MathF.Atan2(p.X, Vector3.Dot(p - root, Vector3.Cross(way, Vector3.UnitX)));
            return 0.8f * (Sdf.Limb(p, root, tip, 0.165f, 0.025f) - 0.022f * MathF.Sin(along * 30 + around));
        }
        yield return HeadSolid("horn", Horn, new(0, 1.55f, 0.7f), 0.75f, gold, 0.042f);
        Vector3 ear = new(0.66f, 1.08f, 0.05f), top = new(0.86f, 1.62f, 0.05f);
        yield return HeadSolid("ears", p =>
            Sdf.Limb(p with { X = MathF.Abs(p.X) }, ear, top, 0.20f, 0.03f), new(0, 1.3f, 0), 1.1f, fur, 0.07f);
    }

    /// <summary>Two antlers with two branches each.</summary>
    public Part Antlers(FigureLook wood) => HeadSolid("antlers", p =>
    {
        p.X = MathF.Abs(p.X);
        Vector3 root = new(0.42f, 1.12f, -0.05f), bow = new(0.86f, 1.72f, -0.10f), tip = new(0.92f, 2.30f, -0.02f);
        var beam = Sdf.SmoothMin(Sdf.Limb(p, root, bow, 0.105f, 0.085f), Sdf.Limb(p, bow, tip, 0.085f, 0.055f), 0.06f);
        var low = Sdf.Limb(p, Vector3.Lerp(root, bow, 0.55f), new(0.48f, 1.84f, 0.08f), 0.075f, 0.05f);
        var high = Sdf.Limb(p, bow, new(1.32f, 1.98f, 0), 0.075f, 0.05f);
        return Sdf.SmoothMin(beam, MathF.Min(low, high), 0.08f);
    }, new(0, 1.7f, 0), 1.5f, wood, 0.062f);

    /// <summary>Feelers that end in balls.</summary>
    public IEnumerable<Part> Feelers(FigureLook stalk, FigureLook ball)
    {
        Vector3 root = new(0.24f, 1.18f, 0.30f), bow = new(0.34f, 1.62f, 0.42f), tip = new(0.62f, 1.96f, 0.46f);
        yield return HeadSolid("feelers", p =>
        {
            p.X = MathF.Abs(p.X);
            return Sdf.SmoothMin(Sdf.Limb(p, root, bow, 0.06f, 0.045f), Sdf.Limb(p, bow, tip, 0.045f, 0.04f), 0.04f);
        }, new(0, 1.6f, 0.4f), 0.75f, stalk, 0.045f);
        yield return HeadSolid("feeler balls", p =>
            (p with { X = MathF.Abs(p.X) } - tip).Length() - 0.145f, new(0, 1.96f, 0.46f), 0.85f, ball, 0.06f);
    }

    /// <summary>Pointed stones in a bow from ear to ear, the highest in the middle.</summary>
    public Part Crystals(FigureLook ice) => HeadSolid("crystals", p =>
    {
        p.X = MathF.Abs(p.X);
        var nearest = 9f;
        for (var i = 0; i < 4; i++)
        {
            var (x, y) = MathF.SinCos(i * 0.30f);
            var way = Vector3.Normalize(new Vector3(x, y, 0.16f));
            nearest = MathF.Min(nearest, Spike(p, way * 1.2f, way, 0.80f - 0.12f * i, 0.14f));
        }
        return nearest;
    }, new(0, 1.4f, 0.15f), 1.25f, ice, 0.055f);

    /// <summary>A row of seven lights from the brow to the neck, in turns of these colours.</summary>
    public IEnumerable<Part> Comb(params FigureLook[] lights) => lights.Select((light, first) => HeadSolid("comb", p =>
    {
        var nearest = 9f;
        for (var i = first; i < 7; i += lights.Length)
        {
            var (z, y) = MathF.SinCos(0.62f - i * 0.28f);
            var way = new Vector3(0, y, z);
            nearest = MathF.Min(nearest, Spike(p, way * 1.18f, way - new Vector3(0, 0, 0.3f), 0.62f - 0.05f * MathF.Abs(i - 2),
                0.15f));
        }
        return nearest;
    }, new(0, 1.25f, -0.1f), 1.4f, light, 0.06f));

    /// <summary>Thickest a little above its foot, like a flame or a crystal.</summary>
    static float Spike(Vector3 p, Vector3 foot, Vector3 way, float length, float radius)
    {
        way = Vector3.Normalize(way);
        var belly = foot + way * (length * 0.3f);
        return MathF.Min(Sdf.Limb(p, foot, belly, radius * 0.6f, radius), Sdf.Limb(p, belly, foot + way * length, radius, 0.01f));
    }

    /// <summary>A small cloud instead of a bobble.</summary>
    public Part Cloud(FigureLook white) => HeadSolid("cloud", p =>
    {
        p.X = MathF.Abs(p.X);
        var middle = (p - new Vector3(0, 1.56f, 0)).Length() - 0.32f;
        var side = (p - new Vector3(0.34f, 1.40f, 0.04f)).Length() - 0.235f;
        var end = (p - new Vector3(0.60f, 1.28f, 0)).Length() - 0.16f;
        return Sdf.SmoothMin(middle, Sdf.SmoothMin(side, end, 0.05f), 0.05f);
    }, new(0, 1.45f, 0), 0.95f, white, 0.07f);
}
