/*
 * Tests what a scene's manager does when its star is complete, and which stars unlock the free
 * run. Begin puts a bare manager in the place of the scene's own; the test then sends the signal
 * and looks at the button, the saved row, the progress and the journal.
 */
using SnowTown.Kernel.Contexts;
using SnowTown.Kit;
using SnowTown.Playing;
using SnowTown.Records;
using SnowTown.Shell;
using SnowTown.Shell.Stars;

namespace GameTests.Shell;

public sealed class SceneBaseTests : IDisposable
{
    sealed class Activity : GameGenericSceneBase;

    readonly Player _game = Player.Start(new() { Scene = "CoverPage" });

    static GameRecordStateModel Record => LumoRoot.GetInstance<GameRecordStateModel>()!;

    /// <summary>
    /// The journal is read after the game has ended, so errors on its way out count too.
    /// </summary>
    public void Dispose()
    {
        _game.Dispose();
        Assert.Empty(_game.Journal.Errors);
    }

    /// <summary>
    /// The scene's number is set before the new manager is added. The button must be hidden at
    /// first, or its showing later would prove nothing.
    /// </summary>
    Activity Begin(LumoSceneID scene)
    {
        SceneObject.FindFirst<GameGenericSceneBase>()!.Destroy();   // there is one manager at a time
        LumoRoot.GetInstance<GameGlobalData>()!.CurSceneID = scene;
        var next = new SceneObject("Next");
        var activity = new SceneObject("Activity").Add<Activity>(manager => manager.nextButton = next);
        _game.Wait(0.1f);
        Assert.False(next.ActiveSelf);
        return activity;
    }

    [Theory]
    [InlineData(FirstStep.HasSkied, 0, 3, 1)]
    [InlineData(FirstStep.Over, 2, 3, 3)]
    [InlineData(FirstStep.Over, 3, 3, 3)]   // never more than there are
    public void TheStarIsSavedAtOnceAndTheWayOnAppears(FirstStep flowStep, int stars, int most, int expected)
    {
        (Record.FlowStep, Record.currentStar, Record.maxStar) = (flowStep, stars, most);
        var activity = Begin(LumoSceneID.Spa);
        // With 3 stars of 3 this says 4, yet the saved number must stay 3.
        Record.SetData("starOnItsWay", stars + 1);

        LumoRoot.GetInstance<FinishedStarCompleteSignal>()!.Dispatch();

        Assert.True(activity.nextButton!.ActiveSelf);
        // Read from the saved row and not from the model, which could be right without having been
        // written.
        Assert.Equal(expected, _game.Row("state", "GameRecordState").GetProperty("currentStar").GetInt32());
        Assert.Equal([LumoSceneID.Spa], LumoRoot.GetInstance<ProgressData>()!.SceneFinishStar);
        _game.Expect("event Scene_Complete_Spa");
        // Expected only when the first steps are over and the count could still rise, as from 2 to
        // 3.
        if (flowStep == FirstStep.Over && stars < most)
            _game.Expect("event Main_Scene_Unlocked");
    }

    /// <summary>
    /// With no stars the run is locked once she has skied, and all 3 of 3 open it again. The spa is
    /// open in each case.
    /// </summary>
    [Theory]
    [InlineData(FirstStep.New, 0, false)]   // the very first run is open
    [InlineData(FirstStep.HasSkied, 0, true)]
    [InlineData(FirstStep.HasSkied, 3, false)]
    public void StarsOpenTheFreeRun(FirstStep flowStep, int stars, bool isLocked)
    {
        (Record.FlowStep, Record.currentStar, Record.maxStar) = (flowStep, stars, 3);
        var data = LumoRoot.GetInstance<GameGlobalData>()!;
        Assert.Equal(isLocked, data.IsSceneLock(LumoSceneID.FreeStyleSkiing));
        Assert.False(data.IsSceneLock(LumoSceneID.Spa));
    }
}
