/*
 * StartModule builds the main context, then the GameRoot with the game's context, and at the end
 * of the frame sends the start signal that sets the chain of commands going. Each of the two
 * components sends its context the destroy signal and removes it when it is itself destroyed.
 */
using SnowTown.Foundation.Logging;
using SnowTown.Foundation.Tasks;
using SnowTown.Kernel.Contexts;
using SnowTown.Kernel.Modules;
using SnowTown.Start.Application;

namespace SnowTown.Start.Bindings;

/// <summary>The module that turns the running application into injected objects, and sets off the start chain.</summary>
public sealed class ContextRoot : Module, IContextRoot
{
    MainContext? _mainContext;

    public Context? context => _mainContext;
    public MainContext? MainContext => _mainContext;
    public GameRoot? GameRoot { get; private set; }
    IContextView? IContextRoot.GameRoot => GameRoot.OrNone();
    public override int Stage => 1;

    public override void StartModule()
    {
        CoreLogger.LogDebug(nameof(ContextRoot), nameof(StartModule));
        // Must come before GameRoot, whose context is made on waking and replaces bindings the
        // main context has made.
        _mainContext = new MainContext(this);
        GameRoot = new SceneObject(nameof(GameRoot), Transform).Add<GameRoot>();
        Run(SendStart());
    }

    protected override IEnumerator ModuleInitializer() => EnumerableAction.NullAction();

    protected override void OnDestroyed()
    {
        // The signal goes first, while the context and its bindings are still in place to serve
        // the listeners.
        _mainContext?.SendOnDestroySignal();
        _mainContext?.Remove();
    }

    IEnumerator SendStart()
    {
        // Stands outside the try block because C# allows no yield return in a try that has a
        // catch.
        yield return Kiln.Wait.EndOfFrame;
        try
        {
            _mainContext!.SendStartSignal();
        }
        catch (Exception error)
        {
            Log.Exception(error);
            // Without this a failed step would only be logged, and Init would go on waiting until
            // its time ran out.
            GameApplication.FailToStart("a step of the start chain failed");
        }
    }
}

/// <summary>Holds the context that the game's own views join.</summary>
public sealed class GameRoot : SceneComponent, IContextView
{
    GameContext? _context;

    public Context? context => _context;

    protected override void OnWake() => _context = new GameContext(this);

    protected override void OnDestroyed()
    {
        _context?.SendOnDestroySignal();
        _context?.Remove();
    }
}
