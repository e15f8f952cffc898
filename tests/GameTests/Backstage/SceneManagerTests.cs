/*
 * Checks how scenes are switched, started, preloaded and shown beside each other in a running
 * game. The constructor registers three small scenes, sets up a SceneManager that outlives scene
 * changes, writes its events into _heard as short sentences and ends in scene Two. The tests ask
 * for a switch, let the game run for a while and compare the current scene, the pending load and
 * what was heard. The waits are fitted to the durations set beside them, so the two must be
 * changed together. Dispose fails a test whose journal still holds errors, so a provoked error has
 * to be taken out with Expect.
 */
using System.Collections;
using SnowTown.Backstage.SceneService;
using SnowTown.Backstage.SceneService.Loading;
using SnowTown.Backstage.SceneService.Transitions;
using SnowTown.Foundation.Tasks;
using SnowTown.Kernel.Contexts;
using SnowTown.Playing;
using SnowTown.Start.Application;

namespace GameTests.Backstage;

public sealed class SceneManagerTests : IDisposable
{
    /// <summary>Takes its time to say goodbye.</summary>
    sealed class SlowExit : SceneExit
    {
        public float seconds;
        public override void OnActivate() => Run(End());

        /// <summary>
        /// The exit counts as finished only once _done is set, so the scene is held back for the
        /// given seconds.
        /// </summary>
        IEnumerator End()
        {
            yield return Wait.Seconds(seconds);
            _done = true;
        }
    }

    /// <summary>
    /// Stays unfinished until the test opens it, which lets a test hold back the start of a scene
    /// for as long as it likes.
    /// </summary>
    sealed class Door : SceneEntry
    {
        public void Open() => _done = true;
    }

    /// <summary>
    /// Field initializers run before the constructor's body, so the game is already running when
    /// scenes and manager are added to it.
    /// </summary>
    readonly Player _game = Player.Start(new() { Scene = "Workbench" });
    readonly List<string> _heard = [];
    readonly SceneManager _manager;

    public SceneManagerTests()
    {
        foreach (var scene in new[] { "One", "Two", "Three" })
            Scenes.Add(scene, () => Build(scene));
        // Persistent, because the manager and the handlers below must survive the very scene
        // changes they report. "First" is mapped twice and the later entry counts, so asking for
        // First leads to One.
        _manager = new SceneObject("Manager") { Persistent = true }.Add<SceneManager>(manager =>
            manager.sceneMapping = [new("First", "Two"), new("First", "One")]);
        _manager.SceneRequested += scene => _heard.Add($"asked for {scene}");
        _manager.TransitionOutStarted += scene => _heard.Add($"{scene} goes");
        _manager.TransitionOutEnded += scene => _heard.Add($"{scene} gone");
        _manager.TransitionInStarted += scene => _heard.Add($"{scene} comes");
        _manager.SceneLoaded += scene => _heard.Add($"{scene} loaded");
        _manager.TransitionInEnded += scene => _heard.Add($"{scene} there");
        // Loaded directly and not through the manager, so _heard is still empty when a test
        // begins.
        Scenes.Load("Two");
        _game.Wait(0.1f);
    }

    public void Dispose()
    {
        _game.Dispose();
        Assert.Empty(_game.Journal.Errors);
    }

    static void Build(string name)
    {
        new SceneObject("Main Camera") { Tag = "MainCamera" }.Add<Camera>();
        new SceneObject("Controller").Add<SceneController>(controller => controller.sceneName = name);
    }

    static SceneController Controller => SceneObject.FindFirst<SceneController>()!;

