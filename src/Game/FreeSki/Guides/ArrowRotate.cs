/*
 * Repeats a turn and a fade every timeDuration seconds. OnFrame starts each round when Clock.Now
 * passes timeCount, and Place sets the arrow back first. OnEnabled resets the counters, so showing
 * the object again replays it.
 */
namespace SnowTown.FreeSki.Guides;

/// <summary>An arrow that turns and fades in, a few times, and is gone.</summary>
public sealed class ArrowRotate : SceneComponent
{
    public Vector3 fromAngel, toAngel;
    public Picture targetImage = null!;

    /// <summary>It counts every other time; 0: for ever.</summary>
    public int moveNum = 3;

    /// <summary>Seconds.</summary>
    public float timeDuration = 1;

    /// <summary>Begins anew whenever it is shown.</summary>
    public bool resetOnEnable = true;
    public bool stopAfterADuration, changePos = true;

    float timeCount;
    int curMoveNum;

    bool IsOver => moveNum > 0 && curMoveNum >= moveNum;

    protected override void OnEnabled()
    {
        // Without the reset the old count stays, and an arrow that is done doesn't turn again.
        if (!resetOnEnable)
            return;
        (curMoveNum, timeCount, stopAfterADuration, changePos) = (0, 0, false, true);
        Place();
    }

    protected override void OnFrame()
    {
        if (IsOver || Clock.Now <= timeCount)
            return;
        timeCount = Clock.Now + timeDuration;
        Place();
        Tween.Turn(Object, toAngel, timeDuration);
        Tween.Fade(targetImage.Object, 1, timeDuration).Then(StopEffect);
        // With moveNum 3, rounds 1, 3 and 5 count. The fifth reaches the limit as it begins and
        // hides the arrow at once, so four turns are seen.
        if (changePos)
            curMoveNum++;
        changePos = !changePos;
        if (IsOver)
            Object.ActiveSelf = false;
    }

    void Place()
    {
        Transform.LocalAngles = fromAngel;
        targetImage.Color = targetImage.Color.WithAlpha(0);
    }

    public void StopEffect()
    {
        if (stopAfterADuration)
            Object.ActiveSelf = false;
    }
}
