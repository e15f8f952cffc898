/*
 * Looks resources up in what is shipped and answers through the tasks and callbacks that
 * IAssetManager asks for. LoadResource does the lookup at once, wraps the result in a
 * ResourceLoader and lets a coroutine start it a frame later. LoadResources makes one such loader
 * for each name and counts them down until it can answer. The two cachers return an action with
 * nothing to fetch.
 */
using SnowTown.Foundation.Json;
using SnowTown.Foundation.Logging;
using SnowTown.Foundation.Tasks;
using SnowTown.Kernel.Configuration;
using SnowTown.Kernel.Services;

namespace SnowTown.Presentation.Assets;

/// <summary>Serves everything from what is shipped with the game.</summary>
public sealed class KilnAssetManager(ICoroutineFactory owner) : NullService, IAssetManager
{
    static readonly Func<IEnumerator> NothingToFetch = EnumerableAction.NullAction;

    /// <summary>Ends one frame later, with the resource as its result.</summary>
    sealed class ResourceLoader<T> : BaseTask, ITask<T> where T : EngineObject
    {
        readonly string _asset;

        public ResourceLoader(string name, T? resource) => (_asset, _name, Result) = (name, $"ResourceLoader:{name}", resource);

        public event Action<T>? ResultSet;
        public T? Result { get; }
        public override float Progress => 1;

        public override ITask Start(float timeout)
        {
            // A loader that is done isn't run again, so its listeners don't hear the same result
            // twice.
            if (_taskState == TaskState.Done)
                return this;
            _startTime = Clock.Now;
            // Done is raised for a missing resource too, and before ResultSet. Whoever listens to
            // Done must check Result for null.
            InvokeDone(TaskEnding.Done);
            if (Result != null)
                ResultSet?.Invoke(Result);
            else
                CoreLogger.LogWarning("KilnResourceManager", $"resource {_asset} not found in project!");
            return this;
        }

        public override void Cancel() =>
            CoreLogger.LogWarning(LoggerModules.SceneManager,
                $"resource loader {_name} received Cancel, which is not supported!");

        public override TaskEnding Handle() => TaskEnding.Done;
    }

    public T? GetResource<T>(string name) where T : EngineObject => GetResource<T>(name, false);

    public T? GetResource<T>(string name, bool isCascading) where T : EngineObject
    {
        // A cascading search takes the first match in the framework's files and falls back to the
        // ordinary resources when there is none.
        var found = isCascading ? FrameworkFiles.LoadAll<T>(name).FirstOrDefault() : null;
        found ??= Resources.Get<T>(name);
        if (found == null)
            CoreLogger.LogWarning("KilnResourceManager", $"resource {name} not found in framework paths!");
        return found;
    }

    public ITask<T> LoadResource<T>(string name) where T : EngineObject
    {
        // A resource that isn't found still gives a loader, with null as its Result.
        var loader = new ResourceLoader<T>(name, GetResource<T>(name));
        // The delay lets the caller subscribe to the returned loader before its events are raised.
        owner.StartCoroutine(() => StartNextFrame(loader));
        return loader;
    }

    public void LoadResources(IEnumerable<string> resourceNames, Action<IReadOnlyDictionary<string, EngineObject>> handler)
    {
        // Copied once, so that the count and the loop see the same names even if the sequence is
        // computed on demand.
        var names = resourceNames.ToList();
        var found = new Dictionary<string, EngineObject>();
        var pending = names.Count;
        // With no names no loader would ever call the handler, so it is answered here, before the
        // method returns.
        if (pending == 0)
            handler(found);
        foreach (var name in names)
        {
            var loader = LoadResource<EngineObject>(name);
            loader.Done += _ =>
            {
                // Keyed by name: for a, a and b three loaders are awaited, but the answer has two
                // entries.
                if (loader.Result != null)
                    found[name] = loader.Result;
                // Missing resources count down as well; otherwise one unknown name would hold the
                // answer back for good.
                if (--pending == 0)
                    handler(found);
            };
        }
    }

    public Func<IEnumerator> GetBundleCacher(IEnumerable<string> bundleNames) => NothingToFetch;
    public Func<IEnumerator> GetResourceCacher(IEnumerable<string> resourceNames) => NothingToFetch;

    /// <summary>There is no server to ask.</summary>
    public static IEnumerator LoadValue(string url, Action<DataElement?> handler)
    {
        handler(null);
        yield break;
    }

    static IEnumerator StartNextFrame(ITask loader)
    {
        yield return null;
        loader.Start(-1);
    }
}
