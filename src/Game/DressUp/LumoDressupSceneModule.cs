using SnowTown.Kit;

namespace SnowTown.DressUp;

public sealed class LumoDressupCategoryBtnClickSignal : Signal<LumoDressupCategoryButton>;   // another kind of clothes is wanted
public sealed class LumoDressupItemBtnClickSignal : Signal<LumoDressupItemButton>;           // something was put on or taken off
public sealed class GameDressupCategoryBtnLoadFinishSignal : Signal<LumoDressupCategoryData>;   // its clothes are on the wheel

/// <summary>Every visit begins afresh.</summary>
public sealed class LumoDressupSceneModule : LumoSceneModuleBase
{
    protected override void InitSignals()
    {
        base.InitSignals();
        Bind<LumoDressupCategoryBtnClickSignal>();
        Bind<LumoDressupItemBtnClickSignal>();
        Bind<GameDressupCategoryBtnLoadFinishSignal>();
    }

    protected override void CleanSignals()
    {
        Unbind<LumoDressupCategoryBtnClickSignal>();
        Unbind<LumoDressupItemBtnClickSignal>();
        Unbind<GameDressupCategoryBtnLoadFinishSignal>();
        base.CleanSignals();
    }

    protected override void InitDatas()
    {
        base.InitDatas();
        Bind<LumoDressupData>();
    }

    protected override void CleanDatas()
    {
        Unbind<LumoDressupData>();
        base.CleanDatas();
    }
}
