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
        if (Pointers.All.Count == 0)
            Reset();
        else if (!_isDrag && Vector2.Distance(Pointers.All[0].Position, Pointers.All[0].PressPosition) > dragThreshold)
        {
            _isDrag = true;
            OnSwipeEvent?.Invoke();
        }
    }
}

public static class TouchUtils
{
    public static bool IsTouchingCanvas() => Interface.IsOver(0) || Pointers.All.Any(pointer => Interface.IsOver(pointer.Id));

    /// <summary>On the plane through the world's middle that faces the camera.</summary>
    public static Vector3 TouchPointToWorldPoint(Camera contentCamera) =>
        contentCamera.ToWorld(Pointers.Point, Math.Abs(contentCamera.Transform.Position.Z));
}

/// <summary>For buttons that take their popup away.</summary>
public sealed class DestroySelf : SceneComponent
{
    public void KillPopup() => Object.Destroy();
}
