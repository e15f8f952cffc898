using SnowTown.Art.Geometry;

namespace SnowTown.Art.Figures.Faces;

/// <summary>Form of the brows.</summary>
/// <param name="Tilt">Above 0 the outer end rises (bold), below 0 the inner end does (gentle).</param>
readonly record struct BrowStyle(float Thick = 1, float Arch = 1, float Height = 0, float Tilt = 0);

// What lies on the face or behind it: eyes, mouth, lashes, lines and brows.
sealed partial class HeadMaker
{
    static Vector2 Mirror(Vector2 q, float x) => q with { X = q.X * x };

    static Vector2 MiddleOfEye(FaceShape s) => FaceChart.Eye + new Vector2(s.EyeApart, s.EyeHigh);

    /// <summary>Gently domed patches behind the lids; the iris slides on them by texture offset.</summary>
    public WorkMesh Eyes() => Shaped(FaceShapes.AroundEyes.Take(6), s =>
        {
            var mesh = new WorkMesh();
            foreach (var side in Skeleton.Sides)
                AddEye(mesh, s, side);
            return mesh.ComputeNormals();
        });

    static void AddEye(WorkMesh mesh, FaceShape s, float side)
    {
        const int columns = 22, rings = 4;
        var form = new HeadForm(new());
        var centre = mesh.Vertices.Count;
        for (var r = 0; r <= rings; r++)
            for (var i = 0; i < (r == 0 ? 1 : columns); i++)
            {
                var t = r / (float)rings;
                var (picture, offset) = OnEye(s, i * MathF.Tau / columns, t);
                var q = Mirror(MiddleOfEye(s) + offset, side);
                mesh.Add(new(
                    form.Behind(q, 0.022f - 0.014f * (1 - t * t) + 0.20f * MathF.Max(0, t - 0.78f)),
                    FaceChart.Direction(q),
                    new(0.5f + picture.X * side / 0.7f, 0.5f + picture.Y / 0.7f)));
                if (r == 0)
                    continue;
                var ring = centre + 1 + (r - 1) * columns;
                var next = (i + 1) % columns;
                if (r == 1)
                    mesh.Triangle(centre, ring + i, ring + next);
                else
                    mesh.Quad(ring - columns + i, ring + i, ring + next, ring - columns + next);
            }
    }

    /// <summary>
    /// A point in the picture of the eye, and where it lies: the iris keeps its form, the white reaches a little beyond the lids.
    /// </summary>
    static (Vector2 Picture, Vector2 Place) OnEye(FaceShape s, float angle, float t)
    {
        const float beyond = 1.22f;   // farther out it would come through closed lids
        var way = new Vector2(MathF.Cos(angle), MathF.Sin(angle));
        var reach = MathF.Min((way * new Vector2(0.34f, 0.30f)).Length(), FaceOutlines.EyeEdge(new(), angle).Length() * beyond);
        var edge = FaceOutlines.EyeEdge(s, angle) * beyond;
        return (way * reach * t, t < 1 ? way * MathF.Min(reach * t * s.IrisSize, edge.Length() * t) : edge);
    }

    /// <summary>Dark inside of the mouth with a row of teeth, seen only when it is open.</summary>
    public WorkMesh MouthInside() => Shaped(FaceShapes.InMouth, s =>
        {
            var mesh = new WorkMesh();
            var form = new HeadForm(new() { Open = 0.3f });
            const int columns = 10, rows = 5;
            for (var y = 0; y <= rows; y++)
                for (var x = 0; x <= columns; x++)
                {
                    // wider than the mouth, to be seen from the side
                    var t = new Vector2((x / (float)columns - 0.5f) * 1.5f + 0.5f, (y / (float)rows - 0.5f) * 1.3f + 0.5f);
                    var q =
                        FaceChart.Mouth
                        // rounded lips hide the teeth
                        + new Vector2((t.X - 0.5f) * 0.46f,
                            (0.5f - t.Y) * 0.33f * (1 + s.Pucker) - 0.065f + 0.26f * s.Pucker - HeadForm.LongFace * s.Long);
                    mesh.Add(
                        new(form.Behind(q, 0.055f - 0.045f * MathF.Max(0, MathF.Abs(t.X - 0.5f) - 0.4f)),
                            FaceChart.Direction(q), t));
                    if (x < columns && y < rows)
                    {
                        var i = y * (columns + 1) + x;
                        mesh.Quad(i, i + columns + 1, i + columns + 2, i + 1);
                    }
                }
            return mesh;
        });

