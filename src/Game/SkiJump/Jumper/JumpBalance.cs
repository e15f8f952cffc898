namespace SnowTown.SkiJump.Jumper;

/// <summary>How far she tilts in the air: the wind pushes her back, the player leans her forward.</summary>
public sealed class JumpBalance
{
    // Degrees and seconds.
    const float PushBegins = 50, PushGrows = 50, PushGoesOn = 0.2f;

    float _windVelocity, _pushVelocity, _pushRemains;

    /// <summary>On top of the way she flies; above 0 is forward.</summary>
    public float Angle { get; private set; }

    public void Begin() => (Angle, _windVelocity, _pushRemains) = (0, 0, 0);

    /// <summary>As long as the finger is down, or a moment longer.</summary>
    public void Push(bool continuously)
    {
        if (_pushRemains <= 0)
            _pushVelocity = PushBegins;
        _pushRemains = continuously ? float.PositiveInfinity : PushGoesOn;
    }

    public void CalmWind() => _windVelocity = 0;

    /// <summary>While she pushes, the wind only holds its strength.</summary>
    public void Step(float seconds, float windPower)
    {
        if (_pushRemains > 0)
        {
            _pushRemains -= seconds;
            _pushVelocity += PushGrows * seconds;
            Angle += _pushVelocity * seconds;
            return;
        }
        _windVelocity += windPower * seconds;
        Angle += _windVelocity * seconds;
    }

    public void Limit(float least, float most) => Angle = Math.Clamp(Angle, least, most);
}
