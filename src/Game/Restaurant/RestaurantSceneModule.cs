using SnowTown.Kit;

namespace SnowTown.Restaurant;

// The table.
public sealed class FoodTrigerSignal : Signal<FoodType>;         // a dish was put on it
public sealed class ControlUISignal : Signal<bool>;              // the menu comes, or goes
public sealed class ControlFoodPanelSignal : Signal<bool>;
public sealed class ShowDragTipsSignal : Signal<SceneObject>;

// A dish in the making.
// ready to eat or left alone; 1: the banana is in slices
public sealed class CloseGameSignal : Signal<bool, FoodType, int>;
public sealed class ShowOKButtonSignal : Signal;                            // it can be served
public sealed class MinigameItemPanelControlSignal : Signal<bool, int>;     // only this panel of ingredients, or none
public sealed class NextStepButtonControlSignal : Signal<bool>;
public sealed class NextStepClickSignal : Signal;
public sealed class FrontStepShowSignal : Signal<bool>;                     // the way back to the step before
public sealed class FrontStepClickSignal : Signal;
public sealed class ControlTipsControl : Signal<RestaurantTipType, bool>;   // the hand shows how, or goes
public sealed class ShowGuideClikSignal : Signal<bool>;

// Fingers on it.
public sealed class MiniGameDragStartSignal : Signal;                            // an ingredient was taken
public sealed class MiniGameDragSignal : Signal<FoodType, int, Vector3>;         // and let go there, on the screen
public sealed class DragUISignal : Signal<int, PointerEvent>;                    // 0 begins, 1 moves, 2 ends
public sealed class PinchUISignal : Signal<PointerEvent>;

/// <summary>Every visit begins with an empty table.</summary>
public sealed class RestaurantSceneModule : LumoSceneModuleBase
{
    protected override void InitSignals()
    {
        base.InitSignals();
        Bind<ShowDragTipsSignal>();
        Bind<FoodTrigerSignal>();
        Bind<ControlFoodPanelSignal>();
        Bind<DragUISignal>();
        Bind<PinchUISignal>();
        Bind<CloseGameSignal>();
        Bind<MiniGameDragSignal>();
        Bind<ShowOKButtonSignal>();
        Bind<ControlUISignal>();
        Bind<MinigameItemPanelControlSignal>();
        Bind<NextStepButtonControlSignal>();
        Bind<NextStepClickSignal>();
        Bind<FrontStepShowSignal>();
        Bind<FrontStepClickSignal>();
        Bind<ControlTipsControl>();
        Bind<MiniGameDragStartSignal>();
        Bind<ShowGuideClikSignal>();
    }

    protected override void InitDatas()
    {
        base.InitDatas();
        Bind<RestaurantGameData>();
    }
}
