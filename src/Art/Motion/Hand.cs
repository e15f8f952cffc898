namespace SnowTown.Art.Motion;

/// <summary>What a hand goal is measured from.</summary>
enum Anchor
{
    /// <summary>A direction from the shoulder; the length is a share of the arm.</summary>
    Shoulder,
    Chest,
    Hips,
    Head,

    /// <summary>The upper leg of the same side: a hand on the knee.</summary>
    Thigh,

    /// <summary>The floor between the feet at rest: tables, handlebars, a partner's hand.</summary>
    Floor,
}

/// <summary>How far thumb, index and the other fingers are closed, 0 to 1. At 2 the thumb lies across the palm.</summary>
sealed record Fingers(float Thumb, float Index, float Middle, float Ring, float Little)
{
    public static readonly Fingers Relaxed = new(0.15f, 0.16f, 0.24f, 0.31f, 0.38f),
        Open = new(-0.2f, -0.03f, -0.02f, 0, 0.02f),
        Soft = new(0.1f, 0.02f, 0.14f, 0.20f, 0.10f),
        Fist = new(2, 1, 1, 1, 1),
        Point = new(2, 0.03f, 0.95f, 1, 1),
        Victory = new(2, 0, -0.02f, 1, 1),
        Three = new(2, 0, -0.02f, 0, 1),
        Grip = new(0.9f, 0.85f, 0.9f, 0.92f, 0.95f),
        Pinch = new(0.65f, 0.52f, 0.55f, 0.45f, 0.35f),
        Cup = new(0.3f, 0.45f, 0.5f, 0.52f, 0.55f);
}

/// <summary>Something a hand can do; it becomes numbers only when the body is known.</summary>
abstract record HandGoal
{
    public const int Chart = 0,
        Distance = 2,
        ElbowAt = 3,
        PalmAt = 4,
        BendAt = 7,
        TiltAt = 8,
        TipAt = 9,
        FingersAt = 10,
        DragAt = 15,
        Size = 18;

    public abstract float[] Row(Body body, float side);
}

/// <summary>A hand at a place: out from the middle, up, forwards.</summary>
sealed record Hand(Anchor Anchor, float Out, float Up, float Forward) : HandGoal
{
    /// <summary>For directions from the shoulder: 1 = arm fully stretched.</summary>
    public float Length { get; init; } = 0.955f;

    /// <summary>Swings the elbow outwards and up (degrees).</summary>
    public float Elbow { get; init; }

    /// <summary>Where the palm looks: out, up, forwards. Zero = it hangs as it likes.</summary>
    public Vector3 Palm { get; init; }

    /// <summary>Bends the wrist towards the palm.</summary>
    public float Bend { get; init; }

    /// <summary>Tilts the hand towards the thumb.</summary>
    public float Tilt { get; init; }

    /// <summary>The part of the hand that touches the goal: 0 wrist, 0.45 palm, 1 fingertips.</summary>
    public float Tip { get; init; } = 0.45f;
    public Fingers Fingers { get; init; } = Fingers.Relaxed;

    public override float[] Row(Body body, float side)
    {
        var p = new Vector3(side * Out, Up, Forward);
        var shoulder = body.Shoulder(side);
        var toGoal =
            Anchor == Anchor.Shoulder
                ? Vector3.Normalize(new(side * Out, Up, Forward)) * Length * body.ArmLength(Tip)
                : Vector3.Transform(body.Place(Anchor, p, side) - shoulder, Quaternion.Inverse(body.ChestTurn));
        toGoal.X *= side;
        var row = new float[Size];
        var distance = toGoal.Length();
        var at = ArmChart.ToChart(toGoal / MathF.Max(distance, 1e-4f));
        (row[Chart], row[Chart + 1], row[Distance], row[ElbowAt]) = (at.X, at.Y, distance, Elbow);
        (row[PalmAt], row[PalmAt + 1], row[PalmAt + 2], row[BendAt], row[TiltAt], row[TipAt]) = (
            Palm.X, Palm.Y, Palm.Z, Bend, Tilt, Tip);
        var f = Fingers;
        (row[FingersAt], row[FingersAt + 1], row[FingersAt + 2], row[FingersAt + 3], row[FingersAt + 4]) = (
            f.Thumb, f.Index, f.Middle, f.Ring, f.Little);
        return row;
    }

