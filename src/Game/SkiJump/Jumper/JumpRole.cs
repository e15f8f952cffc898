/*
 * Links the player's commands, the rules in JumpCourse and what is seen and heard. InitOnHill
 * begins the course and puts her at its position; Prepare, RunStart, EnterHillArea and TakeOff
 * then move the status on. While she moves, OnFrame steps the course, copies its position and
 * hands a new status to Enter. The course and this class share one JumpLesson, which can replace
 * the wind and has a say in when hints are due. Status changes go through SwitchStatus, which also
 * restarts the clock for the time limits.
 */
using SnowTown.Kit.Sounds;
using SnowTown.SkiJump.Control;
using SnowTown.SkiJump.Data;
using SnowTown.SkiJump.Guides;
using SnowTown.SkiJump.Hills;

namespace SnowTown.SkiJump.Jumper;

/// <summary>The player's girl on a hill. Her jump follows its rules; here is what she shows and what is heard of it.</summary>
public sealed partial class JumpRole : JumpRoleBase
{
    const int LandingStyles = 3;
    const float SlowestMove = 0.55f;     // of her motions, when her time nearly stands
    const float LongestRunStart = 3, LongestLanding = 6;   // seconds: whatever her motions do, she goes on

    readonly JumpLesson _lesson = new();
    readonly JumpCourse _course;
    /// <summary>
    /// Seconds in the present status, counted in OnFrame; switching to the same status doesn't
    /// restart it.
    /// </summary>
    float _statusTime;

    public JumpRole() => _course = new(_lesson);

    [Inject] public JumpSceneModule SceneModule { get; set; } = null!;
    [Inject] public GLDControl GLDControl { get; set; } = null!;
    [Inject] public ShowBubbulePromptSignal ShowBubbulePromptSignal { get; set; } = null!;
    [Inject] public RoleSpeedUpSignal RoleSpeedUpSignal { get; set; } = null!;

    /// <summary>Also told when the status stays the same.</summary>
    public event Action<RoleStatus>? OnStatusChanged;
    public event Action<bool>? OnSpeededUp;

    public JumpSingleInfo JumpSingleInfo => _course.Info;

    JumpControl Control => SceneModule.Control!;
    /// <summary>
    /// Statuses in which OnFrame steps the course. Falling, Landing and Ending are among them, so
    /// the course still moves her after the flight.
    /// </summary>
    bool IsMoving => RoleStatus is not (RoleStatus.None or RoleStatus.Preparing or RoleStatus.RunStarting or RoleStatus.End);

    public override void InitOnHill(JumpHill hill)
    {
        // The base sets the animator's graph and Begin sets up the course, so both must come
        // before Place and the style.
        base.InitOnHill(hill);
        _course.Begin(hill, GLDControl.JumpUnit.ConfigData);
        Place();
        var style = Chance.Shared.Next(0, LandingStyles);
        RoleAnimator.Set(JumpMoves.Style, style);
        Control.PreloadAudio.PreloadSledAudios(style);
        SwitchStatus(RoleStatus.None);
    }

    public override void SwitchStatus(RoleStatus status)
    {
        // Compared before the base call, which overwrites RoleStatus.
        if (status != RoleStatus)
            _statusTime = 0;
        base.SwitchStatus(status);
        OnStatusChanged?.Invoke(RoleStatus);
    }

    protected override void OnFrame()
    {
        _statusTime += Clock.Delta;
        // If the end of the motion isn't reported within 3 seconds, Run is called here. The status
        // is Running at once, so the course is stepped in this same frame.
        if (RoleStatus == RoleStatus.RunStarting && _statusTime > LongestRunStart)
            Run();
        if (RoleStatus == RoleStatus.Landing && _statusTime > LongestLanding)
            Stop();
        if (!IsMoving)
            return;
        _course.WindPower = _lesson.IsActive ? _lesson.WindPower : Control.Wind.Power;
        var next = _course.Step(RoleStatus, Clock.Delta);
        // Placed before Enter, so a missed take-off is logged with this frame's position.
        Place();
        // Around the take-off her motions follow the course's slowed time, but not below 0.55: a
        // TimeScale of 0.2 gives 0.55, while 0.8 stays 0.8.
        RoleAnimator.Speed = RoleStatus is RoleStatus.PreparingTakingOff or RoleStatus.TakingOff
            ? Math.Max(_course.TimeScale, SlowestMove)
            : 1;
        if (next != RoleStatus)
            Enter(next);
    }

