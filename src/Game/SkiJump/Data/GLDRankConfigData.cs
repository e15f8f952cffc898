using SnowTown.SkiJump.Hills;

namespace SnowTown.SkiJump.Data;

public abstract class GLDRankBaseData
{
    public string RoleID { get; set; } = "";

    public override string ToString() => $"RoleID: {RoleID}";
}

/// <summary>Who somebody on the leaderboards is: "gld/gld_rank_role_config".</summary>
public sealed class GLDRankRoleConfigData : GLDRankBaseData
{
    public string NickName { get; set; } = "";
    public int CountryIndex { get; set; }
    public int IconIndex { get; set; }

    public override string ToString() =>
        $"{base.ToString()}, NickName: {NickName}, CountryIndex: {CountryIndex}, IconIndex: {IconIndex}";
}

/// <summary>Somebody's place on a leaderboard. How it begins: "gld/gld_rank_runner_init" and "gld/gld_rank_slide_init".</summary>
public sealed class GLDRankScoreData : GLDRankBaseData
{
    public float Score { get; set; }

    /// <summary>From 1.</summary>
    public int Ranking { get; set; }

    // Before the player moved last.
    public float LastScore { get; set; }
    public int LastRanking { get; set; }

    public override string ToString() =>
        $"{base.ToString()}, Score: {Score}, Ranking: {Ranking}, LastScore: {LastScore}, LastRanking: {LastRanking}";
}

/// <summary>An opponent's jump: "gld/gld_rank_video_config".</summary>
public sealed class GLDRankAIVideoInfo : GLDRankBaseData
{
    public HillType HillType { get; set; }

    // Places along the hill, the speed there, and how far the skis go up at the edge.
    public float StartPosZ { get; set; }
    public float StartVelocity { get; set; }
    public float TakeOffPosZ { get; set; }
    public float TakeOffAngle { get; set; }
    public float LandPosZ { get; set; }
    public int LandStyle { get; set; }

    /// <summary>Otherwise she would never come down.</summary>
    public bool IsPossible => StartVelocity > 0 && StartPosZ < TakeOffPosZ && TakeOffPosZ < LandPosZ;

    public override string ToString() =>
        $"{base.ToString()}, HillType: {HillType}, StartPosZ: {StartPosZ}, StartVelocity: {StartVelocity}, " +
        $"TakeOffPosZ: {TakeOffPosZ}, TakeOffAngle: {TakeOffAngle}, LandPosZ: {LandPosZ}, LandStyle: {LandStyle}";
}
