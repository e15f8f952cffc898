using SnowTown.Kit;
using SnowTown.Styling;

namespace SnowTown.Shaping;

/// <summary>One part of her beside the wheel.</summary>
public sealed class ShapingCategoryButton : StylingCategoryButton
{
    const string DefaultShapingCategoryPath = "Prefabs/Shaping_Category";

    [Inject] public ShapingCategoryClickSignal categoryClickSignal { get; set; } = null!;

    public ShapingCategoryData m_CategoryData { get; private set; } = null!;

    protected override (string Normal, string Selected) Icons => (m_CategoryData.m_IconNormalPath, m_CategoryData.m_IconSelectedPath);

    [Template(DefaultShapingCategoryPath)]
    static void Look(SceneObject root) => Look<ShapingCategoryButton>(root);

    public static ShapingCategoryButton Create(ShapingCategoryData data, Transform parent)
    {
        var button = LumoLoad.Instantiate<ShapingCategoryButton>(DefaultShapingCategoryPath, parent)!;
        (button.m_CategoryData, button.Object.Name) = (data, $"{data.Category}");
        return button;
    }

    protected override void OnClick()
    {
        base.OnClick();
        categoryClickSignal.Dispatch(this);
    }
}
