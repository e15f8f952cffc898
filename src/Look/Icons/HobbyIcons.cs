/*
 * Maps the names of hobbies and the things that go with them to icon layers in the 100 x 100 box.
 * Shapes helpers turn discs and rounded blocks into path text, while free forms are written out as
 * SVG path data. IconSet joins the table with others, parses each path when it is first used and
 * paints the layers from back to front. A path that cannot be parsed therefore fails there with a
 * FormatException, not here.
 */
using static SnowTown.Look.Icons.Shapes;
using static SnowTown.Look.Palette;

namespace SnowTown.Look.Icons;

/// <summary>What friends like to do.</summary>
static class HobbyIcons
{
    /// <summary>
    /// Long paths are split over two strings, and the space before the closing quote matters: in
    /// "ball" the pieces end in "L10 " and start with "58", and without the space they would read
    /// as L1058. Joints are hidden by order and overlap. The rod of "dumbbell", x 26 to 74, ends
    /// beneath the Violet plates, which in turn cover 2 units of the Sky ones. In "boot" the sole
    /// starts at y 78, above the upper's lower edge at 80. The pupils of "robot" sit at x 36 and
    /// 64, 1 unit inward from the eyes at 35 and 65.
    /// </summary>
    public static readonly Dictionary<string, Layer[]> All = new()
    {
        ["book"] =
        [
            Fill(Rose, "M6 22 Q28 12 50 24 Q72 12 94 22 V84 Q72 76 50 88 Q28 76 6 84 Z"),
            Fill(White, "M14 20 Q34 12 50 24 V80 Q32 70 14 76 Z M86 20 Q66 12 50 24 V80 Q68 70 86 76 Z"),
            Line(Lilac, 4, "M22 34 Q34 30 42 36 M22 46 Q34 42 42 48 M58 36 Q66 30 78 34 M58 48 Q66 42 78 46"),
        ],
        ["letter"] =
        [
            Fill(White, Block(6, 20, 88, 60, 9)),
            Line(Lilac, 5, "M10 27 L50 56 L90 27"),
            Flat(Rose, "M50 70 C40 63 38 58 38 54 C38 47 48 46 50 53 C52 46 62 47 62 54 C62 58 60 63 50 70 Z"),
        ],
        ["ball"] =
        [
            Fill(White, Disc(50, 50, 42)),
            Flat(Violet,
                "M50 34 L65 45 L59 62 H41 L35 45 Z M50 9 L60 15 L50 22 L40 15 Z M91 44 L90 58 L80 54 L82 42 Z M9 44 L10 " +
                "58 L20 54 L18 42 Z M72 85 L62 90 L60 78 L70 74 Z M28 85 L38 90 L40 78 L30 74 Z"),
        ],
        ["dumbbell"] =
        [
            Bar(Mist, 10, "M26 50 H74"),
            Fill(Sky, Block(8, 28, 15, 44, 6) + Block(77, 28, 15, 44, 6)),
            Fill(Violet, Block(21, 18, 14, 64, 6) + Block(65, 18, 14, 64, 6)),
        ],
        ["robot"] =
        [
            Bar(Stone, 6, "M50 26 V10"),
            Fill(Rose, Disc(50, 9, 7)),
            Fill(Ice, Block(16, 24, 68, 50, 14)),
            Fill(Yellow, Disc(35, 47, 9) + Disc(65, 47, 9)),
            Flat(Plum, Disc(36, 47, 4) + Disc(64, 47, 4)),
            Line(Plum, 5, "M38 64 Q50 70 62 64"),
            Fill(Sky, Block(30, 76, 40, 16, 6)),
        ],
        ["pan"] =
        [
            Bar(Wood, 12, "M66 66 L90 90"),
            Fill(StoneDark, Disc(42, 42, 37)),
            Fill(White, "M42 17 Q60 14 64 30 Q76 44 60 56 Q48 70 32 62 Q14 58 20 42 Q20 22 42 17 Z"),
            Fill(Yellow, Disc(43, 41, 11)),
        ],
        ["cake"] =
        [
            Bar(Lilac, 7, "M50 34 V18"),
            Flat(Amber, "M50 3 Q59 12 50 18 Q41 12 50 3 Z"),
            Fill(Crust, "M14 50 H86 V82 Q86 90 78 90 H22 Q14 90 14 82 Z"),
            Fill(Pink,
                "M14 42 Q14 32 26 32 H74 Q86 32 86 42 V56 Q80 66 74 56 Q67 48 62 58 Q56 70 50 58 Q44 48 38 58 Q31 68 26 " +
                "56 Q20 50 14 58 Z"),
            Flat(White, Disc(30, 42, 4) + Disc(50, 42, 4) + Disc(70, 42, 4)),
        ],
        ["apple"] =
        [
            Bar(Wood, 7, "M50 28 Q50 16 58 8"),
            Fill(Leaf, "M54 22 Q62 6 82 12 Q76 28 54 22 Z"),
            Fill(Red,
                "M50 30 Q62 20 78 26 Q94 34 88 58 Q80 90 62 92 Q54 92 50 88 Q46 92 38 92 Q20 90 12 58 Q6 34 22 26 Q38 20 " +
                "50 30 Z"),
        ],
        ["boot"] =
        [
            Fill(Wood, "M26 10 H58 V50 Q62 58 80 62 Q92 66 92 80 H26 Z"),
            Fill(WoodDark, "M22 78 H94 V86 Q94 92 88 92 H28 Q22 92 22 86 Z"),
            Line(Yellow, 5, "M44 24 H58 M44 36 H58 M46 48 H60"),
            Fill(Cream, Block(20, 6, 44, 13, 6)),
        ],
        ["tent"] =
        [
            Fill(Leaf, "M50 12 L94 84 Q95 88 90 88 H10 Q5 88 6 84 Z"),
            Fill(Yellow, "M50 12 L68 88 H32 Z"),
            Flat(Plum, "M50 44 L60 88 H40 Z"),
        ],
        ["microphone"] =
        [
            Fill(Violet, "M46 46 L60 60 L24 92 Q16 96 10 90 Q6 84 10 78 Z"),
            Fill(Yellow, "M40 42 L50 32 L72 54 L62 64 Z"),
            Fill(Mist, Disc(68, 32, 25)),
            Line(Stone, 4, "M52 20 L82 46 M48 36 L68 54 M66 10 L90 32"),
        ],
        ["palette"] =
        [
            Fill(WoodLight, "M50 10 Q92 10 92 46 Q92 66 70 64 Q56 64 60 78 Q62 90 48 90 Q8 88 8 50 Q8 12 50 10 Z"),
            Flat(Rose, Disc(32, 34, 9)),
            Flat(Yellow, Disc(55, 25, 9)),
            Flat(Sky, Disc(75, 40, 9)),
            Flat(Leaf, Disc(24, 57, 9)),
            Flat(Violet, Disc(38, 74, 8)),
        ],
        ["flower"] =
        [
            Bar(Leaf, 8, "M50 54 V92"),
            Fill(Leaf, "M50 84 Q60 62 82 68 Q76 90 50 84 Z"),
            Fill(Pink, Disc(50, 17, 14) + Disc(70, 31, 14) + Disc(63, 53, 14) + Disc(37, 53, 14) + Disc(30, 31, 14)),
            Fill(Yellow, Disc(50, 37, 12)),
        ],
    };
}
