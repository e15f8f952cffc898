namespace SnowTown.Art.Places.Town;

/// <summary>The town's ways as points (x, z). The first one is the long street from edge to edge.</summary>
static class TownStreets
{
    public static readonly Vector2[][] All =
    [
        [
            new(-95, 19), new(-62, 23), new(-46, 22), new(-37, 15), new(-20, 13.5f), new(0, 18.5f),
            new(20, 15), new(34, 15), new(50, 13), new(68, 11), new(95, 13),
        ],
        [new(-39.6f, 4), new(-38, 15)], [new(-18.8f, -3), new(-19, 14)], [new(12.9f, -3.5f), new(13, 16)],
        [new(41.7f, -4), new(42.5f, 14)], [new(66.7f, -2), new(66, 11.5f)],
        [new(-28.3f, 26), new(-30, 31), new(-44, 30), new(-46, 22)], [new(50.4f, 26), new(52, 31), new(64, 28), new(66, 11.5f)],
    ];

    /// <summary>Where the long street lies at x.</summary>
    public static float LongStreet(float x)
    {
        var street = All[0];
        for (var i = 0; i + 1 < street.Length; i++)
            if (x <= street[i + 1].X)
                return street[i].Y + (street[i + 1].Y - street[i].Y) * (x - street[i].X) / (street[i + 1].X - street[i].X);
        return street[^1].Y;
    }
}