    /// <summary>
    /// One edge of a band at a place of its line, the way to the other edge, and how high both lie above the skin.
    /// </summary>
    readonly record struct BandRow(Vector2 At, Vector2 Across, float Width, float LiftA, float LiftB);

    /// <summary>A band that follows a line on the chart.</summary>
    static void Band(HeadForm form, WorkMesh mesh, int count, float side, Func<float, BandRow> line, float dome = 0)
    {
        var start = mesh.Vertices.Count;
        for (var i = 0; i <= count; i++)
        {
            var t = i / (float)count;
            var (at, across, width, liftA, liftB) = line(t);
            for (var k = 0; k < 3; k++)
            {
                var w = k / 2f;
                var lift = liftA + (liftB - liftA) * w + (k == 1 ? dome * MathF.Min(1, width / 0.02f) : 0);
                mesh.Add(new WorkVertex(form.OnFace(Mirror(at + across * width * w, side), lift), Vector3.UnitZ, new(t, w)));
            }
            if (i == count)
                break;
            var a = start + i * 3;
            for (var k = 0; k < 2; k++)
                if (side > 0)
                    mesh.Quad(a + k, a + k + 3, a + k + 4, a + k + 1);
                else
                    mesh.Quad(a + k, a + k + 1, a + k + 4, a + k + 3);
        }
    }

    /// <param name="hasHairs">False: only the dark line of the lid, as boys have it.</param>
    public WorkMesh Lashes(bool hasHairs = true) => Shaped(FaceShapes.AroundEyes, s =>
        {
            var mesh = new WorkMesh();
            var form = new HeadForm(new());
            foreach (var side in Skeleton.Sides)
            {
                Band(form, mesh, 20, side, t => LidLine(s, side > 0, hasHairs, t));
                if (!hasHairs)
                    continue;
                // In soft groups, longest at the outer corner.
                foreach (var (angle, length) in new[] { (0.06f, 0.080f), (0.32f, 0.098f), (0.62f, 0.074f) })
                    Band(form, mesh, 4, side, t => Lash(s, side > 0, angle, length, t));
            }
            return mesh.ComputeNormals();
        }, closes: true);

    /// <summary>Thin at the nose, full towards the outer corner; below lashes it ends in a small wing.</summary>
    static BandRow LidLine(FaceShape s, bool left, bool isFull, float t)
    {
        var a = MathF.PI * (1.00f - (isFull ? 0.97f : 0.90f) * MathF.Min(1, t / 0.95f));
        var outward = Vector2.Normalize(new Vector2(MathF.Cos(a) * 0.9f + 0.25f * t, MathF.Sin(a) + 0.15f));
        var thick = (isFull ? 0.056f : 0.034f) + 0.012f;
        var width = (0.006f + thick * MathF.Pow(t, 0.6f)) * MathF.Min(1, (1 - t) * 6 + 0.05f) + 0.010f * MathF.Min(1, t * 6);
        var at = MiddleOfEye(s) + FaceOutlines.EyeEdge(s, a, left) - outward * 0.020f * MathF.Min(1, t * 6);
        if (isFull)
            at += MathF.Max(0, t - 0.95f) / 0.05f * new Vector2(0.050f, FaceOutlines.Closed(s, left) > 0.9f ? -0.010f : 0.030f);
        return new(at, outward, width, 0.030f, 0.042f);
    }

