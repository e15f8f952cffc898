/*
 * Checks when routines go on, end, stop or fail. Say and Tell build small routines that write to
 * the shared list _said, whose order shows what ran and when. Run carries a routine to its first
 * wait at once; after that each engine step takes it further.
 */
using System.Collections;

public class RoutineTests : EngineTest
{
    sealed class Stage : SceneComponent;

    readonly Stage _stage = new SceneObject("stage").Add<Stage>();
    readonly List<string> _said = [];

    IEnumerator Say(string text, object? wait = null)
    {
        yield return wait;
        _said.Add(text);
    }

    /// <summary>
    /// Strings are noted without a pause; anything else is yielded, so null waits for one frame and
    /// a wait or another routine until it is done.
    /// </summary>
    IEnumerator Tell(params object?[] steps)
    {
        foreach (var step in steps)
            if (step is string text)
                _said.Add(text);
            else
                yield return step;
    }

    [Fact]
    public void TimesAreExactAfterHours()
    {
        Clock.Skip(7200);
        _stage.Run(Tell(Wait.Seconds(0.5f), "now"));
        // Half a second is 30 steps of 1/60 s. After 7200 s a float moves in steps of about 0.0005
        // s, enough to shift the end by a frame.
        Steps(29);
        Assert.Empty(_said);
        Engine.Step();
        Assert.Equal(["now"], _said);
    }

    [Fact]
    public void StoppedTimeHoldsGameSecondsOnly()
    {
        Clock.Scale = 0;
        _stage.Run(Tell(Wait.Seconds(0.1f), "game"));
        _stage.Run(Tell(Wait.RealSeconds(0.1f), "real"));
        Steps(10);
        Assert.Equal(["real"], _said);
    }

    [Fact]
    public void WhoWaitsForARoutineGoesOnInTheFrameInWhichItEnds()
    {
        Routine? other = null;
        _stage.Run(Say("follower", Wait.Until(() => false)));
        // The leading null delays the first question to Follow until `other` is assigned. This
        // routine was started earlier than the one it waits for, yet must go on in the same frame.
        _stage.Run(Tell(null, new Follow(() => other!), "after"));
        other = _stage.Run(Tell(null, null, null, "other"));
        Steps(2);
        Assert.Empty(_said);
        Engine.Step();
        Assert.Equal(["other", "after"], _said);
    }

    sealed class Follow(Func<IWait> what) : IWait
    {
        public bool Done => what().Done;
    }

    [Fact]
    public void NestedStepsBelongToTheRoutine()
    {
        var routine = _stage.Run(Tell("a", Tell("b", null, "c"), "d"));
        Assert.Equal(["a", "b"], _said);
        Engine.Step();
        Assert.Equal(["a", "b", "c", "d"], _said);
        Assert.True(routine.Done);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AStoppedRoutineCleansUpAndNeverCountsAsDone(bool byHiding)
    {
        var first = _stage.Run(Careful());
        // The waiter sits on another object, so hiding the stage doesn't stop it. It keeps running
        // because a stopped routine never becomes done.
        var waiter = new SceneObject().Add<Stage>().Run(Tell(first, "told"));
        if (byHiding)
            _stage.Object.ActiveSelf = false;
        else
            first.Stop();
        Steps(3);
        Assert.Equal(["cleaned"], _said);
        Assert.False(first.Done);
        Assert.True(waiter.Running);
    }

    IEnumerator Careful()
    {
        try
        {
            yield return null;
            _said.Add("never");
        }
        finally
        {
            _said.Add("cleaned");
        }
    }

    [Fact]
    public void AFaultEndsOneRoutineAndCountsAsItsEnd()
    {
        var faulty = _stage.Run(Say("never", Wait.Until(() => throw new InvalidOperationException("broken"))));
        _stage.Run(Tell(faulty, "went on"));
        Engine.Step();
        Assert.Equal(["went on"], _said);
        // The error names the object on which the routine ran.
        Assert.Contains("stage", Assert.Single(Errors));
    }
}
