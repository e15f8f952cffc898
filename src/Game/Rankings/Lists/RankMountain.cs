/*
 * Paints the backdrop into the scroll content of the list: a gradient over all of it, a column of
 * things along the right edge and a village at the bottom. RankList.Build calls Paint after it has
 * sized the content, because the spacing and the choice of things go by that height. Paint hands
 * drawing callbacks to Sprites.ToFit; Thing takes the star from IconSet and looks up other kinds
 * in Shapes, so a new kind in Zones needs an entry there too.
 */
using SkiaSharp;
using SnowTown.Look;
using SnowTown.Look.Icons;
using SnowTown.Look.Painting;

namespace SnowTown.Rankings.Lists;

/// <summary>What lies behind the rows: the village below, then woods, rocks, clouds and the summit. So up means better.</summary>
static class RankMountain
{
    /// <summary>
    /// Four pixels are wide enough, as the colour changes only from top to bottom and the picture
    /// is stretched.
    /// </summary>
    const int AirWidth = 4, AirHeight = 256;
    /// <summary>
    /// Pitch is the distance between two things, not the row height of RankList. From and To count
    /// from the middle of the content, whose right edge is at 472.
    /// </summary>
    const float Pitch = 74, From = 404, To = 446;   // of the things at the right edge

    /// <summary>The houses at its foot: where they stand, of its width, and how large they are.</summary>
    static readonly (float X, float Size, SKColor Wall)[] Houses =
    [
        (0.13f, 92, Palette.Coral), (0.26f, 74, Palette.Yellow), (0.41f, 100, Palette.Sky), (0.56f, 78, Palette.Pink),
        (0.70f, 96, Palette.Mint), (0.83f, 72, Palette.Lilac),
    ];

    /// <param name="Share">Of the way down, where it ends.</param>
    readonly record struct Zone(float Share, string Kind, float Width, float Height);

    /// <summary>
    /// Ordered by Share, since the first zone that reaches far enough wins. The last has to be 1,
    /// or Array.Find would give an empty Zone without a Kind further down. In a content 10000 high,
    /// a thing at 2000 is a cloud and one at 3000 a rock.
    /// </summary>
    static readonly Zone[] Zones =
        [new(0.05f, "star", 56, 56), new(0.22f, "cloud", 96, 77), new(0.45f, "rock", 56, 45), new(1, "pine", 74, 92)];

    /// <param name="village">Units below the last place.</param>
    public static void Paint(SceneObject content, float village)
    {
        // stretched over all
        Ui.Picture(content, "Air", Sprite.From(Sprite.Draw(AirWidth, AirHeight, Air).ToTexture()), 1, 1).Filling();
        var chance = new Chance(9);
        var height = content.Area.Size.Y;
        for (var y = 60f; y < height - village / 2; y += Pitch)   // further down snow lies over them
        {
            var zone = Array.Find(Zones, zone => y / height <= zone.Share);
            var thing = Ui.Picture(content, zone.Kind,
                Sprites.ToFit($"mountain {zone.Kind}", default, (canvas, size, _) => Thing(canvas, size, zone.Kind), 4), 1, 1);
            thing.Object.Area.Place(new(0.5f, 1), new(chance.Next(From, To), -y), new(zone.Width, zone.Height));
        }
        var town = Ui.Picture(content, "Village",
            Sprites.ToFit("mountain village", default, (canvas, size, _) => Village(canvas, size), 0), 1, 1);
        town.Object.Area.Place(new(0.5f, 0), new(0, village / 2), new(content.Area.Size.X, village));
    }

    /// <summary>
    /// Colours and stops must stay equal in number, six each. The stops 0.05 and 0.45 are also ends
    /// in Zones, so sky and things change together there.
    /// </summary>
    static void Air(SKCanvas canvas)
    {
        using var paint = new SKPaint
        {
            IsDither = true,
            Shader = SKShader.CreateLinearGradient(default, new(0, AirHeight),
                [Palette.Yellow.Tint(0.55f), Palette.Pink.Tint(0.60f), Palette.Sky.Tint(0.45f), Palette.Sky.Tint(0.62f),
                    Palette.SnowShade.Tint(0.2f), Palette.Mint.Tint(0.62f)],
                [0, 0.05f, 0.14f, 0.45f, 0.75f, 1], SKShaderTileMode.Clamp),
        };
        canvas.DrawRect(0, 0, AirWidth, AirHeight, paint);
    }

    /// <summary>
    /// Order makes the depth: shaded snow behind, then the houses, then white snow over whatever of
    /// them reaches below its edge.
    /// </summary>
    static void Village(SKCanvas canvas, Vector2 size)
    {
        Snow(canvas, size, 0.34f, Palette.SnowShade);
        foreach (var (x, houseSize, wall) in Houses)
            HousePainter.ByDay(canvas, new(size.X * x, size.Y * 0.76f), houseSize, wall);
        Snow(canvas, size, 0.78f, Palette.White);
    }

    static void Snow(SKCanvas canvas, Vector2 size, float top, SKColor color)
    {
        var (y, wave) = (size.Y * top, size.Y * 0.1f);
        // Q bends the edge up in the left half, and T mirrors that into a dip in the right half.
        // Invariant formatting keeps decimal commas out of the path, where they would split a
        // number in two.
        canvas.Shape(FormattableString.Invariant(
            $"M0 {y} Q{size.X * 0.25f} {y - wave} {size.X * 0.5f} {y} T{size.X} {y} V{size.Y} H0 Z"),
                Brush.Fade(color, color.Mix(Palette.SnowShade, 0.4f), y, size.Y));
    }

    static void Thing(SKCanvas canvas, Vector2 size, string kind)
    {
        if (kind == "star")
        {
            IconSet.Draw(canvas, "star", size.X / 2, size.Y / 2, size.Y * 0.9f);
            return;
        }
        canvas.Save();
        // The paths in Shapes are drawn on a square of 100 by 100; this stretches them to the
        // picture, with width and height scaled separately. Restore takes the scale off the canvas
        // again.
        canvas.Scale(size.X / 100, size.Y / 100);
        foreach (var (path, color) in Shapes[kind])
            canvas.Shape(path, Brush.Plain(color));
        canvas.Restore();
    }

    /// <summary>
    /// Within a kind, later paths cover earlier ones, so the white snow comes after the stone or
    /// the tree it lies on.
    /// </summary>
    static readonly Dictionary<string, (string Path, SKColor Color)[]> Shapes = new()
    {
        ["cloud"] = [("M16 88C-8 84 2 46 26 54C24 16 66 10 70 42C98 32 110 82 82 88Z", Palette.White)],
        ["rock"] =
        [
            ("M4 96L30 26L52 52L68 10L98 96Z", Palette.Stone),
            ("M30 26L40 40L32 50L22 46ZM68 10L80 44L70 38L62 48L56 40Z", Palette.White),
        ],
        ["pine"] =
        [
            ("M44 84H56V100H44Z", Palette.Wood),
            ("M50 34Q76 70 94 88Q50 96 6 88Q24 70 50 34ZM50 4Q68 34 82 52Q50 60 18 52Q32 34 50 4Z", Palette.Pine),
            ("M50 4Q62 26 70 36Q60 32 52 38Q44 30 32 36Q40 22 50 4ZM50 46Q66 58 76 70Q62 64 52 72Q40 64 26 70Q38 58 50 46Z", Palette.White),
        ],
    };
}
