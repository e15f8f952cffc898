/*
 * Slides a picture from From to To in an endless routine. Showing the object starts Slide and
 * hiding it stops it, both through ControlGuide, which ends the old routine and its tween first.
 */
namespace SnowTown.FreeSki.Guides;

/// <summary>An arrow that slides one way, is gone for a moment, and slides again, as long as it is shown.</summary>
public sealed class GuideArrowAnim : SceneComponent
{
    const float Hidden = 0.5f;   // seconds

    Picture _renderer = null!;
    Routine? arrowAnim;

    public Vector3 From { get; set; }
    public Vector3 To { get; set; } = Vector3.One;
    public float Seconds { get; set; } = 0.7f;
    public bool IgnoreTimeScale { get; set; } = true;

    protected override void OnWake() => _renderer = Object.Get<Picture>()!;
    protected override void OnEnabled() => ControlGuide(true);
    protected override void OnDisabled() => ControlGuide(false);

    public void ControlGuide(bool show)
    {
        // Called twice with true, it would otherwise leave two routines moving the same arrow.
        arrowAnim?.Stop();
        arrowAnim = null;
        Tween.Cancel(Object);
        if (show)
            arrowAnim = Run(Slide());
    }

    IEnumerator Slide()
    {
        while (true)
        {
            // Set back while the picture is still off, so the jump isn't seen.
            Object.Area.Position = From;
            _renderer.Enabled = true;
            var motion = Tween.MoveArea(Object, To, Seconds).With(Ease.Linear);
            // The waits count real seconds; unscaled, the motion keeps step with them even at
            // Clock.Scale 0.
            if (IgnoreTimeScale)
                motion.Unscaled();
            yield return Wait.RealSeconds(Seconds);
            _renderer.Enabled = false;
            yield return Wait.RealSeconds(Hidden);
        }
    }
}
