/*
 * Turns one dish on the menu into a picture that can be dragged and that orders itself once near
 * the plate. CreateFoodButton makes it from its template and fills it with data; from then on the
 * drag callbacks do the work. Each move is checked against gameData.CloseTarget, and the first
 * that comes close dispatches the food type. _isServed then shuts out later moves and the base's
 * end handling until the next drag starts.
 */
using SnowTown.Kit;
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Tools;
using SnowTown.Look;

namespace SnowTown.Restaurant.Menu;

/// <summary>A dish on the menu. Pulled onto the table it is made there.</summary>
public sealed class FoodItemButton : LumoUIDragButton
{
    const string Template = "FoodItem";
    const float Radius = 56, Photo = 112, HeldSize = 1.5f, GrowSeconds = 0.12f;

    FoodData m_FoodData = null!;
    /// <summary>
    /// Size of the photo at rest, read once in InitUI; both tweens work from it, so repeated drags
    /// don't add up.
    /// </summary>
    Vector3 recordScale;
    bool _isServed;   // once each time it is pulled

    [Inject] public RestaurantGameData gameData { get; set; } = null!;
    [Inject] public FoodTrigerSignal foodTrignerSignal { get; set; } = null!;

    public Action<bool>? onPress { get; set; }

    public bool IsInHand => m_InDrag && !_isServed;

    [Template(Template)]
    static void Look(SceneObject root)
    {
        root.Sized(2 * Radius, 2 * Radius).Add<Picture>(plate => plate.Sprite = Sprites.Disc);
        root.Get<Picture>()!.Color = Palette.Pink.Mix(Palette.Coral, 0.3f).Tint(0.5f).ToColor();
        var photo = Ui.Picture(root, "Photo", null, Photo, Photo);
        root.Add<FoodItemButton>(button =>
        {
            (button.m_MainImage, button.m_DragTrans, button.m_EnableBackAnimation) = (photo, photo.Transform, true);
            button.pressScale.Used = false;
        });
    }

    public static FoodItemButton CreateFoodButton(FoodData data, Transform parent)
    {
        var button = LumoLoad.InstantiateOrCreate<FoodItemButton>(Template, parent);
        // InitUI reads the data for picture and name, so it must be set first.
        button.m_FoodData = data;
        button.InitUI();
        return button;
    }

    void InitUI()
    {
        LumoSprite.SetSprite(MainImage!, $"Sprite/{m_FoodData.IconName}");
        recordScale = MainImage!.Transform.LocalScale;
        // RestaurantUIControl.ShowNextAfter finds a dish by this name, so it must stay the plain
        // food type.
        Object.Name = $"{m_FoodData.foodType}";
    }

    protected override void OnButtonPress(bool press)
    {
        onPress?.Invoke(press);
        base.OnButtonPress(press);
    }

    protected override void OnQWDragStart(PointerEvent e)
    {
        base.OnQWDragStart(e);
        _isServed = false;
        Tween.Scale(MainImage!.Object, recordScale * HeldSize, GrowSeconds);
    }

    /// <summary>It needn't be let go: near the plate it jumps there.</summary>
    protected override void OnQWDragMove(PointerEvent e)
    {
        if (_isServed)
            return;
        base.OnQWDragMove(e);
        if (!m_InDrag || !gameData.CloseTarget(m_DragTrans.Position))
            return;
        // Set before StopDrag, so that an end of the drag raised from there already finds it
        // served.
        _isServed = true;
        StopDrag(e);
        foodTrignerSignal.Dispatch(m_FoodData.foodType);
    }

    protected override void OnQWDragEnd(PointerEvent e)
    {
        if (!_isServed)
            base.OnQWDragEnd(e);
    }

    protected override void OnMoveBackFinish()
    {
        base.OnMoveBackFinish();
        Tween.Scale(MainImage!.Object, recordScale, GrowSeconds);
    }
}
