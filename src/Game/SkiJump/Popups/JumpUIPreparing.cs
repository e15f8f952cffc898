/*
 * Runs the start as a chain of callbacks: the sign grows, stands for 1.2 seconds and shrinks, then
 * come whistle and endAction, and 2 seconds later the hand. Look has to fill _readyParent, since
 * Show begins with it.
 */
using SnowTown.Kit;
using SnowTown.Kit.Sounds;
using SnowTown.Kit.Tweens;
using SnowTown.Look;
using SnowTown.Presentation.Texts;
using SnowTown.SkiJump.Data;

namespace SnowTown.SkiJump.Popups;

/// <summary>Counts her in. After the whistle a touch pushes her off, and a hand says so to who waits.</summary>
public sealed class JumpUIPreparing : JumpUI
{
    const float HandAfter = 2;

    public float _displayTime = 1.2f;
    public LumoTweenShowOrHide _readyParent = null!;

    [Template("jump/jump_ui_preparing")]
    static void Look(SceneObject root)
    {
        root.Filling();
        var sign = Ui.Text(root, "Ready", "Ready?", Ui.Title).Sized(470, 150).At(Corner.TopLeft, 250, 120).Object;
        root.Localized();
        root.Add<JumpUIPreparing>(screen => screen._readyParent = sign.Growing());
    }

    /// <summary>
    /// The base isn't called, because JumpUI.Show would run endAction at once, before the whistle.
    /// </summary>
    public override void Show(Action? endAction) => _readyParent.Show(() =>
        Run(LumoWait.WaitForTime(_displayTime, () => _readyParent.Hide(() =>
        {
            LumoAudio.PlaySound(JumpConfigData.SFX_START_WHISTLE);
            endAction?.Invoke();
            Run(LumoWait.WaitForTime(HandAfter, () => Ui.Hand(Object, "Tap").Press(300, -120)));
        }))));
}