    [Theory]
    [InlineData(typeof(SceneFadeOutIn))]
    [InlineData(typeof(SceneCrossfade))]
    [InlineData(typeof(ShaderSceneTransition))]
    public void ASwitchTellsItsStagesAndLeavesNothingBehind(Type transition)
    {
        // The same durations go to all three kinds of transition, 0.5 seconds out and 1 second in;
        // only the shader one needs a material as well.
        _manager.defaultSceneTransition = new(root =>
        {
            var added = (SceneTransition)root.Add(transition);
            (added.transitionOutMinimalDuration, added.transitionInMinimalDuration) = (0.5f, 1);
            (added as ShaderSceneTransition)?.material = new(Shader.Find("Flurry")!);
        })
        { Name = "Cover" };
        // Counted when the transition is configured but not yet running, so a cover left behind
        // afterwards would raise the number.
        var things = Count();

        _manager.SwitchScene("First");
        // 0.3 seconds lie within the way out, so Two is still current and One is pending. At 0.8
        // seconds One has come and its way in is running; at 2 seconds both phases, 1.5 seconds
        // together, are over.
        _game.Wait(0.3f);
        Assert.Equal(("Two", "One"), (Scenes.Current, _manager.PendingLoad));
        _game.Wait(0.5f);
        Assert.Equal(("One", null), (Scenes.Current, _manager.PendingLoad));
        Assert.InRange(SceneObject.FindFirst<SceneTransition>()!.Progress, 0.5f, 0.95f);
        _game.Wait(1.2f);
        Assert.Equal(["asked for One", "Two goes", "Two gone", "One comes", "One loaded", "One there"], _heard);
        Assert.Equal(things, Count());

        static int Count() => SceneObject.FindAll<SceneComponent>().Count;
    }

    [Fact]
    public void SwitchesWaitForEachOther()
    {
        // Half a second of goodbye keeps the first switch busy while the other requests come in.
        Controller.AddExit(new SceneObject("Exit").Add<SlowExit>(exit => exit.seconds = 0.5f));
        _manager.SwitchScene("One");
        _manager.SwitchScene("Three");
        _manager.SwitchScene("Three");   // is under way
        _game.Wait(0.3f);
        // Two is already leaving by now, so another exit is refused.
        Assert.False(Controller.AddExit(new SceneObject("Exit").Add<SlowExit>()));
        Assert.Equal("Two", Scenes.Current);
        _game.Wait(1);
        Assert.Equal(("Three", null), (Scenes.Current, _manager.PendingLoad));
        // Distinct and Order limit this to which scenes were loaded; how often and in which order
        // is left open.
        Assert.Equal(["One loaded", "Three loaded"], _heard.Where(text => text.EndsWith("loaded")).Distinct().Order());
    }

    [Fact]
    public void WhoNeverSaysGoodbyeIsLeftAnyway()
    {
        // The timeout has to be far shorter than the exit's 100 seconds and shorter than the wait
        // of 1 second, so only the timeout can explain the switch.
        _manager.sceneUnloadTimeout = 0.5f;
        Controller.AddExit(new SceneObject("Exit").Add<SlowExit>(exit => exit.seconds = 100));
        _manager.SwitchScene("One");
        _game.Wait(1);
        Assert.Equal("One", Scenes.Current);
    }

    [Fact]
    public void NobodyLeavesForASceneThatIsNotThere()
    {
        _manager.SwitchScene("Nowhere");
        _manager.SwitchScene("Nowhere");
        _game.Wait(0.5f);
        _game.Expect("error Nowhere");
        // A failed request must leave no trace: Two stays, nothing is pending, and its controller
        // hasn't been made ready to unload.
        Assert.Equal(("Two", null, false), (Scenes.Current, _manager.PendingLoad, Controller.ReadyToUnload));
        Assert.DoesNotContain("Nowhere loaded", _heard);
    }

    [Fact]
    public void ABrokenPreloadActionDoesNotBlockTheNextSwitch()
    {
        // A lambda that only throws fits several delegate types, so the cast settles that it is an
        // Action.
        _manager.SwitchScene("One", [EnumerableAction.Create((Action)(() => throw new InvalidOperationException("broken")))]);
        _game.Wait(0.5f);
        _game.Expect("error broken");
        Assert.Null(_manager.PendingLoad);
        _manager.SwitchScene("Three");
        _game.Wait(0.5f);
        Assert.Equal("Three", Scenes.Current);
    }

