/*
 * Starts the program with parts that throw, never end or never answer, and checks that it either
 * ends with exit status 1 or still reaches the cover page; the last tests look at the services
 * alone. The first test plays through a Player, the others go through Begin, which starts the
 * engine, runs the test's own preparation, opens the game unless a tool is asked for, and steps
 * it. Whoever calls Begin has to call Engine.Stop at the end.
 */
using SnowTown.Data;
using SnowTown.Foundation.Tasks;
using SnowTown.Kernel.Application;
using SnowTown.Kernel.Modules;
using SnowTown.Kernel.Services;
using SnowTown.Playing;
using SnowTown.Presentation.Dialogs;
using SnowTown.Presentation.Modals;
using SnowTown.Publishing.Services;
using SnowTown.Start;
using SnowTown.Start.Application;
using SnowTown.Start.Bindings;

namespace GameTests.Start;

public class StartUpTests
{
    sealed class ThrowingModule : Module
    {
        /// <summary>
        /// Without a yield this is no iterator, so it throws on the call itself and not at the
        /// first step.
        /// </summary>
        protected override System.Collections.IEnumerator ModuleInitializer() => throw new InvalidOperationException("no disk");
    }

    /// <summary>
    /// Neither fails nor finishes, so only a time limit can end it; hence the 61 seconds in its row
    /// below.
    /// </summary>
    sealed class EndlessModule : Module
    {
        protected override System.Collections.IEnumerator ModuleInitializer()
        {
            while (true)
                yield return null;
        }
    }

    /// <summary>
    /// Gets through its initializer and fails only when it is started.
    /// </summary>
    sealed class BadStartModule : Module
    {
        protected override System.Collections.IEnumerator ModuleInitializer() => EnumerableAction.NullAction();
        public override void StartModule() => throw new InvalidOperationException("no disk");
    }

    /// <summary>A publisher that never answers.</summary>
    sealed class SilentPublisher : Module, IOrkaCoreInitializer
    {
        public override int Stage => 2;
        public bool Done => false;
        /// <summary>
        /// Nobody keeps this promise, and Done stays false as well.
        /// </summary>
        public Promise Init() => new();
        protected override System.Collections.IEnumerator ModuleInitializer() => EnumerableAction.NullAction();

        /// <summary>
        /// Binds itself across contexts as the initializer others ask for. The ContextRoot must
        /// have its context by then, or this line throws.
        /// </summary>
        public override void StartModule() =>
            _moduleContainer.Get<ContextRoot>()!.context!.Injector.Bind<IOrkaCoreInitializer>().ToValue(this).AcrossContexts();
    }

    /// <summary>
    /// Answers no from within Init, so a listener has to be there before Init is called.
    /// </summary>
    sealed class Assets : SceneComponent, IApplicationPreInit
    {
        public event Action<bool>? Done;
        public void Init() => Done?.Invoke(false);
    }

    sealed class SilentAssets : SceneComponent, IApplicationPreInit
    {
        /// <summary>
        /// Listeners are dropped and Init does nothing, so whoever waits for Done waits for good.
        /// </summary>
        public event Action<bool>? Done { add { } remove { } }

        public void Init()
        {
        }
    }

    [Fact]
    public void TheFirstSceneOpensAndLaunchesAreCounted()
    {
        using var game = Player.Start();
        // 70 seconds are more than the 61 in which a stuck start is expected to be given up below,
        // yet the cover page has to come within 2.
        game.Stepping += () => game.Minimise(seconds: 70);   // whoever does something else meanwhile
        game.Until(() => game.Scene == "CoverPage", seconds: 2);
        game.Restart();
        game.Until(() => game.Scene == "CoverPage", seconds: 2);

        // One launch from Start and one from Restart: the count has to outlast the run.
        Assert.Equal(2, Preferences.Get("TimesLaunched", 0));
        Assert.Empty(game.Journal.Errors);
    }

