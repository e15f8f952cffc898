namespace Injection;

/// <summary>What commands listen to; comes after the listeners.</summary>
public interface ISignal
{
    event Action<object?[]>? Dispatched;
}
