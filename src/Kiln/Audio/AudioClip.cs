namespace Kiln;

/// <summary>16-bit samples, interleaved when stereo.</summary>
public class AudioClip(short[] samples, int channels = 2, int rate = AudioClip.UsualRate) : EngineObject
{
    /// <summary>Samples a second, as sounds are made and mixed.</summary>
    public const int UsualRate = 48000;

    public virtual short[] Samples => samples;

    /// <summary>How much of it is there already.</summary>
    internal virtual int Ready => Length;
    public int Channels => channels;
    public int Rate => rate;
    public int Length => samples.Length / channels;

    /// <summary>Each time it sounds higher or lower by up to this share, as steps in snow do. 0 for what has a note.</summary>
    public float Spread { get; init; }

    /// <summary>Recordings of the same sound: this one, and those beside it whose names end with ~2, ~3 ...</summary>
    internal IReadOnlyList<AudioClip> Takes => field ??= [this, .. Others()];

    public float Seconds => Length / (float)rate;

    IEnumerable<AudioClip> Others()
    {
        for (var take = 2; Name != "" && Resources.Get<AudioClip>($"{Name}~{take}") is { } other; take++)
            yield return other;
    }
}
