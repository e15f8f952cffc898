/*
 * A box that turns with its object. Center and Size are in the object's space; Block makes a world
 * centre and three half edges of them, which serve bounds and contacts. Rays are tested in local
 * space instead, where the box lies along the axes.
 */
namespace Kiln;

public class BoxCollider : Collider
{
    public Vector3 Center
    {
        get;
        set
        {
            field = value;
            _changes++;
        }
    }

    public Vector3 Size
    {
        get;
        set
        {
            field = value;
            _changes++;
        }
    } = Vector3.One;

    int _changes;

    internal Block Block
    {
        get
        {
            var world = Transform.ToWorldMatrix;
            return new(
                Vector3.Transform(Center, world),
                Vector3.TransformNormal(Vector3.UnitX * Size.X / 2, world),
                Vector3.TransformNormal(Vector3.UnitY * Size.Y / 2, world),
                Vector3.TransformNormal(Vector3.UnitZ * Size.Z / 2, world));
        }
    }

    /// <summary>
    /// Collider.Bounds measures again only when this number differs, so a new Center or Size has to
    /// show in it as well as a moved Transform.
    /// </summary>
    private protected override int FormVersion => Transform.Version + _changes * 65536;
    private protected override Box Measure() => Block.Bounds;

    private protected override bool Hit(Ray ray, Ray local, float length, out RayHit hit)
    {
        hit = default;
        if (!Shapes.Enters(local, new(Center - Size / 2, Center + Size / 2), length, out var distance, out var axis)
            || distance < 0)
            return false;
        var normal = Vector3.Zero;
        // The side that was met faces against the ray: a local direction with 0.5 on the X axis
        // gives the normal (-1, 0, 0).
        normal[axis] = -MathF.Sign(local.Direction[axis]);
        // The local distance fits the world ray because Collider.Ray doesn't normalize the
        // direction again after transforming it.
        hit = new(this, ray.At(distance), Vector3.Normalize(Vector3.TransformNormal(normal, Transform.ToWorldMatrix)), distance,
            default, default);
        return true;
    }

    internal override bool Touches(Block block) => Shapes.Touch(block, Block);

    internal override bool Touches(Capsule capsule, out Vector3 way)
    {
        var block = Block;
        var (onRod, onOther) = Shapes.Join(capsule, block, static (block, point) => Shapes.Nearest(block, point));
        // The way through the nearest side is used only if both points practically coincide and
        // give no direction.
        return Push(capsule, onRod, onOther, NearestSide(block, onRod, capsule.Radius), out way);
    }

    /// <summary>From within, through the nearest side.</summary>
    static Vector3 NearestSide(Block block, Vector3 point, float radius)
    {
        // Its squared length overflows to infinity, so the first finite way replaces it.
        var best = Vector3.UnitY * float.MaxValue;
        foreach (var half in (ReadOnlySpan<Vector3>)[block.X, block.Y, block.Z])
        {
            // Keeps a side of no thickness from dividing by zero.
            var length = MathF.Max(half.Length(), 1e-5f);
            var along = Vector3.Dot(point - block.Center, half) / length;
            // What is left to the face plus the radius, on the point's own side: half length 2,
            // point at 1.5, radius 0.5 gives a push of 1.
            var way = half / length * MathF.CopySign(length - MathF.Abs(along) + radius, along);
            if (way.LengthSquared() < best.LengthSquared())
                best = way;
        }
        return best;
    }
}
