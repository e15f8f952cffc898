/*
 * Builds what the chocolate game is played with: the model with jug, cup, drink, stream and steam,
 * the screen with its keys, and the creams and toppings. The model's template hands some parts to
 * RestMiniGameChocolate, which finds the others by name or type below the set, so the names in
 * both must agree. A cream is first built as a topping and then gets glints and CreamAnim.
 * EatenChocolate uses Size and the Model helper too, so a change to them reaches the served cup as
 * well.
 */
using SnowTown.Kit.Effects;
using SnowTown.Look;
using SnowTown.Restaurant.Frame;

namespace SnowTown.Restaurant.Chocolate;

/// <summary>
/// Jug and cup, creams and toppings. These are as large as in her hand, and lie on their backs; the cup in the making raises and
/// enlarges them.
/// </summary>
static class ChocolateTemplates
{
    /// <summary>Of the cup that is made, in metres.</summary>
    public const float Size = 0.0016f;

    const float Opening = 19, Empty = -38;

    static readonly Vector3 CupAt = new(9, -30, 0);   // from the middle between it and the jug
    static readonly Vector3 OnTable = new(0, -46, 0);   // until the cup comes nearer

    [Template("New/Chocolate_model")]
    static void Model(SceneObject root) => DishStage.AddTo<RestMiniGameChocolate>(root, Opening, (game, panel) =>
    {
        // Stand and set are two levels because the game moves each by itself: the set goes to the
        // places for each step, the stand to CupNear after pouring.
        var stand = panel.Child("Stand");
        stand.Transform.LocalPosition = OnTable;
        var set = stand.Child("Chocolate");
        var things = set.Child("Things");
        things.Transform.LocalPosition = CupAt;
        Model(things, "Food/ChocolateCup");
        things.LieOnCloth(70);
        var drink = Model(things, "Food/ChocolateDrink");
        (drink.Name, drink.Transform.LocalPosition, drink.Transform.LocalScale) = ("Drink", new(0, Empty, 0), new(0.8f, 1, 0.8f));
        // Creams and toppings have a scale of 0.0016 and a turn of 90 degrees about X. Below this
        // cup, at 1 / 0.0016 = 625 and -90 degrees, both cancel out.
        var cup = things.Child("hot_chocolate_cup_001");
        (cup.Transform.LocalAngles, cup.Transform.LocalScale) = (new(-90, 0, 0), new(1 / Size));
        var jug = things.Child("hot_chocolate_jar");
        jug.Transform.LocalPosition = ChocolateClip.Stands;
        Model(jug, "Food/ChocolateJug").Transform.LocalPosition = new(-22, -58, 0);
        // A sibling of the jug, at the jug model's own offset, so it doesn't tilt or travel with
        // the jug.
        var below = things.Child("JugShadow");
        below.Transform.LocalPosition = ChocolateClip.Stands + new Vector3(-22, -58, 0);
        below.LieOnCloth(52);
        game.JugShadow = below;
        game.Coffee = Model(things, "Food/ChocolateStream");
        (game.Coffee.Transform.LocalPosition, game.Coffee.Transform.LocalScale) = (new(-5, 94, 0), new(1, 0.62f, 1));
        // Height 100 around a middle of 50, so it reaches from 0 to 100 in Y. The game passes this
        // object's name to IsOver when an item is dropped.
        things.Child("ChocolateTarget")
            .Add<BoxCollider>(target => (target.Center, target.Size) = (new(0, 50, 0), new(86, 100, 70)));
        things.Add<ClipPlayer>(player => player.Clips["eating_chaocolate"] = ChocolateClip.Make("eating_chaocolate", Empty));
        game.otherModel = things.Child("Steam");
        game.otherModel.AddSteam(ChocolateClip.Stands + new Vector3(-20, 4, 0), 30, 46, 0.45f);
        game.chorolateModel = set;
    });

    [Template("New/Chocolate_game_UI")]
    static void Screen(SceneObject root)
    {
        // The first list is panel 0, the creams, the second is panel 1, the toppings; the game
        // opens them by that index.
        var screen = DishScreen.AddTo<ChocolateMiniGameUIcontrol>(root, FoodType.Chocolate, [1, 2, 3, 4], [5, 6, 7, 8, 9, 10]);
        screen.nextStepButton = DishScreen.Key(root, MiniGameUIControl.NextStep, "right", Palette.Sky, 40)
            .At(Corner.BottomRight, 200, 70);
        // Both keys have the same corner, so the game shows one and hides the other at each change
        // of step.
        screen.frontButton = DishScreen.Key(root, ChocolateMiniGameUIcontrol.FrontStep, "left", Palette.Sky, 40)
            .At(Corner.BottomRight, 200, 70);
    }

    [Template("Chocolate/chocolate_deco_001"), Template("Chocolate/chocolate_deco_002"), Template("Chocolate/chocolate_deco_003"),
        Template("Chocolate/chocolate_deco_004")]
    static void Cream(SceneObject root)
    {
        Topping(root);
        root.Child("Glints").Add<Particles>(glints =>
        {
            (glints.Loop, glints.PlayOnStart) = (true, true);
            glints.Settings = new()
            {
                Rate = 30, Life = new(0.2f, 0.5f), Speed = new(0.01f, 0.03f), Size = new(0.003f, 0.008f),
                Glows = true, From = Palette.White.ToColor(), To = Color.Clear, Most = 20
            };
        });
        root.Add<CreamAnim>(cream => (cream._startposy, cream._endposy) = (0.08f, 0.13f));
    }

    [Template("Chocolate/chocolate_deco_005"), Template("Chocolate/chocolate_deco_006"), Template("Chocolate/chocolate_deco_007")]
    [Template("Chocolate/chocolate_deco_008"), Template("Chocolate/chocolate_deco_009"), Template("Chocolate/chocolate_deco_010")]
    static void Topping(SceneObject root)
    {
        // The last three characters of the name choose the model: chocolate_deco_007 gets
        // Food/Chocolate_007. A template name must therefore end in its three digits.
        var thing = Model(root, $"Food/Chocolate_{root.Name[^3..]}").Transform;
        (thing.LocalAngles, thing.LocalScale) = (new(90, 0, 0), new(Size));
    }

    public static SceneObject Model(SceneObject parent, string model) =>
        Resources.Get<ObjectTemplate>(model)!.Create(parent.Transform);
}
