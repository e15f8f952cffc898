using SnowTown.Kit.Lists;

namespace SnowTown.CoverShoot.Editor;

/// <summary>What a photo can be decorated with.</summary>
public enum CoverEditCategory
{
    BG = 0,
    Sticker = 1,
    Dec = 2,
    Cover = 3,
}

public static class CoverCategoryExtensions
{
    /// <param name="Template">Of the items in the list.</param>
    /// <param name="IsNative">They keep the size of their picture.</param>
    /// <param name="Prefix">Of the pictures' names.</param>
    readonly record struct Row(int Count, GridInfo Grid, string Template, bool IsNative, string Prefix);

    const string Plain = "normale_clickbutton";

    static readonly GridInfo Sheets = new(new(-4, 0, 40, 40), new(200, 220), new(0, 10));

    static readonly Row[] Rows =
    [
        new(6, new(new(40, 0, 50, 50), new(122, 86), new(0, 60)), Plain, false, ""),
        new(15, new(new(34, 0, 30, 30), new(134, 120), new(0, 50)), "sticker_button", true, "Sticker"),
        new(6, Sheets, Plain, false, "style"),
        new(6, Sheets, Plain, false, "cover"),
        new(0, new(new(0, 0, 25, 25), new(200, 60), new(0, 40)), "", false, ""),
    ];

    static Row Of(CoverEditCategory category) => Rows[Enum.IsDefined(category) ? (int)category : ^1];

    public static int GetCounts(this CoverEditCategory category) => Of(category).Count;
    public static GridInfo GetGridInfo(this CoverEditCategory category) => Of(category).Grid;
    public static string GetItemPrefabsName(this CoverEditCategory category) => Of(category).Template;
    public static bool needNativeSize(this CoverEditCategory category) => Of(category).IsNative;

    /// <summary>Items are counted from 1.</summary>
    public static string GetItemSpritePath(this CoverEditCategory category, int index) => $"icon/{Of(category).Prefix}_{index}";

    /// <summary>What is laid over the photo.</summary>
    public static string GetItemPicPath(this CoverEditCategory category, int index) =>
        $"Pic/{(category == CoverEditCategory.Sticker ? "" : Of(category).Prefix)}_{index}";
}
