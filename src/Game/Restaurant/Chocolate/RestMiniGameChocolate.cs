/*
 * Runs the making of a chocolate in the order Pour, Cream, Topping, with curStep deciding which
 * input counts. A drag tilts the jug and a swipe starts PlayPourAnim, which ends by setting Cream
 * and opening the item panel. AddItemModelHandler then puts dropped items on the cup, and Switch
 * goes between creams and toppings, by the keys or, after the first cream, through AutoHandle.
 * chorolateModel must be set before OnStart, which looks up jug, cup, clip player and collider
 * below it.
 */
using SnowTown.Kit;
using SnowTown.Kit.Sounds;
using SnowTown.Kit.Touch;
using SnowTown.Restaurant.Frame;

namespace SnowTown.Restaurant.Chocolate;

public enum ChocolateStep
{
    None = 0,
    Pour = 1,
    Cream = 2,
    Topping = 3,
}

/// <summary>What was chosen in a step.</summary>
public sealed record DecorateInfo(SceneObject target, FoodType foodtype, int stateIndex);

/// <summary>A stroke pours it; then one cream and one topping, each in the place of the one before.</summary>
public sealed class RestMiniGameChocolate : FoodGame
{
    /// <summary>
    /// ChocolateTemplates stores the clip under this same name; PlayPourAnim plays it and reads its
    /// length by it.
    /// </summary>
    const string PourClip = "eating_chaocolate", PourSound = "sound_effect/5.07";
    const float StrokeLength = 70, StreamAfter = 0.8f, StreamEndsBefore = 0.5f, CupComes = 0.8f, JugRises = 0.4f;

    /// <summary>
    /// Places for the set itself, not for a camera. Going to Pouring needs a move but no turn, as
    /// its angles equal those of OnTable.
    /// </summary>
    static readonly CameraPlace
        OnTable = new(new(-16, 9, -37), new(0, -180, 0)),
        Pouring = new(new(6, -8, -37), new(0, -180, 0)),
        Decorating = new(new(21, 103, -230), new(-1.1f, 166.3f, 1.4f));

    /// <summary>
    /// One entry for each step, so a new cream replaces the old cream and leaves the topping.
    /// </summary>
    readonly Dictionary<ChocolateStep, DecorateInfo> decorateObjects = [];
    ChocolateStep curStep;
    SceneObject teapotModel = null!, cupModel = null!;
    ClipPlayer modelAnimation = null!;
    Collider chorolateCollider = null!;
    /// <summary>
    /// isPlayAnim holds from the swipe until the cup has come near, creamAutoHanle until the first
    /// change of step.
    /// </summary>
    bool isPlayAnim, creamAutoHanle = true;

    [Inject] public SwipeGestureSignal swipeGestureSignal { get; set; } = null!;
    [Inject] public DragGestureSignal dragGestureSignal { get; set; } = null!;
    [Inject] public MiniGameDragSignal minigameDragSignal { get; set; } = null!;
    [Inject] public NextStepClickSignal nextStepClickSignal { get; set; } = null!;
    [Inject] public NextStepButtonControlSignal nextStepSignal { get; set; } = null!;
    [Inject] public FrontStepClickSignal frontbuttonClickSignal { get; set; } = null!;
    [Inject] public FrontStepShowSignal frontbuttonControlSingal { get; set; } = null!;
    [Inject] public MinigameItemPanelControlSignal itemPanelControl { get; set; } = null!;
    [Inject] public ShowOKButtonSignal showOkButtonSignal { get; set; } = null!;

    /// <summary>Jug and cup.</summary>
    public SceneObject chorolateModel { get; set; } = null!;

    /// <summary>Steam, over the jug and then over the cup.</summary>
    public SceneObject otherModel { get; set; } = null!;

    public SceneObject JugShadow { get; set; } = null!;

    /// <summary>What runs from the jug.</summary>
    public SceneObject Coffee { get; set; } = null!;

    protected override CameraPlace FirstView => new(new(46, 288, -552), new(29.8f, -4.4f, 0));

    protected override void OnStart()
    {
        base.OnStart();
        curStep = ChocolateStep.Pour;
        Init3DModel();
        otherModel.ActiveSelf = Coffee.ActiveSelf = false;
    }

    void Init3DModel()
    {
        (chorolateModel.Transform.LocalPosition, chorolateModel.Transform.LocalAngles) = (OnTable.Position, OnTable.Angles);
        teapotModel = chorolateModel.Transform.Find("hot_chocolate_jar")!.Object;
        cupModel = chorolateModel.Transform.Find("hot_chocolate_cup_001")!.Object;
        modelAnimation = chorolateModel.Get<ClipPlayer>(Search.Below)!;
        chorolateCollider = chorolateModel.Get<Collider>(Search.Below)!;
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(swipeGestureSignal, ProcessSwipeGesture);
        Listen(dragGestureSignal, LeanWithFinger);
        Listen(nextStepClickSignal, OnNextStepClick);
        Listen(frontbuttonClickSignal, OnFrontStepClick);
        Listen(minigameDragSignal, AddItemModelHandler);
    }

    public override void StartGame() => StarGame();

