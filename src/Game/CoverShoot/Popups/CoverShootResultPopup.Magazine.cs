/*
 * Carries on after the choice: the photo grows into a magazine, copies pile up under it, and a
 * saved one goes into an album. Confirm ends by offering save and next and by sending the star
 * signal with AddScore as its callback. SaveChosen then leads either to PutInAlbum, which closes
 * the popup, or to Refuse. Touch is off while Confirm and PutInAlbum move things, and each turns
 * it on again at its end.
 */
using SnowTown.Kit.Sounds;
using SnowTown.Look;

namespace SnowTown.CoverShoot.Popups;

// The best one gets printed.
public sealed partial class CoverShootResultPopup
{
    const int FewestFans = 20, MostFans = 50, Stars = 5, Copies = 12;
    const float Magazine = 1.5f, LastDim = 0.12f;

    IEnumerator Confirm()
    {
        m_MainController!.TouchEnable = false;
        // From here on Spread leaves the cards alone, since it asks whether the OK button is
        // active.
        mRetryButton.ActiveSelf = mBtnOk.ActiveSelf = false;
        m_Character.FallSilent(0.2f);
        m_SelectedItem.SetAbleClick(false);
        m_SelectedItem.HideMark();
        foreach (var card in m_PhotoViewDict.Values.Where(card => card != m_SelectedItem))
        {
            Tween.MoveAxis(card.Object, Axis.Y, Above, 0.5f).With(Ease.OutQuad);
            yield return Wait.Seconds(0.2f);
        }
        m_Character.Go(0.4f);
        yield return Wait.Seconds(0.4f);
        m_Character.Object.ActiveSelf = false;
        covershootSceneManager.Admire();
        var dim = Transform.Find("Dim")!.Object;
        Tween.Fade(dim, LastDim, 0.5f);
        dim.Get<Picture>()!.TakesTouches = false;   // the way home is seen again
        Tween.Move(m_SelectedItem.Object, new(0, -3, 0), 0.5f).With(Ease.Linear);
        Tween.Scale(m_SelectedItem.Object, new(Magazine), 0.5f).With(Ease.Linear);
        Tween.Turn(m_SelectedItem.Object, default, 0.5f).With(Ease.Linear);
        yield return Wait.Seconds(0.5f);
        Ui.Glitter(m_SelectedItem.Object, 190, 14, 68);
        LumoAudio.PlaySound(LumoAudioID.Button_Click_15);
        LumoAudio.PlaySound("sound_effect/print_shine");
        m_SelectedItem.Shine(0.4f);
        // Play would stop this very course, hence Run. The last of 12 copies starts after 11 ×
        // 0.05 = 0.55 s and lands at about 0.8 s, so the save button comes at 0.5 s while some
        // still fall.
        Run(DropCopies());
        yield return Wait.Seconds(0.5f);
        _wayOn = mBtnSave;
        mBtnSave.ActiveSelf = true;
        mBtnSave.Transform.LocalScale = Vector3.Zero;
        Tween.Scale(mBtnSave, Vector3.One, 0.2f).With(Ease.OutQuad);
        yield return null;
        mNextButton.ActiveSelf = true;
        // The + 1 lets MostFans itself be drawn, as the upper bound is left out.
        crateStarSignal.Dispatch(Stars, Chance.Shared.Next(FewestFans, MostFans + 1), AddScore);
        m_MainController.TouchEnable = true;
    }

    /// <summary>It isn't one photo any more, but a pile of magazines.</summary>
    IEnumerator DropCopies()
    {
        for (var i = 0; i < Copies; i++)
        {
            var copy = m_SelectedItem.Copy(m_Root_Low).Transform;
            // Up to 26 off the middle, and in the low layer, so the copies look out from under the
            // magazine in the high one.
            var to = new Vector3(Chance.Shared.Next(-26f, 26f), Chance.Shared.Next(-22f, 14f), 0);
            (copy.LocalPosition, copy.LocalScale, copy.LocalAngles) =
                (to with { Y = Above }, new(Magazine), new(0, 0, Chance.Shared.Next(-11f, 11f)));
            Tween.Move(copy.Object, to, 0.25f).With(Ease.InQuad);
            yield return Wait.Seconds(0.05f);
        }
    }

    /// <summary>
    /// Touch is still off from SaveChosen, and issaveImage stays true, so the back button can't cut
    /// this short.
    /// </summary>
    IEnumerator PutInAlbum()
    {
        const float slideSeconds = 0.4f, restSeconds = 0.7f;
        mBtnSave.ActiveSelf = mNextButton.ActiveSelf = false;
        Tween.MoveAxis(m_Root_Low, Axis.Y, Above, slideSeconds).With(Ease.InBack);   // the other copies
        var album = AlbumBook.Add(m_Root_High);
        // First in the high layer, so the book lies under the magazine, which is there too.
        album.Transform.SiblingIndex = 0;
        album.Come(slideSeconds);
        yield return Wait.Seconds(slideSeconds);
        Tween.Move(m_SelectedItem.Object, Vector3.Zero, 0.25f).With(Ease.OutQuad);
        Tween.Scale(m_SelectedItem.Object, Vector3.One, 0.25f).With(Ease.OutQuad);
        // Longer than the 0.25 s tweens, so the photo lies still before the cover shuts.
        yield return Wait.Seconds(0.35f);
        yield return album.Close();
        Ui.Glitter(album.Object, 230, 14, 68);
        yield return Wait.Seconds(restSeconds);
        m_MainController!.TouchEnable = true;
        CloseBtnClick();
    }

    /// <summary>The magazine shakes its head. She may try again, but the hand leads on: a full disk stays full.</summary>
    void Refuse()
    {
        const float swing = 5, seconds = 0.09f;
        _wayOn = mNextButton;
        var magazine = m_SelectedItem.Object;
        // Each turn waits for the one before: 5, -5, 5 and back to 0 degrees, 4 × 0.09 = 0.36 s in
        // all.
        Turn(swing).Then(() => Turn(-swing).Then(() => Turn(swing).Then(() => Turn(0))));

        Tween Turn(float angle) => Tween.Turn(magazine, new(0, 0, angle), seconds).With(Ease.InOutSine);
    }

    /// <summary>Every star that lands makes the magazine hop. Her fans are counted nowhere.</summary>
    void AddScore(int fans)
    {
        var magazine = m_SelectedItem.Object;
        // Both places are fixed: 16 down from the -3 where Confirm has put it, and back, so many
        // hops don't add up to a drift.
        Tween.Move(magazine, new(0, -19, 0), 0.07f).Then(() => Tween.Move(magazine, new(0, -3, 0), 0.22f).With(Ease.OutBack));
    }
}
