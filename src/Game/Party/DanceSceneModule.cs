/*
 * Binds the signals and the DanceData that the dance scene's classes share, before the base class
 * does its own InitDatas.
 */
using SnowTown.Kit;
using SnowTown.Phone.Model;
using SnowTown.Shaping;

namespace SnowTown.Party;

public sealed class DanceSceneModule : LumoSceneModuleBase
{
    protected override void InitDatas()
    {
        Bind<ShapingItemClickSignal>();
        Bind<DanceData>();
        Bind<ContactHeartSingal>();
        base.InitDatas();
    }
}
