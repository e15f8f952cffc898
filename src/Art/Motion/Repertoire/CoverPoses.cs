/*
 * Makes the clips of a photo session. Shot turns each held pose into one: from Stand through a
 * small move against the pose, into it, and on to a slightly stronger version that lasts to the
 * end. The four others fill the time between pictures; they start from Cute or OnOneFoot(0) and
 * end there again, but for her smile. Everything here is worked out when it is read, so no state
 * is kept.
 */
using static SnowTown.Art.Motion.Poses;

namespace SnowTown.Art.Motion.Repertoire;

/// <summary>Poses for the cover of a magazine: four for the whole girl, four for half of her, four for her face.</summary>
static partial class CoverPoses
{
    /// <summary>
    /// The numbers in the names follow the order of the poses. Each read builds all sixteen clips
    /// anew.
    /// </summary>
    public static Clip[] Clips =>
    [
        Shot("photo_pose01", Model), Shot("photo_pose02", LookBack), Shot("photo_pose03", Star), Shot("photo_pose04", Disco),
        Shot("photo_pose05", Proud), Shot("photo_pose06", BlownKiss), Shot("photo_pose07", Peace), Shot("photo_pose08", Thumb),
        Shot("photo_pose09", Cheeks), Shot("photo_pose10", Wink), Shot("photo_pose11", Moose), Shot("photo_pose12", Dimple),
        FlicksHair, WarmsHands, Hops, Claps,
    ];

    /// <summary>
    /// Struck after two thirds of a second, and held: whenever the camera clicks from then on, it is a picture.
    /// </summary>
    static Clip Shot(string name, Pose pose)
    {
        // The body first goes a little against the pose.
        var before = Stand with
        {
            Hips = new(Side: -0.35f * pose.Hips.Side, Up: -0.045f, Turn: -0.35f * pose.Hips.Turn),
            Chest = new(Pitch: 9, Turn: -0.35f * pose.Chest.Turn),
            Head = new(Pitch: 15, Turn: -0.2f * pose.Head.Turn),
            Hands = Hand.Reach(0.28f, -0.85f, 0.50f, 0.84f),
            Face = new(Smile: 0.1f, Blink: 0.9f),
        };
        // The head leans a quarter further while the pose is held, for Cheeks from 9 to 11.25, so
        // she doesn't freeze at once. The run-up above is scaled from the pose too: a head turn of
        // -100 in LookBack gives 20. It leaves out the feet, which go straight from Stand to their
        // places.
        var held = pose with { Head = pose.Head with { Lean = pose.Head.Lean * 1.25f } };
        return Clip.Once(name,
            new(0, Stand), new(0.26f, before, Parts.All & ~Parts.Feet), new(0.62f, pose, Beyond: 0.09f),
                new(1.75f, held, Beyond: 0.1f), new(2.9f, held));
    }

    // ---- between two poses: short, and with her eyes to the camera, since it may click then, too

    static Clip FlicksHair => Clip.Once("du_standby1",
        new(0, Cute),
        new(0.30f, Cute with
        {
            Chest = new(Turn: 8, Lean: 5),
            Head = new(Pitch: 3, Turn: 4, Lean: -13),
            RightHand = Hand.AtHair with { Up = 0.01f, Forward = 0.05f },
            Face = new(Smile: 0.6f),
        }),
        new(0.62f, Cute with
        {
            Chest = new(Pitch: -3, Turn: 2, Lean: 3),
            Head = new(Pitch: -5, Turn: -4, Lean: 5),
            RightHand = Hand.Reach(0.95f, 0.15f, -0.05f, 0.93f) with { Bend = -12, Fingers = Fingers.Soft },
            Face = new(Smile: 0.8f),
        }, Beyond: 0.08f),
        new(1.05f, Cute with { Face = new(Smile: 0.6f) }));

    /// <summary>
    /// Her head rocks from -4 to 3 between the middle keys, and the Chest of the second replaces
    /// the shared one, which raises the shrug from 8 to 12.
    /// </summary>
    static Clip WarmsHands => Clip.Once("du_standby2",
        new(0, Cute),
        new(0.34f, InHerHands with { Head = new(Pitch: 5, Lean: -4) }),
        new(0.72f, InHerHands with { Head = new(Pitch: 6, Lean: 3), Chest = new(Pitch: 5, Shrug: 12) }),
        new(1.08f, Cute with { Face = new(Smile: 0.6f) }));

    /// <summary>
    /// The hands are anchored to the head and so follow its rocking in WarmsHands.
    /// </summary>
    static Pose InHerHands => Stand with
    {
        Chest = new(Pitch: 4, Shrug: 8),
        Hands = new Hand(Anchor.Head, 0.030f, -0.155f, 0.165f) { Palm = Hand.In, Elbow = 4, Tip = 0.8f, Fingers = Fingers.Soft },
        Face = new(Smile: 0.2f) { Kiss = 0.5f },
    };

    /// <summary>
    /// Starts and ends with both feet down, so it can be repeated without a jump.
    /// </summary>
    static Clip Hops => Clip.Once("du_standby3", new(0, OnOneFoot(0)), new(0.28f, OnOneFoot(1)), new(0.58f, OnOneFoot(-1)),
        new(0.95f, OnOneFoot(0)));

    /// <summary>How good it has turned out!</summary>
    static Clip Claps => Clip.Once("photo_clap",
        new(0, Cute), new(0.22f, Applauds(0.14f)), new(0.34f, Applauds(0)), new(0.50f, Applauds(0.12f)), new(0.62f, Applauds(0)),
        new(1.1f, Cute with { Face = new(Smile: 0.8f) }));

    /// <summary>
    /// The distance is added on each side: 0.14 opens the hands by 0.28 in all, and at 0 they meet,
    /// in Claps at 0.34 and 0.62 seconds.
    /// </summary>
    static Pose Applauds(float apart) => Stand with
    {
        Chest = new(Pitch: -3, Shrug: 6),
        Head = new(Pitch: -4, Lean: 7),
        Hands = Hand.Clap with { Out = Hand.Clap.Out + apart },
        Face = new(Smile: 1),
    };

    /// <summary>
    /// With 1 she lifts the right foot, with -1 the left, with 0 neither. The hips go over the
    /// standing foot and lean against chest and head; Up rises from -0.012 to 0.012 for either
    /// side, which makes the hop.
    /// </summary>
    static Pose OnOneFoot(float side) => new()
    {
        Hips = new(Side: 0.045f * side, Up: side == 0 ? -0.012f : 0.012f, Lean: -7 * side),
        Chest = new(Pitch: -2, Lean: 5 * side),
        Head = new(Pitch: -2, Lean: 9 * side),
        Hands = Hand.Reach(0.62f, -0.75f, 0.22f, 0.9f) with { Palm = Hand.Down, Fingers = Fingers.Open },
        LeftFoot = new(Lift: side < 0 ? 0.07f : 0, Heel: side < 0 ? 24 : 0),
        RightFoot = new(Lift: side > 0 ? 0.07f : 0, Heel: side > 0 ? 24 : 0),
        Face = new(Smile: 0.8f),
    };
}
