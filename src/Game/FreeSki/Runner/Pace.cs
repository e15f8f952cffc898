namespace SnowTown.FreeSki.Runner;

/// <summary>How fast she goes ahead.</summary>
sealed class Pace
{
    // Metres a second, more or less in every second.
    const float SpeedGain = 10, SpeedLoss = 40;
    const float SkidLoss = 12;   // on her bottom

    /// <summary>Metres a second.</summary>
    public float moveSpeed { get; set; }

    /// <summary>She still pushes with her poles.</summary>
    public bool isSpeedUp { get; private set; }

    public void Follow(float target)
    {
        isSpeedUp = moveSpeed < target;
        moveSpeed = isSpeedUp
            ? MathF.Min(moveSpeed + SpeedGain * Clock.Delta, target)
            : MathF.Max(moveSpeed - SpeedLoss * Clock.Delta, target);
    }

    public void Skid()
    {
        var loss = SkidLoss * Clock.Delta;
        moveSpeed = MathF.Abs(moveSpeed) <= loss ? 0 : moveSpeed - MathF.CopySign(loss, moveSpeed);
    }
}
