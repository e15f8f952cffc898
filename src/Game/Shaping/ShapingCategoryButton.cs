/*
 * Makes a button for one category of her looks and tells the scene when it is tapped. Create loads
 * the template that Look has described, gives the button its data and shows or hides the star;
 * OnClick then sends the button itself through the signal, so that listeners can read the category
 * from m_CategoryData.
 */
using SnowTown.Characters.Looks;
using SnowTown.Kit;
using SnowTown.Look;
using SnowTown.Styling;

namespace SnowTown.Shaping;

/// <summary>One part of her beside the wheel.</summary>
public sealed class ShapingCategoryButton : StylingCategoryButton
{
    const string DefaultShapingCategoryPath = "Prefabs/Shaping_Category", Star = "Star";

    [Inject] public ShapingCategoryClickSignal categoryClickSignal { get; set; } = null!;

    public ShapingCategoryData m_CategoryData { get; private set; } = null!;

    /// <summary>
    /// Reads m_CategoryData, which is null until Create has set it after loading: nothing may ask
    /// for the icons before.
    /// </summary>
    protected override (string Normal, string Selected) Icons =>
        (m_CategoryData.m_IconNormalPath, m_CategoryData.m_IconSelectedPath);

    /// <summary>What is new there earns coins.</summary>
    public static bool EarnsCoins(ShapingCategory category) => category is ShapingCategory.Eyebrow or ShapingCategory.Eyecolor;

    [Template(DefaultShapingCategoryPath)]
    static void Look(SceneObject root)
    {
        Look<ShapingCategoryButton>(root);
        Ui.Icon(root, Star, "star", 32).At(27, 24);
    }

    public static ShapingCategoryButton Create(ShapingCategoryData data, Transform parent)
    {
        var button = LumoLoad.Instantiate<ShapingCategoryButton>(DefaultShapingCategoryPath, parent)!;
        (button.m_CategoryData, button.Object.Name) = (data, $"{data.Category}");
        // The template has a star on it whatever the category, so it is switched here. Find goes
        // by the name Star that Look gave it.
        button.Transform.Find(Star)!.Object.ActiveSelf = EarnsCoins(data.Category);
        return button;
    }

    protected override void OnClick()
    {
        base.OnClick();
        categoryClickSignal.Dispatch(this);
    }
}
