/*
 * Describes how a couple dances, as one pose for each beat. A step method takes girl and a beat i
 * from 0 to 7 and returns that partner's pose with its place on the floor; mostly the two differ
 * by a sign. Eight asks such a function for all eight beats, adds a key with raised hips after
 * each, and closes them into a loop. Where hands are joined, both partners have to pass the same
 * x, y and z to Hold, since neither pose knows the other.
 */
namespace SnowTown.Art.Motion.Repertoire;

/// <summary>The moves, one bar of eight beats each; he and she are written together.</summary>
static class DanceSteps
{
    /// <summary>
    /// In seconds: about 0.476, so that a bar of eight takes about 3.81.
    /// </summary>
    public const float Beat = 60f / 126;

    /// <summary>
    /// Half the distance in SideStep: she is at -0.27 and he at 0.27, before the shift they share
    /// is added.
    /// </summary>
    const float Apart = 0.27f;

    /// <summary>A hand held by the partner, at a place of the dance floor (metres).</summary>
    public static Hand Hold(float side, float x, float y, float z) =>
        new(Anchor.Floor, side * x, y, z)
        {
            Elbow = 6,
            Tip = 0.75f,
            Fingers = Fingers.Cup,
        };

    /// <summary>
    /// Replaces the whole Place, so it comes last in a step: x to the side, z in depth, turn in
    /// degrees.
    /// </summary>
    public static Pose At(Pose p, float x, float z, float turn) => p with { Place = (x, z, turn) };

    /// <summary>One pose per beat; in between the hips come up, which makes the bounce.</summary>
    public static Clip Eight(string name, Func<int, Pose> beat, float bounce = 0.034f, float late = 0)
    {
        var keys = new List<Key>();
        for (var i = 0; i < 8; i++)
        {
            // The beat after the last is the first again, so the key at 7.5 beats already leads
            // into the next round.
            Pose now = beat(i),
                next = beat((i + 1) % 8);
            // The beat itself is the low point: with Up at -0.010 and the usual bounce the hips
            // are at -0.044.
            keys.Add(new(i * Beat + late, now with { Hips = now.Hips with { Up = now.Hips.Up - bounce } }));
            var a = Rows.Of(now, Parts.Hips);
            var b = Rows.Of(next, Parts.Hips);
            // Numbers 3 to 5 of the row are angles. Whole circles are added until the next one is
            // at most half a circle away: from 350 to 10 the 10 becomes 370, and the middle is
            // 360. Without this it would be 180, and the hips would swing round the wrong way
            // between two beats.
            for (var k = 3; k < 6; k++)
                b[k] += 360 * MathF.Round((a[k] - b[k]) / 360);
            var mid = Rows.Mix(a, b, 0.5f);
            // Up is not the average: it takes the higher of both beats, without the bounce, plus
            // 0.004. Two beats at -0.010 give -0.006 here against -0.044 on the beat. The key is
            // for Parts.Hips alone, so that the rest of the empty pose doesn't disturb arms and
            // legs on their way.
            keys.Add(
                new(
                    (i + 0.5f) * Beat + late,
                    new() { Hips = new(mid[0], MathF.Max(now.Hips.Up, next.Hips.Up) + 0.004f, mid[2], mid[3], mid[4], mid[5]) },
                    Parts.Hips
                )
            );
        }
        // The last key lies at 7.5 beats plus late, so late has to stay below half a beat, about
        // 0.238 seconds, for the keys to fit into the loop.
        return Clip.Loop(name, 8 * Beat, [.. keys]) with { Overlap = 0.6f, Life = 0.2f };
    }

    /// <summary>
    /// The steps start from this pose or from Boy and copy it using "with", so the shared one isn't
    /// changed. A step that writes p.Hips with keeps the Up given here, one that writes Hips = new
    /// drops it.
    /// </summary>
    public static readonly Pose Girl = new()
    {
        Hips = new(Up: -0.010f),
        Chest = new(Pitch: -2),
        Head = new(Pitch: -1),
        Face = new(Smile: 0.7f),
        Feet = new(Out: -0.012f, Turn: 10),
        Hands = Hand.Reach(0.62f, -0.70f, 0.35f, 0.84f) with { Fingers = Fingers.Soft, Palm = Hand.Down * 0.6f },
    };

