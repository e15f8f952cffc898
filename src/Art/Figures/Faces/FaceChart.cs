using SnowTown.Art.Geometry;

namespace SnowTown.Art.Figures.Faces;

/// <summary>
/// The flat map of the head. A chart point is the angle (radians) right/left and up/down from straight ahead as seen
/// from the centre of the head, so a face can be drawn on it like a portrait. Both texture layouts are this chart,
/// stretched along its two axes only.
/// </summary>
static class FaceChart
{
    /// <summary>Middle of the left eye (the right one is mirrored) and of the mouth.</summary>
    public static readonly Vector2 Eye = new(0.405f, -0.105f),
        Mouth = new(0, -0.605f);

    // First layout: skin, lips, cheeks, face painting, spa. Its features lie where the spa's check points expect them.
    static readonly SmoothCurve AcrossSkin = new(
        (-MathF.PI, 0.002f), (-1.7f, 0.05f), (-1.0f, 0.135f), (-0.65f, 0.2375f), (-0.3f, 0.409f), (0, 0.556f), (0.3f, 0.703f),
        (0.65f, 0.8745f), (1.0f, 0.945f), (1.7f, 0.98f), (MathF.PI, 0.998f));
    static readonly SmoothCurve UpSkin = new(
        (-MathF.PI, 0.002f), (-1.7f, 0.02f), (-1.15f, 0.05f), (-0.92f, 0.092f), (-0.69f, 0.205f), (-0.36f, 0.383f),
        (0.20f, 0.53f), (0.34f, 0.582f), (0.8f, 0.72f), (1.7f, 0.90f), (MathF.PI, 0.998f));

    // Second layout: the same map with a magnifying glass on the eyes, for eye shadow and eye liner.
    static readonly SmoothCurve AcrossEyes = new(
        (-MathF.PI, 0.002f), (-0.84f, 0.03f), (-0.42f, 0.265f), (0, 0.5f), (0.42f, 0.735f), (0.84f, 0.97f), (MathF.PI, 0.998f));
    static readonly SmoothCurve UpEyes = new(
        (-MathF.PI, 0.002f), (-0.50f, 0.22f), (-0.23f, 0.371f), (0.04f, 0.522f), (0.31f, 0.673f), (0.36f, 0.70f),
        (MathF.PI, 0.998f));

    // Where the features of the flat map lie on the head: large eyes a little below the middle, nose and mouth close together.
    static readonly SmoothCurve Across = new(
        (0, 0), (0.153f, 0.145f), (0.405f, 0.450f), (0.657f, 0.755f), (0.92f, 0.99f), (1.4f, 1.4f), (4, 4));
    static readonly SmoothCurve Up = new(
        (-4, -4), (-1.3f, -1.3f), (-0.93f, -0.94f), (-0.605f, -0.665f), (-0.365f, -0.485f), (-0.291f, -0.430f),
        (-0.105f, -0.210f), (0.117f, 0.060f), (0.21f, 0.185f), (0.8f, 0.8f), (1.3f, 1.3f), (4, 4));

    /// <summary>Angles on the head for a point of the map.</summary>
    static Vector2 Angles(Vector2 q)
    {
        var onFace = Ease.Smooth.At((1.9f - q.Length()) / 0.8f);
        return Vector2.Lerp(q, new(MathF.CopySign(Across[MathF.Abs(q.X)], q.X), Up[q.Y]), onFace);
    }

    /// <summary>How much larger a small mark is on the head than on the map, along both axes.</summary>
    public static Vector2 Stretch(Vector2 q)
    {
        const float d = 0.01f;
        return new(
            (Angles(q + new Vector2(d, 0)) - Angles(q - new Vector2(d, 0))).X / (2 * d),
            (Angles(q + new Vector2(0, d)) - Angles(q - new Vector2(0, d))).Y / (2 * d));
    }

    public static Vector3 Direction(Vector2 q)
    {
        q = Angles(q);
        var angle = q.Length();
        if (angle < 1e-6f)
            return Vector3.UnitZ;
        var s = MathF.Sin(angle) / angle;
        return new(q.X * s, q.Y * s, MathF.Cos(angle));
    }

    public static Vector2 FromDirection(Vector3 d)
    {
        d = Vector3.Normalize(d);
        var side = new Vector2(d.X, d.Y);
        var l = side.Length();
        var angles = l < 1e-6f ? Vector2.Zero : side / l * MathF.Acos(Math.Clamp(d.Z, -1, 1));
        var q = angles;
        for (var i = 0; i < 8; i++)
            q += (angles - Angles(q)) * 0.8f;
        return q;
    }

    /// <summary>Texture coordinate of the skin layers, (0,0) = bottom left.</summary>
    public static Vector2 ToUv(Vector2 q) => new(AcrossSkin[q.X], UpSkin[q.Y]);

    /// <summary>Texture coordinate of the eye make-up layer.</summary>
    public static Vector2 ToEyeUv(Vector2 q) => new(AcrossEyes[q.X], UpEyes[q.Y]);
}
