/*
 * Builds the restaurant scene in code: room and light, the menu with its guide, and the manager
 * that runs the visit. Build creates the objects first and then hands them to
 * RestaurantSceneManager, which finds its dishes, screens, cutlery and camera through these
 * properties. AddMenu does the same for RestaurantUIControl and must come before Appetite is
 * added, because that looks the control up on the sheet.
 */
using SnowTown.Characters.Roles;
using SnowTown.Kit;
using SnowTown.Kit.Cameras;
using SnowTown.Kit.Sounds;
using SnowTown.Look;
using SnowTown.Look.Light;
using SnowTown.Restaurant.Eating;
using SnowTown.Restaurant.Frame;
using SnowTown.Restaurant.Menu;
using SnowTown.Shell;

namespace SnowTown.Restaurant;

/// <summary>A corner by the window, a table laid for one, and the menu at the right.</summary>
static class RestaurantScene
{
    /// <summary>
    /// Becomes the parent of the dishes in the making.
    /// </summary>
    static readonly Vector3 FarAway = new(3000, 0, 0);   // where dishes are made, out of the room's sight and light
    static readonly Vector3 DishIsSeen = new(-0.3f, 1.25f, 1.1f);   // near to us: so its maker sees her face
    static readonly Vector2 PlateIsSeen = new(-151, -232);   // from the middle of the screen
    /// <summary>
    /// Pitch is the distance from one menu entry to the next: a cell of 112 and a gap of 20.
    /// </summary>
    const float MenuX = 103, Pitch = 132, BesideMenu = 256;

    [Scene("Restaurant")]
    static void Build()
    {
        var room = Resources.Get<ObjectTemplate>("Places/Restaurant")!.Create();
        new SceneObject("Light").Add<Lighting>(PlaceLights.Diner);
        PlaceAir.OfRoom();
        var manager = new SceneObject("SceneManager");
        var dishes = manager.Child("Dishes").Transform;
        dishes.LocalPosition = FarAway;
        // An empty transform that only marks a place. The manager gives it to her as the point to
        // look at while the dish itself is far away.
        var watched = manager.Child("Watched").Transform;
        watched.LocalPosition = DishIsSeen;
        var sheet = Ui.Sheet("Canvas_UI");
        sheet.Transform.SetParent(manager.Transform);
        AddMenu(sheet);
        manager.Add<Ticklish>();
        manager.Add<Appetite>(appetite =>
            (appetite.Menu, appetite.Plate) = (sheet.Get<RestaurantUIControl>()!, room.Transform.Find("Plate")!));
        // Kept 256 from the corner so that it stands beside the menu instead of under it.
        var next = ActivityFrame.AddTo(sheet).At(Corner.BottomRight, BesideMenu, 88);
        var screens = Ui.Layer(sheet, "Dish");
        // Connects the manager with what was built above. A scaleRatio of 1 replaces the manager's
        // default of 1.2, so dishes pop in at their own size.
        manager.Add<RestaurantSceneManager>(scene =>
        {
            (scene.BackSceneID, scene.nextSceneId, scene.nextButton, scene.Eye) =
                (LumoSceneID.Map, LumoSceneID.Clinic, next, GlidingCamera.Add(DinerView.Arriving));
            scene._sceneUImodel = sheet;
            (scene.gameModelRoot, scene.gameUIRoot, scene.scaleRatio) = (dishes, screens.Transform, 1);
            (scene.foodAnimPanel, scene.DishPlace) = (room.Transform.Find("Food")!.Object, watched);
            (scene.tableware_Fork, scene.forkShadow) = Tableware.Lay(room, "Fork", "salad_fork", "banana_fork");
            (scene.tableware_spoon, scene.spoonShadow) = Tableware.Lay(room, "Spoon", "oatmeal_Spoon", "chocolate_Spoon");
        });
    }

    static void AddMenu(SceneObject sheet)
    {
        var place = sheet.Child("Menu").Sized(10, 10).At(Corner.Right, MenuX, 0);
        var board = place.Child("Board").Sized(160, 688);
        MenuBoard.Paint(board);
        // Five entries of 132 make 660, which fits the board's height of 688. A sixth dish in
        // RestaurantGameData would need a larger number here, and a higher board.
        var grid = board.Child("Dishes").Sized(112, 5 * Pitch);
        grid.Add<GridLayout>(cells =>
            (cells.CellSize, cells.Spacing, cells.Columns, cells.Align) = (new(112), new(0, Pitch - 112), 1, new(0.5f)));
        var plate = Ui.Layer(sheet, "Guide").Child("Plate").Sized(292, 112).At(PlateIsSeen.X, PlateIsSeen.Y);
        // A sibling of the plate with the same size and position, so the two must be changed
        // together. It takes no touches and so doesn't get in the way of the plate.
        var ring = plate.Transform.Parent!.Object.Child("Ring").Sized(292, 112).At(PlateIsSeen.X, PlateIsSeen.Y);
        ring.Add<Picture>(p => (p.Sprite, p.TakesTouches) = (PlateRing.Sprite, false));
        // The plate serves as trigerTarget, the place where a dish from the menu is to be dropped.
        sheet.Add<RestaurantUIControl>(menu =>
        {
            (menu.mainUI, menu.m_foodGrid, menu.trigerTarget, menu.circleTrans) = (board, grid, plate, ring);
            menu.handTrans = Ui.Hand(plate.Transform.Parent!.Object).Object;
        });
    }
}
