/*
 * Lets the player pick the best shot, then print and save it, shoot again or go on to the Jump
 * scene. Look builds cards and buttons, Init fills them through CoverShootSceneManager and chooses
 * a first card, and ShowPopup starts Appear. Appear, Confirm and Hide run through Play, where a
 * new course stops the last one. The chosen card lies in m_Root_High, above the others in
 * m_Root_Low, and _wayOn is the button that the hand points to.
 */
using SnowTown.Kit;
using SnowTown.Kit.Album;
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Popups;
using SnowTown.Kit.Sounds;
using SnowTown.Look;
using SnowTown.Stories.Guides;

namespace SnowTown.CoverShoot.Popups;

/// <summary>Three photos: which is the best? That one becomes a magazine, stars rain on it, and it can be kept.</summary>
public sealed partial class CoverShootResultPopup : LumoGenericPopupBase
{
    const string Ok = "SureSelect", Next = "nextScene", Save = "SaveImage", Retry = "covershootRetry";
    const float Above = 768, Large = 1.2f;
    const float RoomBelowPhotos = 1450;   // narrower screens have a smaller presenter, who hides none

    /// <summary>
    /// Indexed by the photo's id, so the ids have to count from 0 to 2; the middle card hangs
    /// highest.
    /// </summary>
    static readonly float[] Heights = [50, 100, 50];

    /// <summary>From card to card; the outer ones stay on narrow screens, too.</summary>
    static float Pitch => MathF.Min(310, Screen.Width / 2 - 200);

    /// <summary>Wide screens have room for the presenter beside them. On others the tick at the last one's corner needs some.</summary>
    static float Aside => MathF.Min(80, Screen.Width / 2 - 214 - Pitch);

    readonly Dictionary<CoverPhotoID, CSResultItem> m_PhotoViewDict = [];
    CSResultItem m_SelectedItem = null!;
    CoverShootSceneManager covershootSceneManager = null!;
    Presenter m_Character = null!;
    SceneObject mBtnSave = null!, mBtnOk = null!, mNextButton = null!, mRetryButton = null!, m_Root_Low = null!,
        m_Root_High = null!, _wayOn = null!;
    /// <summary>
    /// issaveImage is set by the tap on save and taken back only if saving fails, so a kept picture
    /// isn't saved twice. _leavesForJump tells the way on from a retry, which closes the popup as
    /// well.
    /// </summary>
    bool issaveImage, _leavesForJump;
    Routine? _course;

    [Inject] public SaveImageSignal m_SavePhotoSingal { get; set; } = null!;
    [Inject] public CSRetrySingal csRetrySingal { get; set; } = null!;
    [Inject] public CSCreateStarSignal crateStarSignal { get; set; } = null!;

    [Template("cover_result")]
    static void Look(SceneObject root)
    {
        root.Filling();
        Ui.Dim(root, strength: 0.5f);
        var body = Ui.Layer(root, "Body");
        var low = Ui.Layer(body, "Low");
        var high = Ui.Layer(body, "High");
        foreach (var id in Enum.GetValues<CoverPhotoID>())
            CSResultItem.Add(low, id);
        var presenter = Presenter.Add(body, "Which one is the best?", RoomBelowPhotos);
        var ok = Button(body, Ok, "tick", Palette.Leaf, 58).At(Corner.BottomRight, 100, 100);
        var next = Button(body, Next, "next", Palette.Leaf, 52).At(Corner.BottomRight, 77, 80);
        var save = Button(body, Save, "heart", Palette.Rose, 64);
        var retry = Button(body, Retry, "restart", Palette.Sky, 44).At(Corner.BottomRight, 240, 84);
        root.AddPopup<CoverShootResultPopup>(body, "coverResult", popup =>
        {
            (popup.m_Root_Low, popup.m_Root_High, popup.m_Character, popup.mNormalAniTime) = (low, high, presenter, 0.3f);
            (popup.mBtnOk, popup.mNextButton, popup.mBtnSave, popup.mRetryButton) = (ok, next, save, retry);
        });
    }

