namespace SnowTown.FreeSki.Runner;

// Falls, holes, and the next try.
public sealed partial class CharacterMoveControl
{
    const float FallSeconds = 2.9f, HoleSeconds = 1.2f, ThudAfter = 0.9f, HoleDepth = 10, SnowRises = 0.2f;
    const float ProtectedAfterFall = 2;
    const float SkidAfterStumble = 9, BounceOff = -5.8f;   // metres a second
    const float LooksUpAfter = 1.2f, LooksFor = 0.9f;
    const float ClearSeconds = 0.3f;

    SceneObject? needClearTarget;

    /// <summary>At the start, after a fall, and with a new life: on the nearest lane that is free.</summary>
    public void BeginRun(float startposY)
    {
        ClearTarget();
        var (lane, ahead) = FreeLane.CheckFitGroud(Transform.Position.Z);
        _lanes.BeginOn(lane, isSeen: Transform.Position.Y > -holeHeight);
        Transform.LocalPosition = new(Transform.LocalPosition.X, startposY, Transform.LocalPosition.Z + ahead);
        (curMoveType, _pace.moveSpeed) = (MoveType.Moveing, 0);
        _leap.Rest();
        Body.Play(Ride.Stands);
        OnBeginRun?.Invoke();
    }

    /// <summary>It shrinks away, as it is still seen.</summary>
    void ClearTarget()
    {
        if (needClearTarget.OrNone() is { } obstacle)
            Tween.Scale(obstacle, Vector3.Zero, ClearSeconds).With(Ease.InBack).Then(obstacle.Destroy);
        needClearTarget = null;
    }

    /// <summary>0: over something small, 1: into something big.</summary>
    void PlayFall(int fallType)
    {
        StopRoutines();
        Run(PlayFallAnim(fallType));
    }

    IEnumerator PlayFallAnim(int fallType)
    {
        _pace.moveSpeed = fallType == 0 ? SkidAfterStumble : BounceOff;
        LoseLife(() => (gameData.NeedShowEquipAnim, gameData.equipAnimType) = (true, fallType));
        PlayInLane("sound_effect/PlayerDeath");
        Body.Play(gameData.GetFallAnim(fallType));
        DizzyStars.Circle(Body.Head);
        Run(LookUp());
        yield return Wait.Seconds(FallSeconds);
        TryAgain();
    }

    /// <summary>She lifts her face to whoever watches, before she stands up.</summary>
    IEnumerator LookUp()
    {
        yield return Wait.Seconds(LooksUpAfter);
        Body.TurnHead(1);
        yield return Wait.Seconds(LooksFor);
        Body.TurnHead(0);
    }

    /// <summary>She dropped into a hole.</summary>
    void revive() => Run(DropAnim());

    IEnumerator DropAnim()
    {
        _pace.moveSpeed = 0;
        LoseLife(null);
        PlayInLane("sound_effect/CartoonSlide");
        if (!isOnMobile)
            Body.Play(FreeSkiingGameData.LossBalance);
        Tween.MoveAxis(Object, Axis.Y, -HoleDepth, HoleSeconds).With(Ease.InQuad);
        yield return Wait.Seconds(ThudAfter);
        PlayInLane("sound_effect/ski_land");
        Effects.PlayHit(height: SnowRises - Transform.Position.Y);
        yield return Wait.Seconds(HoleSeconds - ThudAfter);
        TryAgain();
    }

    void LoseLife(Action? note)
    {
        _duck.CancleSlide();
        if (IsFlying)
            GetOff();
        curMoveType = MoveType.Hurt;
        _leap.BreakOff();
        _lanes.StandStraight();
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
        _pace.Skid();
        _leap.Tumble(IsGrounded);
        Body.Move(new(0, _leap.verticalSpeed * Clock.Delta, moveSpeed * Clock.Delta));
    }
}
