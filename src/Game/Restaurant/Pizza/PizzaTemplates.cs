/*
 * Builds the pizza game from templates: the stage, the screen and the toppings. Model puts the raw
 * pizza, the cheese, the oven and the cutting board under one stage and hands their parts to
 * RestMiniGamePizza. AddRaw must run before AddCheese, which hangs the cheese on pizza_Root. Child
 * names matter as much as the fields, because clips and the game find Dummy004, oven_glass and the
 * pieces by them.
 */
using SnowTown.Kit.Effects;
using SnowTown.Look;
using SnowTown.Restaurant.Frame;

namespace SnowTown.Restaurant.Pizza;

/// <summary>The pizza in the making: table, oven and board take turns before one camera.</summary>
static class PizzaTemplates
{
    const float Opening = 37, Size = 0.9f, BoardHeight = 5, ShelfUnit = 100, OvenSize = 0.84f, OverWall = 42;

    static readonly Standing Dish = new(new(-8, -22, -1), 14);

    [Template("New/Pizza_model")]
    static void Model(SceneObject root) => DishStage.AddTo<RestMiniGamePizza>(root, Opening, (game, panel) =>
    {
        var stage = panel.Child("Pizza");
        Dish.Put(stage);
        stage.Transform.LocalScale = new(Size);
        stage.LieOnCloth(165);
        AddRaw(game, stage);
        AddCheese(game, stage);
        AddOven(game, stage);
        AddBoard(game, stage);
    });

    static void AddRaw(RestMiniGamePizza game, SceneObject stage)
    {
        game.Rest = stage.Child("Rest");
        game.pizza_Root = game.Rest.Child("pizza_Root");
        KitchenTools.Put(game.pizza_Root, "Food/PizzaRaw");
        KitchenTools.Put(game.pizza_Root, "Food/RoundBoard").Transform.LocalPosition = new(0, -BoardHeight, 0);
        // Found by name, so it has to wait until the models are in place.
        game.pizza_Pasta = game.pizza_Root.Transform.Find("Pasta")!.Object;
        game.pizza_Pasta.Add<MeshCollider>(form => form.Mesh = game.pizza_Pasta.Get<MeshRenderer>()!.Mesh);
        game.pizza_spoon = stage.Child("Spoon");
        game.pizza_spoon.Transform.LocalPosition = new(46, 8, -30);
        KitchenTools.Put(game.pizza_spoon, "Food/KitchenSpoon").Transform.LocalAngles = new(0, 40, 0);
        game.pizza = stage.Child("Done").Add<Particles>(glints => glints.Settings = new()
        {
            Rate = 0, Burst = 40, Life = new(0.5f, 1), Speed = new(20, 60), Size = new(1.5f, 4), Shape = Emitter.Ball,
            Extent = new(40), Glows = true, From = Palette.Lamplight.ToColor(),
        });
    }

    static void AddCheese(RestMiniGamePizza game, SceneObject stage)
    {
        // Hangs on pizza_Root and so rides into the oven with it, while the grater stays on the
        // stage.
        game.pizza_cheese_model = KitchenTools.AddHeap(game.pizza_Root, "Food/PizzaCheese", "cheese", 2.4f);
        (game.cheese_Root, game.cheese_model) = KitchenTools.AddGrater(stage, "cheese_Root");
        (game.cheese_Root.Transform.LocalPosition, game.cheese_Root.Transform.LocalAngles) = (new(4, 44, 0), new(-28, 180, 0));
    }

    static void AddOven(RestMiniGamePizza game, SceneObject stage)
    {
        game.bakeOject = stage.Child("Oven");
        game.bakeOject.Transform.LocalScale = new(OvenSize);
        KitchenTools.Put(game.bakeOject, "Food/Oven");
        // Turned by -90 degrees, its own Z points up, and one unit is 100 of the oven's. The
        // places that ShowBake gives are in these units: 0.43 is 43 above the shelf.
        var shelf = game.bakeOject.Child("Dummy004").Transform;
        (shelf.LocalAngles, shelf.LocalScale) = (new(-90, 0, 0), new(ShelfUnit));
        var glass = game.bakeOject.Child("oven_glass");
        glass.Transform.LocalPosition = new(0, 36, 0);
        ContactShadow.AddSpot(glass, 168);
        glass.Get<MeshRenderer>()!.Materials[0].Set("_MainTex", Resources.Get<Texture>("texture/pizza/steamed"));
        // Starts clear; ShowBake fades it in to hide the change from raw to baked.
        glass.Get<MeshRenderer>()!.Materials[0].Set("_Color", Color.White.WithAlpha(0));
        game.Heat = game.bakeOject.Child("Heat");
        game.Heat.Transform.LocalPosition = new(0, 4, 0);
        ContactShadow.AddSpot(game.Heat, 190).Materials[0].Set("_Color", Palette.Amber.ToColor().WithAlpha(0));
        game.bakeOject.Add<ClipPlayer>(oven =>
        {
            // The shelf sets out after 1 second, which leaves ShowBake time to lay the pizza on it
            // at 0.86.
            oven.Clips["bake"] = Shelf("bake", 2.7f, -150, 0, 0.8f);
            oven.Clips["bake_over"] = Shelf("bake_over", 1.2f, 0, -60, 0);
        });
    }