    public static readonly Pose Boy = new()
    {
        Hips = new(Up: -0.014f),
        Chest = new(Pitch: 1),
        Head = new(Pitch: 0),
        Face = new(Smile: 0.5f),
        Feet = new(Out: 0.020f, Turn: 14),
        Hands = Hand.Reach(0.42f, -0.80f, 0.45f, 0.78f) with { Fingers = Fingers.Cup },
    };

    /// <summary>
    /// Beats are numbered from 0, so 1 belongs to the beats a dancer counts as 1, 3, 5 and 7.
    /// </summary>
    static float Even(int beat) => beat % 2 == 0 ? 1 : -1;

    // 1 - side together side touch, the inner hands swing between them
    public static Pose SideStep(bool girl, int i)
    {
        // where the couple stands on each beat, and which foot has just closed
        float[] way = [-0.15f, -0.15f, 0.01f, 0.17f, 0.17f, 0.17f, 0.0f, -0.15f];
        var x = way[i];
        float s = i is 1 or 2 or 3 ? 1 : -1;
        var swing = 0.16f * Even(i);
        // The joined hands stay near the middle of the couple as it travels: at x = 0.17 she is at
        // -0.10, he at 0.44, and the hands at 0.153.
        var hand = x * 0.9f;
        var p = girl ? Girl : Boy;
        p = p with
        {
            Hips = p.Hips with { Side = 0.030f * s, Lean = (girl ? -9 : -5) * s, Turn = 8 * Even(i) },
            Chest = p.Chest with { Lean = 8 * s, Turn = 11 * Even(i) },
            Head = p.Head with { Lean = (girl ? 8 : 5) * Even(i), Turn = girl ? 12 : -10 },
        };
        // Her left and his right hand get the same point, with z going between 0.21 and -0.11. The
        // outer arm comes up for i = 3 and 7, where the way ends.
        p = girl
            ? p with
            {
                LeftHand = Hold(1, hand, 0.665f, 0.05f + swing),
                RightHand = Hand.Reach(0.85f, i % 4 == 3 ? 0.35f : -0.55f, 0.40f, 0.86f) with
                {
                    Fingers = Fingers.Soft,
                    Palm = Hand.Down,
                },
            }
            : p with
            {
                RightHand = Hold(-1, hand, 0.665f, 0.05f + swing),
                LeftHand = Hand.Reach(0.60f, i % 4 == 3 ? 0.1f : -0.6f, 0.50f, 0.74f) with { Fingers = Fingers.Fist },
            };
        return At(p, (girl ? -Apart : Apart) + x, 0, girl ? 12 : -12);
    }

    // 2 - face to face, both hands held, push and pull
    public static Pose PushPull(bool girl, int i)
    {
        var s = Even(i);
        float side = girl ? 1 : -1;
        var z = 0.115f;
        // One pair of hands is at x and the other at -x, and they change over on each beat: while
        // one is 0.06 towards him, the other is 0.06 towards her.
        var x = 0.060f * s;
        var p = girl ? Girl : Boy;
        var far = i is 3 or 7; // every fourth beat they lean away from each other
        p = p with
        {
            Hips = p.Hips with
            {
                Turn = -9 * s * side,
                Forward = far ? -0.020f : 0.010f,
                Side = 0.012f * s,
                Pitch = far ? -6 : 3,
            },
            Chest = p.Chest with { Turn = 16 * s * side, Pitch = far ? -7 : 2, Lean = 3 * s },
            Head = p.Head with { Turn = (girl ? -14 : 14) + 3 * s, Lean = 7 * s, Pitch = far ? -10 : 1 },
            Face = new(Smile: far ? 1 : 0.7f),
            LeftFoot = p.LeftFoot with { Forward = s > 0 ? 0.07f : -0.02f },
            RightFoot = p.RightFoot with { Forward = s > 0 ? -0.02f : 0.07f, Turn = 8 },
        };
        var y = 0.74f;
        // hands at +z belong to her right and his left side of the pair seen from above
        p = girl
            ? p with { LeftHand = Hold(1, x, y, -z), RightHand = Hold(-1, -x, y, z) }
            : p with { RightHand = Hold(-1, x, y, -z), LeftHand = Hold(1, -x, y, z) };
        return At(p, (girl ? -1 : 1) * 0.262f, 0, girl ? 74 : -74);
    }

