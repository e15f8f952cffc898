/*
 * Runs the make-up scene by passing signals and painting events on to the sitter, the view, the
 * guide, the tool sound and the effects. Taking a tool turns and zooms the view and starts the
 * guide, strokes arrive through OnPainted, and OnPaintEnd stops guide and sound again. A finished
 * item goes through OnFinished, which pays for it before any reward is shown. The face areas come
 * from the head of the current girl, so initCharacter must have run before anything asks for them.
 */
using SnowTown.Characters.Looks;
using SnowTown.Characters.Motion;
using SnowTown.Characters.Painting;
using SnowTown.Characters.Roles;
using SnowTown.Kit;
using SnowTown.Records;
using SnowTown.Shell.Stars;
using SnowTown.Styling;

namespace SnowTown.MakeUp;

/// <summary>Her face is all that is seen. She is painted, and looks what became of her.</summary>
public sealed class GameMakeupSceneManager : StylingSceneManager
{
    const float WelcomeAfter = 0.3f;
    const float AwayFromHer = 90;   // degrees: the back of her head
    const string ShowsBothCheeks = "face_happylook";

    [Inject] public MakeupCategoryClickSignal categoryClickSignal { get; set; } = null!;
    [Inject] public MakeupItemDragStartSignal itemDragStartSignal { get; set; } = null!;
    [Inject] public LumoMakeupPaintSignal paintSignal { get; set; } = null!;
    [Inject] public LumoMakeupPaintEndSignal paintEndSignal { get; set; } = null!;
    [Inject] public FinishedStarBeginSignal starBeginSignal { get; set; } = null!;

    public MakeupSitter Sitter { get; set; } = null!;
    public MakeupView View { get; set; } = null!;
    public MakeupGuideControl m_Controller { get; set; } = null!;
    public MakeupGestureManager Gestures { get; set; } = null!;
    public MakeupEffectControl m_EffectControl { get; set; } = null!;
    public FaceAreas Areas { get; private set; } = null!;

    /// <summary>
    /// The base class has first say; otherwise another kind is offered only once no untried tool is
    /// in sight, because AnotherKind is null until then.
    /// </summary>
    protected override SceneObject? WayOn => base.WayOn ?? List.AnotherKind;

    ToolSound Tool => Object.Get<ToolSound>()!;
    GameMakeupUIControl List => Object.Get<GameMakeupUIControl>()!;
    MakeupNewControl m_MakeupControl => Object.Get<MakeupNewControl>()!;

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(categoryClickSignal, _ => View.ShowFace(zoomIn: false));
        Listen(itemDragStartSignal, OnItemDragStart);
        // The method is bound to the Sitter of this moment, so Sitter must be assigned before
        // listeners are added; a later replacement would not be called.
        Listen(paintSignal, Sitter.LookAt);
        Listen(paintEndSignal, OnPaintEnd);
        Listen(starBeginSignal, () => View.ShowFace(zoomIn: false));
        m_MakeupControl.Painted += OnPainted;
        m_MakeupControl.Finished += OnFinished;
    }

    protected override void initCharacter()
    {
        base.initCharacter();
        // Sitter and view get the girl before anything below uses them, starting with the sitter's
        // animation data on the next line.
        Sitter.Girl = View.Girl = CurRole;
        ShowHer("Makeup_animator_old", Sitter.CurAnimData);
        CurRole.Appearance.PrepareForMakeup();
        CurRole.SetFaceFree(true);
        m_MakeupControl.Init(CurRole.Body);
        Areas = new(PaintSurface.Of(CurRole.Body.GetRenderer(LumoRoleRendererID.Head)!));
        // Comes last because making the wheel's items hands the chosen category to the painting
        // control, which is initialised with her body above.
        List.InitCategory();
    }

    protected override void PlayStart()
    {
        base.PlayStart();
        Run(Welcome());
    }

    IEnumerator Welcome()
    {
        List.ShowBar();
        yield return Wait.Seconds(WelcomeAfter);
        CurRole.Animation.Play(new QWAnimationData("face_hi", "voice/player@face_hi", WrapMode.Once));
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (App.IsDeveloper && Keys.Pressed(Key.Space))
            LumoMainController.ShowPopup(MakeupDragPopup.Template);
    }

    protected override void PlayEnd()
    {
        base.PlayEnd();
        m_MakeupControl.Clear();
        // Takes back the SetFaceFree(true) of initCharacter, so that the setting doesn't outlast
        // the scene.
        CurRole.SetFaceFree(false);
        Sitter.GetUp();
    }

    // ---- a tool is taken, touches her, and goes ----

    void OnItemDragStart(MakeupItemButton button)
    {
        var item = button.MakeupItemData;
        // Only paintings from index 4 on get the 90 degrees: painting 3 gives 0.1, painting 4
        // gives 90, and a lipstick gives 0.1 whatever its index.
        View.FaceToCamera(item is { Category: LumoMakeupCategory.Painting, m_Index: > 3 } ? AwayFromHer : 0.1f);
        View.ZoomCameraToCharacter(true);
        Sitter.PlayCharacterAnimation(item.Category, true);
        m_Controller.PlayPosGuide(item.Category, item.m_Index);
        Tool.Begin(item.Category);
    }

    void OnPainted(Vector2 screen, bool isNew)
    {
        // The first touch ends just the finger; the guide's full Stop waits for OnPaintEnd.
        m_Controller.StopFinger();
        Tool.Touch(screen);
        Sitter.Enjoy();
        if (isNew)
            m_EffectControl.Glint(screen);
    }

    void OnPaintEnd(LumoMakeupCategory category)
    {
        Sitter.PlayCharacterAnimation(category, false);
        StopGuide();
        Tool.End();
        Sitter.Release();
    }

    void OnFinished(LumoMakeupItemData item)
    {
        var isEasy = item.Category is LumoMakeupCategory.Eyeshadow or LumoMakeupCategory.Eyeline or LumoMakeupCategory.Lipstick;
        // Recorded before the payment, so it holds even when PayForNew returns false and the
        // method ends without effect, invitation or answer.
        GameCenterData.Instance.SetMakeUpAchievements(item.Id);
        if (!PayForNew(item.Id, isEasy && recordStateModel.MakeupComplete))
            return;
        m_EffectControl.Play(item.Category, Areas.Of(item.Category, item.m_Index));
        List.InviteToPaintings();
        // Read after PayForNew. With a star the view goes back to the whole face, and the answer
        // below gets the look for both cheeks, as it does for every painting.
        if (HasEarnedStar)
            View.ShowFace(zoomIn: false);
        Sitter.Answer(item.Category, HasEarnedStar || item.Category == LumoMakeupCategory.Painting ? ShowsBothCheeks : null);
    }

    // ---- for the tool that wipes off ----

    /// <summary>The place where it belongs blinks.</summary>
    public void CameraCharacter(bool zoomIn, LumoMakeupCategory category)
    {
        View.ShowFace(zoomIn);
        m_Controller.PlayPosGuide(category, -1);
        // Index -1 selects the area by category alone, so paintings use the whole face instead of
        // its upper or lower half.
        Gestures.Begin(Areas.Of(category, -1));
    }

    public void StopGuide()
    {
        m_Controller.Stop();
        Gestures.Stop();
    }
}
