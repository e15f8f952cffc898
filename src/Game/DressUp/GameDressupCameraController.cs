using SnowTown.Kit;
using SnowTown.Presentation;
using SnowTown.Shell.Stars;
using SnowTown.Shell.Styling;

namespace SnowTown.DressUp;

/// <summary>Small things are looked at from near; for her star she is seen from head to foot.</summary>
public sealed class GameDressupCameraController : GameView
{
    const float EntranceSeconds = 2, FlySeconds = 1, StarSeconds = 0.4f;

    static readonly CameraPose Head = new(new(-0.14f, 1.349f, 1.313f), new(3.64f, 172, 0.84f));
    static readonly CameraPose Feet = new(new(-0.1f, 0.7f, 1.46f), new(7.2f, 172, 0));
    static readonly Dictionary<string, CameraPose> CloseUps = new() { ["accessories"] = Head, ["hat"] = Head, ["shoes"] = Feet };

    CameraPose? _closeUp;

    [Inject] public LumoSceneLoadingFinishSignal sceneLoadedSignal { get; set; } = null!;
    [Inject] public GameDressupCategoryBtnLoadFinishSignal loadFinishSignal { get; set; } = null!;
    [Inject] public FinishedStarBeginSignal starBeginSignal { get; set; } = null!;
    [Inject] public FinishedStarCompleteSignal starCompleteSignal { get; set; } = null!;

    public GameDressCameraControl m_CameraControl { get; set; } = null!;
    public StylingTouch Touch { get; set; } = null!;

    /// <summary>The loading panel is still there.</summary>
    static bool IsCovered => LumoMainController.sceneSwitchControl.Exists();

    protected override void AddListeners()
    {
        base.AddListeners();
        sceneLoadedSignal.Add(Enter);
        loadFinishSignal.Add(OnDressupCategoryBtnLoadFinish);
        starBeginSignal.Add(ShowAllOfHer);
        starCompleteSignal.Add(ShowCategory);
    }

    protected override void RemoveListeners()
    {
        sceneLoadedSignal.Remove(Enter);
        loadFinishSignal.Remove(OnDressupCategoryBtnLoadFinish);
        starBeginSignal.Remove(ShowAllOfHer);
        starCompleteSignal.Remove(ShowCategory);
        base.RemoveListeners();
    }

    /// <summary>Her face is the first that the player sees; then the room opens round her.</summary>
    protected override void OnStart()
    {
        base.OnStart();
        if (IsCovered)
            m_CameraControl.Show(Head);
    }

    void Enter() => m_CameraControl.MoveCameraToNormalPos(EntranceSeconds);

    void OnDressupCategoryBtnLoadFinish(LumoDressupCategoryData data)
    {
        _closeUp = CloseUps.TryGetValue(data.CategoryID, out var pose) ? pose : null;
        Touch.ZoomLock = _closeUp != null;
        if (!IsCovered)
            ShowCategory();
    }

    void ShowCategory() => m_CameraControl.MoveCamera(_closeUp ?? m_CameraControl.Normal, FlySeconds);

    void ShowAllOfHer()
    {
        m_CameraControl.MoveCameraToNormalPos(StarSeconds);
        Touch.TurnBack(StarSeconds);
    }
}
