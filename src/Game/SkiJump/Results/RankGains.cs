/*
 * Raises the scores of opponents on a leaderboard and lets whoever gained climb in that same list.
 * Apply splits the list by index around the player, then hands out the neighbours' gains and after
 * them the others'. The two groups hold the entries themselves, so a climb changes places but not
 * membership.
 */
using SnowTown.Kit.Tools;
using SnowTown.SkiJump.Data;

namespace SnowTown.SkiJump.Results;

/// <summary>
/// Opponents get better when the player moved: some of her neighbours always, others by chance. Who is a neighbour is settled
/// before anybody gains.
/// </summary>
sealed class RankGains
{
    readonly List<GLDRankScoreData> _ranks;
    readonly List<GLDRankScoreData> _neighbors = [], _others = [];

    RankGains(List<GLDRankScoreData> ranks, int player, int neighborCount)
    {
        _ranks = ranks;
        // An odd neighbour falls behind the player: at index 10 with a count of 5 the range is 8
        // to 13, five without her. Near either end there are fewer.
        var (first, last) = (player - neighborCount / 2, player + neighborCount - neighborCount / 2);
        for (var i = 0; i < ranks.Count; i++)
            if (i != player)
                (i >= first && i <= last ? _neighbors : _others).Add(ranks[i]);
    }

    public static void Apply(List<GLDRankScoreData> ranks, GLDRankScoreData player, int neighborCount, GLDRankAIGroupData group)
    {
        var gains = new RankGains(ranks, ranks.IndexOf(player), neighborCount);
        gains.Give(gains._neighbors, group.NeighborGainDatas);
        // One roll decides a whole gain, for all its RoleCount draws.
        gains.Give(gains._others, group.OtherGainDatas.Where(gain => LumoMath.RandomInRange(0f, 100) <= gain.Probability));
    }

    /// <summary>Nobody gains twice before all have gained once.</summary>
    void Give(List<GLDRankScoreData> members, IEnumerable<GLDRankAIGainData> gains)
    {
        if (members.Count == 0)
            return;
        var drawer = new LumoRandomIdGenerator(members.Count);
        foreach (var gain in gains)
            for (var i = 0; i < gain.RoleCount; i++)
                Give(members[drawer.RandomId], gain);
    }

    void Give(GLDRankScoreData opponent, GLDRankAIGainData gain)
    {
        float amount = LumoMath.RandomInRange(gain.MinScore, gain.MaxScore);
        // A percentage counts from the score she has now: 200 with an amount of 5 becomes 210.
        opponent.Score = MathF.Round(opponent.Score + (gain.IsPercentage ? amount * opponent.Score / 100 : amount));
        RankOrder.Climb(_ranks, opponent);
    }
}
