/*
 * Gathers a run's sound step by step and writes it out at the end. Begin opens the mixer that Step
 * draws from, so it has to come first. Samples, step count and list outlive another Begin, so
 * times run on, and Save writes all that has been gathered.
 */
using System.Globalization;
using System.IO;
using System.Text;

namespace SnowTown.Playing;

/// <summary>What a run sounds like, as a WAV file; beside it a list that says when each sound began.</summary>
sealed class Recording(string file)
{
    const int Rate = AudioClip.UsualRate, StepsPerSecond = 60, Channels = 2;

    readonly List<float> _samples = [];
    readonly StringBuilder _list = new();
    Mixer _mixer = null!;
    int _steps, _listed;

    /// <summary>Also after a restart, which it writes on the same tape.</summary>
    public void Begin() => (_mixer, _listed) = (AudioSystem.OpenUnheard(), 0);

    public void Step()
    {
        // Runs before the step is counted, so a sound found on the first step is listed at 0.00.
        for (; _listed < AudioSystem.Started.Count; _listed++)
            _list.Append(CultureInfo.InvariantCulture, $"{_steps / (float)StepsPerSecond:0.00} {AudioSystem.Started[_listed]}\n");
        // Whole blocks may overshoot; as totals are compared, the next step then mixes less. The
        // long keeps steps times rate from overflowing.
        for (_steps++; _samples.Count < (long)_steps * Rate / StepsPerSecond * Channels;)
            _samples.AddRange(_mixer.MixBlock());
    }

    public void Save()
    {
        const int size = Channels * sizeof(float);
        // A bare file name has an empty folder name, which CreateDirectory refuses; hence the full
        // path.
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        File.WriteAllText(Path.ChangeExtension(file, ".txt"), _list.ToString());
        using var wave = new BinaryWriter(File.Create(file));
        wave.Write("RIFF"u8);
        // Bytes after this field: 4 for WAVE, 24 for the format chunk, 8 for the data chunk's
        // head, then the samples.
        wave.Write(36 + _samples.Count * sizeof(float));
        wave.Write("WAVEfmt "u8);
        wave.Write(16);
        wave.Write((short)3);   // floating point
        wave.Write((short)Channels);
        wave.Write(Rate);
        wave.Write(Rate * size);
        wave.Write((short)size);
        wave.Write((short)(8 * sizeof(float)));
        wave.Write("data"u8);
        wave.Write(_samples.Count * sizeof(float));
        foreach (var sample in _samples)
            wave.Write(sample);
    }
}
