using SnowTown.Kit;

namespace SnowTown.Shell.Map;

/// <summary>A house of the town: its middle on the map, and where the map moves to before she goes in.</summary>
readonly record struct MapHouse(LumoSceneID Scene, string Icon, Vector2 Place, Vector2 Zoom)
{
    /// <summary>The outermost part of the picture shows only while the map is pulled over its end.</summary>
    public const float Margin = 100;

    public static readonly MapHouse[] All =
    [
        new(LumoSceneID.Restaurant, "restaurant", new(540, 0), new(-810, 0)),
        new(LumoSceneID.MakeUp, "lipstick", new(-300, 113), new(450, -170)),
        new(LumoSceneID.Jump, "jump", new(963, 83), new(-1445, -125)),
        new(LumoSceneID.Spa, "bath", new(207, 120), new(-310, -180)),
        new(LumoSceneID.HairSalon, "scissors", new(-787, -53), new(1180, 80)),
        new(LumoSceneID.Clinic, "cross", new(807, -113), new(-1210, 170)),
        new(LumoSceneID.Party, "party", new(-633, 60), new(950, -90)),
        new(LumoSceneID.CoverShoot, "camera", new(1067, 100), new(-1600, -150)),
        new(LumoSceneID.DressUp, "dress", new(-453, -120), new(680, 180)),
        new(LumoSceneID.FreeStyleSkiing, "slope", new(0, 0), new(0, 0)),
        new(LumoSceneID.SkiEquipment, "skis", new(667, 120), new(-1000, -180)),
    ];
}
