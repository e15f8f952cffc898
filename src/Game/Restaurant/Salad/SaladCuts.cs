/*
 * Computes the places, sizes and clips by which the salad is cut, filled and poured. Pieces 0 to 8
 * are cucumber and 9 to 14 tomato, and Stands, Size and Piece rely on that numbering. Add makes a
 * pair of clips for each stroke: Chop takes the knife from one KnifeAt to the next, while Tip lets
 * three slices fall. Nothing here keeps changing state; results follow from the piece, stroke or
 * share passed in.
 */
using SnowTown.Restaurant.Frame;

namespace SnowTown.Restaurant.Salad;

/// <summary>Where slices, knife and bottle are in each moment. The camera looks along -z, so left is +x.</summary>
static class SaladCuts
{
    public const int Cucumbers = 9, Tomatoes = 6;
    public const float ChopSeconds = 0.11f, ByFinger = 14, BowlSize = 1.25f;

    const float Seconds = 0.5f, Thick = 5, Rear = -37, Front = 37, Board = 5, KnifeHigh = 34, Lean = 60;

    public static readonly Vector3 BoardLeans = new(-72, 78, -6), PushFrom = new(-96, 8, 0), PushTo = new(60, 8, 0);

    /// <summary>The bowl, before each of the three cameras.</summary>
    public static readonly Standing BowlFilled = new(new(0, -20, 60), -24), BowlDressed = new(new(0, -10, 84), 0),
        BowlDecorated = new(new(0, -50, 60), -24);

    /// <summary>Slices stand side by side until they are cut.</summary>
    public static Vector3 Stands(int piece) => piece < Cucumbers
        ? new(22 - piece * Thick, Board + 12.5f, Rear)
        : new(14 - (piece - Cucumbers) * Thick, Board + 14, Front);

    /// <summary>Of a slice, so that side by side they are a whole cucumber and a round tomato.</summary>
    public static Vector3 Size(int piece)
    {
        // Tomato slices narrow towards both ends: piece 9 is 2.5 from the middle and gets about
        // 0.74, piece 11 is 0.5 from it and gets about 0.99. The divisor must stay above 2.5 to
        // keep the root real and the end slices visible.
        var round = piece < Cucumbers ? 1 : MathF.Sqrt(1 - MathF.Pow((piece - Cucumbers - (Tomatoes - 1) / 2f) / 3.7f, 2));
        return new(round, piece < Cucumbers ? 1.7f : 2.15f, round);
    }

    /// <summary>Three pieces a stroke, from the right.</summary>
    static int Piece(int stroke, int chop) =>
        stroke <= 3 ? Cucumbers - 1 - (stroke - 1) * 3 - chop : Cucumbers + Tomatoes - 1 - (stroke - 4) * 3 - chop;

    /// <summary>Over the next cut.</summary>
    public static Vector3 KnifeAt(int cuts) =>
        cuts >= 5 ? new(-60, KnifeHigh, 0) : Stands(Piece(cuts + 1, 0)) with { Y = KnifeHigh };

    /// <summary>
    /// The index in names is the stroke, so six names cover the entrance and five strokes. A
    /// seventh would reach back from the tomato to cucumber piece 8.
    /// </summary>
    public static void Add(ClipPlayer vegetables, ClipPlayer knife, string[] names)
    {
        for (var stroke = 0; stroke < names.Length; stroke++)
        {
            var fall = vegetables.Clips[names[stroke]] = new AnimationClip(names[stroke], Seconds);
            // Stroke 1 fells pieces 8, 7 and 6, stroke 4 fells 14, 13 and 12; the entrance leaves
            // all standing.
            for (var chop = 0; chop < 3 && stroke > 0; chop++)
                Tip(fall, Piece(stroke, chop), chop * ChopSeconds);
            knife.Clips[names[stroke]] = Chop(names[stroke], stroke);
        }
    }

    /// <summary>It leans against the last one.</summary>
    static void Tip(AnimationClip clip, int piece, float after)
    {
        var (name, at) = ($"Piece{piece}", Stands(piece));
        // The third slice starts to fall at 0.25 s and lies at 0.46 s, just inside the clip's half
        // second.
        Curve Way(float from, float to) => new(new Curve.Key(after + 0.03f, from), new Curve.Key(after + 0.24f, to));
        clip.Track(name, Property.PositionX, Way(at.X, at.X - 26)).Track(name, Property.PositionY, Way(at.Y, at.Y - 6))
            .Track(name, Property.AngleZ, Way(90, 90 - Lean));
    }

    static AnimationClip Chop(string name, int stroke)
    {
        var (from, to) = (KnifeAt(Math.Max(stroke - 1, 0)), KnifeAt(stroke));
        // The entrance comes down from 102; a stroke starts at 20, where a full drag leaves the
        // blade.
        List<Curve.Key> heights = [new(0, stroke == 0 ? KnifeHigh * 3 : KnifeHigh - ByFinger)];
        for (var chop = 0; chop < 3 && stroke > 0; chop++)
            heights.AddRange([new(chop * ChopSeconds + 0.04f, Board), new((chop + 1) * ChopSeconds, KnifeHigh * 0.6f)]);
        heights.Add(new(Seconds, KnifeHigh));
        var left = 3 * ChopSeconds;
        // While it chops, the knife moves on by 10, two slices' thickness, and the remaining 0.17
        // s take it to the next cut.
        return new AnimationClip(name, Seconds).Track("", Property.PositionY, new([.. heights]))
            .Track("", Property.PositionX,
                new(new Curve.Key(0, from.X), new Curve.Key(left, stroke == 0 ? from.X : from.X + 2 * Thick),
                new Curve.Key(Seconds, to.X)))
            .Track("", Property.PositionZ, new(new Curve.Key(left, from.Z), new Curve.Key(Seconds, to.Z)));
    }

    /// <summary>All lean towards who looks.</summary>
    public static (Vector3 At, Vector3 Angles) InBowl(int piece)
    {
        // Equal turns with a distance that grows by the square root spread the slices evenly:
        // piece 0 lies about 6 from the middle, piece 14 about 33.
        var (sin, cos) = MathF.SinCos(piece * Turns.Golden);
        var far = 8.6f * MathF.Sqrt(piece + 0.5f);
        return (new(far * sin, 50 - far * 0.12f - far * cos * 0.08f, far * cos), new(26 + piece % 3 * 5, far * sin * 0.8f, 0));
    }

    /// <summary>
    /// From -18 degrees at rest to -108 when the sauce runs.
    /// </summary>
    public static Vector3 BottleLeans(float share) => new(0, 0, -18 - 90 * share);
}
