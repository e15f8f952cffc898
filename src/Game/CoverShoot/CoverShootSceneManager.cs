/*
 * Leads through the visit: start popup, three photos, result popup, and then a retry or the end.
 * Closing the start popup shows slots, finder and trigger; the trigger runs PhotoShot, which hides
 * her behind white, lets the next CoverShootPhotoView take its picture and moves on to the next
 * place. m_CurShootView is the view that was used last, and GetNextShootView counts on from it.
 * Signals tie in the rest: the end of a print lifts the white, a save takes over a photo's file,
 * and a retry clears the slots. Files that nobody took over are deleted in PlayEnd.
 */
using System.IO;
using SnowTown.CoverShoot.Photos;
using SnowTown.CoverShoot.Popups;
using SnowTown.Kit;
using SnowTown.Kit.Album;
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Sounds;
using SnowTown.Presentation.Modals;
using SnowTown.Shell;

namespace SnowTown.CoverShoot;

/// <summary>She chooses a cover, poses for three photos, and the best one is printed.</summary>
public sealed partial class CoverShootSceneManager : GameGenericSceneBase
{
    const string Popup_Start = "cover_start", Popup_Result = "cover_result", Popup_Editor = "TakePhotoPopup",
        TakePhoto = "takePhoto";

    const float LampSeconds = 0.25f, FlashSeconds = 0.1f;

    /// <summary>
    /// Filled in OnStart. Its count is the length of a round, so it needs a view for each id.
    /// </summary>
    readonly Dictionary<CoverPhotoID, CoverShootPhotoView> m_ShotViewDict = [];
    readonly CoverShootAnimData _poses = new();
    /// <summary>
    /// Null until the first photo; a retry doesn't reset it.
    /// </summary>
    CoverShootPhotoView? m_CurShootView;
    CoverShootCameraControl m_CameraControl = null!;
    bool isFirstPopOpen;
    /// <summary>
    /// The path last taken over by a save, kept so that TakeBack can return it.
    /// </summary>
    string m_SavePath = "";

    [Inject] public SaveImageSignal m_SavePhotoSingal { get; set; } = null!;
    [Inject] public CSRetrySingal csRetrySingal { get; set; } = null!;
    [Inject] public CSCoverShowSingal m_CoverShowSingal { get; set; } = null!;

    public Picture m_Camera_White { get; set; } = null!;
    public SceneObject m_CameraEffect { get; set; } = null!;
    public SceneObject m_ShotButton { get; set; } = null!;

    /// <summary>The places for them.</summary>
    public SceneObject Photos { get; set; } = null!;

    /// <summary>The lit sides of the soft boxes.</summary>
    public SceneObject[] Lamps { get; set; } = [];
    public CSCoverControl Covers { get; set; } = null!;
    internal Photographer Eye { get; set; } = null!;

