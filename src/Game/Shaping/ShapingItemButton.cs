/*
 * Makes a wheel button for one shape or skin and sends it through a signal when tapped. Create
 * loads the template and InitInfo fills in data, name and icon; ShapingUIControl listens to the
 * signal, changes her and moves the mark with SetSelected.
 */
using SnowTown.Characters.Faces;
using SnowTown.Characters.Looks;
using SnowTown.Kit;
using SnowTown.Styling;

namespace SnowTown.Shaping;

/// <summary>One shape of eyes, face, mouth or nose, or one skin: a picture of her with it.</summary>
public sealed class ShapingItemButton : StylingItemButton
{
    public const string Template = "Prefabs/Shaping_Item";

    [Inject] public ShapingItemClickSignal itemClickSignal { get; set; } = null!;

    public ShapingItemData ShapingItemData { get; private set; } = null!;

    /// <summary>In its list, from 1.</summary>
    int Place => ShapingItemData.Category == ShapingCategory.Eye
        ? RoleAppearance.CountOf(ShapingCategory.Eye) - ShapingItemData.m_Index
        : ShapingItemData.m_Index + 1;

    [Template(Template)]
    static void Look(SceneObject root) => Look<ShapingItemButton>(root);

    public static ShapingItemButton Create(string path, ShapingItemData item, Transform parent)
    {
        var button = LumoLoad.Instantiate<ShapingItemButton>(path, parent)!;
        button.InitInfo(item);
        return button;
    }

    void InitInfo(ShapingItemData item)
    {
        // Set before the name, since Place reads it. Of six eyes index 5 has place 6 - 5 = 1 and
        // is called Eye_001; a nose with index 5 is Nose_006.
        ShapingItemData = item;
        Object.Name = $"{item.Category}_{Place:D3}";
        // The first path is the icon, so the list may not be empty.
        m_Icon.Sprite = Resources.Get<Sprite>(item.m_IconPaths[0]);
    }

    public void SetSelected(bool isSelected) => IsMarked = isSelected;

    protected override void OnClick()
    {
        base.OnClick();
        itemClickSignal.Dispatch(this);
    }
}
