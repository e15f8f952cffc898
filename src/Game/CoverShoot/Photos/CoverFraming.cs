namespace SnowTown.CoverShoot.Photos;

/// <summary>How much of her a photo shows. The camera comes closer with every shot.</summary>
/// <param name="Cut">The lower edge, in metres above the floor; none: she stands in the picture.</param>
/// <param name="Above">Free room over her, as a share of the height.</param>
/// <param name="Below">And under her soles.</param>
sealed record CoverFraming(float? Cut, float Above, float Below)
{
    public const float Ratio = 0.7987013f;   // width by height
    const float Aside = 0.035f;              // free at both sides, as a share of the width
    const byte Seen = 40;

    public static readonly CoverFraming Whole = new(null, 0.115f, 0.055f), Half = new(0.50f, 0.135f, 0),
        Face = new(0.84f, 0.12f, 0);

    public static readonly CoverFraming[] All = [Whole, Half, Face];

    /// <summary>
    /// Finds the best part of a trial picture by her outline. Wide arms make it larger, never cut; as more of her comes in below
    /// then, it is measured again.
    /// </summary>
    /// <param name="trial">She alone.</param>
    /// <param name="metre">In pixels of the trial.</param>
    /// <param name="floor">Where the floor is, in pixels from below.</param>
    /// <returns>Its middle and height in pixels of the trial.</returns>
    public (Vector2 Middle, float Height) Find(Texture trial, float metre, float floor)
    {
        var cut = Cut is { } height ? floor + height * metre : 0;
        for (var round = 0; ; round++)
        {
            var (low, high, mass) = Extent(trial, cut);
            var tall = MathF.Max((high.Y - low.Y) / (1 - Above - Below), (high.X - low.X) / Ratio / (1 - 2 * Aside));
            var half = tall * Ratio * (0.5f - Aside);
            var x = MathF.Max(high.X - half, MathF.Min(low.X + half, mass));
            if (Cut == null)
                return (new(x, low.Y - Below * tall + tall / 2), tall);
            cut = high.Y + Above * tall - tall;
            if (round == 3)
                return (new(x, cut + tall / 2), tall);
        }
    }

    /// <summary>Of all that is seen above a line, and where most of it is.</summary>
    static (Vector2 Low, Vector2 High, float Mass) Extent(Texture trial, float from)
    {
        var pixels = trial.Pixels();
        var (low, high) = (new Vector2(trial.Width, trial.Height), Vector2.Zero);
        float sum = 0, count = 1e-3f;
        for (var i = Math.Max(0, (int)from) * trial.Width; i < pixels.Length; i++)
        {
            if (pixels[i].A < Seen)
                continue;
            var place = new Vector2(i % trial.Width, i / trial.Width);
            (low, high) = (Vector2.Min(low, place), Vector2.Max(high, place + Vector2.One));
            (sum, count) = (sum + place.X + 0.5f, count + 1);
        }
        return (low, high, sum / count);
    }
}
