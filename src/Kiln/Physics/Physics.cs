namespace Kiln;

/// <summary>In the world; the texture places are those of a mesh.</summary>
public readonly record struct RayHit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance, Vector2 Uv, Vector2 Uv2);

/// <summary>Rays see poses as they are now and hit triggers too, but never a <see cref="CapsuleMover"/>.</summary>
public static class Physics
{
    /// <summary>
    /// For colliders that cover a part of the interface: rays through the world pass them unless they ask for them.
    /// </summary>
    public const int InterfaceLayer = 5;

    /// <summary>All but the interface and what is never touched.</summary>
    public const uint WorldLayers = ~(1u << 2 | 1u << InterfaceLayer);

    static readonly PerRun<List<Collider>> _colliders = new(() => []);

    internal static List<Collider> Colliders => _colliders.Value;

    /// <summary>The nearest hit.</summary>
    public static bool Ray(Ray ray, out RayHit hit, float length = 1000, uint layers = WorldLayers)
    {
        hit = default;
        var found = false;
        foreach (var collider in _colliders.Value)
            if ((layers & 1u << collider.Object.Layer) != 0 && collider.Ray(ray, found ? hit.Distance : length, out var next))
                (hit, found) = (next, true);
        return found;
    }

    /// <summary>Nearest first; one hit a collider.</summary>
    public static int RayAll(Ray ray, List<RayHit> into, float length = 1000, uint layers = WorldLayers)
    {
        into.Clear();
        foreach (var collider in _colliders.Value)
            if ((layers & 1u << collider.Object.Layer) != 0 && collider.Ray(ray, length, out var hit))
                into.Add(hit);
        into.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
        return into.Count;
    }

    internal static void Add(Collider collider) => _colliders.Value.Add(collider);
    internal static void Remove(Collider collider) => _colliders.Value.Remove(collider);
}
