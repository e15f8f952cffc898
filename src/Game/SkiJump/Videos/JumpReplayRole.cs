/*
 * Plays back a RoleRunRecordInfo: place, speed-ups and statuses come from its lists, by the time
 * since RunStart. RecordInfo has to be set before InitOnHill, which puts her on the first frame;
 * RunStart then rewinds, and OnFrame advances the time and calls ShowMoment until IsOver. Then
 * BaseControl is told, once for a run. SwitchStatus turns a recorded status into motions and
 * effects of the sled.
 */
using SnowTown.SkiJump.Hills;
using SnowTown.SkiJump.Jumper;

namespace SnowTown.SkiJump.Videos;

/// <summary>Jumps as it was recorded.</summary>
public sealed class JumpReplayRole : JumpRoleBase
{
    const float TableSpeed = 0.55f;   // of her motions, while her time goes slowly

    RoleRunRecordInfo _record = new();
    /// <summary>
    /// The lists must be in order of time, since the search in them stops at the first entry that
    /// is still to come.
    /// </summary>
    int _frame, _status, _speedUp;   // the next of each
    float _runTime;
    bool _isRunning;

    public JumpReplayRole() => IsDummy = true;

    /// <summary>
    /// Null becomes an empty record, so the code below needs no check for it; such a replay is over
    /// in its first frame.
    /// </summary>
    public RoleRunRecordInfo? RecordInfo { get => _record; set => _record = value ?? new(); }

    [Inject] public JumpSceneModuleBase SceneModule { get; set; } = null!;

    bool IsOver => _status == _record.StatusInfos.Count && _frame >= _record.FrameInfos.Count - 1;

    public override void InitOnHill(JumpHill hill)
    {
        base.InitOnHill(hill);
        _isRunning = false;
        if (_record.FrameInfos.Count > 0)
            Place(_record.FrameInfos[0], _record.FrameInfos[0], 0);
        SwitchStatus(RoleStatus.None);
    }

    public override void RunStart()
    {
        (_runTime, _frame, _status, _speedUp, _isRunning) = (0, 0, 0, 0, true);
        ShowMoment();   // the first one tells the cameras that she is here now
    }

    protected override void OnFrame()
    {
        if (!_isRunning)
            return;
        _runTime += Clock.Delta;
        ShowMoment();
        if (!IsOver)
            return;
        // Cleared before the call, so that a RunStart from within ReplayEnd isn't undone.
        _isRunning = false;
        SceneModule.BaseControl?.ReplayEnd();
    }

    void ShowMoment()
    {
        // She moves first, so that what a status sets off happens where she is at that time.
        Move();
        while (HasCome(_record.SpeedUpInfos, _speedUp))
            RoleAnimator.Set(JumpMoves.SpeedUp, _record.SpeedUpInfos[_speedUp++].Active);
        while (HasCome(_record.StatusInfos, _status))
            SwitchStatus(_record.StatusInfos[_status++].Status);
    }

    bool HasCome<T>(List<T> infos, int next) where T : RoleRunInfoBase => next < infos.Count && infos[next].Time <= _runTime;

    void Move()
    {
        var frames = _record.FrameInfos;
        while (_frame < frames.Count && frames[_frame].Time < _runTime)
            _frame++;
        if (frames.Count == 0)
            return;
        // Between frames at 1.00 and 1.04 a time of 1.01 gives a share of 0.25. At the first frame
        // and past the last one both ends are the same frame, and the share is 1.
        var (last, next) = (frames[Math.Max(_frame - 1, 0)], frames[Math.Min(_frame, frames.Count - 1)]);
        Place(last, next, next.Time > last.Time ? (_runTime - last.Time) / (next.Time - last.Time) : 1);
    }

    void Place(RoleRunFrameInfo from, RoleRunFrameInfo to, float share)
    {
        Transform.Position = Vector3.Lerp(from.Position, to.Position, share);
        Transform.Rotation = Quaternion.Lerp(from.Rotation, to.Rotation, share);
    }

    // ---- what her skis and motions show ----

    public override void SwitchStatus(RoleStatus status)
    {
        // A status she already has starts no effect again, but the base class still hears of it.
        if (status != RoleStatus)
            Show(status);
        base.SwitchStatus(status);
    }

    void Show(RoleStatus status)
    {
        RoleAnimator.Speed = status is RoleStatus.PreparingTakingOff or RoleStatus.TakingOff ? TableSpeed : 1;
        switch (status)
        {
            case RoleStatus.Running:
                Sled.ShowRunningEffect();
                break;
            case RoleStatus.Flying:
                Sled.HideRunningEffect();
                break;
            case RoleStatus.Falling:
                RoleAnimator.Set(JumpMoves.Fail, (int)_record.FailType);
                break;
            case RoleStatus.Landing:
                Land();
                break;
            case RoleStatus.Ending or RoleStatus.End:
                Stop(status);
                break;
        }
    }

    void Land()
    {
        // Both come from the record, whose recorder read them from the animator at this same
        // status.
        RoleAnimator.Set(JumpMoves.Fail, (int)_record.FailType);
        RoleAnimator.Set(JumpMoves.Style, _record.LandingStyle);
        if (_record.FailType != FailType.None)
            Sled.ShowLandingEffect();
    }

    void Stop(RoleStatus status)
    {
        Sled.HideLandingEffect();
        if (status == RoleStatus.Ending && _record.FailType == FailType.None)
            Sled.ShowStopEffect();
    }
}
