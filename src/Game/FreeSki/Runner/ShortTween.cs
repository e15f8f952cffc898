namespace SnowTown.FreeSki.Runner;

/// <summary>A value that moves in game time, told once a frame and from the first call on.</summary>
public static class ShortTween
{
    public static IEnumerator Play(float duration, Action<float> callback) => Play(duration, 0, 1, callback);

    public static IEnumerator Play(float duration, float startValue, float endValue, Action<float> callback)
    {
        for (var time = 0f; time < duration - Clock.RealDelta / 2; time += Clock.Delta)
        {
            callback(startValue + (endValue - startValue) * time / duration);
            yield return null;
        }
        callback(endValue);
    }
}
