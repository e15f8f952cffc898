namespace SnowTown.Art.Motion;

/// <summary>Small geometry for turning bones.</summary>
static class Bend
{
    /// <summary>Turn from pitch, turn to the left and lean to the left, in degrees.</summary>
    public static Quaternion Euler(float pitch, float turn, float lean)
    {
        const float r = MathF.PI / 180;
        return Quaternion.CreateFromAxisAngle(Vector3.UnitY, turn * r)
            * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -lean * r)
            * Quaternion.CreateFromAxisAngle(Vector3.UnitX, pitch * r);
    }

    /// <summary>A part of a turn, always the short way round.</summary>
    public static Quaternion Share(Quaternion turn, float part) =>
        Quaternion.Slerp(Quaternion.Identity, turn.W < 0 ? -turn : turn, part);

    /// <summary>The shortest turn from one direction to another.</summary>
    public static Quaternion Arc(Vector3 from, Vector3 to)
    {
        var c = Vector3.Dot(from, to);
        if (c < -0.9999f)
            return Quaternion.CreateFromAxisAngle(Vector3.UnitX, MathF.PI);
        var axis = Vector3.Cross(from, to);
        return Quaternion.Normalize(new(axis, 1 + c));
    }

    /// <summary>
    /// Turn of two bones so that the end of the second comes to the goal and the joint between them points towards the pole.
    /// </summary>
    /// <param name="gentle">Over which share of its length a limb that stretches slows down.</param>
    public static (Quaternion, Quaternion) TwoBones(
        Vector3 start, Vector3 goal, Vector3 pole, Vector3 restStart, Vector3 restJoint, Vector3 restEnd, Vector3 restPole,
        float gentle = 0.018f)
    {
        var first = restJoint - restStart;
        var second = restEnd - restJoint;
        var line = goal - start;
        var a = first.Length();
        var b = second.Length();
        var d = line.Length();
        var most = (a + b) * 0.9985f;
        var soft = (a + b) * gentle;
        line /= MathF.Max(d, 1e-5f);
        if (d > most - soft)
            d = most - soft * MathF.Exp(-(d - most + soft) / soft); // arrives gently at the stretched limb
        d = MathF.Max(d, MathF.Abs(a - b) + 0.25f * MathF.Min(a, b));
        pole = Vector3.Normalize(pole - line * Vector3.Dot(pole, line));
        var cos = Math.Clamp((a * a + d * d - b * b) / (2 * a * d), -1, 1);
        var joint = line * (a * cos) + pole * (a * MathF.Sqrt(1 - cos * cos));
        var hinge = Vector3.Cross(line, pole);
        var restLine = Vector3.Normalize(restEnd - restStart);
        var restHinge = Vector3.Cross(restLine, restPole);
        return (Frame(first, restHinge, joint, hinge), Frame(second, restHinge, line * d - joint, hinge));
    }

    static Quaternion Frame(Vector3 restAlong, Vector3 restHinge, Vector3 along, Vector3 hinge) =>
        Axes(along, hinge) * Quaternion.Inverse(Axes(restAlong, restHinge));

    static Quaternion Axes(Vector3 along, Vector3 hinge)
    {
        var x = Vector3.Normalize(along);
        var z = Vector3.Normalize(hinge - x * Vector3.Dot(hinge, x));
        var y = Vector3.Cross(z, x);
        return Quaternion.CreateFromRotationMatrix(new(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1));
    }
}
