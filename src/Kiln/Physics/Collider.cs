namespace Kiln;

/// <summary>A form that rays hit and bodies touch.</summary>
public abstract class Collider : SceneComponent
{
    Box _bounds;
    int _version = -1;

    /// <summary>Bodies pass through it.</summary>
    public bool IsTrigger { get; set; }

    /// <summary>In the world.</summary>
    public Box Bounds
    {
        get
        {
            if (_version != FormVersion)
            {
                _bounds = Measure();
                _version = FormVersion;
            }
            return _bounds;
        }
    }

    public event Action<Body>? Entered;

    /// <summary>This collider alone.</summary>
    public bool Ray(Ray ray, float length, out RayHit hit)
    {
        hit = default;
        ray = ray with { Direction = Vector3.Normalize(ray.Direction) };
        return this.Exists() && Shapes.Enters(ray, Bounds, length, out _, out _)
            && Matrix4x4.Invert(Transform.ToWorldMatrix, out var toLocal)
            && Hit(ray, new(Vector3.Transform(ray.Origin, toLocal), Vector3.TransformNormal(ray.Direction, toLocal)), length,
            out hit);
    }

    internal void Tell(Body body) => Entered?.Invoke(body);

    /// <summary>Changes with place and form.</summary>
    private protected virtual int FormVersion => Transform.Version;
    private protected abstract Box Measure();

    /// <param name="ray">In the world.</param>
    /// <param name="local">The same, seen from the object; distances along both are equal.</param>
    /// <param name="length">How far it reaches.</param>
    /// <param name="hit">What it met.</param>
    private protected abstract bool Hit(Ray ray, Ray local, float length, out RayHit hit);

    internal abstract bool Touches(Block block);

    /// <summary>Whether a capsule touches it, and the shortest way out: how far to move it, away from the collider.</summary>
    internal abstract bool Touches(Capsule capsule, out Vector3 way);

    protected override void OnEnabled() => Physics.Add(this);
    protected override void OnDisabled() => Physics.Remove(this);

    private protected static bool Push(Capsule capsule, Vector3 onRod, Vector3 onOther, Vector3 inside, out Vector3 way)
    {
        var off = onRod - onOther;
        var distance = off.Length();
        way = distance > 1e-5f ? off * ((capsule.Radius - distance) / distance) : inside;
        return distance < capsule.Radius;
    }
}
