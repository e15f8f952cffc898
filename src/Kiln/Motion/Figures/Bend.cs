namespace Kiln;

/// <summary>Small geometry for turning bones.</summary>
static class Bend
{
    const float Degree = MathF.PI / 180;

    /// <summary>Degrees forwards, to her left, and leaning to her left.</summary>
    public static Quaternion By(float pitch, float turn, float lean) =>
        Quaternion.CreateFromAxisAngle(Vector3.UnitY, -turn * Degree)
        * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, lean * Degree)
        * Quaternion.CreateFromAxisAngle(Vector3.UnitX, pitch * Degree);

    /// <summary>
    /// The same turn, counted so that it goes on from the last one and nobody unwinds in the middle of a twirl.
    /// </summary>
    public static Quaternion Near(Quaternion turn, Quaternion last) => Quaternion.Dot(turn, last) < 0 ? -turn : turn;

    /// <summary>A part of a turn; of one whose w is negative, the long way round.</summary>
    public static Quaternion Share(Quaternion turn, float part)
    {
        var axis = new Vector3(turn.X, turn.Y, turn.Z);
        var sine = axis.Length();
        if (sine < 1e-5f)
            return Quaternion.Identity;
        var (s, c) = MathF.SinCos(MathF.Atan2(sine, turn.W) * part);
        return new(axis * (s / sine), c);
    }

    /// <summary>The shortest turn from one direction to another.</summary>
    public static Quaternion Arc(Vector3 from, Vector3 to)
    {
        var lengths = MathF.Sqrt(from.LengthSquared() * to.LengthSquared());
        var along = Vector3.Dot(from, to);
        return along <= -0.9999f * lengths
            ? Quaternion.CreateFromAxisAngle(Vector3.UnitX, MathF.PI)
            : Quaternion.Normalize(new(Vector3.Cross(from, to), lengths + along));
    }

    /// <summary>Turns what hangs down towards a level direction, as far as that is long.</summary>
    public static Quaternion Lift(Vector3 towards)
    {
        var angle = towards.Length();
        return angle < 1e-5f ? Quaternion.Identity
            : Quaternion.CreateFromAxisAngle(Vector3.Normalize(Vector3.Cross(-Vector3.UnitY, towards)), angle);
    }
}
