/*
 * Shapes gathered hair and its ties. Tail and Braid lay out a centre line and hang locks or tubes
 * on it, and both call Ring for the band; Bun and Cloud instead mesh a distance field and hand the
 * result to Append. Hair ends up in the shared _mesh and bands in Ties, so code that computes
 * indices itself first notes how many vertices are already there. Tube and Cloud also draw random
 * values, so the order of calls affects the outcome.
 */
using SnowTown.Art.Geometry;
using static SnowTown.Art.Geometry.Sdf;

namespace SnowTown.Art.Figures.Hair;

// What hair is bound to: tails, braids, buns and clouds of curls, with their ties.
sealed partial class HairMaker
{
    /// <summary>A bundle of hair that leaves its tie and falls down.</summary>
    void Tail(Vector3 tie, Vector3 outward, float length)
    {
        var root = head.OnSkull(tie, 0.05f);
        Ring(root + outward * 0.20f, Vector3.Normalize(outward), 0.165f);
        Vector3 Core(float t) =>
            Along(
                [
                    root,
                    root + outward * 0.55f,
                    root + outward * 0.95f + new Vector3(0, -0.18f * length, 0),
                    root + outward * 0.92f + new Vector3(0, -0.55f * length, 0),
                    root + outward * 0.70f + new Vector3(0.05f, -0.85f * length, 0.03f),
                    root + outward * 0.85f + new Vector3(0.12f, -1.05f * length, -0.03f),
                ],
                t);
        // s runs once around the bundle and t down it. The radius opens from 0.13 at the tie
        // towards 0.33 and closes to about 0.09 at the tip, while the strands twist by 0.7
        // radians.
        Vector3 Path(float s, float t)
        {
            var p = Core(t);
            // Clamping both samples leaves a usable one-sided difference at the two ends of the
            // core.
            var tangent = Vector3.Normalize(Core(MathF.Min(1, t + 0.02f)) - Core(MathF.Max(0, t - 0.02f)));
            // Takes the axis that outward does not mainly follow, so that the cross product with
            // the tangent does not collapse where the tail leaves the head.
            var u = MathF.Abs(outward.X) > 0.2f ? Vector3.UnitZ : Vector3.UnitX;
            var w = Vector3.Cross(tangent, u);
            var a = s * MathF.Tau + 0.7f * t;
            var r = Mix(0.13f, 0.33f, Ease.Smooth.At(t * 2.6f)) * (1 - 0.72f * MathF.Pow(t, 2.6f));
            return p + (u * MathF.Cos(a) + w * MathF.Sin(a) * 0.8f) * r;
        }
        // The last argument finds a core point for q from its height alone: 0.2 along at the
        // height of root plus outward, 0.95 one length lower. It divides by length, which must not
        // be 0.
        Locks(Path, 9, new(0.085f, 0.62f, 0.06f, 0.5f, 1, 1, 13), q =>
            Core(Math.Clamp((root.Y + outward.Y - q.Y) / length * 0.75f + 0.2f, 0, 1))
        );
    }

    /// <summary>Hair tie.</summary>
    void Ring(Vector3 centre, Vector3 axis, float radius, float thick = 0.055f)
    {
        // The axis must have length 1 and not be parallel to X, or the cross product is zero and
        // normalizing it gives NaN.
        var u = Vector3.Normalize(Vector3.Cross(axis, Vector3.UnitX));
        var w = Vector3.Cross(axis, u);
        var start = Ties.Vertices.Count;
        for (var i = 0; i < 14; i++)
            for (var k = 0; k < 5; k++)
            {
                var a = i * MathF.Tau / 14;
                var b = k * MathF.Tau / 5;
                var radial = u * MathF.Cos(a) + w * MathF.Sin(a);
                var n = radial * MathF.Cos(b) + axis * MathF.Sin(b);
                // Every other segment is 22 percent thicker, which makes the band look gathered.
                // The count of 14 has to stay even for the pattern to close.
                Ties.Add(Bound(centre + radial * radius + n * thick * (1 + 0.22f * (i % 2)), default, 1) with { Normal = n });
                // The remainders join the last segment and side to the first ones. Quads may name
                // vertices that a later turn of the loop adds.
                Ties.Quad(
                    start + i * 5 + k, start + i * 5 + (k + 1) % 5, start + (i + 1) % 14 * 5 + (k + 1) % 5,
                    start + (i + 1) % 14 * 5 + k);
            }
    }

