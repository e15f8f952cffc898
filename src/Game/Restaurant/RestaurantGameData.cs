using SnowTown.Characters.Motion;

namespace SnowTown.Restaurant;

/// <summary>A dish on the menu.</summary>
public sealed class FoodData(string iconName, FoodType foodType)
{
    public string IconName = iconName;
    public FoodType foodType = foodType;
}

/// <summary>What menu, dishes and scene know together, for one visit.</summary>
public sealed class RestaurantGameData
{
    const float Near = 2;   // from the target on the table

    public static readonly QWAnimationData
        EatBanana1 = Once("restaurant_eating_food_banana"),
        EatBanana2 = Once("restaurant_eating_food_banana_01"),
        EatOatmeal = Once("restaurant_eating_food_oatmeal"),
        EatSalad = Once("restaurant_eating_food_salad"),
        EatPizza = Once("restaurant_eating_food_pizza"),
        Eatchocolate = Once("restaurant_eating_food_chocolate"),
        Standby1 = Once("restaurant_eating_food_standby01"),
        Standby2 = Once("restaurant_eating_food_standby02"),
        smile = Once("restaurant_eating_food_smile");

    public RestaurantGameData() => InitFoodDatas();

    /// <summary>From the top of the menu to its end.</summary>
    public List<FoodData> foodDatas { get; private set; } = [];

    /// <summary>What the player put on the salad, by number.</summary>
    public List<int> saladDecorate { get; } = [];

    /// <summary>Where dishes belong; none while the menu isn't there.</summary>
    public SceneObject? trigerTarget { get; set; }

    /// <summary>Holds all that the player put on the dish. The eaten dish takes it over.</summary>
    public SceneObject? foodAddDecoreate { get; set; }

    public void InitData() => InitFoodDatas();

    public void InitFoodDatas() => foodDatas =
    [
        new("kitchen_icon_oatmeal", FoodType.Oatmeal),
        new("kitchen_icon_banana", FoodType.Banana),
        new("kitchen_icon_salad", FoodType.Salad),
        new("kitchen_icon_pizza", FoodType.Pizza),
        new("kitchen_icon_chocolate", FoodType.Chocolate),
    ];

    public List<FoodData> GetFoodDatas() => foodDatas;

    public bool CloseTarget(Vector3 position) =>
        trigerTarget.Exists() && Vector3.Distance(trigerTarget.Transform.Position, position) < Near;

    public void CleanData() => trigerTarget = null;

    static QWAnimationData Once(string clip) => new(clip, "", WrapMode.Once);
}
