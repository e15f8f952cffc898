/*
 * Maps names to icon layers for settings, awards, clothes and a few figures, with Shapes supplying
 * the path text and the layer kinds. Speaker and Note are path texts for the struck-out sound
 * icons, and Medal builds the three places from one pattern. The table is plain data, filled once
 * when the class is first used. Layers are listed from back to front, and that order is part of
 * each picture.
 */
using static SnowTown.Look.Icons.Shapes;
using static SnowTown.Look.Palette;

namespace SnowTown.Look.Icons;

/// <summary>Settings, clothes and what else the screens of the town ask for.</summary>
static class GameIcons
{
    /// <summary>
    /// The same text as the Speaker constant in ControlIcons, which is private there, so a change
    /// of shape has to be made in both places to keep the icons alike.
    /// </summary>
    const string Speaker = "M14 38 H28 L46 20 Q53 15 53 24 V76 Q53 85 46 80 L28 62 H14 Q8 62 8 56 V44 Q8 38 14 38 Z";
    /// <summary>
    /// Matches the private Note in ControlIcons and has to change along with it. The strike of
    /// "music off" runs from (14, 18) to (88, 88), across both stems and the beam.
    /// </summary>
    const string Note = "M36 22 Q36 16 42 15 L78 9 Q85 8 85 15 V68 A13 11 0 1 1 74 57 V32 L47 37 V76 A13 11 0 1 1 36 65 Z";

