using SnowTown.Art.Sounds;

namespace SnowTown.Art.Making;

static class Families
{
    public static readonly Family[] All =
    [
        SoundFamily.Family,
    ];
}
