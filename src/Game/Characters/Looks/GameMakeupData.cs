/*
 * Turns one table of make-up kinds into what the beauty rooms show: a category entry with its
 * button and way of applying, and a list of numbered items with their icon and texture paths. The
 * constructor builds both once per instance, and the getters hand out those same lists, so a
 * caller who alters one alters it for later callers too. Brush sizes and material properties come
 * from switches instead of the table, so a new kind needs a row here and a look at both switches.
 */
using SnowTown.Kit.Lists;

namespace SnowTown.Characters.Looks;

/// <summary>What the beauty rooms offer, in the order of their bar.</summary>
public sealed class GameMakeupData : ILumoMakeupData
{
    const int UsualBrush = 40, MiddleBrush = 60, LargeBrush = 100;   // pixels of the face

    /// <param name="Mask">Where it can be painted; null: it isn't painted but swapped; empty: everywhere.</param>
    /// <param name="Icons">For the item's number, counted from 1, as is the texture.</param>
    sealed record Kind(
        LumoMakeupCategory Category, string Icon, string SelectedIcon, string Item, LumoMakeupPaintLayer Layer, string? Mask,
        int Above, int Count, string[] Icons, string Texture);

    /// <summary>
    /// The order of rows is the order of the bar, and a category may have only one row, as it
    /// becomes a dictionary key. Kinds on the same layer need their Above values to settle what
    /// covers what: on Head_Layer2 the eyeline (1) lies over the eyeshadow (0), on Head_Layer1 the
    /// painting (1) over lipstick and lipgloss (both 0).
    /// </summary>
    static readonly Kind[] Kinds =
    [
        new(LumoMakeupCategory.Eyebrow, "icon_eyebrows", "icon_eyebrows_xz", "Eyebrow", LumoMakeupPaintLayer.EyeBrow, null, 0,
            12, ["eyebrow/facemorph_eyebrow_{0:D3}"], "eyebrow/eyebrow_{0:D3}"),
        new(LumoMakeupCategory.Eyeshadow, "makeup_icon_eyeshadow", "makeup_icon_eyeshadow_scl", "EyeShadow",
            LumoMakeupPaintLayer.Head_Layer2, "Eyeshadow", 0,
            16, ["eyeshadow/eyeshadow_{0:D3}", "eyeshadow/eyeshadow_brush_{0:D3}"], "eyeshadow/eyeshadow_{0:D3}"),
        new(LumoMakeupCategory.Eyeline, "makeup_icon_eyeliner", "makeup_icon_eyeliner_scl", "EyeLine",
            LumoMakeupPaintLayer.Head_Layer2, "Eyeline", 1,
            10, ["eyeline/eyeline_{0:D3}"], "eyeline/eyeline_{0:D3}"),
        new(LumoMakeupCategory.Eyelash, "makeup_icon_eyelash", "makeup_icon_eyelash_scl", "EyeLash", LumoMakeupPaintLayer.EyeLash,
            "Eyelash", 0,
            12, ["eyelash/eyelash_{0:D3}", "eyelash/eyelash_brush_{0:D3}"], "eyelash/eyelash_{0:D3}"),
        new(LumoMakeupCategory.Eyecolor, "icon_coloreye", "icon_coloreye_xz", "EyeColor", LumoMakeupPaintLayer.Eye, null, 0,
            12, ["eyecolor/facemorph_eyecolor_{0:D3}"], "eye/eyecolor_{0:D3}"),
        new(LumoMakeupCategory.Lipstick, "makeup_icon_lipstick", "makeup_icon_lipstick_scl", "Lipstick",
            LumoMakeupPaintLayer.Head_Layer1, "lipstick", 0,
            16, ["lipstick/lipstick_{0:D3}"], "lipstick/lipstick_{0:D3}"),
        new(LumoMakeupCategory.Lipgloss, "makeup_icon_lip_gloss", "makeup_icon_lip_gloss_scl", "Lipgloss",
            LumoMakeupPaintLayer.Head_Layer1, "lipgloss", 0,
            16, ["lipgloss/lipgloss_{0:D3}", "lipgloss/lipgloss_{0:D3}_t"], "lipgloss/lipgloss_{0:D3}"),
        new(LumoMakeupCategory.Cheek, "makeup_icon_cheek", "makeup_icon_cheek_scl", "Cheek", LumoMakeupPaintLayer.Head,
            "cheek", 0,
            10, ["cheek/cheek_{0:D3}", "cheek/cheek_brush_{0:D3}"], "cheek/cheek_{0:D3}"),
        new(LumoMakeupCategory.Painting, "makeup_icon_painting", "makeup_icon_painting_scl", "Painting",
            LumoMakeupPaintLayer.Head_Layer1, "", 1,
            10, ["painting/painting_{0:D3}", "painting/makeup_painting_brush_{0:D3}"], "painting/painting_{0:D3}"),
    ];

