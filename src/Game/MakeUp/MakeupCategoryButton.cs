/*
 * Create makes a button from the template and gives it its category; a click then sets a global
 * flag for some categories and dispatches the button itself, so that listeners can read
 * CategoryData from it.
 */
using SnowTown.Characters.Looks;
using SnowTown.Kit;
using SnowTown.Records;
using SnowTown.Styling;

namespace SnowTown.MakeUp;

/// <summary>One kind of make-up beside the wheel.</summary>
public sealed class MakeupCategoryButton : StylingCategoryButton
{
    const string DefaultMakeupCatagoryPrefabsPath = "Prefabs/Makeup_Category";

    [Inject] public MakeupCategoryClickSignal makeupCategoryBtnClick { get; set; } = null!;
    [Inject] public GameGlobalData globalData { get; set; } = null!;

    public LumoMakeupCategoryData CategoryData { get; private set; } = null!;

    /// <summary>
    /// Needs CategoryData, which Create assigns only after instantiating; reading the icons earlier
    /// would hit null.
    /// </summary>
    protected override (string Normal, string Selected) Icons => (CategoryData.m_IconNormalPath, CategoryData.m_IconSelectedPath);

    [Template(DefaultMakeupCatagoryPrefabsPath)]
    static void Look(SceneObject root) => Look<MakeupCategoryButton>(root);

    public static MakeupCategoryButton Create(LumoMakeupCategoryData category, Transform parent)
    {
        var button = LumoLoad.Instantiate<MakeupCategoryButton>(DefaultMakeupCatagoryPrefabsPath, parent)!;
        button.CategoryData = category;
        button.Object.Name = $"{category.Category}";
        return button;
    }

    protected override void OnClick()
    {
        base.OnClick();
        // Runs before the dispatch, so listeners already find the flag set.
        onWork();
        makeupCategoryBtnClick.Dispatch(this);
    }

    /// <summary>Who looks at these cares for style: it counts in the next run.</summary>
    void onWork()
    {
        // The flag is only ever raised here: Lipstick, Eyeshadow and Eyeline leave it as it was.
        if (CategoryData.Category is LumoMakeupCategory.Lipgloss or LumoMakeupCategory.Eyelash or LumoMakeupCategory.Cheek
            or LumoMakeupCategory.Painting)
            globalData.TriggerRvBouns = true;
    }
}
