namespace SnowTown.Characters.Looks;

public enum LumoMakeupCategory
{
    None = 0,
    Eyebrow = 1,
    Eyecolor = 2,
    Eyelash = 3,
    Eyeline = 4,
    Eyeshadow = 5,
    Lipgloss = 6,
    Lipstick = 7,
    Cheek = 8,
    Painting = 9,
    ForeheadPainting = 10,
    Grease = 11,
}

/// <summary>The pictures of a face, one above the other.</summary>
public enum LumoMakeupPaintLayer
{
    Head = 0,
    Head_Layer1 = 1,
    Head_Layer2 = 2,
    Head_Layer3 = 3,
    EyeLash = 4,
    EyeBrow = 5,
    Eye = 6,
    EyeLine = 7,
}

public enum LumoMakeupPaintType
{
    ChangeTexture = 0,
    PaintTexture = 1,
}

public class LumoMakeupCategoryPaintData(LumoMakeupPaintType type)
{
    public LumoMakeupPaintType paintType = type;
}

/// <summary>The whole picture is swapped.</summary>
public sealed class LumoMakeupCategoryPaintData_ChangeTexture() : LumoMakeupCategoryPaintData(LumoMakeupPaintType.ChangeTexture);

/// <summary>It is painted on with a brush.</summary>
public sealed class LumoMakeupCategoryPaintData_PaintTexture() : LumoMakeupCategoryPaintData(LumoMakeupPaintType.PaintTexture)
{
    /// <summary>Where paint stays; empty: everywhere.</summary>
    public string paintMaskPath = "";
    public string paintBrushPath = "";

    /// <summary>In pixels of the face.</summary>
    public Vector2 BrushSize;

    /// <summary>Among those that share a picture, the higher one covers the lower.</summary>
    public int paintLayerId;
    public bool paintBlendColor;

    /// <summary>She faces the viewer meanwhile.</summary>
    public bool faceToCameraWhenPaint;
}

public sealed class LumoMakeupCategoryData
{
    public LumoMakeupCategory Category;
    public string m_IconNormalPath = "";
    public string m_IconSelectedPath = "";
    public string m_ItemPrefabsPath = "";
    public LumoMakeupCategoryPaintData PaintData = null!;
    public LumoMakeupPaintLayer PaintLayer;
}

public sealed class LumoMakeupItemData
{
    /// <summary>From 0, within its category.</summary>
    public int m_Index;
    public LumoMakeupCategory Category;
    public string[] m_IconPaths = [];
    public string m_TexturePath = "";

    public string Id => $"{Category}_{m_Index}";
}

/// <summary>All make-up of the game.</summary>
public interface ILumoMakeupData
{
    List<LumoMakeupCategoryData> GetCategoryList();

    /// <summary>Null for a category that isn't offered, as in <see cref="GetItemList"/>.</summary>
    LumoMakeupCategoryData? GetCategoryData(LumoMakeupCategory category);
    List<LumoMakeupItemData>? GetItemList(LumoMakeupCategory category);

    /// <summary>The texture of the face's material; empty: the main one.</summary>
    string GetMaterialProperty(LumoMakeupPaintLayer layer);
}
