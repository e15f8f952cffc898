using System.IO;
using System.Text;

namespace SnowTown.Foundation.Json;

public enum DataType
{
    String = 0,
    Number = 1,
    Object = 2,
    Array = 3,
    Boolean = 4,
    Null = 5,
}

/// <summary>
/// A node of a JSON tree. Settings are read without asking what a node is: by position, by key, and by assigning it to a
/// plain value. What isn't there reads as <see cref="Null"/>.
/// </summary>
public abstract partial class DataElement : IEnumerable
{
    string? _json;      // as it was parsed; holds until anything in the tree changes
    bool _isChanged;

    public static DataElement Null => NullElement.Instance;

    public static IJsonParser Parser { get; } = new TokenJsonParser();

    public abstract DataType DataType { get; }
    public bool IsNull => this == Null;
    public virtual int Count => 0;

    /// <summary>Null where the JSON text has a null.</summary>
    public virtual DataElement? this[int index]
    {
        get => Null;
        set { }
    }

    public virtual DataElement? this[string key]
    {
        get => Null;
        set { }
    }

    public static DataElement Parse(string json)
    {
        var root = Parser.Parse(json);
        if (!root.IsNull)
            root._json = json;
        root.ForgetChanges();
        return root;
    }

    public virtual bool ContainsKey(string key) => false;
    public virtual IEnumerable<KeyValuePair<string, DataElement?>> GetDataPairs() => [];
    public virtual IEnumerator GetEnumerator() => Array.Empty<DataElement>().GetEnumerator();

    /// <summary>Takes over the other's members that are missing here; present ones stay as they are.</summary>
    public virtual void Merge(DataElement? other)
    {
    }

    /// <summary>The JSON text of an object or array; of a plain value just that value.</summary>
    public override string ToString()
    {
        if (_json != null && !IsChanged)
            return _json;
        var writer = new StringWriter();
        Save(writer);
        return writer.ToString();
    }

    public void Save(Stream stream)
    {
        ArgumentNullException.ThrowIfNull(stream);
        using var writer = new StreamWriter(stream, new UTF8Encoding(false), leaveOpen: true);
        Save(writer);
    }

    public void Save(TextWriter textWriter)
    {
        ArgumentNullException.ThrowIfNull(textWriter);
        Write(textWriter);
    }

    protected internal abstract void Write(TextWriter writer);
    protected void Changed() => _isChanged = true;

    /// <summary>The nodes right below.</summary>
    private protected virtual IEnumerable<DataElement?> Inner => [];

    bool IsChanged => _isChanged || Inner.Any(static node => node is { IsChanged: true });

    void ForgetChanges()
    {
        _isChanged = false;
        foreach (var node in Inner)
            node?.ForgetChanges();
    }
}

/// <summary>Stands for everything that isn't there.</summary>
public sealed class NullElement : DataElement
{
    public static readonly NullElement Instance = new();

    NullElement()
    {
    }

    public override DataType DataType => DataType.Null;
    public override string ToString() => "";
    protected internal override void Write(TextWriter writer) => writer.Write("null");
}
