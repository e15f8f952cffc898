/*
 * Gathers the families of game content into one list, a single entry for one family and a spread
 * for a group that keeps its own list.
 */
using SnowTown.Art.ClinicTools;
using SnowTown.Art.Layouts;
using SnowTown.Art.Makeup;
using SnowTown.Art.Motion;
using SnowTown.Art.Places;
using SnowTown.Art.Places.Food;
using SnowTown.Art.Sounds;
using SnowTown.Art.SpaRoom;
using SnowTown.Art.Wardrobe;
using SnowTown.Art.Wardrobe.Boys;

namespace SnowTown.Art.Making;

static class Families
{
    /// <summary>
    /// ContentMaker names the pack and hash files after the family and updates families side by
    /// side, so two entries must not share a name.
    /// </summary>
    public static readonly Family[] All =
    [
        SoundFamily.Family,
        .. PlaceFamilies.All,
        .. FoodFamilies.All,
        .. FigureFamilies.All,
        ClipFamily.Family,
        LayoutFamily.Family,
        MakeupFamily.Family,
        ToolFamily.Family,
        LookPictures.Family,
        SpaFamily.Family,
        ClinicToolFamily.Family,
        Reporter.Family,
        BoysFamily.Family,
    ];
}
