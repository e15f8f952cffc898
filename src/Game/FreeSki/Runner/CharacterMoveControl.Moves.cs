/*
 * Moves her one step at a time while she runs, and carries out jumps, ducks and lane changes. Move
 * joins the way sideways, up and ahead into a single Body.Move; Fall supplies the vertical part
 * and decides on landing or dropping into a hole. The strokes only change the state of the leap,
 * the duck and the lanes, which the next step then reads.
 */
using SnowTown.Kit.Sounds;

namespace SnowTown.FreeSki.Runner;

// What she does by herself, and what strokes make her do.
public sealed partial class CharacterMoveControl
{
    const float holeHeight = 0.6f;

    void Move()
    {
        _pace.Follow(Ride.Speed);
        var (place, wasFlying) = (Transform.Position, IsFlying);
        // A ride with a height of its own is led there directly: at 5.9 for a height of 6 she goes
        // up 0.1. Fall is then skipped, and landing with it.
        var up = Ride.Height is { } height ? height - place.Y : Fall() * Clock.Delta;
        Body.Move(new(_lanes.playerX - place.X, up, moveSpeed * Clock.Delta));
        // The climb is measured after the move, from the way she really went: 0.1 metres in 0.02
        // seconds are 5 metres a second. Fall may have ended a flight in this step, so both the
        // old and the new state must be without a rocket.
        if (!wasFlying && !IsFlying && _leap.LeavesRamp(Body.IsHeld, (Transform.Position.Y - place.Y) / Clock.Delta))
            TakeOff(Leap.RampSpeed);
    }

    /// <summary>Metres a second for this step.</summary>
    float Fall()
    {
        _leap.Fall(_duck.isSlide);
        if (IsGrounded && _leap.IsSinking)
            Land();
        if (_leap.IsSinking)
            Sink();
        effectShow?.Invoke(IsGrounded && !isSpeedUp, _lanes.canChageTrack);
        return _leap.verticalSpeed;
    }

    void Land()
    {
        var wasFlying = IsFlying;
        // Getting off first makes Ride the skis, so that Ride.Land below is theirs. The end of a
        // flight counts as a landing even if the leap reports none.
        if (wasFlying)
            GetOff();
        if (!_leap.Land() && !wasFlying)
            return;
        Effects.PlayLanding();
        PlayInLane("sound_effect/ski_land");
        if (!_duck.isSlide)
            Ride.Land();
    }

    void Sink()
    {
        _leap.Sink();
        // At -0.7 a skier is lost and revive starts the drop, but a flyer is held from sinking.
        if (IsFlying && Transform.Position.Y <= 0)
            _leap.Rest();   // she glides over a hole until there is ground for her landing
        else if (Transform.LocalPosition.Y < -holeHeight)
            revive();
    }

    void TakeOff(float speed)
    {
        _duck.CancleSlide();
        _leap.TakeOff(speed);
        PlayInLane("sound_effect/hop");
        Ride.Jump();
    }

    // ---- strokes ----

    internal void DoJump()
    {
        if (IsFlying)
            return;
        // In the air the stroke is only noted; JumpIfRemembered brings it back here later.
        if (IsJumping)
        {
            _leap.Remember();
            return;
        }
        _closeCalls.LookAhead(CloseCalls.Jump);
        TakeOff(Leap.JumpSpeed);
    }

    internal void JumpIfRemembered()
    {
        if (_leap.IsWanted && CanControl)
            DoJump();
    }

    internal void DoSlide()
    {
        if (IsFlying || _duck.isSlide)
            return;
        _leap.TurnDown();
        _closeCalls.LookAhead(CloseCalls.Duck);
        PlayInLane("sound_effect/CartoonSlide");
        _duck.Begin();
    }

    internal void DoChangeTrack(int dir)
    {
        if (!_lanes.HasLane(dir))
            return;
        _closeCalls.LookAhead(CloseCalls.Turn);
        LumoAudio.PlaySound(dir < 0 ? "sound_effect/changTrack" : "sound_effect/changTrack_right");
        if (_duck.isSlide)
        {
            _duck.CancleSlide();
            Body.Play(FreeSkiingGameData.Slide_end);
        }
        // && binds first: in flight she turns every time, otherwise only if she neither jumps nor
        // is sped up.
        if (IsFlying || !IsJumping && !isSpeedUp)
            Ride.Turn(dir);
        _lanes.Change(dir, Ride.changeTrackTime);
        if (!IsFlying)
            _lanes.TurnInto(Ride.Turned * dir, Ride.changeTrackTime);
    }
}
