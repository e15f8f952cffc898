using SnowTown.Kit.Values;

namespace SnowTown.SkiJump.Hills;

/// <summary>It tilts her in the air, and never blows the same for long.</summary>
public sealed class JumpWind : SceneComponent
{
    /// <summary>Degrees a second, faster every second. Always against her: she can only lean forward.</summary>
    public LumoFloatRange _powerRange = new(-30, -10);
    public float _deltaMax = 20;

    /// <summary>Seconds between two changes.</summary>
    public LumoFloatRange _deltaIntervalRange = new(0.3f, 1);

    float _deltaTime;

    /// <summary>Below 0 it tilts her backwards.</summary>
    public float Power { get; private set; }

    /// <summary>-1 to 1.</summary>
    public float PowerFactor { get; private set; }

    protected override void OnStart() => Reset();

    public void Reset() => (Power, _deltaTime) = (Draw(_powerRange), Draw(_deltaIntervalRange));

    protected override void OnFrame()
    {
        if (_deltaTime > 0)
        {
            _deltaTime -= Clock.Delta;
            return;
        }
        Power = Math.Clamp(Power + Chance.Shared.Next(-_deltaMax, _deltaMax) * Clock.Delta, _powerRange.From, _powerRange.To);
        _deltaTime = Draw(_deltaIntervalRange);
        var strongest = MathF.Max(MathF.Abs(_powerRange.From), MathF.Abs(_powerRange.To));
        PowerFactor = strongest < float.Epsilon ? 0 : Power / strongest;
    }

    static float Draw(LumoFloatRange range) => Chance.Shared.Next(range.From, range.To);
}
