/*
 * Turns one list of beats into a looping clip for either dancer. For writes the keys of chest,
 * head, face and hips, lets AddFeet and AddHand append theirs to the same list, and sorts it all
 * by time. Places come from Of on a beat and from Between within one; both build on SpotOf, and on
 * GoingOn for turns that run past the seam. Beat numbers may therefore reach beyond the loop,
 * since At wraps them.
 */
using SnowTown.Art.Figures;

namespace SnowTown.Art.Motion.Repertoire.Party;

/// <summary>Makes the two clips of a dance, hers and his, out of its beats.</summary>
sealed partial class CoupleDance(string name, DanceBeat[] beats)
{
    /// <summary>Seconds; the party's song has 100 beats a minute.</summary>
    public const float Beat = 0.6f;

    /// <summary>
    /// Profile limits the head against the viewer's direction, NeckTurns against the chest, both in
    /// degrees. Overlap is also used to time joined hands, so clip and keys must share it.
    /// </summary>
    const float Overlap = 0.6f, Profile = 46, NeckTurns = 58;
    const float LongTurn = 90;   // curves take the short way round from key to key
    const float Bounce = 0.034f;   // hips are lowest on the beat

    /// <summary>Poses grow with a body, but both dance on one floor.</summary>
    static readonly float HisUnits = HighOf(BodyShape.Girl) / HighOf(BoyShape.All);

    /// <summary>
    /// The ratio of these heights converts his floor places into his own units. If his hips were
    /// 1.25 times as high as hers, 0.30 would be written as 0.24.
    /// </summary>
    static float HighOf(BodyShape shape) => shape.HipHeight * shape.Scale;

    /// <summary>Where somebody stands, and where she looks.</summary>
    readonly record struct Spot(Vector2 Place, float Turn);

    float Seconds => beats.Length * Beat;

    public Clip For(bool girl)
    {
        var keys = new List<Key>();
        for (var i = 0; i < beats.Length; i++)
        {
            keys.Add(new(i * Beat, Upright(girl, i), Parts.Chest | Parts.Head | Parts.Face));
            keys.Add(new(i * Beat, Hips(girl, i, 0), Parts.Hips));
            keys.Add(new((i + 0.5f) * Beat, Hips(girl, i, 0.5f), Parts.Hips));
            // A spin from 150 to 320 is 170 degrees, and a key halfway splits it into steps of 85.
            // Hips have their half-beat key already.
            if (MathF.Abs(Of(girl, i + 1).Turn - Of(girl, i).Turn) > LongTurn)
                keys.Add(new((i + 0.5f) * Beat, HalfRound(girl, i), Parts.Chest | Parts.Head));
        }
        AddFeet(keys, girl);
        AddHand(keys, girl, Parts.LeftHand);
        AddHand(keys, girl, Parts.RightHand);
        // Wrapped hand and foot keys were appended out of order, hence the sorting.
        return Clip.Loop((girl ? "girl/" : "boy/") + name, Seconds, [.. keys.OrderBy(key => key.Time)]) with
        {
            Overlap = Overlap,
            Life = 0.2f,
            Calls = [.. Holds(), .. beats.Index().Where(beat => beat.Item.Meets).Select(beat => (beat.Index * Beat, "meet"))],
        };
    }

    // ---- places ----

    DanceBeat At(int i) => beats[(i % beats.Length + beats.Length) % beats.Length];

    /// <summary>Turns go on over the seam of the loop.</summary>
    float GoingOn(int i, Func<DanceBeat, float> turn)
    {
        // Floor gives -1 for beat -1 and 1 for the first beat of the next round. If a spin ends at
        // 360, that next beat counts as 360 instead of 0, while an end at -14 rounds to no turn at
        // all.
        var laps = (int)MathF.Floor(i / (float)beats.Length);
        return turn(At(i)) + laps * 360 * MathF.Round(turn(beats[^1]) / 360);
    }

    Spot Of(bool girl, int i) => SpotOf(girl, At(i), GoingOn(i, b => b.Around), GoingOn(i, b => girl ? b.HerSpin : b.HisSpin));

    static Spot SpotOf(bool girl, DanceBeat beat, float around, float spin)
    {
        var side = girl ? -1 : 1;
        // Face turns her by plus and him by minus the same angle, so both turn inwards.
        return new(new Vector2(beat.X, beat.Z) + Rows.Around(new(side * beat.Apart, 0), around),
            around - side * beat.Face + spin);
    }

