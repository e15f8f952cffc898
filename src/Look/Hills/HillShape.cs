namespace SnowTown.Look.Hills;

/// <summary>
/// A ski jump from the side, metres along z and up: what is built of snow is also what she jumps on. The table ends at height 0,
/// and the landing slope begins a little below it.
/// </summary>
public sealed class HillShape
{
    const float TableBegins = 27, Step = 1.5f;
    const int Bends = 4;
    const float BendAbove = 2.5f, BendBelow = 10.5f, RunOutLength = 130;

    public static readonly HillShape Small = new(new(16, 35), new(40.5f, 8), new(56, 36));
    public static readonly HillShape Middle = new(new(20, 36), new(41, 6), new(108, 37));
    public static readonly HillShape Large = new(new(24, 37), new(41.5f, 4), new(150, 38));

    readonly record struct Straight(float Length, float Degrees);

    /// <summary>X is z, Y is the height; from the top down.</summary>
    public Vector2[] Track { get; }
    public Vector2[] Slope { get; }
    public Vector2[] RunOut { get; }

    /// <summary>Where she sits before the jump.</summary>
    public float StartZ => Track[0].X + 1;
    public float TableEndZ => Track[^1].X;

    HillShape(Straight inRun, Straight table, Straight slope)
    {
        Track = MakeTrack(inRun, new(table.Length - TableBegins, table.Degrees), table.Length);
        var bends = Enumerable.Range(1, Bends).Select(i => new Straight(BendBelow, slope.Degrees * (1 - i / (Bends + 1f))));
        Slope = Down(new(TableEndZ, -Step), [slope, .. bends]);
        RunOut = Down(Slope[^1], [new(RunOutLength, 0)]);
    }

    /// <summary>Of the snow below her. Above the track it goes on as steep as it began.</summary>
    public float HeightAt(float z) => z <= TableEndZ ? HeightAt(Track, z) : z <= Slope[^1].X ? HeightAt(Slope, z) : RunOut[0].Y;

    /// <summary>On one of the three lines, which goes on beyond its ends.</summary>
    public static float HeightAt(Vector2[] line, float z)
    {
        var next = 1;
        while (next < line.Length - 1 && line[next].X < z)
            next++;
        var (from, to) = (line[next - 1], line[next]);
        return from.Y + (to.Y - from.Y) * (z - from.X) / (to.X - from.X);
    }

    /// <summary>Built upwards from the table's end: there all three hills meet the same line.</summary>
    static Vector2[] MakeTrack(Straight inRun, Straight table, float tableEnd)
    {
        var place = new Vector2(TableBegins, table.Length * MathF.Tan(float.DegreesToRadians(table.Degrees)));
        List<Vector2> track = [new(tableEnd, 0), place];
        for (var i = 0; i < Bends; i++)
            track.Add(place -= Along(new(BendAbove, float.Lerp(table.Degrees, inRun.Degrees, (i + 0.5f) / Bends))));
        track.Add(place - Along(inRun));
        track.Reverse();
        return [.. track];
    }

    static Vector2[] Down(Vector2 from, IEnumerable<Straight> straights)
    {
        List<Vector2> line = [from];
        foreach (var straight in straights)
            line.Add(from += Along(straight));
        return [.. line];
    }

    static Vector2 Along(Straight straight)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(straight.Degrees));
        return straight.Length * new Vector2(cos, -sin);
    }
}
