namespace SnowTown.Art.Motion;

/// <summary>
/// Directions of an arm on a flat map whose middle lies forwards, a little down and out. Straight lines on it are
/// arcs around the shoulder; its only hole lies behind the back, where no arm can point.
/// </summary>
static class ArmChart
{
    static readonly Vector3 Middle = Vector3.Normalize(new(0.30f, -0.40f, 0.87f));
    static readonly Vector3 Across = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, Middle));
    static readonly Vector3 Along = Vector3.Cross(Middle, Across);
    static readonly Vector3 Elbow = Vector3.Normalize(new(0.435f, -0.75f, -0.49f));

    public static Vector2 ToChart(Vector3 direction)
    {
        var c = Math.Clamp(Vector3.Dot(direction, Middle), -1, 1);
        var angle = MathF.Acos(c);
        var side = new Vector2(Vector3.Dot(direction, Across), Vector3.Dot(direction, Along));
        var length = side.Length();
        return length < 1e-5f ? default : side * (angle / length);
    }

    public static Vector3 ToDirection(Vector2 at)
    {
        var angle = at.Length();
        if (angle < 1e-5f)
            return Middle;
        var (s, c) = MathF.SinCos(angle);
        return Middle * c + (Across * at.X + Along * at.Y) * (s / angle);
    }

    /// <summary>Where the elbow points when the hand lies in this direction and nothing else is asked for.</summary>
    public static Vector3 ElbowFor(Vector3 direction, float swing)
    {
        var pole = Vector3.Transform(Elbow, Bend.Arc(Middle, direction));
        var (s, c) = MathF.SinCos(swing * MathF.PI / 180);
        return pole * c + Vector3.Cross(direction, pole) * s;
    }
}
