using SnowTown.Look;
using SnowTown.Presentation;
using SnowTown.Stories.Guides;

namespace SnowTown.Restaurant.Menu;

/// <summary>The menu, and the hand that shows a new guest how to order.</summary>
public sealed class RestaurantUIControl : GameView
{
    const float Shown = 0, Hidden = 185, SlideSeconds = 0.2f;
    const float HandRests = 0.3f;
    const float HopAfter = 0.06f, HopSeconds = 0.35f;
    const float NextHop = 0.4f;

    readonly List<FoodItemButton> _dishes = [];
    Transform? guideTarget;
    Routine? guideCoroutine;
    float _alone;
    bool _guides, _hopsFirst;

    [Inject] public RestaurantGameData gamedata { get; set; } = null!;
    [Inject] public ControlUISignal controlUISignal { get; set; } = null!;
    [Inject] public FoodTrigerSignal foodTrigerSignal { get; set; } = null!;

    /// <summary>Below it the dishes stand.</summary>
    public SceneObject m_foodGrid { get; set; } = null!;

    /// <summary>Lies over the plate.</summary>
    public SceneObject trigerTarget { get; set; } = null!;

    /// <summary>What slides.</summary>
    public SceneObject mainUI { get; set; } = null!;
    public SceneObject? handTrans { get; set; }
    public SceneObject? circleTrans { get; set; }

    /// <summary>Of the hand's way.</summary>
    public float time { get; set; } = 1.5f;

    /// <summary>The one that follows the player's finger.</summary>
    public Transform? DishInHand
    {
        get
        {
            foreach (var dish in _dishes)
                if (dish.IsInHand)
                    return dish.m_DragTrans;
            return null;
        }
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(controlUISignal, ControlUI);
        Listen(foodTrigerSignal, ShowNextAfter);
    }

    public void InitUI()
    {
        gamedata.trigerTarget = trigerTarget;
        foreach (var food in gamedata.GetFoodDatas())
        {
            var dish = FoodItemButton.CreateFoodButton(food, m_foodGrid.Transform);
            dish.onPress = OnFoodItemPress;
            _dishes.Add(dish);
            if (food.foodType == FoodType.Oatmeal)
                guideTarget = dish.Transform;
        }
        Hide(handTrans);
        Hide(circleTrans);
        ControlUI(true);
    }

    /// <summary>The dishes hop in one after the other.</summary>
    public void ControlUI(bool show)
    {
        Tween.MoveAxis(mainUI, Axis.X, show ? Shown : Hidden, SlideSeconds);
        if (!show)
            return;
        foreach (var (i, dish) in _dishes.Index())
        {
            dish.Transform.LocalScale = Vector3.Zero;
            Tween.Scale(dish.Object, Vector3.One, HopSeconds).After(SlideSeconds + i * HopAfter).With(Ease.OutBack);
        }
    }

    // ---- the hand ----

    public void ShowGuide()
    {
        _guides = true;
        Run(ShowFoodGuide(guideTarget));
    }

    /// <summary>She has won her star: another hand points to the way on. She may still order.</summary>
    public void EndGuide()
    {
        _guides = false;
        SetTipState(false, null);
    }

    /// <summary>Next time the hand shows the dish that follows on the menu.</summary>
    void ShowNextAfter(FoodType ordered)
    {
        _hopsFirst = true;
        guideTarget = _dishes[(_dishes.FindIndex(dish => dish.Object.Name == $"{ordered}") + 1) % _dishes.Count].Transform;
    }

    /// <summary>
    /// Left alone, a guest who has only tapped so far sees the hand again; after a meal dishes hop first, because they want to be
    /// eaten.
    /// </summary>
    protected override void OnFrame()
    {
        var isWaiting = _guides && guideCoroutine == null && mainUI.Transform.LocalPosition.X == Shown && Pointers.All.Count == 0;
        _alone = isWaiting ? _alone + Clock.Delta : 0;
        if (_alone < Invitation.Patience)
            return;
        _alone = 0;
        if (_hopsFirst)
            Run(Tempt());
        else
            ShowGuide();
        _hopsFirst = false;
    }

    /// <summary>Two of them, one after the other.</summary>
    IEnumerator Tempt()
    {
        var first = Chance.Shared.Next(0, _dishes.Count);
        _dishes[first].Object.Bump();
        yield return Wait.Seconds(NextHop);
        _dishes[(first + 2) % _dishes.Count].Object.Bump();
    }

    public IEnumerator ShowFoodGuide(Transform? target)
    {
        yield return Wait.EndOfFrame;
        SetTipState(true, target);
    }

    /// <summary>Whoever touches a dish needs it no more.</summary>
    public void OnFoodItemPress(bool enable) => SetTipState(false, null);

    public void SetTipState(bool state, Transform? targetPos)
    {
        guideCoroutine?.Stop();
        guideCoroutine = null;
        if (!state)
            Hide(circleTrans);
        if (!handTrans.Exists())
            return;
        Tween.Cancel(handTrans);
        if (state && targetPos != null)
            guideCoroutine = Run(StartArrow(targetPos));
        else
            Hide(handTrans);
    }

    /// <summary>The window may change meanwhile.</summary>
    IEnumerator StartArrow(Transform dish)
    {
        yield return Wait.EndOfFrame;
        if (circleTrans.Exists())
            circleTrans.ActiveSelf = true;
        while (handTrans.Exists())
        {
            handTrans.Transform.Position = dish.Position;
            handTrans.ActiveSelf = true;
            Tween.Move(handTrans, circleTrans!.Transform.LocalPosition, time).With(Ease.Linear);
            yield return Wait.Seconds(time);
            Hide(handTrans);
            yield return Wait.Seconds(HandRests);
        }
    }

    static void Hide(SceneObject? part) => _ = part.Exists() && (part.ActiveSelf = false);
}