    // 3 - he sends her off: one free turn on 2 to 4, he claps; both catch hands again and sway
    public static Pose FreeTurn(bool girl, int i)
    {
        var s = Even(i);
        // Her turn counts on past 360 and doesn't start again at 14, so that she goes round one
        // way. 374 is 14 after a full circle, which is why the bar can begin again from there.
        float[] turn = [14, 95, 215, 330, 374, 374, 374, 374];
        var off = i is 1 or 2 or 3;
        var p = girl ? Girl : Boy;
        float held = 0.07f * s,
            swung = 0.10f + 0.09f * s; // the joined hands swing out and back
        if (girl)
        {
            // Her head stays behind at first, -45 while the body is at 95, and runs ahead at the
            // end, 38 at 330. Hands sets both arms for the free turn; the beats with joined hands
            // replace them below.
            p = p with
            {
                Hips = p.Hips with { Up = off ? 0.026f : -0.010f, Lean = off ? 0 : -12 * s, Side = off ? 0 : 0.036f * s },
                Chest = new(Pitch: -4, Turn: off ? 0 : 9 * s, Lean: off ? 0 : 9 * s),
                Head = new(
                    Pitch: -3,
                    Turn: i == 1 ? -45
                        : i == 3 ? 38
                        : 6,
                    Lean: off ? 0 : 7 * s
                ),
                Face = new(Smile: off ? 1 : 0.7f),
                Hands = Hand.Reach(0.90f, -0.25f, 0.40f, 0.93f) with { Palm = Hand.Down, Fingers = Fingers.Soft },
                Feet = new(Out: -0.035f, Turn: 8, Heel: off ? 30 : 0),
            };
            if (!off)
                p = p with
                {
                    LeftHand = Hold(1, held, 0.70f, swung),
                    RightHand = i == 0 ? Hand.Reach(0.70f, -0.5f, 0.5f, 0.9f) : Hand.OnHip,
                };
            return At(p, -0.29f, 0, turn[i]);
        }
        var clap = Hand.Clap with { Up = 0.05f };
        p = p with
        {
            Hips = p.Hips with { Side = 0.034f * s, Lean = -7 * s, Turn = 6 * s },
            Chest = new(Pitch: off ? 4 : -1, Turn: 6 - 8 * s, Lean: off ? -4 * s : 8 * s),
            Head = new(Turn: 14, Lean: 5 * s, Pitch: off ? 3 : 0),
            Face = new(Smile: off ? 0.9f : 0.5f),
        };
        // His hands meet for i = 1 and 3 and open in between, 0.10 out. On the other beats he
        // holds the same point as her left hand.
        p = off
            ? p with { Hands = i == 2 ? clap with { Out = 0.10f, Forward = 0.19f } : clap }
            : p with
            {
                RightHand = Hold(-1, held, 0.70f, swung),
                LeftHand = Hand.Reach(0.60f, s > 0 ? 0.1f : -0.6f, 0.55f, 0.74f) with { Fingers = Fingers.Fist },
            };
        return At(p, 0.29f, -0.02f, -26);
    }

