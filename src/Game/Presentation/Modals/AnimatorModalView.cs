using SnowTown.Foundation.Extensions;
using SnowTown.Presentation.Widgets;

namespace SnowTown.Presentation.Modals;

/// <summary>Pops up and away. The motion runs on while the game is paused.</summary>
public class AnimatorModalView : AppModalView
{
    const float SmallScale = 0.8f;
    const float OpenSeconds = 0.25f;
    const float CloseSeconds = 0.18f;

    Tween _motion;

    /// <summary>Called at the end of the opening motion.</summary>
    public void OnOpenAnimationComplete()
    {
        if (State == States.Opening)
            OnOpenComplete();
    }

    /// <summary>Called at the end of the closing motion.</summary>
    public void OnCloseAnimationComplete()
    {
        if (State == States.Closing)
            OnCloseComplete();
    }

    protected override void OnWake() => Screen.Resized += FitWindow;
    protected override void OnDestroyed() => Screen.Resized -= FitWindow;

    // Whoever stops the motion from outside mustn't leave the popup half open.
    protected override void OnFrame()
    {
        if (State is States.Open or States.Closed || _motion.IsRunning)
            return;
        Show(State == States.Opening ? 1 : 0);
        OnOpenAnimationComplete();
        OnCloseAnimationComplete();
    }

    protected override void OnOpen()
    {
        Show(0);
        Animate(0, 1, OpenSeconds, Ease.OutBack, OnOpenAnimationComplete);
    }

    protected override void OnClose() => Animate(1, 0, CloseSeconds, Ease.InQuad, OnCloseAnimationComplete);

    void Animate(float from, float to, float seconds, Ease ease, Action then)
    {
        if (_motion.IsRunning)
            _motion.Cancel();
        _motion = Tween.Value(Object, from, to, seconds, Show).With(ease).Unscaled().Then(then);
    }

    void FitWindow()
    {
        if (State == States.Open)
            Show(1);
    }

    // The share may swing beyond 1: the panel does, its colour doesn't.
    void Show(float share)
    {
        var size = NarrowFit.ScaleFor(Object.Area.Size.X + NarrowFit.Overhang);
        Transform.LocalScale = new Vector3(size * (SmallScale + (1 - SmallScale) * share));
        Object.AddMissingComponent<Group>().Alpha = Math.Clamp(share * 2, 0, 1);
    }
}
