namespace SnowTown.Art.Motion.Repertoire.Party;

/// <summary>How she and he stand while they wait for the beat.</summary>
static class PartyPoses
{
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

    /// <summary>Side by side, a little towards each other.</summary>
    public static Pose Beside(Pose pose, bool girl, float apart, float turn) =>
        pose with { Place = girl ? (-apart, 0, turn) : (apart, 0, -turn) };
}
