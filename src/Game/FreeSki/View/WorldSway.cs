namespace SnowTown.FreeSki.View;

/// <summary>The bent world swings slowly from side to side.</summary>
sealed class WorldSway
{
    const float SwaySpeed = 0.0001f, maxOffsetX = 0.005f;

    float changeDir = -1;

    public void Step()
    {
        FreeSkiingGameData.TrackOffsetX += Clock.Delta * changeDir * SwaySpeed;
        if (MathF.Abs(FreeSkiingGameData.TrackOffsetX) > maxOffsetX)
            changeDir = -MathF.Sign(FreeSkiingGameData.TrackOffsetX);
    }
}
