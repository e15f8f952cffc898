using SnowTown.Characters.Looks;
using SnowTown.Characters.Motion;
using SnowTown.Characters.Painting;
using SnowTown.Characters.Roles;
using SnowTown.Look;
using SnowTown.Presentation.Sounds;
using SnowTown.Shell.Records;
using SnowTown.Shell.Stars;
using SnowTown.Styling;

namespace SnowTown.MakeUp;

/// <summary>Her face is all that is seen. She holds still for the brush, follows it with her eyes, and then looks what became of her.</summary>
public sealed class GameMakeupSceneManager : StylingSceneManager
{
    const float TurnSecondsPerCircle = 1, SecondsPerStep = 4;
    const float WelcomeAfter = 0.3f;
    const float AwayFromHer = 90;   // degrees: the back of her head
    const float GlintEvery = 0.07f, GlintSpread = 30, GlintSize = 40, CleanRing = 62;
    const float TipBeforeCamera = 0.9f;   // metres
    const float BetweenEyes = 40;   // units of the screen
    const float Quiet = 0.4f, HushSeconds = 0.5f;   // of the music

    public static readonly CameraPose
        m_CameraNearPos = new(new(-0.0455f, 1.08f, 0.432f), new(0, 180, 0)),
        m_CameraFarPos = FaceStage.Far;

    const string ShowsBothCheeks = "face_happylook";

    readonly MakeupAnimationData CurAnimData = new();
    readonly Transform _seen = new SceneObject("Tip").Transform;
    float _nextGlint;

    /// <summary>The mascara is at that eye, and she looks away from it.</summary>
    bool OnRightSide;

    [Inject] public MakeupCategoryClickSignal categoryClickSignal { get; set; } = null!;
    [Inject] public MakeupItemDragStartSignal itemDragStartSignal { get; set; } = null!;
    [Inject] public LumoMakeupPaintSignal paintSignal { get; set; } = null!;
    [Inject] public LumoMakeupPaintEndSignal paintEndSignal { get; set; } = null!;
    [Inject] public FinishedStarBeginSignal starBeginSignal { get; set; } = null!;

    public GameDressCameraControl m_CameraControl { get; set; } = null!;
    public MakeupGuideControl m_Controller { get; set; } = null!;
    public MakeupGestureManager Gestures { get; set; } = null!;
    public MakeupEffectControl m_EffectControl { get; set; } = null!;
    public FaceAreas Areas { get; private set; } = null!;

    /// <summary>On which glints appear.</summary>
    public SceneObject Sheet { get; set; } = null!;

    protected override SceneObject? WayOn => base.WayOn ?? Object.Get<GameMakeupUIControl>()!.AnotherKind;

