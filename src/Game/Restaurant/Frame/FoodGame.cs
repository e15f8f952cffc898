using SnowTown.Characters.Roles;
using SnowTown.Kernel.Contexts;
using SnowTown.Kit;
using SnowTown.Kit.Sounds;
using SnowTown.Presentation;

namespace SnowTown.Restaurant.Frame;

/// <summary>In degrees, and in units of what carries the camera.</summary>
public readonly record struct CameraPlace(Vector3 Position, Vector3 Angles);

/// <summary>
/// What all dishes in the making have in common: a camera of their own, the hand that shows how, and decorations.
/// </summary>
public abstract class FoodGame : GameView
{
    [Inject] public RestaurantGameData gameData { get; set; } = null!;
    [Inject] public ControlTipsControl TipsControl { get; set; } = null!;

    /// <summary>Carries the camera that sees only this dish.</summary>
    public SceneObject modelParent { get; set; } = null!;
    public Camera modelCamera { get; private set; } = null!;

    float _scale = DishStage.Scale;

    /// <summary>Where the camera stands at first.</summary>
    protected abstract CameraPlace FirstView { get; }

    protected override void OnRegister()
    {
        base.OnRegister();
        modelCamera = modelParent.Get<Camera>(Search.Below | Search.Inactive)!;
        LookFrom(FirstView);
        Gestures.AreSwipesToldEarly = true;
        Screen.Resized += Fit;
    }

    protected override void OnUnRegister()
    {
        Gestures.AreSwipesToldEarly = false;
        Screen.Resized -= Fit;
        base.OnUnRegister();
    }

    void Fit()
    {
        modelCamera.FieldOfView *= _scale / DishStage.Scale;
        _scale = DishStage.Scale;
    }

    /// <summary>The dish has popped in.</summary>
    public virtual void StartGame()
    {
    }

    protected void LookFrom(CameraPlace place, float seconds = 0)
    {
        var eye = modelCamera.Object;
        DishStage.LightFromBehind(modelCamera, place.Angles.Y, Transform.Position);
        if (seconds <= 0)
        {
            (eye.Transform.LocalPosition, eye.Transform.LocalAngles) = (place.Position, place.Angles);
            return;
        }
        Tween.Move(eye, place.Position, seconds);
        Tween.Turn(eye, place.Angles, seconds);
    }

    /// <summary>A step is done, and she can hardly wait.</summary>
    protected static void Praise() => LumoRoot.GetInstance<LumoRoleControl>()?.CurRole?.Animation.Play(RestaurantGameData.smile);

    protected void ShowTip(RestaurantTipType type) => TipsControl.Dispatch(type, true);
    protected void HideTips() => TipsControl.Dispatch(RestaurantTipType.None, false);

    /// <summary>The player's decorations; made when the first one comes.</summary>
    protected SceneObject Decorations(SceneObject on, float size = 1)
    {
        if (gameData.foodAddDecoreate.Exists())
            return gameData.foodAddDecoreate;
        var all = on.Child("decorate");
        all.Transform.LocalScale = new(size);
        return gameData.foodAddDecoreate = all;
    }

    /// <summary>Whether what is let go at this point of the screen falls on the surface of that name.</summary>
    protected bool IsOver(string surface, Vector3 screen, out RayHit hit) =>
        Physics.Ray(modelCamera.RayAt(screen.AsVector2()), out hit) && hit.Collider.Object.Name == surface;

    /// <summary>Puts an ingredient where it was let go, standing out of the surface of that name. False beside it.</summary>
    protected bool Decorate(FoodType type, int index, Vector3 screen, SceneObject on, float size, string surface, float lift = 0)
    {
        var name = type.GetFoodDecorateName(index);
        if (name == "")
            return false;
        var all = Decorations(on, size);
        if (!IsOver(surface, screen, out var hit))
            return false;
        var added = LumoLoad.InstantiateOrCreate(name, all.Transform).Transform;
        (added.Position, added.Forward) = (hit.Point + hit.Normal * lift, hit.Normal);
        all.SetLayer(on.Layer);
        Plop.Land(added.Object);
        LumoAudio.PlaySound(LumoAudioID.Button_Click_02);
        return true;
    }
}
