namespace SnowTown.Kit.Tools;

/// <summary>Short names for chance. A scripted run draws the same again.</summary>
public static class QWRandom
{
    public static int GetRandomSeed() => Chance.Shared.Next(int.MinValue, int.MaxValue);

    /// <summary>Any number from 0 on.</summary>
    public static int Range() => Range(0, int.MaxValue);

    /// <summary>Below the upper bound.</summary>
    public static int Range(int min, int max) => LumoMath.RandomInRange(min, max);

    /// <summary>Both bounds can come up.</summary>
    public static float Range(float min, float max) => LumoMath.RandomInRange(min, max);

    public static bool Bool => Range(0, 2) == 0;
    public static int RandomByWeight(IReadOnlyList<int> weights) => LumoMath.RandomByWeight(weights);
}
