namespace SnowTown.Presentation.ViewLists;

/// <summary>Names one template: itself, or where it is found.</summary>
public sealed class PrefabData
{
    public ObjectTemplate? itemPrefab;
    public string itemPrefabPath = "";
}
