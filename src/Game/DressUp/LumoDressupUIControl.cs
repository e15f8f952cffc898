using SnowTown.Characters.Wardrobe;
using SnowTown.Styling;

namespace SnowTown.DressUp;

/// <summary>The kinds of clothes, and on the wheel those of the chosen kind.</summary>
public sealed class LumoDressupUIControl : WardrobeList<LumoDressupCategoryButton, LumoDressupCategoryData>
{
    [Inject] public LumoDressupCategoryBtnClickSignal dressupCategoryBtnClickSignal { get; set; } = null!;
    [Inject] public GameDressupCategoryBtnLoadFinishSignal dressupCategoryBtnLoadFinishSignal { get; set; } = null!;

    protected override Signal<LumoDressupCategoryButton> KindClicked => dressupCategoryBtnClickSignal;
    protected override Signal<LumoDressupCategoryData> Shown => dressupCategoryBtnLoadFinishSignal;

    public static string[] GetCategoryList() => ["top", "bottom", "shoes", "hat", "accessories"];

    /// <summary>
    /// Piece by piece to clothes for the snow: something warm of this kind, and then another kind. A coat or a dress would be
    /// lost again with the next trousers.
    /// </summary>
    /// <param name="isNew">It was put on in this visit.</param>
    public SceneObject? WayToWarmClothes(Func<string, bool> isNew)
    {
        if (Wheel.Items.Any(item => item.Get<LumoDressupItemButton>() is { IsMarked: true, IsWarm: true } worn
            && isNew(worn.Object.Name)))
            return NextKind;
        return Untried.FirstOrDefault(IsOffered) ?? SomethingNew;
    }

    protected override bool IsOffered(SceneObject item) => item.Get<LumoDressupItemButton>()!.IsWarm;

    protected override IEnumerable<LumoDressupCategoryButton> MakeKinds(Transform bar) =>
        GetCategoryList().Select(id => LumoDressupCategoryButton.Create(id, bar));

    protected override StylingItemButton MakeItem(LumoDressupCategoryData kind, LumoRoleDressItemHolder item, Transform wheel) =>
        LumoDressupItemButton.Create(kind.m_ItemPrefabsPath, item, wheel);
}
