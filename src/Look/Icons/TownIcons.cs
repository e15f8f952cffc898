/*
 * Holds the layered drawings of the town's icons in one table that is read by name. An entry lists
 * its layers from back to front: what stands later lies over what stands earlier, so the order in
 * an array is part of the picture. Shapes supplies the helpers that build layers and path text,
 * Palette the colours. Paths are written in SVG syntax on a square of about 100 units, with x to
 * the right and y downwards. Nothing is painted here; the table is filled once, before its first
 * use, and handed out as it is.
 */
using static SnowTown.Look.Icons.Shapes;
using static SnowTown.Look.Palette;

namespace SnowTown.Look.Icons;

/// <summary>What the screens of the town tell of: its places, pictures, calls and people.</summary>
static class TownIcons
{
    /// <summary>
    /// Keys must match exactly, with their case and the space in "map pin", and a key written twice
    /// would silently keep the later drawing. In "lock" the shackle runs down to 48 while the body
    /// starts at 44, so the body has to follow it to hide the ends. In "map pin" the arc of radius
    /// 28 from x = 22 to 78 is centred on (50, 34), where the white disc sits, so move both
    /// together. Path texts joined with + form one layer. The space before the break in "globe" is
    /// needed: without it 56 and 50 would run together as 5650.
    /// </summary>
    public static readonly Dictionary<string, Layer[]> All = new()
    {
        ["camera"] =
        [
            Fill(Lilac, "M34 24 L40 14 H60 L66 24 H82 Q92 24 92 34 V74 Q92 84 82 84 H18 Q8 84 8 74 V34 Q8 24 18 24 Z"),
            Fill(White, Disc(50, 54, 23)),
            Fill(Sky, Disc(50, 54, 15)),
            Flat(Yellow, Disc(80, 36, 4.5f)),
            Flat(White, Disc(45, 49, 4)),
        ],
        ["video"] =
        [
            Fill(Coral, Block(6, 26, 62, 50, 11)),
            Fill(Coral, "M68 46 L90 32 Q95 30 95 36 V66 Q95 72 90 70 L68 56 Z"),
            Flat(White, "M28 40 Q28 36 32 38 L49 49 Q51 51 49 53 L32 64 Q28 66 28 62 Z"),
        ],
        ["phone"] =
        [
            Fill(Violet, Block(24, 6, 52, 88, 11)),
            Flat(Ice, Block(31, 17, 38, 58, 4)),
            Flat(White, Disc(50, 84, 4.5f)),
            Flat(Rose, "M50 58 C38 50 36 45 36 40 C36 32 47 31 50 39 C53 31 64 32 64 40 C64 45 62 50 50 58 Z"),
        ],
        ["calendar"] =
        [
            Fill(White, Block(12, 18, 76, 72, 10)),
            Fill(Rose, "M22 18 H78 Q88 18 88 28 V40 H12 V28 Q12 18 22 18 Z"),
            Bar(Lilac, 8, "M32 11 V24 M68 11 V24"),
            Flat(Mist, Block(22, 50, 13, 12, 3) + Block(44, 50, 13, 12, 3) + Block(66, 50, 13, 12, 3) + Block(22, 69, 13, 12, 3)),
            Flat(Yellow, Star(52, 76, 12, 6)),
        ],
        ["map pin"] =
        [
            Fill(Mint, "M8 74 L32 64 L56 76 L92 62 L84 90 L56 96 L32 86 L8 94 Z"),
            Fill(Rose, "M50 82 C34 62 22 50 22 34 A28 28 0 0 1 78 34 C78 50 66 62 50 82 Z"),
            Flat(White, Disc(50, 34, 12)),
        ],
        ["shield"] =
        [
            Fill(Mint, "M50 6 Q66 18 88 20 V46 Q88 78 50 95 Q12 78 12 46 V20 Q34 18 50 6 Z"),
            Bar(White, 11, "M32 50 L45 63 L69 35"),
        ],
        ["lock"] =
        [
            Bar(Stone, 11, "M30 48 V32 A20 20 0 0 1 70 32 V48"),
            Fill(Yellow, Block(18, 44, 64, 48, 12)),
            Flat(Plum, Disc(50, 64, 7) + "M46 66 H54 L56 80 H44 Z"),
        ],
        ["clock"] = [Fill(Violet, Disc(50, 52, 42)), Fill(White, Disc(50, 52, 31)), Line(Plum, 7, "M50 32 V53 L64 62"),
            Flat(Rose, Disc(50, 52, 5))],
        ["globe"] =
        [
            Fill(Sky, Disc(50, 50, 41)),
            Flat(Leaf,
                "M20 34 Q32 18 48 22 Q54 36 42 42 Q40 56 30 54 Q18 48 20 34 Z M56 50 Q72 42 84 52 Q78 76 64 82 Q52 70 56 " +
                "50 Z M60 16 Q74 20 80 32 Q68 36 60 28 Z"),
        ],
        ["flag"] = [Bar(Wood, 8, "M24 12 V90"), Fill(Rose, "M28 14 Q48 4 62 16 Q74 24 88 16 V54 Q74 62 60 52 Q46 44 28 52 Z"),
            Flat(White, Star(57, 34, 12, 6))],
        ["pencil"] =
        [
            Fill(Yellow, "M22 62 L66 18 L84 36 L40 80 L14 88 Z"),
            Flat(Crust, "M22 62 L40 80 L14 88 Z"),
            Flat(Plum, "M18 76 L27 85 L14 88 Z"),
            Fill(Pink, "M62 22 L70 14 Q76 9 82 14 L88 20 Q93 26 88 32 L80 40 Z"),
        ],
        ["girls"] =
        [
            Fill(Coral, "M4 84 Q4 58 24 58 Q44 58 44 84 Z"),
            Fill(Skin, Disc(24, 44, 14)),
            Flat(Wood, "M10 44 Q8 26 24 26 Q40 26 38 44 Q32 34 24 36 Q16 34 10 44 Z"),
            Fill(Sky, "M56 84 Q56 58 76 58 Q96 58 96 84 Z"),
            Fill(Skin, Disc(76, 44, 14)),
            Flat(Amber, "M62 44 Q60 26 76 26 Q92 26 90 44 Q84 34 76 36 Q68 34 62 44 Z"),
            Fill(Pink, "M24 92 Q24 60 50 60 Q76 60 76 92 Z"), Fill(Skin, Disc(50, 42, 18)),
            Flat(Chocolate, "M32 44 Q28 18 50 18 Q72 18 68 44 Q60 30 50 32 Q40 30 32 44 Z"),
        ],
        ["cross"] =
        [
            Fill(White, Block(10, 10, 80, 80, 22)),
            Fill(Red, "M40 24 H60 V40 H76 V60 H60 V76 H40 V60 H24 V40 H40 Z"),
        ],
        ["party"] =
        [
            Fill(Lilac, "M12 88 L34 34 L68 68 L18 91 Q11 94 12 88 Z"),
            Flat(Yellow, "M27 52 L50 76 L40 81 L21 64 Z"),
            Bar(Pink, 6, "M48 34 Q46 20 56 10 M66 54 Q80 54 90 44"),
            Fill(Yellow, Star(74, 22, 15, 7)),
            Flat(Sky, Disc(38, 16, 5)),
            Flat(Rose, Disc(88, 66, 5.5f)),
            Flat(Mint, Disc(58, 40, 5)),
        ],
    };
}
