using SnowTown.Kit;

namespace SnowTown.Shell.Map;

/// <summary>A house of the town, and what of the map belongs to it. The town itself knows where it stands.</summary>
readonly record struct MapHouse(LumoSceneID Scene, string Icon, Rect Touch)
{
    /// <summary>The outermost part of the picture shows only while the map is pulled over its end.</summary>
    public const float Margin = 100;

    /// <summary>Those in front last. Touches count from the middle of the house, upwards.</summary>
    public static readonly MapHouse[] All =
    [
        new(LumoSceneID.Spa, "bath", new(-100, -100, 245, 205)),
        new(LumoSceneID.SkiEquipment, "skis", new(-100, -100, 215, 200)),
        new(LumoSceneID.MakeUp, "lipstick", new(-100, -100, 220, 200)),
        new(LumoSceneID.Jump, "jump", new(-170, -140, 245, 365)),
        new(LumoSceneID.CoverShoot, "camera", new(-82, -104, 180, 178)),
        new(LumoSceneID.Party, "party", new(-100, -100, 200, 220)),
        new(LumoSceneID.Restaurant, "restaurant", new(-110, -125, 220, 225)),
        new(LumoSceneID.FreeStyleSkiing, "slope", new(-130, -105, 240, 245)),
        new(LumoSceneID.HairSalon, "scissors", new(-100, -100, 200, 200)),
        new(LumoSceneID.Clinic, "cross", new(-100, -100, 200, 200)),
        new(LumoSceneID.DressUp, "dress", new(-125, -100, 225, 200)),
    ];
}
