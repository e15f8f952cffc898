/*
 * Tests rays, blocks and capsules against the triangles of a mesh, which a TriangleTree finds in
 * the mesh's own space. Rays are taken into that space by the base class. For contacts, Near takes
 * the world box there, gathers candidates and brings them back to the world, where Shapes tests
 * each one. Without a mesh nothing is hit or touched.
 */
namespace Kiln;

/// <summary>The triangles of a mesh, seen from both sides. A ray's hit tells the texture places.</summary>
public class MeshCollider : Collider
{
    /// <summary>
    /// Shared by the colliders to spare a new list per query. Its content lasts only until the next
    /// call of Near, so finish with it before asking another collider.
    /// </summary>
    static readonly PerRun<List<TriangleTree.Triangle>> _near = new(() => []);

    public Mesh? Mesh { get; set; }

    /// <summary>
    /// Includes the mesh and its Version, so that either one changing makes Collider.Bounds measure
    /// again.
    /// </summary>
    private protected override int FormVersion => HashCode.Combine(Transform.Version, Mesh, Mesh?.Version);

    private protected override Box Measure()
    {
        var box = Mesh is null ? default : TriangleTree.Of(Mesh).Bounds;
        var world = Transform.ToWorldMatrix;
        // Centre and half edges are transformed, not two corners, since the corners of a turned
        // box no longer span it.
        var half = box.Size / 2;
        return new Block(
            Vector3.Transform(box.Center, world),
            Vector3.TransformNormal(Vector3.UnitX * half.X, world),
            Vector3.TransformNormal(Vector3.UnitY * half.Y, world),
            Vector3.TransformNormal(Vector3.UnitZ * half.Z, world)).Bounds;
    }

    private protected override bool Hit(Ray ray, Ray local, float length, out RayHit hit)
    {
        hit = default;
        if (Mesh is null)
            return false;
        var tree = TriangleTree.Of(Mesh);
        if (!tree.Ray(local, length, out var met))
            return false;
        // Taken from the world corners; a local normal carried over by the matrix would tilt under
        // uneven scale.
        var normal = ToWorld(tree[met.Triangle]).Normal;
        // A positive product means it points along the ray, so it is turned to face where the ray
        // comes from.
        if (Vector3.Dot(normal, ray.Direction) > 0)
            normal = -normal;
        hit = new(this, ray.At(met.Distance), normal, met.Distance, Mix(met, second: false), Mix(met, second: true));
        return true;
    }

    internal override bool Touches(Block block)
    {
        foreach (var triangle in Near(block.Bounds))
            if (Shapes.Touch(block, triangle))
                return true;
        return false;
    }

    internal override bool Touches(Capsule capsule, out Vector3 way)
    {
        way = default;
        var touches = false;
        foreach (var triangle in Near(capsule.Bounds))
        {
            var (onRod, onOther) = Shapes.Join(capsule, triangle, static (triangle, point) => Shapes.Nearest(triangle, point));
            // If the rod goes through the triangle there is no gap to give a direction, so the
            // normal times the radius serves as the push.
            if (!Push(capsule, onRod, onOther, triangle.Normal * capsule.Radius, out var push))
                continue;
            touches = true;
            // Only the longest push is kept, not the sum; CapsuleMover moves by it and asks again.
            if (push.LengthSquared() > way.LengthSquared())
                way = push;
        }
        return touches;
    }

    /// <summary>In the world.</summary>
    List<TriangleTree.Triangle> Near(Box box)
    {
        var near = _near.Value;
        near.Clear();
        // A matrix without an inverse, as with a scale of 0, leaves the list empty.
        if (Mesh is null || !Matrix4x4.Invert(Transform.ToWorldMatrix, out var toLocal))
            return near;
        var half = box.Size / 2;
        // The box may lie askew in mesh space, so its enclosing bounds are searched. That can
        // bring in triangles outside the box, which the callers' own tests sort out.
        TriangleTree.Of(Mesh).Near(new Block(
            Vector3.Transform(box.Center, toLocal),
            Vector3.TransformNormal(Vector3.UnitX * half.X, toLocal),
            Vector3.TransformNormal(Vector3.UnitY * half.Y, toLocal),
            Vector3.TransformNormal(Vector3.UnitZ * half.Z, toLocal)).Bounds, near);
        for (var i = 0; i < near.Count; i++)
            near[i] = ToWorld(near[i]);
        return near;
    }

    TriangleTree.Triangle ToWorld(TriangleTree.Triangle t)
    {
        var world = Transform.ToWorldMatrix;
        return new(Vector3.Transform(t.A, world), Vector3.Transform(t.B, world), Vector3.Transform(t.C, world));
    }

    Vector2 Mix(TriangleTree.Hit hit, bool second)
    {
        // Triangle 5 owns indices 15 to 17. The first corner gets what the others leave: shares of
        // 0.2 and 0.3 leave it 0.5.
        var corners = Mesh!.Indices.AsSpan(hit.Triangle * 3, 3);
        return Uv(corners[0], second) * (1 - hit.ShareB - hit.ShareC) + Uv(corners[1], second) * hit.ShareB
            + Uv(corners[2], second) * hit.ShareC;
    }

    Vector2 Uv(uint vertex, bool second)
    {
        // A mesh that is no figure yields zero for the second texture place.
        if (!Mesh!.IsFigure)
            return second ? default : Mesh.Still[vertex].Uv;
        ref readonly var v = ref Mesh.Figure[vertex];
        return second ? new((float)v.Uv2X, (float)v.Uv2Y) : v.Uv;
    }
}
