using SnowTown.Characters.Looks;
using SnowTown.Characters.Roles;
using SnowTown.Look;
using SnowTown.Records;
using SnowTown.Styling;

namespace SnowTown.MakeUp;

/// <summary>The kinds of make-up, and on the wheel all pieces of the chosen kind; last comes what wipes it off.</summary>
public sealed class GameMakeupUIControl : StylingList<MakeupCategoryButton>
{
    Routine? _photos;

    [Inject] public ILumoMakeupData MakeupData { get; set; } = null!;
    [Inject] public LumoRoleControl roleControl { get; set; } = null!;
    [Inject] public MakeupCategoryClickSignal categoryClickSignal { get; set; } = null!;

    public MakeupNewControl m_MakeupControl { get; set; } = null!;

    /// <summary>Tools in sight that haven't been on her face.</summary>
    public IEnumerable<SceneObject> New => Wheel.InSight.Where(item => item.Get<MakeupItemButton>() is { WasTried: false });

    /// <summary>When she knows all that she sees.</summary>
    public SceneObject? AnotherKind => New.Any() ? null : NextKind;

    protected override Signal<MakeupCategoryButton> KindClicked => categoryClickSignal;

    public void InitCategory() => FillBar();

    /// <summary>The paintings are last in the bar and best of all: after each thing that was paid for they hop.</summary>
    public void InviteToPaintings() => m_CategoryScroll.GridGroup.Transform.Children[^1].Object.Bump();

    protected override IEnumerable<MakeupCategoryButton> MakeKinds(Transform bar) =>
        MakeupData.GetCategoryList()
            .Where(category => category.PaintData.paintType == LumoMakeupPaintType.PaintTexture)
            .Select(category => MakeupCategoryButton.Create(category, bar));

    protected override bool IsUnknown(SceneObject item) =>
        item.Get<MakeupItemButton>() is { } tool && !GameCenterData.Instance.HasPainted(tool.MakeupItemData.Id);

    protected override IEnumerable<SceneObject> MakeItems(MakeupCategoryButton kind, Transform wheel)
    {
        var category = kind.CategoryData;
        m_MakeupControl.SetCategoryData(category);
        foreach (var item in MakeupData.GetItemList(category.Category)!)
            yield return MakeupItemButton.Create(category.m_ItemPrefabsPath, item, wheel).Object;
        _photos?.Stop();
        _photos = Run(Object.Get<MakeupPhotos>()!.Show(roleControl.CurRole!,
            [.. wheel.Object.GetAll<MakeupItemButton>(Search.Below)]));
        yield return MakeupClearButton.CreateClearButton(category.Category, wheel).Object;
    }
}
