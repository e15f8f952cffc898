namespace SnowTown.Characters.Motion;

/// <summary>The ways to hold something: like this cup, or like anything of its kind and thickness.</summary>
public enum Grip
{
    /// <summary>Between thumb and fingertips, the bristles ahead: make-up brushes, pencils, thermometers.</summary>
    Brush,

    /// <summary>Round its belly: cups, bottles, a microphone. 6 to 7 cm thick.</summary>
    Cup,

    /// <summary>Flat in the palm, the screen away from it.</summary>
    Phone,

    /// <summary>In the fist, up towards the thumb: ski poles, flags, handles. 2 to 3 cm thick.</summary>
    Pole,

    /// <summary>Between thumb and first fingers, the bowl ahead and open towards the thumb.</summary>
    Spoon,
}

public enum InHand
{
    Right,
    Left,
}

/// <summary>
/// Where a thing's hold point lies in the hand, and where the thing's y and z point there. All three: along the fingers, towards
/// the thumb, out of the palm; places in lengths of the hand.
/// </summary>
readonly record struct GripInHand(Grasp Fingers, Vector3 Place, Vector3 Up, Vector3 Front)
{
    static readonly Dictionary<Grip, GripInHand> All = new()
    {
        [Grip.Brush] = new(new(0.55f, 0.55f, 0.6f, 0.75f, 0.8f, 30), new(0.78f, 0.3f, 0.24f), new(0.7f, 0.45f, 0.5f), new(0, 1, 0)),
        [Grip.Cup] = new(new(0.5f, 0.5f, 0.52f, 0.54f, 0.56f, 50), new(0.55f, 0.05f, 0.5f), new(0, 1, 0), new(1, 0, 0)),
        [Grip.Phone] = new(new(0.3f, 0.3f, 0.32f, 0.34f, 0.36f, 20), new(0.6f, 0.1f, 0.2f), new(0.25f, 1, 0), new(0, 0, 1)),
        [Grip.Pole] = new(new(0.9f, 0.85f, 0.88f, 0.9f, 0.92f, 60), new(0.47f, 0, 0.2f), new(0, 1, 0), new(1, 0, 0)),
        [Grip.Spoon] = new(new(0.55f, 0.5f, 0.55f, 0.7f, 0.75f, 30), new(0.75f, 0.3f, 0.22f), new(0.85f, 0.3f, 0.35f), new(0, 1, 0)),
    };

    public static GripInHand Of(Grip grip) => All[grip];
}
