using SnowTown.Kit.Tools;
using SnowTown.Presentation.Texts;

namespace SnowTown.Shell.Map;

/// <summary>A place among the others: 1st, 2nd, 3rd, as each language writes it.</summary>
public static class RankText
{
    public static string Of(int rank) =>
        GameLocalization.Format("txt_rank",
            LumoLocalization.language == LumoLocalization.DEFAULT_LANGUAGE ? QWTool.RankSuffix(rank) : rank);
}
