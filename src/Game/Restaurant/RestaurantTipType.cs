/*
 * Names the hints that the guiding hand can give and holds the stroke that it draws for each.
 * TipPath.Of finds the stroke in one private table keyed by the enum. Its ends are offsets from
 * the middle of the dish, with x to the right and y upwards.
 */
namespace SnowTown.Restaurant;

/// <summary>The ways that the hand shows over a dish.</summary>
public enum RestaurantTipType
{
    None = 0,
    SaladCutHorizontal = 1,
    SaladCutVertical = 2,
    SaladCheeseLeftRight = 3,
    SaladSauceLeft = 4,
    SaladDecorateLeftDown = 5,
    SaladDragLeft = 6,
    BananaPeelCutDown = 7,
    Pizza_ketchup = 8,
    Pizza_Cut1 = 9,
    Pizza_Cut2 = 10,
    Pizza_Cut3 = 11,
    Pizza_Decorate = 12,
    Chocolate_pour = 13,
    Chocolate_Decorate = 14,
    Oatemal_Decorate = 15,
}

/// <summary>
/// From here to there, in units of the screen from the middle of the dish; rubbing to and fro, or anew from the beginning.
/// </summary>
public readonly record struct TipPath(Vector2 Start, Vector2 End, bool IsPingPong = false)
{
    /// <summary>
    /// Each direction has to agree with the gesture that its step accepts: SaladCutVertical runs
    /// from y 100 to y -100, and the salad counts those swipes only if they lead down. Change just
    /// one of the two and the hand teaches a stroke that does nothing.
    /// </summary>
    static readonly Dictionary<RestaurantTipType, TipPath> All = new()
    {
        [RestaurantTipType.SaladCutHorizontal] = new(new(-120, 0), new(120, 0)),
        [RestaurantTipType.SaladCutVertical] = new(new(0, 100), new(0, -100)),
        [RestaurantTipType.SaladCheeseLeftRight] = new(new(-80, 30), new(110, 30), IsPingPong: true),
        [RestaurantTipType.SaladSauceLeft] = new(new(188, 137), new(-57, -33)),
        [RestaurantTipType.SaladDecorateLeftDown] = new(new(250, 180), new(-30, -50)),
        [RestaurantTipType.SaladDragLeft] = new(new(320, 135), new(76, 6)),
        [RestaurantTipType.BananaPeelCutDown] = new(new(0, 150), new(0, -150)),
        [RestaurantTipType.Pizza_ketchup] = new(new(160, 205), new(-180, -110), IsPingPong: true),
        [RestaurantTipType.Pizza_Cut1] = new(new(142, -80), new(-191, 95)),
        [RestaurantTipType.Pizza_Cut2] = new(new(142, 95), new(-198, -95)),
        [RestaurantTipType.Pizza_Cut3] = new(new(-42, -154), new(-42, 175)),
        [RestaurantTipType.Pizza_Decorate] = new(new(265, 186), new(-72, -5)),
        [RestaurantTipType.Chocolate_pour] = new(new(161, -29), new(-154, -29)),
        [RestaurantTipType.Chocolate_Decorate] = new(new(265, 186), new(-72, -5)),
        [RestaurantTipType.Oatemal_Decorate] = new(new(267, 152), new(-5, -1)),
    };

    /// <summary>
    /// None has no row, so it gets the default struct, with both ends at zero and no rubbing,
    /// instead of an exception.
    /// </summary>
    public static TipPath Of(RestaurantTipType type) => All.GetValueOrDefault(type);
}
