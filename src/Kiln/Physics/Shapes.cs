/*
 * Answers where boxes, turned blocks, triangles, capsules and rays meet, with static methods that
 * keep no state. The Touch methods look for a direction that separates two shapes and report
 * contact when there is none, so shapes that only just meet count as touching. Enters clips a ray
 * against a box axis by axis, which TriangleTree uses to leave out whole branches. Join searches
 * along a capsule's rod and leaves the other shape to the function it is given, a role that both
 * Nearest methods fit.
 */
using System.Runtime.CompilerServices;

namespace Kiln;

/// <summary>A box that may be turned: its middle and half its edges.</summary>
readonly record struct Block(Vector3 Center, Vector3 X, Vector3 Y, Vector3 Z)
{
    public Box Bounds
    {
        get
        {
            // Each half edge adds its absolute share to an axis: X (3, 0, 4), Y (0, 1, 0) and Z
            // (-4, 0, 3) reach (7, 1, 7) from the middle.
            var half = Vector3.Abs(X) + Vector3.Abs(Y) + Vector3.Abs(Z);
            return new(Center - half, Center + half);
        }
    }
}

/// <summary>An upright rod with round ends.</summary>
readonly record struct Capsule(Vector3 Foot, Vector3 Head, float Radius)
{
    /// <summary>
    /// Right only while the rod is upright and Foot is the lower end, as Foot alone sets the
    /// minimum and Head the maximum.
    /// </summary>
    public Box Bounds => new(Foot - new Vector3(Radius), Head + new Vector3(Radius));
}

/// <summary>Where shapes touch.</summary>
static class Shapes
{
    public static bool Touch(Box a, Box b) =>
        a.Min.X <= b.Max.X && b.Min.X <= a.Max.X && a.Min.Y <= b.Max.Y && b.Min.Y <= a.Max.Y && a.Min.Z <= b.Max.Z
            && b.Min.Z <= a.Max.Z;

    /// <summary>Whether a ray comes into a box, where, and across which axis.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static bool Enters(Ray ray, Box box, float length, out float distance, out int axis)
    {
        // The span of the ray that is within all axes so far. From x 0 along +x, a box from 2 to 5
        // gives near 2 and far 5; with a length of 1, far stays 1 and the box is missed.
        var (near, far) = (float.MinValue, length);
        axis = 0;
        for (var i = 0; i < 3; i++)
        {
            // A ray along the slab never crosses its sides, and dividing by zero could give NaN.
            // Outside the slab, far drops so low that the last test must fail.
            if (ray.Direction[i] == 0)
            {
                if (ray.Origin[i] < box.Min[i] || ray.Origin[i] > box.Max[i])
                    far = float.MinValue;
                continue;
            }
            var (a, b) = ((box.Min[i] - ray.Origin[i]) / ray.Direction[i], (box.Max[i] - ray.Origin[i]) / ray.Direction[i]);
            // The box is entered where the last slab is, so the largest entry wins and names the
            // axis. Min and Max are needed because a negative direction swaps a and b.
            if (MathF.Min(a, b) > near)
                (near, axis) = (MathF.Min(a, b), i);
            far = MathF.Min(far, MathF.Max(a, b));
        }
        distance = near;
        // A negative far means that the box lies behind. From inside a box the result is true with
        // a negative distance: -1 from the middle of one that spans -1 to 1.
        return far >= near && far >= 0;
    }

    /// <summary>Two turned boxes are apart when they are along one of fifteen directions.</summary>
    public static bool Touch(Block a, Block b)
    {
        ReadOnlySpan<Vector3> ours = [a.X, a.Y, a.Z], theirs = [b.X, b.Y, b.Z];
        var between = b.Center - a.Center;
        // The direction needn't have unit length, since both sides grow with it. Parallel edges
        // give a zero cross product, and 0 > 0 separates nothing.
        bool Apart(Vector3 d) => MathF.Abs(Vector3.Dot(between, d)) > Reach(a, d) + Reach(b, d);
        for (var i = 0; i < 3; i++)
        {
            if (Apart(ours[i]) || Apart(theirs[i]))
                return false;
            for (var k = 0; k < 3; k++)
                if (Apart(Vector3.Cross(ours[i], theirs[k])))
                    return false;
        }
        return true;
    }

