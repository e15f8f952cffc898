/*
 * Leads the salad game from whole vegetables to the decorated bowl. crt_step decides where a
 * gesture goes: swipes cut or push, drags lead the knife, grate or pour, and dropped ingredients
 * count only while decorating. When a step is done, crt_step changes and the next coroutine runs,
 * from StartCut through StartDrag, StartCheese and StartSalad to StartDecorate. OnStart has to
 * come before StartGame, because it hides the knife and vegetables that StartGame shows.
 */
using SnowTown.Kit.Sounds;
using SnowTown.Kit.Touch;
using SnowTown.Presentation.Sounds;
using SnowTown.Restaurant.Frame;

namespace SnowTown.Restaurant.Salad;

/// <summary>Cut, pushed into the bowl, cheese and sauce over it, and whatever the child likes on top.</summary>
public sealed partial class RestMiniGameSalad : FoodGame
{
    public enum SaladStep
    {
        None = 0,
        Cut = 1,
        Drag = 2,
        Cheese = 3,
        SaladSauce = 4,
        Decorate = 5,
        Finish = 6,
    }

    const float CameraSeconds = 0.5f, DecorationSize = 20;
    /// <summary>
    /// Must equal the name that SaladTemplates.AddBowl gives to the unseen surface on top of the
    /// salad.
    /// </summary>
    const string BowlSurface = "bowl_collider";

    static readonly CameraPlace
        Cutting = new(new(0, 628, 364), new(60, 180, 0)),
        Grating = new(new(0, 281, 480), new(29.5f, -180, 0)),
        Decorating = new(new(-9, 455, 289), new(59, -180, 0));

    SaladStep crt_step;
    int addDecorateNum;

    [Inject] public DragGestureSignal dragGestureSignal { get; set; } = null!;
    [Inject] public SwipeGestureSignal swipeGestureSignal { get; set; } = null!;
    [Inject] public MiniGameDragSignal minigameDragSignal { get; set; } = null!;
    [Inject] public MinigameItemPanelControlSignal itemPanelControl { get; set; } = null!;
    [Inject] public ShowOKButtonSignal showOkButtonSignal { get; set; } = null!;
    [Inject] public ShowGuideClikSignal ShowGuideClikSignal { get; set; } = null!;
    [Inject] public SoundManager soundManager { get; set; } = null!;

    protected override CameraPlace FirstView => Cutting;

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(minigameDragSignal, AddItemModelHandler);
        Listen(swipeGestureSignal, ProcessSwipeGesture);
        Listen(dragGestureSignal, onDragGestureHandler);
    }

    protected override void OnStart()
    {
        base.OnStart();
        foreach (var later in new[] { BowlModel, cheeseAni.Object, cheeseModel, cheesePeeler, SaladSauceModel, SauceOnSalad,
            KnifeModel.Object, VegetablesModel.Object })
            later.ActiveSelf = false;
        // The particles are below an object that has just been hidden, so the search must include
        // inactive ones. The clip name is the one that AddBowl passes to AddHeap.
        _grating = new(cheeseAni, "slicing_cheese02", cheeseModel, cheeseModel.Get<Particles>(Search.Below | Search.Inactive)!);
        crt_step = SaladStep.Cut;
        // Otherwise choices from an earlier salad would still be on the list.
        gameData.saladDecorate.Clear();
    }

    public override void StartGame()
    {
        KnifeModel.Object.ActiveSelf = VegetablesModel.Object.ActiveSelf = true;
        // With cutIndex at 0 this plays the entrance and then shows the first hint.
        Run(StartCut());
    }

    void ProcessSwipeGesture(SwipeGesture swipe)
    {
        if (crt_step == SaladStep.Cut)
            Cut(swipe);
        else if (crt_step == SaladStep.Drag && swipe.LeadsLeft())
        {
            HideTips();
            Run(DoKnifeAnim());
        }
    }

    void onDragGestureHandler(DragGesture drag)
    {
        // The "or" belongs to the pattern, so all three steps need the start of a drag. In the
        // Drag step it is the swipe that hides the hint.
        if (drag.Phase == GesturePhase.Started && crt_step is SaladStep.Cut or SaladStep.Cheese or SaladStep.SaladSauce)
            HideTips();
        if (crt_step == SaladStep.Cut)
            LeadKnife(drag);
        else if (crt_step == SaladStep.Cheese)
            Grate(drag);
        else if (crt_step == SaladStep.SaladSauce)
            Pour(drag);
    }

    // ---- what the child likes ----

    IEnumerator StartDecorate()
    {
        crt_step = SaladStep.Decorate;
        yield return Wait.EndOfFrame;
        LookFrom(Decorating, CameraSeconds);
        SaladCuts.BowlDecorated.Move(BowlModel, CameraSeconds);
        yield return Wait.Seconds(CameraSeconds);
        itemPanelControl.Dispatch(true, 0);
        ShowTip(RestaurantTipType.SaladDecorateLeftDown);
    }

    /// <summary>What misses the bowl isn't on the salad that she eats, either.</summary>
    void AddItemModelHandler(FoodType type, int index, Vector3 screenPos)
    {
        if (crt_step != SaladStep.Decorate || !Decorate(type, index, screenPos, BowlModel, DecorationSize, BowlSurface))
            return;
        // The list holds kinds, not pieces: two of kind 2 are stored once but raise addDecorateNum
        // twice. The guide is asked for at the tenth piece that lands and again at each later one.
        if (!gameData.saladDecorate.Contains(index))
            gameData.saladDecorate.Add(index);
        showOkButtonSignal.Dispatch();
        if (++addDecorateNum > 9)
            ShowGuideClikSignal.Dispatch(true);
    }

    static void PlayOnce(string sound) => LumoAudio.PlaySound(sound);
}
