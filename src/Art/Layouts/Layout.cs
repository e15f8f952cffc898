using System.Text.Json;

namespace SnowTown.Art.Layouts;

/// <summary>
/// What stands and lies on a stretch of the ski run, drawn like music: one line for each lane, the left one on top, and the
/// runner passes from left to right, two metres a sign. See <see cref="Signs"/>.
/// Whoever follows the coins is safe, however much else stands about.
/// </summary>
sealed record Layout(string Name, string Drawing)
{
    public const float Pace = 2, Lane = 3;

    /// <summary>On the bank beside the run stand the trees that fall onto the outer lane.</summary>
    static readonly Vector2 Bank = new(7.6f, 1.1f);

    public TextFile ToJson()
    {
        var lanes = Drawing.Split('\n');
        if (lanes.Length != 3 || lanes[1].Length != lanes[0].Length || lanes[2].Length != lanes[0].Length)
            throw new FormatException($"Layout '{Name}' needs three lines of one length");
        var coins = new CoinLine(Name, lanes);
        var obstacles = new List<object>();
        for (var column = 0; column < lanes[0].Length; column++)
            for (var lane = 0; lane < 3; lane++)
            {
                var sign = lanes[lane][column];
                if (coins.Find(lane, column) is { } coin)
                    obstacles.Add(Place("snowflake", coin, column));
                if (Signs.Names.TryGetValue(sign, out var name))
                    obstacles.Add(sign == 't' ? FallingTree(name, lane, column) : Place(name, new((lane - 1) * Lane, 0), column));
                else if (!CoinLine.Signs.Contains(sign) && sign != '.')
                    throw new FormatException($"Layout '{Name}': nobody knows the sign '{sign}'");
            }
        return new TextFile(JsonSerializer.SerializeToUtf8Bytes(new { columnCount = lanes[0].Length, rowCount = 3, obstacles }));
    }

    static object FallingTree(string name, int lane, int column) => lane switch
    {
        0 => Place(name, Bank with { X = -Bank.X }, column),
        2 => Place(name, Bank, column, turn: 180),
        _ => throw new FormatException("A tree can't stand in the middle of the run"),
    };

    static object Place(string name, Vector2 at, int column, float turn = 0) =>
        new { obstacleName = name, pos = new { x = at.X, y = at.Y, z = column * Pace }, rotate = new { x = 0, y = turn, z = 0 } };
}

static class Signs
{
    public static readonly Dictionary<char, string> Names = new()
    {
        ['l'] = "Obstacles/Obstacle_002",   // to jump over: a log,
        ['f'] = "Obstacles/Fence",
        ['s'] = "Obstacles/Sledge",
        ['b'] = "Obstacles/Obstacle_001",   // to duck under: a striped board,
        ['g'] = "Obstacles/LogGate",
        ['w'] = "Obstacles/WashingLine",
        ['r'] = "Obstacles/Obstacle_003",   // to go round: a rock,
        ['m'] = "Obstacles/Snowman",
        ['p'] = "Obstacles/Pine",
        ['x'] = "Obstacles/Presents",
        ['t'] = "Obstacles/FallingTree",
        ['/'] = "Obstacles/Ramp",
        ['P'] = "moveSnowClearer",
        ['S'] = "snowmobileTrigger",
        ['R'] = "rocket",
        ['M'] = "magnet",
        ['J'] = "GuideTrigger_Jump",        // lessons, told across all lanes
        ['<'] = "GuideTrigger_Left",
        ['>'] = "GuideTrigger_Right",
        ['D'] = "GuideTrigger_Slide",
    };
}
