using SnowTown.Foundation.Tasks;

namespace SnowTown.Foundation.Json;

/// <summary>Who wants to hear of a node's changes: some for good, some only while their retainer lives.</summary>
sealed class Subscribers<TNode, TItem>
{
    readonly List<CollectionHandler<TNode, TItem>> _handlers = [];
    readonly List<Collections.WeakReference<CollectionHandler<TNode, TItem>>> _autoReleaseHandlers = [];

    public void Add(CollectionHandler<TNode, TItem> handler)
    {
        if (!_handlers.Contains(handler))
            _handlers.Add(handler);
    }

    public void Add(IRetainer target, CollectionHandler<TNode, TItem> handler)
    {
        _autoReleaseHandlers.Add(new(handler));
        target.Retain(handler);
    }

    public void Remove(CollectionHandler<TNode, TItem> handler) => _handlers.Remove(handler);
    public void RemoveAllOf(object target) => _handlers.RemoveAll(handler => handler.Target == target);

    /// <summary>Handlers may subscribe and leave meanwhile; that counts from the next change on.</summary>
    public void Tell(TNode sender, CollectionAction action, IReadOnlyList<TItem> newItems, IReadOnlyList<TItem> oldItems)
    {
        if (_handlers.Count + _autoReleaseHandlers.Count == 0)
            return;
        _autoReleaseHandlers.RemoveAll(handler => !handler.IsAlive);
        foreach (var handler in _handlers.Concat(_autoReleaseHandlers.Select(handler => handler.Target)).ToList())
            handler?.Invoke(sender, action, newItems, oldItems);
    }
}
