/*
 * Builds the clips of a girl seated at a table, as timed keys that vary one base pose, Sit. Lean
 * shifts that pose to either side, Dangling lays a separate track of foot keys under the upper
 * body, and Chews hands out keys for the face alone. The static fields are initialised from top to
 * bottom, so Resting and Sit must stay above the poses and clips made from them.
 */
namespace SnowTown.Art.Motion.Repertoire;

/// <summary>Sitting and waiting for food.</summary>
static class AtTheTable
{
    /// <summary>
    /// A new array at each call, holding the same three clips; being a getter, it may stand above
    /// the fields it reads.
    /// </summary>
    public static Clip[] Clips =>
    [
        Waiting,
        Longing,
        Smiling,
    ];

    /// <summary>
    /// Measured from the floor and not from the chest, so the hands keep their place on the table
    /// while the trunk leans. Idle lies 4.5 cm nearer the middle and 1.5 cm further forwards.
    /// </summary>
    static readonly Hand Resting =
            new(Anchor.Floor, 0.150f, 0.620f, 0.245f) { Palm = Hand.Down, Elbow = 16, Fingers = Fingers.Soft },
        Idle = Resting with { Out = 0.105f, Forward = 0.260f };

    /// <summary>
    /// Hips 26.5 cm below their standing height, with the feet set forwards. Poses that replace
    /// Hips as a whole must repeat this Up, or she rises from the seat.
    /// </summary>
    public static readonly Pose Sit = new()
    {
        Hips = new(Up: -0.265f, Forward: -0.020f, Pitch: -3),
        Chest = new(Pitch: 4),
        Head = new(Pitch: 3),
        Hands = Resting,
        Face = new(Smile: 0.3f),
        LeftFoot = new(Out: -0.015f, Forward: 0.29f, Turn: 6, Knee: -3),
        RightFoot = new(Out: -0.010f, Forward: 0.25f, Turn: 8, Knee: -3),
    };

    /// <summary>With food in one cheek.</summary>
    /// <param name="from">Seconds.</param>
    /// <param name="times">How often she chews.</param>
    /// <param name="closed">1: with closed eyes in between.</param>
    public static IEnumerable<Key> Chews(float from, int times, float closed) => Enumerable.Range(0, times).Select(i =>
        new Key(from + 0.19f * i, new()
        {
            Face = new(Smile: 0.2f,
            Blink: i > 0 && i < times - 2 ? closed : 0)
            { Chew = i % 2 == 0 ? 0.65f : 0.3f }
        }, Parts.Face));

    /// <summary>
    /// Takes 1 for her left and -1 for her right. Hips tilt against chest and head: for 1 they lean
    /// -2, 4 and 7 degrees, so the body bends in a curve and doesn't tip over stiffly.
    /// </summary>
    static Pose Lean(float side) =>
        Sit with
        {
            Hips = Sit.Hips with { Side = 0.012f * side, Lean = -2 * side },
            Chest = new(Pitch: 5, Turn: 5 * side, Lean: 4 * side),
            Head = new(Pitch: 2, Turn: 7 * side, Lean: 7 * side),
        };

    /// <summary>
    /// Leans left, then right, freeing the hand of the other side each time, and comes back to the
    /// pose it began with.
    /// </summary>
    static readonly Clip Waiting = Clip.Once(
        "restaurant_eating_food_standby01",
        new(0, Sit),
        new(0.7f, Lean(1) with { RightHand = Idle }),
        new(1.5f, Lean(1) with
        {
            RightHand = Idle,
            Head = new(Pitch: -3, Turn: 24, Lean: 5),
            Face = new(Smile: 0.2f, Side: 0.8f),
        }),
        new(2.3f, Lean(-1) with { LeftHand = Idle, Face = new(Smile: 0.4f) }),
        new(3.0f, Lean(-1) with
        {
            LeftHand = Idle,
            Head = new(Pitch: 10, Turn: -3, Lean: -9),
            Face = new(Smile: 0.5f, Up: -0.6f),
        }),
        new(3.9f, Sit));

