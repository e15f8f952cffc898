using SnowTown.Foundation.Logging;
using SnowTown.Foundation.Tasks;
using SnowTown.Kernel.Contexts;
using SnowTown.Kernel.Modules;
using SnowTown.Kernel.Services;

namespace SnowTown.Kernel.Application;

/// <summary>
/// The running application, as the folders see it that it is built from. <c>GameApplication</c> starts them all.
/// </summary>
public interface IApplication
{
    private sealed class Shared
    {
        public IApplication? Instance;
        public bool HasStarted;
    }

    private static readonly PerRun<Shared> s_shared = new(() => new());

    /// <summary>Null before there is one, and after its end.</summary>
    static IApplication? Instance
    {
        get
        {
            var shared = s_shared.Value;
            if (!shared.HasStarted && shared.Instance != null)
                CoreLogger.LogWarning(LoggerModules.GameApplication,
                    "early access to application singleton - consider revising!");
            return (shared.Instance as EngineObject).Exists() ? shared.Instance : null;
        }
        set => s_shared.Value.Instance = value;
    }

    /// <summary>Its services and modules are ready.</summary>
    static void NoteStart() => s_shared.Value.HasStarted = true;

    ITaskFactory TaskFactory { get; }
    ICoroutineFactory CoroutineFactory { get; }
    IDispatcher Dispatcher { get; }
    IApplicationEvents ApplicationEvents { get; }
    IServiceResolver ServiceResolver { get; }
    IModuleContainer ModuleContainer { get; }

    /// <summary>What all contexts hang on. Null until the module is there that makes them.</summary>
    IContextRoot? Contexts { get; }

    /// <summary>The scene that the game, or a developer, begins in.</summary>
    string OpeningScene { get; }

    Transform Transform { get; }
    T? GetComponent<T>() where T : class;

    /// <summary>One of those that every application has, if only in a form that does nothing.</summary>
    T GetService<T>() where T : class, IService => ServiceResolver.Get<T>()!;
}
