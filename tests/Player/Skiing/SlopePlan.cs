namespace SnowTown.Playing.Skiing;

public enum Stroke
{
    None,
    Left,
    Right,
    Jump,
    Duck,
}

/// <summary>What has to be done about a piece of a lane; straight: she may come from before, not from the side.</summary>
public enum Demand
{
    Jump,
    Duck,
    GoRound,
    Straight,
}

/// <summary>A piece of a lane (0 to 2) that can't just be skied over, in metres along the run.</summary>
public readonly record struct Block(int Lane, float From, float To, Demand Demand);

/// <summary>
/// Finds the way through a stretch that misses nothing dangerous and takes the most coins. It moves more carefully than the game
/// demands, so what it finds can really be skied.
/// </summary>
public sealed class SlopePlan
{
    const int Lost = -1_000_000, PerMetre = 100, PerCoin = 10;

    /// <param name="Stroke">What she does.</param>
    /// <param name="Way">Metres at usual speed until she can do something else.</param>
    /// <param name="Answers">Which obstacles it masters,</param>
    /// <param name="From">if they begin here</param>
    /// <param name="To">and end here;</param>
    /// <param name="Best">this is where they had best begin.</param>
    readonly record struct Move(Stroke Stroke, int Way, Demand? Answers = null, int From = 0, int To = 0, int Best = 0);

    static readonly Move Straight = new(Stroke.None, 1, Demand.Straight, 0, 1), Jump = new(Stroke.Jump, 11, Demand.Jump, 2, 8, 4),
        Duck = new(Stroke.Duck, 13, Demand.Duck, 1, 12, 5), Left = new(Stroke.Left, 8), Right = new(Stroke.Right, 8);

    /// <summary>Enough to pass, with nothing to spare.</summary>
    const int ShortestChange = 5, Hurry = 40;

    readonly bool _hurries;
    readonly Demand?[,] _demands;
    readonly int[,] _coins, _worth;
    readonly Stroke[,] _strokes;
    readonly int _length;

    /// <param name="blocks">Seen from here on.</param>
    /// <param name="coins">Lane and metre.</param>
    /// <param name="length">How far the plan reaches, in metres at usual speed.</param>
    /// <param name="pace">Her speed as a share of the usual one.</param>
    /// <param name="hurries">Where nothing else helps she changes lanes at the last moment.</param>
    public SlopePlan(IEnumerable<Block> blocks, IEnumerable<(int Lane, float At)> coins, int length, float pace = 1,
        bool hurries = false)
    {
        (_length, _hurries) = (length, hurries);
        (_demands, _coins, _worth, _strokes) =
            (new Demand?[3, length], new int[3, length], new int[3, length], new Stroke[3, length]);
        foreach (var block in blocks)
            for (var at = Math.Max(0, (int)MathF.Floor(block.From / pace)); at < Math.Min(length,
                MathF.Ceiling(block.To / pace)); at++)
                if (_demands[block.Lane, at] is not Demand.GoRound)
                    _demands[block.Lane, at] = block.Demand;
        foreach (var (lane, at) in coins)
            if (at >= 0 && at / pace < length)
                _coins[lane, (int)(at / pace)]++;
        for (var at = length - 1; at >= 0; at--)
            for (var lane = 0; lane < 3; lane++)
                Weigh(lane, at);
    }

    public bool IsSafe(int lane) => _worth[lane, 0] > Lost / 2;
    public Stroke Next(int lane) => _strokes[lane, 0];

    void Weigh(int lane, int at)
    {
        _worth[lane, at] = Lost + PerMetre * at;   // who can't get through gets as far as possible
        Try(Straight, lane, lane, at);
        Try(Jump, lane, lane, at);
        Try(Duck, lane, lane, at);
        foreach (var (change, next) in (ReadOnlySpan<(Move, int)>)[(Left, lane - 1), (Right, lane + 1)])
            if (next is >= 0 and <= 2)
            {
                Try(change, lane, next, at);
                if (_hurries)
                    Try(change with { Way = ShortestChange }, lane, next, at);
            }
    }

    void Try(Move move, int lane, int next, int at)
    {
        var worth = move.Stroke == Stroke.None ? 0 : move.Way == ShortestChange ? -Hurry : -1;
        var meets = false;
        for (var i = 0; i < move.Way && at + i < _length; i++)
        {
            foreach (var on in (ReadOnlySpan<int>)[lane, next])
                if (_demands[on, at + i] is { } demand)
                {
                    if (demand != move.Answers || i < move.From || i >= move.To)
                        return;
                    worth -= meets ? 0 : Math.Abs(i - move.Best);
                    meets = true;
                }
            worth += PerCoin * _coins[i < move.Way / 2 ? lane : next, at + i];
        }
        worth += at + move.Way < _length ? _worth[next, at + move.Way] : 0;
        if (worth >= _worth[lane, at])   // rather early than late
            (_worth[lane, at], _strokes[lane, at]) = (worth, move.Stroke);
    }
}