    /// <summary>
    /// The trigger is offered only while it is shown and the base class has nothing to offer.
    /// </summary>
    protected override SceneObject? WayOn => base.WayOn ?? (m_ShotButton.Active ? m_ShotButton : null);

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(m_SavePhotoSingal, SetSavePath);
        Listen(csRetrySingal, RetryGame);
        Listen(m_CoverShowSingal, FadeFlash);
    }

    // ---- she comes in ----

    protected override void OnStart()
    {
        base.OnStart();
        m_CameraControl = Object.Get<CoverShootCameraControl>(Search.Below | Search.Inactive)!;
        // The slots are still hidden at this time: without Search.Inactive the dictionary would
        // stay empty.
        foreach (var view in Object.GetAll<CoverShootPhotoView>(Search.Below | Search.Inactive))
            m_ShotViewDict[view.PhotoID] = view;
        m_ShotViewDict[CoverPhotoID.CS_Cover_01].SetSelectedEnable(true);
        // Runs beside the rest, so Previews is null for a while; who shows them has to wait.
        Run(TakePreviews());
        App.Guard(DeleteLeftovers, "Tidying up after a power cut");
    }

    /// <summary>Photos of a visit that was broken off, also one that was on its way to the album.</summary>
    static void DeleteLeftovers()
    {
        // Every PNG in this folder goes, so this must run before the visit writes its first photo.
        foreach (var photo in Directory.GetFiles(Files.Temporary, "*.png"))
            File.Delete(photo);
    }

    protected override void initCharacter()
    {
        base.initCharacter();
        CurRole.Animation.SetAnimationData(_poses);
        CurRole.Animation.SetAutoSwithEnable(true);
        CurRole.Object.ActiveSelf = true;
        CurRole.Animation.SetAnimatorController("coverShootAim_animator");
        CurRole.Animation.Play("du_standby1");
    }

    protected override void OnLoadingFinished()
    {
        base.OnLoadingFinished();
        // Lamps and start popup belong to the first call; a later one ends here.
        if (isFirstPopOpen)
            return;
        isFirstPopOpen = true;
        // Not waited for: the popup opens while the lamps go on after 0.25, 0.5 and 0.75 seconds.
        Run(SwitchLampsOn());
        LumoMainController.ShowPopup(Popup_Start);
    }

    IEnumerator SwitchLampsOn()
    {
        foreach (var lamp in Lamps)
        {
            yield return Wait.Seconds(LampSeconds);
            lamp.ActiveSelf = true;
            LumoAudio.PlaySound("sound_effect/light_box");
        }
    }

    /// <summary>The design is chosen: now she can be photographed.</summary>
    protected override void OnPopupClose(string key)
    {
        base.OnPopupClose(key);
        // Also the way back in after a retry, which opens the same popup again.
        if (key != CoverShootStartPopup.Key)
            return;
        Photos.ActiveSelf = true;
        ShowFinder(true);
    }

    void ShowFinder(bool show) => m_CameraEffect.ActiveSelf = m_ShotButton.ActiveSelf = show;

    // ---- the photos ----

    /// <summary>Buttons of popups are theirs.</summary>
    protected override void OnButtonClickWithButtonId(LumoUINormalButton button, LumoUIButtonID buttonID)
    {
        if (button.Object.Get<AppModalView>(Search.Above) == null)
            base.OnButtonClickWithButtonId(button, buttonID);
    }

    protected override void OnButtonClickWithButtonName(LumoUINormalButton button, string? pButtonName)
    {
        if (pButtonName == TakePhoto)
            Run(PhotoShot());
        else
            base.OnButtonClickWithButtonName(button, pButtonName);
    }

    IEnumerator PhotoShot()
    {
        m_CameraEffect.ActiveSelf = false;
        // Stays off until the last line, or a second click could start another shot during this
        // one. DelayMove leaves it off as well.
        m_MainController.TouchEnable = false;
        LumoAudio.PlaySound("sound_effect/camera_click");
        Tween.Fade(m_Camera_White.Object, 1, FlashSeconds);
        // The white must be full before HoldPose, which may make her jump into another pose.
        yield return Wait.Seconds(FlashSeconds);
        yield return HoldPose();
        // Set before TakeShoot, because FadeFlash reads it when the print is done.
        m_CurShootView = GetNextShootView();
        yield return m_CurShootView.TakeShoot();
        // TakeShoot ends when the photo lies in its slot, so there is nothing left to follow.
        Watch(null);
        CurRole.Animation.Play("photo_clap");
        m_CameraEffect.ActiveSelf = true;
        if (m_CurShootView.PhotoID == CoverPhotoID.CS_Cover_03)
        {
            ShowFinder(false);
            Tween.MoveAxis(Photos, Axis.Y, Screen.Height, 0.4f).With(Ease.InBack);   // they come down again as cards
            LumoMainController.ShowPopup(Popup_Result);
        }
        else
        {
            // The ids start at 0, so after CS_Cover_01 she is moved to place 1, the second one.
            MoveIn((int)m_CurShootView.PhotoID + 1);
            GetNextShootView().SetSelectedEnable(true);
        }
        m_MainController.TouchEnable = true;
    }

    /// <summary>The white hides how she and the design become one picture.</summary>
    void FadeFlash(bool isPrinting)
    {
        // The signal comes twice for each photo. The first, with true, changes nothing: the white
        // is already there and has to stay.
        if (isPrinting)
            return;
        Tween.Fade(m_Camera_White.Object, 0, FlashSeconds);
        Watch(m_CurShootView!.Paper);
    }

    void MoveIn(int place)
    {
        // Poses, camera and cover use the same index, 0 to 2, and must change together.
        _poses.Deal(place);
        m_CameraControl.MoveIn(place);
        Covers.Fit(place);
    }

    /// <summary>
    /// Null gives CS_Cover_01. After the first photo (0 + 1) % 3 gives CS_Cover_02, after the third
    /// (2 + 1) % 3 gives CS_Cover_01 again, which is why a retry needs no reset.
    /// </summary>
    CoverShootPhotoView GetNextShootView() =>
        m_ShotViewDict[m_CurShootView == null
            ? CoverPhotoID.CS_Cover_01
            : (CoverPhotoID)(((int)m_CurShootView.PhotoID + 1) % m_ShotViewDict.Count)];

    /// <summary>
    /// Empty before the photo is taken and after a save has taken over its file.
    /// </summary>
    public string GetPhotoPath(CoverPhotoID id) => m_ShotViewDict[id].SavePath;
    public Sprite? GetPhotoSprite(CoverPhotoID id) => m_ShotViewDict[id].Photo.Sprite;

    /// <summary>What the editor shows.</summary>
    public Sprite? LastPhoto => m_CurShootView?.Photo.Sprite;

    /// <summary>For paper. Its path is that of the photo from then on.</summary>
    public IEnumerator Print(CoverPhotoID id) => m_ShotViewDict[id].PrintLarge();

    /// <summary>Who saves a picture owns its file.</summary>
    void SetSavePath(string path, Action<bool> callback)
    {
        m_SavePath = path;
        // With an empty path the view can't delete the file any more, neither at the next shoot
        // nor in PlayEnd.
        foreach (var view in m_ShotViewDict.Values.Where(view => view.SavePath == path))
            view.SavePath = "";
    }

    /// <summary>It couldn't be saved: the photo has its file again.</summary>
    public void TakeBack(CoverPhotoID id) => m_ShotViewDict[id].SavePath = m_SavePath;

    // ---- once more, or the end ----

    void RetryGame()
    {
        Photos.ActiveSelf = false;
        // Takes back the slide off the screen with which the last round ended.
        Photos.Transform.LocalPosition = default;
        LumoMainController.ShowPopup(Popup_Start);
        MoveIn(0);
        foreach (var view in m_ShotViewDict.Values)
        {
            // Only hides the photo. Its texture and file stay until the next shoot replaces them.
            view.ClearImage();
            view.SetSelectedEnable(false);
        }
    }

    protected override void PlayEnd()
    {
        base.PlayEnd();
        // She outlives this scene, so her gaze must not hang on to an object of it.
        ForgetWatched();
        DeleteTempFile();
        m_MainController.popManager.CloseAllModals();
    }

    protected override void OnDestroyed()
    {
        // These textures belong to the scene. If they were never finished, the list is empty and
        // nothing happens.
        foreach (var preview in Previews?.Value ?? [])
            preview.Destroy();
        base.OnDestroyed();
    }

    void DeleteTempFile()
    {
        foreach (var view in m_ShotViewDict.Values)
            view.DeleteFile();
    }

    protected override void OnFrame()
    {
        // The watched paper flies, so the point she looks at is placed anew in each frame.
        FollowWatched();
        if (App.IsDeveloper && Keys.IsDown(Key.O) && !LumoMainController.isPopupShowing)
            LumoMainController.ShowPopup(Popup_Editor);
    }
}
