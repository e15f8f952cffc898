/*
 * Holds the fixed tables behind the ranking lists, reached through one shared Instance. Names and
 * fan counts belong together by index: RankItemData turns index i of both into the opponent on
 * place i + 1. It does so only when no usable list is saved, so a change here doesn't reach a list
 * that was saved before. The flags and names of the countries are paired by index in the same way.
 * The readonly fields guard the references, not the elements, so a write to an element would show
 * to later readers of the same instance.
 */
namespace SnowTown.Rankings.Lists;

/// <summary>Who stands on the list of a hundred, with how many fans, and how the countries score.</summary>
public sealed class RankData
{
    static readonly PerRun<RankData> _instance = new(() => new());

    public static RankData Instance => _instance.Value;

    /// <summary>
    /// A hundred names. RankItemData.Opponent reads GameFansLevelsNum at the index of each name, so
    /// that table needs at least as many numbers or the read throws. A saved list counts as whole
    /// from a hundred entries up; with fewer names here it would be built anew whenever InitData
    /// runs. Names repeat (Sam on places 34 and 54, Elle on 47 and 67), so a name can't serve as a
    /// key.
    /// </summary>
    public readonly string[] GamePlayersName =
    [
        "Laura", "Amanda", "Georgia", "Tina", "Sabrine ", "Mindy", "Madison", "Vanessa", "Jasmine", "Melissa", "Lisa", "Karen",
        "Lucy", "Kate", "Beth", "Jane", "Paula", "Rachel", "Shelly", "Rebecca", "Lumina", "Jordan", "Emma", "Lily", "Gabriella",
        "Christina", "Abby", "Sharon", "Sarine", "Debra", "Candice", "Kelly", "Jessie", "Sam", "Phoebe", "Tara", "Leigh",
        "Angelina", "Joy", "Jennifer", "Olivia", "Ava", "Leah", "Emily", "Lee", "Isabella", "Elle", "Mia", "Charlotte",
        "Amelia", "Riley", "Miley", "Jamie", "Sam", "Missy", "Giselle", "Cindy", "Aria", "Zoe", "Madelyn", "Chloe", "Adelyn",
        "Scarlett", "Layla", "Ellie", "Bella", "Elle", "Nora", "Hannah", "Michelle", "Abigail", "Esther", "Maria", "Eliana",
        "Grace", "Victoria", "Camilla", "Natalie", "Skyler", "Violet", "Charlie", "Reagan", "Juliana", "Jordana", "Hazel",
        "Cora", "Vivian", "Melanie", "Maya", "Sophia", "Luna", "Tiana", "Tanya", "Nancy", "Meryl", "Harriet", "Everly",
        "Beverly", "Gina", "Alexis",
    ];

    /// <summary>In the same order, always fewer.</summary>
    public readonly int[] GameFansLevelsNum =
    [
        3300, 3228, 3171, 3129, 3087, 3025, 2983, 2942, 2900, 2858, 2798, 2756, 2730, 2703, 2676, 2632, 2605, 2579,
        2535, 2509, 2482, 2456, 2413, 2387, 2361, 2335, 2293, 2267, 2241, 2215, 2174, 2148, 2123, 2097, 2057, 2031,
        2006, 1980, 1941, 1915, 1890, 1865, 1826, 1801, 1776, 1738, 1713, 1688, 1651, 1626, 1601, 1565, 1540, 1516,
        1480, 1456, 1421, 1396, 1372, 1338, 1314, 1280, 1256, 1232, 1199, 1166, 1143, 1111, 1079, 1056, 1024, 994, 963,
        933, 903, 874, 845, 816, 788, 760, 732, 711, 684, 663, 636, 615, 594, 569, 548, 523, 502, 482, 461, 437, 416,
        396, 372, 352, 329, 0,
    ];

    /// <summary>
    /// A hundred numbers that never fall, with steps that widen: by one up to 20, by two up to 60,
    /// by three up to 120, by four up to 200, by five up to 290.
    /// </summary>
    public readonly int[] GameShowsNum =
    [
        1, 1, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17, 18, 19, 20, 22, 24, 26, 28, 30, 32, 34, 36, 38,
        40, 42, 44, 46, 48, 50, 52, 54, 56, 58, 60, 63, 66, 69, 72, 75, 78, 81, 84, 87, 90, 93, 96, 99, 102, 105, 108,
        111, 114, 117, 120, 124, 128, 132, 136, 140, 144, 148, 152, 156, 160, 164, 168, 172, 176, 180, 184, 188, 192,
        196, 200, 205, 210, 215, 220, 225, 230, 235, 240, 245, 250, 255, 260, 265, 270, 275, 280, 285, 290,
    ];

    /// <summary>By place.</summary>
    public readonly int[] GameCountryScores =
    [
        363, 359, 346, 336, 328, 322, 316, 311, 308, 307, 303, 299, 295, 291, 287, 283, 279, 275, 271, 267, 263, 260,
        256, 252, 249, 245, 241, 238, 234, 231, 227, 224, 220, 217, 214, 210, 207, 204, 200, 197, 194, 191, 188, 185,
        182, 179, 176, 173, 170, 167, 164, 161, 158, 156, 153, 150, 147, 145, 142, 140, 137, 134, 132, 129, 127, 125,
        122, 120, 117, 115, 113, 111, 108, 106, 104, 102, 100, 98, 96, 94, 91, 91, 90, 88, 86, 84, 82, 80, 78, 76, 75,
        73, 71, 69, 68, 66, 64, 63, 61, 60, 58, 57, 55, 54, 52, 51, 49, 48, 47, 45, 44, 43, 42, 40, 39, 38, 37, 36, 35,
        33, 32, 31, 30, 29, 28, 27, 26, 25, 25, 24, 23, 22, 21, 20, 20, 19, 18, 17, 17, 16, 15, 15, 14, 13, 13, 12, 12,
        11, 11, 10, 10, 9, 9, 8, 8, 7, 7, 7, 6, 6, 5, 5, 5, 5, 4, 4, 4, 4, 3, 3, 3, 3, 3, 2, 2, 2, 2, 2, 2, 2, 1, 1, 1,
        1, 1, 1, 1, 1, 1, 1, 1, 1, 1,
    ];

    // The countries that lead, by their flags and names.
    public readonly List<string> GameCountrySimpleNames =
        [.. new[] { "us", "ru", "br", "ca", "cn", "fr", "de", "jp", "ro", "hu", "bg", "il" }.Select(code => $"Flags/{code}")];

    /// <summary>
    /// Same order and length as GameCountrySimpleNames: index 3 gives Flags/ca there and Canada
    /// here, so insert or remove in both at once.
    /// </summary>
    public readonly List<string> GameCountryName =
    [
        "USA", "Russian Federation", "Brazil", "Canada", "China", "France", "Germany", "Japan", "Romania", "Hungary", "Bulgaria",
        "Israel",
    ];
}
