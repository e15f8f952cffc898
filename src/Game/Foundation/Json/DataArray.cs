/*
 * Holds the elements of a JSON array in a list and writes them back as text. Add, AddRange and the
 * constructor end in Insert, and Remove ends in RemoveAt, so a subclass that overrides those
 * virtual methods sees these changes too. Each change calls Changed, which keeps ToString from
 * returning the stored JSON text.
 */
using System.IO;

namespace SnowTown.Foundation.Json;

public class DataArray : DataElement, IList<DataElement?>
{
    readonly List<DataElement?> _items = [];

    public DataArray()
    {
    }

    public DataArray(IEnumerable<DataElement?> items)
    {
        ArgumentNullException.ThrowIfNull(items);
        AddRange(items);
    }

    public override DataType DataType => DataType.Array;
    public override int Count => _items.Count;
    public bool IsReadOnly => false;
    private protected override IEnumerable<DataElement?> Inner => _items;

    public override DataElement? this[int index]
    {
        get => _items[index];
        set
        {
            // Changed comes after the write, so an index out of range throws and marks nothing.
            _items[index] = value;
            Changed();
        }
    }

    /// <summary>Nothing is added for null.</summary>
    public void Add(DataElement? item)
    {
        // Add drops a null, but Insert and the indexer store it, and Write puts it out as null.
        if (item != null)
            Insert(Count, item);
    }

    public void AddRange(IEnumerable<DataElement?>? items)
    {
        foreach (var item in items ?? [])
            Add(item);
    }

    public virtual void Insert(int index, DataElement? item)
    {
        _items.Insert(index, item);
        Changed();
    }

    public virtual void RemoveAt(int index)
    {
        _items.RemoveAt(index);
        Changed();
    }

    public bool Remove(DataElement? item)
    {
        var index = IndexOf(item);
        if (index >= 0)
            RemoveAt(index);
        return index >= 0;
    }

    public virtual void Clear()
    {
        _items.Clear();
        Changed();
    }

    /// <summary>
    /// Nodes are compared by reference, so another node with the same value isn't found.
    /// </summary>
    public int IndexOf(DataElement? item) => _items.IndexOf(item);
    public bool Contains(DataElement? item) => _items.Contains(item);
    public void CopyTo(DataElement?[] array, int arrayIndex) => _items.CopyTo(array, arrayIndex);
    public override IEnumerator GetEnumerator() => _items.GetEnumerator();
    IEnumerator<DataElement?> IEnumerable<DataElement?>.GetEnumerator() => _items.GetEnumerator();

    protected internal override void Write(TextWriter writer)
    {
        writer.Write('[');
        for (var i = 0; i < _items.Count; i++)
        {
            if (i > 0)
                writer.Write(", ");
            (_items[i] ?? Null).Write(writer);
        }
        writer.Write(']');
    }
}
