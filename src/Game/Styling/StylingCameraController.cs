using SnowTown.Kit;
using SnowTown.Presentation;
using SnowTown.Shell.Stars;

namespace SnowTown.Styling;

/// <summary>Small things are looked at from near; for her star she is seen from head to foot.</summary>
public abstract class StylingCameraController : GameView
{
    const float EntranceSeconds = 2, FlySeconds = 1, StarSeconds = 0.4f;

    CameraPose? _closeUp, _seeingAsFrom;

    [Inject] public LumoSceneLoadingFinishSignal sceneLoadedSignal { get; set; } = null!;
    [Inject] public FinishedStarBeginSignal starBeginSignal { get; set; } = null!;
    [Inject] public FinishedStarCompleteSignal starCompleteSignal { get; set; } = null!;

    public GameDressCameraControl m_CameraControl { get; set; } = null!;
    public StylingTouch Touch { get; set; } = null!;

    /// <summary>The first that the player sees of her; then her place opens round her.</summary>
    protected abstract CameraPose First { get; }

    /// <summary>The loading panel is still there.</summary>
    static bool IsCovered => LumoMainController.sceneSwitchControl.Exists();

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(sceneLoadedSignal, Enter);
        Listen(starBeginSignal, ShowAllOfHer);
        Listen(starCompleteSignal, ShowCategory);
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (IsCovered)
            m_CameraControl.Show(First);
    }

    /// <summary>Call it when other things are on the wheel. Without a close-up she is seen whole.</summary>
    /// <param name="seeingAsFrom">Where the view is better from there: what carries the camera brings it so far.</param>
    protected void LookFrom(CameraPose? closeUp, CameraPose? seeingAsFrom = null)
    {
        (_closeUp, _seeingAsFrom) = (closeUp, seeingAsFrom);
        Touch.ZoomLock = closeUp != null;
        if (!IsCovered)
            ShowCategory();
    }

    void Enter() => m_CameraControl.MoveCameraToNormalPos(EntranceSeconds);

    void ShowCategory()
    {
        var closeUp = _closeUp ?? m_CameraControl.Normal;
        m_CameraControl.MoveCamera(closeUp, _seeingAsFrom ?? closeUp, FlySeconds);
    }

    void ShowAllOfHer()
    {
        m_CameraControl.MoveCameraToNormalPos(StarSeconds);
        Touch.TurnBack(StarSeconds);
    }
}
