/*
 * Keeps the drawings for hair, make-up and care as data: a table from icon name to a list of
 * coloured layers. The layers are built with the helpers of Shapes and the colours of Palette,
 * both imported statically, so their names stand here without a class. Shapes are path text, which
 * is why several discs, blocks and strokes can be joined with + into one layer of one colour.
 * Curler builds the three entries that differ only in colour.
 */
using static SnowTown.Look.Icons.Shapes;
using static SnowTown.Look.Palette;

namespace SnowTown.Look.Icons;

/// <summary>Hair, make-up and care.</summary>
static class BeautyIcons
{
    /// <summary>
    /// Layers go from back to front, so their order matters: the brush has its handle first, then
    /// the pink head, the cream pad within it and the dots last. Coordinates stay between 0 and
    /// 100, with y growing downwards. Parts overlap where they should look joined: the comb's back
    /// reaches from 24 down to 50, while its teeth begin at 44. A name given twice would raise no
    /// error; the later drawing would replace the earlier one.
    /// </summary>
    public static readonly Dictionary<string, Layer[]> All = new()
    {
        ["lipstick"] =
        [
            Fill(Rose, "M38 48 V26 Q40 12 60 8 Q62 8 62 12 V48 Z"),
            Fill(Yellow, Block(34, 44, 32, 18, 3)),
            Fill(Violet, Block(28, 58, 44, 36, 7)),
        ],
        ["hair brush"] =
        [
            Bar(Rose, 15, "M64 64 L86 86"),
            Fill(Pink, "M14 40 C4 20 22 4 42 14 C58 22 76 42 72 58 C68 74 46 76 34 66 C26 60 18 50 14 40 Z"),
            Fill(Cream, "M22 38 C16 24 26 16 38 22 C50 28 64 44 62 54 C58 64 46 62 38 56 C32 52 26 46 22 38 Z"),
            Flat(PlumSoft, Disc(32, 32, 2.8f) + Disc(43, 35, 2.8f) + Disc(34, 43, 2.8f) + Disc(46, 46, 2.8f) +
                Disc(54, 53, 2.8f) + Disc(44, 55, 2.8f)),
        ],
        ["scissors"] =
        [
            Fill(Mist, "M44 56 L64 8 Q72 8 70 18 L54 62 Z"),
            Fill(White, "M56 56 L36 8 Q28 8 30 18 L46 62 Z"),
            Bar(Rose, 10, Disc(30, 76, 12) + Disc(70, 76, 12) + "M40 66 L52 54 M60 66 L48 54"),
            Flat(Plum, Disc(50, 52, 3)),
        ],
        ["shampoo"] =
        [
            Fill(White, "M44 18 V10 H64 Q70 10 70 17 H56 V26 H44 Z"),
            Fill(Pink, Block(34, 24, 32, 12, 4)),
            Fill(Mint, "M34 34 H66 Q80 38 80 50 V84 Q80 93 71 93 H29 Q20 93 20 84 V50 Q20 38 34 34 Z"),
            Flat(White, Block(30, 54, 40, 26, 8)),
            Flat(Sky, Disc(43, 68, 6) + Disc(56, 65, 8)),
        ],
        ["dryer"] =
        [
            Fill(Violet, "M46 58 H66 L62 88 Q61 94 55 94 H50 Q44 94 44 88 Z"),
            Fill(Pink, "M14 24 L46 14 Q90 10 90 40 Q90 68 46 64 L14 56 Z"),
            Fill(Yellow, Block(6, 20, 13, 40, 5)),
            Flat(White, Disc(64, 39, 12)),
            Flat(Rose, Disc(64, 39, 6)),
        ],
        ["shower"] =
        [
            Bar(Stone, 9, "M58 38 Q84 52 88 92"),
            Fill(Pink, Disc(40, 12, 11) + Disc(62, 20, 11) + Disc(66, 44, 11) + Disc(46, 60, 11) + Disc(22, 50, 11)
                + Disc(18, 26, 11)),
            Fill(Yellow, Disc(42, 36, 20)),
            Flat(White, Disc(36, 32, 3.4f) + Disc(48, 30, 3.4f) + Disc(34, 43, 3.4f) + Disc(46, 45, 3.4f)),
        ],
        ["comb"] =
        [
            Fill(Amber, Block(8, 24, 84, 26, 9)),
            Fill(Amber, Block(12, 44, 8, 36, 3) + Block(32, 44, 8, 36, 3) + Block(52, 44, 8, 36, 3) + Block(72, 44, 8, 36, 3)),
            Flat(Yellow, Block(16, 30, 68, 7, 3)),
        ],
        ["curler"] = Curler(Rose),
        ["curler yellow"] = Curler(Yellow),
        ["curler sky"] = Curler(Sky),
        ["oil"] =
        [
            Fill(Amber, Block(40, 8, 20, 18, 5)),
            Fill(Yellow, "M40 24 H60 Q62 36 72 44 Q84 54 84 68 Q84 92 50 92 Q16 92 16 68 Q16 54 28 44 Q38 36 40 24 Z"),
            Flat(White, "M50 50 Q64 66 64 73 A14 13 0 0 1 36 73 Q36 66 50 50 Z"),
            Fill(Rose, "M50 32 L30 24 V42 Z M50 32 L70 24 V42 Z"),
        ],
        ["mirror"] =
        [
            Bar(Violet, 13, "M50 66 V90"),
            Fill(Lilac, Disc(50, 40, 34)),
            Fill(Ice, Disc(50, 40, 24)),
            Line(White, 5, "M38 44 L54 28 M46 52 L62 36"),
        ],
        ["bath"] =
        [
            Bar(Stone, 8, "M24 52 V22 Q24 12 34 12 Q43 12 43 21"),
            Fill(White, "M8 50 H92 Q92 84 68 84 H32 Q8 84 8 50 Z"),
            Bar(Amber, 8, "M28 88 V92 M72 88 V92"),
            Fill(Ice, Disc(54, 44, 10) + Disc(70, 40, 13) + Disc(84, 46, 8)),
        ],
    };

    /// <summary>
    /// The four ridges are 10 wide and start 16 apart, at 22, 38, 54 and 70, so the last ends at
    /// 80, just before the right cap at 83. The caps come last to cover the roll's ends, and mirror
    /// each other about 50: 4 to 17 and 83 to 96. Ridges take a tint of the given colour, so one
    /// argument recolours the roll.
    /// </summary>
    static Layer[] Curler(SkiaSharp.SKColor color) =>
    [
        Fill(color, Block(10, 26, 80, 48, 16)),
        Flat(color.Tint(0.4f), Block(22, 34, 10, 32, 4) + Block(38, 34, 10, 32, 4) + Block(54, 34, 10, 32, 4)
            + Block(70, 34, 10, 32, 4)),
        Fill(Cream, Block(4, 30, 13, 40, 6) + Block(83, 30, 13, 40, 6)),
    ];
}
