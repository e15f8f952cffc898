namespace SnowTown.Restaurant.Frame;

/// <summary>A dish pops in, and its camera with it.</summary>
public sealed class MiniGaneAnim : SceneComponent
{
    public SceneObject scalePanel { get; set; } = null!;
    public Camera foodCamera { get; set; } = null!;

    /// <summary>How much wider the camera sees at first.</summary>
    public float cameraScaleRatio { get; set; } = 3;

    /// <summary>It is there; the game can begin.</summary>
    public event Action? OnAnimOver;

    public void PopupShow(float scaleRatio, float time)
    {
        var opening = foodCamera.FieldOfView;
        Tween.Value(foodCamera.Object, opening * cameraScaleRatio, opening, time, now => foodCamera.FieldOfView = now);
        scalePanel.Transform.LocalScale = Vector3.Zero;
        Tween.Scale(scalePanel, new(scaleRatio), time).Then(() => OnAnimOver?.Invoke());
    }
}