    readonly List<LumoMakeupCategoryData> m_CategoryList;
    readonly Dictionary<LumoMakeupCategory, List<LumoMakeupItemData>> m_ItemDatas;

    public GameMakeupData()
    {
        m_CategoryList = [.. Kinds.Select(Describe)];
        // A category that stands twice in the table makes this throw, so the mistake shows as soon
        // as an instance is made.
        m_ItemDatas = Kinds.ToDictionary(kind => kind.Category, Items);
    }

    /// <summary>
    /// Only a null mask means swapping. The empty mask of Painting must still reach the brush
    /// branch, so a test for null or empty would be wrong here. Above and the brush size count for
    /// painted kinds alone.
    /// </summary>
    LumoMakeupCategoryData Describe(Kind kind) => new()
    {
        Category = kind.Category,
        m_IconNormalPath = $"Sprite/Category/{kind.Icon}",
        m_IconSelectedPath = $"Sprite/Category/{kind.SelectedIcon}",
        m_ItemPrefabsPath = $"prefabs/Makeup_Item_{kind.Item}",
        PaintLayer = kind.Layer,
        PaintData = kind.Mask == null
            ? new LumoMakeupCategoryPaintData_ChangeTexture()
            : CreatePaintData_PaintTexture(kind.Mask, GetPaintSize(kind.Category), kind.Above, blendColor: false,
            faceToCamera: true),
    };

    /// <summary>
    /// m_Index starts at 0 but the file names at 1, hence the + 1: the eyebrow with index 11 takes
    /// "texture/eyebrow/eyebrow_012".
    /// </summary>
    static List<LumoMakeupItemData> Items(Kind kind) => [.. Enumerable.Range(0, kind.Count).Select(index => new LumoMakeupItemData
    {
        m_Index = index,
        Category = kind.Category,
        m_IconPaths = Array.ConvertAll(kind.Icons, icon => "Sprite/" + string.Format(icon, index + 1)),
        m_TexturePath = "texture/" + string.Format(kind.Texture, index + 1),
    })];

    /// <summary>
    /// "Eyeline" becomes "mask/Eyeline_mask", with the tag's capitals kept. An empty tag has to
    /// stay an empty path, which means paint everywhere, and must not turn into "mask/_mask".
    /// </summary>
    public static LumoMakeupCategoryPaintData_PaintTexture CreatePaintData_PaintTexture(
        string maskTag, Vector2 brushSize, int paintLayerId, bool blendColor, bool faceToCamera) => new()
        {
            paintMaskPath = maskTag == "" ? "" : $"mask/{maskTag}_mask",
            paintBrushPath = "brush/brush",
            BrushSize = brushSize,
            paintLayerId = paintLayerId,
            paintBlendColor = blendColor,
            faceToCameraWhenPaint = faceToCamera,
        };

    public List<LumoMakeupCategoryData> GetCategoryList() => m_CategoryList;
    public LumoMakeupCategoryData? GetCategoryData(LumoMakeupCategory category) =>
        m_CategoryList.Find(data => data.Category == category);
    public List<LumoMakeupItemData>? GetItemList(LumoMakeupCategory category) => m_ItemDatas.GetValueOrDefault(category);

    /// <summary>
    /// Cheek is painted on Head and so gets the empty name, the main texture; the natural blush
    /// lies apart from it in "_LayerTex1".
    /// </summary>
    public string GetMaterialProperty(LumoMakeupPaintLayer layer) => layer switch
    {
        LumoMakeupPaintLayer.Head_Layer1 => "_LayerTex1",
        LumoMakeupPaintLayer.Head_Layer2 => "_LayerTex2",
        _ => "",
    };

    /// <summary>The lists of all categories are laid out alike: the cells overlap.</summary>
    public static GridInfo GetGridInfo(LumoMakeupCategory category) => new(new(0, 0, -40, 0), new(254, 306), new(0, -81));

    /// <summary>
    /// One number serves for width and height. Among the painted kinds only Cheek falls through to
    /// the usual 40.
    /// </summary>
    public Vector2 GetPaintSize(LumoMakeupCategory category) => new(category switch
    {
        LumoMakeupCategory.Eyeline => LargeBrush,
        LumoMakeupCategory.Eyelash or LumoMakeupCategory.Eyeshadow or LumoMakeupCategory.Lipgloss or LumoMakeupCategory.Lipstick
            or LumoMakeupCategory.Painting => MiddleBrush,
        _ => UsualBrush,
    });
}
