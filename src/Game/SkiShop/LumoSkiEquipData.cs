using SnowTown.Characters.Motion;
using SnowTown.Kit;
using SnowTown.Styling;

namespace SnowTown.SkiShop;

/// <summary>A kind of equipment.</summary>
public sealed record LumoSkiEquipCategoryData(string CategoryID, string Icon, QWAnimationData m_Animation)
    : StylingCategory(CategoryID, Icon, m_Animation)
{
    public string m_ItemPrefabsPath => GameSkiEquipItemButton.Template;
}

/// <summary>
/// In the order of the bar. For skis she plays the clip that is named after the poles, and the other way round.
/// </summary>
public sealed class LumoSkiEquipData : WardrobeData<LumoSkiEquipCategoryData>
{
    public readonly QWAnimationData CA_Ski_Standby = new("skiing_du_standby", "", WrapMode.Loop);
    public readonly QWAnimationData CA_Ski_ski = new("skiing_du_ski", "voice/player@du_bottom", WrapMode.Once);
    public readonly QWAnimationData CA_Ski_skipoles = new("skiing_du_skipoles", "voice/player@du_bottom", WrapMode.Once);
    public readonly QWAnimationData CA_Ski_glove = new("skiing_du_glove", "voice/player@du_top", WrapMode.Once);
    public readonly QWAnimationData CA_Ski_head = new("skiing_du_head", "", WrapMode.Once);

    public LumoSkiEquipData() : base(LumoSceneID.SkiEquipment) => m_CategoryList =
    [
        new("skis", "ico_skis", CA_Ski_skipoles),
        new("skipoles", "ico_ski_poles", CA_Ski_ski),
        new("goggles", "ico_goggles", CA_Ski_head),
        new("gloves", "ico_gloves", CA_Ski_glove),
        new("helmet", "ico_helmet", CA_Ski_head),
    ];
}

/// <summary>Between two gestures she weighs the skis in her hand.</summary>
public sealed class SkiEquipAnimationData(LumoSkiEquipData data) : ISceneAnimationData
{
    public QWAnimationData GetNextAnimData() => data.CA_Ski_Standby;
}
