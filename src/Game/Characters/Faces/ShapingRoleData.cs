using SnowTown.Characters.Looks;
using SnowTown.Characters.Roles;
using SnowTown.Records;

namespace SnowTown.Characters.Faces;

/// <summary>An item of the lists in which a face is shaped.</summary>
public sealed class ShapingItemData
{
    public ShapingCategory Category;
    public int m_Index;
    public string[] m_IconPaths = [];
    public string m_TexturePath = "";
}

/// <summary>
/// Puts faces on people: the saved one of the player's girl, or those of the girls to choose from. What is changed on the
/// player's girl (isCurrentRole) is saved at once.
/// </summary>
public sealed partial class ShapingRoleData
{
    const int Natural = 1;   // hair dye

    /// <summary>The item of each kind that the player chose last.</summary>
    readonly Dictionary<ShapingCategory, int> m_SavaData = [];

    [Inject] public GameGlobalData gameGlobalData { get; set; } = null!;

    // ---- choices ----

    public void SetData(ShapingCategory category, int index) => m_SavaData[category] = index;
    public void SetData(ShapingItemData item) => SetData(item.Category, item.m_Index);

    public bool ContainsData(ShapingCategory category, int index) =>
        m_SavaData.TryGetValue(category, out var chosen) && chosen == index;
    public bool ContainsData(ShapingItemData? item) => item != null && ContainsData(item.Category, item.m_Index);

    /// <summary>-1: none yet.</summary>
    public int GetTextureIndex(ShapingCategory category) => m_SavaData.GetValueOrDefault(category, -1);

    /// <summary>The player's girl looks like that.</summary>
    public bool GetItemSelect(ShapingItemData item) => gameGlobalData.curRoleInfos is var face && item.Category switch
    {
        ShapingCategory.Eye => face.eyesize == item.m_Index,
        ShapingCategory.Face => face.facesize == item.m_Index,
        ShapingCategory.Mouth => face.mouthsize == item.m_Index,
        ShapingCategory.Nose => face.nosesie == item.m_Index,
        ShapingCategory.Skin => face.skincolor == item.m_Index,
        ShapingCategory.Eyebrow => face.eyebrow == item.m_Index,
        ShapingCategory.Eyecolor => face.eyeball == item.m_Index,
        _ => false,
    };

    // ---- features ----

    public void SetEyeSize(LumoRoleEntity role, int index, bool isCurrentRole) =>
        Shape(role, ShapingCategory.Eye, index, isCurrentRole, face => face.eyesize = index);

    public void SetFaceSize(LumoRoleEntity role, int index, bool isCurrentRole) =>
        Shape(role, ShapingCategory.Face, index, isCurrentRole, face => face.facesize = index);

    public void SetMouthSize(LumoRoleEntity role, int index, bool isCurrentRole) =>
        Shape(role, ShapingCategory.Mouth, index, isCurrentRole, face => face.mouthsize = index);

    public void SetNoseSize(LumoRoleEntity role, int index, bool isCurrentRole) =>
        Shape(role, ShapingCategory.Nose, index, isCurrentRole, face => face.nosesie = index);

    void Shape(LumoRoleEntity role, ShapingCategory category, int index, bool isCurrentRole, Action<GameRoleDB> record)
    {
        const int shapes = 6;
        role.Appearance[category] = index;
        if (!isCurrentRole)
            return;
        if (index is >= 0 and < shapes)
            Save(record);
        SetData(category, index);
    }

    public void SetSkinColor(LumoRoleEntity role, int index, bool isCurrentRole)
    {
        role.Appearance[ShapingCategory.Skin] = index;
        if (!isCurrentRole)
            return;
        Save(face => face.skincolor = index);
        SetData(ShapingCategory.Skin, index);
    }

    /// <summary>One mesh alone, until its owner changes her looks.</summary>
    public void SetPartSkinColor(SkinnedRenderer part, int index) => part.Looks =
        [.. part.Looks.Select(look =>
            look.Surface == Surface.Skin ? look with { Color = RoleAppearance.GetSkinColor(index) } : look)];

