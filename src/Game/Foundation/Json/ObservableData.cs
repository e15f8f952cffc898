/*
 * Makes JSON objects and arrays that report changes to subscribers. Each override lets the base
 * class make the change first and then calls Tell with the items that came and went, so a change
 * that throws is not reported. Inherited methods such as Merge, AddRange and the array's Add
 * arrive at these overrides and report once per item. Only a container's own members are watched;
 * a change inside a child node is not reported by its parent.
 */
using SnowTown.Foundation.Tasks;
using Pair = System.Collections.Generic.KeyValuePair<string, SnowTown.Foundation.Json.DataElement?>;

namespace SnowTown.Foundation.Json;

public enum CollectionAction
{
    Add = 0,
    Move = 1,
    Remove = 2,
    Replace = 3,
    Reset = 4,
}

/// <summary>
/// Add fills only newItems and Remove only oldItems, Replace fills both, and Reset has everything
/// that was cleared in oldItems. No position is passed.
/// </summary>
public delegate void CollectionHandler<in TNode, in TItem>(
    TNode sender, CollectionAction action, IReadOnlyList<TItem> newItems, IReadOnlyList<TItem> oldItems);

/// <summary>An object that tells its subscribers of every change, once it is made.</summary>
public sealed class ObservableDataObject : DataObject
{
    readonly Subscribers<ObservableDataObject, Pair> _subscribers = new();

    public ObservableDataObject()
    {
    }

    /// <summary>
    /// The base constructor already calls the overridden Add. That works because field initializers
    /// run before it, so _subscribers exists by then.
    /// </summary>
    public ObservableDataObject(IEnumerable<Pair> items) : base(items)
    {
    }

    public override DataElement? this[string key]
    {
        get => base[key];
        set
        {
            // The old value must be read before the write replaces it; whether the key was known
            // decides between Replace and Add.
            var isKnown = TryGetValue(key, out var old);
            base[key] = value;
            if (isKnown)
                _subscribers.Tell(this, CollectionAction.Replace, [new(key, value)], [new(key, old)]);
            else
                _subscribers.Tell(this, CollectionAction.Add, [new(key, value)], []);
        }
    }

    public void Subscribe(CollectionHandler<ObservableDataObject, Pair> handler) => _subscribers.Add(handler);

    /// <summary>For as long as the target lives.</summary>
    public void Subscribe(IRetainer target, CollectionHandler<ObservableDataObject, Pair> handler) =>
        _subscribers.Add(target, handler);
    public void UnSubscribe(CollectionHandler<ObservableDataObject, Pair> handler) => _subscribers.Remove(handler);
    public void UnSubscribe(object target) => _subscribers.RemoveAllOf(target);

    public override void Add(string key, DataElement? value)
    {
        base.Add(key, value);
        _subscribers.Tell(this, CollectionAction.Add, [new(key, value)], []);
    }

    public override bool Remove(string key)
    {
        // An unknown key ends here, with nothing reported and the object not marked as changed.
        if (!TryGetValue(key, out var old))
            return false;
        base.Remove(key);
        _subscribers.Tell(this, CollectionAction.Remove, [], [new(key, old)]);
        return true;
    }

    public override void Clear()
    {
        // GetDataPairs returns the live members, so without the copy oldItems would be empty after
        // the clearing.
        var old = GetDataPairs().ToList();
        base.Clear();
        _subscribers.Tell(this, CollectionAction.Reset, [], old);
    }
}

/// <summary>An array that tells its subscribers of every change, once it is made.</summary>
public sealed class ObservableDataArray : DataArray
{
    readonly Subscribers<ObservableDataArray, DataElement?> _subscribers = new();

    public ObservableDataArray()
    {
    }

    public ObservableDataArray(IEnumerable<DataElement?> items) : base(items)
    {
    }

    public override DataElement? this[int index]
    {
        get => base[index];
        set
        {
            // A bad index throws here, before anything changes.
            var old = base[index];
            base[index] = value;
            _subscribers.Tell(this, CollectionAction.Replace, [value], [old]);
        }
    }

    public void Subscribe(CollectionHandler<ObservableDataArray, DataElement?> handler) => _subscribers.Add(handler);

    /// <summary>For as long as the target lives.</summary>
    public void Subscribe(IRetainer target, CollectionHandler<ObservableDataArray, DataElement?> handler) =>
        _subscribers.Add(target, handler);
    public void UnSubscribe(CollectionHandler<ObservableDataArray, DataElement?> handler) => _subscribers.Remove(handler);
    public void UnSubscribe(object target) => _subscribers.RemoveAllOf(target);

    public override void Insert(int index, DataElement? item)
    {
        base.Insert(index, item);
        _subscribers.Tell(this, CollectionAction.Add, [item], []);
    }

    public override void RemoveAt(int index)
    {
        // Read before the removal, as later items then move down to this index.
        var old = base[index];
        base.RemoveAt(index);
        _subscribers.Tell(this, CollectionAction.Remove, [], [old]);
    }

    public override void Clear()
    {
        var old = this.ToList<DataElement?>();
        base.Clear();
        _subscribers.Tell(this, CollectionAction.Reset, [], old);
    }
}
