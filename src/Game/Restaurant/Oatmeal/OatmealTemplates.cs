using SnowTown.Kit.Effects;
using SnowTown.Look;
using SnowTown.Restaurant.Frame;

namespace SnowTown.Restaurant.Oatmeal;

/// <summary>The bowl in the making, with its screen.</summary>
static class OatmealTemplates
{
    const int Toppings = 8;
    const float Opening = 52, Tilt = 345, Size = 0.74f;

    static readonly Vector3 Bowl = new(16, 0, 0);

    [Template("New/Oatmeal_model")]
    static void Model(SceneObject root) => DishStage.AddTo<RestMiniGameOatmeal>(root, Opening, (game, panel) =>
    {
        var tilt = panel.Child("Tilt");
        (tilt.Transform.LocalPosition, tilt.Transform.LocalAngles, tilt.Transform.LocalScale) = (Bowl, new(Tilt, 0, 0), new(Size));
        var bowl = Resources.Get<ObjectTemplate>("Food/Oatmeal")!.Create(tilt.Child("Turn").Transform);
        var surface = bowl.Transform.Find("kitchen_oatmeal_002")!.Object;
        surface.Add<MeshCollider>(form => form.Mesh = surface.Get<MeshRenderer>()!.Mesh);
        game.foodModel = bowl;
        panel.AddSteam(Bowl + new Vector3(-18, 34, 8), 34, 62, 0.5f);
        panel.AddSteam(Bowl + new Vector3(16, 34, 4), 30, 56, 0.45f);
    });

    [Template("New/Oatmeal_game_UI")]
    static void Screen(SceneObject root)
    {
        Ui.Layer(root, "Touch").Add<Picture>(touch => touch.Color = Color.Clear).Object.Add<DragPinchView>();
        DishScreen.Board(DishScreen.PlaceForBoard(root), FoodType.Oatmeal, [.. Enumerable.Range(1, Toppings)]);
        DishScreen.AddTo<MiniGameUIControl>(root, FoodType.Oatmeal);   // its hand lies over the board
    }
}
