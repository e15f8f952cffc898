using SnowTown.SkiJump.Data;

namespace SnowTown.SkiJump.Results;

/// <summary>
/// How far a jump counts: the hill and the take-off give the metres, balance decides how many of them she gets.
/// </summary>
public static class JumpDistance
{
    const int BalanceBonus = 10;

    public static float Of(GLDJumpResultData result, GLDJumpConfigData config)
    {
        float slide = config.GetHillConfigData(result.HillType)?.SlideFactor ?? 0;
        var release = result.ReleaseTimingFactor * config.ReleaseBonus / 100;
        var balance = (result.BalanceTimeFactor + result.BalanceAngle + BalanceBonus) * 0.5f;
        var metres = MathF.Ceiling((slide + release) * balance / 100);
        return float.IsNaN(metres) ? 0 : metres;   // she never flew
    }
}