    /// <summary>
    /// Tries thirteen directions: the triangle's normal, the block's three edges and the nine cross
    /// products of both sets of edges.
    /// </summary>
    public static bool Touch(Block a, TriangleTree.Triangle t)
    {
        ReadOnlySpan<Vector3> ours = [a.X, a.Y, a.Z], edges = [t.B - t.A, t.C - t.B, t.A - t.C];
        bool Apart(Vector3 d)
        {
            float p = Vector3.Dot(t.A - a.Center, d), q = Vector3.Dot(t.B - a.Center, d), r = Vector3.Dot(t.C - a.Center, d),
                reach = Reach(a, d);
            // Seen from the block's middle, the block covers -reach to reach; the triangle is
            // apart only when all three corners lie beyond the same end.
            return MathF.Min(p, MathF.Min(q, r)) > reach || MathF.Max(p, MathF.Max(q, r)) < -reach;
        }
        if (Apart(Vector3.Cross(edges[0], edges[1])))
            return false;
        for (var i = 0; i < 3; i++)
        {
            if (Apart(ours[i]))
                return false;
            for (var k = 0; k < 3; k++)
                if (Apart(Vector3.Cross(ours[i], edges[k])))
                    return false;
        }
        return true;
    }

    /// <summary>The shortest way from a capsule's rod to something, as the two points that it joins.</summary>
    public static (Vector3 OnRod, Vector3 OnOther) Join<T>(Capsule capsule, T other, Func<T, Vector3, Vector3> nearest)
    {
        const int Rounds = 14;
        var (low, high) = (0f, 1f);   // the distance along the rod has one valley only
        // Each round keeps two thirds of the span, so 14 leave about 0.0034 of the rod. A rod
        // without length skips the search and ends at Foot.
        for (var i = 0; i < Rounds && capsule.Foot != capsule.Head; i++)
        {
            float a = low + (high - low) / 3, b = high - (high - low) / 3;
            if (Distance(a) <= Distance(b))
                high = b;
            else
                low = a;
        }
        // Thirds only close in on an end, so shares within a hundredth of it snap to the end
        // itself.
        var at = Vector3.Lerp(capsule.Foot, capsule.Head, low < 0.01f ? 0 : high > 0.99f ? 1 : (low + high) / 2);
        return (at, nearest(other, at));

        float Distance(float share)
        {
            var point = Vector3.Lerp(capsule.Foot, capsule.Head, share);
            return Vector3.DistanceSquared(point, nearest(other, point));
        }
    }

    /// <summary>
    /// Needs half edges at right angles, as each is handled alone. With a half edge of (2, 0, 0)
    /// and a point 5 along x, 10 / 4 is clamped to 1, which is the face at 2; a point inside comes
    /// back as itself.
    /// </summary>
    public static Vector3 Nearest(Block block, Vector3 to)
    {
        var (off, place) = (to - block.Center, block.Center);
        foreach (var half in (ReadOnlySpan<Vector3>)[block.X, block.Y, block.Z])
            place += half * Math.Clamp(Vector3.Dot(off, half) / MathF.Max(half.LengthSquared(), 1e-12f), -1, 1);
        return place;
    }

    /// <summary>
    /// Above the face, the point drops straight onto the plane; otherwise the nearest of the three
    /// edges decides.
    /// </summary>
    public static Vector3 Nearest(TriangleTree.Triangle t, Vector3 to)
    {
        var normal = Vector3.Cross(t.B - t.A, t.C - t.A);
        bool Inside(Vector3 from, Vector3 end) => Vector3.Dot(Vector3.Cross(end - from, to - from), normal) >= 0;
        if (Inside(t.A, t.B) && Inside(t.B, t.C) && Inside(t.C, t.A))
            return to - normal * (Vector3.Dot(to - t.A, normal) / MathF.Max(normal.LengthSquared(), 1e-20f));
        Vector3 ab = OnEdge(t.A, t.B, to), bc = OnEdge(t.B, t.C, to), ca = OnEdge(t.C, t.A, to);
        float p = Vector3.DistanceSquared(ab, to), q = Vector3.DistanceSquared(bc, to), r = Vector3.DistanceSquared(ca, to);
        return p <= q && p <= r ? ab : q <= r ? bc : ca;
    }

    static Vector3 OnEdge(Vector3 a, Vector3 b, Vector3 to) =>
        a + (b - a) * Math.Clamp(Vector3.Dot(to - a, b - a) / MathF.Max((b - a).LengthSquared(), 1e-12f), 0, 1);

    /// <summary>
    /// Half the block's width along d, times the length of d.
    /// </summary>
    static float Reach(Block block, Vector3 d) =>
        MathF.Abs(Vector3.Dot(block.X, d)) + MathF.Abs(Vector3.Dot(block.Y, d)) + MathF.Abs(Vector3.Dot(block.Z, d));
}
