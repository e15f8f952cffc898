using SnowTown.Art.Making;

namespace SnowTown.Art.Layouts;

/// <summary>What the ski run lays out, as text files that the game reads.</summary>
static class LayoutFamily
{
    public static Family Family => new("layouts", pack =>
    {
        foreach (var layout in (Layout[])[.. StartLayouts.All, .. ForestLayouts.All, .. RockyLayouts.All, .. VillageLayouts.All,
            .. SkyLayouts.All])
            pack.Add($"Layouts/{layout.Name}", layout.ToJson());
    });
}
