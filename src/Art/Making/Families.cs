using SnowTown.Art.Layouts;
using SnowTown.Art.Makeup;
using SnowTown.Art.Motion;
using SnowTown.Art.Places;
using SnowTown.Art.Sounds;
using SnowTown.Art.Wardrobe;

namespace SnowTown.Art.Making;

static class Families
{
    public static readonly Family[] All =
    [
        SoundFamily.Family,
        .. PlaceFamilies.All,
        .. FigureFamilies.All,
        ClipFamily.Family,
        LayoutFamily.Family,
        MakeupFamily.Family,
        ToolFamily.Family,
        Reporter.Family,
    ];
}
