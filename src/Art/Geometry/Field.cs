namespace SnowTown.Art.Geometry;

/// <summary>Signed distance to a surface: negative inside, positive outside.</summary>
public delegate float Field(Vector3 p);

/// <summary>The few distance functions and blends that all shapes are made of.</summary>
public static class Sdf
{
    public static float Mix(float a, float b, float share) => a + (b - a) * share;

    public static float SmoothMin(float a, float b, float k)
    {
        if (k <= 0)
            return MathF.Min(a, b);
        var h = MathF.Max(k - MathF.Abs(a - b), 0) / k;
        return MathF.Min(a, b) - h * h * k * 0.25f;
    }

    public static float SmoothMax(float a, float b, float k) => -SmoothMin(-a, -b, k);

    public static float Ellipsoid(Vector3 p, Vector3 radii)
    {
        var k0 = (p / radii).Length();
        var k1 = (p / (radii * radii)).Length();
        return k1 < 1e-6f ? -MathF.Min(radii.X, MathF.Min(radii.Y, radii.Z)) : k0 * (k0 - 1) / k1;
    }

    /// <summary>Capsule whose radius runs from <paramref name="ra"/> to <paramref name="rb"/>.</summary>
    public static float Limb(Vector3 p, Vector3 a, Vector3 b, float ra, float rb)
    {
        var pa = p - a;
        var ba = b - a;
        var length2 = ba.LengthSquared();
        var h = length2 < 1e-9f ? 0 : Math.Clamp(Vector3.Dot(pa, ba) / length2, 0, 1);
        return (pa - ba * h).Length() - (ra + (rb - ra) * h);
    }

    public static Vector3 Gradient(Field f, Vector3 p, float e = 0.0015f)
    {
        // Tetrahedron sampling: four evaluations.
        Vector3 a = new(1, -1, -1);
        Vector3 b = new(-1, -1, 1);
        Vector3 c = new(-1, 1, -1);
        Vector3 d = new(1, 1, 1);
        var g = a * f(p + a * e) + b * f(p + b * e) + c * f(p + c * e) + d * f(p + d * e);
        var l = g.Length();
        return l < 1e-12f ? Vector3.UnitY : g / l;
    }
}
