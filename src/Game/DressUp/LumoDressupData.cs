/*
 * Ties each kind of clothes to its icon, its gesture and her feeling about it.
 * GameDressupSceneManage looks a kind up here after an item click and plays what it finds, while
 * DressupAnimationData supplies the motion in between.
 */
using SnowTown.Characters.Motion;
using SnowTown.Kit;
using SnowTown.Styling;

namespace SnowTown.DressUp;

/// <summary>A kind of clothes, and what she thinks of it when she has tried it on.</summary>
public sealed record LumoDressupCategoryData(string CategoryID, string Icon, QWAnimationData m_Animation, Feeling Delight)
    : StylingCategory(CategoryID, Icon, m_Animation)
{
    public string m_ItemPrefabsPath => LumoDressupItemButton.Template;
}

public sealed class LumoDressupData : WardrobeData<LumoDressupCategoryData>
{
    public readonly QWAnimationData CA_Dressup_Standby = new("du_standby", "", WrapMode.Once);
    public readonly QWAnimationData CA_Dressup_top = new("du_jacket", "voice/player@du_top", WrapMode.Once);
    public readonly QWAnimationData CA_Dressup_buttom = new("du_pants", "voice/player@du_bottom", WrapMode.Once);
    public readonly QWAnimationData CA_Dressup_head = new("du_head", "", WrapMode.Once);

    /// <summary>
    /// The ids must match those in LumoDressupUIControl.GetCategoryList, which sets the order of
    /// the buttons. Gestures are shared, bottom with shoes and accessories with hat, so only the
    /// feeling tells those apart.
    /// </summary>
    public LumoDressupData() : base(LumoSceneID.DressUp) => m_CategoryList =
    [
        new("bottom", "ico_bottom", CA_Dressup_buttom, Feeling.Like),
        new("top", "ico_top", CA_Dressup_top, Feeling.Love),
        new("accessories", "ico_scarfs_ear", CA_Dressup_head, Feeling.Surprise),
        new("hat", "ico_hat", CA_Dressup_head, Feeling.Funny),
        new("shoes", "ico_shoes", CA_Dressup_buttom, Feeling.Love),
    ];
}

/// <summary>Between two gestures she stands there and waits.</summary>
public sealed class DressupAnimationData(LumoDressupData data) : ISceneAnimationData
{
    /// <summary>
    /// The standby motion is set to play once, so the same one is handed out at every call.
    /// </summary>
    public QWAnimationData GetNextAnimData() => data.CA_Dressup_Standby;
}
