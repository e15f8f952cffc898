/*
 * Makes the small pieces that lie on clothes, as meshes of their own. Buttons and strings find
 * their place on the cloth's distance field with OnFront, while Patch lifts the cloth surface a
 * little and cuts a flat shape out of it; those shapes are negative inside and measured in metres.
 * Strap sweeps a band along a curve, and Roll bends a ring of fur around an axis. Where pieces
 * overlap, as in BearFace, small differences in height decide which one shows.
 */
using SnowTown.Art.Geometry;

namespace SnowTown.Art.Figures.Tailoring;

// Small things sewn on: buttons, pockets, emblems, fur.
sealed partial class Tailor
{
    /// <summary>Round buttons lying on the cloth.</summary>
    Part Buttons(Field cloth, FigureLook m, float radius, params (float X, float Y)[] places)
    {
        // The profile pairs are distance along the axis and radius. It starts 0.001 inside the
        // cloth so that no gap shows, rises to 0.0034 and sinks to 0.0024 in the middle, which
        // gives a dished face.
        var mesh = new WorkMesh();
        foreach (var (x, y) in places)
        {
            // The gradient of the cloth at this point is the button's axis, so it lies flush on
            // slopes too.
            var at = OnFront(cloth, x, y);
            mesh.Turn(
                at, Sdf.Gradient(cloth, at), 9, (-0.001f, radius), (0.0026f, radius), (0.0034f, radius * 0.78f),
                (0.0022f, radius * 0.55f), (0.0024f, 0.0001f));
        }
        return new("buttons", body.Bind(mesh), m, false);
    }

    /// <summary>
    /// Flat piece lying on the cloth (emblem, pocket). <paramref name="shape"/> is drawn in metres around its middle.
    /// </summary>
    WorkMesh Patch(Field cloth, Func<Vector2, float> shape, Vector2 middle, float size, float raise, float fold,
        float cell = 0.0085f)
    {
        // Subtracting from a distance field moves its surface outwards by that much.
        Field raised = p => cloth(p) - raise;
        // The box reaches size to all four sides of the middle, so the shape must fit into it. The
        // last term of Keep drops what lies behind z = 0.03.
        var mesh = SurfaceNets
            .Build(raised, new(middle.X - size, middle.Y - size, 0.02f), new(middle.X + size, middle.Y + size, 0.25f), cell)
            .Keep(p => MathF.Max(shape(new(p.X - middle.X, p.Y - middle.Y)), 0.03f - p.Z));
        return Finish(mesh, cloth, fold, 0)
            .Each(v => // keeps its inner points: they carry the seam
            {
                // Border points stay at 0; inner ones get their depth inside the drawn outline, so
                // the seam follows the shape and not the mesh.
                if (v.Edge > 0)
                    v.Edge = MathF.Max(0, -shape(new(v.Position.X - middle.X, v.Position.Y - middle.Y)));
                return v;
            });
    }

    static float Pocket(Vector2 p, float wide, float high)
    {
        // Only the lower corners are round. With half sizes 0.062 and 0.030, the upper corner
        // gives 0.010 - 0.010 = 0 and is kept, the lower one 0.0141 - 0.010 = 0.004 and is cut
        // off.
        var q = Vector2.Abs(p) - new Vector2(wide, high) + new Vector2(0.010f);
        return p.Y > 0
            ? MathF.Max(q.X, q.Y) - 0.010f
            : Vector2.Max(q, Vector2.Zero).Length() + MathF.Min(MathF.Max(q.X, q.Y), 0) - 0.010f;
    }

    public static float Heart(Vector2 p, float size)
    {
        // Worked out at size 1 and scaled back at the end, so the result stays in metres. The
        // shift by 0.55 puts the point at -0.55 and the notch at 0.45 of the size.
        p /= size;
        p.X = MathF.Abs(p.X);
        p.Y += 0.55f;
        var d =
            p.Y + p.X > 1
                ? Vector2.Distance(p, new(0.25f, 0.75f)) - 0.3535f
                : MathF.Sqrt(
                    MathF.Min(
                        Vector2.DistanceSquared(p, new(0, 1)), (p - new Vector2(0.5f * MathF.Max(p.X + p.Y, 0))).LengthSquared())
                ) * MathF.Sign(p.X - p.Y);
        return d * size;
    }

    public static float Star(Vector2 p, float size)
    {
        var a = MathF.Atan2(p.X, p.Y);
        var sector = MathF.Tau / 5;
        // Folds all five points onto half of one, 0 to 36 degrees from its tip: 100 degrees
        // becomes 28. One straight edge from tip to dent then does for the whole star.
        a = MathF.Abs(MathF.IEEERemainder(a, sector));
        var q = new Vector2(MathF.Sin(a), MathF.Cos(a)) * p.Length() / size;
        Vector2 tip = new(0, 1);
        Vector2 dent = new(MathF.Sin(sector / 2) * 0.50f, MathF.Cos(sector / 2) * 0.50f);
        var edge = Vector2.Normalize(dent - tip);
        return Vector2.Dot(q - tip, new(-edge.Y, edge.X)) * size;
    }

