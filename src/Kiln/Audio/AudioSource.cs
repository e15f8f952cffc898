namespace Kiln;

/// <summary>16-bit samples, interleaved when stereo.</summary>
public class AudioClip(short[] samples, int channels = 2, int rate = 44100) : EngineObject
{
    public short[] Samples => samples;
    public int Channels => channels;
    public int Rate => rate;
    public float Seconds => samples.Length / (float)(channels * rate);
}

public class AudioGroup
{
    public static AudioGroup Named(string name) => throw new NotImplementedException();
    public float Volume { get; set; } = 1;
    public bool Mute { get; set; }
}

public class AudioSource : SceneComponent
{
    public AudioClip? Clip { get; set; }
    public AudioGroup? Group { get; set; }
    public bool Loop { get; set; }
    public bool Mute { get; set; }
    public bool PlayOnStart { get; set; }
    public float Volume { get; set; } = 1;

    /// <summary>False while paused; counted by the clock, not the device.</summary>
    public bool IsPlaying => throw new NotImplementedException();

    /// <summary>Goes on after <see cref="Pause"/>, else from the beginning.</summary>
    public void Play() => throw new NotImplementedException();
    public void Pause() => throw new NotImplementedException();
    public void Stop() => throw new NotImplementedException();
}
