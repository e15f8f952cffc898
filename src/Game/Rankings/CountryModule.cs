using SnowTown.Kit;
using SnowTown.Rankings.Countries;
using SnowTown.Rankings.Medals;

namespace SnowTown.Rankings;

/// <summary>Countries with their flags, and the news of cups, in all scenes.</summary>
public sealed class CountryModule : LumoModuleBase
{
    protected override void InitSignals()
    {
        base.InitSignals();
        Bind<CountryChangeSignal>();
        Flags.Register();
    }

    protected override void InitObjects()
    {
        base.InitObjects();
        LumoLoad.GetOrAddComponent<MedalNews>(Object);
    }
}
