/*
 * Leads the child through making a pizza, from sauce to the last cut, as a chain of steps.
 * SwitchToStep is the one place where curStep changes: it locks control, shows or hides the tools
 * and starts the new step, often by way of TurnPizza, which unlocks control when the pizza has
 * arrived. Drags are handed to the method of the current step, and those methods call SwitchToStep
 * when their work is done. Decorating has no end of its own and waits for the next-step button.
 */
using SnowTown.Kit.Sounds;
using SnowTown.Kit.Touch;
using SnowTown.Presentation.Sounds;
using SnowTown.Restaurant.Frame;

namespace SnowTown.Restaurant.Pizza;

/// <summary>
/// The steps in order of play. None is what curStep holds at first, so that the switch to Smear in
/// OnStart counts as a change and isn't ignored.
/// </summary>
public enum CookPizzaStep
{
    None = 0,
    Smear = 1,
    Cheese = 2,
    Decorate = 3,
    Bake = 4,
    Cut = 5,
}

/// <summary>Sauce, cheese, whatever the child likes, the oven, and three cuts.</summary>
public sealed partial class RestMiniGamePizza : FoodGame
{
    const float TurnSeconds = 1, BoardSeconds = 0.5f;
    const float OverCheese = 2.4f;
    const float Sauced = 41;   // from the middle; farther out a topping would stick in the crust

    CookPizzaStep curStep;
    int addDecorateNum;
    /// <summary>
    /// False from a switch of step until TurnPizza has finished; steps that don't turn the pizza
    /// leave it false.
    /// </summary>
    bool canControl;

    [Inject] public DragGestureSignal dragGestureSignal { get; set; } = null!;
    [Inject] public SwipeGestureSignal swipeGestureSignal { get; set; } = null!;
    [Inject] public MiniGameDragSignal minigameDragSignal { get; set; } = null!;
    [Inject] public NextStepClickSignal nextStepClickSignal { get; set; } = null!;
    [Inject] public NextStepButtonControlSignal nextStepSignal { get; set; } = null!;
    [Inject] public MinigameItemPanelControlSignal itemPanelControl { get; set; } = null!;
    [Inject] public ShowGuideClikSignal ShowGuideClikSignal { get; set; } = null!;
    [Inject] public CloseGameSignal closeGameSignal { get; set; } = null!;
    [Inject] public SoundManager soundManager { get; set; } = null!;

    public SceneObject pizza_Root { get; set; } = null!;

    /// <summary>Holds it. Leans back while it is turned to us, or it would slide off the table.</summary>
    public SceneObject Rest { get; set; } = null!;
    public SceneObject pizza_Pasta { get; set; } = null!;

    protected override CameraPlace FirstView => new(new(0, 185, -165), new(44.6f, -4.3f, 0));

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(dragGestureSignal, onDragGestureHandler);
        Listen(nextStepClickSignal, OnNextStepClick);
        Listen(minigameDragSignal, AddItemModelHandler);
        Listen(swipeGestureSignal, ProcessSwipeGesture);
    }

    protected override void OnStart()
    {
        base.OnStart();
        // Comes before the first step, because Smear uses the paint kit and AddItemModelHandler
        // the collider that are set up here.
        InitPaint();
        SwitchToStep(CookPizzaStep.Smear);
        pizza_cheese_model.Object.ActiveSelf = cutPanel.ActiveSelf = bakeOject.ActiveSelf = false;
    }

    public override void StartGame() => ShowTip(RestaurantTipType.Pizza_ketchup);

    public void SwitchToStep(CookPizzaStep step)
    {
        // Asking for the current step again does nothing, so a turn or the baking isn't started
        // twice.
        if (step == curStep)
            return;
        (curStep, canControl) = (step, false);
        pizza_spoon.ActiveSelf = step == CookPizzaStep.Smear;
        // Hidden even when the step is Cheese: StartCheese shows it once the pizza lies in place.
        cheese_Root.ActiveSelf = false;
        if (step == CookPizzaStep.Cheese)
            TurnPizza(new(0, -39.6f, 0), new(327.4f, 0, 0), StartCheese, restLeans: 24);
        else if (step == CookPizzaStep.Decorate)
            TurnPizza(new(20, 0, 0), default, StartDecorating);
        else if (step == CookPizzaStep.Bake)
            Run(ShowBake());
        else if (step == CookPizzaStep.Cut)
            ShowBoard();
    }

    /// <summary>
    /// Moves and turns the pizza within one second while its holder leans to match, then runs the
    /// given action. With restLeans at zero the holder goes back to its default stand; otherwise
    /// its place is shifted to make up for what the lean does to the pizza's place.
    /// </summary>
    void TurnPizza(Vector3 place, Vector3 angles, Action then, float restLeans = 0)
    {
        var leans = new Standing(default, restLeans);
        (restLeans == 0 ? leans : leans with { At = -leans.Of(place) }).Move(Rest, TurnSeconds);
        Tween.Turn(pizza_Root, angles, TurnSeconds);
        Tween.Move(pizza_Root, place, TurnSeconds).Then(() =>
        {
            // Set before the action, so that the step starts with control already given.
            canControl = true;
            then();
        });
    }

    void onDragGestureHandler(DragGesture drag)
    {
        // Smear doesn't ask for canControl, since no turn comes before it and the flag is still
        // false. Grating has to wait, or cheese would fall while the pizza is moving.
        if (curStep == CookPizzaStep.Smear)
            Smear(drag);
        else if (curStep == CookPizzaStep.Cheese && canControl)
            Grate(drag);
        else if (curStep == CookPizzaStep.Cut)
            LeadCutter(drag);
    }

    // ---- toppings ----

    void StartDecorating()
    {
        itemPanelControl.Dispatch(true, 0);
        ShowTip(RestaurantTipType.Pizza_Decorate);
    }

    void AddItemModelHandler(FoodType type, int index, Vector3 screenPos)
    {
        // False means that no topping was placed; then nothing may be moved or counted.
        if (!Decorate(type, index, screenPos, pizza_Pasta, 1, pizzaCollider.Object.Name, OverCheese))
            return;
        // The newest topping is the last child, so this must follow Decorate directly.
        SlideOffCrust(gameData.foodAddDecoreate!.Transform.Children[^1]);
        nextStepSignal.Dispatch(true);
        // The guide is asked for from the tenth topping on, and again with each further one.
        if (++addDecorateNum > 9)
            ShowGuideClikSignal.Dispatch(true);
    }

    /// <summary>
    /// Pulls a topping that lies too far out back to 41 from the middle, in the same direction. The
    /// factor applies to x and z while y is multiplied by one and so keeps its height: (0, 0, 82)
    /// gives 41 / 82 = 0.5 and ends at (0, 0, 41). Nearer ones get the factor 1 and stay, even one
    /// exactly in the middle, where the division gives infinity.
    /// </summary>
    static void SlideOffCrust(Transform topping) =>
        topping.LocalPosition *= new Vector3(1, 0, 1) * MathF.Min(1, Sauced / topping.LocalPosition.Length()) + Vector3.UnitY;

    void OnNextStepClick()
    {
        // The button's signal can arrive in other steps too, where it must not lead to the oven.
        if (curStep == CookPizzaStep.Decorate)
            SwitchToStep(CookPizzaStep.Bake);
    }

    static void PlayOnce(string sound) => LumoAudio.PlaySound(sound);
}
