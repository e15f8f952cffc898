using SnowTown.Kit;
using SnowTown.Kit.Lists;
using SnowTown.Look;
using SnowTown.Shell.Records;

namespace SnowTown.DressUp;

/// <summary>One kind of clothes beside the wheel.</summary>
public sealed class LumoDressupCategoryButton : LumoScrollDragButton
{
    const string Template = "prefabs/Dressup_Category";
    const float Large = 80, Small = 66, IconShare = 0.74f;

    bool m_IsSelect;

    [Inject] public LumoDressupCategoryBtnClickSignal dressupCategoryBtnClick { get; set; } = null!;
    [Inject] public LumoDressupData DressupData { get; set; } = null!;
    [Inject] public GameGlobalData globalData { get; set; } = null!;

    public LumoDressupCategoryData m_DressupCategoryData { get; private set; } = null!;
    public Picture m_CategoryIcon { get; private set; } = null!;
    public Picture m_CategoryBG { get; private set; } = null!;

    /// <summary>What is chosen can't be chosen again.</summary>
    public override bool IsTouchEnabled => !m_IsSelect && base.IsTouchEnabled;

    [Template(Template)]
    static void Look(SceneObject root)
    {
        root.Sized(Large, Large);
        var dish = Ui.Picture(root, "Dish", null, Small, Small, takesTouches: true);
        var icon = Ui.Picture(root, "Icon", null, Small, Small);
        root.Add<LumoDressupCategoryButton>(button =>
            (button.m_CategoryBG, button.m_CategoryIcon, button.m_EnableMove) = (dish, icon, false));
    }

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
        ChangeStatus();
    }

    public void ChangeStatus()
    {
        var (data, size) = (m_DressupCategoryData, m_IsSelect ? Large : Small);
        m_CategoryIcon.Sprite = Resources.Get<Sprite>(m_IsSelect ? data.m_IconSelectedPath : data.m_IconNormalPath);
        m_CategoryBG.Sprite = Resources.Get<Sprite>(m_IsSelect ? data.m_BGSelectPath : data.m_BGNormalPath);
        m_CategoryBG.Sized(size, size);
        m_CategoryIcon.Sized(size * IconShare, size * IconShare);
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        dressupCategoryBtnClick.Add(OnDressupCategoryBtnClick);
    }

    protected override void RemoveListeners()
    {
        dressupCategoryBtnClick.Remove(OnDressupCategoryBtnClick);
        base.RemoveListeners();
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

    void OnDressupCategoryBtnClick(LumoDressupCategoryButton clicked)
    {
        m_IsSelect = clicked.m_DressupCategoryData == m_DressupCategoryData;
        ChangeStatus();
    }
}
