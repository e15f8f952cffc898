/*
 * Gives the banana's shape as functions of t, from 0 at the foot to 1 at the top. Spine is the
 * centre line, Up its direction, Wide the radius, and Across turns an angle into directions around
 * it. Flesh and peel both build on these and so keep to one form.
 */
using SnowTown.Art.Places.Food.Basics;
using SnowTown.Art.Places.Modelling;

namespace SnowTown.Art.Places.Food.Banana;

/// <summary>How a banana is bent, and how thick it is. All by the share of its height.</summary>
static class BananaForm
{
    public const float Tall = 96;

    public static Vector3 Spine(float t) => new(15 * (2 * t - 1) * (2 * t - 1) - 6, 4 + Tall * t, 0);
    public static Vector3 Up(float t) => Vector3.Normalize(Spine(MathF.Min(1, t + 0.01f)) - Spine(MathF.Max(0, t - 0.01f)));
    public static float Wide(float t) => 13.2f * MathF.Pow(MathF.Max(0, MathF.Sin(MathF.PI * (0.07f + 0.86f * t))), 0.42f)
        * (1 - 0.55f * Kitchen.Smooth(0.92f, 1, t)) * (1 - 0.6f * Kitchen.Smooth(0.05f, 0, t));

    /// <summary>
    /// Angle 0 points to +z; Side is the direction in which Out moves as the angle grows.
    /// </summary>
    public static (Vector3 Out, Vector3 Side) Across(float t, float angle)
    {
        var up = Up(t);
        var right = Vector3.Normalize(Vector3.Cross(up, Vector3.UnitZ));
        var ahead = Vector3.Cross(right, up);
        var (sin, cos) = MathF.SinCos(angle);
        return (right * sin + ahead * cos, right * cos - ahead * sin);
    }

    /// <summary>Its relief runs upwards.</summary>
    public static Vector2 Fibres(SolidVertex v) => new(v.Place.X * 1.4f + v.Place.Z + 300, v.Place.Y * 0.22f + 300);
}
