/*
 * Gives a board a picture drawn to its size in three layers, shadow, wood and paper, each covering
 * part of the one before, so their order matters.
 */
using SkiaSharp;
using SnowTown.Look;
using SnowTown.Look.Painting;

namespace SnowTown.Restaurant.Frame;

/// <summary>White paper in a wooden frame, as menus hang in restaurants.</summary>
static class MenuBoard
{
    const float Wood = 11, Corner = 34;

    public static void Paint(SceneObject board) =>
        board.Add<Picture>(p => p.Sprite = Sprites.ToFit("menu board", Palette.WoodLight, Draw, 18));

    static void Draw(SKCanvas canvas, Vector2 size, SKColor wood)
    {
        canvas.Round(Brush.Box(0, 5, size.X, size.Y), Corner, Brush.Plain(Palette.Plum.Fade(0.25f)));
        canvas.Round(Brush.Whole(size), Corner, Brush.Plain(wood));
        // The radius shrinks with the inset, 34 - 11 = 23, which keeps the frame equally wide
        // round the corners.
        canvas.Round(Brush.Box(Wood, Wood, size.X - 2 * Wood, size.Y - 2 * Wood), Corner - Wood,
            Brush.Plain(Palette.White.Mix(Palette.Cream, 0.3f)));
    }
}
