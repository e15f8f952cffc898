namespace Kiln;

public enum Wrap
{
    Once,
    Loop,
    BackAndForth,
}

public enum Property
{
    PositionX, PositionY, PositionZ,
    RotationX, RotationY, RotationZ, RotationW,
    AngleX, AngleY, AngleZ,
    ScaleX, ScaleY, ScaleZ,
    Red, Green, Blue, Alpha,
    Active,
}

/// <summary>
/// Turns of one bone and, if it moves, places, both relative to its parent: how the content pack stores figure clips.
/// The samples lie evenly spread over the clip, both ends included, about 30 a second.
/// </summary>
public sealed record BoneTrack(string Bone, Quaternion[] Rotations, Vector3[] Positions);

/// <summary>One property of an object below the animated one; an empty path means that one itself.</summary>
public sealed record PropertyTrack(string Path, Property Property, Curve Curve);

/// <summary>What a clip tells its listeners, and when.</summary>
public readonly record struct ClipEvent(float Second, string Call);

/// <summary>A motion. Bones are found by name, so one clip fits every figure.</summary>
public class AnimationClip(string name, float seconds) : EngineObject
{
    public string ClipName => name;
    public float Seconds => seconds;
    public Wrap Wrap { get; set; }
    public BoneTrack[] Bones { get; set; } = [];
    public List<PropertyTrack> Tracks { get; } = [];

    /// <summary>Weights (0 to 1) of the face's expressions by name, spread like the samples of bones.</summary>
    public Dictionary<string, float[]> Face { get; } = [];

    /// <summary>In the order of time.</summary>
    public List<ClipEvent> Events { get; } = [];

    /// <summary>How much a figure breathes and sways on top of it.</summary>
    public float Life { get; set; } = 1;

    /// <summary>Feet glide over the ground (skis, walks); else they take a step when another clip wants them elsewhere.</summary>
    public bool Glides { get; set; }

    public AnimationClip Track(string childPath, Property property, Curve curve)
    {
        Tracks.Add(new(childPath, property, curve));
        return this;
    }

    /// <summary>An event.</summary>
    public AnimationClip At(float second, string call)
    {
        var place = Events.FindIndex(other => other.Second > second);
        Events.Insert(place < 0 ? Events.Count : place, new(second, call));
        return this;
    }
}
