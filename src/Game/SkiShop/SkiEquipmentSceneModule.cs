using SnowTown.Kit;

namespace SnowTown.SkiShop;

public sealed class LumoSkiEquipCategoryBtnClickSignal : Signal<GameSkiEquipCategoryButton>;     // another kind of equipment is wanted
public sealed class LumoSkiEquipItemBtnClickSignal : Signal<GameSkiEquipItemButton>;             // something was put on or taken off
public sealed class GameSkiEquipCategoryBtnLoadFinishSignal : Signal<LumoSkiEquipCategoryData>;  // its things are on the wheel

/// <summary>Every visit begins afresh.</summary>
public sealed class SkiEquipmentSceneModule : LumoSceneModuleBase
{
    protected override void InitSignals()
    {
        base.InitSignals();
        Bind<LumoSkiEquipCategoryBtnClickSignal>();
        Bind<LumoSkiEquipItemBtnClickSignal>();
        Bind<GameSkiEquipCategoryBtnLoadFinishSignal>();
    }

    protected override void CleanSignals()
    {
        Unbind<LumoSkiEquipCategoryBtnClickSignal>();
        Unbind<LumoSkiEquipItemBtnClickSignal>();
        Unbind<GameSkiEquipCategoryBtnLoadFinishSignal>();
        base.CleanSignals();
    }

    protected override void InitDatas()
    {
        base.InitDatas();
        Bind<LumoSkiEquipData>();
    }

    protected override void CleanDatas()
    {
        Unbind<LumoSkiEquipData>();
        base.CleanDatas();
    }
}
