/*
 * Maps names of devices, places and safety signs to icon layers, listed from back to front in the
 * 100 x 100 box. Fill and Bar layers carry the outlined object, and Flat layers add details that
 * get no outline of their own.
 */
using static SnowTown.Look.Icons.Shapes;
using static SnowTown.Look.Palette;

namespace SnowTown.Look.Icons;

/// <summary>Media and places.</summary>
static class MediaIcons
{
    /// <summary>
    /// Strings from Block, Disc and Star end in "Z ", so they can be joined with + into one layer,
    /// as the four day boxes of "calendar" are. The Flat screen of "phone", x 31 to 69, leaves 7
    /// units of the body on either side. In "lock" the shackle comes first, because its feet at y
    /// 48 have to end behind the body, which starts at y 44.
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
    };
}
