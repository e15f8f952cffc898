/*
 * Holds the members of a JSON object in an ordered dictionary and writes them in that order.
 * AddRange, Merge and the constructor add through the virtual Add, and removing a pair goes
 * through the virtual Remove, so a subclass sees those changes. The setter and the changing
 * methods call Changed, so that ToString writes the text anew.
 */
using System.Diagnostics.CodeAnalysis;
using System.IO;
using Pair = System.Collections.Generic.KeyValuePair<string, SnowTown.Foundation.Json.DataElement?>;

namespace SnowTown.Foundation.Json;

/// <summary>Members by key, in the order they were added.</summary>
public class DataObject : DataElement, IDictionary<string, DataElement?>
{
    readonly OrderedDictionary<string, DataElement?> _members = [];

    public DataObject()
    {
    }

    public DataObject(IEnumerable<Pair> items)
    {
        ArgumentNullException.ThrowIfNull(items);
        AddRange(items);
    }

    public override DataType DataType => DataType.Object;
    public override int Count => _members.Count;
    public bool IsReadOnly => false;
    public ICollection<string> Keys => _members.Keys;
    public ICollection<DataElement?> Values => _members.Values;
    private protected override IEnumerable<DataElement?> Inner => _members.Values;

    public override DataElement? this[string key]
    {
        // A missing key gives the Null node, while a member stored as null gives a null reference.
        get => _members.TryGetValue(key, out var value) ? value : Null;
        set
        {
            // A known key keeps its place and gets the new value; a new one goes to the end.
            _members[key] = value;
            Changed();
        }
    }

    public virtual void Add(string key, DataElement? value)
    {
        // A key that is already there throws ArgumentException, and AddRange then keeps the pairs
        // it added before.
        _members.Add(key, value);
        Changed();
    }

    public void Add(Pair pair) => Add(pair.Key, pair.Value);

    public void AddRange(IEnumerable<Pair> items)
    {
        ArgumentNullException.ThrowIfNull(items);
        foreach (var pair in items)
            Add(pair);
    }

    public override void Merge(DataElement? other)
    {
        // Anything but another object is ignored. {a:1} merged with {a:2, b:3} gives {a:1, b:3}; a
        // member holding null counts as present, and nodes are shared with the other tree, not
        // copied.
        foreach (var (key, value) in (other as DataObject)?.GetDataPairs() ?? [])
        {
            if (!ContainsKey(key))
                Add(key, value);
        }
    }

    public virtual bool Remove(string key)
    {
        Changed();
        return _members.Remove(key);
    }

    public virtual void Clear()
    {
        _members.Clear();
        Changed();
    }

    public override bool ContainsKey(string key) => _members.ContainsKey(key);
    public bool TryGetValue(string key, [MaybeNullWhen(false)] out DataElement? value) => _members.TryGetValue(key, out value);
    public bool Contains(Pair pair) => _members.Contains(pair);
    /// <summary>
    /// The value must match as well, and by reference, or nothing is removed.
    /// </summary>
    public bool Remove(Pair pair) => Contains(pair) && Remove(pair.Key);
    public void CopyTo(Pair[] array, int arrayIndex) => ((ICollection<Pair>)_members).CopyTo(array, arrayIndex);
    public override IEnumerable<Pair> GetDataPairs() => _members;
    public override IEnumerator GetEnumerator() => _members.GetEnumerator();
    IEnumerator<Pair> IEnumerable<Pair>.GetEnumerator() => _members.GetEnumerator();

    protected internal override void Write(TextWriter writer)
    {
        writer.Write('{');
        var separator = "";
        foreach (var (key, value) in _members)
        {
            writer.Write(separator);
            DataPrimitve.WriteText(writer, key);
            writer.Write(": ");
            (value ?? Null).Write(writer);
            separator = ", ";
        }
        writer.Write('}');
    }
}
