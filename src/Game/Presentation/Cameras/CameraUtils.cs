namespace SnowTown.Presentation.Cameras;

/// <summary>What bounds a scene: of each point its side's own coordinate counts, and how deep it lies.</summary>
public readonly record struct Edges(Vector3 left, Vector3 right, Vector3 top, Vector3 bottom);

/// <summary>How a camera may move over its scene.</summary>
public sealed class CameraMovementData : SceneComponent
{
    public Camera? contentCamera;
    public Transform? cameraTransform;
    public bool allowHorizontalMove, allowVerticalMove;
}

/// <summary>Second cameras, and scenes that are larger than the picture.</summary>
public static class CameraUtils
{
    /// <summary>Sees the same, on an object of its own.</summary>
    public static Camera CloneCamera(Camera camera) =>
        new SceneObject($"{camera.Object.Name}_clone").Add<Camera>(clone => clone.CopyFrom(camera));

    public static List<Camera> CloneCameras(IEnumerable<Camera> cameras) => [.. cameras.ToList().Select(CloneCamera)];
    public static Camera CloneMainCamera() => CloneCamera(Camera.Main!);

    /// <summary>How much wider than high the picture is that it draws into.</summary>
    public static float ShapeOf(Camera camera) =>
        camera.Target is { } target ? (float)target.Width / target.Height : Screen.Width / Screen.Height;

    /// <summary>Half the width and height of what the camera sees at a depth.</summary>
    public static Vector3 GetViewportCenterInWorldPoint(Camera camera, float targetZ, float cameraZ = float.PositiveInfinity)
    {
        var distance = targetZ - (float.IsPositiveInfinity(cameraZ) ? camera.Transform.Position.Z : cameraZ);
        var whole = new Vector2(Screen.Height * ShapeOf(camera), Screen.Height);
        return (camera.ToWorld(camera.Viewport.Max * whole, distance)
            - camera.ToWorld(camera.Viewport.Min * whole, distance)) / 2;
    }

    /// <summary>The same for the whole screen, at the depth of the world's middle.</summary>
    public static Vector3 GetScreenCenterInWorldPoint(Camera camera)
    {
        var distance = -camera.Transform.Position.Z;
        return (camera.ToWorld(new(Screen.Width, Screen.Height), distance) - camera.ToWorld(Vector2.Zero, distance)) / 2;
    }

    // How far the camera may go until it sees what lies beyond the edge.
    public static float GetLeftMostCameraPosInScene(Camera camera, Vector3 leftEdge,
        float cameraPosition = float.PositiveInfinity) =>
        leftEdge.X + GetViewportCenterInWorldPoint(camera, leftEdge.Z, cameraPosition).X;

    public static float GetRightMostCameraPosInScene(Camera camera, Vector3 rightEdge,
        float cameraPosition = float.PositiveInfinity) =>
        rightEdge.X - GetViewportCenterInWorldPoint(camera, rightEdge.Z, cameraPosition).X;

    public static float GetTopMostCameraPosInScene(Camera camera, Vector3 topEdge,
        float cameraPosition = float.PositiveInfinity) =>
        topEdge.Y - GetViewportCenterInWorldPoint(camera, topEdge.Z, cameraPosition).Y;

    public static float GetBottomMostCameraPosInScene(Camera camera, Vector3 bottomEdge,
        float cameraPosition = float.PositiveInfinity) =>
        bottomEdge.Y + GetViewportCenterInWorldPoint(camera, bottomEdge.Z, cameraPosition).Y;

    /// <summary>The nearest place from which nothing beyond the edges is seen.</summary>
    public static Vector2 GetAdjustedWorldCenterPoint(Camera camera, Edges rect, float x, float y) => new(
        Between(GetLeftMostCameraPosInScene(camera, rect.left), GetRightMostCameraPosInScene(camera, rect.right), x),
        Between(GetBottomMostCameraPosInScene(camera, rect.bottom), GetTopMostCameraPosInScene(camera, rect.top), y));

    public static void FixCameraToBoundries(
        Camera camera, Transform cameraTransform, Edges bounds, bool allowHorizontalMove, bool allowVerticalMove)
    {
        var place = cameraTransform.Position;
        var adjusted = GetAdjustedWorldCenterPoint(camera, bounds, place.X, place.Y);
        cameraTransform.Position = new(allowHorizontalMove ? adjusted.X : place.X, allowVerticalMove ? adjusted.Y : place.Y,
            place.Z);
    }

    // A scene smaller than the view leaves no room between: then the lower end counts.
    static float Between(float lowest, float highest, float value) => value < lowest ? lowest : value > highest ? highest : value;
}
