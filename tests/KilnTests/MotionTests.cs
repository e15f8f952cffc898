/*
 * Checks everything that runs over time: eases, tweens, animation clips, waits and state machines.
 * The tests start a motion, advance the engine by a counted number of frames at 60 to the second,
 * and compare what was reached and which callbacks were heard. Frame counts therefore follow from
 * the lengths in seconds, usually with some frames to spare.
 */
using System.Collections;

public sealed class MotionTests : EngineTest
{
    sealed class Plain : SceneComponent;

    static SceneObject Thing() => new("Thing");

    [Fact]
    public void EveryEaseStartsAtNothingAndEndsWhole()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            Assert.Equal(0, ease.At(0.0001f), 0.02f);
            Assert.Equal(1, ease.At(0.9999f), 0.02f);
            for (var x = 0.01f; x < 1; x += 0.01f)
                Assert.InRange(ease.At(x) - ease.At(x - 0.01f), -0.2f, 0.2f);   // no jump on the way
        }
    }

    [Theory]
    [InlineData(0.1f)]
    [InlineData(0.5f)]
    [InlineData(0.7f)]
    [InlineData(2.9f)]
    public void TweenClipAndWaitOfOneLengthEndInTheSameFrame(float seconds)
    {
        var thing = Thing();
        var ended = new List<(string, int)>();
        // Lets the clock run on first, so that the three don't start at its very beginning.
        Steps(7);
        Tween.Value(thing, 0, 1, seconds, _ => { }).Then(() => ended.Add(("tween", Clock.Frame)));
        var player = thing.Add<ClipPlayer>(p => p.Default = new AnimationClip("clip", seconds).At(seconds, "end"));
        player.Event += _ => ended.Add(("clip", Clock.Frame));
        player.Play();
        thing.Add<Plain>().Run(WaitFor(seconds, () => ended.Add(("wait", Clock.Frame))));
        // The cast drops fractions of a frame and the three extra frames make up for that: 0.5 s
        // gives 30 + 3.
        Steps((int)(seconds * 60) + 3);
        // Within their common frame the order is fixed as well: tweens, then clips, then waits.
        Assert.Equal(["tween", "clip", "wait"], ended.Select(e => e.Item1));
        Assert.Single(ended.Select(e => e.Item2).Distinct());
    }

    static IEnumerator WaitFor(float seconds, Action then)
    {
        yield return Wait.Seconds(seconds);
        then();
    }

    [Fact]
    public void TheYoungerTweenWinsAndBothReportTheirEnd()
    {
        var thing = Thing();
        var ends = 0;
        Tween.Move(thing, new(10, 10, 0), 1).Then(() => ends++);
        Steps(10);
        // Takes over X alone for 12 frames. The older tween runs on for about 38 more and must
        // neither pull X back to 10 nor lose its hold on Y or its own end.
        Tween.MoveAxis(thing, Axis.X, -3, 0.2f).Then(() => ends++);
        Steps(60);
        Assert.Equal(new Vector3(-3, 10, 0), thing.Transform.LocalPosition);
        Assert.Equal(2, ends);
    }

    [Fact]
    public void CancelledOrDestroyedNeverReportsAnEnd()
    {
        Thing().Destroy();
        var (a, b) = (Thing(), Thing());
        Tween.Move(a, Vector3.One, 0.1f).Then(() => Assert.Fail("cancelled")).Cancel();
        Tween.Move(b, Vector3.One, 0.1f).Then(() => Assert.Fail("destroyed"));
        b.Destroy();
        // The tweens last 6 frames, so a late report would have had time to come. The error log
        // shows that the destroyed target didn't cause trouble either.
        Steps(20);
        Assert.Empty(Errors);
    }

    [Fact]
    public void ThereAndBackEndsWhereItBegan()
    {
        var thing = Thing();
        Tween.Scale(thing, new(2), 0.25f).Repeat(2, backAndForth: true);
        // One pass takes 15 frames, so this is about the turning point, hence the wide tolerance.
        // The next 20 outlast the way back, and the start value must be met exactly.
        Steps(15);
        Assert.Equal(2, thing.Transform.LocalScale.X, 0.2f);
        Steps(20);
        Assert.Equal(Vector3.One, thing.Transform.LocalScale);
    }

    [Theory]
    [InlineData(Wrap.Once, 1, 1)]
    [InlineData(Wrap.Loop, 1, 10)]
    [InlineData(Wrap.BackAndForth, 1, 10)]
    [InlineData(Wrap.Loop, 7.3f, 73)]
    [InlineData(Wrap.Loop, -1, 10)]
    public void EveryEventComesOnceAPass(Wrap wrap, float speed, int passes)
    {
        // 300 frames are 5 s, or 10 passes of 0.5 s. At speed 7.3 they are 36.5 s, or 73 passes,
        // and each frame covers about 0.12 s, so events have to be found in the stretch passed
        // over, not at the moment of the frame. Speed -1 meets them backwards.
        var clip = new AnimationClip("clip", 0.5f) { Wrap = wrap }.At(0.01f, "early").At(0.26f, "middle").At(0.49f, "late");
        var heard = new List<string>();
        var player = Thing().Add<ClipPlayer>(p => (p.Default, p.Speed) = (clip, speed));
        player.Event += heard.Add;
        player.Play();
        Steps(300);
        Assert.Equal(passes, heard.Count(call => call == "middle"));
        Assert.Equal(passes, heard.Count(call => call == "early"));
        Assert.Equal(passes, heard.Count(call => call == "late"));
    }

    [Fact]
    public void AStateMachineFollowsItsGraphAndLeavesEachStateOnce()
    {
        var graph = new StateGraph()
            .State("Base.ride", "ride")
            .State("Base.jump", "jump", next: "land")
            .State("Base.land", "land", next: "ride")
            .Transition("ride", "jump", when: new Condition("jump", Compare.Equal, 1));
        graph.Clips["ride"] = new AnimationClip("ride", 1) { Wrap = Wrap.Loop };
        graph.Clips["jump"] = new AnimationClip("jump", 0.5f);
        graph.Clips["land"] = new AnimationClip("land", 0.25f);
        var machine = Thing().Add<StateMachine>(m => m.Graph = graph);
        var left = new List<int>();
        machine.Left += (_, state) => left.Add(state);
        machine.Fire("jump");
        Steps(2);
        Assert.True(machine.IsIn("Base.jump"));
        // Jump and land last 0.75 s together, 45 frames, so the machine is back in its looping
        // ride by then.
        Steps(100);
        Assert.True(machine.IsIn("ride"));
        Assert.Equal([StateMachine.Hash("Base.ride"), StateMachine.Hash("Base.jump"), StateMachine.Hash("Base.land")], left);
        // Setting the graph again must not report the current state as left.
        machine.Graph = graph;
        Assert.Equal(3, left.Count);
    }
}
