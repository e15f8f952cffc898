using SnowTown.Kit;
using SnowTown.Kit.Sounds;
using SnowTown.Look;
using SnowTown.Presentation;
using SnowTown.Presentation.Modals;
using SnowTown.Shell.Records;

namespace SnowTown.Shell.Stars;

/// <summary>
/// The star falls out of the full score bar and flies to the others that she has won. However this ends, also with the window
/// closed while it flies: the star counts, once.
/// </summary>
public sealed class GameFinishedStarView : GameView
{
    public const string Template = "FinishedStarPrefab";

    const float FallSeconds = 1, FlySeconds = 0.65f;
    const float StarSize = 300, BarOutside = -260, BarInside = 300;

    AppModalView _popup = null!;
    Routine? effectCoro;
    int curStarNum;

    [Inject] public GameRecordStateModel recordStateModel { get; set; } = null!;
    [Inject] public EndSceneSignal endSceneSignal { get; set; } = null!;
    [Inject] public FinishedStarCompleteSignal finishedStarCompleteSignal { get; set; } = null!;

    public SceneObject flyStarUI { get; set; } = null!;
    public ProgressBarControl progressBarUI { get; set; } = null!;

    public void ShowStarEffect()
    {
        effectCoro?.Stop();
        effectCoro = Run(ProcessEffect());
    }

    protected override void OnWake()
    {
        _popup = Object.Get<AppModalView>()!;
        base.OnWake();
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        endSceneSignal.Add(onEndSceneEvent);
        _popup.CloseCompleteEvent += OnClosed;
        App.Quitting += _popup.Close;
    }

    protected override void RemoveListeners()
    {
        endSceneSignal.Remove(onEndSceneEvent);
        _popup.CloseCompleteEvent -= OnClosed;
        App.Quitting -= _popup.Close;
        base.RemoveListeners();
    }

    protected override void OnStart()
    {
        base.OnStart();
        ShowStarEffect();
    }

    void onEndSceneEvent(LumoSceneID scene) => _popup.Close();

    void OnClosed()
    {
        effectCoro?.Stop();
        finishedStarCompleteSignal.Dispatch();
    }

    IEnumerator ProcessEffect()
    {
        (curStarNum, var maxStar) = (recordStateModel.currentStar, recordStateModel.maxStar);
        progressBarUI.updateStatus(curStarNum, maxStar);
        curStarNum = Math.Clamp(curStarNum + 1, 0, maxStar);
        yield return Wait.Seconds(FallSeconds + FlySeconds);
        LumoAudio.PlaySound(LumoAudioID.Button_Click_04);
        progressBarUI.setProgressPrecent(curStarNum, maxStar);
        yield return Wait.Seconds(0.6f);
        _popup.Close();
    }

    [Template(Template)]
    static void Look(SceneObject root)
    {
        root.Filling();
        Ui.Dim(root, strength: 0.5f);
        var star = Ui.Icon(root, "Star", "star", StarSize).Object;
        var progress = StarParts.Progress(root).At(0, -230);
        root.Add<AppModalView>();
        root.Add<GameFinishedStarView>(view => (view.flyStarUI, view.progressBarUI) = (star, progress));
    }
}
