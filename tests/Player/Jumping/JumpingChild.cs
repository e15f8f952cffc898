namespace SnowTown.Playing.Jumping;

/// <summary>Who plays: somebody who looks and answers, a very small child who does so slowly, one who copies the
/// hand in the air once, or one of the two extremes.</summary>
public enum JumpHabit
{
    Answers,
    AnswersSlowly,
    Copies,
    NeverHolds,
    AlwaysHolds,
}

/// <summary>A child at the ski jump: when she taps on the table, and when she holds in the air.</summary>
/// <param name="late">Seconds from the word "Jump!" to her tap; it varies.</param>
public sealed class JumpingChild(int seed, JumpHabit habit = JumpHabit.Answers, float late = 0.55f)
{
    const float Unsteady = 0.13f;
    const float QuickestLook = 0.17f, SlowestLook = 0.52f;      // seconds until she looks again
    const float SlowTap = 0.3f, SlowLook = 2;                   // seconds more, and so many times as long
    const float HandComesAt = -15, HandHolds = 0.75f;           // degrees, seconds
    const float WorriesAt = -25;                                // degrees

    readonly Chance _chance = new(seed);
    float _looksAt;
    float? _copiedAt;
    bool _holds;

    /// <summary>Once a jump.</summary>
    public float TapsAfter()
    {
        (_looksAt, _copiedAt) = (0, null);
        var usual = habit == JumpHabit.AnswersSlowly ? late + SlowTap : late;
        return MathF.Max(0.05f, _chance.Next(usual - Unsteady, usual + Unsteady));
    }

    /// <param name="flown">Seconds in the air.</param>
    /// <param name="balance">Degrees; below 0 her tips point up.</param>
    public bool Holds(float flown, float balance)
    {
        if (habit == JumpHabit.Copies)
        {
            if (balance <= HandComesAt)
                _copiedAt ??= flown;
            return flown - _copiedAt < HandHolds;
        }
        if (habit is JumpHabit.NeverHolds or JumpHabit.AlwaysHolds)
            return habit == JumpHabit.AlwaysHolds;
        if (flown >= _looksAt)
        {
            var untilNext = _chance.Next(QuickestLook, SlowestLook) * (habit == JumpHabit.AnswersSlowly ? SlowLook : 1);
            (_looksAt, _holds) = (flown + untilNext, balance < _chance.Next(WorriesAt, 0f));
        }
        return _holds;
    }
}
