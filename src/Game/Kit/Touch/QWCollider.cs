namespace SnowTown.Kit.Touch;

/// <summary>
/// What lies under the finger in the 3D world. Without a camera of its own the interface is looked at straight on: null as
/// camera means that.
/// </summary>
public static class QWCollider
{
    const float Near = 100, Far = 1000;

    static Vector2 TouchPoint => Pointers.Point;

    public static RayHit? GetTouchHit() => First(Camera.Main?.RayAt(TouchPoint), float.MaxValue);

    /// <summary>A place in the view, 0 to 1 both ways.</summary>
    public static RayHit? GetTouchHit(Vector2 viewport) =>
        First(Camera.Main?.RayAt(viewport * new Vector2(Screen.Width, Screen.Height)), float.MaxValue);

    public static RayHit? GetColliderHit(Collider collider, Vector2 screen) => Hit(Camera.Main?.RayAt(screen), collider, Near);
    public static RayHit? GetColliderHit(Camera? camera, Collider collider, Vector2 screen) =>
        Hit(RayAt(camera, screen), collider, Far);

    /// <summary>Zero when there is no hit.</summary>
    public static Vector3 GetColliderPos(Collider collider, Vector2 screen) => GetColliderHit(collider, screen)?.Point ?? default;

    /// <summary>Zero when there is no hit.</summary>
    public static Vector3 GetColliderPos(Camera? camera, Collider collider, Vector2 screen) =>
        GetColliderHit(camera, collider, screen)?.Point ?? default;

    public static bool GetHitEnable(Collider collider, Vector2 screen) => Hit(Camera.Main?.RayAt(screen), collider, Far) != null;
    public static bool GetHitEnable(Collider collider, Vector2 screen, Camera? camera) =>
        IsTouchCollider(camera, collider, screen);
    public static bool IsTouchCollider(Camera? camera, Collider collider) => IsTouchCollider(camera, collider, TouchPoint);
    public static bool IsTouchCollider(Camera? camera, Collider collider, Vector2 screen) =>
        GetColliderHit(camera, collider, screen) != null;

    /// <summary>Whether it lies in front of or behind a point of the interface.</summary>
    public static bool IsTouchUICollider(Collider collider, Vector3 point) =>
        Hit(new(point - Vector3.UnitZ * Near, Vector3.UnitZ), collider, 2 * Near) != null;

    /// <summary>The nearest first.</summary>
    public static List<RayHit> GetHitList(Vector2 screen) => All(Camera.Main?.RayAt(screen));
    public static List<RayHit> GetHitList<T>(Vector2 screen) where T : class =>
        GetHitList(screen).FindAll(static hit => hit.Collider.Object.Get<T>() != null);

    public static T? GetComponent<T>(Camera? camera, Vector2 screen) where T : class =>
        First(RayAt(camera, screen), Near)?.Collider.Object.Get<T>();

    public static List<T> GetComponents<T>(Camera? camera, Vector2 screen) where T : class =>
        [.. All(RayAt(camera, screen)).Select(static hit => hit.Collider.Object.Get<T>()).OfType<T>()];

    static Ray RayAt(Camera? camera, Vector2 screen) => camera?.RayAt(screen) ?? Interface.RayAt(screen);

    static RayHit? First(Ray? ray, float length) => ray is { } line && Physics.Ray(line, out var hit, length) ? hit : null;

    static RayHit? Hit(Ray? ray, Collider collider, float length) =>
        ray is { } line && collider.Ray(line, length, out var hit) ? hit : null;

    static List<RayHit> All(Ray? ray)
    {
        var hits = new List<RayHit>();
        if (ray is { } line)
            Physics.RayAll(line, hits, Far);
        return hits;
    }
}

/// <summary>Keys play no part in the scenes that ask here.</summary>
public static class QWInput
{
    public static bool GetKeyDown(Key key) => false;
    public static bool Test() => false;
}
