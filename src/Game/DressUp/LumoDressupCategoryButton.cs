using SnowTown.Kit;
using SnowTown.Shell.Records;
using SnowTown.Styling;

namespace SnowTown.DressUp;

/// <summary>One kind of clothes beside the wheel.</summary>
public sealed class LumoDressupCategoryButton : StylingCategoryButton
{
    const string Template = "prefabs/Dressup_Category";

    [Inject] public LumoDressupCategoryBtnClickSignal dressupCategoryBtnClick { get; set; } = null!;
    [Inject] public LumoDressupData DressupData { get; set; } = null!;
    [Inject] public GameGlobalData globalData { get; set; } = null!;

    public LumoDressupCategoryData m_DressupCategoryData { get; private set; } = null!;

    protected override (string Normal, string Selected) Icons => (m_DressupCategoryData.m_IconNormalPath, m_DressupCategoryData.m_IconSelectedPath);

    [Template(Template)]
    static void Look(SceneObject root) => Look<LumoDressupCategoryButton>(root);

    public static LumoDressupCategoryButton Create(string categoryID, Transform parent)
    {
        var button = LumoLoad.Instantiate<LumoDressupCategoryButton>(Template, parent)!;
        button.InitInfo(categoryID);
        return button;
    }

    public void InitInfo(string categoryID)
    {
        m_DressupCategoryData = DressupData.GetCategoryData(categoryID)!;
        Object.Name = categoryID;
    }

    protected override void OnClick()
    {
        base.OnClick();
        onWork();
        dressupCategoryBtnClick.Dispatch(this);
    }

    /// <summary>Who looks at these two cares for style: it counts in the next run.</summary>
    void onWork()
    {
        if (m_DressupCategoryData.CategoryID is "bottom" or "shoes")
            globalData.TriggerRvBouns = true;
    }
}
