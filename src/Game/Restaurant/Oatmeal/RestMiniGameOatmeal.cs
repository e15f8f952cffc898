using SnowTown.Restaurant.Frame;

namespace SnowTown.Restaurant.Oatmeal;

/// <summary>A warm bowl to turn and to decorate from all sides. Whatever is put on it sticks where it was let go.</summary>
public sealed class RestMiniGameOatmeal : FoodGame
{
    const string Surface = "kitchen_oatmeal_002";
    const float TurnPerUnit = -30 / 60f, TiltPerUnit = 15 / 60f;   // degrees
    const float LeastTilt = 325, MostTilt = 359;
    const float DecorationSize = 2;

    [Inject] public DragUISignal dragUISignal { get; set; } = null!;
    [Inject] public MiniGameDragSignal minigameDragSignal { get; set; } = null!;
    [Inject] public MiniGameDragStartSignal MiniGameDragStartSignal { get; set; } = null!;
    [Inject] public ShowOKButtonSignal showOkButtonSignal { get; set; } = null!;

    /// <summary>Its parent turns, the one above tilts.</summary>
    public SceneObject foodModel { get; set; } = null!;

    protected override CameraPlace FirstView => new(new(10, 109, -80), new(49.3591f, 3.3747f, 4.3358f));

    protected override void OnStart()
    {
        base.OnStart();
        ShowTip(RestaurantTipType.Oatemal_Decorate);
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(dragUISignal, ProcessUiItemDrag);
        Listen(minigameDragSignal, AddItemModelHandler);
        Listen(MiniGameDragStartSignal, HideTips);
    }

    /// <summary>The bowl follows the finger, however often it is told.</summary>
    void ProcessUiItemDrag(int pDragStatus, PointerEvent eventData)
    {
        if (pDragStatus != DragPinchView.Moves)
            return;
        var (turn, tilt) = (foodModel.Transform.Parent!, foodModel.Transform.Parent!.Parent!);
        turn.LocalAngles += new Vector3(0, eventData.Delta.X * TurnPerUnit, 0);
        tilt.LocalAngles = tilt.LocalAngles with
        {
            X = Math.Clamp(tilt.LocalAngles.X + eventData.Delta.Y * TiltPerUnit, LeastTilt, MostTilt),
        };
    }

    void AddItemModelHandler(FoodType type, int index, Vector3 pScreenPos)
    {
        if (Decorate(type, index, pScreenPos, foodModel, DecorationSize, Surface))
            showOkButtonSignal.Dispatch();
    }
}
