/*
 * Plays a phone call as one coroutine, Call, which its owner runs to the end: the cameras and both
 * figures are set up, the live pictures slide in, the lines are spoken in pairs, the pictures
 * slide out and Clear undoes it all. Talk shows a line and then waits for the shared flag
 * mCanMoveNextText. A tap, the back key and the countdown set that flag, so a line ends the same
 * way whichever comes first. Clear also runs when the view is unregistered, because a call can be
 * cut off halfway.
 */
using SnowTown.Characters.Faces;
using SnowTown.Characters.Motion;
using SnowTown.Characters.Roles;
using SnowTown.Kit;
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Sounds;
using SnowTown.Look;
using SnowTown.Phone.Model;
using SnowTown.Presentation;
using SnowTown.Presentation.BackButton;
using SnowTown.Presentation.Texts;
using SnowTown.Presentation.Widgets;

namespace SnowTown.Phone.Call;

/// <summary>
/// She calls a friend: it rings, both lean into the picture and speak in turn. A tap ends a line, or seven seconds do.
/// </summary>
public sealed class GameContactCallCtrl : GameView, IBackButtonListener
{
    /// <summary>
    /// Aside is the X where the pictures are parked before and after the call, positive for him and
    /// negative for her.
    /// </summary>
    const float Aside = 1200, SlideSeconds = 0.5f, DotSeconds = 0.15f;
    /// <summary>
    /// All in seconds. MostWaiting limits the wait for his clothes, and HisWaySeconds is the time
    /// his own gesture gets before he answers.
    /// </summary>
    const float MostWaiting = 3, TipAfter = 3, EndsAfterTip = 4, HisWaySeconds = 1.1f;

    /// <summary>Both shrink beside another window, so that each face is seen.</summary>
    public static float Size => NarrowFit.ScaleFor(1024);
    /// <summary>
    /// His X during the call; hers is the same with a minus. A Size of 0.5 gives 210 and -210.
    /// </summary>
    static float Shown => 420 * Size;

    /// <summary>
    /// The cut of a live picture that serves as an avatar when there is no avatar texture.
    /// </summary>
    static readonly Rect HerFace = new(0.41f, 0.46f, 0.4f, 0.4f), HisFace = new(0.23f, 0.5f, 0.4f, 0.4f);

    public Label m_CallTitleText = null!;
    public LivePicture m_GirlAvatarImage = null!, m_BoyAvatarImage = null!;
    public List<SceneObject> _dots = [];
    public SceneObject m_Root = null!;
    public LivePicture m_GirlRawImage = null!, m_BoyRawImage = null!;
    public GameContactCallTalkCtrl m_GirlTalkCtrl = null!, m_BoyTalkCtrl = null!;
    public LumoUINormalButton m_GirlTalkBoxBtn = null!, m_BoyTalkBoxBtn = null!, m_MaskBtn = null!;

    /// <summary>Points at a bubble that waits to be tapped; hides again with null.</summary>
    public Action<Transform?> ShowHand = _ => { };

    /// <summary>
    /// Set only while a line is being spoken, so that the countdown points the hand at that bubble
    /// or at none.
    /// </summary>
    GameContactCallTalkCtrl? mCurCallTalkCtrl;
    Routine? CallCountDownCoroutine;
    GameContactCallCamera? mCallCamera;
    BorrowedGirl? _girl;
    LumoRoleEntity? mGirlEntity, mBoyEntity;
    /// <summary>
    /// isCalling is set before the first line and reset after the last; taps count only in between.
    /// mCanMoveNextText ends the current line, and Talk resets it for the next.
    /// </summary>
    bool isCalling, mCanMoveNextText;

