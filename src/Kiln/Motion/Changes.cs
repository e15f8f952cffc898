/*
 * Holds the effects a tween can have on its object. Begin has to come before Apply, because moves,
 * turns, scales and tints take their start value there. Apply then sets the value for an eased
 * share of the way. Moves and tints heed the held flags part by part; the other changes here do
 * not look at them.
 */
namespace Kiln;

/// <summary>Which properties of its object a tween holds.</summary>
[Flags]
enum Changes
{
    None = 0,
    X = 1,
    Y = 2,
    Z = 4,
    Place = X | Y | Z,
    Turn = 8,
    Size = 16,
    Color = 32,
    Alpha = 64,
}

/// <summary>What a tween does to its object.</summary>
abstract class Change
{
    /// <summary>Remembers the value it starts from.</summary>
    public abstract void Begin(SceneObject o);

    /// <param name="o">The tween's object.</param>
    /// <param name="share">Of the way, already eased.</param>
    /// <param name="held">What no younger tween has taken over.</param>
    public abstract void Apply(SceneObject o, float share, Changes held);

    /// <summary>
    /// Weighted this way, a share of 0 gives exactly the start and 1 exactly the end, without a
    /// rounding rest.
    /// </summary>
    protected static float Mix(float from, float to, float share) => from * (1 - share) + to * share;
}

abstract class PlaceChange : Change
{
    protected abstract Vector3 Read(SceneObject o);
    protected abstract void Write(SceneObject o, Vector3 place);
    protected abstract Vector3 At(float share);

    public override void Apply(SceneObject o, float share, Changes held)
    {
        var place = At(share);
        // Parts taken over by a younger tween are read from the object and written back as they
        // are. With X and Z held, 5 instead of 7, y stays what the other tween made it.
        if (held != Changes.Place)
        {
            var now = Read(o);
            place = new(held.HasFlag(Changes.X) ? place.X : now.X, held.HasFlag(Changes.Y) ? place.Y : now.Y,
                held.HasFlag(Changes.Z) ? place.Z : now.Z);
        }
        Write(o, place);
    }
}

class Move(Vector3 to, bool world) : PlaceChange
{
    Vector3 _from;

    public override void Begin(SceneObject o) => _from = Read(o);
    protected override Vector3 At(float share) => Vector3.Lerp(_from, to, share);
    protected override Vector3 Read(SceneObject o) => world ? o.Transform.Position : o.Transform.LocalPosition;

    protected override void Write(SceneObject o, Vector3 place)
    {
        if (world)
            o.Transform.Position = place;
        else
            o.Transform.LocalPosition = place;
    }
}

/// <summary>
/// The way alone gives the place, so the target passed to the base and the start it remembers have
/// no effect.
/// </summary>
sealed class MoveAlong(Way way, bool world) : Move(default, world)
{
    protected override Vector3 At(float share) => way.At(share);
}

sealed class MoveArea(Vector3 to) : Move(to, false)
{
    protected override Vector3 Read(SceneObject o) => o.Area.Position;
    protected override void Write(SceneObject o, Vector3 place) => o.Area.Position = place;
}

sealed class Turn(Vector3 angles, bool world) : Change
{
    const float Degree = MathF.PI / 180;

    /// <summary>
    /// The angles come in degrees by axis, but the call wants radians in the order yaw (Y), pitch
    /// (X), roll (Z).
    /// </summary>
    readonly Quaternion _to = Quaternion.CreateFromYawPitchRoll(angles.Y * Degree, angles.X * Degree, angles.Z * Degree);
    Quaternion _from;

    public override void Begin(SceneObject o) => _from = world ? o.Transform.Rotation : o.Transform.LocalRotation;

    public override void Apply(SceneObject o, float share, Changes held)
    {
        // Slerp takes the shorter way round: from no turn to 270 degrees about one axis, it goes
        // 90 degrees backwards. TurnBy keeps the full way.
        var turn = Quaternion.Slerp(_from, _to, share);
        if (world)
            o.Transform.Rotation = turn;
        else
            o.Transform.LocalRotation = turn;
    }
}

sealed class TurnBy(Vector3 angles) : Change
{
    Vector3 _from;

    public override void Begin(SceneObject o) => _from = o.Transform.LocalAngles;
    /// <summary>
    /// Adds to the remembered start, not to the present angles, so repeated calls do not pile up.
    /// By 720, a share of 0.5 adds 360, so whole rounds are possible.
    /// </summary>
    public override void Apply(SceneObject o, float share, Changes held) => o.Transform.LocalAngles = _from + angles * share;
}

sealed class Scale(Vector3 to) : Change
{
    Vector3 _from;

    public override void Begin(SceneObject o) => _from = o.Transform.LocalScale;
    public override void Apply(SceneObject o, float share, Changes held) =>
        o.Transform.LocalScale = Vector3.Lerp(_from, to, share);
}

sealed class Value(float from, float to, Action<float> each) : Change
{
    /// <summary>
    /// Nothing to remember, since the start is given and the object is not touched.
    /// </summary>
    public override void Begin(SceneObject o) { }
    public override void Apply(SceneObject o, float share, Changes held) => each(Mix(from, to, share));
}

sealed class Tint(Color to) : Change
{
    Tone? _tone;
    Color _from;

    public override void Begin(SceneObject o)
    {
        _tone = new(o);
        _from = _tone.Color;
    }

    public override void Apply(SceneObject o, float share, Changes held)
    {
        // Read afresh, so that the parts no longer held go back unchanged.
        var now = _tone!.Color;
        var color = held.HasFlag(Changes.Color) ? Color.Mix(_from, to, share) : now;
        // Alpha is settled apart from the colour, as either can be taken over alone: with only
        // Alpha held, red, green and blue stay as they were read.
        _tone.Color = color.WithAlpha(held.HasFlag(Changes.Alpha) ? Mix(_from.A, to.A, share) : now.A);
    }
}
