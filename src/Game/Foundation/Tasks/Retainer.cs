namespace SnowTown.Foundation.Tasks;

/// <summary>Keeps things alive that others know only weakly, such as handlers, for as long as it lives itself.</summary>
public interface IRetainer
{
    void Retain(object obj);
}

public interface IRetainer<in TObject> : IRetainer
{
    void Retain(TObject obj);
}

public class Retainer : IRetainer
{
    // Two handlers of the same method are equal, and yet each needs to be kept.
    readonly HashSet<object> _objects = new(ReferenceEqualityComparer.Instance);

    public int Count => _objects.Count;
    public void Retain(object obj) => _objects.Add(obj);
}

public sealed class Retainer<TObject> : Retainer, IRetainer<TObject> where TObject : class
{
    public void Retain(TObject obj) => base.Retain(obj);
}

public static class ActionExtensions
{
    public static void SafeFire(this Action? action) => action?.Invoke();
    public static void SafeFire<T>(this Action<T>? action, T first) => action?.Invoke(first);
    public static void SafeFire<T1, T2>(this Action<T1, T2>? action, T1 first, T2 second) => action?.Invoke(first, second);

    public static void SafeFire<T1, T2, T3>(this Action<T1, T2, T3>? action, T1 first, T2 second, T3 third) =>
        action?.Invoke(first, second, third);
}
