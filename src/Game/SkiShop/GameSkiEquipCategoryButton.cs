using SnowTown.Kit;
using SnowTown.Shell.Records;
using SnowTown.Styling;

namespace SnowTown.SkiShop;

/// <summary>One kind of equipment beside the wheel.</summary>
public sealed class GameSkiEquipCategoryButton : StylingCategoryButton
{
    const string Template = "prefabs/SkiEquip_Category";

    [Inject] public LumoSkiEquipCategoryBtnClickSignal skiequipCategoryBtnClick { get; set; } = null!;
    [Inject] public GameGlobalData globalData { get; set; } = null!;

    public LumoSkiEquipCategoryData m_CategoryData { get; private set; } = null!;

    protected override (string Normal, string Selected) Icons => (m_CategoryData.m_IconNormalPath, m_CategoryData.m_IconSelectedPath);

    [Template(Template)]
    static void Look(SceneObject root) => Look<GameSkiEquipCategoryButton>(root);

    public static GameSkiEquipCategoryButton Create(LumoSkiEquipCategoryData data, Transform parent)
    {
        var button = LumoLoad.Instantiate<GameSkiEquipCategoryButton>(Template, parent)!;
        (button.m_CategoryData, button.Object.Name) = (data, data.CategoryID);
        return button;
    }

    protected override void OnClick()
    {
        base.OnClick();
        onWork();
        skiequipCategoryBtnClick.Dispatch(this);
    }

    /// <summary>Who looks at these two cares for style: it counts in the next run.</summary>
    void onWork()
    {
        if (m_CategoryData.CategoryID is "skipoles" or "goggles")
            globalData.TriggerRvBouns = true;
    }
}
