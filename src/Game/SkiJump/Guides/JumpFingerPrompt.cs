using SnowTown.Look;

namespace SnowTown.SkiJump.Guides;

/// <summary>A hand that shows how to hold, let go or tap. It moves on while the game stands still.</summary>
public sealed class JumpFingerPrompt : JumpPromptBase<FingerPromptMode>
{
    const float Pressed = 0.88f, Lifted = 10;    // the glove's size when it presses, and its turn when it doesn't
    const float LongestHold = 0.75f;             // of the timer's round
    const float Large = 1.7f;
    static readonly Vector2 Tip = new(0.37f, 0.92f);

    public Picture _fingerImage = null!, _powerImage = null!, _timerImage = null!;
    public SceneObject _fingerLightGo = null!, _clickGo = null!;

    /// <summary>Below 0: until it is hidden.</summary>
    public int _loopCount = -1;

    // Seconds.
    public float _cycleInterval = 1, _fingerDuraton = 0.3f, _powerDuration = 0.2f, _timerDuration = 2;

    public override FingerPromptMode ID { get; set; } = FingerPromptMode.Hold;

    [Template("jump/prompt_finger")]
    static void Look(SceneObject root)
    {
        root.Sized(10, 10).At(Corner.BottomLeft, 112, 132);
        root.Add<JumpFingerPrompt>(prompt =>
        {
            (prompt._cycleInterval, prompt._fingerDuraton) = (0, 0.6f);   // between two rounds it is lifted: who looks up sees a hand
            prompt._timerDuration = 1;       // who holds as long as it does in the air leans well, and doesn't fall
            prompt._fingerLightGo = Ui.Picture(root, "Light", Sprites.Glint, 230, 230).Object;
            prompt._powerImage = Ui.Picture(root, "Power", Sprites.Ring, 150, 150);
            prompt._timerImage = Ui.Picture(root, "Timer", Sprites.Ring, 120, 120);
            (prompt._timerImage.Fill, prompt._timerImage.Color) = (Fill.Radial, Palette.Yellow.ToColor());
            prompt._clickGo = Ui.Picture(root, "Click", Sprites.Disc, 46, 46).Object;
            prompt._fingerImage = Ui.Picture(root, "Finger", Sprites.Glove, 120, 120);
            prompt._fingerImage.Object.Area.Pivot = Tip;
            prompt._fingerImage.Object.Area.Position = default;
        });
    }

    /// <summary>
    /// While the game stands still the line beside it is shut: then the hand alone has to say it, large and beside her.
    /// </summary>
    public override void Show()
    {
        if (Clock.Scale == 0)
            Object.At(220, -90).Transform.LocalScale = new(Large);
        HideAll();
        Run(Loop());
    }

    IEnumerator Loop()
    {
        for (var round = 0; round != _loopCount; round++)
        {
            yield return ID switch
            {
                FingerPromptMode.Hold => Hold(),
                FingerPromptMode.Release => Release(),
                FingerPromptMode.Tap => Tap(),
                _ => null,
            };
            HideAll();
            if (_cycleInterval > 0)
                yield return Wait.RealSeconds(_cycleInterval);
        }
        End();
    }

    IEnumerator Hold()
    {
        ShowFinger(isDown: false);
        yield return Wait.RealSeconds(_fingerDuraton);
        ShowFinger(isDown: true);
        Pulse(0, 1);
        _clickGo.ActiveSelf = _timerImage.Object.ActiveSelf = true;
        _timerImage.FillAmount = 0;
        Tween.Value(_timerImage.Object, 0, LongestHold, LongestHold * _timerDuration, share => _timerImage.FillAmount = share)
            .With(Ease.Linear).Unscaled();
        yield return Wait.RealSeconds(LongestHold * _timerDuration);
    }

    IEnumerator Release()
    {
        ShowFinger(isDown: true);
        yield return Wait.RealSeconds((1 - LongestHold) * _timerDuration);
        Pulse(1, 0);
        ShowFinger(isDown: false);
        _fingerLightGo.ActiveSelf = true;
        yield return Wait.RealSeconds(0.5f);
    }

    IEnumerator Tap()
    {
        ShowFinger(isDown: false);
        yield return Wait.RealSeconds(_fingerDuraton);
        ShowFinger(isDown: true);
        Pulse(0, 1);
        yield return Wait.RealSeconds(_powerDuration + 0.2f);
    }

    void HideAll()
    {
        foreach (var part in (SceneObject[])[_fingerImage.Object, _powerImage.Object, _timerImage.Object, _fingerLightGo,
            _clickGo])
        {
            Tween.Cancel(part);
            part.ActiveSelf = false;
        }
    }

    void ShowFinger(bool isDown)
    {
        _fingerImage.Object.ActiveSelf = true;
        _fingerImage.Transform.LocalScale = new(isDown ? Pressed : 1);
        _fingerImage.Transform.LocalAngles = new(0, 0, isDown ? 0 : -Lifted);
    }

    /// <summary>A ring that opens or closes round the fingertip.</summary>
    void Pulse(float from, float to)
    {
        var ring = _powerImage.Object;
        Tween.Cancel(ring);
        ring.ActiveSelf = true;
        ring.Transform.LocalScale = new(from, from, 1);
        Tween.Scale(ring, new(to, to, 1), _powerDuration).Unscaled().Then(() => ring.ActiveSelf = false);
    }
}