    Spot Between(bool girl, int i, float share)
    {
        // Angles are mixed here and not taken from Mix, which knows nothing of the seam and
        // doesn't blend the spins.
        float Turned(Func<DanceBeat, float> turn) => float.Lerp(GoingOn(i, turn), GoingOn(i + 1, turn), share);
        return SpotOf(girl, DanceBeat.Mix(At(i), At(i + 1), share), Turned(b => b.Around),
            Turned(b => girl ? b.HerSpin : b.HisSpin));
    }

    // ---- the body ----

    /// <summary>1: the weight is on the left foot.</summary>
    int Weight(bool girl, int i) => (Steps(girl)[i % beats.Length] == 0 ? 1 : -1) * (At(i).Kick ? -1 : 1);

    Pose Hips(bool girl, int i, float share)
    {
        var spot = Between(girl, i, share);
        var beat = DanceBeat.Mix(At(i), At(i + 1), share);
        // Between beats the weight is on neither foot, and a full bump cancels it, so that the
        // hips go to the partner alone.
        var weight = share > 0 ? 0 : Weight(girl, i) * (1 - MathF.Abs(beat.Bump));
        var partner = girl ? 1 : -1;   // he stands on her left
        var units = girl ? 1 : HisUnits;
        return new()
        {
            Place = (spot.Place.X * units, spot.Place.Y * units, spot.Turn),
            Hips = new(
                Side: 0.026f * weight + 0.075f * beat.Bump * partner,
                Up: (share > 0 ? 0.004f : -Bounce) - beat.Deep,
                Forward: beat.Face > 60 ? beat.Away * 0.1f : 0,
                Pitch: -beat.Away * 40,
                Lean: -6 * weight - 14 * beat.Bump * partner),
        };
    }

    /// <summary>Never in profile: the head goes half of the way to the partner, the eyes go the rest.</summary>
    Pose Upright(bool girl, int i)
    {
        // The beat number must not be negative, because Weight looks up its step without the
        // wrapping that At does.
        var (beat, spot) = (At(i), Of(girl, i));
        var weight = Weight(girl, i) * (1 - MathF.Abs(beat.Bump));
        var meets = MathF.Max(beat.Bump, 0) * (girl ? 1 : -1);
        var way = Of(!girl, i).Place - spot.Place;
        var partner = MathF.Atan2(way.X, way.Y) * 180 / MathF.PI;
        // With Look at 1 the chest goes at most 14.4 degrees towards the partner, plus 5 for the
        // weight.
        var chest = spot.Turn + Math.Clamp(Angle(partner - spot.Turn), -18, 18) * beat.Look * 0.8f + 5 * Weight(girl, i);
        return new()
        {
            Chest = new(Pitch: -2 - beat.Away * 60 + beat.Deep * 40, Turn: chest, Lean: 5 * weight - 9 * meets),
            Head = new(Pitch: (girl ? -4 : 5) * beat.Look, Turn: HeadTurn(chest, partner, beat.Look),
            Lean: (girl ? 7 : 5) * weight - 12 * meets),
            Face = new(Smile: beat.Smile),
        };
    }

    /// <summary>
    /// Only the turns are averaged; the rest is already that of the next beat. This works because
    /// turns are not wrapped at 360.
    /// </summary>
    Pose HalfRound(bool girl, int i)
    {
        var (from, to) = (Upright(girl, i), Upright(girl, i + 1));
        return new()
        {
            Chest = to.Chest with { Turn = (from.Chest.Turn + to.Chest.Turn) / 2 },
            Head = to.Head with { Turn = (from.Head.Turn + to.Head.Turn) / 2 },
        };
    }

    static float HeadTurn(float chest, float partner, float look)
    {
        var wanted = chest + Math.Clamp(Angle(partner - chest), -NeckTurns, NeckTurns) * look;
        var seen = Math.Clamp(Angle(wanted), -Profile, Profile);
        var turned = Angle(seen - chest);
        // With chest 30 and partner 90 the neck allows 88, Profile cuts it to 46, and 46 is
        // returned. With the chest at 170 that would ask 124 of the neck, so the head follows the
        // chest instead. Adding to chest keeps full laps: 390 gives 406, not 46.
        return MathF.Abs(turned) > NeckTurns + 4 ? wanted : chest + turned;
    }

    /// <summary>
    /// The nearest equal angle between -180 and 180, so 350 becomes -10.
    /// </summary>
    static float Angle(float degrees) => MathF.IEEERemainder(degrees, 360);
}
