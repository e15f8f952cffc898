/*
 * Runs a visit to the restaurant, from her sitting down to the clearing up. A dish chosen from the
 * menu arrives at OnfoodTriger, which creates its model and its screen; OnCloseMiniGame takes both
 * away again and goes either to EatFood or straight back to the menu. curMiniGameModel and
 * _isEating together tell whether she is busy, and hold back new dishes and the way on. Touch
 * gestures are switched on only while a dish is being made, and given back when the scene is
 * cleaned up.
 */
using SnowTown.Characters.Outfits;
using SnowTown.Kit;
using SnowTown.Kit.Cameras;
using SnowTown.Kit.Sounds;
using SnowTown.Kit.Touch;
using SnowTown.Restaurant.Frame;
using SnowTown.Restaurant.Menu;
using SnowTown.Shell;
using SnowTown.Stories;
using SnowTown.Stories.FirstTime;

namespace SnowTown.Restaurant;

/// <summary>She sits at her table and is hungry: the player takes a dish from the menu, makes it, and she eats it.</summary>
public sealed partial class RestaurantSceneManager : GameGenericSceneBase
{
    const float ComesNearer = 1.6f, TurnsToDish = -12, TurnSeconds = 0.5f, HungryAfter = 0.6f;

    /// <summary>They would lie in the soup.</summary>
    static readonly string[] InTheWay = ["accessories", "gloves"];

    RestaurantUIControl _uiControl = null!;
    /// <summary>
    /// Set together when a dish is opened and cleared together when it closes.
    /// </summary>
    SceneObject? curMiniGameModel, curMiniGameUI;
    /// <summary>
    /// What HideSomeDress took off, remembered so that exactly these items are shown again at the
    /// end.
    /// </summary>
    List<List<LumoDressItemModelSet>>? needHideDress;
    /// <summary>
    /// True once the scene is complete; from then on the next button returns with the menu.
    /// </summary>
    bool full;

    [Inject] public RestaurantGameData gamedata { get; set; } = null!;
    [Inject] public FoodTrigerSignal foodTrigerSignal { get; set; } = null!;
    [Inject] public CloseGameSignal closeGameSignal { get; set; } = null!;
    [Inject] public ControlUISignal controlUISignal { get; set; } = null!;
    [Inject] public EnableFingerGestureSignal enableGestureController { get; set; } = null!;
    [Inject] public FTUEControl FtueControl { get; set; } = null!;

    public GlidingCamera Eye { get; set; } = null!;
    public SceneObject _sceneUImodel { get; set; } = null!;

    // Where dishes in the making hang.
    public Transform gameModelRoot { get; set; } = null!;
    public Transform gameUIRoot { get; set; } = null!;

    /// <summary>How large a dish pops in, and in which time.</summary>
    public float scaleRatio { get; set; } = 1.2f;
    public float animTime { get; set; } = 0.5f;

    LivingFigure Life => CurRole.Animation.animator.Object.Get<LivingFigure>()!;

