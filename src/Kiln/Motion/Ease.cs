/*
 * Turns a share of time into a share of a movement, and keeps no state. `At` answers both ends
 * itself, so a formula need not land on 0 or 1 exactly; OutElastic would end at about 1.0005.
 * Several Out and InOut forms reuse an accelerating curve, mirrored as 1 - f(1 - x).
 */
namespace Kiln;

public enum Ease
{
    /// <summary>
    /// Linear has no arm in `At`; it falls to the default, which returns the share unchanged.
    /// </summary>
    Linear, Smooth, InSine, InOutSine, InQuad, OutQuad, InOutQuad, OutCubic, InQuart, OutQuart, InOutQuart, InOutCirc, InBack,
    OutBack, OutBounce, OutElastic,
}

public static class Easing
{
    /// <summary>
    /// Makes Back dip to about -0.1 near x = 0.42 before it rises.
    /// </summary>
    const float Overshoot = 1.70158f;

    /// <summary>
    /// The share of the way after a share of the time. All start at 0 and end at 1; Back and Elastic pass beyond.
    /// </summary>
    public static float At(this Ease ease, float x) => x <= 0 ? 0 : x >= 1 ? 1 : ease switch
    {
        Ease.Smooth => x * x * (3 - 2 * x),
        Ease.InSine => 1 - MathF.Cos(x * MathF.PI / 2),
        Ease.InOutSine => (1 - MathF.Cos(x * MathF.PI)) / 2,
        Ease.InQuad => x * x,
        Ease.OutQuad => 1 - Power(1 - x, 2),
        Ease.InOutQuad => InOut(x, 2),
        Ease.OutCubic => 1 - Power(1 - x, 3),
        Ease.InQuart => Power(x, 4),
        Ease.OutQuart => 1 - Power(1 - x, 4),
        Ease.InOutQuart => InOut(x, 4),
        Ease.InOutCirc => x < 0.5f ? Circle(2 * x) / 2 : 1 - Circle(2 - 2 * x) / 2,
        Ease.InBack => Back(x),
        Ease.OutBack => 1 - Back(1 - x),
        Ease.OutBounce => Bounce(x),
        Ease.OutElastic => 1 + MathF.Pow(2, -10 * x) * MathF.Sin((10 * x - 0.75f) * MathF.Tau / 3),
        _ => x,
    };

    static float Power(float x, int times)
    {
        var result = x;
        for (var i = 1; i < times; i++)
            result *= x;
        return result;
    }

    /// <summary>
    /// Two mirrored halves that meet at 0.5: with power 2, 0.25 gives 0.125 and 0.75 gives 0.875.
    /// </summary>
    static float InOut(float x, int power) => x < 0.5f ? Power(2 * x, power) / 2 : 1 - Power(2 - 2 * x, power) / 2;
    static float Circle(float x) => 1 - MathF.Sqrt(1 - x * x);
    static float Back(float x) => x * x * ((Overshoot + 1) * x - Overshoot);

    /// <summary>Four hops, each lower than the one before.</summary>
    static float Bounce(float x)
    {
        const float Steep = 7.5625f, Part = 2.75f;
        // Neighbouring parabolas meet at 1, so there is no jump: at x = 2 / 2.75 they give 0.25 +
        // 0.75 and 0.0625 + 0.9375.
        var (middle, floor) = x switch
        {
            < 1 / Part => (0f, 0f),
            < 2 / Part => (1.5f / Part, 0.75f),
            < 2.5f / Part => (2.25f / Part, 0.9375f),
            _ => (2.625f / Part, 0.984375f),
        };
        return Steep * (x - middle) * (x - middle) + floor;
    }
}
