/*
 * Holds the fixed tables from which the bar and the wheel are filled: the categories with their
 * icons and item templates, the shapes and skins, and the make-up items. The tables are built once
 * with the object and handed out as they are, not copied, so a caller that changes a list changes
 * it for the others too. A category has its items either in the shaping table or in the make-up
 * table; GetItemList answers null for the second kind, and callers then turn to GetMakeupItemList.
 */
using SnowTown.Characters.Faces;
using SnowTown.Characters.Looks;
using SnowTown.Kit.Lists;

namespace SnowTown.Shaping;

/// <summary>One part of her that can be changed.</summary>
public sealed record ShapingCategoryData(ShapingCategory Category, string Icon, string m_ItemPrefabsPath)
{
    public string m_IconNormalPath => $"Sprite/Category/{Icon}";
    public string m_IconSelectedPath => $"Sprite/Category/{Icon}_xz";
}

/// <summary>What there is to choose from.</summary>
public sealed class ShapingData
{
    /// <summary>
    /// Used to turn the order of the eyes round. It has to equal RoleAppearance.CountOf for eyes:
    /// with a larger count the last places would get indexes below zero.
    /// </summary>
    const int Shapes = 6;

    readonly List<ShapingCategoryData> m_ShapingCategoryList =
    [
        new(ShapingCategory.Eyebrow, "icon_eyebrows", "prefabs/Makeup_Item_Eyebrow"),
        new(ShapingCategory.Eyecolor, "icon_coloreye", "prefabs/Makeup_Item_EyeColor"),
        new(ShapingCategory.Eye, "icon_eye", ShapingItemButton.Template),
        new(ShapingCategory.Face, "icon_faceshapes", ShapingItemButton.Template),
        new(ShapingCategory.Mouth, "icon_mouth", ShapingItemButton.Template),
        new(ShapingCategory.Nose, "icon_nose", ShapingItemButton.Template),
        new(ShapingCategory.Skin, "icon_skin", ShapingItemButton.Template),
    ];

    /// <summary>
    /// Place is where an item lies in its list, index is which shape it sets. For eyes they run
    /// against each other: place 0 has index 5, place 5 has index 0. For the others they are the
    /// same.
    /// </summary>
    readonly Dictionary<ShapingCategory, List<ShapingItemData>> m_ShapingItemDatas = new()
    {
        [ShapingCategory.Eye] = Items(ShapingCategory.Eye, place => Shapes - 1 - place),
        [ShapingCategory.Face] = Items(ShapingCategory.Face),
        [ShapingCategory.Mouth] = Items(ShapingCategory.Mouth),
        [ShapingCategory.Nose] = Items(ShapingCategory.Nose),
        [ShapingCategory.Skin] = Items(ShapingCategory.Skin),
    };

    readonly Dictionary<LumoMakeupCategory, List<LumoMakeupItemData>> m_MakeupItemDatas = new()
    {
        [LumoMakeupCategory.Eyebrow] = Items(LumoMakeupCategory.Eyebrow, "eyebrow/eyebrow_{0:D2}", "eyebrow/eyebrow_{0:D3}"),
        [LumoMakeupCategory.Eyecolor] = Items(LumoMakeupCategory.Eyecolor, "eyecolor/coloreye_{0:D3}", "eye/eye_{0:D3}"),
    };

    /// <summary>
    /// The icon is numbered by place and from 1, not by index: the first eye has index 5 but the
    /// picture Eye_001.
    /// </summary>
    static List<ShapingItemData> Items(ShapingCategory category, Func<int, int>? indexAt = null) =>
        [.. Enumerable.Range(0, RoleAppearance.CountOf(category)).Select(place => new ShapingItemData
        {
            Category = category,
            m_Index = indexAt?.Invoke(place) ?? place,
            m_IconPaths = [$"Sprite/{category}/{category}_{place + 1:D3}"],
        })];

    /// <summary>
    /// Both patterns get the index plus one, so brow 0 has the icon eyebrow_01 and the texture
    /// eyebrow_001. The number of digits may differ between the two.
    /// </summary>
    static List<LumoMakeupItemData> Items(LumoMakeupCategory category, string icon, string texture) =>
        [.. Enumerable.Range(0, 12).Select(index => new LumoMakeupItemData
        {
            Category = category,
            m_Index = index,
            m_IconPaths = ["Sprite/" + string.Format(icon, index + 1)],
            m_TexturePath = "texture/" + string.Format(texture, index + 1),
        })];

    /// <summary>In the order of the bar.</summary>
    public List<ShapingCategoryData> GetCategoryList() => m_ShapingCategoryList;
    public ShapingCategoryData? GetCategoryData(ShapingCategory category) =>
        m_ShapingCategoryList.Find(data => data.Category == category);

    /// <summary>Null for brows and eye colours: these are make-up.</summary>
    public List<ShapingItemData>? GetItemList(ShapingCategory category) => m_ShapingItemDatas.GetValueOrDefault(category);

    /// <summary>
    /// Whatever isn't the brow gets the eye colours, even a shape, so ask GetItemList first and
    /// come here when it gives null.
    /// </summary>
    public List<LumoMakeupItemData> GetMakeupItemList(ShapingCategory category) =>
        m_MakeupItemDatas[category == ShapingCategory.Eyebrow ? LumoMakeupCategory.Eyebrow : LumoMakeupCategory.Eyecolor];

    /// <summary>The same for all.</summary>
    public static GridInfo GetGridInfo(ShapingCategory category) => new(new(0, 0, 25, 25), new(210, 180), default);
}
