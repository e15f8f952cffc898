namespace SnowTown.Art.Sounds.Synthesis;

/// <summary>Two-pole filter whose frequency may move freely. One pass gives the low, band and high part.</summary>
public struct Filter
{
    double _g, _k, _a, _first, _second;

    public double Low { get; set; }
    public double Band { get; set; }
    public double High { get; set; }

    public void Tune(double frequency, double resonance = 0.7)
    {
        _g = Math.Tan(Math.PI * Math.Clamp(frequency, 10, 20000) / Sound.Rate);
        _k = 1 / resonance;
        _a = 1 / (1 + _g * (_g + _k));
    }

    public void Pass(double input)
    {
        var high = (input - (_g + _k) * _first - _second) * _a;
        var band = _g * high + _first;
        var low = _g * band + _second;
        _first = _g * high + band;
        _second = _g * band + low;
        (Low, Band, High) = (low, band * _k, high);
    }
}

/// <summary>One formant of a vocal tract: a resonance that leaves the lowest frequencies at their level.</summary>
public struct Formant
{
    double _a, _b, _c, _last, _beforeLast;

    public void Tune(double frequency, double width)
    {
        var radius = Math.Exp(-Math.PI * width / Sound.Rate);
        _c = -radius * radius;
        _b = 2 * radius * Math.Cos(2 * Math.PI * frequency / Sound.Rate);
        _a = 1 - _b - _c;
    }

    public double Pass(double input)
    {
        var output = _a * input + _b * _last + _c * _beforeLast;
        (_beforeLast, _last) = (_last, output);
        return output;
    }
}
