using SnowTown.Kit.Texts;

namespace SnowTown.Shell.Map;

/// <summary>A place among the others: 1st, 2nd, 3rd, as each language writes it.</summary>
public static class RankText
{
    public static string Of(int rank) =>
        GameLocalization.Format("txt_rank", LumoLocalization.language == LumoLocalization.DEFAULT_LANGUAGE ? $"{rank}{EnglishEnd(rank)}" : rank);

    static string EnglishEnd(int rank) => (rank % 100 is > 10 and < 20 ? 0 : rank % 10) switch
    {
        1 => "st",
        2 => "nd",
        3 => "rd",
        _ => "th",
    };
}
