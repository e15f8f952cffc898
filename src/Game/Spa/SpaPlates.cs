/*
 * Builds the tools for each treatment under a template name that SpaPlateControl asks for through
 * GetPlantName. The names here must therefore match "spa_plate/" plus the Plant entries in
 * SpaCategoryExtensions. Once a plate is created, SpaPlateControl gathers the SpaDragButtons below
 * it.
 */
using SnowTown.Spa.Tools;

namespace SnowTown.Spa;

/// <summary>The tools of each treatment, as they lie on the plate.</summary>
static class SpaPlates
{
    [Template("spa_plate/cleaner")]
    static void Cleaner(SceneObject plate) => SpaDragButton.Add<SpaCleanserButton>(plate, "cleanser", SpaCategory.Cleanser);

    [Template("spa_plate/mask")]
    static void Mask(SceneObject plate)
    {
        SpaDragButton.Add<SpaCleanserButton>(plate, "mask", SpaCategory.Mask, -130);
        // Two slices, because SpaPlateControl rests her under a tray with two slots and gives each
        // slice the slot of its index.
        SpaDragButton.Add<CucumberButton>(plate, "cucumber", SpaCategory.Mask, 20, tip: Vector2.Zero);
        SpaDragButton.Add<CucumberButton>(plate, "cucumber", SpaCategory.Mask, 140, tip: Vector2.Zero);
    }

    [Template("spa_plate/pimple")]
    static void Pimple(SceneObject plate)
    {
        SpaDragButton.Add<SpaPimpleButton>(plate, "needle", SpaCategory.Pimple, -80);
        // PimpleSwab has a paint layer but no entry among the treatments, so asking for its icon,
        // plate or mask name would throw.
        SpaDragButton.Add<SpaPimpleButton>(plate, "swab", SpaCategory.PimpleSwab, 80);
    }

    [Template("spa_plate/nosestrip")]
    static void Nosestrip(SceneObject plate) =>
        SpaDragButton.Add<SpaNosestripButton>(plate, "strip", SpaCategory.Nosestrip, tip: Vector2.Zero);

    [Template("spa_plate/steam")]
    static void Steam(SceneObject plate) => SpaDragButton.Add<SpaCloudButton>(plate, "steam", SpaCategory.Steam, tip: new(0, 62));

    [Template("spa_plate/pouch")]
    static void Pouch(SceneObject plate) => SpaDragButton.Add<SpaRubButton>(plate, "pouch", SpaCategory.Pouch, tip: Vector2.Zero);

    [Template("spa_plate/concealer")]
    static void Concealer(SceneObject plate) =>
        SpaDragButton.Add<SpaRubButton>(plate, "concealer", SpaCategory.Concealer, tip: Vector2.Zero);

    [Template("spa_plate/perfume")]
    static void Perfume(SceneObject plate) =>
        SpaDragButton.Add<SpaCloudButton>(plate, "perfume", SpaCategory.Perfume, tip: new(50, 50));
}
