using SnowTown.SkiJump.Data;
using SnowTown.SkiJump.Guides;
using SnowTown.SkiJump.Hills;
using SnowTown.SkiJump.Videos;

namespace SnowTown.SkiJump.Results;

/// <summary>The results of a jump game of three hills, the jumps that were kept, and the lessons that she knows.</summary>
public sealed class GLDJumpUnit(GLDControl owner) : GLDControlUnitBase(owner)
{
    readonly List<GLDJumpResultData> _results = [];
    readonly Dictionary<HillType, RoleRunRecordInfo> _runs = [];
    readonly JumpHistory _history = new(owner.GLDStateModel);

    float _bestDistance;
    Texture? _cover;   // of the best recorded jump
    GLDJumpRecordData? _currRecord;

    public GLDJumpConfigData ConfigData { get; private set; } = new();

    public override void InitConfig() => ConfigData = LoadData<GLDJumpConfigData>("gld/gld_jump_config") ?? new();

    public override void InitState()
    {
    }

    public override void ValidateInit() => _currRecord = null;

    // ---- this game ----

    public GLDJumpFinalResultData? FinalResultData { get; private set; }
    public bool HasFinalResult => FinalResultData != null;

    /// <summary>At least one jump counted.</summary>
    public bool IsFinalResultFinish => FinalResultData is { FinalScore: > 0 };

    public void ResetAllResultDatas()
    {
        _results.Clear();
        FinalResultData = null;
        DropRuns();
    }

    public GLDJumpResultData? GetResultData(HillType type) => _results.Find(result => result.HillType == type);

    /// <summary>The first result on a hill stays. The one on the large hill ends the game.</summary>
    public void AddResultData(GLDJumpResultData result)
    {
        if (GetResultData(result.HillType) != null)
            return;
        result.TotalDistance = JumpDistance.Of(result, ConfigData);
        _results.Add(result);
        if (result.HillType == HillType.Large)
            FinalResultData = Sum();
    }

    /// <summary>The first result on this hill is forgotten, so that she may try again.</summary>
    public void RemoveResultData(HillType type)
    {
        _results.RemoveAll(result => result.HillType == type);
        _runs.Remove(type);
    }

    /// <summary>The cover belongs to this unit from now on.</summary>
    public void AddRunRecordInfo(RoleRunRecordInfo? run, Texture? cover)
    {
        var distance = run == null ? 0 : GetResultData(run.HillType)?.TotalScore ?? 0;
        var isBest = run != null && _runs.TryAdd(run.HillType, run) && distance >= _bestDistance;
        if (isBest)
            (_bestDistance, _cover, cover) = (distance, cover, _cover);
        cover.OrNone()?.Destroy();
    }

    /// <summary>
    /// Keeps the best jump as a video and enters the result on the leaderboard. A second time changes nothing, but for a video
    /// that the disk had refused.
    /// </summary>
    public void CommitFinalResult()
    {
        if (FinalResultData is not { } final)
            return;
        if (!_runs.TryGetValue(final.BestHillType, out var run)
            || _history.Store(final.FinalScore, run, _cover, ConfigData.MaxRecordCount))
            DropRuns();
        Owner.RankUnit.CommitMainRoleSlideScore(final.FinalScore);
    }

    GLDJumpFinalResultData Sum()
    {
        var valid = _results.FindAll(result => result.IsValid);
        var best = valid.Count == 0 ? HillType.None
            : valid.FindLast(result => result.TotalDistance == valid.Max(other => other.TotalDistance))!.HillType;
        return new(_results.Count, valid.Sum(result => result.TotalDistance), best);
    }

    void DropRuns()
    {
        _runs.Clear();
        _bestDistance = 0;
        _cover.OrNone()?.Destroy();
        _cover = null;
    }

    // ---- kept jumps ----

    public IReadOnlyList<GLDJumpRecordData> HistoryRecords => _history.Records;
    public GLDJumpRecordData? BestHistoryRecord => _history.Best;
    public bool HasHistoryRecord => BestHistoryRecord != null;

    /// <summary>What the video scene plays: the best one until another is chosen.</summary>
    public GLDJumpRecordData? CurrHIstoryRecord
    {
        get => _currRecord != null && HistoryRecords.Contains(_currRecord) ? _currRecord : _currRecord = BestHistoryRecord;
        set => _currRecord = value;
    }

    /// <summary>Null, with a line in the log, for a jump whose file is missing or broken.</summary>
    public RoleRunRecordInfo? ReadRun(GLDJumpRecordData record) => _history.Read(record);

    public void RemoveHistoryRecord(GLDJumpRecordData record)
    {
        _history.Remove(record);
        if (_currRecord == record)
            _currRecord = null;
    }

    public void CancelHistoryRecordNewFlag(GLDJumpRecordData? record)
    {
        if (record is not { IsNew: true })
            return;
        record.IsNew = false;
        Owner.SaveState();
    }

    // ---- lessons ----

    /// <summary>One of several is enough.</summary>
    public bool IsIntroFinished(IntroId ids) => (GLDStateModel.JumpIntroIds & ids) != 0;

    public void SetIntroFinishFlag(IntroId ids)
    {
        if (IsIntroFinished(ids))
            return;
        GLDStateModel.JumpIntroIds |= ids;
        Owner.SaveState();
    }
}
