/*
 * Makes the button for one kind of clothes and reports it. Create joins the template with the
 * kind's data from LumoDressupData, and Tell sends the button itself as the signal, so that
 * listeners read the kind from it.
 */
using SnowTown.Kernel.Contexts;
using SnowTown.Styling;

namespace SnowTown.DressUp;

/// <summary>One kind of clothes beside the wheel.</summary>
public sealed class LumoDressupCategoryButton : WardrobeCategoryButton<LumoDressupCategoryData>
{
    const string Template = "prefabs/Dressup_Category";

    [Inject] public LumoDressupCategoryBtnClickSignal dressupCategoryBtnClick { get; set; } = null!;

    protected override bool IsForStyle => m_DressupCategoryData.CategoryID is "bottom" or "shoes";

    [Template(Template)]
    static void Look(SceneObject root) => Look<LumoDressupCategoryButton>(root);

    /// <summary>
    /// The id must be one that LumoDressupData lists, since the result is used without a null
    /// check.
    /// </summary>
    public static LumoDressupCategoryButton Create(string categoryID, Transform parent) =>
        Create<LumoDressupCategoryButton>(Template, LumoRoot.GetInstance<LumoDressupData>()!.GetCategoryData(categoryID)!,
            parent);

    protected override void Tell() => dressupCategoryBtnClick.Dispatch(this);
}
