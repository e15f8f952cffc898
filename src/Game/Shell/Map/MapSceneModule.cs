using SnowTown.Kit;

namespace SnowTown.Shell.Map;

public sealed class GuideToEnterSceneSignal : Signal<LumoSceneID>;   // the map shall go to this house and in

public sealed class MapSceneModule : LumoSceneModuleBase
{
    protected override void InitDatas()
    {
        base.InitDatas();
        Bind<GuideToEnterSceneSignal>();
    }
}
