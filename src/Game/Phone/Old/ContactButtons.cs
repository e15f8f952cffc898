using SnowTown.Kit;
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Popups;
using SnowTown.Look;
using SnowTown.Phone.Chat;
using SnowTown.Phone.Model;
using SnowTown.Presentation;

namespace SnowTown.Phone.Old;

/// <summary>Wobbles and wears a dot while a new friend waits for his first call.</summary>
public sealed class GameContactToolPhoneButton : LumoUINormalButton
{
    const float Wobble = 5;

    public SceneObject _badge = null!, _wobbling = null!;

    public void ShowAnimAndSound()
    {
        _badge.ActiveSelf = GameContactData.Instance.HadNewUnLock;
        Tween.Cancel(_wobbling);
        if (!_badge.ActiveSelf)
            return;
        _wobbling.Transform.LocalAngles = new(0, 0, Wobble);
        Tween.Turn(_wobbling, new(0, 0, -Wobble), 0.5f).Repeat(-1, backAndForth: true);
    }

    public void StopAnimAndSound()
    {
        Tween.Cancel(_wobbling);
        Tween.Turn(_wobbling, Vector3.Zero, 0.1f);
        _badge.ActiveSelf = false;
    }

    public void OnRankPopupClose() => ShowAnimAndSound();

    protected override void OnClick()
    {
        StopAnimAndSound();
        base.OnClick();
    }
}

/// <summary>Breathes for whoever has friends already; others don't see it.</summary>
public sealed class GameContactUnlockTipButton : LumoUINormalButton
{
    const float Swell = 1.1f;

    bool mHadNewUnlock;

    protected override void OnRegister()
    {
        base.OnRegister();
        Init();
    }

    public void Init()
    {
        CheckHadNewUnlock();
        if (mHadNewUnlock)
            PlayAnim();
        else
            Object.Destroy();
    }

    public void CheckHadNewUnlock() => mHadNewUnlock = GameContactData.Instance.RoleList.Exists(boy => boy.hadActivity);

    public void PlayAnim()
    {
        Transform.LocalScale = Vector3.One;
        Tween.Scale(Object, new(Swell), 1).Repeat(-1, backAndForth: true);
    }

    protected override void OnButtonPress(bool press)
    {
        Tween.Cancel(Object);
        base.OnButtonPress(press);
        if (!press)
            PlayAnim();
    }
}

/// <summary>Sends a sticker from wherever it stands.</summary>
public sealed class GameContactTalkButton : LumoUINormalButton
{
    public ContactMsgEmojiType m_Type;

    protected override void OnClick()
    {
        base.OnClick();
        LumoMainController.ShowPopup<GameContactSceneMsgPopup>("GameContactSendMsgPopup",
            Presentation.Modals.IModalMaskType.Masked)!.msgtype = m_Type;
    }
}

/// <summary>A message on its way. It closes by itself, and not before.</summary>
public sealed class GameContactSceneMsgPopup : LumoGenericPopupBase
{
    GameContactSendControl m_SendControl = null!;
    bool mAnimPlaying = true;

    public ContactMsgEmojiType msgtype;

    [Template("GameContactSendMsgPopup")]
    static void Look(SceneObject root)
    {
        root.Filling();
        var panel = root.Child("Panel").Sized(420, 260);
        Ui.Panel(panel, Palette.Sky);
        Ui.Icon(panel, "Phone", "phone", 130).At(-110, 0);
        var bars = panel.Add<GameContactSendControl>();
        root.AddPopup<GameContactSceneMsgPopup>(panel, "GameContactSendMsgPopup", popup => popup.m_SendControl = bars);
    }

    protected override void OnShowFinished()
    {
        base.OnShowFinished();
        Run(Send());
    }

    IEnumerator Send()
    {
        yield return m_SendControl.PlayAnim();
        mAnimPlaying = false;
        CloseBtnClick();
    }

    protected override void CloseBtnClick()
    {
        if (!mAnimPlaying)
            base.CloseBtnClick();
    }

    protected override void ClosePopup()
    {
        base.ClosePopup();
        LumoSignals.OnContactRoleTalkButtonClick.Dispatch(msgtype);
    }
}

/// <summary>Three bars that grow one after the other while a message is sent.</summary>
public sealed class GameContactSendControl : GameView
{
    const float Height = 26;

    static readonly float[] Widths = [68, 106, 140];

    readonly List<SceneObject> _bars = [];

    protected override void OnStart()
    {
        base.OnStart();
        for (var i = 0; i < Widths.Length; i++)
            _bars.Add(Ui.Picture(Object, $"Bar{i}", Sprites.Filling(Palette.Leaf), 0, Height).At(90, -50 + 50 * i).Object);
    }

    public IEnumerator PlayAnim()
    {
        yield return Wait.Seconds(0.5f);
        foreach (var (i, bar) in _bars.Index())
        {
            Tween.Value(bar, 0, Widths[i], 1, width => bar.Sized(width, Height));
            yield return Wait.Seconds(1);
        }
    }
}
