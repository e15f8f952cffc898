/*
 * Keeps the player's ski jump progress in one record and gives the other classes typed access to
 * it. The model's properties read and write that record directly, and setting one doesn't save it.
 * On validation the model notes the version that the record carried, stamps the current one and
 * saves. IsNewInstalled is judged by the noted number, so it means something only after
 * validation.
 */
using SnowTown.Data;
using SnowTown.Kit.Records;
using SnowTown.SkiJump.Guides;
using SnowTown.SkiJump.Results;

namespace SnowTown.SkiJump.Data;

/// <summary>Everything that the player has reached on skis.</summary>
public sealed class GLDStateData : IStateData
{
    public int RecordVersion;

    /// <summary>Who has filled in its first values, by class name.</summary>
    public Dictionary<string, bool> UnitInitDic = [];
    public DateTime LastActiveTime;

    /// <summary>By the names of <see cref="GLDTimerID"/>.</summary>
    public Dictionary<string, LumoTimerData> TimerDic = [];
    public GLDJumpHistoryData JumpHistoryData = new();
    public IntroId JumpIntroIds;
    /// <summary>
    /// Null until first asked for or set; the model's getters then put an empty list in the record,
    /// so callers can add to what they get.
    /// </summary>
    public List<GLDRankScoreData>? RankRunnerScoreDatas, RankSlideScoreDatas;
    public bool IsRankRunnerScoreDirty, IsRankSlideScoreDirty;

    public string GetStateName() => "gameGLDState";
    public IReadOnlyList<string> GetPassingMembers() => [nameof(LastActiveTime)];
    public string ToLogString() => GetStateName();
}

/// <summary>Whoever changes something saves it with <see cref="SaveState"/>.</summary>
public sealed class GLDStateModel : StateModel<GLDStateData>
{
    public const int VERSION = 1;

    int _loadedVersion;

    /// <summary>The record was replaced as a whole.</summary>
    public event Action? Replaced;

    /// <summary>Nothing had been saved before this start.</summary>
    public bool IsNewInstalled => _loadedVersion < VERSION;
    public DateTime LastActiveTime { get => _data.LastActiveTime; set => _data.LastActiveTime = value; }
    public Dictionary<string, LumoTimerData> TimerDic => _data.TimerDic;
    public GLDJumpHistoryData JumpHistoryData => _data.JumpHistoryData;
    public IntroId JumpIntroIds { get => _data.JumpIntroIds; set => _data.JumpIntroIds = value; }

    public List<GLDRankScoreData> RankRunnerScoreDatas
    {
        get => _data.RankRunnerScoreDatas ??= [];
        set => _data.RankRunnerScoreDatas = value;
    }

    public List<GLDRankScoreData> RankSlideScoreDatas
    {
        get => _data.RankSlideScoreDatas ??= [];
        set => _data.RankSlideScoreDatas = value;
    }

    public bool IsRankRunnerScoreDirty { get => _data.IsRankRunnerScoreDirty; set => _data.IsRankRunnerScoreDirty = value; }
    public bool IsRankSlideScoreDirty { get => _data.IsRankSlideScoreDirty; set => _data.IsRankSlideScoreDirty = value; }

    public bool SaveState() => Save();
    /// <summary>
    /// Only the key counts: an entry whose value is false would still pass as filled in.
    /// </summary>
    public bool IsUnitInited(string name) => _data.UnitInitDic.ContainsKey(name);
    public void SetUnitInited(string name) => _data.UnitInitDic.TryAdd(name, true);

    protected override bool ValidateInit()
    {
        // Read before the stamp below overwrites it. A fresh record has 0, and 0 < 1 makes
        // IsNewInstalled true for this run; the next start reads 1 and it is false. With the two
        // lines swapped it would never be true.
        _loadedVersion = _data.RecordVersion;
        _data.RecordVersion = VERSION;
        return Save();
    }

    protected override void PerformAfterSync() => Replaced?.Invoke();
}