    [Inject] public LumoRoleControl roleControl { get; set; } = null!;
    [Inject] public LumoUIButtonClickSignal uiButtonClickSignal { get; set; } = null!;
    [Inject] public IBackButtonService backButtonService { get; set; } = null!;

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(uiButtonClickSignal, OnClick);
    }

    protected override void OnRegister()
    {
        base.OnRegister();
        m_Root.ActiveSelf = false;
        Place(m_GirlRawImage, -Aside);
        Place(m_BoyRawImage, Aside);
    }

    protected override void OnUnRegister()
    {
        // The call may have been cut off in the middle of a line, with the key still listened to
        // and the girl still borrowed.
        UnSubscribeFromBackButtonEvent();
        Clear();
        base.OnUnRegister();
    }

    /// <summary>The caller runs it. Line by line, hers before his; an empty one is left out. The result always comes.</summary>
    public IEnumerator Call(ContactRoleData pBoyData, string[] pGirlTalks, string[] pBoyTalks, bool pShowCallSound,
        Action? pResult)
    {
        // Lines are paired by index, so both arrays need the same length. The check stands before
        // SetUp, so there is nothing to clear when it fails.
        if (pGirlTalks.Length != pBoyTalks.Length)
        {
            Log.Error("worlds unequal");
            pResult?.Invoke();
            yield break;
        }
        yield return SetUp(pBoyData);
        yield return Wait.EndOfFrame;
        if (pShowCallSound)
            yield return Ring();
        yield return Slide(Shown);
        m_CallTitleText.Text = GameLocalization.Get("txt_party_calling");
        isCalling = true;
        SubscribeToBackButtonEvent();
        for (var i = 0; i < pGirlTalks.Length; i++)
        {
            // If hers are Hi and an empty one, and his an empty one and Hello, just two bubbles
            // come: Hi, then Hello.
            if (pGirlTalks[i] != "")
                yield return Talk(m_GirlTalkCtrl, pGirlTalks[i], "", mGirlEntity!, "girl");
            if (pBoyTalks[i] != "")
                yield return Answer(pBoyData.name, pBoyTalks[i]);
        }
        UnSubscribeFromBackButtonEvent();
        isCalling = false;
        // Laugh needs both figures, so it must come before Clear, which drops them.
        Laugh(pBoyData.name);
        yield return Wait.Seconds(0.5f);
        yield return Slide(Aside);
        // Cleared before the result, so that the caller finds the girl given back already.
        Clear();
        pResult?.Invoke();
    }

    IEnumerator SetUp(ContactRoleData boy)
    {
        m_GirlAvatarImage.Texture = CaptureAvatarManager.ReadAvatar("characterAvatarImage");
        m_CallTitleText.Text = GameLocalization.Get("txt_contact_call_calling");
        m_Root.ActiveSelf = true;
        _dots.ForEach(dot => dot.ActiveSelf = false);
        yield return Wait.EndOfFrame;
        Invite(boy.name);
        var patience = Clock.RealNow + MostWaiting;
        // His clothes get three seconds at most; then the call goes on whether they are ready or
        // not.
        yield return Wait.Until(() => mBoyEntity!.Dress.IsReady || Clock.RealNow > patience);
        mBoyEntity!.Animation.SetAnimatorController("ContactBoyCallAnim");
        mBoyEntity.SpeakTo(mCallCamera!.boyCamera);
        TakePhone(mBoyEntity);
    }

    void Invite(ContactRoleName boy)
    {
        // The cameras come first: their textures feed the pictures, and the figures are placed in
        // front of them.
        mCallCamera = LumoLoad.Instantiate<GameContactCallCamera>("ContactRoleCamera")!;
        (m_GirlRawImage.Texture, m_BoyRawImage.Texture) =
            (GameContactCallCamera.Open(mCallCamera.girlCamera), GameContactCallCamera.Open(mCallCamera.boyCamera));
        if (m_GirlAvatarImage.Texture == null)   // none before she has seen the town
            (m_GirlAvatarImage.Texture, m_GirlAvatarImage.Part) = (m_GirlRawImage.Texture, HerFace);
        if (m_BoyAvatarImage.Texture == null)    // no card of his was shown
            (m_BoyAvatarImage.Texture, m_BoyAvatarImage.Part) = (m_BoyRawImage.Texture, HisFace);
        mGirlEntity = roleControl.CurRole!;
        // She is the game's current role and only borrowed; Clear hands her back through this
        // object. The boy is made just for the call.
        _girl = new(mGirlEntity);
        _girl.StandBefore(mCallCamera.girlCamera, new(0.11f, -0.9f, 1.4f), new(8, 180, 0), "ContactGirlCallAnim");
        mGirlEntity.SpeakTo(mCallCamera.girlCamera);
        TakePhone(mGirlEntity);
        mBoyEntity = roleControl.CreateBoy(boy, $"{boy}");
        mBoyEntity.StandBefore(mCallCamera.boyCamera, new(-0.1f, -0.9f, 1.4f), new(8, -180, 0));
    }

    static void TakePhone(LumoRoleEntity who)
    {
        // Each figure gets a phone of its own. If none can be made, the hand stays empty and the
        // call goes on.
        if (LumoLoad.Instantiate("callphone") is { } phone)
            who.Hold(Grip.Phone, phone);
    }

    /// <summary>One light after the other, while it rings at his place.</summary>
    IEnumerator Ring()
    {
        // The index, from 0, picks the tone of each light. A light holds up the call for 0.15
        // seconds, so four of them ring for 0.6.
        foreach (var (i, dot) in _dots.Index())
        {
            dot.ActiveSelf = true;
            dot.Appear();
            LumoAudio.PlaySound("sound_effect/phone_dial".Rising(i));
            yield return Wait.Seconds(DotSeconds);
        }
    }

    IEnumerator Slide(float to)
    {
        // One number moves both, mirrored: 420 brings her to -420 and him to 420, and Aside sends
        // them out. The wait lasts as long as the tweens, so the next step finds them in place.
        Tween.MoveAxis(m_GirlRawImage.Object, Axis.X, -to, SlideSeconds).With(Ease.OutCubic);
        Tween.MoveAxis(m_BoyRawImage.Object, Axis.X, to, SlideSeconds).With(Ease.OutCubic);
        yield return Wait.Seconds(SlideSeconds);
    }

    IEnumerator Talk(GameContactCallTalkCtrl bubble, string line, string name, LumoRoleEntity who, string voice)
    {
        yield return Wait.Seconds(0.2f);
        bubble.Show(line, name);
        mCurCallTalkCtrl = bubble;
        // Reset before the countdown and the speech start. A tap left from the line before would
        // otherwise end this one at once.
        mCanMoveNextText = false;
        StopCallCountDownCoroutine(true);
        // The speech runs beside this routine and can read the flag through the callback. The wait
        // below depends on the flag alone, so a line stays up after its last word until somebody
        // taps or the countdown is over.
        Run(ContactSpeech.Say(bubble.m_TalkContentText, line, who.Animation.animator.Object.Get<AudioSource>(), voice, () =>
            mCanMoveNextText));
        yield return Wait.Until(() => mCanMoveNextText);
        // Without this the countdown of a line that was tapped away would run on and end the next
        // one too soon.
        StopCallCountDownCoroutine(false);
        bubble.Hide();
        ShowHand(null);
        mCurCallTalkCtrl = null;
    }

    /// <summary>First he does what only he does.</summary>
    IEnumerator Answer(ContactRoleName boy, string line)
    {
        // The clip is named after him in lower case: Guide plays phone_way_guide. A tap during
        // this gesture doesn't skip his line, because Talk resets the flag afterwards.
        mBoyEntity!.Animation.Play("phone_way_" + $"{boy}".ToLowerInvariant());
        yield return Wait.Seconds(HisWaySeconds);
        mBoyEntity.Animation.Play("phone_answer");
        yield return Talk(m_BoyTalkCtrl, line, $"{boy}", mBoyEntity, ContactSpeech.VoiceOf(boy));
    }

    /// <summary>Both at the same time, and at the child.</summary>
    void Laugh(ContactRoleName boy)
    {
        foreach (var (who, giggle) in new[] { (mGirlEntity!, "voice/player@salon_smile"),
            (mBoyEntity!, ContactSpeech.GiggleOf(boy, 0)) })
        {
            who.Animation.Play("phone_laugh");
            who.Laugh(giggle);
        }
    }

    public void StopCallCountDownCoroutine(bool pCanStart)
    {
        // The old countdown is stopped first, so no two run at once; with true a fresh one starts
        // from zero.
        CallCountDownCoroutine?.Stop();
        CallCountDownCoroutine = pCanStart ? Run(CountDown()) : null;
    }

    IEnumerator CountDown()
    {
        yield return Wait.Seconds(TipAfter);
        if (mCurCallTalkCtrl != null)
            ShowHand(mCurCallTalkCtrl.tipTrans);
        yield return Wait.Seconds(EndsAfterTip);
        mCanMoveNextText = true;
    }

    void OnClick(LumoUINormalButton button)
    {
        if (isCalling && (button == m_GirlTalkBoxBtn || button == m_BoyTalkBoxBtn || button == m_MaskBtn))
            mCanMoveNextText = true;
    }

    public void SubscribeToBackButtonEvent() => backButtonService.AddListener(this);
    public void UnSubscribeFromBackButtonEvent() => backButtonService.RemoveListener(this);
    public bool HandleBackButtonPress() => OnBackButtonPress();

    /// <summary>The key ends a line, too.</summary>
    public bool OnBackButtonPress()
    {
        // While touch is off the key counts as handled, but the line goes on.
        if (LumoMainController.Instance is { TouchEnable: false })
            return true;
        // False says that there was no line to end: none are being spoken, or the flag is set
        // already.
        if (!isCalling || mCanMoveNextText)
            return false;
        return mCanMoveNextText = true;
    }

    /// <summary>She is back where she was, and nothing of the call is left.</summary>
    public void Clear()
    {
        // She outlives the call, so her phone and her laughter must be ended here, while the field
        // still holds her. He stands under his camera and goes with it.
        if (mGirlEntity.Exists())
        {
            mGirlEntity.LetGo()?.Destroy();
            mGirlEntity.StopLaughing();
        }
        _girl?.GiveBack();
        (_girl, mGirlEntity, mBoyEntity) = (null, null, null);
        (m_GirlRawImage.Texture, m_BoyRawImage.Texture) = (null, null);
        _dots.ForEach(dot => dot.ActiveSelf = false);
        mCallCamera?.Object.Destroy();
        mCallCamera = null;
    }

    /// <summary>
    /// Changes X only, so height and depth stay as they were laid out.
    /// </summary>
    static void Place(SceneComponent part, float x) => part.Transform.LocalPosition = part.Transform.LocalPosition with { X = x };

    /// <summary>
    /// The name is the one TakePhone asks for. If the prop isn't among the resources, the root
    /// stays empty.
    /// </summary>
    [Template("callphone")]
    static void Phone(SceneObject root) => Resources.Get<ObjectTemplate>("Props/Phone")?.Create(root.Transform);
}