    /// <summary>
    /// While a dish is open its own screen may offer the way on, if the base class has none.
    /// </summary>
    protected override SceneObject? WayOn => base.WayOn ?? curMiniGameUI.OrNone()?.Get<MiniGameUIControl>()?.WayOn;

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(foodTrigerSignal, OnfoodTriger);
        Listen(closeGameSignal, OnCloseMiniGame);
        Screen.Resized += ShowBoth;
    }

    protected override void RemoveListeners()
    {
        // The event belongs to Screen and not to this scene, so it would go on calling ShowBoth
        // after the scene has gone.
        Screen.Resized -= ShowBoth;
        base.RemoveListeners();
    }

    // ---- she comes in ----

    protected override void initScene()
    {
        base.initScene();
        // Hides the interface already here; the story itself starts in OnLoadingFinished.
        if (FtueControl.NeedShowDialog)
            OnshowDialog();
    }

    protected override void initCharacter()
    {
        base.initCharacter();
        CurRole.Object.ActiveSelf = true;
        CurRole.Transform.LocalAngles = default;   // towards the table
        Eye.Object.Add<RoomForCloseUp>(room => room.GirlsPlace = CurRole.Transform);
        CurRole.Animation.SetAnimatorController("RestaurantAnim_animator");
        CurRole.Animation.SetAnimationData(new RestaurantAnimData());
        CurRole.Animation.SetAutoSwithEnable(true);
        CurRole.Animation.Play(RestaurantGameData.Standby1);
        // No dish is there to be touched yet; OnfoodTriger switches gestures on.
        enableGestureController.Dispatch(false);
        HideSomeDress();
    }

    void HideSomeDress()
    {
        // Categories in which she wears nothing are left out.
        needHideDress = [.. InTheWay.Select(CurRole.Dress.GetDressItemsByCategory).Where(worn => worn.Count > 0)];
        SetDressActive(false);
    }

    void SetDressActive(bool active)
    {
        // Does nothing when needHideDress is null, as when cleaning up before HideSomeDress has
        // run.
        foreach (var item in needHideDress?.SelectMany(worn => worn) ?? [])
            CurRole.Dress.SetDressItemsActive(item.ItemHolder.id, active);
    }

    protected override void initUI()
    {
        // Searched among inactive objects too, so that a hidden menu is found.
        _uiControl = Object.Get<RestaurantUIControl>(Search.Below | Search.Inactive)!;
        base.initUI();
    }

    protected override void OnLoadingFinished()
    {
        base.OnLoadingFinished();
        Eye.Show(DinerView.Waiting, ComesNearer);
        Run(LumoWait.WaitForTime(HungryAfter, () => LumoAudio.PlaySound("sound_effect/tummy")));
        _uiControl.InitUI();
        // With a story to tell, the guide waits for OnHideDialog; otherwise it would point at a
        // menu that can't be seen.
        if (FtueControl.NeedShowDialog)
            FtueControl.ProcessCheckStory(null, OnHideDialog);
        else
            _uiControl.ShowGuide();
    }

    /// <summary>While a story is told there is no menu yet.</summary>
    void OnshowDialog() => ShowInterface(false);

    void OnHideDialog()
    {
        ShowInterface(true);
        _uiControl.ShowGuide();
    }

    void ShowInterface(bool isShown)
    {
        // Only fades the sheet and closes it to touches. The objects stay active, so InitUI can
        // fill the menu while it is invisible.
        var all = LumoLoad.GetOrAddComponent<Group>(_sceneUImodel);
        (all.Alpha, all.TakesTouches) = (isShown ? 1 : 0, isShown);
    }

    // ---- a dish is made ----

    /// <summary>One at a time, and not while she eats.</summary>
    void OnfoodTriger(FoodType type)
    {
        // Creating the model comes last, so none is made while she is busy. If it can't be made,
        // the method ends with the menu untouched.
        if (curMiniGameModel.Exists() || _isEating
            || LumoLoad.Instantiate(type.GetModelName(), gameModelRoot, LumoLoad.TransStayOption.Local) is not { } dish)
            return;
        curMiniGameModel = dish;
        dish.Get<MiniGaneAnim>()!.PopupShow(scaleRatio, animTime);
        curMiniGameUI = LumoLoad.InstantiateOrCreate(type.GetUIName(), gameUIRoot, LumoLoad.TransStayOption.Local);
        // Screens without a ScalePanel give null here and appear without popping in.
        PopIn(curMiniGameUI.Transform.Children.FirstOrDefault(part => part.Object.Name == "ScalePanel")?.Object);
        controlUISignal.Dispatch(false);
        // Gestures wait until the dish has finished popping in.
        Run(LumoWait.WaitForTime(animTime, () => enableGestureController.Dispatch(true)));
        WatchDish(true);
    }

    /// <summary>Her and the dish, whatever the window has become.</summary>
    void ShowBoth()
    {
        // The view is chosen anew after a change of window size, but only while a dish is open, so
        // that the waiting and eating views aren't replaced.
        if (curMiniGameModel.Exists())
            Eye.Show(DinerView.Making);
    }

    void PopIn(SceneObject? panel)
    {
        if (panel == null)
            return;
        // Starts from nothing, so that the tween has a way to grow.
        panel.Transform.LocalScale = Vector3.Zero;
        Tween.Scale(panel, new(scaleRatio), animTime);
    }

    void OnCloseMiniGame(bool finsh, FoodType type, int foodState)
    {
        // A close signal without an open dish, such as a second one for the same dish, is ignored
        // and can't start another meal.
        if (!curMiniGameModel.Exists() || !curMiniGameUI.Exists())
            return;
        WatchDish(false);
        // Eating has to start before the model is destroyed below, since TakeDecorations saves the
        // toppings from it. It also sets _isEating, so she still counts as busy when the model is
        // gone.
        if (finsh)
            EatFood(type, foodState);
        else
            BackToMenu();
        curMiniGameModel.Destroy();
        curMiniGameUI.Destroy();
        (curMiniGameModel, curMiniGameUI) = (null, null);
        enableGestureController.Dispatch(false);
    }

    /// <summary>
    /// Reached when a dish is given up and when one has been eaten. The button shows only if the
    /// scene is complete.
    /// </summary>
    void BackToMenu()
    {
        controlUISignal.Dispatch(true);
        Eye.Show(DinerView.Waiting, animTime);
        SetNextButtonStatus(full);
    }

    /// <summary>She turns to what is being made for her. Nothing else can be chosen meanwhile.</summary>
    void WatchDish(bool watches)
    {
        // She looks at the marked place near the camera, not at the dish, which is far outside the
        // room.
        Life.LookAt = watches ? DishPlace : null;
        Life.Attention = watches ? 0.5f : 0;
        Tween.Turn(CurRole.Object, new(0, watches ? TurnsToDish : 0, 0), TurnSeconds);
        // On closing, the caller decides about camera and button, as eating needs others than the
        // menu does.
        if (!watches)
            return;
        SetNextButtonStatus(false);
        Eye.Show(DinerView.Making, animTime);
    }

    // ---- the end ----

    /// <summary>Her dish would be thrown away. The menu brings the way on back.</summary>
    protected override bool MayGoOn => !curMiniGameModel.Exists() && !_isEating;

    protected override void SceneComplete()
    {
        base.SceneComplete();
        // Comes before the next BackToMenu, which then brings the next button.
        full = true;
        _uiControl.EndGuide();
    }

    /// <summary>Who has won a star doesn't rest her chin on her hands any more.</summary>
    protected override void OnFrame()
    {
        // Checked in each frame because the clips change by themselves; Standby2 is swapped for
        // another as soon as it comes up.
        if (full && CurRole.Animation.CurrAnimData == RestaurantGameData.Standby2)
            CurRole.Animation.SwitchAnimation();
    }

    protected override void cleanUI()
    {
        gamedata.CleanData();
        // Undoes the switching off in initCharacter, so that gestures work after this scene.
        enableGestureController.Dispatch(true);
        base.cleanUI();
    }

    protected override void cleanCharacter()
    {
        (Life.LookAt, Life.Attention) = (null, 0);
        // Things in her hands would otherwise stay with her when the scene is left.
        EmptyHands();
        base.cleanCharacter();
        // Must run before the list is dropped, for it tells which items to put back on.
        SetDressActive(true);
        needHideDress = null;
    }
}
