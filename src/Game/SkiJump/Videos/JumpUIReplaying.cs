/*
 * Builds the replay screen and lets its light blink while it is shown. Look makes the words and
 * the light and hands the light over as _hint; Show starts the Blink routine, and Hide stops it
 * before the base class hides the screen.
 */
using SnowTown.Look;
using SnowTown.Presentation.Texts;
using SnowTown.SkiJump.Popups;

namespace SnowTown.SkiJump.Videos;

/// <summary>Tells that this has happened already: a red light blinks as on a camera.</summary>
public sealed class JumpUIReplaying : JumpUI
{
    const float BlinkSeconds = 0.6f;

    Routine? _blinking;

    public SceneObject _hint = null!;

    [Template("jump/jump_ui_replaying")]
    static void Look(SceneObject root)
    {
        root.Filling();
        var words = Ui.Ribbon(root, "Words", "Replay", Palette.Violet, 60).At(Corner.TopLeft, 190, 62);
        var light = Ui.Picture(words.Object, "Light", Sprites.Dot(Palette.Red), 34, 34).At(Corner.Left, 4, 0);
        root.Localized();
        root.Add<JumpUIReplaying>(screen => screen._hint = light.Object);
    }

    public override void Show(Action? endAction)
    {
        _blinking = Run(Blink());
        endAction?.Invoke();
    }

    public override void Hide(Action? endAction)
    {
        _blinking?.Stop();
        base.Hide(endAction);
    }

    IEnumerator Blink()
    {
        // The loop has no end of its own; a round of lit and dark takes 1.2 seconds.
        while (true)
        {
            yield return Wait.Seconds(BlinkSeconds);
            _hint.ActiveSelf = !_hint.ActiveSelf;
        }
    }
}