    /// <summary>
    /// Several names, such as "top", "podium" and "question", also occur in ClothesIcons,
    /// RewardIcons or ControlIcons, so this table cannot go through one ToDictionary call with
    /// those: it throws on a repeated key. In "girls" the outer figures come first, and the middle
    /// one, with a head of radius 18 against 14, overlaps their shoulders. In "podium" the middle
    /// block, x 34 to 66, covers 3 units of each neighbour, so no gap shows. In "snowman" the scarf
    /// follows both discs to hide where they meet, between y 45 and 54.
    /// </summary>
    public static readonly Dictionary<string, Layer[]> All = new()
    {
        ["sound off"] = [Fill(White, Speaker), Bar(White, 10, "M68 38 L90 62 M90 38 L68 62")],
        ["music off"] = [Fill(White, Note), Bar(White, 10, "M14 18 L88 88")],
        ["vibration"] = [Bar(White, 8, "M18 34 V66 M82 34 V66 M6 43 V57 M94 43 V57"), Fill(White, Block(30, 12, 40, 76, 9)), Flat(SnowShade, Block(37, 22, 26, 48, 3))],
        ["vibration off"] = [Fill(White, Block(30, 12, 40, 76, 9)), Flat(SnowShade, Block(37, 22, 26, 48, 3)), Bar(White, 9, "M12 18 L88 84")],
        ["question"] = [Bar(White, 16, "M30 34 Q32 16 50 16 Q70 16 70 34 Q70 48 50 54 V62"), Fill(White, Disc(50, 85, 9))],
        ["globe"] =
        [
            Fill(Sky, Disc(50, 50, 41)),
            Flat(Leaf, "M20 34 Q32 18 48 22 Q54 36 42 42 Q40 56 30 54 Q18 48 20 34 Z M56 50 Q72 42 84 52 Q78 76 64 82 Q52 70 56 50 Z M60 16 Q74 20 80 32 Q68 36 60 28 Z"),
        ],
        ["pencil"] =
        [
            Fill(Yellow, "M22 62 L66 18 L84 36 L40 80 L14 88 Z"),
            Flat(Crust, "M22 62 L40 80 L14 88 Z"),
            Flat(Plum, "M18 76 L27 85 L14 88 Z"),
            Fill(Pink, "M62 22 L70 14 Q76 9 82 14 L88 20 Q93 26 88 32 L80 40 Z"),
        ],
        ["girls"] =
        [
            Fill(Coral, "M4 84 Q4 58 24 58 Q44 58 44 84 Z"), Fill(Skin, Disc(24, 44, 14)), Flat(Wood, "M10 44 Q8 26 24 26 Q40 26 38 44 Q32 34 24 36 Q16 34 10 44 Z"),
            Fill(Sky, "M56 84 Q56 58 76 58 Q96 58 96 84 Z"), Fill(Skin, Disc(76, 44, 14)), Flat(Amber, "M62 44 Q60 26 76 26 Q92 26 90 44 Q84 34 76 36 Q68 34 62 44 Z"),
            Fill(Pink, "M24 92 Q24 60 50 60 Q76 60 76 92 Z"), Fill(Skin, Disc(50, 42, 18)),
                Flat(Chocolate, "M32 44 Q28 18 50 18 Q72 18 68 44 Q60 30 50 32 Q40 30 32 44 Z"),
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
        ["clock"] = [Fill(Violet, Disc(50, 52, 42)), Fill(White, Disc(50, 52, 31)), Line(Plum, 7, "M50 32 V53 L64 62"),
            Flat(Rose, Disc(50, 52, 5))],
        ["flag"] = [Bar(Wood, 8, "M24 12 V90"), Fill(Rose, "M28 14 Q48 4 62 16 Q74 24 88 16 V54 Q74 62 60 52 Q46 44 28 52 Z"),
            Flat(White, Star(57, 34, 12, 6))],
        ["top"] =
        [
            Fill(Rose, "M34 12 Q50 24 66 12 L92 30 Q95 33 93 37 L86 52 L73 46 V84 Q73 91 66 91 H34 Q27 91 27 84 V46 L14 52 L7 37 Q5 33 8 30 Z"),
            Flat(White, "M27 60 H73 V72 H27 Z"),
            Flat(Rose, "M31 66 L36 62 L41 66 L36 70 Z M45 66 L50 62 L55 66 L50 70 Z M59 66 L64 62 L69 66 L64 70 Z"),
        ],
        ["bottom"] =
        [
            Fill(Blue, "M27 10 H73 L82 85 Q82 91 76 91 H61 Q56 91 55 86 L50 46 L45 86 Q44 91 39 91 H24 Q18 91 18 85 Z"),
            Flat(Yellow, "M27 10 H73 L74 20 H26 Z"),
            Line(Sky, 4, "M30 30 Q38 34 40 26 M70 30 Q62 34 60 26"),
        ],
        ["earmuffs"] =
        [
            Bar(Violet, 9, "M18 54 C16 8 84 8 82 54"), Fill(Pink, Oval(18, 62, 15, 20) + Oval(82, 62, 15, 20)),
            Flat(White, Oval(15, 57, 5, 8) + Oval(79, 57, 5, 8)),
        ],
        ["gloves"] =
        [
            Fill(Sky, "M26 84 V46 Q26 10 50 10 Q72 10 72 44 V50 Q80 38 88 45 Q94 52 86 62 L72 80 V84 Z"),
            Fill(White, Block(20, 76, 58, 18, 8)), Flat(White, Star(48, 44, 14, 7, 6)),
        ],
        ["helmet"] =
        [
            Fill(Coral, "M10 64 C8 14 92 14 90 64 Q90 74 82 74 H18 Q10 74 10 64 Z"), Flat(White, "M44 24 H56 V74 H44 Z"),
            Fill(Plum, Block(14, 56, 72, 24, 11)), Flat(Amber, Block(20, 61, 60, 13, 6)), Line(White, 4, "M30 70 L38 64"),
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

    /// <summary>
    /// Despite its type, number is path text, stroked 7 wide; it has to stay inside the face, which
    /// spans x 26 to 74 and y 38 to 86. The ribbons come first so that the rim, starting at y 30,
    /// covers their lower ends at 34 to 42. Radius 32 under radius 24 leaves a ring of 8 in the rim
    /// colour. For "first", the path runs from (43, 57) to (51, 51) and down to y 75. RewardIcons
    /// has its own private copy, to be changed together with this one.
    /// </summary>
    static Layer[] Medal(SkiaSharp.SKColor rim, SkiaSharp.SKColor face, string number) =>
    [
        Fill(Rose, "M28 4 H45 L54 34 L38 42 Z"), Fill(Rose, "M72 4 H55 L46 34 L62 42 Z"),
        Fill(rim, Disc(50, 62, 32)), Fill(face, Disc(50, 62, 24)), Bar(White, 7, number),
    ];
}
