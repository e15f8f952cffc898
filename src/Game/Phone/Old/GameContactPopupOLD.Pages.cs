/*
 * Slides the gift page and the message page in over the phone and out again, and plays what
 * follows for the friend in the middle. Both pages go through Show and Hide, which switch touch
 * off during the slide and on again after it. A sent gift runs through OnGiftItemSend: the car,
 * the page going away, then the friend's thanks. Messages are judged on closing, by a counter
 * noted on opening.
 */
using SnowTown.Kit;
using SnowTown.Look;
using SnowTown.Phone.Model;

namespace SnowTown.Phone.Old;

// The pages for gifts and messages, which slide in over the phone.
public sealed partial class GameContactPopupOLD
{
    // ---- gifts ----

    public void OnGiftButtonClick()
    {
        InitGiftItems();
        Run(ShowGiftPanle());
    }

    public void InitGiftItems()
    {
        // The grid is filled on the first opening only; without the flag a second opening would
        // add the same gifts again.
        if (mGiftItemsInit)
            return;
        mGiftItemsInit = true;
        m_GiftRoot.ActiveSelf = true;
        // Four gifts share a page and the last page takes the rest, so ten gifts give pages of 4,
        // 4 and 2.
        foreach (var four in GameContactData.Instance.recordModel.GiftList.Chunk(4))
        {
            var page = GameContactGiftItemGrid.Create(Ui.Items(m_GiftScrollRect).Transform);
            foreach (var gift in four)
                page.AddGiftItem(gift);
        }
    }

    public IEnumerator ShowGiftPanle()
    {
        yield return Show(m_GiftRoot);
        LumoSignals.ContactGiftButtonClick.Dispatch(curRoleItem);
    }

    public IEnumerator HideGiftPanle() => Hide(m_GiftRoot);
    void OnGiftSendSuccess(ContactGiftData gift) => Run(OnGiftItemSend(gift));

    public IEnumerator OnGiftItemSend(ContactGiftData gift)
    {
        yield return ShowGiftCar();
        yield return HideGiftPanle();
        yield return curRoleItem.OnReciveGift(gift);
        yield return Wait.Seconds(0.5f);
        RefreshFunctionUI();
    }

    public IEnumerator ShowGiftCar()
    {
        CanTouch = false;
        yield return m_GiftCarCtrl.PlayAnim();
        CanTouch = true;
    }

    // ---- messages ----

    public void OnMsgBtnClick() => Run(ShowMsgPanle());

    public IEnumerator ShowMsgPanle()
    {
        mAllMessage = GameContactData.Instance.recordModel.msgSendTimes;
        m_SendGiftMsgTipObject.ActiveSelf = false;
        m_MsgRoot.ActiveSelf = true;
        m_MsgCtr.m_MsgRecordCtrl.Face = curRoleItem.m_AvatarImage.Texture;
        m_MsgCtr.Init(curRoleItem.roleData);
        yield return Show(m_MsgRoot);
    }

    public IEnumerator HideMsgPanle()
    {
        yield return Hide(m_MsgRoot);
        m_MsgCtr.Clear();
        RefreshFunctionUI();
        // With 7 messages noted on opening and 9 now he reacts; with 7 still, the page just
        // closes.
        if (GameContactData.Instance.recordModel.msgSendTimes > mAllMessage)
            yield return curRoleItem.OnReceiveMessages();
    }

    // ---- pages ----

    static IEnumerator Show(SceneObject page)
    {
        CanTouch = false;
        page.ActiveSelf = true;
        Tween.MoveAxis(page, Axis.X, 0, SlideSeconds).With(Ease.OutCubic);
        yield return Wait.Seconds(SlideSeconds);
        CanTouch = true;
    }

    static IEnumerator Hide(SceneObject page)
    {
        CanTouch = false;
        Tween.MoveAxis(page, Axis.X, Away, SlideSeconds).With(Ease.InQuad);
        yield return Wait.Seconds(SlideSeconds);
        // Only after the slide, or the page would vanish at once instead of moving out.
        // OnBackButtonPress also reads this flag to find the open page.
        page.ActiveSelf = false;
        CanTouch = true;
    }
}