    public void SetHairColor(LumoRoleEntity role, int index, bool isCurrentRole)
    {
        HairColorData.Instance.SetHairMaterial(role, index);
        if (!isCurrentRole)
            return;
        SaveHair(null);
        Save(face => face.hairColorIndex = index);
    }

    public void SetHatHairColor(LumoRoleEntity role, int index) => HairColorData.Instance.SetHatHairMaterial(role, index);

    /// <summary>Only saved: whoever calls has changed the eyes already. So with <see cref="SetEyeBrow"/>.</summary>
    public void SetEyeBall(LumoRoleEntity role, int index) => Save(face => face.eyeball = index);
    public void SetEyeBrow(LumoRoleEntity role, int index) => Save(face => face.eyebrow = index);

    void Save(Action<GameRoleDB> change)
    {
        change(gameGlobalData.curRoleInfos);
        gameGlobalData.SaveRoleInfos();
    }

    // ---- whole faces ----

    /// <summary>
    /// The player's own face; or, with <paramref name="isBasicInfo"/>, that of the girl <paramref name="roleId"/>, which becomes
    /// the player's own.
    /// </summary>
    public void SetRoleData(LumoRoleEntity role, GameRoleID roleId, bool isBasicInfo)
    {
        var own = gameGlobalData.curRoleInfos;
        if (isBasicInfo)
            Adopt(own, gameGlobalData.roleBasicInfos(roleId));
        var girl = isBasicInfo ? roleId : gameGlobalData.PickedRole;
        role.Appearance.NaturalHair = HairOf(role, girl);
        Show(role, own, girl, ReadHair(SavedHair));
        MakeupRoleData.Instance.SetData(LumoMakeupCategory.Eyebrow, own.eyebrow);
        MakeupRoleData.Instance.SetData(LumoMakeupCategory.Eyecolor, own.eyeball);
    }

    /// <summary>Any face on anybody; nothing is saved.</summary>
    public void SetRoleData(LumoRoleEntity role, GameRoleDB face)
    {
        role.Appearance.NaturalHair = gameGlobalData.IsBasic(face) ? HairOf(role, face.roleID) : null;
        Show(role, face, face.roleID, hair: null);
    }

    /// <summary>All but name and size of the head.</summary>
    void Adopt(GameRoleDB own, GameRoleDB face)
    {
        (own.eyesize, own.facesize, own.mouthsize, own.nosesie) = (face.eyesize, face.facesize, face.mouthsize, face.nosesie);
        (own.skincolor, own.eyeball, own.eyebrow, own.hairColorIndex) =
            (face.skincolor, face.eyeball, face.eyebrow, face.hairColorIndex);
        SaveHairAsItGrows();
        gameGlobalData.SaveRoleInfos();
        Note(face);
    }

    void Note(GameRoleDB face)
    {
        SetData(ShapingCategory.Eye, face.eyesize);
        SetData(ShapingCategory.Face, face.facesize);
        SetData(ShapingCategory.Mouth, face.mouthsize);
        SetData(ShapingCategory.Nose, face.nosesie);
        SetData(ShapingCategory.Skin, face.skincolor);
    }

    void Show(LumoRoleEntity role, GameRoleDB face, GameRoleID girl, PaintedHair? hair)
    {
        role.Appearance.Take(new()
        {
            [ShapingCategory.Eye] = face.eyesize,
            [ShapingCategory.Face] = face.facesize,
            [ShapingCategory.Mouth] = face.mouthsize,
            [ShapingCategory.Nose] = face.nosesie,
            [ShapingCategory.Skin] = face.skincolor,
            [ShapingCategory.Eyebrow] = face.eyebrow,
            [ShapingCategory.Eyecolor] = face.eyeball,
        }, HairColorData.Instance.GetPaintData(hair?.Below ?? DyeOf(face)), hasFreckles: girl == GameRoleID.Bella);
        role.Appearance.HairPicture = hair?.Read();
    }

    /// <summary>Each girl has a colour of her own: no dye needed on top.</summary>
    int DyeOf(GameRoleDB face) => gameGlobalData.IsBasic(face) ? Natural : face.hairColorIndex;
}
