using SnowTown.Kit.Buttons;
using SnowTown.Look;

namespace SnowTown.Restaurant.Frame;

/// <summary>
/// Lays out the screen of a dish in the making: the way back, the way on, the hand, and ingredients at the right.
/// </summary>
static class DishScreen
{
    const float Margin = 14, FromEdge = 21;

    /// <summary>Of an ingredient; narrow windows have smaller ones, or they would cover the dish.</summary>
    static float Cell => 100 * MathF.Max(0.7f, DishStage.Scale);

    /// <summary>Where the dish is seen; the hand's ways are measured from it.</summary>
    static Vector2 DishAt(FoodType food) => food == FoodType.Chocolate ? new(60, -20) : new(55, -148);

    /// <summary>Dishes lie on a table, so ways over them are less high than wide.</summary>
    const float Foreshortened = 0.75f;

    /// <param name="panels">The numbers of the ingredients on each board; boards come and go by signal.</param>
    public static T AddTo<T>(SceneObject root, FoodType food, params int[][] panels) where T : MiniGameUIControl, new()
    {
        root.Filling();
        Key(root, MiniGameUIControl.GameClose, "close", Palette.Rose, 38).At(Corner.TopLeft, 62, 60);
        var finish = Key(root, MiniGameUIControl.FinishGame, "tick", Palette.Leaf, 52).At(Corner.BottomRight, 77, 80);
        var boards = Boards(root, food, panels);
        return root.Add<T>(screen =>
        {
            (screen.foodtype, screen.finishButton, screen.itemPanels) = (food, finish, boards);
            screen.tipHand = Ui.Hand(root.Child("Dish").Sized(10, 10), "TipHand").Object;
        });
    }

    /// <summary>Its ways are as long as the dish is large, but the hand is always one to be seen.</summary>
    public static void Fit(Transform hand, FoodType food)
    {
        var (dish, size) = (hand.Parent!, DishStage.Scale);
        var at = DishAt(food) * size;
        dish.Object.At(at.X, at.Y);
        dish.LocalScale = new(size, size * Foreshortened, size);
        hand.LocalScale = Vector3.One / dish.LocalScale;
    }

    /// <summary>A button that is known by its key, as all on these screens.</summary>
    public static SceneObject Key(SceneObject root, string key, string icon, SkiaSharp.SKColor color, float radius) =>
        Ui.RoundButton<LumoUINormalButton>(root, key, icon, color, radius, button => button.ButtonKey = key).Object;

    /// <summary>A hand for who could go on adding for ever.</summary>
    public static SceneObject PressHere(SceneObject button) => Ui.Hand(button).Press(8, -8).Object;

    static SceneObject[] Boards(SceneObject root, FoodType food, int[][] panels)
    {
        if (panels.Length == 0)
            return [];
        var place = PlaceForBoard(root);
        return Array.ConvertAll(panels, ingredients => Board(place, food, ingredients));
    }

    public static SceneObject PlaceForBoard(SceneObject root) =>
        root.Child("ScalePanel").Sized(10, 10).At(Corner.Right, Cell + Margin + FromEdge, 34);

    /// <summary>Two columns, as large as they need to be.</summary>
    public static SceneObject Board(SceneObject place, FoodType food, int[] ingredients)
    {
        var rows = (ingredients.Length + 1) / 2;
        var board = place.Child("Board").Sized(2 * Cell + 2 * Margin, rows * Cell + 2 * Margin);
        MenuBoard.Paint(board);
        for (var i = 0; i < ingredients.Length; i++)
            Ingredient(board, food, ingredients[i]).At((i % 2 - 0.5f) * Cell, ((rows - 1) / 2f - i / 2) * Cell);
        return board;
    }

    static SceneObject Ingredient(SceneObject board, FoodType food, int index)
    {
        var dish = board.Child($"{food}_{index:D3}").Sized(Cell - 6, Cell - 6);
        dish.Add<Picture>(p => p.Sprite = Sprites.Dish(Palette.Pink, chosen: false));
        var thing = dish.Child("Thing").Sized(10, 10);
        Ui.Picture(thing, "Photo", Resources.Get<Sprite>($"Sprite/Food/{food}_{index:D3}"), Cell * 0.66f, Cell * 0.66f);
        dish.Add<MiniGameDragButton>(button => (button.type, button.index, button.m_DragTrans) = (food, index, thing.Transform));
        return dish;
    }
}
