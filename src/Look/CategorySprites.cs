namespace SnowTown.Look;

/// <summary>Pictures that design data names by path: categories, plain and chosen (<c>..._xz</c>), and their buttons.</summary>
static class CategorySprites
{
    static readonly Dictionary<string, string> Icons = new()
    {
        ["ico_top"] = "top",
        ["ico_bottom"] = "bottom",
        ["ico_shoes"] = "shoe",
        ["ico_hat"] = "hat",
        ["ico_scarfs_ear"] = "earmuffs",
        ["ico_skis"] = "skis",
        ["ico_ski_poles"] = "poles",
        ["ico_goggles"] = "goggles",
        ["ico_gloves"] = "gloves",
        ["ico_helmet"] = "helmet",
    };

    public static void Register()
    {
        foreach (var folder in new[] { "Sprite/Category", "Category" })
            Resources.AddFamily(folder, Find);
        foreach (var (name, icon) in new[] { ("ranking_1st", "first"), ("ranking_2nd", "second"), ("ranking_3rd", "third") })
            Resources.Add(name, () => Sprites.Icon(icon));
    }

    static Sprite? Find(string name)
    {
        name = name.ToLowerInvariant();
        if (name is "btn_item_normal" or "btn_item_focus")
            return Sprites.Dish(Palette.Pink, chosen: name == "btn_item_focus");
        var isChosen = name.EndsWith("_xz");
        return Icons.TryGetValue(isChosen ? name[..^3] : name, out var icon) ? Sprites.Icon(icon, shadow: isChosen) : null;
    }
}
