/*
 * Moves a camera between views, at once or over some seconds. Add builds the camera object and
 * places it; Show then jumps or starts a tween that blends two views and hands each result to
 * Look. Look records what it applies in _now, so a glide that interrupts another begins where the
 * camera stands.
 */
namespace SnowTown.Kit.Cameras;

/// <summary>Where a camera stands, what it looks at, and how wide it sees.</summary>
public readonly record struct CameraView(Vector3 Eye, Vector3 Target, float Opening)
{
    /// <summary>
    /// Opening 60 to 40 at share 0.25 gives 55.
    /// </summary>
    public static CameraView Between(CameraView a, CameraView b, float share) =>
        new(Vector3.Lerp(a.Eye, b.Eye, share), Vector3.Lerp(a.Target, b.Target, share),
            a.Opening + (b.Opening - a.Opening) * share);
}

/// <summary>Glides from one view to the next.</summary>
public sealed class GlidingCamera : SceneComponent
{
    CameraView _now;
    Tween _glide;

    /// <summary>The scene's main camera.</summary>
    public static GlidingCamera Add(CameraView first, float far = 50)
    {
        var eye = new SceneObject("Main Camera") { Tag = "MainCamera" };
        eye.Add<Camera>(camera => camera.Far = far);
        var glide = eye.Add<GlidingCamera>();
        glide.Show(first);
        return glide;
    }

    public void Show(CameraView view, float seconds = 0)
    {
        _glide.Cancel();
        // A copy is needed, since Look overwrites _now at each step of the glide.
        var from = _now;
        if (seconds <= 0)
            Look(view);
        else
            _glide = Tween.Value(Object, 0, 1, seconds, share => Look(CameraView.Between(from, view, share)))
                .With(Ease.InOutSine);
    }

    void Look(CameraView view)
    {
        _now = view;
        Transform.Position = view.Eye;
        Transform.LookAt(view.Target);
        Object.Get<Camera>()!.FieldOfView = view.Opening;
    }
}
