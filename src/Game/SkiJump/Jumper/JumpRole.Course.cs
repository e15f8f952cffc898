/*
 * Carries out changes of status with their sounds, effects and animation values. OnFrame hands
 * Enter the status that the course asks for; flying, falling and landing take steps of their own
 * first, and the rest go straight to SwitchStatus. Run and Stop are reached from OnMoveEnded when
 * a motion ends, or from OnFrame when it lasts too long. SwitchStatus comes last on each path,
 * because it fires the animator's change.
 */
using SnowTown.Kit.Sounds;
using SnowTown.SkiJump.Data;
using SnowTown.SkiJump.Guides;

namespace SnowTown.SkiJump.Jumper;

// What the rules, and the ends of her motions, lead to.
public sealed partial class JumpRole
{
    const int BestTakeOff = 20;

    void Enter(RoleStatus next)
    {
        switch (next)
        {
            case RoleStatus.Flying:
                JudgeTakeOff();
                SwitchStatus(next);
                break;
            case RoleStatus.Falling:
                Fall();
                break;
            case RoleStatus.Landing:
                Land();
                break;
            default:
                SwitchStatus(next);
                break;
        }
    }

    /// <summary>
    /// The factor is a whole number, so 100 is TooLate, -100 TooEarly, 20 still Excellent, and 21
    /// or -99 Good.
    /// </summary>
    void JudgeTakeOff() => ShowBubbulePromptSignal.Dispatch(JumpSingleInfo.TakingOffFactor switch
    {
        > 99 => BubblePromptId.TooLate,
        < -99 => BubblePromptId.TooEarly,
        >= -BestTakeOff and <= BestTakeOff => BubblePromptId.Excellent,
        _ => BubblePromptId.Good,
    });

    void Fall()
    {
        // TakeOff would have logged the factor and stopped the running sound; without a tap both
        // happen here.
        if (RoleStatus is RoleStatus.Running or RoleStatus.PreparingTakingOff)   // she never tapped
        {
            NoteTakeOff();
            LumoAudio.StopSound(JumpConfigData.SFX_SLED_RUNNING);
            LumoAudio.PlaySound(JumpConfigData.SFX_PLAYER_MISS_TAKE_OFF);
        }
        // A jump that reached Flying was already judged in Enter, so here only a missed take-off
        // gets its bubble.
        if (JumpSingleInfo.FailType == FailType.MissTakingOff)
            JudgeTakeOff();
        RoleAnimator.Set(JumpMoves.Fail, (int)JumpSingleInfo.FailType);
        SwitchStatus(RoleStatus.Falling);
    }

    void Land()
    {
        var isGood = JumpSingleInfo.FailType == FailType.None;
        RoleAnimator.Set(JumpMoves.Fail, (int)JumpSingleInfo.FailType);
        LumoAudio.RestartBgMusic(LumoAudioID.bgm_skiJump);
        Control.PreloadAudio.PlayLandAudios(isGood);
        if (!isGood)
            Sled.ShowLandingEffect();
        SwitchStatus(RoleStatus.Landing);
    }

    void Run()
    {
        LumoAudio.PlaySound(JumpConfigData.SFX_SLED_RUNNING, true);
        SwitchStatus(RoleStatus.Running);
    }

    void Stop()
    {
        Sled.HideLandingEffect();
        var next = _course.Stop();
        if (next == RoleStatus.Ending && JumpSingleInfo.FailType == FailType.None)
            Sled.ShowStopEffect();
        SwitchStatus(next);
    }

    protected override void OnMoveEnded(StateMachine who, int state)
    {
        // The status is checked too: a motion that ends after OnFrame's time limit has moved her
        // on must not call Run or Stop again.
        if (state == StateMachine.Hash(JumpMoves.RunStarting) && RoleStatus == RoleStatus.RunStarting)
            Run();
        else if (state == StateMachine.Hash(JumpMoves.Landing) && RoleStatus == RoleStatus.Landing)
            Stop();
    }
}
