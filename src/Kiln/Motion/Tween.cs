namespace Kiln;

public enum Ease
{
    Linear, InSine, InOutSine, InQuad, OutQuad, InOutQuad, OutCubic, InQuart, OutQuart, InOutQuart, InOutCirc, InBack, OutBack, OutBounce, OutElastic,
}

public enum Axis
{
    X,
    Y,
    Z,
}

/// <summary>A way through points.</summary>
public sealed class Way
{
    public static Way Bezier(params Vector3[] points) => throw new NotImplementedException();
    public static Way Spline(params Vector3[] points) => throw new NotImplementedException();
    public Vector3 At(float share) => throw new NotImplementedException();
}

/// <summary>A change over time. It starts from the value it finds after its delay; on one property the younger wins.</summary>
public readonly struct Tween
{
    public int Id => throw new NotImplementedException();
    public bool IsRunning => throw new NotImplementedException();

    /// <summary>Without it: <see cref="Ease.OutQuad"/>.</summary>
    public Tween With(Ease ease) => throw new NotImplementedException();
    public Tween After(float seconds) => throw new NotImplementedException();

    /// <summary>There and back = 2 legs; -1 or the largest int = endless.</summary>
    public Tween Repeat(int legs, bool backAndForth = false) => throw new NotImplementedException();
    public Tween Unscaled() => throw new NotImplementedException();

    /// <summary>Called at the end, never after a cancel.</summary>
    public Tween Then(Action action) => throw new NotImplementedException();
    public void Pause(bool paused) => throw new NotImplementedException();
    public void Cancel() => throw new NotImplementedException();

    public static Tween Move(SceneObject o, Vector3 to, float seconds, bool world = false) => throw new NotImplementedException();
    public static Tween MoveAxis(SceneObject o, Axis axis, float to, float seconds, bool world = false) => throw new NotImplementedException();
    public static Tween MoveAlong(SceneObject o, Way way, float seconds, bool world = false) => throw new NotImplementedException();
    public static Tween MoveArea(SceneObject o, Vector3 to, float seconds) => throw new NotImplementedException();

    /// <summary>The shortest way.</summary>
    public static Tween Turn(SceneObject o, Vector3 angles, float seconds, bool world = false) => throw new NotImplementedException();

    /// <summary>Full turns count.</summary>
    public static Tween TurnBy(SceneObject o, Vector3 angles, float seconds) => throw new NotImplementedException();
    public static Tween Scale(SceneObject o, Vector3 to, float seconds) => throw new NotImplementedException();

    /// <summary>The first of picture, label, own material.</summary>
    public static Tween Tint(SceneObject o, Color to, float seconds) => throw new NotImplementedException();
    public static Tween Fade(SceneObject o, float alpha, float seconds) => throw new NotImplementedException();
    public static Tween Value(SceneObject o, float from, float to, float seconds, Action<float> each) => throw new NotImplementedException();
    public static void Cancel(SceneObject o) => throw new NotImplementedException();
}
