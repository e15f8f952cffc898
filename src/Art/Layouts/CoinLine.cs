namespace SnowTown.Art.Layouts;

/// <summary>
/// Where the coins of a drawing hang: "o" low on a lane, "^" along a jump, "~" on the way into the next lane, "*" in the sky.
/// Bars and hurdles in such a line have a coin below or above them.
/// </summary>
sealed class CoinLine(string name, string[] lanes)
{
    public const string Signs = "o^~*";
    const string Hurdles = "lfs", Bars = "bgw";

    // Metres above the ground.
    const float Low = 0.95f, BelowBar = 0.5f, Sky = 6.1f;
    const float JumpFrom = 1.35f, JumpRise = 0.95f;

    /// <summary>Side and height of the coin in this column, if there is one.</summary>
    public Vector2? Find(int lane, int column)
    {
        if (lanes[lane][column] == '~')
            return Swing(lane, column);
        return Height(lane, column) is { } height ? new(Side(lane), height) : null;
    }

    static float Side(int lane) => (lane - 1) * Layout.Lane;

    float? Height(int lane, int column) => lanes[lane][column] switch
    {
        'o' => Low,
        '*' => Sky,
        '^' => JumpHeight(lane, column),
        var sign when Hurdles.Contains(sign) && IsBetween(lane, column, '^') => JumpHeight(lane, column),
        var sign when Bars.Contains(sign) && IsBetween(lane, column, 'o') => BelowBar,
        _ => null,
    };

    bool IsBetween(int lane, int column, char coin) => At(lane, column - 1) == coin && At(lane, column + 1) == coin;

    char At(int lane, int column) => column >= 0 && column < lanes[lane].Length ? lanes[lane][column] : '.';

    /// <summary>A bow as high as a jump lifts her.</summary>
    float JumpHeight(int lane, int column)
    {
        bool IsJump(int at) => At(lane, at) is var sign && (sign == '^' || Hurdles.Contains(sign));
        var (from, to) = (column, column);
        while (IsJump(from - 1))
            from--;
        while (IsJump(to + 1))
            to++;
        var place = to == from ? 0 : (column - from) * 2f / (to - from) - 1;
        return JumpFrom + JumpRise * (1 - place * place);
    }

    /// <summary>Softly from the last coin on this lane to the first on the next.</summary>
    Vector2 Swing(int lane, int column)
    {
        var (from, to) = (column - 1, column + 1);
        while (At(lane, from) == '~')
            from--;
        while (At(lane, to) == '~')
            to++;
        foreach (var next in (int[])[lane - 1, lane + 1])
            if (next is >= 0 and < 3 && Height(next, to) is { } end && Height(lane, from) is { } start)
            {
                var way = Ease.Smooth.At((column - from) / (float)(to - from));
                return Vector2.Lerp(new(Side(lane), start), new(Side(next), end), way);
            }
        throw new FormatException($"Layout '{name}': the coins in column {column} lead nowhere");
    }
}
