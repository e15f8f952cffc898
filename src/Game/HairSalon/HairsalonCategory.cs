namespace SnowTown.HairSalon;

/// <summary>What can be done to hair: five steps in their order, then styles and dyes as she likes.</summary>
public enum HairsalonCategory
{
    None = 0,
    Scissors = 1,
    Shampoo = 2,
    Shower = 3,
    Direr = 4,
    Curler = 5,

    /// <summary>Dye that is poured over all of it.</summary>
    HairColorAuto = 7,
    HairDress = 8,

    /// <summary>Dye that is painted by hand.</summary>
    HairColor = 9,

    /// <summary>The steps are done, styles and dyes come.</summary>
    ShowRight = 10,
}

public static class HairsalonCategoryExtensions
{
    static readonly int[] Dyes = [6, 11, 17, 18, 1, 2, 3, 4, 5, 7, 8, 9, 10, 12, 13, 14, 15, 16, 19, 20, 21];

    /// <summary>The dyes, the most colourful first; null for what has no order of its own.</summary>
    public static int[]? GetSortArray(this HairsalonCategory category) => category == HairsalonCategory.HairColor ? Dyes : null;

    public static HairsalonCategory GetNextStep(this HairsalonCategory finished) => finished switch
    {
        HairsalonCategory.Curler => HairsalonCategory.ShowRight,
        >= HairsalonCategory.Scissors and < HairsalonCategory.Curler => finished + 1,
        _ => HairsalonCategory.None,
    };
}