    /// <summary>A smooth band with round ends along a line, given from -1 to 1.</summary>
    /// <param name="core">A point that its flat side looks away from.</param>
    static WorkMesh Strap(Func<float, Vector3> line, Vector3 core, float width, float thickness, int steps = 26, int sides = 8)
    {
        var mesh = new WorkMesh();
        for (var i = 0; i <= steps; i++)
        {
            // The sine crowds the rings at both ends, where the band narrows quickly.
            var t = MathF.Sin((2f * i / steps - 1) * MathF.PI / 2);
            // Full width almost everywhere: 0.98 at t = 0.9, but 0.01 at the very end. The floor
            // keeps the last ring from shrinking to a single point.
            var round = MathF.Sqrt(MathF.Max(1e-4f, 1 - MathF.Pow(t, 30)));
            var at = line(t);
            // Samples a little past both ends, so line must also work for -1.01 and 1.01.
            var along = Vector3.Normalize(line(t + 0.01f) - line(t - 0.01f));
            var outward = at - core;
            // Squared to the direction of the band; core must not lie in line with the band, or
            // nothing is left to normalize.
            outward = Vector3.Normalize(outward - along * Vector3.Dot(outward, along));
            var across = Vector3.Cross(along, outward);
            for (var k = 0; k < sides; k++)
            {
                var (sin, cos) = MathF.SinCos((k + 0.5f) * MathF.Tau / sides);
                // Width and thickness change places here because the normal of an ellipse leans
                // towards its flat side.
                var normal = Vector3.Normalize(across * cos * thickness + outward * sin * width);
                mesh.Add(new(at + (across * cos * width + outward * sin * thickness) * round, normal,
                    new(t * width * 20, cos * width)));
                // One step on, or back to the start of the ring: for the last of 8 it is -7.
                var next = (k + 1) % sides - k;
                var j = i * sides + k;
                if (i < steps)
                    mesh.Quad(j, j + next, j + sides + next, j + sides);
            }
        }
        return mesh;
    }

    /// <summary>The face of a bear, lying on a top.</summary>
    public IEnumerable<Part> BearFace(FigureLook fur, FigureLook muzzle, FigureLook dark, float y, TopCut cut)
    {
        yield return Emblem(p => Bear(p, 0.038f), y, fur, cut);
        // Layers above the cloth: face 0.0028, muzzle 0.0022 + 0.0028 = 0.0050. The nose starts
        // from 0.0042 so that it rises out of the muzzle.
        Field raised = p => ClothOf(cut)(p) - 0.0022f;
        yield return Part.Small("muzzle",
            Patch(raised, p => new Vector2(p.X * 0.8f, p.Y).Length() - 0.014f, new(0, y - 0.012f), 0.03f, 0.0028f, 0, 0.0050f),
            muzzle with { Thread = default, Folds = 0 });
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
        Buttons(ClothOf(cut), button, radius,
            [.. Enumerable.Range(0, count).Select(i => (x, from + (to - from) * i / MathF.Max(1, count - 1)))]);

    /// <summary>Belly pocket and strings of a hoodie.</summary>
    public IEnumerable<Part> HoodieDetails(FigureLook cloth, FigureLook strings, TopCut cut)
    {
        var surface = ClothOf(cut);
        // Slanted sides for the hands: half as wide as 0.0415 at the top, widening until the
        // pocket's own 0.062 takes over just below the middle.
        float Shape(Vector2 p) => MathF.Max(Pocket(p, 0.062f, 0.030f), MathF.Abs(p.X) + 0.55f * p.Y - 0.058f);
        yield return new("pocket", Patch(surface, Shape, new(0, Hip + 0.035f), 0.08f, 0.0040f, 0.004f),
            cloth with { Thread = default }, Detail: Detail.Fine);
        var mesh = new WorkMesh();
        foreach (var x in Skeleton.Sides)
        {
            var raised = new Vector3(0, 0, 0.002f);
            var from = OnFront(surface, x * 0.022f, NeckBase - 0.034f) + raised;
            var to = OnFront(surface, x * 0.025f, NeckBase - 0.092f) + raised;
            var end = Vector3.Distance(from, to);
            var tip = end - 0.012f;
            mesh.Turn(from, to - from, 6, (0, 0.0001f), (0, 0.0030f), (tip, 0.0030f), (tip, 0.0045f), (end, 0.0045f),
                (end, 0.0001f));
        }
        yield return new("strings", body.Bind(mesh), strings, HasOutline: false);
    }

    /// <summary>Ring of fur, terry or wool around something.</summary>
    Part Roll(string name, FigureLook m, Vector3 c, Vector3 axis, Vector2 radii, float thick, string bone) =>
        Solid(
            name,
            p =>
            {
                var q = p - c;
                // The axis must have length 1, or height and distance come out wrong.
                var h = Vector3.Dot(q, axis);
                var level = q - axis * h;
                // Stretching Z turns the oval into a circle of radius radii.X. This works along
                // the world's Z, so unequal radii only suit a nearly upright axis.
                var r = (level with { Z = level.Z * radii.X / radii.Y }).Length();
                return new Vector2(r - radii.X, h * 0.85f).Length() - thick;
            },
            c,
            new(radii.X + thick * 1.7f),
            m,
            0.0105f,
            bone
        ) with
        {
            HasOutline = false,
        };

    /// <summary>
    /// The axis leans forwards, which lowers the ring in front and lifts it at the nape.
    /// </summary>
    public Part FurCollar(FigureLook fur) =>
        Roll(
            "collar", fur, new(0, NeckBase + 0.004f, -0.002f), Vector3.Normalize(new(0, 1, 0.22f)), new(0.064f, 0.060f), 0.018f,
            "Spine2");

    /// <summary>Fur at both wrists.</summary>
    public IEnumerable<Part> FurCuffs(FigureLook fur, float radius = 0.033f, float thick = 0.015f)
    {
        foreach (var side in new[] { "L", "R" })
        {
            // The ring sits 0.016 up the arm and follows the forearm, so it stays put when the
            // hand bends.
            var wrist = At($"{side} Hand");
            var axis = Vector3.Normalize(wrist - At($"{side} Forearm"));
            yield return Roll("cuff", fur, wrist - axis * 0.016f, axis, new(radius), thick, $"{side} Forearm");
        }
    }
}
