/*
 * Maps dishes, and the sign of the restaurant itself, to the layers of their icons. Each array is
 * a stack from back to front: what lies behind or inside a vessel comes before the vessel's front.
 * IconSet parses the paths once and then paints the stack, giving an outline and shade to Fill
 * layers but not to Flat ones.
 */
using static SnowTown.Look.Icons.Shapes;
using static SnowTown.Look.Palette;

namespace SnowTown.Look.Icons;

/// <summary>What the restaurant serves.</summary>
static class FoodIcons
{
    /// <summary>
    /// In "salad" the bowl begins at y 50 and comes after the leaves, which reach down to 52 or 54,
    /// so their lower edges disappear behind it. In "hot chocolate" the handle comes first because
    /// its ends, at x 72 and 74, must vanish under the mug, which reaches x 76. The small discs of
    /// "salad", 20 and 16 across, are under the 25 units IconSet needs for a shine, so they get
    /// only a shade.
    /// </summary>
    public static readonly Dictionary<string, Layer[]> All = new()
    {
        ["pizza"] =
        [
            Fill(Crust, "M8 26 Q50 -4 92 26 Q96 34 90 38 L10 38 Q4 34 8 26 Z"),
            Fill(Yellow, "M14 36 Q50 14 86 36 L55 90 Q50 96 45 90 Z"),
            Flat(Red, Disc(38, 44, 8) + Disc(62, 46, 8) + Disc(50, 68, 7)),
            Flat(Leaf, "M48 34 Q54 28 58 34 Q52 38 48 34 Z M40 58 Q34 56 34 62 Q40 64 40 58 Z"),
        ],
        ["salad"] =
        [
            Fill(Leaf, "M16 52 Q6 34 24 32 Q24 14 44 20 Q54 6 68 20 Q88 18 84 36 Q96 44 84 54 Z"),
            Fill(Mint, "M36 52 Q32 32 48 32 Q64 28 66 52 Z"),
            Fill(Red, Disc(72, 42, 10)),
            Fill(Yellow, Disc(30, 44, 8)),
            Fill(White, "M8 50 H92 Q90 88 62 88 H38 Q10 88 8 50 Z"),
            Flat(Sky, "M11 62 H89 L87 69 H13 Z"),
        ],
        ["banana"] =
        [
            Fill(Yellow, "M76 10 Q84 8 85 16 Q100 64 56 84 Q30 94 12 80 Q8 74 16 72 Q50 70 66 44 Q74 30 72 16 Q72 11 76 10 Z"),
            Flat(Chocolate, "M74 10 Q84 7 85 17 L73 19 Z M12 80 Q8 74 16 72 L20 80 Z"),
            Line(Amber, 4, "M80 34 Q80 62 48 76"),
        ],
        ["hot chocolate"] =
        [
            Bar(Rose, 10, "M72 44 H80 Q92 44 92 56 Q92 70 74 70"),
            Fill(Rose, "M14 34 H76 V72 Q76 92 56 92 H34 Q14 92 14 72 Z"),
            Fill(Chocolate, Oval(45, 34, 31, 10)),
            Fill(White, Block(28, 20, 17, 15, 5) + Block(47, 23, 16, 14, 5)),
            Flat(White, "M45 78 C34 70 31 65 31 60 C31 52 42 51 45 59 C48 51 59 52 59 60 C59 65 56 70 45 78 Z"),
        ],
        ["oatmeal"] =
        [
            Bar(Stone, 7, "M66 40 L88 12"),
            Fill(Cream, Oval(50, 48, 40, 18)),
            Fill(Rose, Disc(38, 44, 7) + Disc(56, 50, 7)),
            Fill(Violet, Disc(48, 38, 6) + Disc(66, 43, 6)),
            Fill(Sky, "M8 48 Q50 72 92 48 Q90 88 62 88 H38 Q10 88 8 48 Z"),
            Flat(White, Disc(28, 70, 4) + Disc(43, 75, 4) + Disc(58, 75, 4) + Disc(73, 70, 4)),
        ],
        ["restaurant"] =
        [
            Bar(Mist, 8, "M32 56 V90"),
            Fill(Mist, "M20 10 H26 V34 H29 V10 H35 V34 H38 V10 H44 V46 Q44 58 32 58 Q20 58 20 46 Z"),
            Fill(White, "M62 12 Q82 14 82 44 Q82 58 70 60 V90 H60 V14 Z"),
        ],
    };
}
