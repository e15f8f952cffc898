using SnowTown.Art.Motion;
using SnowTown.Art.Sounds;
using SnowTown.Art.Wardrobe;

namespace SnowTown.Art.Making;

static class Families
{
    public static readonly Family[] All =
    [
        SoundFamily.Family,
        .. FigureFamilies.All,
        ClipFamily.Family,
    ];
}
