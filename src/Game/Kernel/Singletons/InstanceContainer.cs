/*
 * Keeps one table from class to instance that the singleton bases and SingletonUtil share. The key
 * is the instance's own runtime class, and Get wants an exact match, so asking for a base class
 * doesn't find what is bound under a derived one.
 */
namespace SnowTown.Kernel.Singletons;

/// <summary>At most one instance for each class.</summary>
public static class InstanceContainer
{
    static readonly PerRun<Dictionary<Type, object>> typeInstanceMaps = new(() => []);

    /// <summary>
    /// The first instance stays; binding it again is silent, and null is ignored.
    /// </summary>
    public static void Bind(object? instance)
    {
        if (instance == null || typeInstanceMaps.Value.TryAdd(instance.GetType(), instance))
            return;
        var type = instance.GetType().Name;
        var known = Get(instance.GetType())!;
        if (known != instance)
            Log.Warning($"InstanceContainer->Bind: can NOT bind type [{type}] to instance [{type}], "
                + $"because type ALREADY bind to other instance [{known.GetType().Name}]");
    }

    public static void Unbind(object? instance, params Type[] types)
    {
        foreach (var type in types)
        {
            // Only the instance that holds the entry can remove it, so a discarded duplicate
            // leaves the first one bound.
            if (instance != null && Get(type) == instance)
                typeInstanceMaps.Value.Remove(type);
        }
    }

    public static void UnbindAll(object? instance)
    {
        if (instance != null)
            Unbind(instance, instance.GetType());
    }

    public static object? Get(Type type) => typeInstanceMaps.Value.GetValueOrDefault(type);
    public static T? Get<T>() where T : class => Get(typeof(T)) as T;
}