    void Place() => (Transform.Position, Transform.Rotation) = (_course.Position, _course.Rotation);

    /// <summary>Her skis glide on to the player's last moment here, but not in the next scene.</summary>
    protected override void OnUnRegister()
    {
        LumoAudio.StopSound(JumpConfigData.SFX_SLED_RUNNING);
        base.OnUnRegister();
    }

    // ---- the player's commands ----

    public void ShowPose()
    {
        if (RoleStatus == RoleStatus.None)
            RoleAnimator.Fire(JumpMoves.Pose);
    }

    public void Prepare() => SwitchStatus(RoleStatus.Preparing);

    public override void RunStart()
    {
        LumoAudio.PlayBgMusic(JumpConfigData.BGMUSIC_RUNNING);
        LumoAudio.PlaySound(JumpConfigData.SFX_SLED_START);
        _course.Start();
        SwitchStatus(RoleStatus.RunStarting);
    }

    public void SpeedUp(bool active)
    {
        // Repeated calls with the same value end here, so the signal and the event come once per
        // change.
        if (active == _course.IsSpeedingUp)
            return;
        _course.IsSpeedingUp = active;
        if (active)
        {
            ShowBubbulePromptSignal.Dispatch(BubblePromptId.SpeedUp);
            Sled.ShowRunningEffect();
        }
        else
            Sled.HideRunningEffect();
        RoleAnimator.Set(JumpMoves.SpeedUp, active);
        RoleSpeedUpSignal.Dispatch(active);
        OnSpeededUp?.Invoke(active);
    }

    public override void EnterHillArea(HillTriggerAreaType areaType)
    {
        if (areaType != HillTriggerAreaType.TakingOff)
            return;
        // Ends the speeding before the table and stops its snow; it does nothing if she wasn't
        // speeding.
        SpeedUp(false);
        ShowBubbulePromptSignal.Dispatch(BubblePromptId.TakeOff);
        SwitchStatus(RoleStatus.PreparingTakingOff);
    }

    /// <summary>Only the first tap on the table counts.</summary>
    public void TakeOff()
    {
        if (RoleStatus != RoleStatus.PreparingTakingOff)
            return;
        // The course judges the tap; the status that it returns picks the sound and is the one she
        // switches to.
        var next = _course.TakeOff();
        NoteTakeOff();
        LumoAudio.StopSound(JumpConfigData.SFX_SLED_RUNNING);
        LumoAudio.PlaySound(next == RoleStatus.TakingOff
            ? JumpConfigData.SFX_TAKE_OFF_BLING
            : JumpConfigData.SFX_SLED_MISS_TAKEOFF);
        SwitchStatus(next);
    }

    public void AdjustBalance(bool continuously) => _course.AdjustBalance(continuously);

    void NoteTakeOff() => Log.Info($"takeoff factor {JumpSingleInfo.TakingOffFactor}, position {Transform.Position}");

    // ---- lessons ----

    /// <summary>She learns until her first good jump.</summary>
    public void EnableIntroMode(bool enable) => _lesson.Begin(enable);

    public bool ShouldShowTakeOffIntro =>
        RoleStatus == RoleStatus.PreparingTakingOff && _lesson.ShouldShowTakeOff(_course.TakeOffFactor);

    public bool ShouldShowBalanceIntro =>
        RoleStatus == RoleStatus.Flying && _lesson.ShouldShowBalance(JumpSingleInfo.BalanceAngle);

    public void SetTakeOffIntroShowed() => _lesson.SetTakeOffShowed();
    /// <summary>
    /// Goes through the course, unlike the take-off hint, which is noted in the lesson directly.
    /// </summary>
    public void SetBalanceIntroShowed() => _course.ShowBalance();
}
