using SnowTown.SkiJump.Cameras;

namespace SnowTown.SkiJump.Cutscenes;

/// <param name="At">Seconds since the start.</param>
/// <param name="Eye">Where the camera is then, seen from the rig's parent.</param>
/// <param name="Look">What stands in the middle of the picture.</param>
/// <param name="Lens">Degrees.</param>
public readonly record struct FlightKey(float At, Vector3 Eye, Vector3 Look, float Lens = 48);

/// <summary>
/// Flies a rig smoothly through its keys: the rig moves, its child turns to the side, and the child's child looks up and down.
/// </summary>
public sealed class CameraFlight : SceneComponent
{
    Curve[] _eye = [], _look = [];
    Curve _lens = new(new Curve.Key(0, 48));

    public FlightKey[] Keys
    {
        get;
        set
        {
            field = value;
            _eye = Curves(value, key => key.Eye);
            _look = Curves(value, key => key.Look);
            _lens = Through(value, key => key.Lens);
        }
    } = [];

    /// <summary>Carries the camera.</summary>
    public RigLens Place { get; set; } = null!;

    public float EndTime => Keys.Length == 0 ? 0 : Keys[^1].At;

    public Tween Play() => Tween.Value(Object, 0, EndTime, EndTime, Show).With(Ease.Linear);

    public void Show(float time)
    {
        var eye = At(_eye, time);
        var way = At(_look, time) - eye;
        var turner = Place.Transform.Parent!.Parent!;
        Transform.LocalPosition = eye;
        turner.LocalAngles = new(0, float.RadiansToDegrees(MathF.Atan2(way.X, way.Z)), 0);
        turner.Children[0].LocalAngles = new(
            float.RadiansToDegrees(-MathF.Atan2(way.Y, new Vector2(way.X, way.Z).Length())), 0, 0);
        Place.Degrees = _lens.At(time);
    }

    static Vector3 At(Curve[] curves, float time) => new(curves[0].At(time), curves[1].At(time), curves[2].At(time));

    static Curve[] Curves(FlightKey[] keys, Func<FlightKey, Vector3> value) =>
        [Through(keys, key => value(key).X), Through(keys, key => value(key).Y), Through(keys, key => value(key).Z)];

    /// <summary>At each key it goes the way from the key before to the one after.</summary>
    static Curve Through(FlightKey[] keys, Func<FlightKey, float> value) => new([.. keys.Select((key, i) =>
    {
        var (before, after) = (keys[Math.Max(i - 1, 0)], keys[Math.Min(i + 1, keys.Length - 1)]);
        var slope = keys.Length < 2 ? 0 : (value(after) - value(before)) / (after.At - before.At);
        return new Curve.Key(key.At, value(key), slope, slope);
    })]);
}
