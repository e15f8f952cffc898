/*
 * Renders the full list of sounds and saves them as numbered PNG sheets of up to 25 cells. Draw
 * renders in parallel but keeps the list's order, then hands each chunk to Save, which gives every
 * sound a cell. There DrawWave fills the top 50 rows and DrawSpectrum the 150 below, both from the
 * average of left and right, and the label is written over them last.
 */
using System.IO;
using SkiaSharp;
using SnowTown.Art.Sounds.Synthesis;

namespace SnowTown.Art.Sounds.Sheets;

/// <summary>
/// Draws sounds for the eye: the waveform above, the spectrogram below (50 Hz to 20 kHz, each octave equally high, brightness
/// over 80 dB).
/// </summary>
static class SoundSheet
{
    const int Columns = 5, Wide = 300, High = 200, WaveHigh = 50, Gap = 6, PerSheet = 25;

    public static void Draw(string folder)
    {
        Directory.CreateDirectory(folder);
        var sheet = 0;
        foreach (var part in SoundFamily.Everything().AsParallel().AsOrdered().Select(s => (s.Path, Sound: s.Render()))
            .Chunk(PerSheet))
            Save(part, Path.Combine(folder, $"sounds-{++sheet}.png"));
    }

    static void Save((string Path, Sound Sound)[] sounds, string file)
    {
        var rows = (sounds.Length + Columns - 1) / Columns;
        using var picture = new SKBitmap(Columns * (Wide + Gap), rows * (High + Gap));
        using (var canvas = new SKCanvas(picture))
        {
            canvas.Clear(SKColors.Black);
            for (var i = 0; i < sounds.Length; i++)
            {
                var (left, top) = (i % Columns * (Wide + Gap), i / Columns * (High + Gap));
                DrawWave(picture, sounds[i].Sound, left, top);
                DrawSpectrum(picture, sounds[i].Sound, left, top + WaveHigh);
                using var ink = new SKPaint { Color = SKColors.White };
                using var font = new SKFont(SKTypeface.Default, 12);
                canvas.DrawText($"{sounds[i].Path.Split('/')[^1]}  {sounds[i].Sound.Seconds:0.00} s", left + 4, top + 12,
                    SKTextAlign.Left, font, ink);
            }
        }
        using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(file, data.ToArray());
    }

    static void DrawWave(SKBitmap picture, Sound sound, int left, int top)
    {
        var samples = Spectrum.Middle(sound);
        for (var x = 0; x < Wide; x++)
        {
            // The long product avoids overflow, as x * Length can pass the int range from about
            // 7.2 million samples. The slice below keeps at least one sample even when the sound
            // has fewer than 300.
            var from = (int)((long)x * samples.Length / Wide);
            var part = samples.AsSpan(from, Math.Max(1, (int)((long)(x + 1) * samples.Length / Wide) - from));
            var (low, peak) = (0f, 0f);
            foreach (var s in part)
                (low, peak) = (Math.Min(low, s), Math.Max(peak, s));
            // Bitmap rows grow downward, so the peak is negated: a peak of 1 starts 25 rows above
            // the middle. Low and peak both start at 0, so silence still draws the centre line.
            for (var y = (int)(-peak * WaveHigh / 2); y <= -low * WaveHigh / 2; y++)
                picture.SetPixel(left + x, top + WaveHigh / 2 + y, new SKColor(120, 200, 255));
        }
    }

    static void DrawSpectrum(SKBitmap picture, Sound sound, int left, int top)
    {
        const int high = High - WaveHigh;
        var samples = Spectrum.Middle(sound);
        // A longer window separates close pitches better but blurs time, which matters less when
        // 300 columns cover 3 seconds or more.
        var size = sound.Seconds < 3 ? 2048 : 8192;
        for (var x = 0; x < Wide; x++)
        {
            var levels = Spectrum.At(samples, (int)((long)x * samples.Length / Wide) - size / 2, size);
            for (var y = 0; y < high; y++)
            {
                var (from, to) = ((int)(Frequency(y + 1) * size / Sound.Rate), (int)(Frequency(y) * size / Sound.Rate));
                // Low rows are narrower than one bin, so the range is widened to hold at least
                // one; high rows cover several and show the strongest. The sample rate must be
                // high enough for 20 kHz to lie inside levels.
                var level = levels[from..Math.Clamp(to + 1, from + 1, levels.Length)].Max();
                // The 1e-9 avoids the logarithm of zero. Level 1 gives 1, level 0.01 is -40 dB and
                // gives 0.5, and -80 dB or less gives black.
                picture.SetPixel(left + x, top + y, Heat(1 + 20 * MathF.Log10(level + 1e-9f) / 80));
            }
        }

        static double Frequency(int y) => 50 * Math.Pow(400, 1 - (double)y / high);
    }

    static SKColor Heat(float level)
    {
        var x = Math.Clamp(level, 0, 1);
        return new SKColor(Part(x * 2.2f - 0.5f), Part(x * 2.2f - 1.1f), Part(x < 0.5f ? x * 1.6f : 1.6f - x * 1.6f));

        static byte Part(float value) => (byte)(255 * Math.Clamp(value, 0, 1));
    }
}