    static SceneObject Button(SceneObject body, string key, string icon, SkiaSharp.SKColor color, float radius) =>
        Ui.RoundButton<LumoUINormalButton>(body, key, icon, color, radius, button => button.ButtonKey = key).Object;

    protected override void Init()
    {
        base.Init();
        covershootSceneManager = SceneObject.FindFirst<CoverShootSceneManager>()!;
        foreach (var item in Object.GetAll<CSResultItem>(Search.Below))
        {
            m_PhotoViewDict[item.PhotoID] = item;
            item.onPhotoClick = OnPhotoClick;
            item.SetSprite(covershootSceneManager.GetPhotoSprite(item.PhotoID));
            item.SetSelected(false);
            // Out of sight above; Appear brings it down to its height.
            item.Transform.LocalPosition = new(0, Above, 0);
        }
        // Needs the filled dictionary, so it follows the loop. It sets X and keeps Y, and so may
        // run again at a resize while cards wait or fall.
        Spread();
        Screen.Resized += Spread;
        // One card has to be chosen from the start, for OnPhotoClick and Confirm use
        // m_SelectedItem without a test for null.
        m_SelectedItem = m_PhotoViewDict[CoverPhotoID.CS_Cover_03];
        m_SelectedItem.SetSelected(true);
        m_SelectedItem.Transform.SetParent(m_Root_High.Transform);
        m_SelectedItem.Transform.LocalScale = new(Large);
        mBtnSave.ActiveSelf = mNextButton.ActiveSelf = false;
        _wayOn = mBtnOk;
        // A function, not a fixed goal, so the hand follows _wayOn from OK to save or next; while
        // issaveImage is set it gets null.
        Object.Add<Invitation>(hand => hand.Goal = () => issaveImage ? null : _wayOn);
    }

    protected override void OnDestroyed()
    {
        // The event would otherwise hold on to this popup and call Spread on its destroyed cards.
        Screen.Resized -= Spread;
        base.OnDestroyed();
    }

    /// <summary>Side by side, until the best is chosen.</summary>
    void Spread()
    {
        // Stands before the test because the save button has to follow the screen's width after
        // the choice, too.
        mBtnSave.At(Corner.Bottom, Pitch, 110);
        if (!mBtnOk.ActiveSelf)
            return;
        // On a screen 1200 wide Pitch is min(310, 400) = 310 and Aside min(80, 76) = 76, so the
        // cards lie at -234, 76 and 386. At 800 they are 200 and -14, which gives -214, -14 and
        // 186.
        foreach (var (id, card) in m_PhotoViewDict)
            card.Transform.LocalPosition = card.Transform.LocalPosition with { X = Aside + ((int)id - 1) * Pitch };
    }

    /// <summary>It doesn't grow: its cards fall.</summary>
    protected override void ShowPopup() => Play(Appear());

    /// <summary>One thing at a time happens to the cards.</summary>
    void Play(IEnumerator course)
    {
        // An older course could go on moving the same cards or the presenter, as when OK is tapped
        // while HideTalk still waits.
        _course?.Stop();
        _course = Run(course);
    }

    IEnumerator Appear()
    {
        m_MainController!.TouchEnable = false;
        foreach (var (id, card) in m_PhotoViewDict.OrderBy(pair => pair.Key))
        {
            Tween.MoveAxis(card.Object, Axis.Y, Heights[(int)id], 0.8f).With(Ease.OutBack);
            LumoAudio.PlaySound(LumoAudioID.Button_Click_12);
            // The cards start 0.2 s apart; after the last the wait is as long as its fall, so the
            // presenter comes when they lie still.
            yield return Wait.Seconds(id == CoverPhotoID.CS_Cover_03 ? 0.8f : 0.2f);
        }
        m_Character.Come();
        yield return Wait.Seconds(0.8f);
        m_Character.Ask();
        yield return Wait.Seconds(0.4f);
        m_MainController.TouchEnable = true;
        // Touch is on by now, so nobody has to wait these five seconds before choosing.
        yield return HideTalk();
    }

    /// <summary>Whoever has asked makes room.</summary>
    IEnumerator HideTalk()
    {
        yield return Wait.Seconds(5);
        m_Character.FallSilent(0.4f);
        yield return Wait.Seconds(0.4f);
        m_Character.Go(0.5f);
    }

