/*
 * Paints the boards of the ski sets; SkiSet holds each public method as its Board and SkiPainter
 * runs it on a fresh canvas. Coordinates are the painter's: 76 across and 1024 along, with y
 * growing from tip to tail. Each picture begins with Ground, which fills the whole board and would
 * hide whatever came before. Later shapes lie over earlier ones, so the order of calls is part of
 * the picture. Butterfly, Paw and Tree are motifs that the pictures repeat.
 */
using SkiaSharp;
using static SnowTown.Art.Wardrobe.SkiSets.SkiPainter;

namespace SnowTown.Art.Wardrobe.SkiSets;

/// <summary>What is painted on the skis: few large things in strong colours.</summary>
static class SkiPictures
{
    const float Middle = Width / 2;

    static readonly SKColor White = SKColors.White;

    static SKColor Hex(string color) => SKColor.Parse(color);
    /// <summary>
    /// Colours are parted by exactly one blank and keep their order: tip to tail for Ground, left
    /// to right for the bands of Unicorn and Rainbow.
    /// </summary>
    static SKColor[] Colors(string colors) => [.. colors.Split(' ').Select(Hex)];

    public static void Plain(SkiPainter p)
    {
        p.Ground(Hex("#FFC94D"));
        p.Block(White, Middle - 9, 0, 18, Height);
        // Drawn after the white stripe, so that tip and tail cover its ends.
        p.Block(Hex("#F2588A"), 0, 0, Width, 190);
        p.Block(Hex("#F2588A"), 0, 900, Width, 124);
        foreach (var y in new[] { 208, 870 })
            p.Block(White, 0, y, Width, 18);
    }

    public static void Butterflies(SkiPainter p)
    {
        p.Ground(Colors("#54A8F4 #B46CF4 #FF8CC0 #FFE27A"));
        // Turned puts the origin on the spot, so Butterfly draws round 0, 0. Unturned, its wings
        // span 118 on a board of 76; hence the steep 62 degrees.
        foreach (var (i, y) in Spots.Index())
            p.Turned(Middle, y, i % 2 == 0 ? 62 : -62, () => Butterfly(p));
    }

    /// <summary>Flying across the board, so that its wings find room.</summary>
    static void Butterfly(SkiPainter p)
    {
        var dark = Hex("#3A1C78");
        // The dark pass must come first: the second is 5 smaller all round and leaves that much
        // showing as a rim. An upper wing of 29 by 21 gets a filling of 24 by 16.
        foreach (var (upper, lower, rim) in new[] { (dark, dark, 0f), (Hex("#FF5CA8"), Hex("#FFD23E"), 5f) })
            foreach (var side in new[] { -1, 1 })
            {
                p.Oval(upper, side * 30, -13, 29 - rim, 21 - rim);
                p.Oval(lower, side * 21, 17, 19 - rim, 16 - rim);
            }
        foreach (var side in new[] { -1, 1 })
        {
            p.Oval(White, side * 40, -16, 7, 6);
            p.Line(dark, 3.5f, new(0, -20), new(side * 10, -36));
        }
        p.Oval(dark, 0, 0, 4.5f, 25);
    }

    public static void Ice(SkiPainter p)
    {
        p.Ground(Colors("#FFFFFF #A8E4FF #5A9CF0 #4C5CD0"));
        // The first two lie near the white tip and need blue to be seen.
        foreach (var (i, y) in Spots.Index())
            p.Flake(i < 2 ? Hex("#3C7CE8") : White, Middle, y, i % 2 == 0 ? 36 : 26);
        // Four icicles rise from the tail, each 22 wide, from -6 to 82, so they close the whole
        // width. Their points lie at 920 and 894 by turns.
        for (var i = 0; i < 4; i++)
            p.Shape(White, new(i * 22 - 6, Height), new(i * 22 + 5, 920 - i % 2 * 26), new(i * 22 + 16, Height));
    }

    public static void Unicorn(SkiPainter p)
    {
        p.Ground(Colors("#FFFFFF #FFE4F2 #FFFFFF #E4F0FF"));
        // Bands are 8.5 apart but 9.5 thick, so no ground shows between them. All share one sine
        // and swing together; 46 points, 18 apart, run from 130 to 940.
        foreach (var (i, color) in Colors("#FF6FA8 #FFB04A #FFE04F #6FDCA8 #6FB7FF #B58BFF").Index())
            p.Line(color, 9.5f, [.. Enumerable.Range(0, 46)
                .Select(k => new SKPoint(Middle - 21 + i * 8.5f + 16 * MathF.Sin(k * 0.26f), 130 + k * 18))]);
        foreach (var (i, y) in Spots.Index())
        {
            var x = i % 2 == 0 ? 18 : Width - 18;
            // The larger, darker star goes first and is left as an outline.
            p.Star(Hex("#E8902C"), x, y, 21);
            p.Star(Hex("#FFD23E"), x, y, 16);
        }
    }

