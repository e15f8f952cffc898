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

/// <summary>Keys over time.</summary>
public sealed class Curve
{
    public readonly record struct Key(float Time, float Value, float In = 0, float Out = 0);

    public Curve(params Key[] keys) => Keys = keys;

    public IReadOnlyList<Key> Keys { get; }
    public float At(float time) => throw new NotImplementedException();

    /// <summary>Straight lines between the values, evenly spread.</summary>
    public static Curve Lines(float seconds, params float[] values) => throw new NotImplementedException();

    /// <summary>Rests at both ends.</summary>
    public static Curve Smooth(float from, float to, float seconds) => throw new NotImplementedException();
}

/// <summary>Evenly sampled turns of one bone and, if it moves, places: how the content pack stores figure clips.</summary>
public sealed record BoneTrack(string Bone, Quaternion[] Rotations, Vector3[] Positions);

/// <summary>What a clip tells its listeners, and when.</summary>
public readonly record struct ClipEvent(float Second, string Call);

public class AnimationClip(string name, float seconds) : EngineObject
{
    public string ClipName => name;
    public float Seconds => seconds;
    public Wrap Wrap { get; set; }

    /// <summary>Sampled 30 times a second.</summary>
    public BoneTrack[] Bones { get; set; } = [];

    /// <summary>Sampled weights (0 to 1) of the face's expressions, by name.</summary>
    public Dictionary<string, float[]> Face { get; } = [];
    public List<ClipEvent> Events { get; } = [];
    public AnimationClip Track(string childPath, Property property, Curve curve) => throw new NotImplementedException();

    /// <summary>An event.</summary>
    public AnimationClip At(float second, string call) => throw new NotImplementedException();
}

public class ClipPlayer : SceneComponent
{
    public IDictionary<string, AnimationClip> Clips { get; } = new Dictionary<string, AnimationClip>();
    public AnimationClip? Default { get; set; }
    public bool PlayOnStart { get; set; }
    public bool Unscaled { get; set; }

    /// <summary>May be negative.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>0 to 1; may be read and set while playing.</summary>
    public float Place { get; set; }
    public bool IsPlaying => throw new NotImplementedException();
    public void Play(string? name = null, float fade = 0) => throw new NotImplementedException();

    /// <summary>The pose stays.</summary>
    public void Stop() => throw new NotImplementedException();

    /// <summary>Shows the pose now.</summary>
    public void Sample() => throw new NotImplementedException();
    public event Action<string>? Event { add { } remove { } }
}
