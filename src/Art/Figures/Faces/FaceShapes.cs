namespace SnowTown.Art.Figures.Faces;

/// <summary>The choices of the shaping room. Each index is one shape of six; 0 is the neutral face.</summary>
readonly record struct FaceChoice(int Face = 0, int Eyes = 0, int Nose = 0, int Mouth = 0);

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
    Tender,
}

/// <summary>The shapes the player picks from, and the order in which a head stores them.</summary>
static class FaceShapes
{
    public static readonly FaceShape[] Mouths =
    [
        new(),
        new()
        {
            MouthWidth = 0.76f,
            UpperLip = 1.15f,
            LowerLip = 1.15f,
        }, // small
        new() { MouthWidth = 1.22f, MouthCurve = 1.25f }, // wide smile
        new()
        {
            MouthWidth = 1.05f,
            MouthCurve = 0.55f,
            UpperLip = 0.85f,
        }, // calm
        new()
        {
            MouthWidth = 0.94f,
            MouthCurve = 1.25f,
            UpperLip = 1.05f,
            LowerLip = 1.1f,
        }, // sweet
        new()
        {
            MouthWidth = 1.06f,
            UpperLip = 1.45f,
            LowerLip = 1.4f,
            MouthCurve = 0.9f,
        }, // full
    ];

    public static readonly FaceShape[] Face =
    [
        new(),
        new()
        {
            JawWidth = 0.22f,
            Cheeks = 0.35f,
            ChinLength = -0.45f,
            ChinWidth = 0.15f,
        }, // round
        new()
        {
            JawWidth = -0.38f,
            ChinWidth = -0.25f,
            ChinLength = 0.25f,
            Cheeks = 0.30f,
        }, // heart
        new()
        {
            JawWidth = -0.25f,
            ChinLength = 0.60f,
            Cheeks = -0.25f,
        }, // oval
        new()
        {
            JawWidth = 0.32f,
            ChinWidth = 0.60f,
            ChinLength = 0.10f,
            Cheeks = 0.10f,
        }, // soft square
        new()
        {
            JawWidth = -0.60f,
            ChinWidth = -0.1f,
            ChinLength = 0.8f,
            Cheeks = -0.2f,
        }, // slim
    ];

    public static readonly FaceShape[] Noses =
    [
        new(),
        new() { NoseSize = 0.72f }, // tiny
        new() { NoseUp = 1f, NoseSize = 0.96f }, // turned up
        new()
        {
            NoseLength = 1.4f,
            NoseWidth = 0.86f,
            NoseSize = 1.12f,
        }, // long
        new() { NoseSize = 1.35f, NoseUp = 0.3f }, // button
        new()
        {
            NoseWidth = 1.4f,
            NoseSize = 1.1f,
            NoseUp = 0.3f,
        }, // wide
    ];

    public static readonly FaceShape[] Eyes =
    [
        new(),
        new()
        {
            EyeWidth = 0.276f,
            EyeUpper = 0.182f,
            EyeLower = 0.148f,
            EyeTilt = 0.036f,
            EyeRoundness = 0.90f,
        }, // almond
        new()
        {
            EyeWidth = 0.268f,
            EyeUpper = 0.192f,
            EyeLower = 0.152f,
            EyeTilt = 0.052f,
            EyeSkew = 0.05f,
            EyeRoundness = 0.92f,
        }, // cat
        new()
        {
            EyeWidth = 0.256f,
            EyeUpper = 0.190f,
            EyeLower = 0.166f,
            EyeTilt = -0.028f,
            EyeSkew = -0.05f,
        }, // gentle
        new()
        {
            EyeWidth = 0.236f,
            EyeUpper = 0.172f,
            EyeLower = 0.146f,
            EyeApart = 0.008f,
        }, // small
        new()
        {
            EyeWidth = 0.254f,
            EyeUpper = 0.222f,
            EyeLower = 0.184f,
            EyeRoundness = 1.0f,
            EyeSkew = 0,
            EyeTilt = 0.010f,
        }, // round
    ];

    static readonly Dictionary<Expression, FaceShape> Faces = new()
    {
        [Expression.Blink] = new() { Blink = 1 },
        [Expression.Smile] = new()
        {
            Smile = 0.9f,
            Squint = 0.45f,
            Brow = 0.25f,
        },
        [Expression.Laugh] = new()
        {
            Smile = 1,
            Open = 0.95f,
            Squint = 0.6f,
            Brow = 0.5f,
        },
        [Expression.Surprised] = new()
        {
            Wide = 1,
            Open = 0.62f,
            Pucker = 0.62f,
            Brow = 1.2f,
        },
        [Expression.Sad] = new()
        {
            MouthCurve = -1.7f,
            BrowInner = 1.5f,
            Blink = 0.18f,
            MouthWidth = 0.85f,
            LowerLip = 1.2f,
            Brow = -0.1f,
        },
        [Expression.Ouch] = new()
        {
            Blink = 1,
            Squint = 0.8f,
            MouthCurve = -0.7f,
            Open = 0.30f,
            MouthWidth = 1.2f,
            Brow = -0.9f,
            BrowInner = 1,
        },
        [Expression.Wink] = new()
        {
            Wink = 1,
            Smile = 0.8f,
            Squint = 0.3f,
            Brow = 0.3f,
        },
        [Expression.Kiss] = new()
        {
            Pucker = 1,
            Blink = 0.15f,
            UpperLip = 1.25f,
            LowerLip = 1.15f,
            Brow = 0.3f,
        },
        [Expression.Sleepy] = new()
        {
            Blink = 0.52f,
            Brow = 0.35f,
            BrowInner = 0.3f,
            MouthCurve = 0.4f,
        },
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
        [Expression.Tender] = new()
        {
            Wide = 0.7f,
            Brow = 0.6f,
            BrowInner = 0.5f,
        },
    };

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

    static IEnumerable<(string, FaceShape)> EyeShapes => [.. Named("eyes", Eyes), ("head", new())];
    static IEnumerable<(string, FaceShape)> Expressions => Faces.Select(f => (f.Key.ToString(), f.Value));

    static IEnumerable<(string Name, FaceShape Shape)> Named(string kind, FaceShape[] shapes) =>
        shapes.Select((s, i) => ($"{kind} {i}", s));

    /// <summary>The blend shapes that a choice switches on.</summary>
    public static IEnumerable<string> Worn(FaceChoice c) =>
        [$"mouth {c.Mouth}", $"face {c.Face}", $"nose {c.Nose}", $"eyes {c.Eyes}"];
}
