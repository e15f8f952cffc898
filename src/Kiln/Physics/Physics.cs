namespace Kiln;

public abstract class Collider : SceneComponent
{
    public bool IsTrigger { get; set; }

    /// <summary>In the world.</summary>
    public Box Bounds => throw new NotImplementedException();
    public event Action<Body>? Entered { add { } remove { } }

    /// <summary>This collider alone.</summary>
    public bool Ray(Ray ray, float length, out RayHit hit) => throw new NotImplementedException();
}

public class BoxCollider : Collider
{
    public Vector3 Center { get; set; }
    public Vector3 Size { get; set; } = Vector3.One;
}

public class MeshCollider : Collider
{
    public Mesh? Mesh { get; set; }
}

public readonly record struct RayHit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance, Vector2 Uv, Vector2 Uv2);

public static class Physics
{
    /// <summary>The nearest hit.</summary>
    public static bool Ray(Ray ray, out RayHit hit, float length = 1000, uint layers = ~4u) => throw new NotImplementedException();

    /// <summary>Nearest first.</summary>
    public static int RayAll(Ray ray, List<RayHit> into, float length = 1000, uint layers = ~4u) => throw new NotImplementedException();
}

/// <summary>Something that moves: its colliders and those below it count as one.</summary>
public class Body : SceneComponent
{
    public event Action<Collider>? Entered { add { } remove { } }
}

public class CapsuleMover : Body
{
    public Vector3 Center { get; set; }
    public float Radius { get; set; } = 0.5f;
    public float Height { get; set; } = 2;

    /// <summary>Off: no contacts either.</summary>
    public bool Collides { get; set; } = true;
    public bool Grounded => throw new NotImplementedException();

    /// <summary>Slides along solid colliders.</summary>
    public void Move(Vector3 by) => throw new NotImplementedException();
}
