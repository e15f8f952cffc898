namespace SnowTown.Art.Figures.Faces;

/// <summary>What a face can do. Every expression is a blend shape and can be mixed with all others and all face shapes.</summary>
enum Expression
{
    Blink,
    Smile,
    Laugh,
    Surprised,
    Sad,
    Ouch,
    Wink,
    Kiss,
    Sleepy,
    Effort,
    Chew,
    Tender,
}

/// <summary>The shapes the player picks from, and the order in which a head stores them.</summary>
static class FaceShapes
{
    // They differ more than real faces do: in a small round dish, and far down the slope, it must still be her.

    public static readonly FaceShape[] Mouths =
    [
        new(),
        new() { MouthWidth = 0.64f, UpperLip = 1.35f, LowerLip = 1.35f },                       // small as a cherry
        new() { MouthWidth = 1.36f, MouthCurve = 1.5f },                                        // from ear to ear
        new() { MouthWidth = 1.12f, MouthCurve = 0.9f, Open = 0.24f, Smile = 0.2f },            // grinning
        new() { MouthWidth = 0.94f, MouthCurve = 1.25f, UpperLip = 1.05f, LowerLip = 1.1f },    // sweet
        new() { MouthWidth = 1.06f, MouthCurve = 0.9f, UpperLip = 1.6f, LowerLip = 1.6f },     // full
    ];

    public static readonly FaceShape[] Face =
    [
        new(),
        new() { JawWidth = 0.55f, Cheeks = 0.7f, ChinLength = -0.8f, ChinWidth = 0.3f, Long = -0.5f },     // round
        new() { JawWidth = -0.55f, Cheeks = 0.6f, ChinLength = 0.35f, ChinWidth = -0.15f },                 // heart
        new() { JawWidth = -0.2f, Cheeks = -0.4f, ChinLength = 1.1f, Long = 0.9f },                           // long
        new() { JawWidth = 0.75f, Cheeks = 0.2f, ChinLength = 0.2f, ChinWidth = 1.5f },                    // strong
        new() { JawWidth = -0.8f, Cheeks = -0.4f, ChinLength = 0.8f, ChinWidth = -0.15f, Long = 0.4f },       // slim
    ];

    public static readonly FaceShape[] Noses =
    [
        new(),
        new() { NoseSize = 0.55f },                                           // tiny
        new() { NoseSize = 0.96f, NoseUp = 1.4f },                            // turned up
        new() { NoseSize = 1.12f, NoseLength = 2.2f, NoseWidth = 0.8f },      // long
        new() { NoseSize = 1.55f, NoseUp = 0.3f },                            // button
        new() { NoseSize = 1.08f, NoseWidth = 1.45f, NoseUp = 0.3f },          // wide
    ];

    public static readonly FaceShape[] Eyes =
    [
        new(),
        // almond
        new() { EyeWidth = 0.286f, EyeUpper = 0.176f, EyeLower = 0.132f, EyeTilt = 0.016f, EyeRoundness = 0.86f,
            IrisSize = 0.88f },
        // cat
        new() { EyeWidth = 0.272f, EyeUpper = 0.200f, EyeLower = 0.146f, EyeTilt = 0.060f, EyeRoundness = 0.92f, EyeSkew = 0.05f,
            IrisSize = 0.96f },
        // gentle
        new() { EyeWidth = 0.262f, EyeUpper = 0.200f, EyeLower = 0.166f, EyeTilt = -0.046f, EyeSkew = -0.06f, IrisSize = 1.04f },
        // buttons
        new() { EyeWidth = 0.186f, EyeUpper = 0.162f, EyeLower = 0.142f, EyeTilt = 0.004f, EyeRoundness = 1, EyeSkew = 0,
            EyeApart = 0.012f, IrisSize = 0.76f },
        // round
        new() { EyeWidth = 0.270f, EyeUpper = 0.244f, EyeLower = 0.200f, EyeTilt = 0.006f, EyeRoundness = 1.04f, EyeSkew = 0,
            IrisSize = 1.06f },
    ];