    public static void NorthernLights(SkiPainter p)
    {
        p.Ground(Colors("#1B1B5E #2E2A8C #2E2A8C #3F2C96"));
        p.Softly(5, () =>
        {
            foreach (var (color, y) in new[] { ("#4DF0C0", 150f), ("#38B8F0", 330f), ("#F078D8", 640f), ("#4DF0C0", 800f) })
                for (var i = 0; i < 7; i++)
                {
                    // Adding y shifts the sine, so each curtain gets a wave of its own.
                    var wave = 34 * MathF.Sin(i * 0.9f + y);
                    p.Shape(Hex(color), new(i * 12 - 6, y + 170 + wave), new(i * 12, y + wave), new(i * 12 + 9, y + 170 + wave));
                }
        });
        // Outside Softly, so the stars stay sharp. As 58 is twice 29, x is 10 for even i and 39
        // for odd.
        for (var i = 0; i < 13; i++)
            p.Star(White, 10 + i * 29 % 58, 90 + i * 72, i % 3 == 0 ? 13 : 7, 0.3f, 4);
    }

    public static void Paws(SkiPainter p)
    {
        p.Ground(Colors("#FFD0E0 #FFB4CC #FF9CBC #FF7CA8"));
        foreach (var (i, y) in Spots.Index())
            Paw(p, Middle + (i % 2 == 0 ? -7 : 7), y);
    }

    static void Paw(SkiPainter p, float x, float y)
    {
        p.Oval(White, x, y + 15, 20, 19);
        foreach (var (toe, up) in new[] { (-22, 9), (-8.5f, 26), (8.5f, 26), (22, 9) })
            p.Oval(White, x + toe, y - up, 7.5f, 11);
    }

    public static void Stripes(SkiPainter p)
    {
        p.Ground(Colors("#FFD45C #FF9F2E #FF9F2E #F0702A"));
        // The right wedge lies 42 lower than the left, half the step of 84, so the two sides
        // interlock evenly.
        for (var y = 130; y < Height; y += 84)
        {
            p.Shape(Hex("#2E1C2A"), new(0, y - 20), new(50, y + 12), new(0, y + 22));
            p.Shape(Hex("#2E1C2A"), new(Width, y + 22), new(Width - 50, y + 54), new(Width, y + 64));
        }
    }

    public static void Knitted(SkiPainter p)
    {
        const float stitch = Width / 12;
        var cream = Hex("#FFF6E8");
        p.Ground(Colors("#D8142C #D8142C #B80E24"));
        for (var row = 0; row < 7; row++)
        {
            var y = 118 + row * 132f;
            // The steps down are 3 2 1 0 1 2, twice over: a zigzag with two peaks. Blocks are a
            // little wider than a stitch and 1.6 stitches high, so neighbours overlap without a
            // seam.
            for (var i = 0; i < 12; i++)
                p.Block(cream, i * stitch, y + MathF.Abs(i % 6 - 3) * stitch, stitch + 0.5f, stitch * 1.6f);
            if (row % 2 == 0)
                p.Star(cream, Middle, y + 78, 32, 0.42f, 8);
            else
                Tree(p, cream, y + 78);
        }
    }

    static void Tree(SkiPainter p, SKColor color, float y)
    {
        // Each tier is 5 wider to either side than the one above, and its point starts inside that
        // one, so no gap opens.
        for (var tier = 0; tier < 3; tier++)
            p.Shape(color, new(Middle, y - 40 + tier * 18), new(Middle + 13 + tier * 5, y - 10 + tier * 19),
                new(Middle - 13 - tier * 5, y - 10 + tier * 19));
        p.Block(color, Middle - 4, y + 24, 8, 14);
    }

    /// <summary>They reach beyond the edges.</summary>
    public static void LargeFlakes(SkiPainter p)
    {
        p.Ground(Colors("#8A6CF4 #5A58D8 #3C7CE8 #5A58D8"));
        foreach (var (y, radius) in new[] { (300f, 82f), (820f, 82f), (120f, 20f), (490f, 22f), (985f, 18f) })
            p.Flake(White, Middle, y, radius);
    }

    public static void Rainbow(SkiPainter p)
    {
        p.Ground(Colors("#FFFFFF #FFFFFF #DCEEFF"));
        foreach (var (i, color) in Colors("#F2486E #FF9440 #FFD83E #56CC7C #4A9CF0 #9468E8").Index())
            p.Block(color, i * Width / 6, 190, Width / 6 + 0.5f, 680);
        // Last, because the clouds hide the cut ends of the bands at 190 and 870.
        foreach (var y in new[] { 190f, 870 })
            foreach (var (x, radius) in new[] { (10f, 26f), (38f, 33f), (66f, 26f) })
                p.Oval(White, x, y, radius * 0.8f, radius);
    }

    public static void Scales(SkiPainter p)
    {
        p.Ground(Colors("#FF8FC0 #FF8FC0"));
        // From the tail upwards, so that each row overlaps the one below it like roof tiles. Odd
        // rows move by 13, half a scale.
        for (var row = 30; row >= 5; row--)
            for (var i = -1; i < 4; i++)
            {
                var (x, y) = (i * 26 + row % 2 * 13, row * 30f + 30);
                p.Oval(Hex("#1C9C94"), x, y, 14, 25);
                // Smaller and 3 higher than the dark oval, which leaves a rim of 7 below but only
                // 1 above.
                p.Oval(row % 3 == 0 ? Hex("#7CECD0") : Hex("#35C8B8"), x, y - 3, 11.5f, 21);
            }
        p.Star(White, Middle, 120, 24);
    }
}
