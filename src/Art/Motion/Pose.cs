namespace SnowTown.Art.Motion;

// All parts of a pose are written in metres of a 1.40 m girl (they scale with the body) and in degrees.
// Plus always means: to her left, upwards, forwards. For hands and feet "out" is away from the middle of the body.

/// <summary>Place and turn of the hips. Everything above balances by itself: chest and head are not dragged along.</summary>
sealed record Hips(float Side = 0, float Up = 0, float Forward = 0, float Pitch = 0, float Turn = 0, float Lean = 0);

/// <summary>How the chest is held, seen from outside (not relative to the hips).</summary>
sealed record Chest(float Pitch = 0, float Turn = 0, float Lean = 0, float Shrug = 0);

/// <summary>How the head is held, seen from outside.</summary>
sealed record Head(float Pitch = 0, float Turn = 0, float Lean = 0);

/// <summary>
/// A foot goal. Zero is the place below the hip joint; <paramref name="Heel"/> lifts the heel (+) or the toes (-).
/// </summary>
sealed record Foot(
    float Out = 0, float Forward = 0, float Lift = 0, float Turn = 8, float Heel = 0, float Knee = 0, float Roll = 0)
{
    /// <summary>Both feet parallel, as on skis.</summary>
    public static readonly Foot Ski = new(Out: 0.01f, Turn: 0);
}

/// <param name="Smile">0 quiet, 0.5 smile, 1 laugh.</param>
/// <param name="Blink">Lids fall and rise quickly, however slowly this number changes; use Sleepy for half-closed eyes.</param>
/// <param name="Side">Eyes to her left (1) or right (-1), away from the viewer they would else look at.</param>
sealed record Face(float Smile = 0.15f, float Blink = 0, float Side = 0, float Up = 0)
{
    public float Surprised { get; init; }
    public float Sad { get; init; }
    public float Ouch { get; init; }
    public float Wink { get; init; }
    public float Kiss { get; init; }
    public float Sleepy { get; init; }
    public float Effort { get; init; }

    /// <summary>Food in one cheek; between 1 and 0.5 it is chewed.</summary>
    public float Chew { get; init; }
}

/// <summary>
/// A pose written as goals: where hips, chest and head are held, what the hands reach for, where the feet stand.
/// <see cref="Body"/> finds the joint turns for any skeleton. Poses are changed with "with".
/// </summary>
sealed record Pose
{
    public Hips Hips { get; init; } = new();
    public Chest Chest { get; init; } = new();
    public Head Head { get; init; } = new();
    public Face Face { get; init; } = new();
    public HandGoal LeftHand { get; init; } = Hand.Hanging;
    public HandGoal RightHand { get; init; } = Hand.Hanging;
    public Foot LeftFoot { get; init; } = new();
    public Foot RightFoot { get; init; } = new();

    /// <summary>Moves and turns the whole key pose over the floor: a step to the side, a twirl.</summary>
    public (float Side, float Forward, float Turn) Place { get; init; }

    // ---- short forms for the same goal on both sides
    public HandGoal Hands
    {
        init
        {
            LeftHand = value;
            RightHand = value;
        }
    }
    public Foot Feet
    {
        init
        {
            LeftFoot = value;
            RightFoot = value;
        }
    }

    public Pose Mirror() =>
        this with
        {
            Hips = Hips with { Side = -Hips.Side, Turn = -Hips.Turn, Lean = -Hips.Lean },
            Chest = Chest with { Turn = -Chest.Turn, Lean = -Chest.Lean },
            Head = Head with { Turn = -Head.Turn, Lean = -Head.Lean },
            Face = Face with { Side = -Face.Side },
            LeftHand = RightHand,
            RightHand = LeftHand,
            LeftFoot = RightFoot,
            RightFoot = LeftFoot,
            Place = (-Place.Side, Place.Forward, -Place.Turn),
        };

    /// <summary>The whole pose higher in the air.</summary>
    public Pose Raise(float height) =>
        this with
        {
            Hips = Hips with { Up = Hips.Up + height },
            LeftFoot = LeftFoot with { Lift = LeftFoot.Lift + height },
            RightFoot = RightFoot with { Lift = RightFoot.Lift + height },
        };

    /// <summary>Turns the whole pose on the ball of one foot.</summary>
    public Pose SpinOnLeft(float degrees) => Spin(1, LeftFoot, degrees);

    Pose Spin(float side, Foot on, float degrees)
    {
        Vector2 ball = new(side * (Half + on.Out), on.Forward + Ball);
        var moved = Rows.Around(ball, Place.Turn) - Rows.Around(ball, Place.Turn + degrees);
        return this with { Place = (Place.Side + moved.X, Place.Forward + moved.Y, Place.Turn + degrees) };
    }

    /// <summary>Moved and turned as <see cref="Place"/> says, which then says nothing more.</summary>
    public Pose Placed()
    {
        var hips = Rows.Around(new(Hips.Side, Hips.Forward), Place.Turn);
        return this with
        {
            Hips = Hips with { Side = hips.X + Place.Side, Forward = hips.Y + Place.Forward, Turn = Hips.Turn + Place.Turn },
            Chest = Chest with { Turn = Chest.Turn + Place.Turn },
            Head = Head with { Turn = Head.Turn + Place.Turn },
            LeftFoot = Placed(LeftFoot, 1),
            RightFoot = Placed(RightFoot, -1),
            Place = default,
        };
    }

    Foot Placed(Foot foot, float side)
    {
        var at =
            Rows.Around(new(side * (Half + foot.Out), foot.Forward + Ball), Place.Turn)
            + new Vector2(Place.Side, Place.Forward)
            - new Vector2(side * Half, Ball);
        return foot with { Out = side * at.X, Forward = at.Y, Turn = foot.Turn + side * Place.Turn };
    }

    public const float Half = 0.08f, Ball = 0.072f; // where the ball of the foot rests
}
