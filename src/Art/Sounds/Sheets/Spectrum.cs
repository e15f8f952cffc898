/*
 * Measures how strong each frequency is in a short stretch of sound. Middle reduces a stereo sound
 * to one channel, At cuts a window out of such samples, and Transform turns that window into
 * frequencies in place with a fast Fourier transform. No state is kept between calls.
 */
using SnowTown.Art.Sounds.Synthesis;

namespace SnowTown.Art.Sounds.Sheets;

public static class Spectrum
{
    /// <summary>Strength of each frequency in a window that starts at the given sample.</summary>
    public static float[] At(float[] samples, int start, int size)
    {
        // The size must be a power of two, because Transform works by repeated halving.
        var data = new Complex[size];
        for (var i = 0; i < size; i++)
        {
            var place = start + i;
            var window = 0.5 - 0.5 * Math.Cos(2 * Math.PI * i / size);
            // Places outside the sound count as silence, so start may be negative and the window
            // may run past the end.
            data[i] = place >= 0 && place < samples.Length ? samples[place] * window : 0;
        }
        Transform(data);
        var result = new float[size / 2];
        // The window averages 0.5 and a real tone is split over two mirrored halves, so 4 / size
        // brings a full-scale sine on a bin to 1.
        for (var i = 0; i < result.Length; i++)
            result[i] = (float)(data[i].Magnitude * 4 / size);
        return result;
    }

    public static float[] Middle(Sound sound)
    {
        var left = sound.Left;
        var right = sound.Right;
        var middle = new float[sound.Length];
        for (var i = 0; i < middle.Length; i++)
            middle[i] = (left[i] + right[i]) / 2;
        return middle;
    }

    static void Transform(Complex[] data)
    {
        var n = data.Length;
        // Reorders entries by reversed index bits, as the passes below need: with n = 8, entry 1
        // trades places with entry 4. Testing i < j swaps each pair only once.
        for (int i = 1, j = 0; i < n; i++)
        {
            var bit = n >> 1;
            for (; (j & bit) != 0; bit >>= 1)
                j ^= bit;
            j ^= bit;
            if (i < j)
                (data[i], data[j]) = (data[j], data[i]);
        }
        for (var size = 2; size <= n; size <<= 1)
        {
            var turn = Complex.FromPolarCoordinates(1, -2 * Math.PI / size);
            for (var start = 0; start < n; start += size)
            {
                var factor = Complex.One;
                for (var i = 0; i < size / 2; i++)
                {
                    var even = data[start + i];
                    var odd = data[start + i + size / 2] * factor;
                    data[start + i] = even + odd;
                    data[start + i + size / 2] = even - odd;
                    factor *= turn;
                }
            }
        }
    }
}
