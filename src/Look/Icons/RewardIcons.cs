/*
 * Maps the names of rewards and counters to icon layers, using Shapes for path text and Medal for
 * the three places that differ only in colours and numeral. IconSet merges the table with others
 * by name and paints each array from back to front.
 */
using static SnowTown.Look.Icons.Shapes;
using static SnowTown.Look.Palette;

namespace SnowTown.Look.Icons;

/// <summary>Rewards and counters.</summary>
static class RewardIcons
{
    /// <summary>
    /// The tips given to Star are control points of curves, so the drawn points fall short of them:
    /// "star" has its upper tip at y 54 - 48 = 6, but the curve turns near y 10. In "trophy" the
    /// handles come first and the cup last, so the cup hides the handle ends and the top of the
    /// stem, from y 56 to 64. In "gift" the lid, y 30 to 50, covers the top of the box at 42.
    /// </summary>
    public static readonly Dictionary<string, Layer[]> All = new()
    {
        ["heart"] =
        [
            Fill(Rose, Heart),
        ],
        ["star"] =
        [
            Fill(Yellow, Star(50, 54, 48, 25)),
        ],
        ["coin"] =
        [
            Fill(Amber, Disc(50, 50, 42)),
            Fill(Yellow, Disc(50, 50, 31)),
            Flat(Amber, Star(50, 52, 20, 10)),
        ],
        ["gift"] =
        [
            Fill(Pink, Block(16, 42, 68, 48, 7)),
            Fill(Rose, Block(10, 30, 80, 20, 6)),
            Flat(Yellow, "M43 30 H57 V90 H43 Z"),
            Fill(Yellow, "M50 30 C34 32 20 26 24 15 C30 4 46 14 50 30 C54 14 70 4 76 15 C80 26 66 32 50 30 Z"),
        ],
        ["trophy"] =
        [
            Bar(Amber, 8, "M28 24 H14 C12 42 22 50 34 50 M72 24 H86 C88 42 78 50 66 50"),
            Fill(Violet, Block(28, 78, 44, 13, 5)),
            Fill(Amber, "M44 56 H56 V80 H44 Z"),
            Fill(Yellow, "M25 12 H75 Q78 64 50 64 Q22 64 25 12 Z"),
            Flat(White, Star(50, 34, 14, 7)),
        ],
        ["medal"] =
        [
            Fill(Blue, "M28 8 H48 L58 44 L42 50 Z"),
            Fill(Rose, "M72 8 H52 L42 44 L58 50 Z"),
            Fill(Amber, Disc(50, 64, 27)),
            Fill(Yellow, Disc(50, 64, 19)),
            Flat(Amber, Star(50, 65, 13, 6.5f)),
        ],
        ["crown"] =
        [
            Fill(Yellow,
                "M12 30 Q10 24 17 27 L34 44 L46 18 Q50 12 54 18 L66 44 L83 27 Q90 24 88 30 L80 76 Q79 82 73 82 H27 Q21 " +
                "82 20 76 Z"),
            Flat(Rose, Disc(50, 62, 7)),
            Flat(Sky, Disc(31, 62, 5)),
            Flat(Sky, Disc(69, 62, 5)),
        ],
        ["fans"] =
        [
            Fill(Lilac, "M4 82 C4 56 40 56 40 82 Z M60 82 C60 56 96 56 96 82 Z"),
            Fill(Skin, Disc(22, 46, 14) + Disc(78, 46, 14)),
            Fill(Pink, "M24 92 C24 58 76 58 76 92 Z"),
            Fill(Skin, Disc(50, 44, 19)),
            Flat(Chocolate, "M30 44 C28 18 72 18 70 44 C64 34 50 38 44 32 C40 38 34 38 30 44 Z"),
        ],
        ["energy"] =
        [
            Fill(Yellow, "M58 8 L22 54 Q19 60 26 60 H44 L36 88 Q36 95 42 90 L79 44 Q83 38 76 38 H58 L65 14 Q66 5 58 8 Z"),
        ],
        ["podium"] =
        [
            Fill(Sky, Block(6, 56, 31, 34, 5)), Fill(Coral, Block(63, 66, 31, 24, 5)), Fill(Yellow, Block(34, 40, 32, 50, 5)),
            Fill(Rose, Star(50, 20, 17, 8)), Line(White, 6, "M50 54 V74"),
        ],
        ["first"] = Medal(Amber, Yellow, "M43 57 L51 51 V75"),
        ["second"] = Medal(Stone, Mist, "M42 57 Q43 50 50 50 Q59 50 58 58 Q57 63 42 75 H59"),
        ["third"] = Medal(Wood, WoodLight,
            "M41 53 Q45 49 50 50 Q58 51 57 57 Q55 61 49 61 Q59 62 58 69 Q56 76 49 76 Q43 76 41 71"),
    };

    /// <summary>
    /// Takes the numeral as path text, not as a digit, and strokes it 7 wide on the face, centred
    /// on (50, 62) with radius 24. "second" fits with x from 42 to 59 and y from 50 to 75. The
    /// discs follow the ribbons to hide their lower ends. GameIcons keeps a private copy with the
    /// same numbers, so edit both to keep the medals alike.
    /// </summary>
    static Layer[] Medal(SkiaSharp.SKColor rim, SkiaSharp.SKColor face, string number) =>
    [
        Fill(Rose, "M28 4 H45 L54 34 L38 42 Z"), Fill(Rose, "M72 4 H55 L46 34 L62 42 Z"),
        Fill(rim, Disc(50, 62, 32)), Fill(face, Disc(50, 62, 24)), Bar(White, 7, number),
    ];
}
