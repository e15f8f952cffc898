/*
 * Wets the coat and lets it run down. Rinse and Melt raise _wet, a map half as fine as _thick;
 * Flow, called by Step, then slides the thickness in the wet rows and dries the map afterwards, so
 * that both steps start from the same wetness. InitRun must have filled _run, which gives each
 * column its own speed.
 */
namespace SnowTown.Spa.Cream;

// Water takes nothing away: it makes wet, and what is wet slides down her face in tongues.
public sealed partial class CreamCoat
{
    const int WetSize = 128, Times = Size / WetSize, Tongues = 34;
    const float Wet = 0.02f;                                  // less than that is dry
    const float SlideSpeed = 0.16f, DrySeconds = 1.25f;       // metres a second

    readonly float[] _wet = new float[WetSize * WetSize], _run = new float[Size];

    void InitRun()
    {
        var chance = new Chance(4);
        float[] coarse = [.. Enumerable.Range(0, Tongues + 2).Select(_ => chance.Next(0f, 1f))];
        for (var x = 0; x < Size; x++)
        {
            // Runs from 0 to 33.87, so coarse is read up to index 34. The speeds lie between 0.35
            // and 1.85.
            var at = x * Tongues / (float)Size;
            _run[x] = 0.35f + 1.5f * MathF.Pow(float.Lerp(coarse[(int)at], coarse[(int)at + 1], Ramp(0, 1, at % 1)), 2);
        }
    }

    public float WetAt(Vector2 uv) => _wet[Index(uv, WetSize)];

    public void Rinse(Vector2 at, float seconds) =>
        Each(_wet, WetSize, at, Water * _map.Scale(at), (ref float wet, int _, Vector2 off) =>
        wet = MathF.Max(wet, MathF.Min(1, wet + Ramp(1, 0.3f, off.Length()) * seconds * 9)));

    /// <summary>What the water missed goes by itself.</summary>
    public void Melt() => Array.Fill(_wet, 1);

    void Flow(float seconds)
    {
        var (low, high) = (WetSize, -1);
        for (var i = 0; i < _wet.Length; i++)
            if (_wet[i] >= Wet)
                (low, high) = (Math.Min(low, i / WetSize), i / WetSize);
        if (high < 0)
            return;
        Touch(0, low * Times, Size, (high + 1) * Times);
        // Upwards, because each row takes its foam from higher ones, which must still be
        // unchanged; only the cap at the top breaks this.
        for (var y = low * Times; y < (high + 1) * Times; y++)
            SlideRow(y, seconds);
        Dry(seconds);
    }

    /// <summary>Down the texture is down the face.</summary>
    void SlideRow(int y, float seconds)
    {
        var way = SlideSpeed * _map.Scale(new(0.5f, (y + 0.5f) / Size)).Y * seconds * Size;
        for (var x = 0; x < Size; x++)
        {
            var wet = _wet[y / Times * WetSize + x / Times];
            if (wet < Wet)
                continue;
            // With a scale of 2, wet and run of 1 and 1/60 s, row 100 reads from 101.37: 63% of
            // row 101 and 37% of 102.
            var from = MathF.Min(y + wet * _run[x] * way, Size - 2);
            var above = float.Lerp(_thick[(int)from * Size + x], _thick[((int)from + 1) * Size + x], from % 1);
            // thin rests go fast
            _thick[y * Size + x] = MathF.Max(0, above - wet * seconds * (0.8f + 0.5f * _run[x] + 2.2f * Ramp(0.5f, 0.2f, above)));
        }
    }

    void Dry(float seconds)
    {
        for (var i = 0; i < _wet.Length; i++)
        {
            // The row above is still last frame's, so wetness creeps down one row a frame.
            var above = i + WetSize < _wet.Length ? MathF.Min(_wet[i + WetSize], 0.9f) * (1 - 5 * seconds) : 0;
            _wet[i] = MathF.Max(0, MathF.Max(_wet[i] - seconds / DrySeconds,
                above * (_run[i % WetSize * Times] > 0.7f ? 1 : 0.93f)));
        }
    }
}
