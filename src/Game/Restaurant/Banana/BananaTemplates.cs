/*
 * Builds the models that RestMiniGameBanana plays with and gives each its ClipPlayer: a banana for
 * each variant, the peeled one on its way, and the board with slices and knife. The clips come
 * from BananaClips and find their parts by name, so the object names set here, the tracks there
 * and the clip names in the game have to agree.
 */
using SnowTown.Restaurant.Frame;

namespace SnowTown.Restaurant.Banana;

/// <summary>Two bananas, of which one is peeled, and the board on which it may be sliced.</summary>
static class BananaTemplates
{
    const float Opening = 52, Size = 0.70f;

    static readonly Vector3 Stands = new(9, 57, 0);
    static readonly Standing Cloth = new(Stands, -22), Board = new(new(9, 84, 146), 30);

    [Template("New/Banana_model")]
    static void Model(SceneObject root) => DishStage.AddTo<RestMiniGameBanana>(root, Opening, (game, panel) =>
    {
        game.firstPeelModelAnim = Peeled(panel, "eating_peel_banana");
        game.firstPartModelAnim = Peeled(panel, "slice_banana_part+A");
        game.secondPartModelAnim = OnItsWay(panel);
        game.thirdPartModelAnim = OnBoard(panel);
    });

    [Template("New/Banana_game_UI")]
    static void Screen(SceneObject root) => DishScreen.AddTo<MiniGameUIControl>(root, FoodType.Banana);

    /// <summary>
    /// The prefix in clips becomes four clips, 01 to 04, one for each strip. Each moves a child
    /// Peel1 to Peel4, which PeelBlend.AddTo makes here.
    /// </summary>
    static ClipPlayer Peeled(SceneObject panel, string clips)
    {
        var banana = Place(panel, "Food/Banana_0", Stands);
        // Turned(0) is 190 degrees, the angle from which the first peeling clip starts to turn, so
        // nothing jumps when it begins.
        banana.Transform.LocalAngles = new(0, BananaClips.Turned(0), 0);
        var ground = panel.Child("Ground");
        Cloth.Put(ground);
        ground.LieOnCloth(18);
        for (var strip = 1; strip <= BananaClips.Peels; strip++)
            PeelBlend.AddTo(banana, strip);
        return banana.Add<ClipPlayer>(player => BananaClips.AddPeeling(player, clips));
    }

    static ClipPlayer OnItsWay(SceneObject panel)
    {
        var holder = panel.Child("OnItsWay");
        AddBoard(holder);
        var flesh = Place(holder, "Food/Banana_8", Stands);
        // The tracks of OntoBoard look for this name. The board needs no renaming, because Place
        // already calls it BananaBoard.
        flesh.Name = "Flesh";
        // The last stage of peeling still has its strips; without them only the flesh flies to the
        // board.
        foreach (var strip in flesh.Transform.Children.Where(part => part.Object.Name.StartsWith("Strip")))
            strip.Object.ActiveSelf = false;
        return holder.Add<ClipPlayer>(player =>
            player.Clips["slice_banana_part+A05"] = BananaClips.OntoBoard(Stands, Board.Of(new(-34, 11, 0)), Size));
    }

    static ClipPlayer OnBoard(SceneObject panel)
    {
        var board = AddBoard(panel);
        // AddBoard has hidden the slices along with all else that lies on the board; here they are
        // wanted.
        foreach (var slice in board.Transform.Children.Where(part => part.Object.Name.StartsWith("Slice")))
            slice.Object.ActiveSelf = true;
        var knife = KitchenTools.AddKnife(board, "Knife", 180);
        // Over the first cut: CutAt(0) is (3 - 0.5 - 0) * 8.4 = 21. The knife is a child of the
        // board, as the slicing clips move it from there.
        knife.Transform.LocalPosition = new(BananaClips.CutAt(0), BananaClips.KnifeWaits, -6);
        return board.Add<ClipPlayer>(player => BananaClips.AddSlicing(player, board.Transform));
    }

    /// <summary>Only the board.</summary>
    static SceneObject AddBoard(SceneObject parent)
    {
        var board = Place(parent, "Food/BananaBoard", Board.At);
        Board.Put(board);
        board.LieOnCloth(110, 70);
        foreach (var part in board.Transform.Children.Where(part => part.Object.Name is not ("Board" or "ContactShadow")))
            part.Object.ActiveSelf = false;
        return board;
    }

    static SceneObject Place(SceneObject parent, string model, Vector3 at)
    {
        // The object is named after the last part of the path, so "Food/Banana_0" becomes
        // "Banana_0".
        var made = Resources.Get<ObjectTemplate>(model)!.Create(parent.Transform);
        (made.Name, made.Transform.LocalPosition, made.Transform.LocalScale) = (model.Split('/')[^1], at, new(Size));
        return made;
    }
}