    // 4 - the twist: heels swing one way, arms the other, deeper and deeper and up again
    public static Pose Twist(bool girl, int i)
    {
        var s = Even(i) * (girl ? 1 : -1);
        // The depth feeds hips, chest and heels together. At its greatest, 0.18, the hips are at
        // -0.21 with a pitch of 16.8, the chest bends by 15 and the heels are at 30.8.
        var deep = new[] { 0.02f, 0.06f, 0.11f, 0.16f, 0.18f, 0.13f, 0.08f, 0.03f }[i];
        var p = girl ? Girl : Boy;
        // Places a hand between front (1) and back (-0.6): forward it is 0.18 and 0.115 out,
        // behind 0.028 and 0.195 out. The arms get opposite ends, so they change places on every
        // beat.
        Hand Row(float front) =>
            new Hand(Anchor.Chest, 0.165f - 0.05f * front, -0.075f + 0.045f * front, 0.085f + 0.095f * front)
            {
                Palm = Hand.In,
                Elbow = 24,
                Fingers = girl ? Fingers.Soft : Fingers.Fist,
            };
        // The feet get opposite signs because their Turn counts outward on each side: 34 and -18
        // swing both heels the same way.
        return At(p with
        {
            Hips = new(
                Side: 0.018f * s,
                Up: -0.03f - deep,
                Forward: -0.02f - deep * 0.25f,
                Pitch: 6 + deep * 60,
                Turn: 24 * s,
                Lean: -4 * s
            ),
            Chest = new(Pitch: 6 + deep * 50, Turn: -20 * s, Lean: 5 * s),
            Head = new(Pitch: 2, Turn: -3 * s, Lean: 9 * s),
            LeftHand = Row(s > 0 ? 1 : -0.6f),
            RightHand = Row(s > 0 ? -0.6f : 1),
            LeftFoot = new(Out: 0.01f, Turn: 8 + 26 * s, Heel: 20 + deep * 60),
            RightFoot = new(Out: 0.01f, Turn: 8 - 26 * s, Heel: 20 + deep * 60),
            Face = new(Smile: deep > 0.1f ? 1 : 0.7f),
        }, girl ? -0.30f : 0.30f, 0, girl ? 24 : -24);
    }

    // 5 - pointing to the stars: up and out on 1 and 3, across the hip on 2 and 4; then the other arm
    public static Pose Stars(bool girl, int i)
    {
        var up = i % 2 == 0;
        var first = i < 4;
        // For the first four beats these are the outer hands, her right and his left, then the
        // inner ones.
        float s = (first ? -1 : 1) * (girl ? 1 : -1); // the side of the pointing hand
        var p = girl ? Girl : Boy;
        var point = up
            ? Hand.Reach(0.72f, i % 4 == 2 ? 0.75f : 0.95f, 0.18f, 0.98f) with { Palm = Hand.Front, Fingers = Fingers.Point }
            : new Hand(Anchor.Hips, -0.105f, 0.020f, 0.185f)
            {
                Palm = Hand.Back,
                Elbow = 20,
                Tip = 0.8f,
                Fingers = Fingers.Point,
            };
        // The comparison is worked out before ^, so one heel is up and the other foot flat on each
        // beat. With s = 1 and the arm up, the left foot is flat and the right heel at 20; with
        // the arm down it is the other way round.
        p = p with
        {
            Hips = new(
                Side: (up ? -0.040f : 0.030f) * s,
                Up: up ? 0.006f : -0.045f,
                Turn: up ? 6 * s : -10 * s,
                Lean: (up ? 10 : -6) * s
            ),
            Chest = new(Pitch: up ? -8 : 10, Turn: (up ? 12 : -18) * s, Lean: (up ? -9 : 5) * s),
            Head = new(Pitch: up ? -12 : 9, Turn: (up ? 16 : -12) * s, Lean: (up ? 2 : 5) * s),
            Face = new(Smile: up ? 1 : 0.5f, Side: up ? 0.5f * s : 0, Up: up ? 0.6f : -0.3f),
            LeftFoot = new(Out: 0.045f, Turn: 14, Heel: s < 0 ^ up ? 0 : 20, Knee: s < 0 ^ up ? 0 : -10),
            RightFoot = new(Out: 0.045f, Turn: 14, Heel: s > 0 ^ up ? 0 : 20, Knee: s > 0 ^ up ? 0 : -10),
        };
        return At(
            s > 0 ? p with { LeftHand = point, RightHand = Hand.OnHip } : p with { RightHand = point, LeftHand = Hand.OnHip },
            girl ? -0.37f : 0.37f,
            0,
            girl ? 14 : -14
        );
    }

