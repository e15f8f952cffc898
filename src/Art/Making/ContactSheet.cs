/*
 * Lays pictures out in a grid with their names and saves it as a PNG. OfPack collects the textures
 * of a built pack, sorted by path so that the order is the same each time, and passes them to
 * Save, which also takes any other list.
 */
using System.IO;
using SkiaSharp;

namespace SnowTown.Art.Making;

/// <summary>Many small pictures with their names on one large one.</summary>
static class ContactSheet
{
    static readonly SKColor Ground = new(0xE4, 0xEC, 0xF6), Ink = new(0x5A, 0x60, 0x80);

    /// <summary>The pictures of a family, as the build made them.</summary>
    /// <param name="within">How the paths begin that are shown.</param>
    public static void OfPack(string folder, string family, int columns, string within = "")
    {
        var pack = Pack.Open(Path.Combine(AppContext.BaseDirectory, "content", family + ".pack"));
        Save(Path.Combine(folder, family + ".png"), columns, [.. pack.Entries
            .Where(e => e.Type == typeof(Texture) && e.Path.StartsWith(within, StringComparison.Ordinal)).Select(e => e.Path)
            .Order(StringComparer.Ordinal)
            .Select(path => (Path.GetFileName(path), (Texture)pack.Read(path, typeof(Texture))!))]);
    }

    public static void Save(string file, int columns, IReadOnlyList<(string Name, Texture Picture)> pictures)
    {
        // Each cell is as large as the widest and the highest picture; Max throws on an empty
        // list, so there must be at least one.
        var (width, height) = (pictures.Max(p => p.Picture.Width), pictures.Max(p => p.Picture.Height));
        // Rounds up: 15 pictures in 14 columns need 2 rows.
        var rows = (pictures.Count + columns - 1) / columns;
        using var sheet = new SKBitmap(new SKImageInfo(columns * width, rows * height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        // The canvas has its own block so that it is closed before the sheet is encoded.
        using (var canvas = new SKCanvas(sheet))
        {
            canvas.Clear(Ground);
            using var font = new SKFont(SKTypeface.Default, 12);
            using var ink = new SKPaint { Color = Ink, IsAntialias = true };
            for (var i = 0; i < pictures.Count; i++)
            {
                var (x, y) = (i % columns * width, i / columns * height);
                using var picture = SKBitmap.Decode(pictures[i].Picture.ToPng());
                canvas.DrawBitmap(picture, x, y, SKSamplingOptions.Default);
                // Drawn after the picture, so the name lies over its upper edge.
                canvas.DrawText(pictures[i].Name, x + 5, y + 14, SKTextAlign.Left, font, ink);
            }
        }
        // The full path comes first because a bare file name has no directory part to create.
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        using var data = sheet.Encode(SKEncodedImageFormat.Png, 90);
        File.WriteAllBytes(file, data.ToArray());
    }
}
