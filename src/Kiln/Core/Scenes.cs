namespace Kiln;

/// <summary>Builds a scene by its name, and removes the one before with all that isn't persistent.</summary>
public static class Scenes
{
    sealed record Entry(string Name, int Index, Action Build);

    sealed class State
    {
        public readonly Dictionary<string, Entry> Known = new(StringComparer.OrdinalIgnoreCase);
        public readonly List<SceneLoad> Loading = [];
        public readonly List<SceneUnload> Unloading = [];

        /// <summary>The current one first, then what was added to it.</summary>
        public readonly List<string> Open = [];
        public string? Building;
        public Action<string, int>? Loaded;
    }

    static readonly PerRun<State> _state = new(() => new State());

    public static string Current => _state.Value.Open.FirstOrDefault("");

    /// <summary>The one that was opened last: the current one, or what was added to it.</summary>
    public static string Latest => _state.Value.Open.LastOrDefault("");

    /// <summary>Where objects without a parent belong now.</summary>
    internal static string Building => _state.Value.Building ?? Current;

    /// <summary>Name and index of a scene whose objects are awake and not yet started.</summary>
    public static event Action<string,
        int>? Loaded
    { add => _state.Value.Loaded += value; remove => _state.Value.Loaded -= value; }

    /// <summary>Methods marked with <see cref="SceneAttribute"/> are known by themselves.</summary>
    public static void Add(string name, Action build, int index = -1)
    {
        if (!_state.Value.Known.TryAdd(name, new Entry(name, index, build)))
            throw new InvalidOperationException($"Two scenes are named '{name}'");
    }

    public static bool Exists(string name) => _state.Value.Known.ContainsKey(name);
    public static IEnumerable<string> Names =>
        _state.Value.Known.Values.OrderBy(scene => scene.Index).Select(scene => scene.Name);

    /// <summary>The name as its scene spells it. Null and an error line for an unknown one.</summary>
    public static string? Find(string name)
    {
        if (_state.Value.Known.TryGetValue(name, out var scene))
            return scene.Name;
        Log.Error($"No scene '{name}'. There are: {string.Join(", ", Names)}");
        return null;
    }

    /// <summary>Acts in the next frame. Null and an error line for an unknown name.</summary>
    public static SceneLoad? Load(string name, bool additive = false)
    {
        if (Find(name) is not { } known)
            return null;
        var load = new SceneLoad(known, additive);
        _state.Value.Loading.Add(load);
        return load;
    }

    /// <summary>Acts at the end of the frame, also on the only scene.</summary>
    public static IWait Unload(string name)
    {
        var unload = new SceneUnload(name);
        _state.Value.Unloading.Add(unload);
        return unload;
    }

    internal static void Switch()
    {
        var loading = _state.Value.Loading;
        for (var i = 0; i < loading.Count; i++)
            if (!loading[i].Held)
                Show(loading[i]);
            else
                loading[i].Progress = SceneLoad.Ready;
        loading.RemoveAll(static load => load.Done);
    }

    static void Show(SceneLoad load)
    {
        var state = _state.Value;
        if (!load.Additive)
        {
            EndAll();
            DriverMemory.GiveBack();
            state.Open.Clear();
        }
        state.Open.Add(load.Name);
        var scene = state.Known[load.Name];
        state.Building = scene.Name;
        Kiln.Building.Begin();
        App.Guard(scene.Build, $"Builder of scene '{scene.Name}'");
        Kiln.Building.End();
        Arrival.Begin();
        load.Progress = 1;
        foreach (var listener in Delegate.EnumerateInvocationList(state.Loaded))
            App.Guard(() => listener(scene.Name, scene.Index), "Listener to loaded scenes");
        state.Building = null;   // what the listeners made belongs to the scene, too
    }

    internal static void RunUnloads()
    {
        var state = _state.Value;
        if (state.Unloading.Count == 0)
            return;
        foreach (var unload in state.Unloading)
        {
            End(root => string.Equals(root.Home, unload.Name, StringComparison.OrdinalIgnoreCase));
            state.Open.RemoveAll(name => string.Equals(name, unload.Name, StringComparison.OrdinalIgnoreCase));
            unload.Done = true;
        }
        state.Unloading.Clear();
    }

    internal static void EndAll() => End(_ => true);

    static void End(Predicate<SceneObject> which)
    {
        foreach (var root in Roots.All.ToArray())
            if (!root.Persistent && which(root))
            {
                KeepPersistent(root);
                root.Destroy();
            }
        Removal.Run();
    }

    /// <summary>A persistent object below a scene's object moves to the top instead of dying.</summary>
    static void KeepPersistent(SceneObject o)
    {
        foreach (var child in o.Transform.Children.ToArray())
            if (child.Object.Persistent)
                child.SetParent(null, Keep.World);
            else
                KeepPersistent(child.Object);
    }
}

public class SceneLoad : IWait
{
    /// <summary>The progress of a scene that only waits to be shown.</summary>
    internal const float Ready = 0.9f;

    internal SceneLoad(string name, bool additive) => (Name, Additive) = (name, additive);

    internal string Name { get; }
    internal bool Additive { get; }
    public bool Done => Progress == 1;
    public float Progress { get; internal set; }

    /// <summary>Ready, but not shown yet.</summary>
    public bool Held { get; set; }
}

sealed class SceneUnload(string name) : IWait
{
    public string Name => name;
    public bool Done { get; set; }
}
