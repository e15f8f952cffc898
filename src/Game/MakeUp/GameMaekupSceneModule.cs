using SnowTown.Characters.Painting;
using SnowTown.Styling;

namespace SnowTown.MakeUp;

public sealed class MakeupCategoryClickSignal : Signal<MakeupCategoryButton>;   // another kind of make-up is wanted
public sealed class MakeupItemClickSignalnew : Signal<ItemBtnScrollFocus>;      // a thing in a plain list was tapped

public sealed class GameMaekupSceneModule : LumoMakeupSceneModule
{
    protected override void InitSignals()
    {
        base.InitSignals();
        Bind<MakeupCategoryClickSignal>();
        Bind<MakeupItemDragStartSignal>();
        Bind<MakeupItemClickSignal>();
        Bind<MakeupItemClickSignalnew>();
    }
}
