/*
 * Answers the run's calls on the course, mostly by doing nothing: Instance is null, so callers
 * must test it, and coins and ride motions have no effect. CreateSnowmobile does put a ride below
 * its parent.
 */
namespace SnowTown.FreeSki.Course;

// What the run already calls of the course; each goes when the real one comes.

public sealed class EnvironmnetControl : SceneComponent
{
    public static EnvironmnetControl? Instance => null;
    public void CreateFlyCoins(float poz) { }
    public void ClearCoins() { }
}

public sealed class RacePartControl : SceneComponent
{
    public string GetTrackName() => "";
}

public sealed class SnowmobileControl : SceneComponent
{
    public static SnowmobileControl CreateSnowmobile(SceneObject parent)
    {
        var ride = parent.Child("Snowmobile");
        // Without the template the ride has no model, but the caller still gets its
        // SnowmobileControl.
        Resources.Get<ObjectTemplate>("Run/Snowmobile")?.Create(ride.Transform);
        return ride.Add<SnowmobileControl>();
    }

    public void PlayChangeDir(int dir) { }
    public void PlaySide() { }
    public void PlayEnd() { }
    public void DoJump() { }
    public void PlayStandby() { }
}
