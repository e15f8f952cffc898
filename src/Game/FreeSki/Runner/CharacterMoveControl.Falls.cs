namespace SnowTown.FreeSki;

// Falls, holes, and the next try.
public sealed partial class CharacterMoveControl
{
    const float FallSeconds = 2.9f, HoleSeconds = 1.2f, ThudAfter = 0.9f, HoleDepth = 10, SnowRises = 0.2f;
    const float ProtectedAfterFall = 2;
    const float SkidLoss = 12;              // metres a second less in every second on her bottom
    const float SkidAfterStumble = 9, BounceOff = -5.8f;

    const float LooksUpAfter = 1.2f, LooksFor = 0.9f, HeadTurns = 0.25f;

    const float ClearSeconds = 0.3f, ToFreeLane = 0.6f;

    const float LookFrom = 5, LookDeep = 10;   // metres
    const float StepAhead = 2.5f;
    const int StepsAhead = 99;

    static readonly RaceTrack[] LanesToTry = [RaceTrack.Center, RaceTrack.Left, RaceTrack.Right];

    readonly List<RayHit> _below = [];
    SceneObject? needClearTarget;
    float _safeUntil;
    Tween _headTurns;

    bool isInvincible => Clock.Now < _safeUntil;

    /// <summary>A short protection doesn't shorten a longer one.</summary>
    public void SetInvincible(float keeptime) => _safeUntil = MathF.Max(_safeUntil, Clock.Now + keeptime);

    /// <summary>At the start, after a fall, and with a new life: on the nearest lane that is free.</summary>
    public void BeginRun(float startposY)
    {
        ClearTarget();
        var (lane, ahead) = CheckFitGroud();
        curRaceTrack = lane;
        if (playerX != GetTrackX(lane) && Transform.Position.Y > -holeHeight)
            GlideToLane(ToFreeLane);
        else
            (playerX, canChageTrack) = (GetTrackX(lane), true);
        Transform.LocalPosition = new(Transform.LocalPosition.X, startposY, Transform.LocalPosition.Z + ahead);
        (curMoveType, moveSpeed, verticalSpeed) = (MoveType.Moveing, 0, 0);
        (isJumping, curJumpType, lastJumpType) = (false, JumpType.None, JumpType.None);
        Play(isOnMobile ? FreeSkiingGameData.Car_StandBy : FreeSkiingGameData.ReadyRun);
        OnBeginRun?.Invoke();
    }

    /// <summary>It shrinks away, as it is still seen.</summary>
    void ClearTarget()
    {
        if (needClearTarget.OrNone() is { } obstacle)
            Tween.Scale(obstacle, Vector3.Zero, ClearSeconds).With(Ease.InBack).Then(obstacle.Destroy);
        needClearTarget = null;
    }

    (RaceTrack Lane, float Ahead) CheckFitGroud()
    {
        foreach (var lane in LanesToTry)
            if (IsFree(GetTrackX(lane), 0))
                return (lane, 0);
        for (var i = 1; i <= StepsAhead; i++)
            if (IsFree(0, StepAhead * i))
                return (RaceTrack.Center, StepAhead * i);
        return (RaceTrack.Center, 0);
    }

    /// <summary>Ground, and no obstacle on it.</summary>
    bool IsFree(float x, float ahead)
    {
        var hasGround = false;
        Physics.RayAll(new(new(x, LookFrom, Transform.Position.Z + ahead), -Vector3.UnitY), _below, LookDeep);
        foreach (var hit in _below)
        {
            if (hit.Collider.Object.Tag.Contains("obstruct"))
                return false;
            hasGround |= !hit.Collider.IsTrigger;
        }
        return hasGround;
    }

    /// <summary>0: over something small, 1: into something big.</summary>
    void PlayFall(int fallType)
    {
        StopRoutines();
        Run(PlayFallAnim(fallType));
    }

    IEnumerator PlayFallAnim(int fallType)
    {
        moveSpeed = fallType == 0 ? SkidAfterStumble : BounceOff;
        LoseLife(() => (gameData.NeedShowEquipAnim, gameData.equipAnimType) = (true, fallType));
        PlayInLane("sound_effect/PlayerDeath");
        Play(gameData.GetFallAnim(fallType));
        DizzyStars.Circle(Head);
        Run(LookUp());
        yield return Wait.Seconds(FallSeconds);
        TryAgain();
    }

    /// <summary>She lifts her face to whoever watches, before she stands up.</summary>
    IEnumerator LookUp()
    {
        yield return Wait.Seconds(LooksUpAfter);
        TurnHead(1);
        yield return Wait.Seconds(LooksFor);
        TurnHead(0);
    }

    void TurnHead(float attention)
    {
        _headTurns.Cancel();
        if (m_CurRole.Animation.Object.Get<LivingFigure>() is { } figure)
            _headTurns = Tween.Value(figure.Object, figure.Attention, attention, HeadTurns, share => figure.Attention = share).With(Ease.InOutSine);
    }

    /// <summary>Whoever leaves in the middle of it mustn't go on staring.</summary>
    void LookAhead()
    {
        _headTurns.Cancel();
        if (m_CurRole.Animation.Object.Get<LivingFigure>() is { } figure)
            figure.Attention = 0;
    }

    /// <summary>She dropped into a hole.</summary>
    void revive()
    {
        if (isFlying)
            RemoveFlyState();
        Run(DropAnim());
    }

    IEnumerator DropAnim()
    {
        moveSpeed = 0;
        LoseLife(null);
        PlayInLane("sound_effect/CartoonSlide");
        if (!isOnMobile)
            Play(FreeSkiingGameData.LossBalance);
        Tween.MoveAxis(Object, Axis.Y, -HoleDepth, HoleSeconds).With(Ease.InQuad);
        yield return Wait.Seconds(ThudAfter);
        PlayInLane("sound_effect/ski_land");
        PlayHit(height: SnowRises - Transform.Position.Y);
        yield return Wait.Seconds(HoleSeconds - ThudAfter);
        TryAgain();
    }

    void LoseLife(Action? note)
    {
        CancleSlide();
        curMoveType = MoveType.Hurt;
        isJumping = false;
        StandStraight();
        effectShow?.Invoke(false, false);
        gameData.CurBloodNum--;
        note?.Invoke();
        OnPlayFall?.Invoke(false);
    }

    void TryAgain()
    {
        if (gameData.CurBloodNum <= 0)
            return;
        BeginRun(0.2f);
        SetInvincible(ProtectedAfterFall);
    }

    /// <summary>She skids to a stop and drops to the ground; nothing can hurt her now.</summary>
    void Tumble()
    {
        if (curMoveType != MoveType.Hurt || Transform.Position.Y < -holeHeight)
            return;
        var loss = SkidLoss * Clock.Delta;
        moveSpeed = MathF.Abs(moveSpeed) <= loss ? 0 : moveSpeed - MathF.CopySign(loss, moveSpeed);
        verticalSpeed = IsGrounded ? 0 : verticalSpeed - gravity * Clock.Delta;
        roleControl.Move(new(0, verticalSpeed * Clock.Delta, moveSpeed * Clock.Delta));
    }
}
