namespace SnowTown.FreeSki.Runner;

/// <summary>Where she can begin to ski again.</summary>
static class FreeLane
{
    const float LookFrom = 5, LookDeep = 10;   // metres
    const float StepAhead = 2.5f;
    const int StepsAhead = 99;

    static readonly RaceTrack[] LanesToTry = [RaceTrack.Center, RaceTrack.Left, RaceTrack.Right];

    /// <summary>Beside her, or else so many metres ahead in the middle.</summary>
    public static (RaceTrack Lane, float Ahead) CheckFitGroud(float z)
    {
        List<RayHit> below = [];
        foreach (var lane in LanesToTry)
            if (IsFree(CharacterMoveControl.GetTrackX(lane), z, below))
                return (lane, 0);
        for (var i = 1; i <= StepsAhead; i++)
            if (IsFree(0, z + StepAhead * i, below))
                return (RaceTrack.Center, StepAhead * i);
        return (RaceTrack.Center, 0);
    }

    /// <summary>Ground, and no obstacle on it.</summary>
    static bool IsFree(float x, float z, List<RayHit> below)
    {
        var hasGround = false;
        Physics.RayAll(new(new(x, LookFrom, z), -Vector3.UnitY), below, LookDeep);
        foreach (var hit in below)
        {
            if (hit.Collider.Object.Tag.Contains("obstruct"))
                return false;
            hasGround |= !hit.Collider.IsTrigger;
        }
        return hasGround;
    }
}
