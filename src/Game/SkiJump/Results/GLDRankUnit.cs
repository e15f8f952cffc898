/*
 * Keeps both leaderboards in GLDStateModel and the facts about the opponents in dictionaries by
 * RoleID. A commit only raises the player's score, marks the board as dirty and saves. Her place
 * stays the old one until the matching Refresh method sorts her in, lets the opponents gain and
 * clears the mark. InitConfig has to run before that, as it loads the behavior that decides the
 * gains.
 */
using SnowTown.Kit.Values;
using SnowTown.SkiJump.Data;

namespace SnowTown.SkiJump.Results;

/// <summary>
/// Two leaderboards of opponents with the player among them: "runner" for the free run, "slide" for the ski jump. A new best
/// score is placed when somebody looks at its board again; then the opponents get better, too.
/// </summary>
public sealed class GLDRankUnit(GLDControl owner) : GLDControlUnitBase(owner)
{
    public const string MainRoleId = "Lumo";
    const int MainRoleCountry = 11;

    Dictionary<string, GLDRankRoleConfigData> _roles = [];
    Dictionary<string, GLDRankAIVideoInfo> _videos = [];
    GLDRankAIConfigData _behavior = new();

    public override void InitConfig()
    {
        _roles = LumoData.CreateDictionary(LoadData<GLDRankRoleConfigData[]>("gld/gld_rank_role_config"), role =>
            role.RoleID) ?? [];
        // An entry for the player in the config wins; this one only fills the gap.
        _roles.TryAdd(MainRoleId, new() { RoleID = MainRoleId, NickName = MainRoleId, CountryIndex = MainRoleCountry });
        _behavior = LoadData<GLDRankAIConfigData>("gld/gld_rank_ai_config") ?? new();
        _videos = LumoData.CreateDictionary(LoadData<GLDRankAIVideoInfo[]>("gld/gld_rank_video_config"), video =>
            video.RoleID) ?? [];
        // ToArray makes a copy, so that the loop can take entries out of _videos. GetAIVideoInfo
        // then answers null for them.
        foreach (var video in _videos.Values.Where(video => !video.IsPossible).ToArray())
        {
            Log.Error($"This jump can't be jumped: {video}");
            _videos.Remove(video.RoleID);
        }
    }

    public override void InitState()
    {
        // Replaces both boards. Without data a board starts empty, and PlayerIn puts the player on
        // it at place 1.
        GLDStateModel.RankRunnerScoreDatas = LoadData<List<GLDRankScoreData>>("gld/gld_rank_runner_init") ?? [];
        GLDStateModel.RankSlideScoreDatas = LoadData<List<GLDRankScoreData>>("gld/gld_rank_slide_init") ?? [];
    }

    // ---- who is who ----

    /// <summary>Whose jump the video scene shows.</summary>
    public string CurrRoleID { get; set; } = MainRoleId;

    public bool IsMainRole(string roleId) => roleId == MainRoleId;
    public GLDRankRoleConfigData? GetRoleConfigData(string roleId) => _roles.GetValueOrDefault(roleId);

    /// <summary>None for the player: what she jumps is recorded.</summary>
    public GLDRankAIVideoInfo? GetAIVideoInfo(string roleId) => _videos.GetValueOrDefault(roleId);

    // ---- the boards, in the order of their places ----

    public List<GLDRankScoreData> RunnerScoreDatas => GLDStateModel.RankRunnerScoreDatas;
    public List<GLDRankScoreData> SlideScoreDatas => GLDStateModel.RankSlideScoreDatas;
    public GLDRankScoreData MainRoleRunnerScoreData => PlayerIn(RunnerScoreDatas);
    /// <summary>
    /// Reading this can change the board: PlayerIn adds her if she is missing, without saving.
    /// </summary>
    public GLDRankScoreData MainRoleSlideScoreData => PlayerIn(SlideScoreDatas);
    public bool IsRunnerScoreDirty => GLDStateModel.IsRankRunnerScoreDirty;
    public bool IsSlideScoreDirty => GLDStateModel.IsRankSlideScoreDirty;

    /// <summary>False when she was better before.</summary>
    public bool CommitMainRoleRunnerScore(int score)
    {
        // An equal score is refused too, so nothing is marked or saved for it.
        if (score <= MainRoleRunnerScoreData.Score)
            return false;
        MainRoleRunnerScoreData.Score = score;
        GLDStateModel.IsRankRunnerScoreDirty = true;
        Owner.SaveState();
        return true;
    }

    /// <summary>False when she was better before.</summary>
    public bool CommitMainRoleSlideScore(float score)
    {
        // This makes a repeated commit harmless: the second time the score equals the stored one
        // and the opponents don't gain again. A 0 from a new player ends here as well.
        if (score <= MainRoleSlideScoreData.Score)
            return false;
        MainRoleSlideScoreData.Score = score;
        GLDStateModel.IsRankSlideScoreDirty = true;
        Owner.SaveState();
        return true;
    }

    public void RefreshRunnerRank()
    {
        // One new best gives the opponents one gain, however often the board is opened.
        if (!IsRunnerScoreDirty)
            return;
        Refresh(RunnerScoreDatas, behavior => behavior.RunnerGroupData);
        GLDStateModel.IsRankRunnerScoreDirty = false;
        Owner.SaveState();
    }

    public void RefreshSlideRank()
    {
        if (!IsSlideScoreDirty)
            return;
        Refresh(SlideScoreDatas, behavior => behavior.SlideGroupData);
        // Cleared before the save, or the stored state would still be dirty and the opponents
        // would gain again after a restart.
        GLDStateModel.IsRankSlideScoreDirty = false;
        Owner.SaveState();
    }

    void Refresh(List<GLDRankScoreData> ranks, Func<GLDRankAIBehaviorData, GLDRankAIGroupData> group)
    {
        var player = PlayerIn(ranks);
        // First her new place, since the band is chosen by it.
        RankOrder.Place(ranks, player);
        // Both ends belong to a band and the first match counts: with 1 to 3, place 3 is in and
        // place 4 is not. Without a match she is still placed, but the opponents keep their
        // scores.
        var band = Array.Find(_behavior.BehaviorDatas, band =>
            band.PlayerMinRank <= player.Ranking && player.Ranking <= band.PlayerMaxRank);
        if (band != null)
            RankGains.Apply(ranks, player, _behavior.NeighborCount, group(band));
    }

    /// <summary>Whoever isn't on the board yet comes last.</summary>
    GLDRankScoreData PlayerIn(List<GLDRankScoreData> ranks)
    {
        if (ranks.Find(entry => IsMainRole(entry.RoleID)) is { } player)
            return player;
        // Relies on the list being in the order of places: after a last entry at 20 she gets 21,
        // on an empty board 1. LastRanking is the same, so she starts without a rise or fall.
        var last = (ranks.LastOrDefault()?.Ranking ?? 0) + 1;
        player = new() { RoleID = MainRoleId, Ranking = last, LastRanking = last };
        ranks.Add(player);
        return player;
    }
}
