using SnowTown.Kit;

namespace SnowTown.Spa;

/// <summary>The treatments, in the order in which they are offered. The swab is the second tool for the dots.</summary>
public enum SpaCategory
{
    None = 0,
    Cleanser = 1,
    Mask = 2,
    Pimple = 3,
    Nosestrip = 4,
    Steam = 5,
    Pouch = 6,
    Concealer = 7,
    Perfume = 8,
    PimpleSwab = 20,
}

public sealed class SpaCategorySignal : Signal<SpaCategory>;   // another treatment is shown
public sealed class SpaNextSignal : Signal<SpaCategory>;       // a treatment is finished

public static class SpaCategoryExtensions
{
    const int FirstLayer = 300;

    /// <param name="Plant">Its tools on the plate.</param>
    /// <param name="Mask">What it takes from her face; empty: nothing that covers all of it.</param>
    readonly record struct Treatment(string Icon, string Plant, string Mask);

    static readonly Dictionary<SpaCategory, Treatment> Treatments = new()
    {
        [SpaCategory.Cleanser] = new("cleanser", "cleaner", "Spa/cleanser_002"),
        [SpaCategory.Mask] = new("mask", "mask", "Spa/mask_004"),
        [SpaCategory.Pimple] = new("pimple", "pimple", ""),
        [SpaCategory.Nosestrip] = new("nosestrip", "nosestrip", "Spa/noseStrip_001"),
        [SpaCategory.Steam] = new("steam", "steam", "Spa/steam_001"),
        [SpaCategory.Pouch] = new("pouch", "pouch", "Spa/pouch_001"),
        [SpaCategory.Concealer] = new("concealer", "concealer", "Spa/concealer"),
        [SpaCategory.Perfume] = new("perfume", "perfume", ""),
    };

    public static IEnumerable<SpaCategory> All => Treatments.Keys;

    public static string GetSpriteName_Normal(this SpaCategory category) => $"spa_category/spa_icon_{Treatments[category].Icon}";
    public static string GetPlantName(this SpaCategory category) => $"spa_plate/{Treatments[category].Plant}";
    public static string GetMaskName(this SpaCategory category) => Treatments[category].Mask;

    /// <summary>After the last one comes the last one again.</summary>
    public static SpaCategory GetNext(this SpaCategory category) =>
        category < SpaCategory.Perfume ? category + 1 : SpaCategory.Perfume;

    /// <summary>Of the picture on her face.</summary>
    public static int GetPaintLayer(this SpaCategory category) => (int)category + FirstLayer;
}

public sealed class SpaSceneModule : LumoSceneModuleBase
{
    protected override void InitSignals()
    {
        base.InitSignals();
        Bind<SpaNextSignal>();
        Bind<SpaCategorySignal>();
    }
}