    ToolSound Tool => Object.Get<ToolSound>()!;
    LivingFigure Life => CurRole.Animation.Object.Get<LivingFigure>()!;
    MakeupNewControl m_MakeupControl => Object.Get<MakeupNewControl>()!;
    static AudioGroup Music => SoundManagerPlayer.SetAudioGroup(SoundLayer.Music);

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(categoryClickSignal, _ => ShowFace(zoomIn: false));
        Listen(itemDragStartSignal, OnItemDragStart);
        Listen(paintSignal, OnPaint);
        Listen(paintEndSignal, OnPaintEnd);
        Listen(starBeginSignal, () => ShowFace(zoomIn: false));
        m_MakeupControl.Painted += OnPainted;
        m_MakeupControl.Finished += OnFinished;
    }

    // ---- she comes in ----

    protected override void initCharacter()
    {
        base.initCharacter();
        ShowHer("Makeup_animator_old", CurAnimData);
        CurRole.Appearance.PrepareForMakeup();
        CurRole.SetFaceFree(true);
        m_MakeupControl.Init(CurRole.Body);
        Areas = new(PaintSurface.Of(CurRole.Body.GetRenderer(LumoRoleRendererID.Head)!));
        Object.Get<GameMakeupUIControl>()!.InitCategory();
    }

    protected override void PlayStart()
    {
        base.PlayStart();
        Run(Welcome());
    }

    IEnumerator Welcome()
    {
        Object.Get<GameMakeupUIControl>()!.ShowBar();
        yield return Wait.Seconds(WelcomeAfter);
        CurRole.Animation.Play(new QWAnimationData("face_hi", "voice/player@face_hi", WrapMode.Once));
    }

    protected override void PlayEnd()
    {
        base.PlayEnd();
        m_MakeupControl.Clear();
        CurRole.SetFaceFree(false);
        Release();   // she may leave with a brush before her eyes
        Tween.Cancel(Object);
        Music.Volume = 1;
    }

    void Release() => (Life.LookAt, Life.IsPleased) = (null, false);

    // ---- what is looked at ----

    /// <summary>Her face, from near or from a little farther away.</summary>
    void ShowFace(bool zoomIn)
    {
        MakeCharacterFaceToCamera();
        ZoomCameraToCharacter(zoomIn);
    }

    public void MakeCharacterFaceToCamera() => FaceToCamera(0.1f);

    /// <summary>She turns when she looks away by more than so many degrees.</summary>
    void FaceToCamera(float most)
    {
        var way = Camera.Main!.Transform.Position - CurRole.Transform.Position;
        var yaw = float.RadiansToDegrees(MathF.Atan2(way.X, way.Z));
        var off = MathF.Abs(MathF.IEEERemainder(yaw - CurRole.Transform.Angles.Y, 360));
        if (off <= most)
            return;
        Tween.Cancel(CurRole.Object);
        Tween.Turn(CurRole.Object, new(0, yaw, 0), off / 360 * TurnSecondsPerCircle, world: true).With(Ease.OutQuad);
    }

    public void ZoomCameraToCharacter(bool zoomIn)
    {
        m_EffectControl.SetCameraState(zoomIn ? MakeupEffectState.Near : MakeupEffectState.Far);
        var to = zoomIn ? m_CameraNearPos : m_CameraFarPos;
        m_CameraControl.MoveCamera(to, Vector3.Distance(m_CameraControl.Transform.LocalPosition, to.Position) * SecondsPerStep);
    }

    /// <summary>For the tool that wipes off; the place where it belongs blinks.</summary>
    public void CameraCharacter(bool zoomIn, LumoMakeupCategory category)
    {
        ShowFace(zoomIn);
        m_Controller.PlayPosGuide(category, -1);
        Gestures.Begin(Areas.Of(category, -1));
    }

    public void StopGuide()
    {
        m_Controller.Stop();
        Gestures.Stop();
    }

    // ---- she is painted ----

    void OnItemDragStart(MakeupItemButton button)
    {
        var item = button.MakeupItemData;
        FaceToCamera(item is { Category: LumoMakeupCategory.Painting, m_Index: > 3 } ? AwayFromHer : 0.1f);
        ZoomCameraToCharacter(true);
        PlayCharacterAnimation(item.Category, true);
        m_Controller.PlayPosGuide(item.Category, item.m_Index);
        Tool.Begin(item.Category);
    }

    /// <summary>A glint now and then where colour is new.</summary>
    void OnPainted(Vector2 screen, bool isNew)
    {
        m_Controller.StopFinger();
        Tool.Touch(screen);
        Life.IsPleased = true;
        if (!isNew || Clock.Now < _nextGlint)
            return;
        _nextGlint = Clock.Now + GlintEvery;
        var place = Interface.PointOn(Sheet.Transform, screen);
        Ui.Sparkle(Sheet, place.X + Chance.Shared.Next(-GlintSpread, GlintSpread), place.Y + Chance.Shared.Next(-GlintSpread, GlintSpread), GlintSize);
    }

    /// <summary>Something was wiped off there.</summary>
    public void Glitter(Vector3 place) => Ui.Glitter(Sheet, CleanRing, 6, GlintSize, Interface.SeenOn(Sheet.Transform, place));

    /// <summary>Her eyes follow the tip.</summary>
    void OnPaint(Vector2 screen, LumoMakeupCategory category)
    {
        _seen.Position = Camera.Main!.ToWorld(screen, TipBeforeCamera);
        Life.LookAt = _seen;
        if (category == LumoMakeupCategory.Eyelash)
            LookAwayFrom(screen);
    }

    /// <summary>Whichever eye the mascara comes to. Between them is no man's land.</summary>
    void LookAwayFrom(Vector2 screen)
    {
        var nose = Camera.Main!.ToScreen(CurRole.Body.GetBone(LumoRoleBoneID.Head)!.Position).X;
        var isRight = screen.X - nose > (OnRightSide ? -BetweenEyes : BetweenEyes);
        if (isRight == OnRightSide)
            return;
        OnRightSide = isRight;
        var clip = isRight ? "face_eyeblack_right" : "face_eyeblack_left";
        CurRole.Animation.PlayList([new(clip, "", WrapMode.Once), new($"{clip}_loop", "", WrapMode.Loop)]);
    }

    void OnPaintEnd(LumoMakeupCategory category)
    {
        PlayCharacterAnimation(category, false);
        StopGuide();
        Tool.End();
        OnRightSide = false;
        Release();
    }

    /// <summary>She answers at once; with closed eyes she must open them first.</summary>
    void OnFinished(LumoMakeupItemData item)
    {
        var isEasy = item.Category is LumoMakeupCategory.Eyeshadow or LumoMakeupCategory.Eyeline or LumoMakeupCategory.Lipstick;
        GameCenterData.Instance.SetMakeUpAchievements($"{item.Category}_{item.m_Index}");
        if (!PayForNew($"{item.Category}_{item.m_Index}", isEasy && recordStateModel.MakeupComplete))
            return;
        m_EffectControl.Play(item.Category, Areas.Of(item.Category, item.m_Index));
        Object.Get<GameMakeupUIControl>()!.InviteToPaintings();
        CurAnimData.AnswerNow(HasEarnedStar || item.Category == LumoMakeupCategory.Painting ? ShowsBothCheeks : null);
        if (HasEarnedStar)
            ShowFace(zoomIn: false);
        if (!ClosesEyes(item.Category))
            CurRole.Animation.SwitchAnimation();
    }

    /// <summary>What she does while a tool is on her face, and when it is gone.</summary>
    public void PlayCharacterAnimation(LumoMakeupCategory category, bool onStart)
    {
        CurAnimData.SetEnableSwitch(!onStart);
        if (ClosesEyes(category))
        {
            Hush(onStart);
            CurRole.Animation.SetAutoSwithEnable(!onStart);
            CurRole.Animation.Play(onStart ? "face_close_eye" : "face_open_eye");
        }
        else if (onStart || category == LumoMakeupCategory.Eyelash)
            CurRole.Animation.SwitchAnimation();
    }

    /// <summary>She has shut her eyes and trusts the player; then: look!</summary>
    void Hush(bool isQuiet) => Tween.Value(Object, Music.Volume, isQuiet ? Quiet : 1, HushSeconds, volume => Music.Volume = volume);

    static bool ClosesEyes(LumoMakeupCategory category) => category is LumoMakeupCategory.Eyeline or LumoMakeupCategory.Eyeshadow;
}