    /// <summary>Eleven links and a tassel, from behind the ear over the shoulder.</summary>
    void Braid(float side)
    {
        Vector3[] path =
        [
            head.OnSkull(Direction(side * 112, -24), 0.10f),
            new(side * 0.97f, -0.75f, 0.02f),
            new(side * 0.86f, -1.15f, 0.36f),
            new(side * 0.70f, -1.55f, 0.54f),
            new(side * 0.64f, -1.95f, 0.59f),
            new(side * 0.62f, -2.2f, 0.58f),
        ];
        const int links = 11;
        for (var i = 0; i < links; i++)
        {
            // Links start about 0.085 apart but span 0.18, so each overlaps its followers. The
            // last starts at 10 / 11.8, about 0.85, and its end is capped at 1.
            var t = i / (links + 0.8f);
            var size = (1 - 0.30f * t) * (i == 0 ? 0.85f : 1);
            var a = Along(path, t);
            var b = Along(path, MathF.Min(1, t + 0.18f));
            var along = Vector3.Normalize(b - a);
            // The side alternates, and the bow below crosses from 0.165 on one side to 0.085 on
            // the other. Together this gives the woven look.
            var across = Vector3.Normalize(Vector3.Cross(along, Vector3.UnitZ)) * (i % 2 == 0 ? 1 : -1);
            Vector3[] bow =
            [a + across * 0.165f * size, Vector3.Lerp(a, b, 0.45f) + across * 0.135f * size, b - across * 0.085f * size];
            Tube(bow, 0.150f * size, 6);
        }
        Ring(Along(path, 0.95f), Vector3.UnitY, 0.085f);
        for (var i = 0; i < 3; i++)
        {
            var a = i * MathF.Tau / 3 + 0.5f;
            var o = new Vector3(MathF.Cos(a), 0, MathF.Sin(a));
            // Three strands a third of a turn apart start just above the band, spread below it and
            // draw together at the tip.
            Tube(
                [
                    Along(path, 0.93f),
                    path[^1] + o * 0.085f + new Vector3(0, -0.10f, 0),
                    path[^1] + o * 0.03f + new Vector3(0, -0.34f, 0),
                ],
                0.10f,
                4);
        }
    }

    /// <summary>Thick round lock: one link of a braid.</summary>
    void Tube(Vector3[] path, float radius, int rows)
    {
        const int around = 7;
        var first = _mesh.Vertices.Count;
        var offset = _random.NextSingle() * 10;
        for (var r = 0; r <= rows; r++)
        {
            var t = r / (float)rows;
            // Swells and tapers: about half the radius at the start, full a little before the
            // middle and 27 percent at the end. The ends stay open.
            var size = radius * MathF.Max(0.12f, MathF.Pow(MathF.Sin(MathF.PI * Mix(0.12f, 0.95f, t)), 0.7f));
            var p = Along(path, t);
            var tangent = Vector3.Normalize(Along(path, MathF.Min(1, t + 0.04f)) - Along(path, MathF.Max(0, t - 0.04f)));
            var u = Vector3.Normalize(Vector3.Cross(tangent, Vector3.UnitZ + new Vector3(0, 0.01f, 0)));
            var w = Vector3.Cross(u, tangent);
            for (var k = 0; k < around; k++)
            {
                var a = k * MathF.Tau / around;
                Add(
                    p + (u * MathF.Cos(a) + w * MathF.Sin(a) * 0.9f) * size, new(offset + k * 0.35f, 0.25f + t * 0.3f),
                    Mix(0.45f, 1, MathF.Sin(MathF.PI * Math.Clamp(t + 0.06f, 0, 1))), tangent);
                // The last row has no row after it to join to.
                if (r == rows)
                    continue;
                var i = first + r * around + k;
                var j = first + r * around + (k + 1) % around;
                _mesh.Quad(i, i + around, j + around, j);
            }
        }
        // Needs the finished tube, since normals depend on the quads around a vertex.
        SmoothNormals(first);
    }

