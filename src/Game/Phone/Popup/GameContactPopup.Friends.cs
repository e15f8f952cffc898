/*
 * Fills the row of cards and keeps mCurRole, the greeting and the pointing hand in step with the
 * card in the middle. InitUI adds one card per frame, joins the row's events and then hands out
 * the photographs as they get ready. Letting go of the row leads to OnRelease and Invite, while
 * coming to rest leads to Arrive.
 */
using SnowTown.Phone.Model;

namespace SnowTown.Phone.Popup;

// The friends' cards, and the hand that points to the one in the middle.
public partial class GameContactPopup
{
    Transform handPosition => curRoleItem.m_CallButton.Transform;

    /// <summary>All cards are there.</summary>
    protected virtual void OnListReady()
    {
    }

    IEnumerator InitUI()
    {
        m_RoleRoot.ActiveSelf = true;
        foreach (var boy in GameContactData.Instance.RoleList)
        {
            var card = GameContactRoleItem.Create(boy, m_RoleRoot.Transform);
            mRoleItemList.Add(card);
            _cards.Add(card);
            yield return null;
        }
        // This jump raises neither event, so the first friend gets his Arrive by hand at the end
        // of InitUI.
        _cards.MoveToIndex(mCurRole);
        _cards.onRelease += OnRelease;
        _cards.Arrived += Arrive;
        OnListReady();
        _faces = ContactFaces.Get();
        foreach (var card in mRoleItemList)
        {
            // The photographs are taken one after the other, so cards can be in use before their
            // faces are there.
            yield return Wait.Until(() => _faces.Of(card.roleData.name) != null);
            card.m_AvatarImage.Texture = _faces.Of(card.roleData.name);
        }
        if (m_ScaleParent.Transform.LocalPosition == mTargetPosition)
            Arrive(mCurRole);
    }

    void OnRelease(int index)
    {
        mCurRole = index;
        HideHandTip();
        Invite();
    }

    /// <summary>Another friend is in the middle.</summary>
    protected virtual void Invite()
    {
        // Only the latest countdown may live; otherwise quick swipes would bring the hand too
        // early.
        ShowHandTipC?.Stop();
        ShowHandTipC = Run(PointLater());
    }

    IEnumerator PointLater()
    {
        yield return Wait.Seconds(3);
        // Asked again after the three seconds, because a call or the hearts may have started
        // meanwhile.
        if (!isCalling && !_isOver && !_hearts.ActiveSelf)
            ShowHandTip(handPosition);
    }

    protected virtual void Arrive(int index)
    {
        if (isCalling || _isOver || index >= mRoleItemList.Count)
            return;
        mRoleItemList[index].Arrive();
        _faces?.Greet(mRoleItemList[index].roleData.name);
    }

    protected void Choose(int index)
    {
        _cards.MoveToIndex(index);
        // MoveToIndex doesn't raise onRelease, so the index has to be kept here.
        mCurRole = index;
    }

    public void ShowHandTip(Transform target)
    {
        m_HandTip.Object.ActiveSelf = true;
        m_HandTip.PressOn(target);
    }

    public void HideHandTip() => m_HandTip.Object.ActiveSelf = false;

    void ShowOrHideHand(Transform? target)
    {
        if (target != null)
            ShowHandTip(target);
        else
            HideHandTip();
    }
}
