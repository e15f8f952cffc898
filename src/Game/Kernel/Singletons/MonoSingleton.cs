/*
 * Keeps one instance for each singleton class, either a scene component or a settings asset. A
 * component can come in two ways: OnWake claims the place for one already in the scene, or
 * Instance has SingletonUtil.Create make one through TProvider. Both ways share the State object,
 * which tells OnWake who does the binding. Settings assets have no waking step here, so their
 * Instance only creates and keeps.
 */
namespace SnowTown.Kernel.Singletons;

/// <summary>
/// A scene component of which there is one: found in the scene, else made on first use. While the program ends none is made
/// any more.
/// </summary>
public abstract class MonoSingleton<TSingleton, TProvider> : SceneComponent
    where TSingleton : MonoSingleton<TSingleton, TProvider>
    where TProvider : ISingletonProvider<TSingleton>, new()
{
    sealed class State
    {
        public TSingleton? Instance;
        /// <summary>
        /// Set when the program quits and also when the instance is destroyed. Instance then gives
        /// null until a component's OnWake clears it.
        /// </summary>
        public bool IsOnDestroying;
        public bool IsCreatedByProvider;

        public State() => App.Quitting += () => IsOnDestroying = true;
    }

    static readonly PerRun<State> _state = new(() => new State());

    public static bool IsOnDestroying => _state.Value.IsOnDestroying;
    public static bool IsCreatedByProvider => _state.Value.IsCreatedByProvider;

    public static TSingleton? Instance
    {
        get
        {
            var state = _state.Value;
            if (state.IsOnDestroying)
                return null;
            if (!state.Instance.Exists())
            {
                // Set before Create, because OnWake may run inside it and must then leave Bind and
                // OnSingletonCreated to SingletonUtil.Create; otherwise the handler would be
                // called twice.
                state.IsCreatedByProvider = true;
                state.Instance = SingletonUtil.Create<TSingleton, TProvider>();
            }
            return state.Instance.OrNone();
        }
    }

    /// <summary>Outlives its scene.</summary>
    public virtual bool IsGlobal => true;

    /// <summary>Else only the second component goes, and its object stays.</summary>
    public virtual bool DestroyGameObjectIfDuplicate => true;

    protected override void OnWake()
    {
        var state = _state.Value;
        // Checked before anything is claimed: a second component goes without touching the state,
        // and its OnDestroyed returns early because it isn't the instance.
        if (state.Instance.Exists() && state.Instance != this)
        {
            DestroyDuplicate(state.Instance);
            return;
        }
        state.Instance = (TSingleton)this;
        state.IsOnDestroying = false;
        if (!state.IsCreatedByProvider)
        {
            InstanceContainer.Bind(this);
            (this as ISingletonCreateHandler)?.OnSingletonCreated();
        }
        // Or-ed in, so an object that is already persistent stays so when IsGlobal is false.
        Object.Persistent |= IsGlobal;
        (this as IMonoSingletonAwakeHandler)?.OnSingletonAwake();
    }

    protected override void OnDestroyed()
    {
        var state = _state.Value;
        if (state.Instance != this)
            return;
        (this as IMonoSingletonDestroyHandler)?.OnSingletonDestroy();
        // The destroy handler runs before this, while the instance can still be found in
        // InstanceContainer.
        InstanceContainer.UnbindAll(this);
        state.Instance = null;
        state.IsOnDestroying = true;
        state.IsCreatedByProvider = false;
    }

    void DestroyDuplicate(TSingleton first)
    {
        Log.Warning($"{GetType().Name}->DestroyDuplicate: destroy self [{Object.Name}] because instance [{first.Object.Name}] ALREADY exists.");
        if (DestroyGameObjectIfDuplicate)
            Object.Destroy();
        else
            Destroy();
    }
}

public abstract class MonoDefaultSingleton<T> : MonoSingleton<T, ComponentSingletonProvider<T>>
    where T : MonoDefaultSingleton<T>, new();

/// <summary>
/// No new() is asked of T: the component comes with the object template and isn't constructed here.
/// </summary>
public abstract class MonoResourceDefaultSingleton<T> : MonoSingleton<T, ResourceComponentSingletonProvider<T>>
    where T : MonoResourceDefaultSingleton<T>;

/// <summary>A settings asset of which there is one.</summary>
public abstract class ScriptableSingleton<TSingleton, TProvider> : EngineObject
    where TSingleton : ScriptableSingleton<TSingleton, TProvider>
    where TProvider : ISingletonProvider<TSingleton>, new()
{
    static readonly PerRun<TSingleton?> instance = new(() => null);

    public static TSingleton? Instance =>
        instance.Value.OrNone() ?? (instance.Value = SingletonUtil.Create<TSingleton, TProvider>());

    /// <summary>The next use makes another one.</summary>
    public override void Destroy()
    {
        // Without this, SingletonUtil.Create would find the destroyed asset in InstanceContainer
        // and hand it out again.
        InstanceContainer.UnbindAll(this);
        base.Destroy();
    }
}

public abstract class ScriptableDefaultSingleton<T> : ScriptableSingleton<T, ScriptableSingletonProvider<T>>
    where T : ScriptableDefaultSingleton<T>, new();

public abstract class ScriptableResourceDefaultSingleton<T> : ScriptableSingleton<T, ScriptableResourceSingletonProvider<T>>
    where T : ScriptableResourceDefaultSingleton<T>, new();
