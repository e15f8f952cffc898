using SnowTown.Characters.Roles;
using SnowTown.Kernel.Contexts;

namespace SnowTown.Restaurant.Menu;

/// <summary>While a dish is in the player's hand her eyes follow it, and near her plate that trembles.</summary>
sealed class Appetite : SceneComponent
{
    const float FromCamera = 1.7f;   // metres: a little before her
    const float Attention = 0.6f;
    const float Near = 250, Trembling = 4, Pace = 50;   // units of the screen, degrees, radians a second

    Transform _watched = null!;
    LivingFigure? _guest;   // while she follows a dish

    public RestaurantUIControl Menu { get; set; } = null!;
    public Transform Plate { get; set; } = null!;

    static LivingFigure Guest => LumoRoot.GetInstance<LumoRoleControl>()!.CurRole!.Animation.animator.Object.Get<LivingFigure>()!;

    protected override void OnStart() => _watched = Object.Child("Dish in hand").Transform;

    protected override void OnFrame()
    {
        if (Menu.DishInHand is { } dish)
            Follow(_guest ??= Guest, Interface.ToScreen(dish.Position));
        else if (_guest != null)
            LetGo(_guest);
    }

    /// <summary>She may be looking at something else already.</summary>
    void LetGo(LivingFigure guest)
    {
        if (guest.LookAt == _watched)
            (guest.LookAt, guest.Attention) = (null, 0);
        (Plate.LocalAngles, _guest) = (default, null);
    }

    void Follow(LivingFigure guest, Vector2 finger)
    {
        _watched.Position = Camera.Main!.RayAt(finger).At(FromCamera);
        (guest.LookAt, guest.Attention) = (_watched, Attention);
        var near = MathF.Max(0, 1 - Vector2.Distance(finger, Interface.ToScreen(Menu.trigerTarget.Transform.Position)) / Near);
        Plate.LocalAngles = new(0, 0, near * Trembling * MathF.Sin(Pace * Clock.Now));
    }
}
