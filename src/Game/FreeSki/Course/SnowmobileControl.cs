namespace SnowTown.FreeSki.Course;

/// <summary>The snowmobile below her.</summary>
public sealed class SnowmobileControl : SceneComponent
{
    public static SnowmobileControl CreateSnowmobile(SceneObject parent)
    {
        var ride = parent.Child("Snowmobile");
        CourseModels.Add(ride, "Snowmobile");
        return ride.Add<SnowmobileControl>();
    }

    public void PlayChangeDir(int dir) { }
    public void PlaySide() { }
    public void PlayEnd() { }
    public void DoJump() { }
    public void PlayStandby() { }
}
