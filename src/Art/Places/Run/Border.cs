/*
 * Scatters copies of a few models along one part of the track. It needs the same Sides as the
 * ground there, since Ground sets the height of every copy from it. Random positions come from one
 * seeded sequence: the same calls in the same order give the same landscape, while a changed count
 * or order shifts all that follows.
 */
using SkiaSharp;
using SnowTown.Art.Places.Modelling;
using SnowTown.Art.Places.Winter;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Run;

/// <summary>What stands along the track in every landscape: flags, fences, trees.</summary>
sealed class Border(Place place, Course.Sides sides, int seed)
{
    static readonly SKColor[] Colors = [Rose, Yellow, Mint, Lilac, Coral, Sky];

    readonly Random _chance = new(seed);

    public float From { get; init; }
    public float To { get; init; } = -Course.Length;

    public float Ground(float x, float z) => Course.Height(sides, x, z);

    /// <summary>
    /// Cuts the way into count equal pieces and picks a random spot in piece i, which avoids big
    /// gaps. With the default ends and count = 10, i = 3 falls between -29.97 and -39.96.
    /// </summary>
    float Along(int i, int count) => From + (To - From) * (i + _chance.NextSingle()) / count;

    /// <summary>Pines in two grades: only the first rows are seen from near.</summary>
    /// <param name="nearest">Metres from the middle of the track.</param>
    public void AddPines(int count, float nearest, float farthest = 30, Func<float, float, bool>? isFree = null)
    {
        Thing near = place.AddCopies("NearPines", Pines.Near()), far = place.AddCopies("FarPines", Pines.Far());
        for (var i = 0; i < count; i++)
        {
            // The power draws trees towards the track: about 36 of 100 fall below 0.22 and get the
            // near model.
            var away = MathF.Pow(_chance.NextSingle(), 1.5f);
            var (x, z) = ((i % 2 * 2 - 1) * (nearest + (farthest - nearest) * away), Along(i, count));
            // Without isFree nothing is skipped. A skipped tree has used two random numbers
            // instead of five, so a new rule also moves the later trees.
            if (isFree?.Invoke(x, z) == false)
                continue;
            (away < 0.22f ? near : far).Put(x, Ground(x, z) - 0.25f, z, _chance.Next(360), 1 + 0.7f * _chance.NextSingle(),
                0.95f + 0.3f * _chance.NextSingle());
        }
    }

    public void AddFlags(float apart)
    {
        Thing poles = place.AddCopies("Poles", Roadside.FlagPole()), flags = place.AddCopies("Flags", Roadside.Flag());
        // Starts at z = -2 and stops before To - 2... apart must be above zero, or the loop
        // doesn't end.
        for (var i = 0; i * apart < -To - 4; i++)
            foreach (var side in new[] { -1f, 1f })
            {
                var (x, z) = (side * (Course.HalfTrack + 0.9f), -2 - i * apart);
                poles.Put(x, Ground(x, z), z, 0, 0.85f);
                // Pairs take two colours each: Rose and Yellow, Mint and Lilac, Coral and Sky,
                // then again from the start.
                flags.Put(x, Ground(x, z), z, side < 0 ? 170 : 10, 0.85f, 1,
                    Colors[(i * 2 + (side > 0 ? 1 : 0)) % Colors.Length]);
            }
    }

    /// <summary>Low growth between track and trees; what passes close by makes her fast.</summary>
    public void AddBushes(int count, float nearest = 1, float farthest = 3)
    {
        Thing bushes = place.AddCopies("Bushes", Bush.Make()), saplings = place.AddCopies("Saplings", Pines.Middle());
        for (var i = 0; i < count; i++)
        {
            // Unlike in AddPines, nearest counts from the track's edge: the defaults give 5.9 to
            // 7.9 from the middle.
            var aside = Course.HalfTrack + nearest + (farthest - nearest) * _chance.NextSingle();
            var (x, z) = ((i % 2 * 2 - 1) * aside, Along(i, count));
            // Three of five are bushes; as sides alternate, both sides get both kinds.
            if (i % 5 < 3)
                bushes.Put(x, Ground(x, z) - 0.08f, z, _chance.Next(360), 0.8f + 0.5f * _chance.NextSingle());
            else
                saplings.Put(x, Ground(x, z) - 0.1f, z, _chance.Next(360), 0.3f + 0.15f * _chance.NextSingle());
        }
    }

    /// <summary>Rows of three fields with gaps between them.</summary>
    public void AddFences(params (float Side, float Z)[] rows)
    {
        var fence = place.AddCopies("Fences", Roadside.Fence());
        foreach (var (side, from) in rows)
            for (var i = 0; i < 3; i++)
            {
                // Side is -1 or 1. A row from -20 has its fields at -20, -22.1 and -24.2.
                var (x, z) = (side * (Course.HalfTrack + 1.2f), from - i * 2.1f);
                fence.Put(x, Ground(x, z) - 0.12f, z, 90);
            }
    }
}
