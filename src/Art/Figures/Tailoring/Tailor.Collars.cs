using SnowTown.Art.Geometry;

namespace SnowTown.Art.Figures.Tailoring;

// What lies around the neck of a top: collars and hoods.
sealed partial class Tailor
{
    /// <summary>Two soft flaps that fold over at the neck and lie on a top of the given cut.</summary>
    public Part Collar(FigureLook cloth, TopCut cut, float length = 0.038f)
    {
        const float apart = 0.045f;
        const int columns = 18;
        var fold = cut.Opening - 0.002f;
        // From the inside over the fold to the edge: which part of the length, and how far off the cloth.
        (float Out, float Off)[] rows =
            [(0.10f, 0.001f), (0, 0.005f), (0.14f, 0.010f), (0.5f, 0.0085f), (0.92f, 0.0065f), (1, 0.0045f), (0.97f, 0)];
        var surface = ClothOf(cut with { Puff = 0 });
        var mesh = new WorkMesh();
        foreach (var side in Skeleton.Sides)
            for (var c = 0; c <= columns; c++)
            {
                var around = apart + (MathF.PI - apart) * c / columns;
                var reach = length * MathF.Min(1, MathF.Sqrt((around - apart) * 2.6f + 0.02f));
                for (var r = 0; r < rows.Length; r++)
                {
                    var at = AroundNeck(surface, side * around, fold + reach * rows[r].Out);
                    var i = mesh.Add(new(at + Sdf.Gradient(surface, at) * rows[r].Off, default,
                        new(around * 0.06f, reach * rows[r].Out)));
                    if (c == 0 || r == 0)
                        continue;
                    var before = i - rows.Length;
                    if (side > 0)
                        mesh.Quad(before - 1, before, i, i - 1);
                    else
                        mesh.Quad(i - 1, i, before, before - 1);
                }
            }
        return new("collar", body.Bind(mesh.ComputeNormals(weld: true)).BakeLight(surface, 0.02f),
            cloth with { Thread = default }, Detail: Detail.Fine);
    }

    /// <summary>
    /// The point of the cloth in a direction from the neck (0 = front) that lies so far from the neck's middle.
    /// </summary>
    Vector3 AroundNeck(Field cloth, float around, float away)
    {
        var middle = new Vector3(0, NeckBase + 0.012f, 0.008f);
        var high = -0.6f;
        var low = 1.4f;
        var at = middle;
        for (var k = 0; k < 14; k++)
        {
            var (sin, cos) = MathF.SinCos((high + low) / 2);
            var way = new Vector3(MathF.Sin(around) * cos, -sin, MathF.Cos(around) * cos);
            var far = 0.02f;
            for (var i = 0; i < 24; i++)
                far -= cloth(middle + way * far) * 0.9f;
            at = middle + way * far;
            if (far < away)
                high = (high + low) / 2;
            else
                low = (high + low) / 2;
        }
        return at;
    }

    /// <summary>A high knitted collar, folded over once. It begins below the neckline, so no gap opens there.</summary>
    public Part Turtleneck(FigureLook rib) =>
        Solid("turtleneck", p =>
        {
            var q = p - new Vector3(0, NeckBase + 0.022f, 0.001f);
            q.Y += 0.10f * q.Z;
            var ring = MathF.Abs(new Vector2(q.X, q.Z * 1.05f).Length() - 0.047f - 0.10f * MathF.Max(0, -q.Y)) - 0.0085f;
            return Sdf.SmoothMax(ring, MathF.Abs(q.Y + 0.009f) - 0.032f, 0.012f);
        }, new(0, NeckBase + 0.012f, 0.002f), new(0.085f, 0.052f, 0.080f), rib, 0.0085f) with
        {
            Detail = Detail.Fine,
        };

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
            var roll = Ring(q, 0.070f * size, 0.019f * size + 0.008f * Math.Clamp(-q.Z / 0.07f, 0, 1));
            var pouch = Sdf.Ellipsoid(q - new Vector3(0, -0.040f, -0.086f) * size, new Vector3(0.070f, 0.056f, 0.036f) * size);
            return Sdf.SmoothMin(roll, pouch, 0.03f);
        }, middle + new Vector3(0, -0.02f, -0.02f), new Vector3(0.13f, 0.11f, 0.14f) * size, cloth, 0.0105f, "Spine2");
        if (fur is { } edge)
            yield return Solid(
                "hood fur", p => Ring(p - middle - new Vector3(0, 0.014f, 0), 0.078f * size, 0.0135f),
                middle, new(0.125f, 0.07f, 0.125f), edge, 0.0105f, "Spine2");
    }
}
