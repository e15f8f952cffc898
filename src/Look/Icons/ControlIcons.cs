/*
 * Maps button names to icon layers, nearly all in White, with a few details in Coral, Lilac or
 * SnowShade. Icons that come in an on and an off form use the same path text for the object, so
 * that only the waves, the strike or the cross differ. IconSet parses the table once and looks
 * icons up by exact name, spaces included, as in "music off".
 */
using static SnowTown.Look.Icons.Shapes;
using static SnowTown.Look.Palette;

namespace SnowTown.Look.Icons;

/// <summary>White, made to sit on coloured buttons.</summary>
static class ControlIcons
{
    /// <summary>
    /// Box and cone form one closed path that ends at x 53. The space to the right is needed by the
    /// layers added to it: the waves start at x 66 and the cross spans 68 to 90.
    /// </summary>
    const string Speaker = "M14 38 H28 L46 20 Q53 15 53 24 V76 Q53 85 46 80 L28 62 H14 Q8 62 8 56 V44 Q8 38 14 38 Z";
    /// <summary>
    /// Stems, beam and both heads are one path. Each stem is 11 wide (74 to 85 and 36 to 47), and
    /// each head is a large arc that starts on one stem edge and ends on the other, so moving a
    /// stem means moving the ends of its arc too.
    /// </summary>
    const string Note = "M36 22 Q36 16 42 15 L78 9 Q85 8 85 15 V68 A13 11 0 1 1 74 57 V32 L47 37 V76 A13 11 0 1 1 36 65 Z";

    /// <summary>
    /// Opposite arrows are mirrored by hand and must be changed in pairs: "back" is "next" with x
    /// replaced by 100 - x (22 becomes 78, 86 becomes 14), and "down" is "up" with y 34 turned into
    /// 66. In "bin" the lid, from y 17 to 31, follows the handle to cover its feet at y 20. The
    /// Gear of "settings" ends with a disc of radius 42 * 0.34 = 14.28, which the even-odd fill set
    /// in IconSet turns into a hole.
    /// </summary>
    public static readonly Dictionary<string, Layer[]> All = new()
    {
        ["home"] =
        [
            Fill(White,
                "M50 12 Q54 12 58 16 L90 46 Q95 52 88 54 H80 V82 Q80 88 74 88 H26 Q20 88 20 82 V54 H12 Q5 52 10 46 L42 " +
                "16 Q46 12 50 12 Z"),
            Flat(Coral, "M40 88 V64 Q40 56 50 56 Q60 56 60 64 V88 Z"),
        ],
        ["next"] =
        [
            Fill(White,
                "M22 40 H46 V24 Q47 15 55 21 L86 45 Q91 50 86 55 L55 79 Q47 85 46 76 V60 H22 Q15 60 15 53 V47 Q15 40 22 " +
                "40 Z"),
        ],
        ["back"] =
        [
            Fill(White,
                "M78 40 H54 V24 Q53 15 45 21 L14 45 Q9 50 14 55 L45 79 Q53 85 54 76 V60 H78 Q85 60 85 53 V47 Q85 40 78 " +
                "40 Z"),
        ],
        ["up"] = [Bar(White, 20, "M22 62 L50 34 L78 62")],
        ["down"] = [Bar(White, 20, "M22 38 L50 66 L78 38")],
        ["left"] = [Bar(White, 20, "M62 22 L34 50 L62 78")],
        ["right"] = [Bar(White, 20, "M38 22 L66 50 L38 78")],
        ["play"] =
        [
            Fill(White, "M30 20 Q31 11 40 16 L82 43 Q89 50 82 57 L40 84 Q31 89 30 80 Z"),
        ],
        ["pause"] =
        [
            Fill(White, Block(22, 16, 21, 68, 8) + Block(57, 16, 21, 68, 8)),
        ],
        ["close"] =
        [
            Bar(White, 19, "M26 26 L74 74 M74 26 L26 74"),
        ],
        ["bin"] =
        [
            Fill(White, "M24 36 H76 L71 82 Q70 92 60 92 H40 Q30 92 29 82 Z"),
            Bar(White, 10, "M40 20 V11 H60 V20"),
            Fill(White, Block(14, 17, 72, 14, 7)),
            Line(Lilac, 7, "M42 48 L43.5 78 M58 48 L56.5 78"),
        ],
        ["plus"] =
        [
            Bar(White, 19, "M50 20 V80 M20 50 H80"),
        ],
        ["settings"] =
        [
            Fill(White, Gear(50, 50, 42, 8)),
        ],
        ["music"] =
        [
            Fill(White, Note),
        ],
        ["music off"] = [Fill(White, Note), Bar(White, 10, "M14 18 L88 88")],
        ["sound"] =
        [
            Fill(White, Speaker),
            Bar(White, 9, "M66 36 Q74 50 66 64 M79 24 Q94 50 79 76"),
        ],
        ["sound off"] = [Fill(White, Speaker), Bar(White, 10, "M68 38 L90 62 M90 38 L68 62")],
        ["tick"] =
        [
            Bar(White, 20, "M18 52 L42 76 L82 28"),
        ],
        ["restart"] =
        [
            Bar(White, 14, "M80 56 A30 30 0 1 1 60 25"),
            Fill(White, "M63 5 Q67 2 70 7 L86 30 Q88 35 82 36 L56 42 Q52 42 53 37 Z"),
        ],
        ["vibration"] =
        [
            Bar(White, 8, "M18 34 V66 M82 34 V66 M6 43 V57 M94 43 V57"),
            Fill(White, Block(30, 12, 40, 76, 9)),
            Flat(SnowShade, Block(37, 22, 26, 48, 3)),
        ],
        ["vibration off"] =
        [
            Fill(White, Block(30, 12, 40, 76, 9)),
            Flat(SnowShade, Block(37, 22, 26, 48, 3)),
            Bar(White, 9, "M12 18 L88 84"),
        ],
        ["question"] = [Bar(White, 16, "M30 34 Q32 16 50 16 Q70 16 70 34 Q70 48 50 54 V62"), Fill(White, Disc(50, 85, 9))],
    };
}
