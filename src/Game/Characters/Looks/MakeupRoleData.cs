namespace SnowTown.Characters.Looks;

/// <summary>The chosen brows and eye colour, as the lists of the beauty rooms mark them. Not saved.</summary>
public sealed class MakeupRoleData
{
    static readonly PerRun<MakeupRoleData> _instance = new(() => new());

    readonly Dictionary<LumoMakeupCategory, int> m_SavaData = new()
    {
        [LumoMakeupCategory.Eyebrow] = 0,
        [LumoMakeupCategory.Eyecolor] = 0,
    };

    public static MakeupRoleData Instance => _instance.Value;

    /// <summary>Other categories are ignored.</summary>
    public void SetData(LumoMakeupCategory category, int textureIndex)
    {
        if (m_SavaData.ContainsKey(category))
            m_SavaData[category] = textureIndex;
    }

    public void SetData(LumoMakeupItemData item) => SetData(item.Category, item.m_Index);

    public bool ContainsData(LumoMakeupCategory category, int textureIndex) =>
        m_SavaData.TryGetValue(category, out var chosen) && chosen == textureIndex;

    public bool ContainsData(LumoMakeupItemData? item) => item != null && ContainsData(item.Category, item.m_Index);

    /// <summary>-1: none.</summary>
    public int GetTextureIndex(LumoMakeupCategory category) => m_SavaData.GetValueOrDefault(category, -1);
}

/// <summary>One piece of make-up on a face.</summary>
public sealed record GameCharacterMakeupData
{
    public LumoMakeupCategory m_CurMakeupCategory;
    public int m_Index;
}
