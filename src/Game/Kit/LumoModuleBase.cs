/*
 * Runs the life of a module: Init stores the id and then calls the hooks for signals, data,
 * objects and submodules in that order, and Clean calls the clean hooks in reverse. The Bind
 * helpers register something under the module's id and push its undo step onto a shared stack,
 * which Clean empties last. The StuffBind helpers and BindCommand push nothing, so what they bind
 * outlives the module.
 */
using SnowTown.Kernel.Contexts;
using SnowTown.Presentation;

namespace SnowTown.Kit;

/// <summary>
/// One slice of the game's wiring: the signals, data, objects and further modules of a scene or a feature. What it binds in an
/// Init... hook goes with it; a Clean... hook is for the rest.
/// </summary>
public abstract class LumoModuleBase : GameView
{
    readonly Stack<Action> _bound = [];
    object? _id;

    public object? ID
    {
        get => _id;
        private set
        {
            _id = value;
            // With no id the name is just the class, as in Module_LumoLocalizationModule; an id of
            // 3 would add _3.
            Object.Name = $"Module_{GetType().Name}{(value == null ? "" : $"_{value}")}";
        }
    }

    public void Init(object? moduleId)
    {
        // Must come first, because every Bind helper called from the hooks reads ID.
        ID = moduleId;
        InitSignals();
        StuffSignals();
        InitDatas();
        StuffDatas();
        InitObjects();
        StuffObjects();
        InitSubModules();
        StuffSubModules();
    }

    public void Clean()
    {
        CleanSubModules();
        CleanObjects();
        CleanDatas();
        CleanSignals();
        // Runs after the hooks, so they can still use the module's own bindings. The last bound
        // goes first, and each step is popped before it runs.
        while (_bound.TryPop(out var unbind))
            unbind();
    }

    public virtual void StartModule() { }

    protected virtual void InitSignals() { }
    protected virtual void CleanSignals() { }
    protected virtual void StuffSignals() { }
    protected virtual void InitDatas() { }
    protected virtual void CleanDatas() { }
    protected virtual void StuffDatas() { }
    protected virtual void InitObjects() { }
    protected virtual void CleanObjects() { }
    protected virtual void StuffObjects() { }
    protected virtual void InitSubModules() { }
    protected virtual void CleanSubModules() { }
    protected virtual void StuffSubModules() { }

    // As in LumoRoot, under this module's id.
    protected Binding Bind<T>() => Keep<T>(LumoRoot.Bind<T>(ID));
    protected Binding BindType<T, TClass>() where TClass : T => Keep<T>(LumoRoot.BindType<T, TClass>(ID));
    protected Binding BindType<T>(Type type) => Keep<T>(LumoRoot.BindType<T>(type, ID));
    protected Binding BindValue<T>(T value) => Keep<T>(LumoRoot.BindValue(value, ID));
    protected void Unbind<T>() => LumoRoot.Unbind<T>(ID);

    // Others may have bound it before: it stays until somebody unbinds it.
    protected Binding StuffBind<T>() => LumoRoot.StuffBind<T>(ID);
    protected Binding StuffBindType<T, TClass>() where TClass : T => LumoRoot.StuffBindType<T, TClass>(ID);
    protected Binding StuffBindType<T>(Type type) => LumoRoot.StuffBindType<T>(type, ID);
    protected Binding StuffBindValue<T>(T value) => LumoRoot.StuffBindValue(value, ID);

    /// <summary>Never under the module's id. There is no way back: a command stays bound.</summary>
    protected static CommandBinding BindCommand<TSignal, TCommand>()
        where TSignal : ISignal
        where TCommand : Command =>
        LumoRoot.BindCommand<TSignal, TCommand>();

    protected T? BindSubModule<T>(string? path = null, object? id = null) where T : LumoModuleBase =>
        Keep(LumoMainController.Instance!.AddModule<T>(path, id), id);

    /// <summary>
    /// Registered and later removed as T; TClass only chooses what is created.
    /// </summary>
    protected T? BindSubModule<T, TClass>(string? path = null, object? id = null) where T : LumoModuleBase where TClass : T =>
        Keep(LumoMainController.Instance!.AddModule<T, TClass>(path, id), id);

    protected T? BindSubModule<T>(Type? type, string? path = null, object? id = null) where T : LumoModuleBase =>
        Keep(LumoMainController.Instance!.AddModule<T>(type, path, id), id);

    /// <summary>
    /// The module handed in is given up to the controller: Clean removes it like one created here.
    /// </summary>
    protected T? BindSubModule<T>(T module, object? id = null) where T : LumoModuleBase =>
        Keep(LumoMainController.Instance!.AddModule(module, id), id);

    protected static void UnbindSubModule<T>(object? id = null) where T : LumoModuleBase =>
        LumoMainController.Instance!.RemoveModule<T>(id);

    Binding Keep<T>(Binding binding)
    {
        // The step reads ID only when it runs, so ID must still be the one used for binding.
        _bound.Push(Unbind<T>);
        return binding;
    }

    T? Keep<T>(T? module, object? id) where T : LumoModuleBase
    {
        // Null means nothing was added. An undo step here could remove another module held under
        // the same type and id.
        if (module != null)
            _bound.Push(() => UnbindSubModule<T>(id));
        return module;
    }
}
