/*
 * Takes the pizza from the oven to the guest. ShowBake plays the baking, trades the raw pizza for
 * the baked one behind a misted glass and switches to the Cut step. ShowBoard brings the board
 * forward and starts the arrival clip; from then on each accepted swipe raises cutIndex and runs
 * StartCut, until the third cut leads to Serve. isPlayAni and canControl keep finger and swipe out
 * while a clip plays or the board still moves.
 */
namespace SnowTown.Restaurant.Pizza;

// In the oven the cheese melts over all that the child has put on it, and then it is cut.
public sealed partial class RestMiniGamePizza
{
    const int Cuts = 3, Pieces = 6;
    const float StrokeLength = 70, ByFinger = 0.3f;

    const float Arrives = 0.9f, MeltSeconds = 1.9f, Melted = -0.03f;

    /// <summary>
    /// In the shelf's units, where Z points up; Upright undoes the shelf's own turn of -90 degrees.
    /// </summary>
    static readonly Vector3 OnShelf = new(0, 0, 0.43f), BelowShelf = new(0, 0, -0.08f), Upright = new(90, 0, 0);

    readonly string[] CutAniNames = ["enter", "first", "second", "third"];
    /// <summary>
    /// Cuts made so far, 0 to 3; it is also the index of the clip that StartCut plays.
    /// </summary>
    int cutIndex;
    bool isPlayAni;

    public SceneObject bakeOject { get; set; } = null!;

    /// <summary>The glow below the pizza.</summary>
    public SceneObject Heat { get; set; } = null!;
    public SceneObject cutPanel { get; set; } = null!;
    public ClipPlayer finalPizzaModel { get; set; } = null!;
    public ClipPlayer pizzaCutter { get; set; } = null!;

    IEnumerator ShowBake()
    {
        itemPanelControl.Dispatch(false, 0);
        nextStepSignal.Dispatch(false);
        ShowGuideClikSignal.Dispatch(false);
        bakeOject.ActiveSelf = true;
        pizza_Root.ActiveSelf = false;
        var (parent, shelf, glass) = (pizza_Root.Transform.Parent, bakeOject.Transform.Find("Dummy004")!,
            bakeOject.Transform.Find("oven_glass")!.Object);
        var oven = bakeOject.Get<ClipPlayer>(Search.Below)!;
        oven.Play("bake");
        yield return Wait.Seconds(0.86f);
        Put(pizza_Root, shelf, OnShelf, Upright);
        // It lands at 0.96 seconds, just before the bake clip moves the shelf at 1.0.
        Tween.MoveAxis(pizza_Root, Axis.Z, 0.01f, 0.1f);
        yield return Wait.Seconds(Arrives);
        var table = cutPanel.Transform.Parent;
        Melt(shelf);
        yield return Wait.Seconds(1.8f - Arrives);
        // 2.66 seconds have passed by now. The rest of the 2.7 second clip and 3 more make 3.04,
        // split in three: mist up, hold, mist away.
        var third = (oven.Clips["bake"].Seconds - 2.66f + 3) / 3;
        Tween.Fade(glass, 1, third);
        yield return Wait.Seconds(third);
        TakeToppings();
        // Put also shows the thing, so hiding it has to come after.
        Put(pizza_Root, parent, default, default);
        pizza_Root.ActiveSelf = false;
        Put(cutPanel, shelf, new(0, 0, 0.023f), Upright);
        yield return Wait.Seconds(third);
        Tween.Fade(glass, 0, third);
        yield return Wait.Seconds(third);
        oven.Play("bake_over");
        yield return Wait.Seconds(oven.Clips["bake_over"].Seconds);
        // Keeps its place in the world, so that it doesn't jump before ShowBoard moves it home.
        cutPanel.Transform.SetParent(table, Keep.World);
        Praise();
        SwitchToStep(CookPizzaStep.Cut);
    }

    /// <summary>The baked pizza wells up through the raw one.</summary>
    void Melt(Transform shelf)
    {
        Tween.Fade(Heat, 0.9f, MeltSeconds / 2);
        Put(cutPanel, shelf, BelowShelf, Upright);
        // Put has just shown the board with the wheel on it; ShowBoard brings the wheel back.
        pizzaCutter.Object.ActiveSelf = false;
        Tween.MoveAxis(cutPanel, Axis.Z, Melted, MeltSeconds);
    }