    void Append(WorkMesh part, float tone, Func<Vector3, Vector3> strand)
    {
        var start = _mesh.Vertices.Count;
        foreach (var v in part.Vertices)
        {
            var i = Add(v.Position, new(v.Position.Y * 1.5f + v.Position.Z, tone), v.Light, strand(v.Position));
            // Add takes no normal, so the one from the part is written afterwards.
            _mesh.Span[i].Normal = v.Normal;
        }
        // Valid because the vertices were added in their old order, directly from start on.
        foreach (var i in part.Indices)
            _mesh.Indices.Add(i + start);
    }

    /// <summary>Hair wound around itself.</summary>
    void Bun(Vector3 centre, float radius)
    {
        // Points outwards from the head's origin, so the centre must be neither zero nor on the Z
        // axis, where u would be undefined.
        var axis = Vector3.Normalize(centre);
        var u = Vector3.Normalize(Vector3.Cross(axis, Vector3.UnitZ));
        var w = Vector3.Cross(axis, u);
        float Shape(Vector3 p)
        {
            p -= centre;
            var h = Vector3.Dot(p, axis) / radius;
            var x = Vector3.Dot(p, u) / radius;
            var y = Vector3.Dot(p, w) / radius;
            // Doubling the angle gives four grooves around the bun, and h winds them into a
            // spiral. The jump of Atan2 by a full turn becomes two whole periods, so no seam
            // shows.
            var turn = (MathF.Atan2(y, x) + h * 1.8f) * 2f;
            var groove = 1 - MathF.Pow(MathF.Abs(MathF.Sin(turn)), 0.6f);
            // Adding to the distance presses the surface inwards, by up to 0.12 of the radius. The
            // factor fades this out near the axis, where the angle is undefined.
            return (
                    Sdf.Ellipsoid(new(x, h, y), new(1, 0.84f, 1))
                    + 0.12f * groove * MathF.Min(1, MathF.Sqrt(x * x + y * y) * 1.6f)
                ) * radius;
        }
        var bun = SurfaceNets.Build(
            Shape, centre - new Vector3(radius * 1.3f), centre + new Vector3(radius * 1.3f), radius * 0.13f);
        // Strands circle the axis; the small share of axis keeps the vector from being zero at the
        // poles.
        Append(bun.BakeLight(Shape, 0.10f, 1.5f).Simplify(radius * 0.020f, 0.3f), 0.15f, p =>
            Vector3.Normalize(Vector3.Cross(axis, p - centre) + axis * 0.1f)
        );
    }

    /// <summary>A cloud of curls.</summary>
    void Cloud(Vector3 centre, float radius)
    {
        var curls = new List<(Vector3 At, float Radius)>();
        const int count = 70;
        for (var i = 0; i < count; i++)
        {
            // Spreads the curls evenly over a sphere: heights step from 0.986 to -0.986 while the
            // angle advances by a constant turn.
            var y = 1 - 2 * (i + 0.5f) / count;
            var r = MathF.Sqrt(1 - y * y);
            var a = i * Turns.Golden;
            curls.Add(
                (
                    centre + new Vector3(MathF.Cos(a) * r, y, MathF.Sin(a) * r) * radius * (0.86f + Jitter(0.06f)),
                    radius * (0.20f + Jitter(0.05f))));
        }
        float Shape(Vector3 p)
        {
            // A solid core fills the inside, so there are no holes between the curls. The curls
            // were drawn beforehand because this runs for many points and must answer the same
            // each time.
            var d = (p - centre).Length() - radius * 0.80f;
            foreach (var (at, r) in curls)
                d = Sdf.SmoothMin(d, (p - at).Length() - r, 0.045f);
            return d;
        }
        var cloud = SurfaceNets.Build(
            Shape, centre - new Vector3(radius * 1.4f), centre + new Vector3(radius * 1.4f), radius * 0.115f);
        Append(cloud.BakeLight(Shape, 0.16f, 1.5f).Simplify(radius * 0.032f, 0.3f), 0.25f, p => default);
    }
}
