/*
 * Wraps one plain value as a leaf of the JSON tree and writes it with the invariant culture.
 * DataType decides whether Write quotes it, and WriteText does the escaping, for DataObject's keys
 * as well.
 */
using System.Globalization;
using System.IO;

namespace SnowTown.Foundation.Json;

/// <summary>A plain value: a text, a number, a truth, a date.</summary>
public sealed class DataPrimitve(object? value) : DataElement
{
    public object? Value => value;

    public override DataType DataType => value switch
    {
        null => DataType.Null,
        bool => DataType.Boolean,
        string or char or DateTime or DateTimeOffset or Guid or TimeSpan or Uri => DataType.String,
        _ => DataType.Number,
    };

    public int ToInt() => To<int>();
    public override string ToString() => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";

    internal T To<T>() where T : struct => (T)Convert.ChangeType(value, typeof(T), CultureInfo.InvariantCulture)!;

    protected internal override void Write(TextWriter writer)
    {
        var text = ToString();
        // JSON has no number for NaN or the infinities, so they are written as quoted text; the
        // ending also matches -Infinity.
        if (DataType == DataType.String || value is double.NaN or float.NaN
            || text.EndsWith("Infinity", StringComparison.Ordinal))
            WriteText(writer, text);
        else
            writer.Write(value switch { null => "null", bool truth => truth ? "true" : "false", _ => text });
    }

    internal static void WriteText(TextWriter writer, string text)
    {
        writer.Write('"');
        foreach (var letter in text)
        {
            if (letter is '"' or '\\')
                writer.Write('\\');
            if (letter < ' ')
                writer.Write($"\\u{(int)letter:x4}");
            else
                writer.Write(letter);
        }
        writer.Write('"');
    }
}
