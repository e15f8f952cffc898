using SnowTown.Kit;
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Sounds;
using SnowTown.Party.Dancers;
using SnowTown.Party.Hall;
using SnowTown.Phone.Popup;
using SnowTown.Presentation.Modals;
using SnowTown.Shell;
using SnowTown.Shell.Pausing;

namespace SnowTown.Party;

/// <summary>The order of the evening: she calls a friend, they dance until the star is won, he says thanks.</summary>
public sealed class PartySceneManager : GameGenericSceneBase
{
    const float BehindPhone = 0.5f;   // how loud the music is
    const float DrumsLead = 1.2f;     // seconds before the first beat
    const string Drums = "sound_effect/party_fill";

    public SceneObject countDown = null!;
    public DanceCharacterController characterController = null!;
    public DanceFloor Floor = null!;
    public PartySong Song = null!;

    /// <summary>The hall behind the phone.</summary>
    public DimHall Behind = null!;

    /// <summary>Who leaves the window for a while finds the game paused.</summary>
    public bool IsShowPause;
    public Vector3 recordPos, recordRotate;
    public Transform? originParent;

    bool _hasBegun;

    [Inject] public DanceData danceData { get; set; } = null!;
    [Inject] public LumoSceneInitFinishSignal initFinishSignal { get; set; } = null!;

    /// <summary>The phone shows by itself whom to call, and nobody is led away from it.</summary>
    protected override SceneObject? WayOutOfPages => null;

    protected override void AddListeners()
    {
        base.AddListeners();
        PausePopup.OnPopupOpen += StopAll;
        PausePopup.OnPopupClose += PlayBgMusic;
    }

    protected override void RemoveListeners()
    {
        base.RemoveListeners();
        PausePopup.OnPopupOpen -= StopAll;
        PausePopup.OnPopupClose -= PlayBgMusic;
    }

    // ---- before the dance ----

    protected override void initCharacter()
    {
        base.initCharacter();
        (recordPos, recordRotate, originParent) =
            (CurRole.Transform.LocalPosition, CurRole.Transform.LocalAngles, CurRole.Transform.Parent);
        characterController.GuestsCame = () => initFinishSignal.Dispatch(true);
        characterController.Finished = SayThanks;
        characterController.CreateNPC();
        ContactFaces.Get();
    }

    protected override void OnLoadingFinished()
    {
        base.OnLoadingFinished();
        LumoAudio.SetVolume(LumoAudio.GetAudioName(LumoAudioID.bgm_party_music), BehindPhone);
        OpenPhone(isTwo: false);
        Run(WatchWindow());
    }

    IEnumerator WatchWindow()
    {
        yield return Wait.EndOfFrame;
        IsShowPause = true;
    }

    void OpenPhone(bool isTwo)
    {
        Behind.IsDim = true;
        if (LumoMainController.ShowPopup<GameContactPopup>("GameContactPopup", IModalMaskType.NonMasked) is { } phone)
            (phone.isTwo, phone.Dance) = (isTwo, Game);
    }

    // ---- the dance ----

    /// <summary>A friend has said yes. One dance a visit.</summary>
    public void Game()
    {
        if (_hasBegun)
            return;
        _hasBegun = true;
        Behind.IsDim = false;
        Run(Begin());
    }

    IEnumerator Begin()
    {
        characterController.Init();
        LumoAudio.StopBgMusic();
        countDown.ActiveSelf = true;
        var seconds = countDown.Get<DanceCountDownView>()!.totalTime;
        yield return Wait.Seconds(seconds - DrumsLead);
        LumoAudio.PlaySound(Drums);
        yield return Wait.Seconds(DrumsLead);
        Song.Begin();
        Floor.Spot = null;
        danceData.danceStartGameSignal.Dispatch();
        danceData.isCanCreateGymBtn = true;
        characterController.StartPlayCharaterAnimation();
    }

    /// <summary>He comes to the front for it, so he can't stand behind himself. She has waved enough, and listens.</summary>
    void SayThanks()
    {
        characterController.boy!.Object.ActiveSelf = false;
        CurRole.Animation.CleanAnimatorController();
        characterController.Eye.Play(PartyView.Listening);
        OpenPhone(isTwo: true);
    }

    // ---- pause ----

    public void StopAll() => LumoAudio.PauseBgMusic(true);

    public void PlayBgMusic(bool switchScene) => LumoAudio.PauseBgMusic(false);

    protected override void OnButtonClickWithButtonName(LumoUINormalButton button, string? pButtonName)
    {
        if (pButtonName == "PauseButton")
            PausePopup.CreatePapupPopup();
        else
            base.OnButtonClickWithButtonName(button, pButtonName);
    }

    protected override void OnBackButtonClick()
    {
        if (!LumoMainController.isPopupShowing)
            PausePopup.CreatePapupPopup();
    }

    protected override void Pause(bool isPause)
    {
        if (isPause && IsShowPause)
            PausePopup.CreatePapupPopup();
    }

    // ---- she goes on as she came ----

    protected override void cleanCharacter()
    {
        CurRole.Transform.SetParent(originParent);
        (CurRole.Transform.LocalPosition, CurRole.Transform.LocalAngles) = (recordPos, recordRotate);
        base.cleanCharacter();
    }
}