    /// <summary>
    /// The old card is shrunk, unmarked and sent to the low layer while m_SelectedItem still means
    /// it; only then does the new one take its place. A chosen card's own button is disabled, so
    /// the two are different cards.
    /// </summary>
    void OnPhotoClick(CSResultItem card)
    {
        Tween.Scale(m_SelectedItem.Object, Vector3.One, 0.25f).With(Ease.Linear);
        m_SelectedItem.SetSelected(false);
        m_SelectedItem.Transform.SetParent(m_Root_Low.Transform);
        m_SelectedItem = card;
        Tween.Scale(card.Object, new(Large), 0.3f).With(Ease.Linear);
        card.SetSelected(true);
        card.Transform.SetParent(m_Root_High.Transform);
    }

    protected override void OnButtonClickWithButtonName(string buttonName)
    {
        switch (buttonName)
        {
            case Ok: Play(Confirm()); break;
            case Next: CloseBtnClick(); break;
            // Tapped again while issaveImage is set, save falls through to the default case and
            // goes to the base class.
            case Save when !issaveImage: Run(SaveChosen()); break;
            case Retry: Play(Hide(csRetrySingal.Dispatch)); break;
            default: base.OnButtonClickWithButtonName(buttonName); break;
        }
    }

    // ---- kept, once more, or on ----

    /// <summary>It is printed large first. What can't be saved stays here, and she may try again.</summary>
    IEnumerator SaveChosen()
    {
        // Set before the first wait, so that a second tap or the back button already finds it.
        issaveImage = true;
        m_MainController!.TouchEnable = false;
        var id = m_SelectedItem.PhotoID;
        // The signal below is given only a path, so printing has to be over first.
        yield return covershootSceneManager.Print(id);
        m_SavePhotoSingal.Dispatch(covershootSceneManager.GetPhotoPath(id), saved =>
        {
            if (saved)
            {
                Run(PutInAlbum());
                return;
            }
            m_MainController.TouchEnable = true;
            issaveImage = false;
            covershootSceneManager.TakeBack(id);
            Refuse();
        });
    }

    /// <summary>
    /// Takes the cards up in the order of their ids, the presenter leaving with the second, and
    /// calls the action last, when the popup is closed. _leavesForJump is still false, so
    /// ClosePopup doesn't enter the Jump scene.
    /// </summary>
    IEnumerator Hide(Action action)
    {
        m_MainController!.TouchEnable = false;
        mBtnOk.ActiveSelf = mRetryButton.ActiveSelf = false;
        m_Character.FallSilent(0.4f);
        foreach (var (id, card) in m_PhotoViewDict.OrderBy(pair => pair.Key))
        {
            Tween.MoveAxis(card.Object, Axis.Y, Above, 0.8f).With(Ease.OutBack);
            if (id == CoverPhotoID.CS_Cover_02)
                m_Character.Go(0.5f);
            yield return Wait.Seconds(id == CoverPhotoID.CS_Cover_03 ? 0.8f : 0.2f);
        }
        ClosePopup();
        m_MainController.TouchEnable = true;
        action();
    }

    protected override void CloseBtnClick()
    {
        // Ends a Confirm under way, too, before it can bring up more buttons. The flag comes
        // before the base call, so that a ClosePopup which follows from it finds it set.
        _course?.Stop();
        _leavesForJump = true;
        base.CloseBtnClick();
    }

    protected override void ClosePopup()
    {
        base.ClosePopup();
        if (_leavesForJump)
            LumoMainController.EnterScene(LumoSceneID.Jump);
    }

    /// <summary>
    /// Leads on like the next button, whatever moves just now. Only a picture on its way to the album holds it up.
    /// </summary>
    protected override bool OnBackButtonPress()
    {
        if (!issaveImage)
        {
            // The course that CloseBtnClick stops may have turned touch off and would no longer
            // get to turn it on.
            m_MainController!.TouchEnable = true;
            CloseBtnClick();
        }
        return true;
    }
}
