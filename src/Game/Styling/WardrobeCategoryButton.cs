using SnowTown.Kit;
using SnowTown.Records;

namespace SnowTown.Styling;

/// <summary>One kind of things to wear, beside the wheel.</summary>
public abstract class WardrobeCategoryButton<TCategory> : StylingCategoryButton where TCategory : StylingCategory
{
    [Inject] public GameGlobalData globalData { get; set; } = null!;

    public TCategory m_DressupCategoryData { get; private set; } = null!;

    /// <summary>Who looks at this kind cares for style: it counts in the next run.</summary>
    protected abstract bool IsForStyle { get; }

    protected override (string Normal, string Selected) Icons =>
        (m_DressupCategoryData.m_IconNormalPath, m_DressupCategoryData.m_IconSelectedPath);

    /// <summary>Dispatches the scene's signal.</summary>
    protected abstract void Tell();

    protected static T Create<T>(string template, TCategory data, Transform parent) where T : WardrobeCategoryButton<TCategory>
    {
        var button = LumoLoad.Instantiate<T>(template, parent)!;
        (button.m_DressupCategoryData, button.Object.Name) = (data, data.CategoryID);
        return button;
    }

    protected override void OnClick()
    {
        base.OnClick();
        onWork();
        Tell();
    }

    void onWork()
    {
        if (IsForStyle)
            globalData.TriggerRvBouns = true;
    }
}
