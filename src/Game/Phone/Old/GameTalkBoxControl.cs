/*
 * Shows a line of text in a bubble that follows a friend's card. Show replaces a running Speak,
 * which hides the old bubble, waits until it is gone, lets the new one grow and hides it again
 * after its time. Whether a bubble is up is read from m_Root being active, and OnFrame moves it
 * along while mFollowTrans is set.
 */
using SnowTown.Kit.Buttons;
using SnowTown.Look;
using SnowTown.Phone.Popup;

namespace SnowTown.Phone.Old;

/// <summary>A bubble over a friend's card: it stays for three seconds, or until somebody taps it.</summary>
public sealed class GameTalkBoxControl : LumoUINormalButton
{
    const float ComesSeconds = 0.3f, GoesSeconds = 0.2f, StaysSeconds = 3;

    SceneObject m_Root = null!;
    Label m_TalkText = null!;
    Transform? mFollowTrans;
    Routine? mShow;

    public bool getRootActive => m_Root.ActiveSelf;

    [Template("GameTalkBoxControl")]
    static void Look(SceneObject root)
    {
        var words = Ui.Bubble(root.Sized(10, 10), "Words", "", Palette.Violet, 0.3f);
        words.Object.Sized(330, 120).At(40, 240);
        words.TakesTouches = true;
        words.Object.ActiveSelf = false;
        root.Add<GameTalkBoxControl>(box => (box.m_Root, box.m_TalkText) = (words.Object, words));
    }

    public void Show(GameContactRoleItem item, string text)
    {
        // Otherwise the earlier Speak would reach its last Hide in the middle of the new text.
        mShow?.Stop();
        mShow = Run(Speak(item.Transform, text));
    }

    IEnumerator Speak(Transform friend, string text)
    {
        Hide();
        // Hide needs 0.2 seconds and switches the root off only at its end. Without this wait,
        // that end would fall into the new bubble, clearing its friend and closing it.
        yield return Wait.Until(() => !getRootActive);
        (m_TalkText.Text, mFollowTrans, m_Root.ActiveSelf) = (text, friend, true);
        m_Root.Transform.LocalScale = Vector3.Zero;
        Tween.Scale(m_Root, Vector3.One, ComesSeconds).With(Ease.OutBack);
        yield return Wait.Seconds(StaysSeconds);
        // After a tap the root is already off, and this does nothing.
        Hide();
    }

    public void Hide()
    {
        if (getRootActive)
            Tween.Scale(m_Root, Vector3.Zero, GoesSeconds).Then(() => (mFollowTrans, m_Root.ActiveSelf) = (null, false));
    }

    protected override void OnFrame()
    {
        // If the card is destroyed meanwhile, the bubble stays where it was.
        if (mFollowTrans is { Object.IsDestroyed: false } friend)
            Transform.Position = friend.Position;
    }

    protected override void OnClick()
    {
        base.OnClick();
        Hide();
    }
}
