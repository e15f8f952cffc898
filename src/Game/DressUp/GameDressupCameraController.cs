using SnowTown.Presentation;
using SnowTown.Shell.Styling;

namespace SnowTown.DressUp;

/// <summary>Small things are looked at from near.</summary>
public sealed class GameDressupCameraController : GameView
{
    const float EntranceSeconds = 2, FlySeconds = 1;

    static readonly CameraPose Head = new(new(-0.14f, 1.349f, 1.313f), new(3.64f, 172, 0.84f));
    static readonly CameraPose Feet = new(new(-0.1f, 0.7f, 1.46f), new(7.2f, 172, 0));
    static readonly Dictionary<string, CameraPose> CloseUps = new() { ["accessories"] = Head, ["hat"] = Head, ["shoes"] = Feet };

    [Inject] public GameDressupCategoryBtnLoadFinishSignal loadFinishSignal { get; set; } = null!;

    public GameDressCameraControl m_CameraControl { get; set; } = null!;
    public StylingTouch Touch { get; set; } = null!;

    protected override void AddListeners()
    {
        base.AddListeners();
        loadFinishSignal.Add(OnDressupCategoryBtnLoadFinish);
    }

    protected override void RemoveListeners()
    {
        loadFinishSignal.Remove(OnDressupCategoryBtnLoadFinish);
        base.RemoveListeners();
    }

    protected override void OnStart()
    {
        base.OnStart();
        m_CameraControl.MoveCameraToNormalPos(EntranceSeconds);
    }

    void OnDressupCategoryBtnLoadFinish(LumoDressupCategoryData data)
    {
        Touch.ZoomLock = CloseUps.TryGetValue(data.CategoryID, out var closeUp);
        m_CameraControl.MoveCamera(Touch.ZoomLock ? closeUp : m_CameraControl.Normal, FlySeconds);
    }
}
