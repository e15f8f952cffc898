namespace SnowTown.Kit.Tools;

/// <summary>What lies below a point of the screen. Without a camera: the main one.</summary>
public static class LumoRay
{
    public static Ray RayByScreenPos(Vector2 screenPos, Camera? camera = null) => Of(camera).RayAt(screenPos);

    /// <summary>0 to 1 over the camera's part of the screen.</summary>
    public static Ray RayByViewPort(Vector2 viewPort, Camera? camera = null)
    {
        camera = Of(camera);
        return camera.RayAt((camera.Viewport.Min + camera.Viewport.Size * viewPort) * new Vector2(Screen.Width, Screen.Height));
    }

    public static Ray RayByWorldPos(Vector3 worldPos, Camera? camera = null)
    {
        var origin = Of(camera).Transform.Position;
        return new(origin, Vector3.Normalize(worldPos - origin));
    }

    // Null when nothing is hit. Without a distance: as far as the camera sees.

    public static Collider? RaycastByScreenPos(Vector2 screenPos, Camera? camera = null, float? maxDistance = null,
        uint layers = Physics.WorldLayers) =>
        Raycast(RayByScreenPos(screenPos, camera), maxDistance ?? Of(camera).Far, layers);

    public static bool RaycastByScreenPos(
        Vector2 screenPos, out RayHit hit, Camera? camera = null, float? maxDistance = null, uint layers = Physics.WorldLayers) =>
        Physics.Ray(RayByScreenPos(screenPos, camera), out hit, maxDistance ?? Of(camera).Far, layers);

    public static Collider? RaycastByViewPort(Vector2 viewPort, Camera? camera = null, float? maxDistance = null,
        uint layers = Physics.WorldLayers) =>
        Raycast(RayByViewPort(viewPort, camera), maxDistance ?? Of(camera).Far, layers);

    public static bool RaycastByViewPort(
        Vector2 viewPort, out RayHit hit, Camera? camera = null, float? maxDistance = null, uint layers = Physics.WorldLayers) =>
        Physics.Ray(RayByViewPort(viewPort, camera), out hit, maxDistance ?? Of(camera).Far, layers);

    public static Collider? RaycastByWorldPos(Vector3 worldPos, Camera? camera = null, float? maxDistance = null,
        uint layers = Physics.WorldLayers) =>
        Raycast(RayByWorldPos(worldPos, camera), maxDistance ?? Of(camera).Far, layers);

    public static Collider? Raycast(Ray ray, float maxDistance = float.MaxValue, uint layers = Physics.WorldLayers) =>
        Physics.Ray(ray, out var hit, maxDistance, layers) ? hit.Collider : null;

    // Where the ray crosses that plane.
    public static Vector3 GetWorldPosByX(Ray ray, float value) => ray.At((value - ray.Origin.X) / ray.Direction.X);
    public static Vector3 GetWorldPosByY(Ray ray, float value) => ray.At((value - ray.Origin.Y) / ray.Direction.Y);
    public static Vector3 GetWorldPosByZ(Ray ray, float value) => ray.At((value - ray.Origin.Z) / ray.Direction.Z);

    /// <summary>The box lies about the target's place, as large as it is, whatever the target's size and turn.</summary>
    public static bool IsRayInTargetBounds(Ray ray, Transform target, Box box)
    {
        var (center, half) = (target.ToWorld(box.Center), box.Size / 2);
        return ray.Meets(new(center - half, center + half));
    }

    /// <summary>The world's width and height that a camera sees at the depth of (0, 0, z).</summary>
    public static Vector2 GetSceneSize(float z, Camera? camera = null)
    {
        camera = Of(camera);
        var depth = camera.ToScreen(new(0, 0, z)).Z;
        var across = camera.ToWorld(new(Screen.Width, Screen.Height), depth) - camera.ToWorld(Vector2.Zero, depth);
        return Vector2.Abs(across.AsVector2());
    }

    /// <summary>The point that one camera sees where the other one sees the given point.</summary>
    public static Vector3 ConvertCameraPos(Vector3 fromPos, Camera fromCamera, Camera toCamera)
    {
        var screen = fromCamera.ToScreen(fromPos);
        return toCamera.ToWorld(screen.AsVector2(), screen.Z);
    }

    static Camera Of(Camera? camera) => camera ?? Camera.Main ?? throw new InvalidOperationException("The scene has no camera");
}
