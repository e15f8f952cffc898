namespace SnowTown.Art.Figures;

/// <summary>
/// Body proportions. Everything is modelled in workshop units, about 1.48 high; <see cref="Height"/> gives the size in
/// metres that the finished figure is brought to, hair included.
/// </summary>
sealed record BodyShape
{
    public float Height { get; init; } = 1.25f;
    public float HipHeight { get; init; } = 0.735f;
    public float TorsoLength { get; init; } = 0.295f;
    public float NeckLength { get; init; } = 0.060f;
    public float ShoulderHalf { get; init; } = 0.100f;
    public float HipHalf { get; init; } = 0.096f;
    public float WaistHalf { get; init; } = 0.073f;
    public float ChestHalf { get; init; } = 0.091f;
    public float UpperArm { get; init; } = 0.158f;
    public float Forearm { get; init; } = 0.146f;
    public float Hand { get; init; } = 0.104f;

    /// <summary>Thickness of arms and legs, 1 = slim girl.</summary>
    public float Limbs { get; init; } = 1f;

    /// <summary>Length of one head unit; the head without hair is 2 units high.</summary>
    public float HeadSize { get; init; } = 0.187f;

    public Vector3 HeadCentre => new(0, HipHeight + TorsoLength + NeckLength + HeadSize * 0.915f, -0.006f);

    /// <summary>Metres per workshop unit.</summary>
    public float Scale => Height / (HeadCentre.Y + HeadSize * 1.19f);

    public static readonly BodyShape Girl = new();
}
