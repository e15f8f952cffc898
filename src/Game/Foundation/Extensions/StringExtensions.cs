using System.Diagnostics.CodeAnalysis;
using System.Text;

namespace SnowTown.Foundation.Extensions;

public static class StringExtensions
{
    /// <summary>Cuts long texts for the log.</summary>
    public static string SSubstring(this string text, int maxSize) =>
        text.Length <= maxSize ? text : text[..maxSize] + "... TRUNCATED";

    public static byte[] ToByteArray(this string text) => text.ToByteArray(Encoding.ASCII);
    public static byte[] ToByteArray(this string text, Encoding encoding) => encoding.GetBytes(text);
    public static bool IsNullOrEmpty([NotNullWhen(false)] this string? text) => string.IsNullOrEmpty(text);
}

public static class ObjectExtensions
{
    public static bool IsNumber(this object? obj) =>
        obj is sbyte or byte or short or ushort or int or uint or long or ulong or float or double or decimal;
}
