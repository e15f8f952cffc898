namespace SnowTown.FreeSki.Course;

/// <summary>What she does about it, for whoever lays out a course.</summary>
public enum ObstacleType
{
    None = 0,
    Slide = 1,
    Jump = 2,
    Hide = 3,
    Coin = 4,
    Prop = 5,
}

/// <summary>On a template: how much room it takes in a layout.</summary>
public sealed class ObstacleData : SceneComponent
{
    public ObstacleType type;

    /// <summary>Cells of the grid.</summary>
    public int TakeUpSpaceNum;
}

public static class ObstacleTypeExtensions
{
    /// <summary>The same in all landscapes.</summary>
    public static string GetPrefabsName(this ObstacleType type, TrackType trackType, int index) => "Obstacles/" + type switch
    {
        ObstacleType.Slide => "Obstacle_001",
        ObstacleType.Jump => "Obstacle_002",
        ObstacleType.Hide => "Obstacle_003",
        ObstacleType.Coin => "snowflake",
        ObstacleType.Prop => "snowmobileTrigger",
        _ => "",
    };
}
