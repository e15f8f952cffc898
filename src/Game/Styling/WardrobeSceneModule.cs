using SnowTown.Kit;

namespace SnowTown.Styling;

/// <summary>What a scene binds in which she tries on things. Every visit begins afresh.</summary>
/// <typeparam name="TKindClicked">Another kind of things is wanted.</typeparam>
/// <typeparam name="TItemClicked">Something was put on or taken off.</typeparam>
/// <typeparam name="TShown">The things of a kind are on the wheel.</typeparam>
public abstract class WardrobeSceneModule<TData, TKindClicked, TItemClicked, TShown> : LumoSceneModuleBase
{
    protected override void InitSignals()
    {
        base.InitSignals();
        Bind<TKindClicked>();
        Bind<TItemClicked>();
        Bind<TShown>();
    }

    protected override void InitDatas()
    {
        base.InitDatas();
        Bind<TData>();
    }
}
