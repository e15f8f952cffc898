using static SnowTown.Art.Motion.Poses;

namespace SnowTown.Art.Motion.Repertoire;

/// <summary>Ways to stand and wait. Weight rests on one leg, the other is free.</summary>
static class Idling
{
    public static Clip[] Clips =>
    [
        Idle,
        Cheerful,
        Cool,
        Dreamy,
    ];

    /// <summary>Hands folded in front of the skirt.</summary>
    public static readonly Hand Clasped = new(Anchor.Hips, 0.004f, -0.015f, 0.150f)
    {
        Palm = Hand.Back,
        Elbow = 16,
        Tip = 0.8f,
        Fingers = Fingers.Soft,
    };

    /// <summary>Weight on the right leg, the feet where <see cref="Stand"/> has them.</summary>
    static readonly Pose OnRight = Stand with
    {
        Hips = new(Side: -0.036f, Up: -0.010f, Forward: 0.016f, Turn: 6, Lean: 7),
        Chest = new(Pitch: -1, Turn: -3, Lean: -3),
        Head = new(Pitch: 1, Turn: -5, Lean: -5),
        LeftHand = Hand.Reach(0.30f, -1, 0.14f, 0.95f),
        RightHand = Hand.Reach(0.22f, -1, 0.04f, 0.965f),
        LeftFoot = Stand.LeftFoot with { Heel = 10, Knee = -10 },
        RightFoot = Stand.RightFoot with { Heel = 0, Knee = 0 },
    };

    /// <summary>She shows herself, a hand on her hip; stands on the other leg, admires her shoe, tidies her hair.</summary>
    public static readonly Clip Idle = Clip.Loop(
        "du_standby",
        17.2f,
        new(0.0f, Cute),
        new(1.8f, Cute with { Head = new(Pitch: 1, Turn: 5, Lean: -6), Face = new(Smile: 0.6f) }),
        new(3.4f, Cute with
        {
            Hips = Cute.Hips with { Side = 0.028f },
            Head = new(Pitch: 2, Turn: 9, Lean: 5),
            Face = new(Smile: 0.3f, Side: 0.5f),
        }),
        new(3.72f, Stand with
        {
            Hips = new(Side: 0.006f, Up: -0.020f, Forward: 0.004f),
            Head = new(Pitch: 5, Turn: 2),
            Chest = new(Pitch: 1),
        }, Parts.Hips | Parts.Chest | Parts.Head),
        new(4.3f, OnRight, Beyond: 0.10f),
        new(5.8f, OnRight with { Head = new(Pitch: -2, Turn: -7, Lean: -8), Face = new(Smile: 0.45f) }),
        new(7.0f, OnRight),
        new(7.4f, OnRight with
        {
            Hips = new(Side: -0.004f, Up: -0.019f),
            Head = new(Pitch: 4, Turn: -2),
        }, Parts.Hips | Parts.Head),
        new(8.4f, Cute),
        new(9.3f, ToesShown(22)),
        new(9.9f, ToesShown(44)),
        new(10.5f, ToesShown(16)),
        new(11.3f, Cute with { Head = new(Pitch: -1, Turn: 4, Lean: -7), Face = new(Smile: 0.7f) }, Beyond: 0.06f),
        new(12.9f, Cute with { Head = new(Pitch: 0, Turn: -13, Lean: -3), Face = new(Smile: 0.3f, Side: -0.7f) }),
        new(13.6f, Cute with
        {
            Chest = new(Turn: 2, Lean: 2),
            Head = new(Pitch: 5, Turn: -6, Lean: -12),
            RightHand = Hand.AtHair with { Up = -0.01f, Forward = 0.05f },
            Face = new(Smile: 0.3f, Side: -0.5f),
        }),
        new(14.3f, Cute with
        {
            Chest = new(Turn: 3, Lean: 3),
            Head = new(Pitch: 2, Turn: 2, Lean: -8),
            RightHand = Hand.AtHair with { Up = -0.15f, Forward = 0.01f },
            Face = new(Smile: 0.5f),
        }),
        new(15.2f, Cute with { Face = new(Smile: 0.6f) }, Beyond: 0.06f)
    );

    /// <summary>Her right foot on its toes, turned out so far.</summary>
    static Pose ToesShown(float turn) => Cute with
    {
        Chest = new(Pitch: 4, Turn: -2, Lean: 4),
        Head = new(Pitch: 7, Turn: -9, Lean: -7),
        RightFoot = Cute.RightFoot with { Turn = turn, Heel = 24, Forward = 0.07f },
        Face = new(Smile: 0.45f, Side: -0.3f, Up: -0.8f),
    };

    /// <summary>Cheerful: hands behind the back, rocking from heels to toes.</summary>
    public static readonly Clip Cheerful = Rocking();

