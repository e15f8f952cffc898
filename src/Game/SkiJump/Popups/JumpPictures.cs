/*
 * Paints the hill badges and the result stamps, and gives each hill its colour. The methods marked
 * as sprites name a path and a size and leave the painting to DrawHill or DrawStamp, which lay
 * discs, rings and icons over each other from back to front. Color also serves outside the badges,
 * such as for the panel of the title card.
 */
using SkiaSharp;
using SnowTown.Look;
using SnowTown.Look.Icons;
using SnowTown.Look.Painting;
using SnowTown.SkiJump.Hills;

namespace SnowTown.SkiJump.Popups;

/// <summary>The hills' badges and the stamps below a result.</summary>
static class JumpPictures
{
    const float Side = 160, Middle = Side / 2;

    /// <summary>Rails, gate and cards of a hill have one colour.</summary>
    public static SKColor Color(this HillType hill) => hill switch
    {
        HillType.Middle => Palette.Amber,
        HillType.Large => Palette.Violet,
        _ => Palette.Rose,
    };

    [Sprite("jump/ramp_ico_small", (int)Side, (int)Side)]
    static void Small(SKCanvas canvas) => DrawHill(canvas, HillType.Small);

    [Sprite("jump/ramp_ico_middle", (int)Side, (int)Side)]
    static void MiddleHill(SKCanvas canvas) => DrawHill(canvas, HillType.Middle);

    [Sprite("jump/ramp_ico_large", (int)Side, (int)Side)]
    static void Large(SKCanvas canvas) => DrawHill(canvas, HillType.Large);

    [Sprite("jump/stamp_valid", (int)Side, (int)Side)]
    static void Valid(SKCanvas canvas) => DrawStamp(canvas, Palette.Leaf, "star");

    /// <summary>No cross and no red: she will fly at the next one.</summary>
    [Sprite("jump/stamp_again", (int)Side, (int)Side)]
    static void Again(SKCanvas canvas) => DrawStamp(canvas, Palette.Sky, "heart");

    /// <summary>As many stars as the hill is high.</summary>
    static void DrawHill(SKCanvas canvas, HillType hill)
    {
        // The enum's number is the star count, so renumbering HillType would change the badges.
        var (color, stars) = (hill.Color(), (int)hill);
        // The plum disc has a radius 6 larger than the coloured one painted over it, so it remains
        // as a rim.
        canvas.Disc(Middle, Middle - 6, 66, Brush.Plain(Palette.Plum));
        canvas.Disc(Middle, Middle - 6, 60, Brush.Fade(color.Tint(0.35f), color, 14, 134));
        IconSet.Draw(canvas, "jump", Middle, Middle - 14, 84);
        // Stars stand 40 apart around the middle at 80: one is at 80, two are at 60 and 100, three
        // at 40, 80 and 120.
        for (var i = 0; i < stars; i++)
            IconSet.Draw(canvas, "star", Middle + (i - (stars - 1) / 2f) * 40, 132, 44);
    }

    static void DrawStamp(SKCanvas canvas, SKColor color, string icon)
    {
        canvas.Disc(Middle, Middle, 70, Brush.Plain(Palette.White.Fade(0.9f)));
        canvas.Disc(Middle, Middle, 70, Brush.Line(color, 9));
        canvas.Disc(Middle, Middle, 57, Brush.Line(color, 3.5f));
        IconSet.Draw(canvas, icon, Middle, Middle, 80, color.Shade(0.35f));
    }
}
