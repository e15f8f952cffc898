/*
 * Writes the hand keys of both dancers and the calls that tell when hands hold or let go. AddHand
 * goes through the beats for one hand of one dancer and asks Joined for a point on the floor or
 * Free for a pose. Joined depends on the beats and not on the dancer's body, so hers and his reach
 * the same point.
 */
namespace SnowTown.Art.Motion.Repertoire.Party;

/// <summary>Joined hands share one point of the floor's space; free ones take a pose a beat.</summary>
sealed partial class CoupleDance
{
    const int KeysWhileJoined = 6;   // a beat

    void AddHand(List<Key> keys, bool girl, Parts part)
    {
        var isLeft = part == Parts.LeftHand;
        // Her left hand and his right one are the inner pair.
        var isInner = isLeft == girl;
        for (var i = 0; i < beats.Length; i++)
        {
            var joined = At(i).Joins(isInner);
            // Only a hold that lasts into the next beat gets all six keys, 0.1 s apart. On its
            // last beat one key is enough, and the hand is then free to leave.
            var count = joined && At(i + 1).Joins(isInner) ? KeysWhileJoined : 1;
            for (var k = 0; k < count; k++)
            {
                var share = k / (float)KeysWhileJoined;
                var goal = joined ? Joined(i, share, isInner, isLeft) : Free(i, girl, isInner);
                // Joined keys come earlier by the part's lag, scaled by the same Overlap that For
                // gives the clip. That can put beat 0 below zero, so the next line wraps it to the
                // end of the loop.
                var time = (i + share) * Beat - (joined ? Clip.Lag(part) * Overlap : 0);
                keys.Add(new((time + Seconds) % Seconds, isLeft ? new() { LeftHand = goal } : new() { RightHand = goal }, part));
            }
        }
    }

    /// <summary>What the game has to know to bring the palms together, whatever size he has.</summary>
    IEnumerable<(float Second, string Call)> Holds()
    {
        // Starts empty so that beat 0 always gets a call; later ones come only on a change.
        var last = "";
        for (var i = 0; i < beats.Length; i++)
        {
            var now = Call(At(i).Joins(true) && At(i + 1).Joins(true), At(i).Joins(false) && At(i + 1).Joins(false));
            if (now != last)
                yield return (i * Beat, now);
            last = now;
        }
    }

    static string Call(bool inner, bool outer) => !inner ? "let go" : outer ? "hold both" : "hold";

    Hand Joined(int i, float share, bool isInner, bool isLeft)
    {
        var beat = DanceBeat.Mix(At(i), At(i + 1), Ease.Smooth.At(share));
        var around = float.Lerp(GoingOn(i, b => b.Around), GoingOn(i + 1, b => b.Around), share);
        var near = beat.Hold != Hold.Both ? beat.Swing : isInner ? -0.10f : 0.10f;
        var at = new Vector2(beat.X, beat.Z) + Rows.Around(new(beat.Slide, near), around);
        // Out counts away from the body, so X changes its sign for a right hand.
        return new(Anchor.Floor, (isLeft ? 1 : -1) * at.X, beat.High, at.Y) { Elbow = 6, Tip = 0.75f, Fingers = Fingers.Cup };
    }

    HandGoal Free(int i, bool girl, bool isInner)
    {
        var beat = At(i);
        // Hers and his swing in opposite ways, alternating by beat; an odd number of beats would
        // repeat a swing at the seam.
        var swing = i % 2 == 0 ? 0.25f : -0.25f;
        return (girl, isInner) switch
        {
            (true, true) => beat.HerInner,
            (true, false) => beat.HerFree,
            (false, true) => beat.HisInner,
            _ => beat.HisFree,
        } ?? (girl
            ? Hand.Reach(0.80f, -0.45f + swing, 0.40f, 0.88f) with { Fingers = Fingers.Soft, Palm = Hand.Down }
            : Hand.Reach(0.55f, -0.55f - swing, 0.50f, 0.76f) with { Fingers = Fingers.Fist });
    }
}
