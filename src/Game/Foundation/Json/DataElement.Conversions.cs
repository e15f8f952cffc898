/*
 * Converts between JSON nodes and plain .NET values. ToDataElement builds whole trees: nodes pass
 * through, text is tested before rows because a string is also a row of characters, maps and rows
 * recurse, and the rest goes to ToDataPrimitive. The operators into DataElement wrap one value in
 * a DataPrimitve. Those out of it go through To, which converts between types, or Held, which
 * takes only a value stored as the wanted type; string uses ToString instead.
 */
namespace SnowTown.Foundation.Json;

// Nodes turn into plain values and back wherever one is wanted.
public abstract partial class DataElement
{
    /// <summary>What a missing address reads as.</summary>
    public static Uri ErrorUri { get; } = new("about:blank");

    /// <summary>
    /// Null itself and unlisted types give the Null node. That is a node and no null reference, so
    /// DataArray.Add keeps it, and ToDataElement of a row 1, null has two elements.
    /// </summary>
    public static DataElement ToDataPrimitive(object? value) =>
        value is bool or byte or sbyte or short or ushort or int or uint or long or ulong or float or double or decimal
            or char or string or DateTime or DateTimeOffset or TimeSpan or Guid or Uri
            ? new DataPrimitve(value)
            : Null;

    /// <summary>Maps become objects, other rows of values become arrays.</summary>
    public static DataElement ToDataElement(object? value) => value switch
    {
        DataElement element => element,
        string text => new DataPrimitve(text),
        IDictionary map => new DataObject(
            map.Keys.Cast<object>().Select(key => KeyValuePair.Create(key.ToString()!, (DataElement?)ToDataElement(map[key])))),
        IEnumerable row => new DataArray(row.Cast<object?>().Select(ToDataElement)),
        _ => ToDataPrimitive(value),
    };

    public static implicit operator DataElement(bool value) => new DataPrimitve(value);
    public static implicit operator DataElement(byte value) => new DataPrimitve(value);
    public static implicit operator DataElement(sbyte value) => new DataPrimitve(value);
    public static implicit operator DataElement(short value) => new DataPrimitve(value);
    public static implicit operator DataElement(ushort value) => new DataPrimitve(value);
    public static implicit operator DataElement(char value) => new DataPrimitve(value);
    public static implicit operator DataElement(int value) => new DataPrimitve(value);
    public static implicit operator DataElement(uint value) => new DataPrimitve(value);
    public static implicit operator DataElement(long value) => new DataPrimitve(value);
    public static implicit operator DataElement(ulong value) => new DataPrimitve(value);
    public static implicit operator DataElement(float value) => new DataPrimitve(value);
    public static implicit operator DataElement(double value) => new DataPrimitve(value);
    public static implicit operator DataElement(decimal value) => new DataPrimitve(value);
    /// <summary>
    /// A null text is wrapped too. Such a node has DataType Null and is written as null, but its
    /// IsNull is false, because that compares with the one shared Null node.
    /// </summary>
    public static implicit operator DataElement(string? value) => new DataPrimitve(value);
    public static implicit operator DataElement(DateTime value) => new DataPrimitve(value);
    public static implicit operator DataElement(DateTimeOffset value) => new DataPrimitve(value);
    public static implicit operator DataElement(TimeSpan value) => new DataPrimitve(value);
    public static implicit operator DataElement(Guid value) => new DataPrimitve(value);
    public static implicit operator DataElement(Uri value) => new DataPrimitve(value);

    public static implicit operator bool(DataElement? element) => To<bool>(element);
    public static implicit operator byte(DataElement? element) => To<byte>(element);
    public static implicit operator sbyte(DataElement? element) => To<sbyte>(element);
    public static implicit operator short(DataElement? element) => To<short>(element);
    public static implicit operator ushort(DataElement? element) => To<ushort>(element);
    /// <summary>
    /// An object, an array or the Null node reads as 0 here, where the other number operators
    /// throw.
    /// </summary>
    public static implicit operator int(DataElement? element) => element is DataPrimitve ? To<int>(element) : 0;
    public static implicit operator uint(DataElement? element) => To<uint>(element);
    public static implicit operator long(DataElement? element) => To<long>(element);
    public static implicit operator ulong(DataElement? element) => To<ulong>(element);
    public static implicit operator float(DataElement? element) => To<float>(element);
    public static implicit operator double(DataElement? element) => To<double>(element);
    public static implicit operator decimal(DataElement? element) => To<decimal>(element);
    public static implicit operator char(DataElement? element) => To<char>(element);
    /// <summary>
    /// The result is never null: a null reference and the Null node both give an empty text, an
    /// object or array its JSON.
    /// </summary>
    public static implicit operator string(DataElement? element) => element?.ToString() ?? "";
    public static implicit operator DateTime(DataElement? element) => Held<DateTime>(element);
    public static implicit operator DateTimeOffset(DataElement? element) => Held<DateTimeOffset>(element);
    /// <summary>
    /// MinValue keeps a null reference apart from a stored span of zero.
    /// </summary>
    public static implicit operator TimeSpan(DataElement? element) =>
        element == null ? TimeSpan.MinValue : Held<TimeSpan>(element);
    public static implicit operator Guid(DataElement? element) => Held<Guid>(element);
    public static implicit operator Uri(DataElement? element) => element == null ? ErrorUri : Held<Uri>(element);

    /// <summary>
    /// Convert.ChangeType does the work for plain values: the text "12" read as int gives 12, 2.5
    /// gives 2 because halves go to the even number, and 300 read as byte throws OverflowException.
    /// Only a null reference gives the default; an object, an array or the Null node throws.
    /// </summary>
    static T To<T>(DataElement? element) where T : struct => element switch
    {
        null => default,
        DataPrimitve primitive => primitive.To<T>(),
        _ => throw new InvalidCastException($"A JSON {element.DataType} is no {typeof(T).Name}"),
    };

    /// <summary>
    /// Nothing is parsed or converted: a DateTime must have been stored as a DateTime, and a date
    /// held as text throws InvalidCastException.
    /// </summary>
    static T Held<T>(DataElement? element) => element switch
    {
        null => default!,
        DataPrimitve { Value: T value } => value,
        _ => throw new InvalidCastException($"A JSON {element.DataType} is no {typeof(T).Name}"),
    };
}
