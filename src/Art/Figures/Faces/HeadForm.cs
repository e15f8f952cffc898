using SnowTown.Art.Geometry;

namespace SnowTown.Art.Figures.Faces;

/// <summary>
/// The sculpted surface of a head in head units: the crown is about 1.07 above the middle, the chin 0.9 below it.
/// </summary>
sealed class HeadForm
{
    /// <summary>How far down a mouth can be, on the chart.</summary>
    public const float LongFace = 0.05f;

    readonly FaceShape _s;
    readonly float _chinDrop;
    readonly Vector3 _nose;

    public HeadForm(FaceShape shape)
    {
        _s = shape;
        _chinDrop = 0.075f * shape.ChinLength + 0.085f * shape.Open; // the jaw opens with the mouth
        var direction = FaceChart.Direction(new(0, -0.350f - 0.030f * shape.NoseLength - 0.5f * LongFace * shape.Long));
        _nose = direction * March(direction, Skull);
    }

    /// <summary>Head without nose: what hair and hats lie on.</summary>
    public float Skull(Vector3 p)
    {
        p.X = MathF.Abs(p.X);
        p.Z *= 1.06f;
        var cheeks = 1 + 0.19f * _s.Cheeks + 0.10f * MathF.Max(0, _s.Smile);
        var d = Sdf.Ellipsoid(p - new Vector3(0, 0.20f, -0.07f), new(0.87f, 0.865f, 0.98f));
        // The face is an egg: full at the cheeks, narrow at the chin, and its underside rises towards the neck.
        var low = -0.31f - 0.6f * _chinDrop;
        var high = 0.561f + _chinDrop;
        var q = p - new Vector3(0, low, 0.116f);
        q.Y += 0.028f * MathF.Min(0, q.Z - 0.30f);
        q.X /= MathF.Max(0.4f, 1 + 0.16f * q.Y / high);
        d = Sdf.SmoothMin(d, Sdf.Ellipsoid(q, new(0.733f + 0.155f * _s.JawWidth, high, 0.623f)) * 0.88f, 0.268f);
        d = Sdf.SmoothMin(
            d,
            Sdf.Ellipsoid(
                p - new Vector3(0.224f + 0.06f * _s.JawWidth, -0.362f, 0.434f),
                    new Vector3(0.29f, 0.25f, 0.31f) * cheeks * 0.74f),
            0.30f);
        d = Sdf.SmoothMin(
            d, Sdf.Ellipsoid(p - new Vector3(0, -0.606f - _chinDrop, 0.49f), new(0.108f + 0.13f * _s.ChinWidth, 0.13f, 0.150f)),
            0.483f);
        return d * 0.96f;
    }

    float Face(Vector3 p)
    {
        var d = Skull(p);
        var q = p - _nose;
        q.X = MathF.Abs(q.X);
        if (q.LengthSquared() > 0.25f)
            return d;
        var n = _s.NoseSize * 0.84f;
        var w = _s.NoseWidth;
        var up = 0.030f * _s.NoseUp;
        d = Sdf.SmoothMin(
            d,
            Sdf.Limb(q, new(0, 0.24f, -0.095f), new(0, 0.050f, -0.004f - 0.25f * up), 0.034f, 0.040f * n),
            0.14f
        ); // bridge
        d = Sdf.SmoothMin(
            d,
            Sdf.Ellipsoid(q - new Vector3(0, up, 0.030f + 0.022f * n), new Vector3(0.074f * w, 0.064f, 0.070f) * n),
            0.075f
        ); // tip
        d = Sdf.SmoothMin(
            d,
            Sdf.Ellipsoid(q - new Vector3(0.070f * n * w, -0.012f + 0.3f * up, 0.004f), new Vector3(0.038f, 0.034f, 0.042f) * n),
            0.055f
        ); // wings
        return d;
    }

    static float March(Vector3 direction, Field field)
    {
        var t = 1.6f;
        for (var i = 0; i < 40; i++)
        {
            var d = field(direction * t);
            t -= d * 0.95f;
            if (MathF.Abs(d) < 2e-4f)
                break;
        }
        return t;
    }

    /// <summary>
    /// Soft forms on the chart: hollows for the eyes and beside them, round cheeks below. They give the outline its life when she
    /// turns her head.
    /// </summary>
    float Relief(Vector2 q)
    {
        float Spot(float x, float y, float size) =>
            MathF.Exp(-(new Vector2(MathF.Abs(q.X) - x, (q.Y - y) * 1.1f)).LengthSquared() / (size * size));
        return -0.030f * Spot(FaceChart.Eye.X, FaceChart.Eye.Y, 0.29f)
            - 0.022f * Spot(0.80f, -0.02f, 0.24f)
            + 0.014f * Spot(0.60f, -0.44f, 0.22f)
            + 0.014f * Spot(0.25f, 0.42f, 0.36f)
            + 0.150f * _s.Mouthful * MathF.Exp(-new Vector2(q.X - 0.48f, (q.Y + 0.63f) * 1.1f).LengthSquared() / (0.19f * 0.19f));
    }

    public Vector3 OnSkull(Vector3 direction, float lift)
    {
        direction = Vector3.Normalize(direction);
        return direction * (March(direction, Skull) + lift);
    }

    /// <summary>Point of the finished face, nose included.</summary>
    public Vector3 OnFace(Vector2 chart, float lift)
    {
        var direction = FaceChart.Direction(chart);
        return direction * (March(direction, Face) + Relief(chart) + lift);
    }

    /// <summary>Point behind the skin, following the eye sockets: eyeballs and mouth.</summary>
    public Vector3 Behind(Vector2 chart, float depth)
    {
        var direction = FaceChart.Direction(chart);
        return direction * (March(direction, Skull) + Relief(chart) - depth);
    }

    public Vector3 Normal(Vector3 p) => Sdf.Gradient(Face, p, 0.02f);

    public float Distance(Vector3 p) => Face(p);
}
