namespace SnowTown.SkiJump.Data;

/// <summary>How the opponents get better: "gld/gld_rank_ai_config".</summary>
public sealed class GLDRankAIConfigData
{
    /// <summary>So many around the player are her neighbours.</summary>
    public int NeighborCount { get; set; }
    public GLDRankAIBehaviorData[] BehaviorDatas { get; set; } = [];

    public override string ToString() => $"NeighborCount: {NeighborCount}, BehaviorDatas: {Lines.Of(BehaviorDatas)}";
}

/// <summary>What happens while the player has one of these places, both ends included.</summary>
public sealed class GLDRankAIBehaviorData
{
    public int PlayerMinRank { get; set; }
    public int PlayerMaxRank { get; set; }
    public GLDRankAIGroupData RunnerGroupData { get; set; } = new();
    public GLDRankAIGroupData SlideGroupData { get; set; } = new();

    public override string ToString() => $"PlayerMinRank: {PlayerMinRank}, PlayerMaxRank: {PlayerMaxRank}, " +
        $"RunnerGroupData: {RunnerGroupData}, SlideGroupData: {SlideGroupData}";
}

public sealed class GLDRankAIGroupData
{
    public GLDRankAIGainData[] NeighborGainDatas { get; set; } = [];
    public GLDRankAIGainData[] OtherGainDatas { get; set; } = [];

    public override string ToString() =>
        $"NeighborGainDatas: {Lines.Of(NeighborGainDatas)}, OtherGainDatas: {Lines.Of(OtherGainDatas)}";
}

/// <summary>So many of a group get better by a random amount.</summary>
public sealed class GLDRankAIGainData
{
    /// <summary>In percent; neighbours always gain.</summary>
    public int Probability { get; set; }
    public int RoleCount { get; set; }

    // The upper bound never comes up.
    public int MinScore { get; set; }
    public int MaxScore { get; set; }

    /// <summary>The amount is a percentage of what somebody has.</summary>
    public bool IsPercentage { get; set; }

    public override string ToString() =>
        $"Probability: {Probability}, RoleCount: {RoleCount}, MinScore: {MinScore}, MaxScore: {MaxScore}";
}
