/*
 * Shows one spoken line in a bubble that grows with its text, and hides it again; the call's
 * controller calls Show and Hide in turn for each line.
 */
using SnowTown.Kit.Sounds;
using SnowTown.Look;
using SnowTown.Presentation;

namespace SnowTown.Phone.Call;

/// <summary>The bubble of somebody who is on the phone.</summary>
public sealed class GameContactCallTalkCtrl : GameView
{
    const float Least = 90, Border = 40;

    public SceneObject m_Root = null!;
    public Label m_TalkContentText = null!;
    public Label? m_TalkRoleName;

    /// <summary>Where the hand points when nobody taps.</summary>
    public Transform tipTrans { get; set; } = null!;

    protected override void OnStart()
    {
        base.OnStart();
        m_Root.ActiveSelf = false;
    }

    public void Show(string pTalkContent, string pTalkRoleName)
    {
        // A bubble without a name label just skips the name.
        m_TalkRoleName?.Text = pTalkRoleName;
        LumoAudio.PlaySound(LumoAudioID.Button_Click_01);
        m_TalkContentText.Text = pTalkContent;
        // The text is set first, because its height is measured here. A text 60 high counts as 90
        // and makes a bubble of 130; one of 150 makes 190.
        var height = MathF.Max(m_TalkContentText.PreferredSize.Y, Least);
        m_Root.Sized(m_Root.Area.Size.X, height + Border);
        m_Root.ActiveSelf = true;
        m_Root.PopIn();
    }

    public void Hide()
    {
        LumoAudio.PlaySound(LumoAudioID.Button_Click_01);
        m_TalkContentText.Text = "";
        m_Root.ActiveSelf = false;
    }
}
