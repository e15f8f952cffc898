using System.IO;
using SkiaSharp;
using SnowTown.Art.Making;

namespace SnowTown.Art.Places.Sheets;

/// <summary>Every model of a pack side by side, each as large as it fits.</summary>
static class ModelSheet
{
    const int Size = 240, Columns = 6;

    public static void Draw(Pack pack, string file)
    {
        var models = pack.Entries.Where(e => e.Type == typeof(Model)).Select(e => e.Path).Order(StringComparer.Ordinal).ToArray();
        if (models.Length < 2)
            return;
        var pictures = Darkroom.Use(() => Array.ConvertAll(models, path => Photograph((Model)pack.Read(path, typeof(Model))!)));
        using var sheet = new SKBitmap(Columns * Size, (models.Length + Columns - 1) / Columns * Size);
        using (var canvas = new SKCanvas(sheet))
        {
            canvas.Clear(new SKColor(0xFFDCE6F5));
            using var ink = new SKPaint { Color = SKColors.Black, IsAntialias = true };
            using var font = new SKFont(SKTypeface.Default, 15);
            for (var i = 0; i < models.Length; i++)
            {
                var (x, y) = (i % Columns * Size, i / Columns * Size);
                using var picture = SKBitmap.Decode(pictures[i]);
                canvas.DrawBitmap(picture, x, y, SKSamplingOptions.Default);
                canvas.DrawText(models[i], x + 8, y + 18, SKTextAlign.Left, font, ink);
            }
        }
        using var data = sheet.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(file, data.ToArray());
    }

    static byte[] Photograph(Model model)
    {
        using var studio = new Studio();
        studio.Add(model);
        studio.Camera.Far = 10000;
        studio.LookFrom(new(0.5f, 0.45f, 1));
        return studio.Photograph(Size, Size).ToPng();
    }
}
