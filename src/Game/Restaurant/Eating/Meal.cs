using SnowTown.Characters.Motion;

namespace SnowTown.Restaurant.Eating;

/// <summary>What she eats with.</summary>
enum Utensil
{
    Hands,
    Fork,
    Spoon,
}

/// <summary>How a dish is eaten: what she does, the model that grows less meanwhile, and fork or spoon with their clip.</summary>
/// <param name="Lifted">When it leaves the table and takes its shadow along, and when it is back.</param>
sealed record Meal(QWAnimationData Clip, string Model, Utensil Utensil = Utensil.Hands, string UtensilClip = "",
    (float From, float To) Lifted = default)
{
    static readonly int[] Coins = [3, 3, 5, 5, 3], Points = [40, 50, 60, 65, 40];

    static readonly Dictionary<(FoodType, int), Meal> All = new()
    {
        [(FoodType.Oatmeal, 0)] = new(RestaurantGameData.EatOatmeal, "Oatmeal/Oatmeal", Utensil.Spoon, "oatmeal_Spoon", (0.9f, 9.4f)),
        [(FoodType.Chocolate, 0)] = new(RestaurantGameData.Eatchocolate, "Chocolate/Chocolate", Utensil.Spoon, "chocolate_Spoon", (0.9f, 3.9f)),
        [(FoodType.Salad, 0)] = new(RestaurantGameData.EatSalad, "Salad/Salad", Utensil.Fork, "salad_fork", (2.1f, 9.4f)),
        [(FoodType.Pizza, 0)] = new(RestaurantGameData.EatPizza, "pizza/pizza"),
        [(FoodType.Banana, 0)] = new(RestaurantGameData.EatBanana1, "Banana/banana"),
        [(FoodType.Banana, 1)] = new(RestaurantGameData.EatBanana2, "Banana/banana_01", Utensil.Fork, "banana_fork", (2.1f, 10.5f)),
    };

    public static IEnumerable<Meal> Everything => All.Values;

    /// <param name="food">The dish.</param>
    /// <param name="state">1: the banana is in slices.</param>
    public static Meal Of(FoodType food, int state) => All[(food, state)];

    public static (int Coins, int Points) WorthOf(FoodType food) => (Coins[(int)food - 1], Points[(int)food - 1]);
}
