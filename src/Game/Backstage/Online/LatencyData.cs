namespace SnowTown.Backstage.Online;

/// <summary>How long a message takes one way, without the samples that lie far off.</summary>
public sealed class LatencyData
{
    public const int NUM_OF_SAMPLES = 10;
    const float FarOff = 0.35f;   // share of the average

    readonly List<float> _samplesList = [];
    float _lastTime;

    public bool IsFinished => _samplesList.Count == NUM_OF_SAMPLES;

    public void Reset() => _samplesList.Clear();
    public void StartSample() => _lastTime = Clock.RealNow;
    public void EndSample() => _samplesList.Add((Clock.RealNow - _lastTime) / 2);

    /// <summary>Not a number when the samples have nothing in common.</summary>
    public float CalcLatency()
    {
        var average = CalcAverage(_samplesList);
        return CalcAverage(_samplesList.FindAll(sample => !(MathF.Abs((sample - average) / average) > FarOff)));
    }

    public static float CalcAverage(List<float> list) => list.Sum() / list.Count;
}
