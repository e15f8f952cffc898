/*
 * Reads strokes and turns them into lane changes, jumps and ducks. UpdateControls passes a stroke
 * to ProcessSwipeGesture, which checks control and lesson before anything moves. A lane change
 * sets curRaceTrack at once, while a routine lets playerX follow and a tween swings her skis. A
 * duck is a routine too, and each can be broken off halfway, so their handles are kept in fields.
 */
using SnowTown.Kit.Sounds;
using static SnowTown.FreeSki.TouchController;

namespace SnowTown.FreeSki;

// Strokes: another lane, a jump, a duck.
public sealed partial class CharacterMoveControl
{
    const float changeTrackTime = 0.5f, flyChangeTrackTime = 0.4f;
    const float slideTime = 0.9f;
    const float Turned = 26, TurnedOnMobile = 15;   // degrees into the new lane
    const float TurnIn = 0.4f;                      // of the time of a lane change
    const float Remembered = 0.2f;                  // seconds that an early stroke waits for the ground

    /// <summary>
    /// The lane she is in or already heading for, from -1 to 1; playerX is where she really is, in
    /// metres.
    /// </summary>
    RaceTrack curRaceTrack;
    float playerX;

    /// <summary>No lane change is under way.</summary>
    bool canChageTrack = true;

    /// <summary>Where the last one led: -1 left, 1 right.</summary>
    public int TurnedTo { get; private set; }
    bool isSlide;
    Tween moveAnim;
    Routine? moveCoroutine, slideCoroutine;
    GuideType curGuideType;
    float _jumpWantedUntil;

    /// <summary>The lesson that waits for its stroke.</summary>
    public void SetGuideType(GuideType type) => curGuideType = type;

    void UpdateControls()
    {
        var direction = touchControl.GetSwipeDirection();
        // A new stroke goes before a remembered jump. The remembered one skips
        // ProcessSwipeGesture, so CanControl has to be asked here.
        if (direction != SwipeDirection.Null)
            ProcessSwipeGesture(direction);
        else if (Clock.Now < _jumpWantedUntil && !isJumping && CanControl)
            DoJump();
    }

    void ProcessSwipeGesture(SwipeDirection direction)
    {
        // The lesson is asked last because passing it tells OnDoGuideControl; a stroke that is
        // refused anyway must not count as learnt.
        if (controlType != ControlType.Swip || !CanControl || !PassesLesson(direction))
            return;
        var duration = isFlying ? flyChangeTrackTime : changeTrackTime;
        switch (direction)
        {
            case SwipeDirection.Down:
                DoSlide();
                break;
            case SwipeDirection.Up:
                DoJump();
                break;
            case SwipeDirection.Right:
                DoChangeTrack(1, duration);
                break;
            case SwipeDirection.Left:
                DoChangeTrack(-1, duration);
                break;
        }
    }

    /// <summary>As long as she learns, only the stroke counts that the lesson asks for.</summary>
    bool PassesLesson(SwipeDirection direction)
    {
        if (gameData.thisTimeGuideOver)
            return true;
        // Any other lesson wants Null, which UpdateControls doesn't pass on, so no stroke gets
        // through until the lesson changes.
        var wanted = curGuideType switch
        {
            GuideType.Left => SwipeDirection.Left,
            GuideType.Right => SwipeDirection.Right,
            GuideType.Jump => SwipeDirection.Up,
            GuideType.Slide => SwipeDirection.Down,
            _ => SwipeDirection.Null,
        };
        if (direction != wanted)
            return false;
        OnDoGuideControl?.Invoke(curGuideType);
        return true;
    }

    // ---- ducking ----

    void DoSlide()
    {
        if (isFlying || isSlide)
            return;
        // Ducking in the air ends the climb: a speed of 5 becomes 0, one of -3 stays.
        if (isJumping)
            verticalSpeed = MathF.Min(verticalSpeed, 0);
        LookAhead(AtHead, CloseDuck);
        PlayInLane("sound_effect/CartoonSlide");
        isSlide = true;
        slideCoroutine = Run(Slide());
    }

