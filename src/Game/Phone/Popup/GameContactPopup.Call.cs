/*
 * Places a call to the friend in the middle and afterwards sends the hearts to his card. A click
 * on the call button leads to PlaceCall, which gives question and answer to m_CallCtrl and gets
 * control back in OnCalled. Between the two isCalling is true, and then the active heart layer
 * takes over in keeping a second call out. JustCall is the shorter way, with no card and no
 * hearts, and ends by closing the popup.
 */
using SnowTown.Kit.Buttons;
using SnowTown.Phone.Model;
using SnowTown.Presentation.Texts;

namespace SnowTown.Phone.Popup;

// The call, and the hearts that it wins.
public partial class GameContactPopup
{
    const int Hearts = 5, Won = 10;

    public virtual void OnLumoUIButtonClick(LumoUINormalButton button)
    {
        // Other buttons also stop the countdown, or the hand would still appear after the player
        // has acted.
        ShowHandTipC?.Stop();
        HideHandTip();
        if (button.ButtonKey != "CallButton")
            return;
        if (!GameContactData.Instance.recordModel.callButtonClicked)
            GameContactData.Instance.recordModel.callButtonClicked = true;
        PlaceCall();
    }

    void PlaceCall()
    {
        if (isCalling || _isOver || _hearts.ActiveSelf)
            return;
        isCalling = true;
        _faces?.Rest();
        var boy = curRoleItem.roleData;
        // This is the picture he is filmed into, not a copy, so the still pose that Rest renders a
        // moment later shows up in the call too.
        m_CallCtrl.m_BoyAvatarImage.Texture = _faces?.Of(boy.name);
        // Arguments are evaluated from left to right, so Ask runs before AnswerOf; an override may
        // choose its line in the first and answer it in the second.
        Run(m_CallCtrl.Call(boy, [Ask(boy)], [AnswerOf(boy)], true, () => OnCalled(boy)));
    }

    protected virtual string Ask(ContactRoleData boy) => GameLocalization.Get("txt_party_dailogue_player_02");

    /// <summary>His own words, if he has some.</summary>
    protected virtual string AnswerOf(ContactRoleData boy)
    {
        const string common = "txt_party_dailogue_boy_01";
        return LumoLocalization.Exists($"{common}_{boy.name}")
            ? GameLocalization.Get($"{common}_{boy.name}")
            : GameLocalization.Get(common);
    }

    /// <summary>No friend to choose, only a call; then the phone goes.</summary>
    protected void JustCall(ContactRoleData boy, string line)
    {
        if (isCalling)
            return;
        isCalling = true;
        _opening.Clear();
        ShowAnim();
        Run(m_CallCtrl.Call(boy, [line], [""], false, () =>
        {
            isCalling = m_CallCtrl.Object.ActiveSelf = false;
            CloseBtnClick();
        }));
    }

    void OnCalled(ContactRoleData boy)
    {
        GameContactData.Instance.recordModel.curRole = boy.name;
        isCalling = false;
        m_CallCtrl.m_Root.ActiveSelf = false;
        curRoleItem.m_CallButton.ActiveSelf = false;
        // From here the layer catches touches and makes PlaceCall return early.
        _hearts.ActiveSelf = true;
        _faces?.Greet(boy.name);
        var hearts = Object.Get<HeartControl>()!;
        hearts.m_TargetTrans = curRoleItem.m_RoleHeartCtrl!.m_HeartIconObject.Transform;
        hearts.FlyHeart(boy, Hearts, Won);
    }

    /// <summary>A message was sent to him.</summary>
    protected void CountMessage()
    {
        // Without cards, as when only JustCall ran, there is no friend in the middle to count for.
        if (mRoleItemList.Count == 0)
            return;
        curRoleItem.roleData.getMsgNumber++;
        GameContactData.Instance.Save();
    }
}