    public void StarGame()
    {
        otherModel.ActiveSelf = true;
        ShowTip(RestaurantTipType.Chocolate_pour);
    }

    // ---- it is poured ----

    /// <summary>The jug, until it pours.</summary>
    void LeanWithFinger(DragGesture drag)
    {
        if (curStep != ChocolateStep.Pour || isPlayAnim)
            return;
        // Distance counts, not direction: 35 of 70 gives 0.5 and so half of ByFinger, 70 or more
        // gives 1. Letting go gives 0 and sets the jug upright.
        var share = drag.Phase == GesturePhase.Ended
            ? 0
            : Math.Clamp(Vector2.Distance(drag.StartPosition, drag.Position) / StrokeLength, 0, 1);
        teapotModel.Transform.LocalAngles = new(0, 0, ChocolateClip.ByFinger * share);
    }

    void ProcessSwipeGesture(SwipeGesture swipe)
    {
        if (curStep != ChocolateStep.Pour)
            return;
        HideTips();
        // A further swipe during the pouring hides the tips but starts no second run.
        if (!isPlayAnim)
            Run(PlayPourAnim());
    }

    IEnumerator PlayPourAnim()
    {
        isPlayAnim = true;
        otherModel.ActiveSelf = false;
        modelAnimation.Play(PourClip);
        Tween.Scale(JugShadow, Vector3.Zero, JugRises);
        Tween.Move(chorolateModel, Pouring.Position, 0.5f);
        yield return Wait.Seconds(StreamAfter);
        LumoAudio.PlaySound(PourSound);
        Coffee.ActiveSelf = true;
        // Counted from the start of the stream, which thus runs for the clip's length less 0.5
        // seconds.
        yield return Wait.Seconds(modelAnimation.Clips[PourClip].Seconds - StreamEndsBefore);
        Coffee.ActiveSelf = false;
        (otherModel.Transform.LocalPosition, otherModel.ActiveSelf) = (ChocolateClip.SteamMoves, true);
        Tween.Turn(teapotModel, default, JugRises);
        Tween.Move(teapotModel, ChocolateClip.Away, JugRises);
        Tween.Move(chorolateModel.Transform.Parent!.Object, ChocolateClip.CupNear, CupComes);
        Tween.Move(chorolateModel, Decorating.Position, CupComes);
        Tween.Turn(chorolateModel, Decorating.Angles, CupComes);
        // The jug's own moves take 0.4 seconds and the cup's 0.8, so after this wait the jug is
        // away and can be switched off.
        yield return Wait.Seconds(CupComes);
        teapotModel.ActiveSelf = isPlayAnim = false;
        curStep = ChocolateStep.Cream;
        Praise();
        itemPanelControl.Dispatch(true, 0);
        ShowTip(RestaurantTipType.Chocolate_Decorate);
    }

    // ---- cream and toppings ----

    void AddItemModelHandler(FoodType type, int index, Vector3 screenPos)
    {
        var path = type.GetFoodDecorateName(index);
        var before = decorateObjects.GetValueOrDefault(curStep);
        // Without a path, or with the same item again, what is on the cup stays and a cream isn't
        // piped anew.
        if (path == "" || before is { } same && (same.foodtype, same.stateIndex) == (type, index))
            return;
        var all = Decorations(cupModel);
        if (!IsOver(chorolateCollider.Object.Name, screenPos, out _))
            return;
        // Comes after the test above, so a drop beside the cup keeps the earlier item.
        before?.target.Destroy();
        decorateObjects[curStep] = new(LumoLoad.InstantiateOrCreate(path, all.Transform), type, index);
        LumoAudio.PlaySound(LumoAudioID.Button_Click_02);
        all.SetLayer(cupModel.Layer);
        AutoHandle();
    }

    /// <summary>The first cream leads on by itself.</summary>
    void AutoHandle()
    {
        if (curStep == ChocolateStep.Topping)
            showOkButtonSignal.Dispatch();
        else if (curStep == ChocolateStep.Cream && creamAutoHanle)
        {
            // The same signal as the key sends, so OnNextStepClick makes the change. That clears
            // creamAutoHanle, and a cream chosen after coming back no longer leads on.
            nextStepClickSignal.Dispatch();
            Praise();
            ShowTip(RestaurantTipType.Chocolate_Decorate);
        }
    }

    void OnNextStepClick() => Switch(ChocolateStep.Cream, ChocolateStep.Topping);
    void OnFrontStepClick() => Switch(ChocolateStep.Topping, ChocolateStep.Cream);

    /// <summary>
    /// A click that doesn't fit the current step does nothing, such as next while it still pours.
    /// </summary>
    void Switch(ChocolateStep from, ChocolateStep to)
    {
        if (curStep != from)
            return;
        itemPanelControl.Dispatch(true, to == ChocolateStep.Topping ? 1 : 0);
        curStep = to;
        UpdateNextFrontButton();
    }

    void UpdateNextFrontButton()
    {
        creamAutoHanle = false;
        // curStep must already be the new step here: Cream shows the next key, Topping the back
        // key.
        nextStepSignal.Dispatch(curStep == ChocolateStep.Cream);
        frontbuttonControlSingal.Dispatch(curStep == ChocolateStep.Topping);
    }
}
