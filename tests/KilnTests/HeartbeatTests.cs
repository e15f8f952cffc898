/*
 * Checks when the engine calls the hooks of components and in which order. Teller writes each hook
 * with its object's name into the test's _heard list; Walker adds a coroutine. Waking, enabling
 * and hiding are heard as soon as the object changes, while start, step, frame, late and the hooks
 * of a destroyed tree come with Engine.Step. So the tests read _heard after a change and the
 * result of Frame after a step.
 */
using System.Collections;

public class HeartbeatTests : EngineTest
{
    readonly List<string> _heard = [];

    /// <summary>Says which hook runs, and makes a child in its first late frame.</summary>
    class Teller : SceneComponent
    {
        /// <summary>
        /// Add puts the test's own list here before OnWake runs; otherwise the first hooks would be
        /// lost.
        /// </summary>
        public List<string> Heard = [];

        protected override void OnWake() => Say("wake");
        protected override void OnEnabled() => Say("enabled");
        protected override void OnStart() => Say("start");
        protected override void OnStep() => Say("step");
        protected override void OnFrame() => Say("frame");
        protected override void OnLateFrame() => Say("late");
        protected override void OnDisabled() => Say("disabled");
        protected override void OnDestroyed() => Say("destroyed");

        void Say(string what) => Heard.Add($"{Object.Name} {what}");
    }

    sealed class Walker : Teller
    {
        protected override void OnStart()
        {
            // The base comes first so that start is heard before the walk, whose first part runs
            // at once inside Run.
            base.OnStart();
            Run(Walk());
        }

        IEnumerator Walk()
        {
            Heard.Add("walk begins");
            // Goes on in the next frame, after the frame hooks and before the late ones.
            yield return null;
            Heard.Add("walk next frame");
            yield return Wait.EndOfFrame;
            Heard.Add("walk end of frame");
        }
    }

    SceneObject Add<T>(string name, Transform? parent = null) where T : Teller, new()
    {
        var made = new SceneObject(name, parent);
        made.Add<T>(teller => teller.Heard = _heard);
        return made;
    }

    string[] Frame()
    {
        // Drops what was heard since the last frame, such as wake and enabled, so the answer holds
        // this step alone.
        _heard.Clear();
        Engine.Step();
        return [.. _heard];
    }

    [Fact]
    public void HooksComeInThePromisedOrder()
    {
        var a = Add<Walker>("a");
        var b = Add<Teller>("b", a.Transform);
        Assert.Equal(["a wake", "a enabled", "b wake", "b enabled"], _heard);

        Assert.Equal(["a start", "walk begins", "b start", "a step", "b step", "a frame", "b frame", "a late", "b late"],
            Frame());
        Assert.Equal(["a step", "b step", "a frame", "b frame", "walk next frame", "a late", "b late", "walk end of frame"],
            Frame());

        // Destroy counts at once for Exists, children included, but the hooks wait for the next
        // step, where the whole tree is disabled before any of it is destroyed.
        a.Destroy();
        Assert.False(b.Exists());
        Assert.Equal(["a disabled", "b disabled", "a destroyed", "b destroyed"], Frame());
        Assert.Empty(Frame());
    }

    [Fact]
    public void StoppedTimeStopsStepsAndNothingElse()
    {
        Add<Teller>("a");
        Frame();
        Clock.Scale = 0;
        Assert.Equal(["a frame", "a late"], Frame());
        Assert.Equal(0, Clock.Delta);
        Assert.Equal(1 / 60f, Clock.RealDelta);
        Clock.Scale = 1;
        Assert.Equal(["a step", "a frame", "a late"], Frame());
        // Two of the three frames ran at scale 1, so game time is 2/60 while real time is 3/60.
        Assert.Equal(2 / 60f, Clock.Now, 0.0001f);
        Assert.Equal(3 / 60f, Clock.RealNow, 0.0001f);
    }

    [Fact]
    public void ABuiltTreeWakesAsAWholeParentsFirst()
    {
        var template = new ObjectTemplate(root =>
        {
            // The child's component is added before the root's, so the order below comes from the
            // tree and not from adding. Both wake before either is enabled.
            Add<Teller>("child", root.Transform);
            root.Add<Teller>(teller => teller.Heard = _heard);
            Assert.Empty(_heard);
        })
        { Name = "root" };
        template.Create();
        Assert.Equal(["root wake", "child wake", "root enabled", "child enabled"], _heard);
    }

    [Fact]
    public void InactiveObjectsWakeWhenTheyAreFirstShown()
    {
        var a = new SceneObject("a") { ActiveSelf = false };
        Add<Teller>("b", a.Transform);
        Frame();
        Assert.Empty(_heard);
        a.ActiveSelf = true;
        Assert.Equal(["b wake", "b enabled"], _heard);
        Assert.Equal(["b start", "b step", "b frame", "b late"], Frame());
        a.ActiveSelf = false;
        Assert.Equal("b disabled", _heard[^1]);
        Assert.Empty(Frame());
    }

    [Fact]
    public void LastHooksStillFindTheirTree()
    {
        var parent = new SceneObject("parent");
        parent.Child("child").Add<LastLook>(look => look.Heard = _heard);
        parent.Add<Thrower>().Enabled = false;
        parent.Destroy();
        // Searches no longer find the destroyed component, yet in its last hook it still reaches
        // itself and its parent's Thrower.
        Assert.Null(SceneObject.FindFirst<LastLook>());
        Engine.Step();
        Assert.Equal(["found LastLook", "found Thrower"], _heard);
    }

    sealed class LastLook : SceneComponent
    {
        public List<string> Heard = [];

        protected override void OnDestroyed()
        {
            Heard.Add($"found {Object.Get<LastLook>()?.GetType().Name}");
            Heard.Add($"found {Object.Get<Thrower>(Search.Above)?.GetType().Name}");
        }
    }

    [Fact]
    public void AFaultyHookIsNamedAndStopsNobodyElse()
    {
        // Added first, so its fault falls before the frame hook of good, which must still run.
        new SceneObject("bad").Add<Thrower>();
        Add<Teller>("good");
        Assert.Equal(["good start", "good step", "good frame", "good late"], Frame()[^4..]);
        Assert.Contains("Thrower on 'bad'", Assert.Single(Errors));
    }

    sealed class Thrower : SceneComponent
    {
        protected override void OnFrame() => throw new InvalidOperationException("broken");
    }
}
