using SnowTown.Kit;
using SnowTown.Presentation;
using SnowTown.Records;

namespace SnowTown.Shell.Map;

/// <summary>Notes in which houses she was, however she came there: the town then invites her to another one.</summary>
public sealed class VisitedHouses : GameView
{
    [Inject] public GameRecordStateModel recordStateModel { get; set; } = null!;
    [Inject] public GameGlobalData gameGlobalData { get; set; } = null!;
    [Inject] public LumoSceneLoadingFinishSignal sceneLoadingFinishSignal { get; set; } = null!;

    protected override void AddListeners() => Listen(sceneLoadingFinishSignal, RememberHouse);

    void RememberHouse()
    {
        if (Array.Exists(MapHouse.All, house => house.Scene == gameGlobalData.CurSceneID))
            recordStateModel.RememberVisit(gameGlobalData.CurSceneID);
    }
}
