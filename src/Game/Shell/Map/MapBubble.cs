/*
 * Builds and animates the bubble that a MapHouseButton holds. Add makes it with the house's icon;
 * Lock swaps in the lock and a row of stars, which ShowStars then fills. To open it, the house
 * calls Tremble, waits as long as that lasts, and calls Unlock, which brings the icon back amid
 * rays and glitter.
 */
using SkiaSharp;
using SnowTown.Look;
using SnowTown.Look.Painting;
using SnowTown.Look.Parts;

namespace SnowTown.Shell.Map;

/// <summary>
/// Floats over an open house and shows what one does there; over a locked one it shows a lock and the stars that open it.
/// </summary>
public sealed class MapBubble : SceneComponent
{
    const float Size = 104, Tail = 20, Above = 118, Highest = 212;
    const float RaysSize = 460, RaysSeconds = 2;
    const float TrembleRate = 60, TrembleWidth = 16, TrembleGrowth = 0.4f;   // degrees; share of its size
    const float StarSize = 50, StarsBelow = 104;

    /// <summary>
    /// Kept because Lock overwrites the picture, and Unlock needs the icon again.
    /// </summary>
    string _icon = "";
    Picture _picture = null!;
    StarRow? _stars;

    public static MapBubble Add(SceneObject house, string icon)
    {
        // Houses high on the map get a lower bubble, so that it stays below 212: at y = 120 it
        // sits 92 above the house, not 118.
        var bubble = house.Child("Bubble").Sized(Size, Size).At(0, Math.Min(Above, Highest - house.Area.Position.Y));
        var body = Ui.Layer(bubble, "Body");
        Ui.Picture(body, "Paper", Paper, Size, Size + Tail, takesTouches: true).At(0, -Tail / 2);
        var picture = Ui.Icon(body, "Icon", icon, Size * 0.66f, shadow: false);
        // Only the body bobs; stars and rays hang on the bubble itself and stay still.
        body.Bob(9);
        return bubble.Add<MapBubble>(b => (b._icon, b._picture) = (icon, picture));
    }

    public void Lock(int starsNeeded)
    {
        _picture.Sprite = Sprites.Icon("lock");
        _stars = Ui.Stars(Object, "Stars", starsNeeded, StarSize).At(0, -StarsBelow);
    }

    /// <summary>So many of those that open it.</summary>
    public void ShowStars(int won)
    {
        // Without a lock there is no row, so Lock must come before the count.
        if (_stars.Exists())
            _stars.Won = won;
    }

    /// <summary>The lock can hardly hold any more.</summary>
    public void Tremble(float seconds) => Tween.Value(_picture.Object, 0, 1, seconds, share =>
    {
        // The rate is in radians, about 9.5 swings in all. They widen with share: up to 8 degrees
        // halfway, 16 at the end.
        _picture.Transform.LocalAngles = new(0, 0, MathF.Sin(share * TrembleRate) * TrembleWidth * share);
        _picture.Transform.LocalScale = new(1 + TrembleGrowth * share);
    }).With(Ease.Linear);

    /// <summary>The lock bursts.</summary>
    public void Unlock()
    {
        _picture.Sprite = Sprites.Icon(_icon);
        // The trembling stops aslant, at about -5 degrees.
        _picture.Transform.LocalAngles = default;
        _picture.Object.Appear();
        _stars?.Object.Destroy();
        var rays = Ui.Rays(Object, "Rays", Palette.Yellow, RaysSize).Object;
        // First among its siblings, so that the rays lie behind the body.
        rays.Transform.SiblingIndex = 0;
        rays.Appear();
        Tween.Fade(rays, 0, 0.6f).After(RaysSeconds).Then(rays.Destroy);
        Ui.Glitter(Object, 78, 7, 96);
        Ui.Glitter(Object, 132, 8, 64);
    }

    static Sprite Paper => Sprites.ToFit("map bubble", Palette.Pink, Paint, 14);

    static void Paint(SKCanvas canvas, Vector2 size, SKColor color)
    {
        var (middle, radius) = (size.X / 2, size.X / 2);
        canvas.SoftShadow(Brush.Box(6, 10, size.X - 12, size.X - 6), radius, 6, 0.35f);
        // The same drop twice, the second 6 smaller all round, leaves a coloured rim around white.
        Drop(canvas, middle, radius, size.Y, 0, color);
        Drop(canvas, middle, radius, size.Y, 6, Palette.White);
    }

    /// <summary>A disc with a tip below.</summary>
    static void Drop(SKCanvas canvas, float middle, float radius, float low, float inset, SKColor color)
    {
        // Invariant, since a decimal comma would spoil the path. The tip's base lies 10 inside the
        // disc, which covers the seam.
        canvas.Shape(FormattableString.Invariant(
            $"M{middle - 17 + inset} {2 * radius - 10} L{middle} {low - 1.4f * inset} L{middle + 17 - inset} {2 * radius - 10} Z"), Brush.Plain(color));
        canvas.Disc(middle, radius, radius - inset, Brush.Plain(color));
    }
}