    // 6 - kick on the odd, clap on the even beats
    public static Pose KickClap(bool girl, int i)
    {
        var kick = i % 2 == 0;
        // The side holds for a kick and the clap after it: she kicks left for i = 0 and right for
        // i = 2, he the opposite.
        float s = (i % 4 < 2 ? 1 : -1) * (girl ? 1 : -1); // +1: the left leg kicks
        var p = girl ? Girl : Boy;
        var free = new Foot(Out: -0.05f, Forward: 0.30f, Lift: girl ? 0.17f : 0.13f, Turn: 6, Heel: 26);
        var stand = p.LeftFoot with { Out = -0.045f, Turn = 10 };
        p = p with
        {
            Hips = new(
                Side: kick ? -0.052f * s : 0,
                Up: kick ? -0.004f : -0.035f,
                Forward: kick ? -0.02f : 0,
                Pitch: kick ? -5 : 4,
                Turn: kick ? -8 * s : 0
            ),
            Chest = new(Pitch: kick ? -6 : 7, Turn: kick ? 14 * s : 0, Lean: kick ? -3 * s : 2 * s),
            Head = new(Pitch: kick ? -3 : 6, Turn: kick ? -4 * s : 0, Lean: kick ? 5 * s : -8 * s),
            Face = new(Smile: kick ? 0.7f : 1),
            LeftFoot = kick && s > 0 ? free : stand,
            RightFoot = kick && s < 0 ? free : stand,
        };
        // The arm on the kicking side goes back and the other one forward, against the legs as in
        // walking.
        var back = Hand.Reach(0.65f, -0.55f, -0.35f, 0.92f) with { Fingers = Fingers.Soft };
        var front = Hand.Reach(0.45f, -0.10f, 0.85f, 0.88f) with { Fingers = Fingers.Soft };
        var clap = Hand.Clap with { Up = i % 4 == 3 ? 0.10f : 0.02f };
        return At(
            kick ? p with { LeftHand = s > 0 ? back : front, RightHand = s > 0 ? front : back } : p with { Hands = clap },
            girl ? -0.30f : 0.30f,
            0,
            girl ? 18 : -18
        );
    }

    // 7 - hips meet on 4 and 8; in between the outer arms wave
    public static Pose HipBump(bool girl, int i)
    {
        float side = girl ? 1 : -1; // the partner's side
        // How far the hips go towards the partner; below zero they move away to gain swing. At 1
        // each side moves 0.085, which brings the 0.49 between the two down to about 0.32.
        float[] close = [0, -0.30f, -0.60f, 1, 0.1f, -0.30f, -0.60f, 1];
        var c = close[i];
        var s = Even(i);
        var bump = c > 0.9f;
        var p = girl ? Girl : Boy;
        // Until the hips meet, the wave comes from s: the first number of the reach goes between
        // 1.2 and 0.5.
        var outer = bump
            ? Hand.Reach(1, 0.35f, 0.25f, 0.95f) with { Fingers = Fingers.Open, Palm = Hand.Front }
            : Hand.Reach(0.85f + 0.35f * s, 0.95f, 0.25f, 0.94f) with { Fingers = Fingers.Open, Palm = Hand.Front };
        p = p with
        {
            Hips = new(Side: 0.085f * c * side, Up: bump ? -0.020f : -0.010f, Lean: -15 * c * side, Turn: -6 * c * side),
            Chest = new(Pitch: bump ? 2 : -3, Lean: (bump ? -9 : 6 * s) * side, Turn: 5 * s),
            Head = new(Pitch: bump ? 3 : -3, Turn: bump ? 16 * side : 5 * s, Lean: bump ? -9 * side : 7 * s),
            Face = new(Smile: bump ? 1 : 0.6f),
            Feet = new(Out: 0.015f, Turn: 10),
        };
        return At(
            girl ? p with { LeftHand = Hand.OnHip, RightHand = outer } : p with { RightHand = Hand.OnHip, LeftHand = outer },
            -0.245f * side,
            0,
            5 * side
        );
    }

