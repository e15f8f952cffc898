using SnowTown.SkiJump.Data;

namespace SnowTown.SkiJump.Results;

/// <summary>Keeps a leaderboard in order: whoever stands at index i has place i + 1.</summary>
static class RankOrder
{
    /// <summary>
    /// The player goes where her score belongs, ahead of equals. She and those whom she moves remember how they stood before.
    /// </summary>
    public static void Place(List<GLDRankScoreData> ranks, GLDRankScoreData player)
    {
        var from = ranks.IndexOf(player);
        var to = from;
        while (to > 0 && ranks[to - 1].Score <= player.Score)
            Shift(ranks, to - 1, to--);
        while (to < ranks.Count - 1 && ranks[to + 1].Score > player.Score)
            Shift(ranks, to + 1, to++);
        ranks[to] = player;
        (player.LastScore, player.LastRanking, player.Ranking) = (player.Score, from + 1, to + 1);
    }

    static void Shift(List<GLDRankScoreData> ranks, int from, int to)
    {
        var moved = ranks[from];
        (moved.LastScore, moved.LastRanking, moved.Ranking) = (moved.Score, from + 1, to + 1);
        ranks[to] = moved;
    }

    /// <summary>An opponent who got better passes whoever has no more than she. Nobody remembers that.</summary>
    public static void Climb(List<GLDRankScoreData> ranks, GLDRankScoreData opponent)
    {
        var place = ranks.IndexOf(opponent);
        for (; place > 0 && ranks[place - 1].Score <= opponent.Score; place--)
            (ranks[place], ranks[place - 1].Ranking) = (ranks[place - 1], place + 1);
        (ranks[place], opponent.Ranking) = (opponent, place + 1);
    }
}
