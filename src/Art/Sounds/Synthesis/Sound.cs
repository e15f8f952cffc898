namespace SnowTown.Art.Sounds.Synthesis;

/// <summary>A stereo piece of sound at 48 kHz. It grows as parts are added to it.</summary>
public sealed class Sound
{
    public const int Rate = AudioClip.UsualRate;

    float[] _left;
    float[] _right;

    public Sound(double seconds = 0)
    {
        Length = Samples(seconds);
        _left = new float[Length];
        _right = new float[Length];
    }

    public int Length { get; set; }
    public double Seconds => (double)Length / Rate;
    public Span<float> Left => _left.AsSpan(0, Length);
    public Span<float> Right => _right.AsSpan(0, Length);

    public static int Samples(double seconds) => (int)Math.Round(seconds * Rate);

    /// <summary>Mixes in a mono part. Pan runs from -1 (left) to 1 (right).</summary>
    public Sound Add(float[] part, double at = 0, double gain = 1, double pan = 0)
    {
        var start = Samples(at);
        Reserve(start + part.Length);
        var angle = (Math.Clamp(pan, -1, 1) + 1) * Math.PI / 4;
        var left = (float)(gain * Math.Cos(angle) * Math.Sqrt(2));
        var right = (float)(gain * Math.Sin(angle) * Math.Sqrt(2));
        for (var i = 0; i < part.Length; i++)
        {
            _left[start + i] += part[i] * left;
            _right[start + i] += part[i] * right;
        }
        return this;
    }

    public Sound Add(Sound part, double at = 0, double gain = 1)
    {
        var start = Samples(at);
        Reserve(start + part.Length);
        for (var i = 0; i < part.Length; i++)
        {
            _left[start + i] += part._left[i] * (float)gain;
            _right[start + i] += part._right[i] * (float)gain;
        }
        return this;
    }

    public Sound Gain(double gain)
    {
        for (var i = 0; i < Length; i++)
        {
            _left[i] *= (float)gain;
            _right[i] *= (float)gain;
        }
        return this;
    }

    /// <summary>Takes away what is lower. For a loop the filter first listens to its end, so the seam stays smooth.</summary>
    public Sound LowCut(double frequency, bool loop = false)
    {
        Cut(Left, frequency, loop);
        Cut(Right, frequency, loop);
        return this;

        static void Cut(Span<float> side, double frequency, bool loop)
        {
            var filter = new Filter();
            filter.Tune(frequency);
            for (var i = loop ? Math.Max(0, side.Length - Rate) : side.Length; i < side.Length; i++)
                filter.Pass(side[i]);
            for (var i = 0; i < side.Length; i++)
            {
                filter.Pass(side[i]);
                side[i] = (float)filter.High;
            }
        }
    }

    /// <summary>
    /// Makes an endless loop of this length: what rings on past the end is laid over the start,
    /// where it would be heard when the loop comes round.
    /// </summary>
    public Sound FoldInto(double seconds)
    {
        var loop = Samples(seconds);
        for (var i = loop; i < Length; i++)
        {
            _left[i % loop] += _left[i];
            _right[i % loop] += _right[i];
        }
        Length = Math.Min(Length, loop);
        return this;
    }

    /// <summary>
    /// Makes an endless loop of a steady sound by blending its last part into its start. Noise and tones are best looped
    /// apart and then added; a tone must turn a whole number of times within the loop.
    /// </summary>
    public Sound Loop(double blend)
    {
        var overlap = Samples(blend);
        var loop = Length - overlap;
        var (likeness, first, second) = (0.0, 1e-9, 1e-9);
        for (var i = 0; i < overlap; i++)
        {
            likeness += _left[i] * _left[loop + i];
            first += _left[i] * _left[i];
            second += _left[loop + i] * _left[loop + i];
        }
        likeness /= Math.Sqrt(first * second);
        for (var i = 0; i < overlap; i++)
        {
            // Like parts add up to more than unlike ones; this keeps the loudness even for both.
            var turn = Math.PI / 2 * i / overlap;
            var level = Math.Sqrt(1 + 2 * Math.Max(0, likeness) * Math.Sin(turn) * Math.Cos(turn));
            var (rise, fall) = ((float)(Math.Sin(turn) / level), (float)(Math.Cos(turn) / level));
            _left[i] = _left[i] * rise + _left[loop + i] * fall;
            _right[i] = _right[i] * rise + _right[loop + i] * fall;
        }
        Length = loop;
        return this;
    }

    /// <summary>Cuts the silence at the end and fades the last moment, so a one-shot sound never clicks off.</summary>
    public Sound Trim()
    {
        var end = Length;
        while (end > 1 && Math.Abs(_left[end - 1]) + Math.Abs(_right[end - 1]) < 0.0006f)
            end--;
        Length = end;
        var fade = Math.Min(Length, Samples(0.01));
        for (var i = 0; i < fade; i++)
        {
            _left[Length - 1 - i] *= (float)i / fade;
            _right[Length - 1 - i] *= (float)i / fade;
        }
        return this;
    }

    void Reserve(int length)
    {
        if (length > _left.Length)
        {
            var room = Math.Max(length, _left.Length * 3 / 2);
            Array.Resize(ref _left, room);
            Array.Resize(ref _right, room);
        }
        Length = Math.Max(Length, length);
    }
}