    [Fact]
    public void ASceneStartsWhenItsEntriesAreDone()
    {
        var started = 0;
        var root = new SceneObject("Late");
        var door = root.Child("Door").Add<Door>();
        root.Add<AssetPreloader>(loader =>
            loader.resourceNames = ["icons/star", "GameLocalization", "Sounds/general_button", "brush/brush", "Props/Cup"]);
        var controller = root.Add<SceneController>();
        // Subscribed before the game runs on, so a start that came too early would be counted and
        // break the 0 below.
        controller.SceneStarted += () => started++;
        _game.Wait(0.5f);
        Assert.Equal((false, 0), (controller.ReadyToRun, started));
        // The preloader has had half a second, yet nothing is handed out while the door keeps the
        // scene from being ready.
        Assert.Null(controller.GetResource<Sprite>("icons/star"));
        door.Open();
        _game.Wait(0.1f);
        Assert.Equal((true, 1), (controller.ReadyToRun, started));
        Assert.NotNull(controller.GetResource<Sprite>("icons/star"));
        // A resource is found by name and type together: icons/star was loaded as a sprite and
        // isn't found as a texture.
        Assert.Null(controller.GetResource<Texture>("icons/star"));
        Assert.NotNull(controller.GetResource<TextFile>("GameLocalization"));
        Assert.NotNull(controller.GetResource<AudioClip>("Sounds/general_button"));
        Assert.NotNull(controller.GetResource<Texture>("brush/brush"));
        Assert.NotNull(controller.GetResource<ObjectTemplate>("Props/Cup"));
        Assert.Same(controller, SceneController.Current);
        root.Destroy();
        _game.Step();
        // Current isn't null even after its controller is destroyed; it then answers with a
        // placeholder name.
        Assert.Equal("<Unknown>", SceneController.Current!.SceneName);
    }

    [Fact]
    public void WhoStartsALoaderLateHearsOfItsEnd()
    {
        var application = GameApplication.Instance!;
        var loaders = new[] { "icons/star", "icons/heart" }.Select(application.AssetManager.LoadResource<Sprite>).ToList();
        _game.Wait(0.1f);
        // Begins with a value other than the expected one, so Done can only come from the
        // callback.
        var ending = TaskEnding.Timeout;
        application.TaskFactory.Serialize(loaders).Start(end => ending = end, -1);
        _game.Wait(0.1f);
        Assert.Equal(TaskEnding.Done, ending);
    }

    /// <summary>With the game's own service, which can show a scene beside another.</summary>
    [Fact]
    public void ASmallSceneBringsTheRealOne()
    {
        var opened = new List<string>();
        // Added before the loader exists, so neither of the two scenes opened below can be missed.
        LumoRoot.GetInstance<SceneLoadedSignal>()!.Add(opened.Add);
        var veil = new SceneObject("Snowed in");
        var waiting = new SceneObject("Waiting");
        var loader = new SceneObject("Loader").Add<SceneLoader>(loader =>
        {
            (loader.realScene, loader.minimumTime, loader.deactivateByName) = ("Three", 0.5f, ["Snowed in", "Nobody"]);
            loader.Object.Add<ResourcesLoader>();
        });
        // At 0.3 seconds the minimum time of 0.5 isn't over: progress stands at one half, the veil
        // is hidden and Two has the only controller. At 0.8 seconds Three stands beside it and the
        // veil is back.
        _game.Wait(0.3f);
        Assert.Equal((0.5f, false), (loader.Progress, veil.ActiveSelf));
        Assert.Single(SceneObject.FindAll<SceneController>());
        _game.Wait(0.5f);
        Assert.Equal((1, true), (loader.Progress, veil.ActiveSelf));
        Assert.Equal(2, SceneObject.FindAll<SceneController>().Count);

        // One joins as the third scene, and the object handed over as waiting is destroyed on the
        // way.
        new AdditiveSceneLoaderTask(_manager, "One", 0.9f, null, [waiting], 0.1f).Start(-1);
        _game.Wait(0.5f);
        Assert.Equal((true, null), (waiting.IsDestroyed, _manager.PendingLoad));
        Assert.Equal(3, SceneObject.FindAll<SceneController>().Count);
        Assert.Equal(["Three", "One"], opened);
    }
}