    IEnumerator Slide()
    {
        // Drawn once, so that the start and the end belong to the same slide.
        var slideAnims = gameData.GetRandomSlide();
        Take(Figure.Ducked);
        Play(isOnMobile ? FreeSkiingGameData.Car_Slide : slideAnims.startAnimtion);
        snowmobile?.PlaySide();
        yield return Wait.Seconds(slideTime);
        // Asked again, as the snowmobile's time may have run out during the duck.
        if (!isOnMobile)
            Play(slideAnims.endAnimtion);
        isSlide = false;
        ResetCollider();
    }

    /// <summary>
    /// Leaves out the end animation; who wants one plays it afterwards, as DoChangeTrack does.
    /// Without a duck it only resets the collider.
    /// </summary>
    void CancleSlide()
    {
        slideCoroutine?.Stop();
        isSlide = false;
        ResetCollider();
    }

    // ---- another lane ----

    void DoChangeTrack(int dir, float duration)
    {
        // From the right lane, 1 + 1 = 2 is refused, and nothing has changed yet.
        if (Math.Abs((int)curRaceTrack + dir) > 1)
            return;
        // Two glides at once would both write playerX and pull her to different lanes.
        moveCoroutine?.Stop();
        LookAhead(AtKnees, CloseTurn);
        LumoAudio.PlaySound(dir < 0 ? "sound_effect/changTrack" : "sound_effect/changTrack_right");
        if (isSlide)
        {
            CancleSlide();
            Play(FreeSkiingGameData.Slide_end);
        }
        if (isFlying || !isJumping && !isSpeedUp)
            PlayTurn(dir);
        // Changed before the glide, which takes its goal from here. A second stroke on the way
        // counts from the new lane: two quick ones to the right lead from -1 to 1.
        curRaceTrack += dir;
        TurnedTo = dir;
        GlideToLane(duration);
        if (!isFlying)
            TurnInto(dir, duration);
    }

    void GlideToLane(float duration)
    {
        canChageTrack = false;
        // Starts where she is, not in the middle of a lane, so a stroke during a glide causes no
        // jump. From 0 to 3, half of the time brings her to 2.25, as OutQuad is fast at first.
        var (from, to) = (playerX, GetTrackX(curRaceTrack));
        moveCoroutine = Run(ShortTween.Play(duration, t =>
        {
            playerX = from + (to - from) * Ease.OutQuad.At(t);
            canChageTrack = t >= 1;
        }));
    }

    void PlayTurn(int dir)
    {
        if (isOnMobile)
        {
            Play(dir < 0 ? FreeSkiingGameData.Car_Left : FreeSkiingGameData.Car_Right);
            snowmobile?.PlayChangeDir(dir);
        }
        else if (isFlying)
        {
            Play(dir < 0 ? FreeSkiingGameData.Fly_Left : FreeSkiingGameData.Fly_Right);
            rocket?.Play(dir < 0 ? "freeski_fly_left" : "freeski_fly_right");
        }
        else
            Play(dir < 0 ? FreeSkiingGameData.SlipLeft : FreeSkiingGameData.SlipRight);
    }

    /// <summary>The skis point into the new lane at once and swing back on the way.</summary>
    void TurnInto(int dir, float duration)
    {
        // To the left the angle is negative. Of 0.5 seconds, 0.2 turn her in and 0.3 back. The
        // second tween replaces the first in moveAnim, so StandStraight can cancel whichever is
        // running.
        var yaw = (isOnMobile ? TurnedOnMobile : Turned) * dir;
        moveAnim = Tween.Turn(Object, new(0, yaw, 0), duration * TurnIn).With(Ease.OutQuad)
            .Then(() => moveAnim = Tween.Turn(Object, Vector3.Zero, duration * (1 - TurnIn)).With(Ease.InOutSine));
    }

    void StandStraight()
    {
        // Cancelled first, or the tween would go on turning her after the angle is set to 0.
        moveAnim.Cancel();
        Transform.LocalAngles = Transform.LocalAngles with { Y = 0 };
    }
}
