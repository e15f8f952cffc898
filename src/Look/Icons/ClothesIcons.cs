/*
 * Maps each garment name to the layers that make up its icon, laid out in a box of 100 x 100 with
 * y down. Nothing is drawn here: the Shapes helpers only pack path text, colour, stroke width and
 * a flat flag into a Layer. IconSet joins this table with others, parses the paths once and paints
 * the layers in array order, so a later layer covers an earlier one.
 */
using static SnowTown.Look.Icons.Shapes;
using static SnowTown.Look.Palette;

namespace SnowTown.Look.Icons;

/// <summary>What she wears.</summary>
static class ClothesIcons
{
    /// <summary>
    /// Order within an array decides what stays visible. In "hat" the White disc spans y 5 to 31
    /// and comes first, so the Sky dome, whose top is near y 25.5, hides its lower part; the Blue
    /// band from y 60 to 84 then hides the dome's bottom edge at 66. The two ovals of "earmuffs"
    /// share one layer, so their shade is measured from their joint bounds, 94 x 40.
    /// </summary>
    public static readonly Dictionary<string, Layer[]> All = new()
    {
        ["dress"] =
        [
            Fill(Pink,
                "M36 8 Q42 24 50 24 Q58 24 64 8 L74 16 Q68 30 66 44 L88 84 Q70 94 50 94 Q30 94 12 84 L34 44 Q32 30 26 16 " +
                "Z"),
            Flat(Yellow, "M33 42 H67 L69 50 H31 Z"),
            Flat(White, Disc(36, 72, 4) + Disc(54, 64, 4) + Disc(66, 78, 4) + Disc(48, 84, 4)),
        ],
        ["top"] =
        [
            Fill(Rose,
                "M34 12 Q50 24 66 12 L92 30 Q95 33 93 37 L86 52 L73 46 V84 Q73 91 66 91 H34 Q27 91 27 84 V46 L14 52 L7 37 " +
                "Q5 33 8 30 Z"),
            Flat(White, "M27 60 H73 V72 H27 Z"),
            Flat(Rose, "M31 66 L36 62 L41 66 L36 70 Z M45 66 L50 62 L55 66 L50 70 Z M59 66 L64 62 L69 66 L64 70 Z"),
        ],
        ["bottom"] =
        [
            Fill(Blue, "M27 10 H73 L82 85 Q82 91 76 91 H61 Q56 91 55 86 L50 46 L45 86 Q44 91 39 91 H24 Q18 91 18 85 Z"),
            Flat(Yellow, "M27 10 H73 L74 20 H26 Z"),
            Line(Sky, 4, "M30 30 Q38 34 40 26 M70 30 Q62 34 60 26"),
        ],
        ["shoe"] =
        [
            Fill(Rose, "M10 24 Q24 34 38 44 Q54 64 76 66 Q94 68 92 80 H54 Q38 76 26 56 L22 82 H14 Q10 52 10 24 Z"),
            Flat(Yellow, Star(78, 73, 8, 4)),
        ],
        ["gloves"] =
        [
            Fill(Sky, "M26 84 V46 Q26 10 50 10 Q72 10 72 44 V50 Q80 38 88 45 Q94 52 86 62 L72 80 V84 Z"),
            Fill(White, Block(20, 76, 58, 18, 8)), Flat(White, Star(48, 44, 14, 7, 6)),
        ],
        ["hat"] =
        [
            Fill(White, Disc(50, 18, 13)),
            Fill(Sky, "M18 66 C16 12 84 12 82 66 Z"),
            Flat(White, "M31 38 L37 44 L43 38 L50 44 L57 38 L63 44 L69 38 L71 44 L63 52 L57 46 L50 52 L43 46 L37 52 L29 44 Z"),
            Fill(Blue, Block(10, 60, 80, 24, 11)),
        ],
        ["earmuffs"] =
        [
            Bar(Violet, 9, "M18 54 C16 8 84 8 82 54"), Fill(Pink, Oval(18, 62, 15, 20) + Oval(82, 62, 15, 20)),
            Flat(White, Oval(15, 57, 5, 8) + Oval(79, 57, 5, 8)),
        ],
        ["helmet"] =
        [
            Fill(Coral, "M10 64 C8 14 92 14 90 64 Q90 74 82 74 H18 Q10 74 10 64 Z"), Flat(White, "M44 24 H56 V74 H44 Z"),
            Fill(Plum, Block(14, 56, 72, 24, 11)), Flat(Amber, Block(20, 61, 60, 13, 6)), Line(White, 4, "M30 70 L38 64"),
        ],
    };
}
