/*
 * Checks small components on bare scene objects, without a Player or a scene of the game. The
 * constructor starts the engine in scripted mode and Dispose stops it; in between time passes only
 * through Steps, so each test decides how many frames lie between a change and its check.
 */
using SnowTown.Characters.Posing;
using SnowTown.SkiJump.Cameras;
using SnowTown.Start;

namespace GameTests.Shell;

public sealed class BystanderTests : IDisposable
{
    public BystanderTests() => Engine.Start(Opening.Settings with { IsScripted = true });

    public void Dispose() => Engine.Stop();

    static void Steps(int count)
    {
        for (var i = 0; i < count; i++)
            Engine.Step();
    }

    [Fact]
    public void WhoFollowsJumpsToANewTargetAndThenGoesWithIt()
    {
        var (first, second) = (new SceneObject("First").Transform, new SceneObject("Second").Transform);
        second.Position = new(50, 0, 0);
        var stays = new SceneObject("Stays").Add<ObjectOffsetLook>(look => look.Target = first);
        var follows = new SceneObject("Follows").Add<ObjectFollow>(follow => follow.Target = first);
        Steps(1);
        Assert.Equal(first.Position + follows.Offset, follows.Transform.Position);

        // With an offset of (0, 3, -5) the goal is now z = 10 - 5 = 5. ObjectOffsetLook keeps its
        // place, while ObjectFollow is still short of 4.9 after six frames and arrives later.
        first.Position = new(0, 0, 10);
        Steps(6);
        Assert.Equal(new Vector3(0, 3, -5), stays.Transform.Position);
        Assert.InRange(follows.Transform.Position.Z, 0, 4.9f);   // on the way
        Steps(120);
        Assert.Equal(5, follows.Transform.Position.Z, 0.01f);

        // A new target is reached in a single frame, unlike the slow way after a moved one.
        follows.Target = second;
        Steps(1);
        Assert.Equal(second.Position + follows.Offset, follows.Transform.Position);
    }

    [Fact]
    public void SheIdlesTwoToFourTimesBetweenPosesAndShowsAllOfThem()
    {
        const string idle = "Base Layer.idle", pose = "Base Layer.pose";
        // Each state falls back to idle when its clip of 0.1 seconds ends; pose can be entered
        // from any state once the parameter pose is 1.
        var graph = new StateGraph().State(idle, "clip", next: idle).State(pose, "clip", next: idle)
            .Transition(null, pose, when: new Condition("pose", Compare.Equal, 1));
        graph.Clips["clip"] = new AnimationClip("clip", 0.1f);
        var (idles, between, poses) = (0, new List<int>(), new List<int>());
        var machine = new SceneObject("Girl").Add<StateMachine>(m => m.Graph = graph);
        machine.Entered += (who, state) =>
        {
            if (state == StateMachine.Hash(idle))
                idles++;
            else
            {
                between.Add(idles - 1);   // the last one gives way at once
                poses.Add(who.GetInt("style"));
                idles = 0;
            }
        };
        machine.Object.Add<AnimatorIdlePoseSwitcher>();
        Steps(600);
        // The first count is left out, as it includes the start.
        Assert.All(between.Skip(1), count => Assert.InRange(count, 2, 4));
        // Sorted, because the order of the poses is free; the first three must not repeat one.
        Assert.Equal([0, 1, 2], poses.Take(3).Order());
    }
}