    /// <summary>
    /// A module that throws has to end the program within a second, the endless one within 61;
    /// stepping stops as soon as there is an exit status.
    /// </summary>
    [Theory]
    [InlineData(typeof(ThrowingModule), 1)]
    [InlineData(typeof(BadStartModule), 1)]
    [InlineData(typeof(EndlessModule), 61)]
    public void AFailingStepEndsTheProgramInsteadOfLeavingAnEmptyWindow(Type module, int seconds)
    {
        var errors = Begin(() => Resources.Add("LocalFramework/Norvale_Application", () => new ObjectTemplate(root =>
        {
            root.Add<GameApplication>();
            root.Add(module);
            root.Add<ContextRoot>();
        })), seconds);

        Assert.Equal(1, App.ExitStatus);
        Assert.Contains(errors, error => error.Contains("failed to start the application"));
        Engine.Stop();
    }

    [Fact]
    public void APublisherThatNeverAnswersHoldsNobodyUp()
    {
        var errors = Begin(() => Resources.Add("LocalFramework/Norvale_Application", () => new ObjectTemplate(root =>
        {
            // Builds the usual application first, so the silent publisher is the only difference.
            Resources.Get<ObjectTemplate>("Framework/Norvale_Application")!.Build(root);
            root.Add<SilentPublisher>();
        })), seconds: 7);

        Assert.Equal("CoverPage", Scenes.Current);
        Assert.Empty(errors);
        Engine.Stop();
    }

    [Theory]
    [InlineData(typeof(Assets), 0)]
    [InlineData(typeof(SilentAssets), 61)]
    public void AssetsThatAreNotReadyEndTheProgram(Type assets, int seconds)
    {
        // No step is taken yet, but the list returned goes on filling, so it also holds the errors
        // that the initializer causes below.
        var errors = Begin(() => { }, seconds: 0);
        var initializer = new SceneObject("Initializer") { Persistent = true };
        initializer.Add(assets);
        initializer.Add<GameInitializer>();
        // With 0 seconds no step is taken at all: assets that say no have to end the program while
        // GameInitializer is being added. Silent ones get up to 61 * 60 = 3660 steps.
        for (var steps = seconds * 60; steps > 0 && App.ExitStatus == 0; steps--)
            Engine.Step();
        Assert.Equal(1, App.ExitStatus);
        Assert.Contains(errors, error => error.Contains("failed to start the application"));
        Engine.Stop();
    }

    [Fact]
    public void ToolsGetTheServicesWithoutWaitingForAFrame()
    {
        // Neither Opening.Begin nor a single step runs here, so all that is checked below must be
        // there when CreateInstanceSync returns.
        var errors = Begin(() => GameApplication.CreateInstanceSync(), seconds: 0, isTool: true);
        var application = GameApplication.Instance!;
        Assert.IsType<ModalityManager>(application.ModalityManager);
        Assert.NotNull(application.ModuleContainer.Get<GameDbInitializer>()!.GameDB);
        Assert.NotNull(application.ModuleContainer.Get<ContextRoot>()!.context);
        Assert.Empty(errors);
        Engine.Stop();
    }

    [Fact]
    public void ServicesFindTheirProvidersAllAtOnce()
    {
        Begin(() => GameApplication.CreateInstanceSync(), seconds: 0, isTool: true);
        var resolver = new ServiceResolver(GameApplication.Instance!.TaskFactory, loggerModule: 0);
        var dialogs = new NullGeneralDialogService();
        Assert.True(resolver.AddService(typeof(IGeneralDialogService)));
        Assert.False(resolver.AddService(typeof(string)));
        // The same provider given twice counts once, and isn't active before StartProviders.
        Assert.Equal(1, resolver.AddProviders([dialogs, dialogs]));
        Assert.Empty(resolver.ActiveProviders);

        resolver.StartProviders();
        Assert.Same(dialogs, Assert.Single(resolver.ActiveProviders));
        Engine.Stop();
    }

    /// <returns>The errors up to now and from now on.</returns>
    static IReadOnlyList<string> Begin(Action prepare, int seconds, bool isTool = false)
    {
        Engine.Start(Opening.Settings with { IsScripted = true });
        // Made before prepare runs, so that errors from the preparation are kept too.
        var journal = new Journal();
        prepare();
        if (!isTool)
            Opening.Begin();
        for (var steps = seconds * 60; steps > 0 && App.ExitStatus == 0; steps--)
            Engine.Step();
        return journal.Errors;
    }
}
