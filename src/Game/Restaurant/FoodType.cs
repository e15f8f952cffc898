namespace SnowTown.Restaurant;

/// <summary>The dishes of the menu.</summary>
public enum FoodType
{
    None = 0,
    Oatmeal = 1,
    Salad = 2,
    Banana = 3,
    Pizza = 4,
    Chocolate = 5,
}

/// <summary>What a dish is made from: its model, its screen, and all that can be put on it.</summary>
public static class FoodTypeExtensions
{
    const int PizzaLeaf = 2;   // grows in two shapes

    /// <summary>Empty for what isn't a dish.</summary>
    public static string GetModelName(this FoodType type) => IsDish(type) ? $"New/{type}_model" : "";

    public static string GetUIName(this FoodType type) => IsDish(type) ? $"New/{type}_game_UI" : "";

    public static string GetFoodDecorateName(this FoodType type, int index) => type switch
    {
        FoodType.Oatmeal => $"Oatmeal/Oatmeal_deco_{index:D3}",
        FoodType.Salad => $"Salad/Salad_deco_{index:D3}",
        FoodType.Banana => "Banana_game_UI",
        FoodType.Pizza when index == PizzaLeaf => $"pizza/pizza_deco_{index:D3}_{Chance.Shared.Next(1, 3)}",
        FoodType.Pizza => $"pizza/pizza_deco_{index:D3}",
        FoodType.Chocolate => $"Chocolate/chocolate_deco_{index:D3}",
        _ => "",
    };

    static bool IsDish(FoodType type) => type is > FoodType.None and <= FoodType.Chocolate;
}
