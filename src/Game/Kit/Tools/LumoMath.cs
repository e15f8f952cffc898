using SnowTown.Foundation.Extensions;

namespace SnowTown.Kit.Tools;

/// <summary>Numbers and vectors that are compared with a tolerance, rounded, wrapped and drawn at random.</summary>
public static class LumoMath
{
    const float ErrorRange = 0.0001f;

    public static bool IsSameSign(float f1, float f2) => f1 < 0 && f2 < 0 || f1 > 0 && f2 > 0 || f1 == 0 && f2 == 0;

    public static bool Approximately(float a, float b, float errorRange = ErrorRange) => MathF.Abs(a - b) <= errorRange;

    public static bool Approximately(Vector2 a, Vector2 b, float errorRange = ErrorRange) =>
        Approximately(a.X, b.X, errorRange) && Approximately(a.Y, b.Y, errorRange);

    public static bool Approximately(Vector3 a, Vector3 b, float errorRange = ErrorRange) =>
        Approximately(a.X, b.X, errorRange) && Approximately(a.Y, b.Y, errorRange) && Approximately(a.Z, b.Z, errorRange);

    /// <summary>The same direction, from -180 to 180 degrees.</summary>
    public static float WrapAngle(float angle)
    {
        angle %= 360;
        return angle > 180 ? angle - 360 : angle < -180 ? angle + 360 : angle;
    }

    /// <summary>Below the upper bound; the lower one when there is nothing between them.</summary>
    public static int RandomInRange(int min, int max) => min < max ? Chance.Shared.Next(min, max) : min;

    /// <summary>Both bounds can come up.</summary>
    public static float RandomInRange(float min, float max) => min < max ? Chance.Shared.Next(min, max) : min;

    public static Vector2 RandomInRange(Vector2 min, Vector2 max) => new(Between(min.X, max.X), Between(min.Y, max.Y));
    public static Vector3 RandomInRange(Vector3 min, Vector3 max) =>
        new(Between(min.X, max.X), Between(min.Y, max.Y), Between(min.Z, max.Z));

    static float Between(float a, float b) => RandomInRange(MathF.Min(a, b), MathF.Max(a, b));

    public static Vector3 Divide(Vector3 vec1, Vector3 vec2) => vec1 / vec2;
    public static Vector3 Divide(float f, Vector3 vec2) => new Vector3(f) / vec2;

    public static Rect Scale(Rect rect, float scale) => Scale(rect, new Vector2(scale));
    public static Rect Scale(Rect rect, Vector2 scale) => Scale(rect, new Rect(scale.X, scale.Y, scale.X, scale.Y));

    /// <summary>The place by the other's place, the size by its size.</summary>
    public static Rect Scale(Rect rect, Rect scale) =>
        new(rect.X * scale.X, rect.Y * scale.Y, rect.Width * scale.Width, rect.Height * scale.Height);

    // Halves go to the even neighbour.
    public static Vector2 Round(Vector2 vec) => new(MathF.Round(vec.X), MathF.Round(vec.Y));
    public static Vector3 Round(Vector3 vec) => new(MathF.Round(vec.X), MathF.Round(vec.Y), MathF.Round(vec.Z));
    public static Rect Round(Rect rect) =>
        new(MathF.Round(rect.X), MathF.Round(rect.Y), MathF.Round(rect.Width), MathF.Round(rect.Height));

    /// <summary>An index, as often as its weight says; 0 when there is nothing to choose from.</summary>
    public static int RandomByWeight(IReadOnlyList<int> weights)
    {
        var drawn = RandomInRange(0, weights.Sum());
        return Math.Max(0, weights.FirstIndex(weight => (drawn -= weight) < 0));
    }
}

/// <summary>Ids from 0 in a random order. None comes twice before the others have come, and never twice in a row.</summary>
public sealed class LumoRandomIdGenerator
{
    readonly int[] m_Ids;

    /// <summary>Those before it may still be drawn.</summary>
    int m_LastIndex;

    public LumoRandomIdGenerator(int pIdCount)
    {
        m_Ids = [.. Enumerable.Range(0, Math.Max(pIdCount, 0))];
        Reset();
    }

    public int Count => m_Ids.Length;

    /// <summary>-1 when there is none.</summary>
    public int RandomId
    {
        get
        {
            if (Count < 2)
                return Count - 1;
            var drawn = LumoMath.RandomInRange(0, m_LastIndex--);
            (m_Ids[drawn], m_Ids[m_LastIndex]) = (m_Ids[m_LastIndex], m_Ids[drawn]);
            var id = m_Ids[m_LastIndex];
            if (m_LastIndex == 0)   // the last one waits for the round after the next
            {
                (m_Ids[0], m_Ids[^1]) = (m_Ids[^1], m_Ids[0]);
                m_LastIndex = Count - 1;
            }
            return id;
        }
    }

    public void Reset() => m_LastIndex = Count;
}
