/*
 * Answers picture names from design data with pictures that the game draws or already has.
 * Register hands Find to Resources for two folders and adds three ranking names singly. Find
 * reduces a name to its plain form, looks it up in Icons and asks Resources again for the picture
 * found there.
 */
namespace SnowTown.Look;

/// <summary>Pictures that design data names by path: categories, plain and chosen (<c>..._xz</c>), and their buttons.</summary>
static class CategorySprites
{
    /// <summary>
    /// Keys are lower case and without ending, as Find looks them up. A value with a slash is a
    /// whole resource path; one without belongs under "icon/".
    /// </summary>
    static readonly Dictionary<string, string> Icons = new()
    {
        ["ico_top"] = "top_004_001",
        ["ico_bottom"] = "bottom_002_001",
        ["ico_shoes"] = "shoes_003_001",
        ["ico_hat"] = "hat_001_001",
        ["ico_scarfs_ear"] = "earmuffs_002_001",
        ["ico_skis"] = "skis_003_003",
        ["ico_ski_poles"] = "ski_poles_002_001",
        ["ico_goggles"] = "goggles_003_001",
        ["ico_gloves"] = "gloves_007_001",
        ["ico_helmet"] = "helmet_005_001",
        ["makeup_icon_eyeshadow"] = "Sprite/look/eyeshadow",
        ["makeup_icon_eyeliner"] = "Sprite/look/eyeline",
        ["makeup_icon_eyelash"] = "Sprite/look/eyelash",
        ["makeup_icon_lipstick"] = "Sprite/look/lipstick",
        ["makeup_icon_lip_gloss"] = "Sprite/look/lipgloss",
        ["makeup_icon_cheek"] = "Sprite/look/cheek",
        ["makeup_icon_painting"] = "Sprite/look/painting",
        ["icon_eyebrows"] = "Sprite/eyebrow/eyebrow_01",
        ["icon_coloreye"] = "Sprite/eyecolor/coloreye_002",
        ["icon_eye"] = "Sprite/eye/eye_001",
        ["icon_faceshapes"] = "Sprite/face/face_001",
        ["icon_mouth"] = "Sprite/mouth/mouth_002",
        ["icon_nose"] = "Sprite/nose/nose_003",
        ["icon_skin"] = "Sprite/skin/skin_005",
    };

    public static void Register()
    {
        foreach (var folder in new[] { "Sprite/Category", "Category" })
            Resources.AddFamily(folder, Find);
        // Each pass has its own icon variable, so each function keeps its own picture.
        foreach (var (name, icon) in new[] { ("ranking_1st", "first"), ("ranking_2nd", "second"), ("ranking_3rd", "third") })
            Resources.Add(name, () => Sprites.Icon(icon));
    }

    static Sprite? Find(string name)
    {
        name = name.ToLowerInvariant();
        if (name is "btn_item_normal" or "btn_item_focus")
            return Sprites.Dish(Palette.Pink, chosen: name == "btn_item_focus");
        // Only the last part goes: "ico_ski_poles_xz" becomes "ico_ski_poles" and leads to
        // "icon/ski_poles_002_001". Chosen and plain names thus share one picture.
        if (name.EndsWith("_xz") || name.EndsWith("_scl"))   // chosen
            name = name[..name.LastIndexOf('_')];
        // An unknown name gives null.
        return Icons.TryGetValue(name, out var icon) ? Resources.Get<Sprite>(icon.Contains('/') ? icon : "icon/" + icon) : null;
    }
}