    static Clip Rocking()
    {
        var heels = new Pose
        {
            Hips = new(Up: -0.012f, Forward: -0.012f),
            Chest = new(Pitch: -2, Turn: 5, Lean: 2),
            Head = new(Pitch: 3, Turn: 4, Lean: 7),
            Hands = Hand.BehindBack,
            Feet = new(Out: -0.015f, Turn: 12),
            Face = new(Smile: 0.6f),
        };
        var toes = heels with
        {
            Hips = new(Up: 0.030f, Forward: 0.020f),
            Chest = new(Pitch: -5, Turn: -4, Lean: -2),
            Head = new(Pitch: -4, Turn: -3, Lean: -6),
            Feet = new(Out: -0.015f, Turn: 12, Heel: 26),
            Face = new(Smile: 0.9f),
        };
        return Clip.Loop(
            "du_standby1",
            4.8f,
            new(0, heels),
            new(0.75f, heels with
            {
                Hips = new(Up: -0.026f, Forward: -0.006f),
                Head = new(Pitch: 7, Turn: 2, Lean: 3),
            }, Parts.Hips | Parts.Head),
            new(1.15f, toes),
            new(1.65f, toes with { Head = new(Pitch: -5, Turn: -6, Lean: -8) }),
            new(2.05f, heels, Beyond: 0.15f),
            new(3.1f, heels with
            {
                Chest = new(Turn: -9, Lean: -2),
                Head = new(Turn: -4, Lean: -9),
                Hips = new(Up: -0.010f, Turn: -5),
            }),
            new(4.2f, heels with
            {
                Chest = new(Turn: 9, Lean: 3),
                Head = new(Turn: 6, Lean: 9),
                Hips = new(Up: -0.010f, Turn: 5),
            })
        );
    }

    /// <summary>Cool: one hand on the hip, a look over the shoulder, a toss of the hair.</summary>
    public static readonly Clip Cool = Clip.Loop(
        "du_standby2",
        6.0f,
        new(0, Cute),
        new(1.5f, Cute with { Head = new(Pitch: -2, Turn: 22, Lean: -4), Face = new(Smile: 0.1f, Side: 0.7f) }),
        new(2.5f, Cute with { Head = new(Pitch: -1, Turn: 20, Lean: -2), Chest = new(Turn: 9, Lean: 4) }),
        new(2.85f, Cute with
        {
            Head = new(Pitch: 9, Turn: 8, Lean: -10),
            RightHand = Hand.Reach(0.40f, -0.7f, 0.5f, 0.85f),
        }, Parts.Head | Parts.RightHand),
        new(3.15f, Cute with
        {
            Head = new(Pitch: -7, Turn: -10, Lean: 5),
            Chest = new(Pitch: -3, Turn: 0, Lean: 3),
            RightHand = Hand.AtHair with { Up = 0.02f, Forward = 0.05f },
            Face = new(Smile: 0.4f, Blink: 0.6f),
        }, Beyond: 0.08f),
        new(3.5f, Cute with
        {
            Head = new(Pitch: -4, Turn: -6, Lean: 4),
            RightHand = Hand.Reach(0.95f, 0.15f, -0.05f, 0.93f) with { Bend = -12, Fingers = Fingers.Soft },
            Face = new(Smile: 0.6f),
        }),
        new(4.1f, Cute with { Face = new(Smile: 0.6f) }, Beyond: 0.06f)
    );

    /// <summary>Dreamy: hands folded in front, swaying, eyes somewhere in the sky.</summary>
    public static readonly Clip Dreamy = Clip.Loop(
        "du_standby3",
        6.4f,
        new(0, Folded(1, 10)),
        new(1.6f, Folded(1, 20) with { Face = new(Smile: 0.3f, Side: 0.6f, Up: 1) }),
        new(3.2f, Folded(-1, 8)),
        new(4.6f, Folded(-1, 18) with { Face = new(Smile: 0.45f, Side: -0.5f, Up: 1) }),
        new(5.5f, Folded(0, 0) with { Head = new(Pitch: 6, Lean: 2), Face = new(Smile: 0.5f) }, Parts.Head | Parts.Face)
    );

    static Pose Folded(float to, float up) =>
        new()
        {
            Hips = new(Side: 0.026f * to, Up: -0.007f, Lean: -4 * to),
            Chest = new(Pitch: -2, Turn: 6 * to, Lean: 3 * to),
            Head = new(Pitch: -up * 0.6f, Turn: up * to, Lean: 7 * to),
            Face = new(Smile: 0.3f),
            Hands = Clasped,
            LeftFoot = new(Out: -0.02f, Turn: 10, Knee: to < 0 ? -9 : 0),
            RightFoot = new(Out: -0.02f, Turn: 10, Knee: to > 0 ? -9 : 0),
        };
}
