/*
 * Listens to a JumpRole and writes its statuses, its speed-ups and one frame per OnLateFrame into
 * RecordInfo, with times counted from the start status. TargetHillType and TargetRole must be set
 * before that status comes. The end status, a call of EndRecord or a role that is switched off
 * ends the recording. Beside it a routine takes the cover picture: after a delay, or at the end if
 * there is none yet.
 */
using SnowTown.SkiJump.Hills;
using SnowTown.SkiJump.Jumper;

namespace SnowTown.SkiJump.Videos;

/// <summary>
/// Keeps what the player's girl does, so that it can be seen again. Times count like the game's: a pause leaves no gap.
/// </summary>
public sealed class JumpRoleRecorder : SceneComponent
{
    readonly JumpCover _cover = new();
    JumpRole? _targetRole;
    Routine? _capture;
    bool _isRecording;
    float _time;

    /// <summary>From the push-off until she stands: nobody wants to see her wait.</summary>
    public RoleStatus _startStatus = RoleStatus.RunStarting, _endStatus = RoleStatus.End;

    public HillType TargetHillType { get; set; }
    public RoleRunRecordInfo? RecordInfo { get; private set; }

    /// <summary>It belongs to the recorder until somebody takes it over.</summary>
    public Texture? CoverTexture { get; private set; }

    public JumpRole? TargetRole
    {
        get => _targetRole;
        set
        {
            Listen(false);
            _targetRole = value;
            Listen(true);
        }
    }

    void Listen(bool listen)
    {
        if (_targetRole == null)
            return;
        // Removing first, even when nothing was added, keeps a handler from being there twice.
        _targetRole.OnStatusChanged -= OnStatusChanged;
        _targetRole.OnSpeededUp -= OnSpeededUp;
        if (!listen)
            return;
        _targetRole.OnStatusChanged += OnStatusChanged;
        _targetRole.OnSpeededUp += OnSpeededUp;
    }

    void OnStatusChanged(RoleStatus status)
    {
        // Starting comes before the check below, so the start status is itself recorded, at time
        // 0.
        if (status == _startStatus)
            StartRecord();
        if (!_isRecording)
            return;
        // The role has to set both on her animator before she switches to Landing, or older values
        // are kept.
        if (status == RoleStatus.Landing)
            (RecordInfo!.FailType, RecordInfo.LandingStyle) =
                ((FailType)_targetRole!.RoleAnimator.GetInt(JumpMoves.Fail), _targetRole.RoleAnimator.GetInt(JumpMoves.Style));
        RecordInfo!.StatusInfos.Add(new() { Time = _time, Status = status });
        if (status != _endStatus)
            return;
        // The last frame gets the time of the end status, so the movement lasts as long as the
        // statuses do.
        AddFrame();
        EndRecord();
    }

    void OnSpeededUp(bool active)
    {
        if (_isRecording)
            RecordInfo!.SpeedUpInfos.Add(new() { Time = _time, Active = active });
    }

    /// <summary>After everything has moved.</summary>
    protected override void OnLateFrame()
    {
        if (!_isRecording || Clock.Scale == 0)
            return;
        if (_targetRole is not { Enabled: true, Object.Active: true })
        {
            EndRecord();
            return;
        }
        AddFrame();
        _time += Clock.Delta;
    }

    void AddFrame() => RecordInfo!.FrameInfos.Add(new()
    {
        Time = _time,
        Position = _targetRole!.Transform.Position,
        Rotation = _targetRole.Transform.Rotation,
    });

    protected override void OnDestroyed()
    {
        TargetRole = null;
        CleanCoverTexture(destroy: true);
    }

    void StartRecord()
    {
        (_isRecording, _time, RecordInfo) = (true, 0, new() { HillType = TargetHillType });
        CleanCoverTexture(destroy: true);
        Capture(_cover.Delay);
    }

    public void EndRecord()
    {
        _isRecording = false;
        InterrupteCoverCapture();
        // A jump shorter than the delay has no cover yet and gets one now. It arrives at the end
        // of the frame: right after this call CoverTexture is still null.
        if (CoverTexture == null)
            Capture(0);
    }

    public void CleanRecord() => (_isRecording, RecordInfo) = (false, null);

    // ---- the cover ----

    public void CleanCoverTexture(bool destroy)
    {
        // Whoever takes the texture over calls this with false and then has to destroy it.
        if (destroy)
            CoverTexture.OrNone()?.Destroy();
        CoverTexture = null;
    }

    public void InterrupteCoverCapture() => _capture?.Stop();

    void Capture(float delay)
    {
        InterrupteCoverCapture();
        _capture = Run(CaptureLater(delay));
    }

    IEnumerator CaptureLater(float delay)
    {
        if (delay > 0)
            yield return Wait.Seconds(delay);
        yield return Wait.EndOfFrame;
        CleanCoverTexture(destroy: true);
        CoverTexture = _cover.Take(_targetRole!);
    }
}
