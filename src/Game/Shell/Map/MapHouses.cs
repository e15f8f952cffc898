using SnowTown.Kit;

namespace SnowTown.Shell.Map;

/// <summary>A house of the town: its middle on the map, what of the map belongs to it, and where the map moves to before she goes in.</summary>
readonly record struct MapHouse(LumoSceneID Scene, string Icon, Vector2 Place, Rect Touch, Vector2 Zoom)
{
    /// <summary>The outermost part of the picture shows only while the map is pulled over its end.</summary>
    public const float Margin = 100;

    /// <summary>Those in front last. Touches count from the middle of the house, upwards.</summary>
    public static readonly MapHouse[] All =
    [
        new(LumoSceneID.Spa, "bath", new(207, 120), new(-100, -100, 245, 205), new(-310, -180)),
        new(LumoSceneID.SkiEquipment, "skis", new(667, 120), new(-100, -100, 215, 200), new(-1000, -180)),
        new(LumoSceneID.MakeUp, "lipstick", new(-300, 113), new(-100, -100, 220, 200), new(450, -170)),
        new(LumoSceneID.Jump, "jump", new(963, 83), new(-170, -140, 245, 365), new(-1445, -125)),
        new(LumoSceneID.CoverShoot, "camera", new(1067, 100), new(-82, -104, 180, 178), new(-1600, -150)),
        new(LumoSceneID.Party, "party", new(-633, 60), new(-100, -100, 200, 220), new(950, -90)),
        new(LumoSceneID.Restaurant, "restaurant", new(540, 0), new(-110, -125, 220, 225), new(-810, 0)),
        new(LumoSceneID.FreeStyleSkiing, "slope", new(0, 0), new(-130, -105, 240, 245), new(0, 0)),
        new(LumoSceneID.HairSalon, "scissors", new(-787, -53), new(-100, -100, 200, 200), new(1180, 80)),
        new(LumoSceneID.Clinic, "cross", new(807, -113), new(-100, -100, 200, 200), new(-1210, 170)),
        new(LumoSceneID.DressUp, "dress", new(-453, -120), new(-125, -100, 225, 200), new(680, 180)),
    ];
}