    // 8 - the fan: inner hands held, both fall away from each other on the odd beats and come together on the even ones
    public static Pose Fan(bool girl, int i)
    {
        float side = girl ? 1 : -1; // the partner's side
        var open = i % 2 == 0;
        var high = i is 2 or 6;
        var p = girl ? Girl : Boy;
        var free = Hand.Reach(0.95f, high ? 0.75f : 0.25f, 0.20f, 0.97f) with { Palm = Hand.Upwards, Fingers = Fingers.Open };
        var near = Hand.Reach(0.40f, -0.30f, 0.80f, 0.72f) with { Fingers = Fingers.Soft };
        // Both branches name the same point, at x = 0 between the two, and differ in whose side it
        // is counted from. Change them together.
        var held = girl ? Hold(1, 0, open ? 0.80f : 0.70f, 0.09f) : Hold(-1, 0, open ? 0.80f : 0.70f, 0.09f);
        var kick = new Foot(Out: 0.20f, Forward: 0.02f, Lift: girl ? 0.13f : 0.09f, Turn: 20, Heel: 34);
        p = p with
        {
            Hips = new(
                Side: (open ? 0.020f : 0.018f) * side,
                Up: open ? 0.004f : -0.030f,
                Turn: open ? -6 * side : 8 * side,
                Lean: (open ? -9 : 5) * side
            ),
            Chest = new(Pitch: open ? -6 : 3, Turn: (open ? -12 : 14) * side, Lean: (open ? -17 : 4) * side),
            Head = new(Pitch: open ? -6 : 3, Turn: (open ? 4 : 22) * side, Lean: (open ? -6 : 5) * side),
            Face = new(Smile: open ? 1 : 0.6f),
        };
        // For i = 2 and 6 the outer leg goes out along with the higher arm, her right and his
        // left.
        p = girl
            ? p with { LeftHand = held, RightHand = open ? free : near, RightFoot = high ? kick : p.RightFoot }
            : p with { RightHand = held, LeftHand = open ? free : near, LeftFoot = high ? kick : p.LeftFoot };
        return At(p, (girl ? -1 : 1) * 0.285f, 0, (girl ? 1 : -1) * 10);
    }

    /// <summary>Both hands held, leaning away a little, once around in eight beats.</summary>
    public static Pose Round(bool girl, int i)
    {
        // Runs from 0 to 315; the step back to 0 closes the circle.
        float angle = i * 45;
        var s = Even(i);
        System.Numerics.Vector2 At2(float x, float z) => Rows.Around(new(x, z), angle);
        var me = At2((girl ? -1 : 1) * 0.30f, 0);
        // The two places for the hands turn with the couple, so they stay between the partners.
        // The Y of these vectors is the z of the floor. Her right and his left share near, the
        // other two share far.
        System.Numerics.Vector2 near = At2(0, 0.095f),
            far = At2(0, -0.095f);
        var p = (girl ? Girl : Boy) with
        {
            Hips = new(Up: 0.004f, Forward: 0.020f, Pitch: -6, Side: 0.012f * s, Lean: -3 * s),
            Chest = new(Pitch: -10, Lean: 3 * s),
            Head = new(Pitch: -7, Lean: (girl ? 8 : 5) * s, Turn: 4),
            Face = new(Smile: 1),
        };
        p = girl
            ? p with { RightHand = Hold(-1, near.X, 0.76f, near.Y), LeftHand = Hold(1, far.X, 0.76f, far.Y) }
            : p with { LeftHand = Hold(1, near.X, 0.76f, near.Y), RightHand = Hold(-1, far.X, 0.76f, far.Y) };
        // At angle 0 she stands at x = -0.30 turned by 90 and he at 0.30 turned by -90, face to
        // face; adding the angle keeps them so all the way round.
        return p with { Place = (me.X, me.Y, angle + (girl ? 90 : -90)) };
    }
}
