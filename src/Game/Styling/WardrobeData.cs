using SnowTown.Kit;

namespace SnowTown.Styling;

/// <summary>
/// What a visit to a wardrobe knows from the start: the kinds of things, and which list of the wardrobe a scene offers.
/// </summary>
public abstract class WardrobeData<TCategory>(LumoSceneID scene) where TCategory : StylingCategory
{
    public List<TCategory> m_CategoryList { get; protected init; } = [];
    public readonly Dictionary<LumoSceneID, string> m_SceneIDs = new() { [scene] = "common" };

    public TCategory? GetCategoryData(string? categoryID) => m_CategoryList.Find(category => category.CategoryID == categoryID);
    public string? GetSceneID(LumoSceneID sceneId) => m_SceneIDs.GetValueOrDefault(sceneId);
}
