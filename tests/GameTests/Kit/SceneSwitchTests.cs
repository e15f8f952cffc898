/*
 * Checks the way from one scene to the next, also when something fails on it. The constructor
 * registers Hill and Hut, whose managers write each step to the shared list Notes. Go asks for a
 * scene, lets Arrive wait until the switch is over, and checks where the player is. Break brings
 * in one fault before a switch, and the tests then make sure that the game can still be played.
 */
using SnowTown.Kernel.Contexts;
using SnowTown.Kit;
using SnowTown.Playing;

/// <summary>From scene to scene, on two small scenes that note what happens to them.</summary>
public sealed class SceneSwitchTests : IDisposable
{
    /// <summary>
    /// Two existing ids, borrowed for the small scenes.
    /// </summary>
    const LumoSceneID Hill = LumoSceneID.Competition_Test, Hut = LumoSceneID.FreeStyle_Test;

    static readonly List<string> Notes = [];

    readonly Player _game = Player.Start(new() { Scene = "CoverPage" });

    public SceneSwitchTests()
    {
        // The list is static, as the managers are made by the scene builders and don't know the
        // test, so notes of an earlier test have to go.
        Notes.Clear();
        Add<HillManager>(Hill, "Hill", typeof(NotingModule));
        Add<HutManager>(Hut, "Hut", null);
    }

    public void Dispose() => _game.Dispose();

    static LumoMainController Controller => LumoMainController.Instance!;
    static LumoSceneID Current => LumoRoot.GetInstance<LumoGlobalData>()!.CurSceneID;

    [Fact]
    public void TheOldSceneTidiesUpInOrderBeforeTheNewOneBegins()
    {
        Go(Hill);
        // Drops the notes from arriving at Hill, so that only the switch to Hut is compared.
        Notes.Clear();
        var start = Clock.RealNow;
        Go(Hut);
        // The old scene and its module are gone before the new one sets up its first part, so the
        // two never hold things at the same time.
        Assert.Equal(
            ["leaves for FreeStyle_Test", "PlayEnd", "cleanUI", "cleanCharacter", "cleanScene", "destroyed", "module cleaned",
                "initScene", "initCharacter", "initUI", "PlayStart"], Notes);
        // That makes 2.5 seconds; the rest leaves room for single steps and the 0.1 seconds that
        // Arrive waits at the end.
        Assert.InRange(Clock.RealNow - start, 2.5f, 2.9f);   // one second in, a half between, one out
        Assert.Equal(Hut, Current);
        Assert.Empty(_game.Journal.Errors);
    }

    [Fact]
    public void WhileASwitchRunsTouchesAndFurtherRequestsAreDropped()
    {
        LumoMainController.EnterScene(Hill);
        _game.Wait(0.5f);
        Assert.False(Controller.TouchEnable);
        // Comes in the middle of the switch to Hill and is neither obeyed nor kept for later: the
        // player ends up on Hill.
        LumoMainController.EnterScene(Hut);
        Arrive();
        Assert.Equal(Hill, Current);
    }

    [Theory]
    [InlineData("unknown")]
    [InlineData("no manager")]
    [InlineData("builder fails")]
    [InlineData("old scene fails")]
    [InlineData("paused")]
    [InlineData("never ready")]
    [InlineData("time stops on the way")]
    public void WhateverGoesWrongThePlayerGoesOnPlaying(string fault)
    {
        Go(Hill);
        Break(fault);
        LumoMainController.EnterScene(Hut);
        _game.Wait(0.5f);
        // Half a second in, the switch is still in its first second, so time stops in the middle
        // of it.
        if (fault == "time stops on the way")
            Clock.Scale = 0;
        _game.Wait(0.7f);
        // A scene that never reports ready is given up after a while, which takes longer than any
        // other fault.
        Arrive(fault == "never ready" ? 40 : 10);
        // If the new scene can't be found or built, the player returns to Hill. With the other
        // faults Hut is reached all the same.
        Assert.Equal(fault is "unknown" or "no manager" or "builder fails" ? Hill : Hut, Current);
        Assert.Equal(1, Clock.Scale);
        // One more switch, to show that the fault left nothing behind that blocks the next.
        Go(LumoSceneID.CoverPage);
        Assert.Equal("CoverPage", _game.Scene);
        Controller.PauseGame();   // no pause was left over
        Controller.ResumeGame();
        Assert.Equal(1, Clock.Scale);
    }