    static void Put(SceneObject thing, Transform? on, Vector3 place, Vector3 angles)
    {
        thing.Transform.SetParent(on, Keep.World);   // the shelf's own units are larger
        (thing.Transform.LocalPosition, thing.Transform.LocalAngles, thing.ActiveSelf) = (place, angles, true);
    }

    /// <summary>Each lies on the baked piece where the child has put it.</summary>
    void TakeToppings()
    {
        foreach (var topping in gameData.foodAddDecoreate.OrNone()?.Transform.Children.ToList() ?? [])
        {
            var at = topping.LocalPosition;
            // The reverse of PizzaCuts.Way: X -10 and Z 10 give 45 degrees and so Piece1, X 10 and
            // Z 10 give 315 and Piece6.
            var angle = (float.RadiansToDegrees(MathF.Atan2(-at.X, at.Z)) + 360) % 360;
            topping.SetParent(finalPizzaModel.Transform.Find($"Piece{(int)(angle / 60) % Pieces + 1}")!);
            topping.LocalPosition = at with { Y = MathF.Max(at.Y, 8) };
        }
    }

    void ShowBoard()
    {
        bakeOject.ActiveSelf = false;
        Tween.Turn(cutPanel, default, BoardSeconds);
        Tween.Move(cutPanel, default, BoardSeconds).Then(() =>
        {
            canControl = pizzaCutter.Object.ActiveSelf = true;
            Run(StartCut());
        });
    }

    /// <summary>The wheel sets out with the finger.</summary>
    void LeadCutter(DragGesture drag)
    {
        if (!canControl || isPlayAni || cutIndex >= Cuts)
            return;
        // A pull of 35 gives half of 0.3, a share of 0.15; when the finger lifts, the wheel goes
        // back to the start.
        var share = drag.Phase == GesturePhase.Ended
            ? 0
            : Math.Clamp(Vector2.Distance(drag.StartPosition, drag.Position) / StrokeLength, 0, 1) * ByFinger;
        pizzaCutter.Transform.LocalPosition = PizzaCuts.WheelAt(cutIndex, share);
    }

    void ProcessSwipeGesture(SwipeGesture swipe)
    {
        if (curStep != CookPizzaStep.Cut || !canControl || isPlayAni || cutIndex >= Cuts)
            return;
        HideTips();
        cutIndex++;
        Run(StartCut());
    }

    IEnumerator StartCut()
    {
        isPlayAni = true;
        var name = CutAniNames[cutIndex];
        pizzaCutter.Play(name);
        finalPizzaModel.Play(name);
        if (cutIndex > 0)
            PlayOnce("sound_effect/5.03");
        if (cutIndex == Cuts)
            CheeseStrings.Span(finalPizzaModel.Object);
        // The pizza's clip counts, not the wheel's: the last one takes 1.1 seconds against 0.5.
        yield return Wait.Seconds(finalPizzaModel.Clips[name].Seconds);
        isPlayAni = false;
        // The tips for the cuts must follow one another in the enum: cutIndex 1 shows the one
        // after Pizza_Cut1.
        if (cutIndex < Cuts)
            ShowTip(RestaurantTipType.Pizza_Cut1 + cutIndex);
        else
            Serve();
    }

    /// <summary>She gets the piece with the most on it.</summary>
    void Serve()
    {
        // Each piece's model counts as a child too, which adds one to all and changes nothing. On
        // a tie, or without toppings, the first piece wins.
        var best = Enumerable.Range(0, Pieces).MaxBy(i => Piece(i).Children.Count);
        var all = gameData.foodAddDecoreate = new SceneObject("decorate", Transform);
        foreach (var topping in Piece(best).Children.Where(part => part.Object.Name.StartsWith("pizza_deco")).ToList())
            topping.SetParent(all.Transform);
        // Turns the chosen piece's middle onto the Z axis: index 2 lies at 150 degrees.
        all.Transform.LocalAngles = new(0, 30 + best * 60, 0);
        closeGameSignal.Dispatch(true, FoodType.Pizza, 0);
    }

    Transform Piece(int index) => finalPizzaModel.Transform.Find($"Piece{index + 1}")!;
}