    // ---- palm directions
    public static readonly Vector3 In = new(-1, 0, 0),
        Down = new(0, -1, 0),
        Upwards = new(0, 1, 0),
        Front = new(0, 0, 1),
        Back = new(0, 0, -1);

    // ---- free arms
    public static Hand Reach(float outwards, float up, float forward, float length = 0.955f) =>
        new(Anchor.Shoulder, outwards, up, forward) { Length = length };

    public static readonly Hand Hanging = Reach(0.24f, -1, 0.06f, 0.965f);

    // ---- places on the body
    public static readonly Hand OnHip = new(Anchor.Hips, 0.122f, 0.048f, -0.016f)
    {
        Elbow = 52,
        Palm = In,
        Bend = 8,
        Tip = 0.35f,
        Fingers = Fingers.Soft,
    };
    public static readonly Hand OnHeart = new(Anchor.Chest, 0.012f, 0.005f, 0.088f)
    {
        Elbow = 12,
        Palm = Back,
        Fingers = Fingers.Soft,
    };
    public static readonly Hand OnKnee = new(Anchor.Thigh, 0, -0.24f, 0.060f) { Palm = Down, Elbow = 14, Fingers = Fingers.Soft };

    /// <summary>On her skirt, not in it.</summary>
    public static readonly Hand InLap = new(Anchor.Thigh, -0.020f, -0.11f, 0.120f)
    {
        Palm = Down,
        Elbow = 18,
        Bend = -22,
        Fingers = Fingers.Soft,
    };
    public static readonly Hand BehindBack = new(Anchor.Hips, 0.02f, 0.055f, -0.115f)
    {
        Palm = Back,
        Elbow = 20,
        Fingers = Fingers.Soft,
    };
    public static readonly Hand AtMouth = new(Anchor.Head, 0.015f, -0.085f, 0.155f)
    {
        Palm = Back,
        Elbow = 8,
        Tip = 0.95f,
        Fingers = Fingers.Pinch,
    };
    public static readonly Hand AtCheek = new(Anchor.Head, 0.100f, -0.070f, 0.110f)
    {
        Palm = In,
        Elbow = 8,
        Tip = 0.75f,
        Fingers = Fingers.Soft,
    };
    public static readonly Hand AtChin = new(Anchor.Head, 0.010f, -0.145f, 0.125f)
    {
        Palm = Back,
        Elbow = 0,
        Tip = 0.9f,
        Fingers = Fingers.Point,
    };
    public static readonly Hand AtHair = new(Anchor.Head, 0.165f, 0.00f, 0.02f)
    {
        Palm = In,
        Elbow = 35,
        Tip = 0.8f,
        Fingers = Fingers.Soft,
    };
    public static readonly Hand OnHat = new(Anchor.Head, 0.180f, 0.132f, 0.062f)
    {
        Palm = new(-1, -0.5f, 0),
        Elbow = 75,
        Tip = 0.75f,
        Fingers = Fingers.Soft,
    };
    public static readonly Hand AtEar = new(Anchor.Head, 0.180f, -0.030f, 0.025f)
    {
        Palm = In,
        Elbow = 10,
        Tip = 0.4f,
        Fingers = Fingers.Grip,
    };

    /// <summary>Palms meet in front of the chest.</summary>
    public static readonly Hand Clap = new(Anchor.Chest, 0.012f, -0.010f, 0.215f)
    {
        Palm = In,
        Elbow = 8,
        Fingers = Fingers.Open,
    };
}