    /// <param name="angle">Where on the lid it grows.</param>
    /// <param name="t">From the lid to the tip.</param>
    static BandRow Lash(FaceShape s, bool left, float angle, float length, float t)
    {
        var open = 1 - FaceOutlines.Closed(s, left);
        var lean = (angle * 0.8f + 0.10f) * open - (0.25f + 0.5f * angle) * (1 - open);
        var outward = Vector2.Normalize(new Vector2(MathF.Cos(lean) + 0.15f, MathF.Sin(lean) * 0.9f + 0.20f * open));
        var across = new Vector2(-outward.Y, outward.X);
        var bend = new Vector2(-0.10f, 0.65f * open) * t * t * length;
        var width = 0.046f * MathF.Pow(1 - t, 0.8f) * (0.55f + 0.45f * open) + 0.001f;
        var lift = 0.034f + 0.075f * t - 0.02f * t * t;
        var at = MiddleOfEye(s) + FaceOutlines.EyeEdge(s, angle, left) + outward * (length * t * (0.7f + 0.3f * open) - 0.012f)
            + bend - across * width / 2;
        return new(at, across, width, lift, lift);
    }

    /// <summary>Thin line under the eye.</summary>
    public WorkMesh EyeLines() => Shaped(FaceShapes.AroundEyes, s =>
        {
            var mesh = new WorkMesh();
            var form = new HeadForm(new());
            var middle = MiddleOfEye(s);
            foreach (var side in Skeleton.Sides)
                Band(form, mesh, 12, side, t =>
                {
                    var a = -MathF.PI * (0.01f + 0.62f * t);
                    var hidden = FaceOutlines.Closed(s, side > 0);
                    var outward = new Vector2(MathF.Cos(a), MathF.Sin(a));
                    return new(
                        middle + FaceOutlines.EyeEdge(s, a, side > 0) - outward * 0.004f, outward,
                        0.011f * MathF.Pow(1 - t, 0.7f) + 0.001f, 0.0155f - 0.09f * hidden, 0.0175f - 0.09f * hidden);
                });
            return mesh.ComputeNormals();
        }, closes: true);

    /// <summary>The first style; the others are shapes of it, after those of the eyes.</summary>
    public WorkMesh Brows(BrowStyle[] styles)
    {
        var brows = Shaped(FaceShapes.AroundEyes, shape => Brows(styles[0], shape));
        var first = Brows(styles[0], new());
        brows.Shapes.AddRange(styles.Select((style, i) => Difference($"brow {i}", Brows(style, new()), first)));
        return brows;
    }

    static WorkMesh Brows(BrowStyle style, FaceShape s)
    {
        var mesh = new WorkMesh();
        var form = new HeadForm(new());
        foreach (var side in Skeleton.Sides)
            Band(form, mesh, 12, side, t => Brow(style, s, t), 0.016f);
        return mesh.ComputeNormals();
    }

    /// <param name="style">Thickness, arch, and how straight it lies.</param>
    /// <param name="s">Brows go with the eyes.</param>
    /// <param name="t">From the nose outwards, 0 to 1.</param>
    static BandRow Brow(BrowStyle style, FaceShape s, float t)
    {
        var (tilt, high) = (s.EyeTilt - new FaceShape().EyeTilt, MathF.Max(0, s.EyeUpper - new FaceShape().EyeUpper));
        var inner = MathF.Pow(1 - t, 1.5f);
        var arch = style.Arch * 0.060f * (1 - MathF.Pow((t - 0.60f) / 0.60f, 2));
        var y = 0.262f + style.Height + arch + (style.Tilt + 0.15f * tilt - 0.040f) * (t - 0.45f) + 0.7f * high
            + 0.055f * s.Brow + 0.075f * s.BrowInner * inner - (s.Brow < 0 ? 0.05f * -s.Brow * inner : 0) - 0.015f * s.Blink;
        var width = 0.050f * style.Thick * MathF.Pow(MathF.Sin(MathF.PI * (0.016f + 0.974f * t)), 0.55f) * (1.18f - 0.60f * t);
        var across = Vector2.Normalize(new Vector2(0.10f + 0.35f * (t - 0.4f), 1));
        var lift = 0.003f + 0.014f * MathF.Max(0, -s.Brow);
        return new(MiddleOfEye(s) + new Vector2(-0.170f + 0.42f * t, y) - across * width / 2, across, width, lift, lift);
    }
}
