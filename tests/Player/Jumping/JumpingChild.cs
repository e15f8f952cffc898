namespace SnowTown.Playing.Jumping;

/// <summary>Who plays: somebody who looks and answers, or one of the two extremes.</summary>
public enum JumpHabit
{
    Answers,
    NeverHolds,
    AlwaysHolds,
}

/// <summary>A child at the ski jump: when she taps on the table, and when she holds in the air.</summary>
/// <param name="late">Seconds from the word "Jump!" to her tap; it varies.</param>
public sealed class JumpingChild(int seed, JumpHabit habit = JumpHabit.Answers, float late = 0.55f)
{
    const float Unsteady = 0.13f;
    const float QuickestLook = 0.17f, SlowestLook = 0.52f;      // seconds until she looks again
    const float WorriesAt = -25;                                // degrees

    readonly Chance _chance = new(seed);
    float _looksAt;
    bool _holds;

    /// <summary>Once a jump.</summary>
    public float TapsAfter()
    {
        _looksAt = 0;
        return MathF.Max(0.05f, _chance.Next(late - Unsteady, late + Unsteady));
    }

    /// <param name="flown">Seconds in the air.</param>
    /// <param name="balance">Degrees; below 0 her tips point up.</param>
    public bool Holds(float flown, float balance)
    {
        if (habit != JumpHabit.Answers)
            return habit == JumpHabit.AlwaysHolds;
        if (flown >= _looksAt)
            (_looksAt, _holds) = (flown + _chance.Next(QuickestLook, SlowestLook), balance < _chance.Next(WorriesAt, 0f));
        return _holds;
    }
}
