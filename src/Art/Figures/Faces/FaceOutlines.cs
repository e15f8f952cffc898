namespace SnowTown.Art.Figures.Faces;

/// <summary>Where skin ends: the edges of lids and lips on the chart, for every shape and expression.</summary>
static class FaceOutlines
{
    public const float MouthHalf = 0.158f;

    /// <summary>Lid edge relative to the middle of the eye, for a left eye; 0 = outer corner, half pi = top.</summary>
    public static Vector2 EyeEdge(in FaceShape s, float angle, bool left = true)
    {
        var (n, c) = MathF.SinCos(angle);
        var power = 1 / s.EyeRoundness;
        var arc = MathF.Pow(MathF.Abs(n), power);
        var x = s.EyeWidth * (c + (n > 0 ? s.EyeSkew * n * n : 0));
        var across = Math.Clamp(x / s.EyeWidth, -1, 1);
        var lowerArc = MathF.Pow(MathF.Sqrt(MathF.Max(0, 1 - across * across)), power);
        var upper = s.EyeUpper + 0.035f * s.Wide;
        var lower = s.EyeLower * (1 - 0.40f * s.Squint) + 0.010f * s.Wide;
        var open = n > 0 ? upper * arc : -lower * arc;
        // Closed lids overlap, so that they also close eyes of other shapes.
        var closed = -0.55f * s.EyeLower * lowerArc + (n > 0 ? -0.020f : 0.024f) * lowerArc;
        var pressed = s.EyeLower * (0.62f * lowerArc - 0.42f + 0.16f * across) + (n > 0 ? -0.020f : 0.024f) * lowerArc;
        closed += (pressed - closed) * s.Squeeze;
        return new(x, s.EyeTilt * c + open + (closed - open) * Closed(s, left));
    }

    /// <summary>How far a lid is down: both blink, only the left one winks.</summary>
    public static float Closed(in FaceShape s, bool left) => left ? MathF.Max(s.Blink, s.Wink) : s.Blink;

    /// <summary>Lip line relative to the middle of the mouth; sine above 0 = upper lip.</summary>
    public static Vector2 MouthEdge(in FaceShape s, float angle)
    {
        var (n, c) = MathF.SinCos(angle);
        var x = MouthHalf * s.MouthWidth * (1 + 0.32f * s.Smile - 0.48f * s.Pucker) * c;
        var curve = (s.MouthCurve + 0.75f * s.Smile) * (1 - 0.45f * s.Open) * (1 - 1.2f * s.Pucker);
        var line = curve * 0.046f * (MathF.Pow(MathF.Abs(c), 1.8f) - 0.45f) + 0.018f * s.Open * s.Smile;
        var jaw = n > 0 ? 0.010f + 0.31f * s.Pucker : -0.175f + 0.02f * s.Pucker;
        var round = MathF.Pow(MathF.Max(0, 1 - c * c), 0.5f + 0.6f * s.Pucker);
        return new(x, line + s.Open * jaw * round);
    }
}
