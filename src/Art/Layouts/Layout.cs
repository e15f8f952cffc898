using System.Text.Json;

namespace SnowTown.Art.Layouts;

/// <summary>
/// What stands and lies on a stretch of the ski run, drawn like music: one line for each lane, the left one on top, and the
/// runner passes from left to right, two metres a sign. See <see cref="Signs"/>.
/// </summary>
sealed record Layout(string Name, string Drawing)
{
    public const float Pace = 2;
    const float Lane = 3, LowCoin = 0.95f, SkyCoin = 6.1f, ArcFeet = 1.5f, ArcRise = 0.8f;
    const float FarBeside = 7.2f;   // where a tree stands that falls onto the outer lane

    string[] Lanes => Drawing.Split('\n');

    public TextFile ToJson()
    {
        var lanes = Lanes;
        if (lanes.Length != 3 || lanes[1].Length != lanes[0].Length || lanes[2].Length != lanes[0].Length)
            throw new FormatException($"Layout '{Name}' needs three lines of one length");
        var obstacles = new List<object>();
        for (var column = 0; column < lanes[0].Length; column++)
            for (var lane = 0; lane < 3; lane++)
                if (lanes[lane][column] is not ('.' or ' ') and var sign)
                    obstacles.Add(Place(lanes[lane], sign, lane - 1, column));
        return new TextFile(JsonSerializer.SerializeToUtf8Bytes(new { columnCount = lanes[0].Length, rowCount = 3, obstacles }));
    }

    object Place(string line, char sign, int side, int column)
    {
        if (!Signs.Names.TryGetValue(sign, out var name))
            throw new FormatException($"Layout '{Name}': nobody knows the sign '{sign}'");
        var (x, y, turn) = sign switch
        {
            'o' => (side * Lane, LowCoin, 0),
            '*' => (side * Lane, SkyCoin, 0),
            '^' => (side * Lane, ArcHeight(line, column), 0),
            't' => (side * FarBeside, 0, side > 0 ? 180 : 0),
            _ => (side * Lane, 0f, 0),
        };
        return new { obstacleName = name, pos = new { x, y, z = column * Pace }, rotate = new { x = 0, y = turn, z = 0 } };
    }

    /// <summary>Coins that belong together form a bow, as high as a jump lifts her; what is jumped over may stand between them.</summary>
    static float ArcHeight(string line, int column)
    {
        bool IsArc(int at) => at >= 0 && at < line.Length && (line[at] == '^' || "lfs".Contains(line[at]));
        var (from, to) = (column, column);
        while (IsArc(from - 1))
            from--;
        while (IsArc(to + 1))
            to++;
        var place = to == from ? 0 : (column - from) * 2f / (to - from) - 1;
        return ArcFeet + ArcRise * (1 - place * place);
    }
}

static class Signs
{
    public static readonly Dictionary<char, string> Names = new()
    {
        ['o'] = "snowflake",
        ['^'] = "snowflake",                // high up, in a bow
        ['*'] = "snowflake",                // in the sky, for a rocket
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