    /// <summary>It doesn't count as waiting for the scene, which would be shown half built.</summary>
    [Fact]
    public void AMinuteWithAMinimisedWindowDoesNotCutTheLoadingShort()
    {
        // With `waitInit` the switch waits for LumoSceneInitFinishSignal before it shows the
        // scene.
        Controller.StartModule!.SceneConfigDataDic[Hut].waitInit = true;
        LumoMainController.EnterScene(Hut);
        _game.Wait(2.5f);
        _game.Minimise(seconds: 60);
        _game.Wait(2);
        // The switch must still be waiting. Waiting is given up within 40 seconds, as the test
        // above shows, so a minute that counted would have ended it.
        Assert.NotNull(LumoMainController.sceneSwitchControl);
        LumoRoot.GetInstance<LumoSceneInitFinishSignal>()!.Dispatch(true);
        Arrive();
    }

    void Break(string fault)
    {
        var table = Controller.StartModule!.SceneConfigDataDic;
        switch (fault)
        {
            case "unknown": table.Remove(Hut); break;
            case "no manager": Rename("EmptyHut", () => { }); break;
            case "builder fails": Rename("BrokenHut", () => throw new InvalidOperationException("No roof")); break;
            case "old scene fails": NotingManager.Fails = true; break;
            case "paused": Controller.PauseGame(); break;
            case "never ready": table[Hut].waitInit = true; break;
        }

        // Leads the id of Hut to another scene, whose builder makes no manager or throws.
        void Rename(string name, Action build)
        {
            Scenes.Add(name, build);
            table[Hut].sceneName = name;
        }
    }

    void Go(LumoSceneID scene)
    {
        LumoMainController.EnterScene(scene);
        Arrive();
        Assert.Equal(scene, Current);
    }

    void Arrive(float seconds = 10)
    {
        // The control exists only while a switch runs, so null means that it is over, whether it
        // went well or not.
        _game.Until(() => LumoMainController.sceneSwitchControl == null, seconds);
        Assert.True(Controller.TouchEnable);
        _game.Wait(0.1f);
    }

    static void Add<TManager>(LumoSceneID id, string name, Type? module) where TManager : NotingManager, new()
    {
        // Static as well, so a fault from an earlier test would last into this one.
        NotingManager.Fails = false;
        // The builder runs only when the scene is entered; the table entry joins the id to its
        // name and module.
        Scenes.Add(name, () => new SceneObject(name).Add<TManager>());
        Controller.StartModule!.SceneConfigDataDic.Add(id, new(id, name, module));
    }

    sealed class NotingModule : LumoSceneModuleBase
    {
        protected override void CleanSignals() => Notes.Add("module cleaned");
    }

    sealed class HillManager : NotingManager;
    sealed class HutManager : NotingManager;

    abstract class NotingManager : LumoGenericSceneBase
    {
        /// <summary>
        /// Shared by both managers: once it is set, the steps of Hut throw as well as those of
        /// Hill.
        /// </summary>
        public static bool Fails;

        protected override void initScene() { base.initScene(); Note("initScene"); }
        protected override void initCharacter() => Note("initCharacter");
        protected override void initUI() => Note("initUI");
        protected override void PlayStart() => Note("PlayStart");
        protected override void PlayEnd() => Note("PlayEnd");
        protected override void cleanUI() => Note("cleanUI");
        protected override void cleanCharacter() => Note("cleanCharacter");
        protected override void cleanScene() => Note("cleanScene");
        protected override void OnLoadingStart(LumoSceneID nextSceneID) => Note($"leaves for {nextSceneID}");
        /// <summary>
        /// Writes to the list directly and not through Note, so it doesn't throw even when Fails is
        /// set.
        /// </summary>
        protected override void OnDestroyed() { base.OnDestroyed(); Notes.Add("destroyed"); }

        static void Note(string what)
        {
            // Noted before the throw, so a step that fails is still in the list.
            Notes.Add(what);
            if (Fails)
                throw new InvalidOperationException(what);
        }
    }
}
