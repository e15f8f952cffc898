/*
 * Keeps the player's level, rank, xp, top score and a list of named progress elements in one saved
 * state. Methods change _data and then call Save; gains in level, rank and top score also send a
 * signal. Rank follows from xp through RankConfigModel, so IncreaseXp leads on to UpdateRank.
 * VerifyRestriction checks conditions against the built-in values and the list alike.
 */
using SnowTown.Data.Elements;
using SnowTown.Foundation.Extensions;

namespace SnowTown.Data.Progress;

/// <summary>The built-in values, as conditions name them.</summary>
public enum ProgressType
{
    /// <summary>
    /// VerifyRestriction compares condition keys with these names as text, so renaming a member
    /// changes which conditions it answers.
    /// </summary>
    maxLevel,
    rank,
    xp,
    topScore,
}

public sealed class ProgressStateData : IStateData
{
    public int maxLevel;
    public int xp;
    public int topScore;
    public int rankIndex;
    public List<GameElementData> progress = [];

    public string GetStateName() => "progressState";

    public string ToLogString() => $"ProgressStateData: Progress:{progress.ArrayString()}, maxLevel:{maxLevel}, "
        + $"rank:{rankIndex}, xp:{xp}, topScore:{topScore}";
}

public sealed class ProgressStateModel : StateModel<ProgressStateData>
{
    [Inject]
    public RankConfigModel rankConfigModel { get; set; } = null!;

    [Inject]
    public RankUpSignal rankUpSignal { get; set; } = null!;

    [Inject]
    public FirstWinInLevelSignal firstWinInLevelSignal { get; set; } = null!;

    [Inject]
    public TopScoreSignal topScoreSignal { get; set; } = null!;

    [Inject]
    public SocialProgressUpdatedSignal socialProgressUpdatedSignal { get; set; } = null!;

    public int GetMaxLevel() => _data.maxLevel;

    public bool ReportLevel(int level)
    {
        // Only a higher level counts: with maxLevel 7, reporting 7 changes nothing and returns
        // false, while 8 is kept. The signal goes out before Save, so listeners already see the
        // new level here.
        if (level <= _data.maxLevel)
            return false;
        _data.maxLevel = level;
        firstWinInLevelSignal.Dispatch(level);
        return Save();
    }

    public void ResetMaxLevel()
    {
        _data.maxLevel = 0;
        Save();
    }

    public int GetRank() => _data.rankIndex;

    /// <summary>Raises the rank to what the xp has earned. It never falls.</summary>
    public bool UpdateRank()
    {
        var rank = rankConfigModel.GetRankForXp(_data.xp);
        // No rank for this xp, or one that isn't above the present rank, leaves all as it is and
        // sends no signal.
        if (rank == null || _data.rankIndex >= rank.index)
            return false;
        _data.rankIndex = rank.index;
        rankUpSignal.Dispatch(rank.index);
        return Save();
    }

    public void ResetRank()
    {
        // Goes down to the rank for 0 xp, or stays if there is none. The xp remains, so the next
        // UpdateRank can raise the rank again.
        _data.rankIndex = rankConfigModel.GetRankForXp(0)?.index ?? _data.rankIndex;
        Save();
    }

    public int GetXp() => _data.xp;

    public bool IncreaseXp(int deltaXp)
    {
        _data.xp = GameElementData.Total(_data.xp, deltaXp);
        // Needs the new xp in _data already. Its result can be ignored, because the Save below
        // stores the xp even when the rank stays.
        UpdateRank();
        return Save();
    }

    public void ResetXp()
    {
        _data.xp = 0;
        Save();
    }

    public int GetTopScore() => _data.topScore;

    public bool ReportScore(int score, bool notifyOnTopScore = true)
    {
        if (score <= _data.topScore)
            return false;
        _data.topScore = score;
        Save();
        if (notifyOnTopScore)
            topScoreSignal.Dispatch(score);
        // True tells of a new top score, whatever Save returned.
        return true;
    }

    public void ResetTopScore()
    {
        _data.topScore = 0;
        Save();
    }

    /// <summary>
    /// A clone, so that callers can't change the saved state behind Save's back; SetProgress clones
    /// what it is given for the same reason.
    /// </summary>
    public GameElementData? GetProgress(string? key) => Find(key)?.Clone();

    public int GetProgressValue(string? key) => Find(key)?.value ?? 0;

    public bool IncreaseProgress(string key, int value) => IncreaseProgress(GameElementData.CreateState(key, value));

    public bool IncreaseProgress(GameElementData progress)
    {
        _data.progress.Increase(progress);
        return Save();
    }

    /// <summary>
    /// The type is used only for a new element; one that is already there keeps its own and gets
    /// just the value.
    /// </summary>
    public void SetProgress(string key, int value = 0, GameElementType type = GameElementType.Currency)
    {
        if (Find(key) is { } found)
            found.value = value;
        else
            _data.progress.Add(new GameElementData { type = type, key = key, value = value });
        Save();
    }

    public void SetProgress(GameElementData data)
    {
        Replace(data.key, data.Clone());
        Save();
    }

    public bool ResetProgress(string key, int value = 0)
    {
        // Resets only what exists: an unknown key returns false and isn't added, unlike in
        // SetProgress.
        if (Find(key) is null)
            return false;
        Replace(key, GameElementData.CreateState(key, value));
        return Save();
    }

    /// <summary>Whether a condition on the progress holds: at least so much of it.</summary>
    public bool VerifyRestriction(GameElementData restriction)
    {
        if (restriction.type != GameElementType.State)
            return false;
        // The built-in names come first, so an element in the list with the key "xp" is never
        // asked here.
        var value = restriction.key switch
        {
            nameof(ProgressType.maxLevel) => _data.maxLevel,
            nameof(ProgressType.rank) => _data.rankIndex,
            nameof(ProgressType.xp) => _data.xp,
            nameof(ProgressType.topScore) => _data.topScore,
            var key => Find(key)?.value,
        };
        // For an unknown key the value is null, and null >= 0 is false. Such a condition fails
        // even when it asks for 0, while maxLevel 0 meets a condition of 0.
        return value >= restriction.value;
    }

    protected override void PerformAfterSync() => socialProgressUpdatedSignal.Dispatch();

    GameElementData? Find(string? key) => _data.progress.Find(element => element.key == key);

    void Replace(string? key, GameElementData element)
    {
        // An element found is exchanged at its place, so the order of the list stays; a new one
        // goes to the end.
        var index = _data.progress.GetIndex(key);
        if (index < 0)
            _data.progress.Add(element);
        else
            _data.progress[index] = element;
    }
}
