/*
 * Builds the objects of the salad game and hands them to RestMiniGameSalad through its properties,
 * which must be filled before its OnStart uses them. Model puts board, vegetables and knife under
 * an enlarged, leaning table, while bowl, grater and bottle stand directly under the stage. Screen
 * makes the panel with ingredients 1 to 4, and Topping builds the model for each of them.
 */
using SnowTown.Restaurant.Frame;

namespace SnowTown.Restaurant.Salad;

/// <summary>Board, vegetables and knife; bowl, grater and bottle wait until they are needed.</summary>
static class SaladTemplates
{
    const float Opening = 23, TableSize = 1.5f, KnifeSize = 1.9f, Bottle = 460;

    static readonly Vector3 Dish = new(-34, 0, 0);
    static readonly Standing Board = new(new(0, -40, 74), -28);

    [Template("New/Salad_model")]
    static void Model(SceneObject root) => DishStage.AddTo<RestMiniGameSalad>(root, Opening, (game, panel) =>
    {
        var stage = panel.Child("Salad");
        stage.Transform.LocalPosition = Dish;
        var table = stage.Child("Table");
        Board.Put(table);
        table.Transform.LocalScale = new(TableSize);
        game.BoardShadow = table.LieOnCloth(190, 120);
        AddBoard(game, table);
        AddBowl(game, stage);
        (game.cheesePeeler, game.cheeseModel) = KitchenTools.AddGrater(stage, "cheesePeeler");
        (game.cheesePeeler.Transform.LocalPosition, game.cheesePeeler.Transform.LocalScale) = (new(0, 100, 92), new(1.3f));
        var bottle = stage.Child("SaladSauceModel");
        bottle.Transform.LocalPosition = new(-62, 112, 88);
        // Pour turns the bottle object and SauceThread moves it, so size and offset stay on the
        // model below. The bottle therefore leans about a point 40 above the model's origin.
        var shape = KitchenTools.Put(bottle, "Props/Bottle").Transform;
        (shape.LocalScale, shape.LocalPosition) = (new(Bottle), new(0, -40, 0));
        game.SaladSauceModel = bottle;
    });

    static void AddBoard(RestMiniGameSalad game, SceneObject stage)
    {
        game.BoardModel = stage.Child("BoardModel");
        KitchenTools.Put(game.BoardModel, "Food/CuttingBoard");
        var vegetables = stage.Child("VegetablesModel");
        for (var i = 0; i < SaladCuts.Cucumbers + SaladCuts.Tomatoes; i++)
        {
            // Name and angle must fit SaladCuts.Tip, whose tracks move Piece0 to Piece14 and start
            // from 90 degrees.
            var piece = vegetables.Child($"Piece{i}");
            (piece.Transform.LocalPosition, piece.Transform.LocalAngles) = (SaladCuts.Stands(i), new(0, 0, 90));
            // The size goes on the model, not on the piece, because Drop later brings the piece
            // itself to scale one.
            KitchenTools.Put(piece, i < SaladCuts.Cucumbers ? "Food/CucumberSlice" : "Food/TomatoSlice").Transform.LocalScale =
                SaladCuts.Size(i);
        }
        var knife = KitchenTools.AddKnife(stage, "KnifeModel", 0);
        (knife.Transform.LocalPosition, knife.Transform.LocalScale) = (SaladCuts.KnifeAt(0), new(KnifeSize));
        // Set on the child, this tilt survives when StartDrag sets the knife's own angles to zero.
        knife.Transform.Children[0].LocalAngles = new(0, 0, -34);   // so that its blade is seen
        (game.VegetablesModel, game.KnifeModel) = (vegetables.Add<ClipPlayer>(), knife.Add<ClipPlayer>());
        // Same names and order as CutAniNames, by which StartCut picks the clips.
        SaladCuts.Add(game.VegetablesModel, game.KnifeModel, ["enter", "first", "second", "third", "fouth", "end"]);
    }

    static void AddBowl(RestMiniGameSalad game, SceneObject stage)
    {
        game.BowlModel = stage.Child("BowlModel");
        SaladCuts.BowlFilled.Put(game.BowlModel);
        KitchenTools.Put(game.BowlModel, "Food/SaladBowl");
        game.BowlModel.LieOnCloth(84);
        var top = KitchenTools.Put(game.BowlModel, "Food/SaladTop").Transform.Children[0].Object;
        top.Name = "bowl_collider";
        // The collider borrows the mesh of the visible top; the renderer is then switched off, so
        // the surface can be hit but isn't seen.
        top.Add<MeshCollider>(form => form.Mesh = top.Get<MeshRenderer>()!.Mesh);
        top.Get<MeshRenderer>()!.Enabled = false;
        game.cheeseAni = KitchenTools.AddHeap(game.BowlModel, "Food/SaladCheese", "slicing_cheese02", 2.2f);
        game.SauceOnSalad = KitchenTools.Put(game.BowlModel, "Food/SaladSauce");
    }

    [Template("New/Salad_game_UI")]
    static void Screen(SceneObject root)
    {
        var screen = DishScreen.AddTo<MiniGameUIControl>(root, FoodType.Salad, [1, 2, 3, 4]);
        screen.animButton = DishScreen.PressHere(screen.finishButton!);
    }

    /// <summary>
    /// One builder serves four templates: the last three characters of the root's name choose the
    /// model, so a name ending in 002 takes Food/Salad_002.
    /// </summary>
    [Template("Salad/Salad_deco_001"), Template("Salad/Salad_deco_002"), Template("Salad/Salad_deco_003"),
        Template("Salad/Salad_deco_004")]
    static void Topping(SceneObject root) => Ingredient.Build(root, $"Food/Salad_{root.Name[^3..]}", 1 / 16f);
}
