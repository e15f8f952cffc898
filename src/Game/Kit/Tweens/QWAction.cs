/*
 * Starts common movements in one call and offers routines that change a value frame by frame. The
 * short methods pass their work to Tween and attach the ease; Move, MoveX to MoveZ and the
 * RotateTo family work in world space, the MoveLocal ones relative to the parent. The methods
 * returning IEnumerator do nothing until they are run as a routine. Some of those write the value
 * themselves, while the MoveGameobject ones start tweens and then wait for the same length of
 * time.
 */
namespace SnowTown.Kit.Tweens;

/// <summary>Short names for the most common movements, and routines that move by hand.</summary>
public static class QWAction
{
    public static void Stop(SceneObject o) => Tween.Cancel(o);
    public static void Move(SceneObject o, Vector3[] path, float time, Ease ease) =>
        Tween.MoveAlong(o, Way.Bezier(path), time, true).With(ease);
    public static void Move(SceneObject o, Vector3 position, float time, Ease ease) =>
        Tween.Move(o, position, time, true).With(ease);
    public static void MoveX(SceneObject o, float x, float time, Ease ease) =>
        Tween.MoveAxis(o, Axis.X, x, time, true).With(ease);
    public static void MoveY(SceneObject o, float y, float time, Ease ease) =>
        Tween.MoveAxis(o, Axis.Y, y, time, true).With(ease);
    public static void MoveZ(SceneObject o, float z, float time, Ease ease) =>
        Tween.MoveAxis(o, Axis.Z, z, time, true).With(ease);
    public static void MoveLocal(SceneObject o, Vector3 position, float time, Ease ease) =>
        Tween.Move(o, position, time).With(ease);
    public static void MoveLocalX(SceneObject o, float x, float time, Ease ease) => Tween.MoveAxis(o, Axis.X, x, time).With(ease);
    public static void MoveLocalY(SceneObject o, float y, float time, Ease ease) => Tween.MoveAxis(o, Axis.Y, y, time).With(ease);
    public static void MoveLocalZ(SceneObject o, float z, float time, Ease ease) => Tween.MoveAxis(o, Axis.Z, z, time).With(ease);
    public static Tween ScaleTo(SceneObject o, Vector3 scale, float time, Ease ease) => Tween.Scale(o, scale, time).With(ease);
    /// <summary>
    /// The tween isn't handed back, so a caller ends it through the object, with Stop.
    /// </summary>
    public static void ScalePingPongTo(SceneObject o, Vector3 scale, float time, Ease ease) =>
        ScaleTo(o, scale, time, ease).Repeat(-1, true);
    public static void RotateTo(SceneObject o, Vector3 angles, float time, Ease ease) =>
        Tween.Turn(o, angles, time, true).With(ease);
    /// <summary>
    /// The other two angles are read now and become part of the target. To turn about two axes at
    /// once, use RotateTo: a second call on another axis would aim at this one's half-way angle.
    /// </summary>
    public static void RotateToX(SceneObject o, float x, float time, Ease ease) =>
        RotateTo(o, o.Transform.Angles with { X = x }, time, ease);
    public static void RotateToY(SceneObject o, float y, float time, Ease ease) =>
        RotateTo(o, o.Transform.Angles with { Y = y }, time, ease);
    public static void RotateToZ(SceneObject o, float z, float time, Ease ease) =>
        RotateTo(o, o.Transform.Angles with { Z = z }, time, ease);
    public static void Color(SceneObject o, Color color, float time, Ease ease) => Tween.Tint(o, color, time).With(ease);

    /// <summary>In real time: goes on while the game is paused.</summary>
    public static IEnumerator MoveImageAlpha(Picture? image, float alpha, float time)
    {
        // A negative time leaves the picture untouched, whereas zero sets the alpha in a single
        // step.
        if (!image.Exists() || time < 0)
            yield break;
        // The colour is taken once, so changes made to it by others during the fade are
        // overwritten in the next frame.
        var (start, target) = (image.Color, Math.Clamp(alpha, 0, 1));
        // Asked again after each frame, since the picture may have gone during the wait.
        for (var progress = 0f; progress < 1 && image.Exists();)
        {
            // With a time of 0.5 and a frame of 0.1 progress grows by 0.2. The cap makes the last
            // step land exactly on the target, and the test for zero avoids a division by it.
            progress = time > 0 ? Math.Min(progress + Clock.RealDelta / time, 1) : 1;
            image.Color = start.WithAlpha(float.Lerp(start.A, target, progress));
            yield return Wait.EndOfFrame;
        }
    }

    /// <summary>Slides what a camera shows over the screen; x is a share of the screen's width.</summary>
    public static IEnumerator MoveCameraRectX(Camera? camera, float x, float time)
    {
        if (!camera.Exists())
            yield break;
        var origin = camera.Viewport.X;
        for (var progress = 0f; progress < 1 && camera.Exists();)
        {
            // Runs on game time, unlike MoveImageAlpha. A negative time counts as zero here and
            // jumps to the end.
            progress = time > 0 ? Math.Min(progress + Clock.Delta / time, 1) : 1;
            camera.Viewport = camera.Viewport with { X = float.Lerp(origin, x, progress) };
            yield return Wait.EndOfFrame;
        }
    }

    /// <summary>In screen units; goes on when the scene changes.</summary>
    public static void MoveCameraRectXByPixels(Camera? camera, float pixels, float time, bool moveLeft)
    {
        // 270 pixels on a screen 1080 wide give 0.25. That is the place the viewport goes to, not
        // a distance added to where it is.
        var share = pixels / Screen.Width;
        // The main controller carries the routine; without one nothing moves.
        LumoMainController.Instance?.Run(MoveCameraRectX(camera, moveLeft ? -share : share, time));
    }

    public static IEnumerator MoveGameobject(SceneObject o, Vector3 position, Vector3 angles, float time, Ease ease,
        Action? endAction = null)
    {
        // The end action depends on the time alone: Stop on the object doesn't hold it back.
        // Stopping the routine does, but the tweens already started go on.
        Move(o, position, time, ease);
        RotateTo(o, angles, time, ease);
        yield return Wait.Seconds(time);
        endAction?.Invoke();
    }

    /// <summary>To where the other one is now.</summary>
    public static IEnumerator MoveGameobject(SceneObject o, Transform follow, float time, Ease ease, Action? endAction = null) =>
        MoveGameobject(o, follow.Position, follow.Angles, time, ease, endAction);

    /// <summary>
    /// Takes a local position, while the overloads with angles take world ones.
    /// </summary>
    public static IEnumerator MoveGameobject(SceneObject o, Vector3 localPosition, float time)
    {
        MoveLocal(o, localPosition, time, Ease.Linear);
        yield return Wait.Seconds(time);
    }
}

/// <summary>Real seconds: also while the game is paused.</summary>
public sealed class QWWait(float seconds) : IWait
{
    /// <summary>
    /// Counted from construction, not from the first wait: made at 10 for 2 seconds, it is done at
    /// 12. Make a new one for each wait.
    /// </summary>
    float m_end = Clock.RealNow + seconds;

    public bool Done => Clock.RealNow >= m_end;
    /// <summary>
    /// Ends the wait instead of starting it over: with the end at 0, Done holds from a clock of 0
    /// onwards.
    /// </summary>
    public void Reset() => m_end = 0;
}
