namespace Kiln;

/// <summary>Between angles in degrees and quaternions.</summary>
public static class Turns
{
    /// <summary>Radians. Things that are turned so far from one to the next, like seeds in a flower, never lie in rows.</summary>
    public const float Golden = 2.39996f;

    public static Quaternion FromAngles(Vector3 degrees) => Quaternion.CreateFromYawPitchRoll(
        float.DegreesToRadians(degrees.Y), float.DegreesToRadians(degrees.X), float.DegreesToRadians(degrees.Z));

    /// <summary>Each from 0 to below 360.</summary>
    public static Vector3 ToAngles(Quaternion turn)
    {
        var right = Vector3.Transform(Vector3.UnitX, turn);
        var up = Vector3.Transform(Vector3.UnitY, turn);
        var forward = Vector3.Transform(Vector3.UnitZ, turn);
        var tilt = MathF.Atan2(-forward.Y, new Vector2(forward.X, forward.Z).Length());
        var isUpright = MathF.Abs(forward.Y) > 0.99999f;   // looking straight up or down, only one more angle counts
        return new(
            Positive(tilt),
            Positive(isUpright ? MathF.Atan2(-right.Z, right.X) : MathF.Atan2(forward.X, forward.Z)),
            isUpright ? 0 : Positive(MathF.Atan2(right.Y, up.Y)));
    }

    /// <summary>The turn that makes +z point there, upright.</summary>
    public static Quaternion Look(Vector3 forward) => Look(forward, Vector3.UnitY);

    public static Quaternion Look(Vector3 forward, Vector3 up)
    {
        if (forward.LengthSquared() < 1e-12f)
            return Quaternion.Identity;
        var z = Vector3.Normalize(forward);
        var x = Vector3.Cross(up, z);
        if (x.LengthSquared() < 1e-9f)
            return Between(Vector3.UnitZ, z);
        x = Vector3.Normalize(x);
        var y = Vector3.Cross(z, x);
        return Quaternion.CreateFromRotationMatrix(new Matrix4x4(
            x.X, x.Y, x.Z, 0,
            y.X, y.Y, y.Z, 0,
            z.X, z.Y, z.Z, 0,
            0, 0, 0, 1));
    }

    /// <summary>The shortest turn from one direction to another.</summary>
    public static Quaternion Between(Vector3 from, Vector3 to)
    {
        if (from.LengthSquared() < 1e-12f || to.LengthSquared() < 1e-12f)
            return Quaternion.Identity;
        (from, to) = (Vector3.Normalize(from), Vector3.Normalize(to));
        var cosine = Vector3.Dot(from, to);
        if (cosine < -0.99999f)
        {
            var side = MathF.Abs(from.Y) < 0.9f ? Vector3.Cross(from, Vector3.UnitY) : Vector3.Cross(from, Vector3.UnitX);
            return Quaternion.CreateFromAxisAngle(Vector3.Normalize(side), MathF.PI);
        }
        return Quaternion.Normalize(new Quaternion(Vector3.Cross(from, to), 1 + cosine));
    }

    static float Positive(float radians)
    {
        var degrees = float.RadiansToDegrees(radians);
        return degrees < -0.00001f ? degrees + 360 : MathF.Max(degrees, 0);
    }
}
