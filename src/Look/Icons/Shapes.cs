using System.Globalization;
using SkiaSharp;

namespace SnowTown.Look.Icons;

/// <summary>
/// A part of an icon as path data. Flat parts get neither outline nor shade of their own; a line above 0 is drawn as a stroke.
/// </summary>
sealed record Layer(string Path, SKColor Color, float Line = 0, bool IsFlat = false);

/// <summary>What icons are made of, in a box of 100 x 100 with y down.</summary>
static class Shapes
{
    public const string Heart =
        "M50 86 C20 66 8 50 8 33 C8 18 19 10 30 10 C40 10 47 16 50 24 C53 16 60 10 70 10 C81 10 92 18 92 33 C92 50 80 66 50 86 Z";

    public static Layer Fill(SKColor color, string path) => new(path, color);

    public static Layer Flat(SKColor color, string path) => new(path, color, 0, true);

    public static Layer Line(SKColor color, float width, string path) => new(path, color, width, true);

    /// <summary>A line thick enough to be a part of the object: it gets the outline too.</summary>
    public static Layer Bar(SKColor color, float width, string path) => new(path, color, width);

    public static string Disc(float x, float y, float r) => Oval(x, y, r, r);

    public static string Oval(float x, float y, float rx, float ry) =>
        Text($"M{x - rx} {y} a{rx} {ry} 0 1 0 {2 * rx} 0 a{rx} {ry} 0 1 0 {-2 * rx} 0 Z ");

    public static string Block(float x, float y, float w, float h, float r) =>
        Text($"M{x + r} {y} h{w - 2 * r} a{r} {r} 0 0 1 {r} {r} v{h - 2 * r} a{r} {r} 0 0 1 {-r} {r} ") +
        Text($"h{-(w - 2 * r)} a{r} {r} 0 0 1 {-r} {-r} v{-(h - 2 * r)} a{r} {r} 0 0 1 {r} {-r} Z ");

    /// <summary>A star with rounded points.</summary>
    public static string Star(float x, float y, float outer, float inner, int points = 5)
    {
        var path = "";
        for (var i = 0; i < points; i++)
        {
            var (before, tip, after, valley) =
                (At(i - 0.11f, outer * 0.84f), At(i, outer), At(i + 0.11f, outer * 0.84f), At(i + 0.5f, inner));
            path += $"{(i == 0 ? 'M' : 'L')}{before} Q{tip} {after} L{valley} ";
        }
        return path + "Z ";

        string At(float step, float r) =>
            Text($"{x + r * MathF.Sin(MathF.Tau * step / points):F1} {y - r * MathF.Cos(MathF.Tau * step / points):F1}");
    }

    public static string Gear(float x, float y, float r, int teeth)
    {
        var path = "";
        for (var i = 0; i < teeth; i++)
            foreach (var (step, radius) in new[] { (-0.30f, r * 0.78f), (-0.20f, r), (0.20f, r), (0.30f, r * 0.78f) })
            {
                var angle = MathF.Tau * (i + step) / teeth;
                path += Text($"{(path == "" ? 'M' : 'L')}{x + radius * MathF.Sin(angle):F1} {y - radius * MathF.Cos(angle):F1} ");
            }
        return path + "Z " + Disc(x, y, r * 0.34f);
    }

    static string Text(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);
}
