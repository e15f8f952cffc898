namespace SnowTown.FreeSki.Runner;

/// <summary>Which of the three lanes she is on, and how she gets to another.</summary>
sealed class Lanes(CharacterMoveControl runner)
{
    const float ToFreeLane = 0.6f;   // seconds
    const float TurnIn = 0.4f;       // of the time of a lane change

    RaceTrack curRaceTrack;
    Routine? moveCoroutine;
    Tween moveAnim;

    /// <summary>Metres from the middle of the course.</summary>
    public float playerX { get; private set; }

    /// <summary>No lane change is under way.</summary>
    public bool canChageTrack => moveCoroutine is not { Running: true };

    /// <summary>Where the last one led: -1 left, 1 right.</summary>
    public int TurnedTo { get; private set; }

    public bool HasLane(int dir) => Math.Abs((int)curRaceTrack + dir) <= 1;

    public void Change(int dir, float duration)
    {
        TurnedTo = dir;
        GlideToLane(curRaceTrack + dir, duration);
    }

    /// <summary>Who isn't seen is there at once.</summary>
    public void BeginOn(RaceTrack lane, bool isSeen)
    {
        moveCoroutine?.Stop();
        if (isSeen && playerX != CharacterMoveControl.GetTrackX(lane))
            GlideToLane(lane, ToFreeLane);
        else
            (curRaceTrack, playerX) = (lane, CharacterMoveControl.GetTrackX(lane));
    }

    void GlideToLane(RaceTrack lane, float duration)
    {
        moveCoroutine?.Stop();
        curRaceTrack = lane;
        var (from, to) = (playerX, CharacterMoveControl.GetTrackX(lane));
        moveCoroutine = runner.Run(ShortTween.Play(duration, t => playerX = from + (to - from) * Ease.OutQuad.At(t)));
    }

    /// <summary>The skis point into the new lane at once and swing back on the way.</summary>
    public void TurnInto(float yaw, float duration) =>
        moveAnim = Tween.Turn(runner.Object, new(0, yaw, 0), duration * TurnIn).With(Ease.OutQuad)
            .Then(() => moveAnim = Tween.Turn(runner.Object, Vector3.Zero, duration * (1 - TurnIn)).With(Ease.InOutSine));

    public void StandStraight()
    {
        moveAnim.Cancel();
        runner.Transform.LocalAngles = runner.Transform.LocalAngles with { Y = 0 };
    }
}
