/*
 * SplashScreen is a task queue that shows pictures while it works. ManualStart runs Showing beside
 * the queue; that loop steps through the segments until no task is left and then raises Done. Show
 * captures what the camera sees, swaps the sprite and waits, while OnFrame feeds the time since
 * the swap to the blend effect. Without an effect there is no processor, and pictures change at
 * once.
 */
using SnowTown.Foundation.Logging;
using SnowTown.Foundation.Tasks;
using SnowTown.Presentation.Cameras;

namespace SnowTown.Start.Application;

/// <param name="sprite">Fills the height of the screen unless told otherwise.</param>
/// <param name="delay">Least seconds until the next one.</param>
public sealed record SplashScreenSegment(Sprite sprite, float delay);

/// <summary>Shows pictures for as long as its queue has something to do.</summary>
public sealed class SplashScreen : TaskQueue
{
    /// <summary>How one picture gives way to the next; without an effect at once.</summary>
    public sealed record Transition(Material? effect, float duration);

    const string Module = "SplashScreen";
    const float ScreenHeight = 768;

    Camera _camera = null!;
    Picture _picture = null!;
    CaptureCamera _capture = null!;
    ShaderProcessor? _processor;
    Routine? _showing;
    int _splashIndex;
    float _switchTime;   // 0 until the first picture has given way

    public bool autoFit = true, cyclic;
    public List<SplashScreenSegment> segments = [];
    public Transition transition = new(null, 0);

    public event Action? Done;
    public bool TasksPending => Count > 0;

    public override void ManualStart()
    {
        // A repeated start must not set a second loop on the same picture and index.
        if (_showing is not { Running: true })
            _showing = Run(Showing());
        base.ManualStart();
    }

    protected override void OnWake() => CoreLogger.RegisterModule(Module);

    protected override void OnStart()
    {
        // Looks below the parent if there is one, otherwise below this object, and makes a camera
        // of its own only if none is found.
        _camera = (Transform.Parent?.Object ?? Object).Get<Camera>(Search.Below) ?? new SceneObject("Splash_Camera")
            .Add<Camera>();
        _camera.Flat = true;
        _camera.Transform.Position = -Vector3.UnitZ;
        var canvas = Object.Child("Pictures");
        canvas.Add<Canvas>(sheet => sheet.Camera = _camera);
        _picture = canvas.Child("Picture").Add<Picture>();
        _picture.Object.ActiveSelf = false;
        _capture = new CaptureCamera(_camera);
        if (transition.effect != null)
            _processor = _camera.Object.Add<ShaderProcessor>(processor => processor.material = Blend(transition.effect.Copy()));
        base.OnStart();
    }

    /// <summary>
    /// Gives the effect its age in seconds: 0 at the swap, and the full duration when the blend is
    /// over.
    /// </summary>
    protected override void OnFrame()
    {
        if (_switchTime > 0)
            _processor?.material!.Set("_now", Clock.Now - _switchTime);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // Null if the object is destroyed before OnStart has run.
        _capture?.Texture.DestroyNow();
    }

    Material Blend(Material material)
    {
        _capture.Capture();   // a texture nobody has drawn into yet would spoil the first picture
        material.Set("_tex1", _capture.Texture);
        material.Set("_startTime", 0f);
        material.Set("_endTime", transition.duration);
        // Equal to the end time, so the effect begins in its finished state and the first picture
        // appears without a blend.
        material.Set("_now", transition.duration);
        return material;
    }

    IEnumerator Showing()
    {
        // The number of tasks at the beginning, kept for the log; tasks may still be added while
        // the loop runs.
        var (tasks, shown) = (Count, 0);
        CoreLogger.LogDebug(Module, $"starting with {segments.Count} sprites and {tasks} tasks...");
        while (TasksPending)
        {
            yield return null;
            // With no pictures the loop merely waits for the tasks, so Done is still raised.
            if (segments.Count == 0)
                continue;
            var segment = segments[_splashIndex];
            // A picture already on screen is neither captured nor timed again. This is the usual
            // case once a list that doesn't repeat has reached its last picture.
            if (segment.sprite != _picture.Sprite)
            {
                yield return Show(segment);
                shown++;
            }
            // With three segments the index runs 0, 1, 2, 0 if cyclic, and otherwise 0, 1, 2, 2.
            _splashIndex = cyclic ? (_splashIndex + 1) % segments.Count : Math.Min(_splashIndex + 1, segments.Count - 1);
        }
        CoreLogger.LogDebug(Module, $"done showing {shown} sprites out of {segments.Count}, with {tasks} tasks");
        // The queue is checked only between pictures, so Done can come later than the last task by
        // the rest of a picture's time.
        Done?.Invoke();
    }

    IEnumerator Show(SplashScreenSegment segment)
    {
        CoreLogger.LogDebug(Module, "setting new sprite");
        // The first picture has no predecessor to blend from, so it skips the capture and leaves
        // _switchTime at 0.
        if (_picture.Sprite != null)
        {
            _capture.Capture();
            _switchTime = Clock.Now;
            yield return null;   // the effect shows the captured picture from here on
        }
        _picture.Sprite = segment.sprite;
        // Scales both sides by the same factor: a sprite of 2048 by 1536 gets 768 / 1536 = 0.5 and
        // becomes 1024 by 768.
        var size = segment.sprite.Size * (autoFit ? ScreenHeight / segment.sprite.Size.Y : 1);
        _picture.Object.Area.SetSize(size.X, size.Y);
        _picture.Object.ActiveSelf = true;
        // A blend is never cut short: a delay of 1 with a transition of 2 seconds waits 2.
        yield return Kiln.Wait.Seconds(_processor == null ? segment.delay : MathF.Max(segment.delay, transition.duration));
    }
}