    /// <summary>Chin on both hands, feet swinging: when does it come?</summary>
    static readonly Clip Longing = Dangling();

    static Clip Dangling()
    {
        // Measured from the head, so the keys below can tilt the head without new hand goals.
        var chin = new Hand(Anchor.Head, 0.060f, -0.135f, 0.075f)
        {
            Palm = Hand.Upwards,
            Elbow = 10,
            Tip = 0.5f,
            Fingers = Fingers.Cup,
        };
        var p = Sit with
        {
            Hips = new(Up: -0.265f, Forward: -0.010f, Pitch: 8),
            Chest = new(Pitch: 17, Shrug: 6),
            Head = new(Pitch: -2, Lean: 7),
            Hands = chin,
            Face = new(Smile: 0.1f, Up: 0.6f, Side: 0.4f),
        };
        // Leaves the feet out of the upper body's keys, so that they can swing in a rhythm of
        // their own.
        const Parts body = Parts.All & ~Parts.Feet;
        var keys = new List<Key>
        {
            new(0, Sit),
            new(0.7f, p, body),
            new(1.9f, p with
            {
                Chest = new(Pitch: 17, Lean: -3, Shrug: 6), Head = new(Pitch: 0, Turn: -4, Lean: -9),
                Face = new(Smile: 0.2f, Side: -0.5f, Up: 0.5f),
            }, body),
            new(3.0f, p with { Face = new(Smile: 0.5f) }, body),
            new(3.7f, Sit),
        };
        // Six foot keys from 0.8 to 2.8 s, all between the whole-body keys at 0 and 3.7 s.
        for (var i = 0; i < 6; i++)
        {
            // The feet change places exactly: 0.10 puts the left at 0.32 and the right at 0.19,
            // -0.03 the left at 0.19 and the right at 0.32.
            var swing = i % 2 == 0 ? 0.10f : -0.03f;
            // Appended after the 3.7 s key, so the finished list is not in order of time.
            keys.Add(
                new(0.8f + i * 0.40f, Sit with
                {
                    LeftFoot = Sit.LeftFoot with { Forward = 0.22f + swing, Lift = 0.05f, Heel = 12 },
                    RightFoot = Sit.RightFoot with { Forward = 0.29f - swing, Lift = 0.05f, Heel = 12 },
                }, Parts.Feet));
        }
        return Clip.Once("restaurant_eating_food_standby02", [.. keys]);
    }

    /// <summary>
    /// A small nod goes before the delight; it keys only chest and head, so hands and face have no
    /// goal at 0.20 s.
    /// </summary>
    static readonly Clip Smiling = Clip.Once(
        "restaurant_eating_food_smile",
        new(0, Sit),
        new(0.20f, Sit with { Chest = new(Pitch: 8), Head = new(Pitch: 11) }, Parts.Chest | Parts.Head),
        new(0.50f, Sit with
        {
            Chest = new(Pitch: -1, Shrug: 12),
            Head = new(Pitch: -4, Lean: 9),
            Hands = Hand.Clap with { Up = 0.02f, Forward = 0.15f },
            Face = new(Smile: 1, Blink: 0.3f),
        }, Beyond: 0.08f),
        new(1.05f, Sit with
        {
            Chest = new(Pitch: 1, Turn: 5, Lean: 4, Shrug: 9),
            Head = new(Pitch: -2, Turn: 3, Lean: 12),
            Hands = Hand.Clap with { Up = 0.02f, Forward = 0.15f },
            Face = new(Smile: 1),
        }),
        new(1.55f, Sit with
        {
            Chest = new(Pitch: 1, Turn: -4, Lean: -4, Shrug: 9),
            Head = new(Pitch: -2, Turn: -3, Lean: -11),
            Hands = Hand.Clap with { Up = 0.02f, Forward = 0.15f },
            Face = new(Smile: 0.9f),
        }),
        new(2.3f, Sit with { Face = new(Smile: 0.6f) }));
}