    /// <summary>
    /// A negative from means the way in: the shelf comes at height 42 and sinks near the end. On
    /// the way out it rises first, so it clears the wall both times. With after at 0.8 it slides
    /// from 1.0 to 1.7 seconds and sinks from 1.5 to 2.0.
    /// </summary>
    static AnimationClip Shelf(string name, float seconds, float from, float to, float after) =>
        new AnimationClip(name, seconds)
            .Track("Dummy004", Property.PositionZ, new Curve(new Curve.Key(after + 0.2f, from), new Curve.Key(after + 0.9f, to)))
            .Track("Dummy004", Property.PositionY,
                new Curve(new Curve.Key(after + (from < 0 ? 0.7f : 0), from < 0 ? OverWall : 0),
                new Curve.Key(after + (from < 0 ? 1.2f : 0.4f), from < 0 ? 0 : OverWall)));

    static void AddBoard(RestMiniGamePizza game, SceneObject stage)
    {
        game.cutPanel = stage.Child("cutPanel");
        KitchenTools.Put(game.cutPanel, "Food/RoundBoard");
        var pizza = game.cutPanel.Child("finalPizzaModel");
        pizza.Transform.LocalPosition = new(0, 5, 0);
        // Each model gets a parent of its own: the clips move the parent, and TakeToppings hangs
        // the toppings on it.
        for (var i = 1; i <= 6; i++)
            KitchenTools.Put(pizza.Child($"Piece{i}"), $"Food/PizzaPiece{i}");
        pizza.AddSteam(new(-22, 12, 10), 34, 70, 0.5f);
        pizza.AddSteam(new(16, 12, 16), 30, 74, 0.45f);
        var wheel = game.cutPanel.Child("pizzaCutter");
        // The near end of the first line, where the arrival clip keeps it.
        wheel.Transform.LocalPosition = PizzaCuts.WheelAt(0, 0);
        KitchenTools.Put(wheel, "Food/PizzaWheel");
        (game.finalPizzaModel, game.pizzaCutter) = (pizza.Add<ClipPlayer>(), wheel.Add<ClipPlayer>());
        // The same names in the same order as CutAniNames, by which StartCut looks the clips up.
        PizzaCuts.Add(game.finalPizzaModel, game.pizzaCutter, ["enter", "first", "second", "third"]);
    }

    [Template("New/Pizza_game_UI")]
    static void Screen(SceneObject root)
    {
        var screen = DishScreen.AddTo<MiniGameUIControl>(root, FoodType.Pizza, [1, 2, 3, 4, 5, 6]);
        screen.nextStepButton = DishScreen.Key(root, MiniGameUIControl.NextStep, "next", Palette.Leaf, 52)
            .At(Corner.BottomRight, 77, 80);
        screen.animButton = DishScreen.PressHere(screen.nextStepButton);
    }

    /// <summary>
    /// The model is named by what follows pizza_deco_, so pizza_deco_002_1 takes Food/Pizza_002_1.
    /// Serve tells toppings from a piece's own model by the same beginning of the name.
    /// </summary>
    [Template("pizza/pizza_deco_001"), Template("pizza/pizza_deco_002_1"), Template("pizza/pizza_deco_002_2"),
        Template("pizza/pizza_deco_003")]
    [Template("pizza/pizza_deco_004"), Template("pizza/pizza_deco_005"), Template("pizza/pizza_deco_006")]
    static void Topping(SceneObject root) => Ingredient.Build(root, $"Food/Pizza_{root.Name["pizza_deco_".Length..]}", 1);
}
