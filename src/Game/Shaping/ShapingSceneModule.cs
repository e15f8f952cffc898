using SnowTown.Characters.Painting;
using SnowTown.Styling;

namespace SnowTown.Shaping;

public sealed class ShapingCategoryClickSignal : Signal<ShapingCategoryButton>;   // another part of her is wanted
public sealed class ShapingItemClickSignal : Signal<ShapingItemButton>;           // a shape or a skin was tapped

/// <summary>Every visit begins afresh.</summary>
public sealed class ShapingSceneModule : LumoMakeupSceneModule
{
    protected override void InitSignals()
    {
        base.InitSignals();
        Bind<ShapingCategoryClickSignal>();
        Bind<ShapingItemClickSignal>();
        Bind<MakeupItemClickSignal>();
        Bind<MakeupItemDragStartSignal>();
        Bind<ShapingData>();
    }
}
