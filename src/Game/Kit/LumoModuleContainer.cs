using SnowTown.Kernel.Contexts;
using SnowTown.Presentation;

namespace SnowTown.Kit;

/// <summary>
/// Keeps the live modules. Each is known by the class it was added as, which may be a base class of its own, and by an id.
/// </summary>
public class LumoModuleContainer : GameView
{
    readonly Dictionary<(Type As, string Key), LumoModuleBase> _modules = [];

    /// <summary>A new module, from an object template if there is one. Null when the id is taken.</summary>
    public T? AddModule<T>(string? path = null, object? id = null) where T : LumoModuleBase => AddNew<T>(typeof(T), path, id);

    public T? AddModule<T, TClass>(string? path = null, object? id = null) where T : LumoModuleBase where TClass : T =>
        AddNew<T>(typeof(TClass), path, id);

    /// <summary>For a class that is known only from data; none means <typeparamref name="T"/> itself.</summary>
    public T? AddModule<T>(Type? type, string? path = null, object? id = null) where T : LumoModuleBase
    {
        type ??= typeof(T);
        if (type.IsAssignableTo(typeof(T)))
            return AddNew<T>(type, path, id);
        Log.Error($"{GetType().FullName}->AddModule: can NOT add module [{id}<{type.Name}>], because the type is NOT module!");
        return null;
    }

    /// <summary>Null when the id is taken; then the given module stays as it was.</summary>
    public T? AddModule<T>(T module, object? id = null) where T : LumoModuleBase
    {
        var key = GetModuleKeyById(ref id);
        if (_modules.ContainsKey((typeof(T), key)))
        {
            Log.Error($"{GetType().FullName}->AddModule: can NOT add module [{id}<{module.GetType().Name}>], "
                + "because the one with same id already exists!");
            return null;
        }
        if (module.Transform.Parent != Transform)
            LumoLoad.SetParent(module, Transform);
        LumoRoot.BindValue(module, id);
        module.Init(id);
        _modules.Add((typeof(T), key), module);
        return module;
    }

    public T? GetModule<T>(object? id = null) where T : LumoModuleBase
    {
        if (_modules.TryGetValue((typeof(T), GetModuleKeyById(ref id)), out var module))
            return (T)module;
        Log.Warning($"{GetType().FullName}->GetModule: can NOT get module [{id}<{typeof(T).Name}>], because id don't exist!");
        return null;
    }

    public void RemoveModule<T>(object? id = null) where T : LumoModuleBase
    {
        if (!_modules.Remove((typeof(T), GetModuleKeyById(ref id)), out var module))
        {
            Log.Warning($"{GetType().FullName}->RemoveModule: NOT need remove module [{id}<{typeof(T).Name}>], because id don't exist!");
            return;
        }
        try
        {
            module.Clean();
        }
        finally
        {
            // Also when a feature fails to tidy up: its place must be free for the next one.
            LumoRoot.Unbind<T>(id);
            module.Object.Destroy();
        }
    }

    T? AddNew<T>(Type type, string? path, object? id) where T : LumoModuleBase
    {
        var module = (T)LumoLoad.InstantiateOrCreate(type, path, Transform)!;
        if (AddModule(module, id) is { } added)
            return added;
        module.Object.Destroy();
        return null;
    }

    /// <summary>An empty text is no id.</summary>
    static string GetModuleKeyById(ref object? id)
    {
        if (id is "")
            id = null;
        return id?.ToString() ?? "";
    }
}
