namespace Kiln;

/// <summary>16-bit samples, interleaved when stereo.</summary>
public class AudioClip(short[] samples, int channels = 2, int rate = 44100) : EngineObject
{
    public short[] Samples => samples;
    public int Channels => channels;
    public int Rate => rate;
    public int Length => samples.Length / channels;
    public float Seconds => Length / (float)rate;
}
