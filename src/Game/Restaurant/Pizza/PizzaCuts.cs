/*
 * Works out where the wheel and the six pieces are at each cut, and puts this into clips. Add
 * makes one clip per name for both players: index 0 for the arrival, 1 to 3 for the cuts. Aside
 * gives a piece's place after so many cuts, and Roll the wheel's way. WheelAt also serves
 * PizzaTemplates and LeadCutter, so the wheel stands on the same line whoever moves it.
 */
namespace SnowTown.Restaurant.Pizza;

/// <summary>Three cuts through the middle. Behind each the halves part; after the last all six pieces hop.</summary>
static class PizzaCuts
{
    const float Seconds = 0.5f, ArrivesSeconds = 0.4f, Radius = 66, Gap = 1.8f, Hop = 6.5f;

    static readonly float[] Lines = [60, 120, 0];   // degrees, as the hand shows them

    /// <summary>From the viewer to the far side, before and after the pizza.</summary>
    public static Vector3 WheelAt(int cut, float share) => Way(Lines[cut]) * Radius * (2 * share - 1) + new Vector3(0, 5, 0);

    public static float WheelTurn(int cut) => -Lines[cut];

    static Vector3 Way(float degrees)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        return new(-sin, 0, cos);
    }

    /// <summary>Away from all lines that are cut already.</summary>
    static Vector3 Aside(int piece, int cuts)
    {
        // Piece 0 points to 30 degrees, midway between the lines at 0 and 60.
        var (middle, sum) = (Way(30 + 60 * piece), Vector3.Zero);
        foreach (var line in Lines.Take(cuts))
        {
            // The sign of the dot product tells on which side of the line the piece lies; it moves
            // 1.8 that way.
            var normal = Vector3.Cross(Way(line), Vector3.UnitY);
            sum += normal * (Vector3.Dot(normal, middle) > 0 ? Gap : -Gap);
        }
        // After the last cut the sum no longer counts: all go 6.5 straight out, and every other
        // piece stands 2 higher.
        return cuts == Lines.Length ? middle * Hop + new Vector3(0, piece % 2 * 2, 0) : sum;
    }

    public static void Add(ClipPlayer pizza, ClipPlayer wheel, string[] names)
    {
        for (var cut = 0; cut <= Lines.Length; cut++)
        {
            // The last clip outlasts its motion, which ends at 0.5 seconds; StartCut waits all 1.1
            // before serving.
            var clip = pizza.Clips[names[cut]] = new AnimationClip(names[cut],
                cut == 0 ? ArrivesSeconds : cut == Lines.Length ? 1.1f : Seconds);
            for (var piece = 0; piece < 6 && cut > 0; piece++)
            {
                var (from, to) = (Aside(piece, cut - 1), Aside(piece, cut));
                Curve Parts(float a, float b) => new(new Curve.Key(Seconds * 0.3f, a), new Curve.Key(Seconds, b));
                clip.Track($"Piece{piece + 1}", Property.PositionX, Parts(from.X, to.X))
                    .Track($"Piece{piece + 1}", Property.PositionY, Parts(from.Y, to.Y))
                    .Track($"Piece{piece + 1}", Property.PositionZ, Parts(from.Z, to.Z));
            }
            wheel.Clips[names[cut]] = Roll(names[cut], cut);
        }
    }

    /// <summary>Over the pizza, and on to where the next cut begins.</summary>
    static AnimationClip Roll(string name, int cut)
    {
        var next = Math.Min(cut, Lines.Length - 1);
        var (end, begin) = (cut == 0 ? WheelAt(0, 0) : WheelAt(cut - 1, 1), WheelAt(next, 0));
        // 0.3 is the farthest that LeadCutter takes the wheel along the line, so the roll sets out
        // from there.
        var start = cut == 0 ? end : WheelAt(cut - 1, 0.3f);
        // Crosses by 0.3 seconds, then moves to the next line's start by 0.5; after the last cut
        // it stays at the far side.
        Curve Way(float a, float b, float c) =>
            new(new Curve.Key(0, a), new Curve.Key(Seconds * 0.6f, b), new Curve.Key(Seconds, cut == Lines.Length ? b : c));
        return new AnimationClip(name, Seconds)
            .Track("", Property.PositionX, Way(start.X, end.X, begin.X))
            .Track("", Property.PositionZ, Way(start.Z, end.Z, begin.Z))
            .Track("", Property.AngleY, Way(WheelTurn(Math.Max(cut - 1, 0)), WheelTurn(Math.Max(cut - 1, 0)), WheelTurn(next)));
    }
}
