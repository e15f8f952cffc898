using SnowTown.Characters.Motion;

namespace SnowTown.FreeSki;

// Up and down: jumps, ramps, landings, holes.
public sealed partial class CharacterMoveControl
{
    const float JUMP_HEIGHT = 1.5f, gravity = 30;
    const float DistanceGroundMin = 0.12f;   // she stands so high above the ground: her skis are in between
    const float GroundFelt = 0.02f;          // beyond that
    const float holeHeight = 0.6f;
    const float SteepSlope = 2;        // metres a second upwards that make a ramp
    const float RampSpeed = 6.5f;      // so fast she leaves it upwards

    const float CheerGap = 6;          // seconds

    static readonly float JumpSpeed = MathF.Sqrt(2 * JUMP_HEIGHT * gravity);

    bool isJumping;
    JumpType curJumpType, lastJumpType;
    float verticalSpeed;
    bool _isOnRamp;
    float _cheersAgain;

    public bool IsJumping => isJumping;

    void DoJump()
    {
        if (isFlying)
            return;
        if (isJumping)
        {
            _jumpWantedUntil = Clock.Now + Remembered;
            return;
        }
        LookAhead(AtKnees, CloseJump);
        TakeOff(JumpSpeed);
    }

    void TakeOff(float speed)
    {
        _jumpWantedUntil = 0;
        CancleSlide();
        (lastJumpType, curJumpType) = (curJumpType, JumpType.Up);
        isJumping = true;
        PlayInLane("sound_effect/hop");
        PlayJump(isOnMobile ? FreeSkiingGameData.Jump_OnMobile : gameData.GetRandomJump());
        if (isOnMobile)
            snowmobile?.DoJump();
        verticalSpeed = speed;
    }

    /// <summary>She cheers only now and then: jumps come one after the other.</summary>
    void PlayJump(QWAnimationData? jump)
    {
        var cheers = Clock.Now >= _cheersAgain;
        if (cheers)
            _cheersAgain = Clock.Now + CheerGap;
        m_CurRole.Animation.SetSoundEnable(cheers);
        Play(jump);
        m_CurRole.Animation.SetSoundEnable(true);
    }

    /// <summary>Metres a second for this step.</summary>
    float Fall()
    {
        verticalSpeed -= gravity * Clock.Delta * (isJumping && isSlide ? 2 : 1);
        if (IsGrounded && verticalSpeed < 0)
            Land();
        if (verticalSpeed < 0)
            Sink();
        effectShow?.Invoke(IsGrounded && !isSpeedUp, canChageTrack);
        return verticalSpeed;
    }

    void Land()
    {
        verticalSpeed = 0;
        if (needLand)
        {
            Play(FreeSkiingGameData.Jump_Land);
            needLand = false;
            RemoveFlyState();
        }
        if (!isJumping || (curJumpType, lastJumpType) != (JumpType.Down, JumpType.Down))
            return;
        (curJumpType, lastJumpType) = (JumpType.None, JumpType.Down);
        PlayLanding();
        if (!isOnMobile && !isSlide)
            Play(FreeSkiingGameData.Jump_Land);
        isJumping = false;
    }

    void Sink()
    {
        if (isJumping)
            (lastJumpType, curJumpType) = (curJumpType, JumpType.Down);
        if (needLand && Transform.Position.Y <= 0)
            verticalSpeed = 0;   // she glides over a hole until there is ground for her landing
        else if (Transform.LocalPosition.Y < -holeHeight)
            revive();
    }

    /// <summary>A ramp lifts her; where it ends she flies on.</summary>
    void FeelSlope(Vector3 before)
    {
        if (isFlying || isJumping)
            _isOnRamp = false;
        else if (roleControl.Grounded)
            _isOnRamp = (Transform.Position.Y - before.Y) / Clock.Delta > SteepSlope;
        else if (_isOnRamp)
        {
            _isOnRamp = false;
            TakeOff(RampSpeed);
        }
    }

    /// <summary>While she comes down from a flight nothing holds her up, so the ground is looked for from above.</summary>
    bool CheckGround()
    {
        if (roleControl.Grounded)
            return true;
        var place = Transform.Position;
        return place.Y < DistanceGroundMin + GroundFelt
            && Physics.Ray(new(place + Vector3.UnitY, -Vector3.UnitY), out var hit, 1 + DistanceGroundMin + GroundFelt) && !hit.Collider.IsTrigger;
    }
}
