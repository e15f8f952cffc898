namespace SnowTown.Presentation.Widgets;

/// <summary>Tells when a finger moves away from where it came down.</summary>
public sealed class GestureController : SceneComponent
{
    public float dragThreshold = 0.05f;

    bool _isDrag;

    public event Action? OnSwipeEvent;

    public void Reset() => _isDrag = false;

    protected override void OnFrame()
    {
        var moved = Pointers.All.Count > 0 && Vector2.Distance(Pointers.All[0].Position, Pointers.All[0].PressPosition) > dragThreshold;
        if (moved && !_isDrag)
            OnSwipeEvent?.Invoke();
        _isDrag = moved;
    }
}

public static class TouchUtils
{
    public static bool IsTouchingCanvas() => Pointers.All.Any(pointer => Interface.IsOver(pointer.Id));

    /// <summary>On the plane through the world's middle that faces the camera.</summary>
    public static Vector3 TouchPointToWorldPoint(Camera contentCamera) =>
        contentCamera.ToWorld(Pointers.All.FirstOrDefault().Position, Math.Abs(contentCamera.Transform.Position.Z));
}

/// <summary>For buttons that take their popup away.</summary>
public sealed class DestroySelf : SceneComponent
{
    public void KillPopup() => Object.Destroy();
}