    static readonly Dictionary<Expression, FaceShape> Faces = new()
    {
        [Expression.Blink] = new() { Blink = 1 },
        [Expression.Smile] = new() { Smile = 0.9f, Squint = 0.45f, Brow = 0.25f },
        [Expression.Laugh] = new() { Smile = 1, Open = 0.95f, Squint = 0.6f, Brow = 0.5f },
        [Expression.Surprised] = new() { Wide = 1, Open = 0.62f, Pucker = 0.62f, Brow = 1.2f },
        [Expression.Sad] = new()
        {
            MouthCurve = -1.7f,
            BrowInner = 1.5f,
            EyeTilt = -0.045f,   // inner corners up: else half-closed eyes look cross
            Blink = 0.10f,
            MouthWidth = 0.85f,
            LowerLip = 1.2f,
            Brow = -0.1f,
        },
        [Expression.Ouch] = new()
        {
            Blink = 1,
            Squint = 1,
            Squeeze = 1,
            MouthCurve = -1.6f,
            Open = 0.42f,
            MouthWidth = 1.35f,
            Brow = -1,
            BrowInner = 1.1f,
        },
        [Expression.Wink] = new() { Wink = 1, Smile = 0.8f, Squint = 0.3f, Brow = 0.3f },
        [Expression.Kiss] = new() { Pucker = 1, Blink = 0.15f, UpperLip = 1.25f, LowerLip = 1.15f, Brow = 0.3f },
        [Expression.Sleepy] = new() { Blink = 0.52f, Brow = 0.35f, BrowInner = 0.3f, MouthCurve = 0.4f },
        [Expression.Effort] = new()
        {
            Squint = 0.7f,
            Blink = 0.16f,
            Brow = -1.1f,
            Smile = 0.2f,
            Open = 0.26f,
            MouthCurve = 0.1f,
            MouthWidth = 1.15f,
        },
        [Expression.Chew] = new() { Mouthful = 1, Pucker = 0.3f, Smile = 0.35f },
        [Expression.Tender] = new() { Wide = 0.7f, Brow = 0.6f, BrowInner = 0.5f },
    };

    /// <summary>
    /// How far these close the eyes. Large eyes have a longer way than small ones: the meshes hold what each needs besides.
    /// </summary>
    static readonly (Expression Expression, FaceShape Lids)[] Closing =
    [
        (Expression.Blink, new() { Blink = 1 }), (Expression.Wink, new() { Wink = 1 }),
        (Expression.Ouch, new() { Blink = 1, Squeeze = 1 }), (Expression.Sleepy, new() { Blink = 0.52f }),
    ];

    /// <summary>Two shapes that don't add up to what they are together. Shapes with such names come with both.</summary>
    public static IEnumerable<(string Name, FaceShape First, FaceShape Second, FaceShape Both)> Pairs =>
        from closing in Closing
        from eyes in Eyes.Select((shape, i) => (Shape: shape, Number: i)).Skip(1)
        select ($"{closing.Expression} + eyes {eyes.Number}", closing.Lids, eyes.Shape,
            eyes.Shape with { Blink = closing.Lids.Blink, Wink = closing.Lids.Wink, Squeeze = closing.Lids.Squeeze });

    /// <summary>
    /// All blend shapes of a head in their fixed order: mouth 0 to 5, face 5 to 0, nose 5 to 0, eyes 0 to 5, the empty
    /// "head" shape that the game keeps switched on, then the expressions.
    /// </summary>
    public static readonly (string Name, FaceShape Shape)[] Head =
    [
        .. Named("mouth", Mouths),
        .. Named("face", Face).Reverse(),
        .. Named("nose", Noses).Reverse(),
        .. EyeShapes,
        .. Expressions,
    ];

    /// <summary>The shorter lists of lashes, eye lines, brows and eyeballs: eyes 0 to 5, "head", expressions.</summary>
    public static IEnumerable<(string Name, FaceShape Shape)> AroundEyes => [.. EyeShapes, .. Expressions];

    /// <summary>Of what is seen between the lips: faces 5 to 0, expressions.</summary>
    public static IEnumerable<(string Name, FaceShape Shape)> InMouth => [.. Named("face", Face).Reverse(), .. Expressions];

    static IEnumerable<(string, FaceShape)> EyeShapes => [.. Named("eyes", Eyes), ("head", new())];
    static IEnumerable<(string, FaceShape)> Expressions => Faces.Select(f => (f.Key.ToString(), f.Value));

    static IEnumerable<(string Name, FaceShape Shape)> Named(string kind, FaceShape[] shapes) =>
        shapes.Select((s, i) => ($"{kind} {i}", s));
}
