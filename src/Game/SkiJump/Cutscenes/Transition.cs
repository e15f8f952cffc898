/*
 * Gives the camera a new parent while the screen is covered. The owner calls Prepare, then Run; in
 * the middle OnTransitionIn hangs the camera and tells the owner, and at the end the given action
 * reports back. The base class does all this at once, while FadeTransition puts a fade of its mask
 * before and after the change.
 */
namespace SnowTown.SkiJump.Cutscenes;

/// <summary>Covers the screen while the camera changes its parent.</summary>
public class Transition
{
    public string _id = "";
    public float _duration = 1;

    Transform _toTrans = null!;
    bool _inActionTriggered;

    public string ID => _id;
    public float Duration => _duration;
    public Transform ToTrans => _toTrans;

    protected CutsceneControl Owner { get; private set; } = null!;
    protected Transform TargetCamera { get; private set; } = null!;

    public virtual void Init(CutsceneControl control) => Owner = control;

    public virtual void Prepare(Transform camera, Transform toTrans) =>
        (TargetCamera, _toTrans, _inActionTriggered) = (camera, toTrans, false);

    /// <summary>The camera hangs where it should, however early the end came.</summary>
    public virtual void End()
    {
        OnTransitionIn();
        _inActionTriggered = false;
    }

    public virtual void Run(Action<Transition> endAction)
    {
        End();
        endAction(this);
    }

    protected void OnTransitionIn()
    {
        if (_inActionTriggered)
            return;
        CutsceneControl.Hang(TargetCamera, _toTrans);
        // Set before the owner is told, so if that call leads to End, the camera is not hung a
        // second time.
        _inActionTriggered = true;
        Owner.TransitionIn(this);
    }
}

/// <summary>Through a plain colour: white like snow.</summary>
public sealed class FadeTransition : Transition
{
    public Color _fadeColor = Color.White;
    public Picture _fadeMask = null!;

    public override void Prepare(Transform camera, Transform toTrans)
    {
        base.Prepare(camera, toTrans);
        // Keeps the alpha that an interrupted fade left, so the cover grows on from there without
        // a jump.
        _fadeMask.Color = _fadeColor.WithAlpha(_fadeMask.Color.A);
        _fadeMask.Enabled = true;
    }

    public override void Run(Action<Transition> endAction)
    {
        Tween.Cancel(_fadeMask.Object);
        // Covering takes half the duration, less what is covered already: with a duration of 1,
        // alpha 0 needs 0.5 seconds and alpha 0.6 only 0.2.
        Tween.Fade(_fadeMask.Object, 1, Duration * (1 - _fadeMask.Color.A) * 0.5f).Then(() =>
        {
            OnTransitionIn();
            // The base Run calls the overridden End, which switches the mask off before the end
            // action runs.
            Tween.Fade(_fadeMask.Object, 0, Duration * 0.5f).Then(() => base.Run(endAction));
        });
    }

    public override void End()
    {
        Tween.Cancel(_fadeMask.Object);
        _fadeMask.Enabled = false;
        base.End();
    }
}
