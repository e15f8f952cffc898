using SkiaSharp;
using SnowTown.Look;
using SnowTown.Look.Painting;

namespace SnowTown.Shell.Map;

/// <summary>Floats over a house and shows what one does there.</summary>
static class MapBubble
{
    const float Size = 104, Tail = 20, Above = 118;

    public static SceneObject Add(SceneObject house, string icon)
    {
        var bubble = house.Child("Bubble").Sized(Size, Size).At(0, Above);
        var body = Ui.Layer(bubble, "Body");
        Ui.Picture(body, "Paper", Paper, Size, Size + Tail).At(0, -Tail / 2);
        Ui.Icon(body, "Icon", icon, Size * 0.66f, shadow: false);
        body.Bob(9);
        return bubble;
    }

    static Sprite Paper => Sprites.ToFit("map bubble", Palette.Pink, Paint, 14);

    static void Paint(SKCanvas canvas, Vector2 size, SKColor color)
    {
        var (middle, radius) = (size.X / 2, size.X / 2);
        canvas.SoftShadow(Brush.Box(6, 10, size.X - 12, size.X - 6), radius, 6, 0.35f);
        Drop(canvas, middle, radius, size.Y, 0, color);
        Drop(canvas, middle, radius, size.Y, 6, Palette.White);
    }

    /// <summary>A disc with a tip below.</summary>
    static void Drop(SKCanvas canvas, float middle, float radius, float low, float inset, SKColor color)
    {
        canvas.Shape(FormattableString.Invariant(
            $"M{middle - 17 + inset} {2 * radius - 10} L{middle} {low - 1.4f * inset} L{middle + 17 - inset} {2 * radius - 10} Z"), Brush.Plain(color));
        canvas.Disc(middle, radius, radius - inset, Brush.Plain(color));
    }
}
