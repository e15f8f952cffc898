/*
 * Makes the button for one category of ski equipment and, when tapped, sends itself through the
 * click signal.
 */
using SnowTown.Styling;

namespace SnowTown.SkiShop;

/// <summary>One kind of equipment beside the wheel.</summary>
public sealed class GameSkiEquipCategoryButton : WardrobeCategoryButton<LumoSkiEquipCategoryData>
{
    const string Template = "prefabs/SkiEquip_Category";

    [Inject] public LumoSkiEquipCategoryBtnClickSignal skiequipCategoryBtnClick { get; set; } = null!;

    protected override bool IsForStyle => m_DressupCategoryData.CategoryID is "skipoles" or "goggles";

    [Template(Template)]
    static void Look(SceneObject root) => Look<GameSkiEquipCategoryButton>(root);

    public static GameSkiEquipCategoryButton Create(LumoSkiEquipCategoryData data, Transform parent) =>
        Create<GameSkiEquipCategoryButton>(Template, data, parent);

    /// <summary>
    /// The whole button is sent, because the scene manager reads the category's id from its data.
    /// </summary>
    protected override void Tell() => skiequipCategoryBtnClick.Dispatch(this);
}
