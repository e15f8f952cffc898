namespace SnowTown.Look.Light;

/// <summary>What things to eat are made of. Models in the album "Food" name them as their materials.</summary>
/// <param name="Wet">How clearly a window is seen in it.</param>
/// <param name="Soft">How far light goes into it.</param>
/// <param name="Relief">How uneven it is, in its own units, and how far apart the bumps lie.</param>
/// <param name="Through">The colour that shines through where it turns away from the light.</param>
public readonly record struct FoodStuff(float Wet, float Soft, (float Depth, float Size) Relief = default, Color? Through = null)
{
    /// <summary>Of all models that are made of these.</summary>
    public static string Album => "Food";

    static readonly Color Golden = new(1, 0.70f, 0.28f), Baked = new(1, 0.62f, 0.30f), Red = new(1, 0.35f, 0.20f),
        Creamy = new(1, 0.86f, 0.66f);

    static readonly Dictionary<string, FoodStuff> All = new(StringComparer.OrdinalIgnoreCase)
    {
        [nameof(Porcelain)] = new(0.65f, 0.3f, Through: new(0.7f, 0.85f, 1)),
        [nameof(Wood)] = new(0.1f, 0.2f),
        [nameof(Metal)] = new(0.6f, 0),
        [nameof(Handle)] = new(0.5f, 0.3f),
        [nameof(Porridge)] = new(0.2f, 0.9f, (0.3f, 3), new(1, 0.82f, 0.55f)),
        [nameof(Honey)] = new(0.9f, 1, Through: new(1, 0.62f, 0.12f)),
        [nameof(Berry)] = new(0.6f, 0.55f, Through: new(1, 0.45f, 0.5f)),
        [nameof(Nut)] = new(0.15f, 0.5f, (0.25f, 2), Baked),
        [nameof(Peel)] = new(0.22f, 0.6f, (0.1f, 2.5f), new(1, 0.8f, 0.35f)),
        [nameof(Banana)] = new(0.16f, 1, (0.3f, 2.2f), new(1, 0.83f, 0.52f)),
        [nameof(Crust)] = new(0, 0.55f, (0.5f, 3.2f), Baked),
        [nameof(Sauce)] = new(0.5f, 0.5f, (0.8f, 6), Red),
        [nameof(Spread)] = new(0.22f, 0.5f, Through: Red),
        [nameof(Cheese)] = new(0.42f, 0.75f, (0.55f, 5), Golden),
        [nameof(Salami)] = new(0.5f, 0.5f, (0.28f, 4.5f), Red),
        [nameof(Chocolate)] = new(0.8f, 0.55f, Through: new(1, 0.5f, 0.25f)),
        [nameof(Cream)] = new(0.12f, 0.95f, Through: Creamy),
        [nameof(Fruit)] = new(0.5f, 0.7f, Through: new(1, 0.75f, 0.4f)),
        [nameof(Lettuce)] = new(0.22f, 0.9f, (0.25f, 3.5f), new(0.86f, 1, 0.35f)),
    };

    public const string
        Porcelain = nameof(Porcelain), Wood = nameof(Wood), Metal = nameof(Metal), Handle = nameof(Handle),
        Porridge = nameof(Porridge), Honey = nameof(Honey), Berry = nameof(Berry), Nut = nameof(Nut),
        Peel = nameof(Peel), Banana = nameof(Banana),
        Crust = nameof(Crust), Sauce = nameof(Sauce), Spread = nameof(Spread), Cheese = nameof(Cheese), Salami = nameof(Salami),
        Chocolate = nameof(Chocolate), Cream = nameof(Cream), Fruit = nameof(Fruit), Lettuce = nameof(Lettuce);

    /// <summary>From now on everybody finds them among the materials.</summary>
    public static void Register() =>
        Resources.AddFamily($"Materials/{Album}", name => All.TryGetValue(name, out var stuff) ? stuff.Make() : null);

    Material Make()
    {
        var material = new Material(Shader.Find("Food")!);
        material.Set("_Wet", Wet);
        material.Set("_Soft", Soft);
        material.Set("_Relief", Relief.Depth);
        material.Set("_ReliefSize", MathF.Max(Relief.Size, 1));
        material.Set("_Through", Through ?? Baked);
        return material;
    }
}
