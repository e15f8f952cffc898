using SnowTown.Styling;

namespace SnowTown.SkiShop;

// another kind of equipment is wanted
public sealed class LumoSkiEquipCategoryBtnClickSignal : Signal<GameSkiEquipCategoryButton>;
// something was put on or taken off
public sealed class LumoSkiEquipItemBtnClickSignal : Signal<GameSkiEquipItemButton>;
public sealed class GameSkiEquipCategoryBtnLoadFinishSignal : Signal<LumoSkiEquipCategoryData>;  // its things are on the wheel

public sealed class SkiEquipmentSceneModule : WardrobeSceneModule<
    LumoSkiEquipData, LumoSkiEquipCategoryBtnClickSignal, LumoSkiEquipItemBtnClickSignal,
    GameSkiEquipCategoryBtnLoadFinishSignal>;
