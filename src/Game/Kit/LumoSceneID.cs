/*
 * Keys the rows of the scene table; None marks no scene, and the switch skips it when choosing
 * what to build.
 */
namespace SnowTown.Kit;

/// <summary>The places of the game. Saved as numbers.</summary>
public enum LumoSceneID
{
    None = 0,
    CoverPage = 1,
    Map = 2,
    Restaurant = 3,
    MakeUp = 4,
    Jump = 5,
    Spa = 6,
    HairSalon = 7,
    Clinic = 8,
    Party = 9,
    CoverShoot = 10,
    DressUp = 11,
    FreeStyleSkiing = 12,
    SkiEquipment = 13,
    Shaping = 14,
    JumpVideo = 15,
    Competition_Test = 98,
    FreeStyle_Test = 99,
}
