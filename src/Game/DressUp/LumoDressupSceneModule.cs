using SnowTown.Styling;

namespace SnowTown.DressUp;

public sealed class LumoDressupCategoryBtnClickSignal : Signal<LumoDressupCategoryButton>;   // another kind of clothes is wanted
public sealed class LumoDressupItemBtnClickSignal : Signal<LumoDressupItemButton>;           // something was put on or taken off
public sealed class GameDressupCategoryBtnLoadFinishSignal : Signal<LumoDressupCategoryData>;   // its clothes are on the wheel

public sealed class LumoDressupSceneModule : WardrobeSceneModule<
    LumoDressupData, LumoDressupCategoryBtnClickSignal, LumoDressupItemBtnClickSignal, GameDressupCategoryBtnLoadFinishSignal>;
