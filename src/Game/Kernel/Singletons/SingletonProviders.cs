namespace SnowTown.Kernel.Singletons;

/// <summary>Makes the one instance of a class when it is first asked for.</summary>
public interface ISingletonProvider<out TSingleton>
{
    TSingleton? ProvideSingleton();
}

/// <summary>Finds it among the resources.</summary>
public interface IResourceSingletonProvider;

/// <summary>On a singleton: called once it is known under its class.</summary>
public interface ISingletonCreateHandler
{
    void OnSingletonCreated();
}

/// <summary>On a singleton that is a scene component: called when it wakes.</summary>
public interface IMonoSingletonAwakeHandler
{
    void OnSingletonAwake();
}

public interface IMonoSingletonDestroyHandler
{
    void OnSingletonDestroy();
}

/// <summary>A new scene object.</summary>
public class ComponentSingletonProvider<T> : ISingletonProvider<T> where T : SceneComponent, new()
{
    public virtual T? ProvideSingleton() => new SceneObject($"_Singleton_{typeof(T).Name}").Add<T>();
}

/// <summary>From the object template "singleton/" with the class's name.</summary>
public class ResourceComponentSingletonProvider<T> : ISingletonProvider<T>, IResourceSingletonProvider where T : SceneComponent
{
    public virtual string SingletonResourcePath => SingletonUtil.DefaultResourcePath<T>();
    public virtual T? ProvideSingleton() =>
        ObjectUtil.Instantiate<T>(SingletonResourcePath, null, TransformUtil.StayOption.Local);
}

/// <summary>A fresh settings asset.</summary>
public class ScriptableSingletonProvider<T> : ISingletonProvider<T> where T : EngineObject, new()
{
    public virtual T? ProvideSingleton() => new();
}

/// <summary>The shipped settings asset; without one, a fresh one.</summary>
public class ScriptableResourceSingletonProvider<T> : ScriptableSingletonProvider<T>, IResourceSingletonProvider
    where T : EngineObject, new()
{
    public virtual string SingletonResourcePath => SingletonUtil.DefaultResourcePath<T>();

    public override T? ProvideSingleton()
    {
        if (Resources.Get<T>(SingletonResourcePath) is { } found)
            return found;
        Log.Warning($"{GetType().Name}->ProvideSingleton: can NOT load from resource path {SingletonResourcePath}, provide default.");
        return base.ProvideSingleton();
    }
}

public static class SingletonUtil
{
    /// <summary>The known instance, else a new one from the provider.</summary>
    public static TSingleton? Create<TSingleton, TProvider>()
        where TSingleton : class
        where TProvider : ISingletonProvider<TSingleton>, new()
    {
        if (InstanceContainer.Get<TSingleton>() is { } known)
            return known;
        var made = new TProvider().ProvideSingleton();
        if (made == null)
        {
            Log.Error($"SingletonUtil->Create: can NOT create singleton [{typeof(TSingleton).Name}] by provider [{typeof(TProvider).Name}]");
            return null;
        }
        InstanceContainer.Bind(made);
        (made as ISingletonCreateHandler)?.OnSingletonCreated();
        return made;
    }

    public static string DefaultResourcePath<TSingleton>() => $"singleton/{typeof(TSingleton).Name}";
}
