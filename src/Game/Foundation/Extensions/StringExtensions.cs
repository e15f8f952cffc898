/*
 * Formats texts and numbers for display and logs, turns text into bytes, and adds a standard
 * deviation and a type test for numbers. The short overloads hand on to fuller ones: ToByteArray
 * picks ASCII, and KiloFormat for float rounds down and leaves the unit to the int form.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Text;

namespace SnowTown.Foundation.Extensions;

public static class StringExtensions
{
    /// <summary>Cuts long texts for the log.</summary>
    public static string SSubstring(this string text, int maxSize) =>
        text.Length <= maxSize ? text : text[..maxSize] + "... TRUNCATED";

    /// <summary>
    /// Characters outside ASCII become question marks.
    /// </summary>
    public static byte[] ToByteArray(this string text) => text.ToByteArray(Encoding.ASCII);
    public static byte[] ToByteArray(this string text, Encoding encoding) => encoding.GetBytes(text);

    /// <summary>1.500K, 25.0K, 2.500M. Below a thousand, and below zero, the number as it is.</summary>
    public static string KiloFormat(this int num) => num switch
    {
        < 1_000 => num.ToString("0"),
        < 10_000 => $"{num / 1e3f:0.000}K",
        < 1_000_000 => $"{num / 1e3f:0.0}K",
        < 10_000_000 => $"{num / 1e6f:0.000}M",
        < 1_000_000_000 => $"{num / 1e6f:0.0}M",
        _ => $"{num / 1e9f:0.000}G",
    };

    public static string KiloFormat(this float num) => ((int)MathF.Floor(num)).KiloFormat();
    /// <summary>
    /// Lower case comes first because ToTitleCase leaves words in capitals alone: "BIG sale" gives
    /// "Big Sale".
    /// </summary>
    public static string ToTitle(this string text) =>
        CultureInfo.CurrentCulture.TextInfo.ToTitleCase(text.ToLower(CultureInfo.CurrentCulture));

    public static bool IsNullOrEmpty([NotNullWhen(false)] this string? text) => string.IsNullOrEmpty(text);
}

public static class DoubleExtensions
{
    /// <summary>Of the whole population; 0 for an empty list.</summary>
    public static double StandardDeviation(this IReadOnlyCollection<double> values)
    {
        // Average throws on an empty sequence, so DefaultIfEmpty puts in a single 0. For 2 and 4
        // the mean is 3, both squares are 1 and the result is 1.
        var mean = values.DefaultIfEmpty().Average();
        return Math.Sqrt(values.Select(value => (value - mean) * (value - mean)).DefaultIfEmpty().Average());
    }
}

public static class ObjectExtensions
{
    public static bool IsNumber(this object? obj) =>
        obj is sbyte or byte or short or ushort or int or uint or long or ulong or float or double or decimal;
}
