namespace SnowTown.Art.Figures.Faces;

/// <summary>
/// Everything that can be sculpted in a face, together with its expression. Every shape gives the same vertices and
/// triangles, so the difference of two of them is a blend shape.
/// </summary>
readonly record struct FaceShape()
{
    // Eyes (angles on the head, in radians)
    public float EyeWidth { get; init; } = 0.258f;
    public float EyeUpper { get; init; } = 0.198f;
    public float EyeLower { get; init; } = 0.166f;

    /// <summary>Outer corner up (+) or down (-).</summary>
    public float EyeTilt { get; init; } = 0.030f;

    /// <summary>1 = round, smaller = pointed corners.</summary>
    public float EyeRoundness { get; init; } = 0.95f;

    /// <summary>Moves the highest point of the lid outwards.</summary>
    public float EyeSkew { get; init; } = 0.03f;
    public float EyeApart { get; init; } = 0f;
    public float EyeHigh { get; init; } = 0f;
    public float IrisSize { get; init; } = 1f;

    // Outline of the lower face (head units); the skull above the ears never changes, so hair and hats always fit.
    public float JawWidth { get; init; } = 0f;
    public float ChinLength { get; init; } = 0f;
    public float ChinWidth { get; init; } = 0f;
    public float Cheeks { get; init; } = 0f;

    /// <summary>Moves the mouth towards the chin, and the nose half as far.</summary>
    public float Long { get; init; } = 0f;

    public float NoseSize { get; init; } = 1f;
    public float NoseLength { get; init; } = 0f;
    public float NoseWidth { get; init; } = 1f;
    public float NoseUp { get; init; } = 0f;

    public float MouthWidth { get; init; } = 1f;
    public float MouthCurve { get; init; } = 1f;
    public float UpperLip { get; init; } = 1f;
    public float LowerLip { get; init; } = 1f;

    // Expression, 0 to 1 unless noted
    public float Blink { get; init; } = 0f;

    /// <summary>Closes only the left eye.</summary>
    public float Wink { get; init; } = 0f;

    /// <summary>Lower lids push up, as in a real smile.</summary>
    public float Squint { get; init; } = 0f;

    /// <summary>Closed lids meet high and bend upwards, pressed by the cheeks.</summary>
    public float Squeeze { get; init; } = 0f;

    /// <summary>Opens the eyes further.</summary>
    public float Wide { get; init; } = 0f;

    /// <summary>Corners of the mouth go out and up; negative: down.</summary>
    public float Smile { get; init; } = 0f;
    public float Open { get; init; } = 0f;
    public float Pucker { get; init; } = 0f;

    /// <summary>Food in the left cheek.</summary>
    public float Mouthful { get; init; } = 0f;

    /// <summary>Brows up (+) or down (-), and their inner ends alone.</summary>
    public float Brow { get; init; } = 0f;
    public float BrowInner { get; init; } = 0f;
}
