/*
 * Keeps the icons of winter sport, each a stack of coloured layers under its name. The arrays run
 * from back to front: the goggles' strap comes before the frame, which covers all of it but the
 * ends, and the snow on the slope comes after the mountain. Layers are put together by the helpers
 * from Shapes with colours from Palette. The strings are SVG paths on a square of about 100 units,
 * but not strictly inside it: the skier's last disc, centred at y = 2 with radius 5, reaches up to
 * -3 and needs a little room above.
 */
using static SnowTown.Look.Icons.Shapes;
using static SnowTown.Look.Palette;

namespace SnowTown.Look.Icons;

/// <summary>Snow, skis and what helps on the run.</summary>
static class WinterIcons
{
    /// <summary>
    /// The snowflake's slanted spokes are the upright one turned by 60 degrees: with an arm of 40,
    /// 40 * cos 30° = 34.6 gives x = 15.4 and 84.6, and 40 * sin 30° = 20 gives y = 30 and 70. The
    /// right ski mirrors the left at x = 50, so a point at 26 has its partner at 74; change both.
    /// The magnet's arcs, 36 and 12 wide, leave legs of 24, and its white tips start at 72 to cover
    /// the red that ends at 78. Long paths are split after a space, which keeps neighbouring
    /// numbers apart.
    /// </summary>
    public static readonly Dictionary<string, Layer[]> All = new()
    {
        ["snowflake"] =
        [
            Bar(Ice, 9,
                "M50 10 V90 M15.4 30 L84.6 70 M84.6 30 L15.4 70 M38 17 L50 28 L62 17 M38 83 L50 72 L62 83 M15 45 L31 39 " +
                "L28 22 M85 55 L69 61 L72 78 M85 45 L69 39 L72 22 M15 55 L31 61 L28 78"),
        ],
        ["skis"] =
        [
            Fill(Sky, "M26 10 Q34 4 37 14 L42 88 Q42 94 36 94 Q30 94 29 88 L20 22 Q20 14 26 10 Z"),
            Fill(Rose, "M74 10 Q66 4 63 14 L58 88 Q58 94 64 94 Q70 94 71 88 L80 22 Q80 14 74 10 Z"),
            Flat(White, "M26 38 L38 37 L39 46 L27 47 Z M74 38 L62 37 L61 46 L73 47 Z"),
            Flat(Plum, Block(28, 54, 13, 14, 3) + Block(59, 54, 13, 14, 3)),
        ],
        ["poles"] =
        [
            Bar(Mist, 6, "M28 20 L66 88 M72 20 L34 88"),
            Bar(Rose, 12, "M23 11 L30 24 M77 11 L70 24"),
            Bar(Yellow, 6, "M54 82 L70 73 M46 82 L30 73"),
        ],
        ["goggles"] =
        [
            Bar(Violet, 14, "M10 44 H90"),
            Fill(White,
                "M28 22 H72 Q88 22 88 42 V56 Q88 76 70 76 Q60 76 56 68 Q50 60 44 68 Q40 76 30 76 Q12 76 12 56 V42 Q12 22 " +
                "28 22 Z"),
            Fill(Amber,
                "M29 31 H71 Q79 31 79 42 V55 Q79 67 70 67 Q64 67 61 61 Q50 47 39 61 Q36 67 30 67 Q21 67 21 55 V42 Q21 31 " +
                "29 31 Z"),
            Line(White, 5, "M32 50 L44 38 M66 44 L70 40"),
        ],
        ["magnet"] =
        [
            Fill(Red, "M14 46 A36 36 0 0 1 86 46 V78 H62 V46 A12 12 0 0 0 38 46 V78 H14 Z"),
            Fill(White, "M14 72 H38 V90 H14 Z M62 72 H86 V90 H62 Z"),
        ],
        ["rocket"] =
        [
            Fill(Yellow, "M34 66 Q16 74 14 90 Q32 88 40 74 Z"),
            Fill(Rose, "M34 40 Q18 40 10 56 L30 60 Z M60 66 Q60 82 44 90 L40 70 Z"),
            Fill(White, "M28 58 Q38 14 88 12 Q86 62 42 72 Z"),
            Flat(Rose, "M66 15 Q76 12 88 12 Q88 24 85 34 Z"),
            Fill(Sky, Disc(58, 42, 10)),
        ],
        ["snowmobile"] =
        [
            Bar(Plum, 13, "M16 74 Q12 66 22 64 H52 Q60 66 54 74 Z"),
            Bar(Yellow, 7, "M58 84 H84 Q94 84 95 74 M74 68 V84"),
            Fill(Rose, "M8 52 Q8 46 16 46 H42 L56 36 Q62 32 70 38 L92 58 Q96 68 84 68 H18 Q8 66 8 52 Z"),
            Fill(Violet, "M10 44 Q10 38 18 38 H40 L44 48 H12 Z"),
            Bar(Ice, 6, "M60 34 L54 18"),
            Flat(Lamplight, Disc(84, 58, 5)),
        ],
        ["jump"] =
        [
            Fill(White, "M6 18 Q6 12 12 12 H20 Q25 12 26 18 Q32 52 54 60 Q58 62 58 67 V84 Q58 90 52 90 H12 Q6 90 6 84 Z"),
            Bar(Rose, 7, "M50 46 L94 34"),
            Bar(Sky, 15, "M66 34 L78 20"),
            Fill(Skin, Disc(88, 13, 9)),
            Flat(Blue, "M16 26 H21 Q27 58 50 68 V72 Q20 62 16 26 Z"),
        ],
        ["slope"] =
        [
            Fill(Sky, "M8 88 L44 16 Q50 8 56 16 L92 88 Z"),
            Fill(White, "M31 42 L44 16 Q50 8 56 16 L69 42 L60 50 L50 42 L40 51 Z"),
            Line(White, 6, "M50 56 Q70 62 50 72 Q36 80 56 88"),
            Bar(Red, 6, "M80 60 V40"),
            Fill(Red, "M80 36 L96 43 L80 50 Z"),
        ],
        ["skier"] =
        [
            Bar(Sky, 7, "M6 88 H84 Q94 88 95 78"), Bar(Mist, 4, "M70 46 L84 82"), Bar(Violet, 14, "M46 82 L60 64 L42 56"),
            Bar(Pink, 19, "M42 52 L56 34"), Bar(Pink, 9, "M54 38 L70 47"), Fill(Skin, Disc(66, 20, 12)),
            Fill(Yellow, "M56 22 Q44 24 36 16 Q46 18 54 10 Z"), Fill(Rose, "M54 16 C54 -2 78 0 79 15 Z"),
            Flat(White, Disc(67, 2, 5)),
        ],
        ["snowman"] =
        [
            Bar(Wood, 5, "M26 58 L8 44 M74 58 L92 44"), Fill(White, Disc(50, 70, 25)), Fill(White, Disc(50, 36, 18)),
            Fill(Rose, "M33 46 Q50 56 67 46 V54 Q62 58 60 72 L52 70 L54 58 Q40 58 33 54 Z"),
            Flat(Plum, Disc(43, 33, 3) + Disc(57, 33, 3)), Flat(Amber, "M50 38 L66 42 L50 43 Z"),
            Fill(Violet, "M34 22 H66 V18 H60 V4 H40 V18 H34 Z"),
        ],
    };
}
