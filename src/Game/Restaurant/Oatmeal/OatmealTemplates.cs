/*
 * Builds the oatmeal game from two templates. Model stacks Table, Tilt, Turn and the bowl, and
 * hands the bowl to RestMiniGameOatmeal, which turns its parent and tilts the one above that.
 * Screen lays out a touch layer, the board with eight toppings and the control.
 */
using SnowTown.Kit.Effects;
using SnowTown.Look;
using SnowTown.Restaurant.Frame;

namespace SnowTown.Restaurant.Oatmeal;

/// <summary>The bowl in the making, with its screen.</summary>
static class OatmealTemplates
{
    const int Toppings = 8;
    const float Opening = 52, Tilt = 354, Size = 0.82f;

    static readonly Standing Bowl = new(new(16, -22, -12), 16);

    [Template("New/Oatmeal_model")]
    static void Model(SceneObject root) => DishStage.AddTo<RestMiniGameOatmeal>(root, Opening, (game, panel) =>
    {
        var table = panel.Child("Table");
        Bowl.Put(table);
        table.Transform.LocalScale = new(Size);
        table.LieOnCloth(84);
        var tilt = table.Child("Tilt");
        // 354 lies within the 325 to 359 that the game allows, so the first drag doesn't make the
        // bowl jump.
        tilt.Transform.LocalAngles = new(Tilt, 0, 0);
        var bowl = Resources.Get<ObjectTemplate>("Food/Oatmeal")!.Create(tilt.Child("Turn").Transform);
        var surface = bowl.Transform.Find("kitchen_oatmeal_002")!.Object;
        // The game decorates the surface of this name; its collider takes the very mesh that is
        // drawn.
        surface.Add<MeshCollider>(form => form.Mesh = surface.Get<MeshRenderer>()!.Mesh);
        game.foodModel = bowl;
        table.AddSteam(new(-18, 40, 8), 40, 72, 0.5f);
        table.AddSteam(new(16, 40, 4), 36, 66, 0.45f);
    });

    [Template("New/Oatmeal_game_UI")]
    static void Screen(SceneObject root)
    {
        Ui.Layer(root, "Touch").Add<Picture>(touch => touch.Color = Color.Clear).Object.Add<DragPinchView>();
        DishScreen.Board(DishScreen.PlaceForBoard(root), FoodType.Oatmeal, [.. Enumerable.Range(1, Toppings)]);
        DishScreen.AddTo<MiniGameUIControl>(root, FoodType.Oatmeal);   // its hand lies over the board
    }
}
