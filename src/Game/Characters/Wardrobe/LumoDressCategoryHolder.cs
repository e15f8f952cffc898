using SnowTown.Kit.Holders;

namespace SnowTown.Characters.Wardrobe;

/// <summary>One kind of clothes, such as tops or hats.</summary>
public sealed class LumoDressCategoryHolder : LumoAssetHolderBase
{
    /// <summary>Always part of a random suit; its items come back when another one sets their place free.</summary>
    public bool isMain;
    public List<LumoDressItemHolder> itemHolders = [];

    public Dictionary<string, LumoDressItemHolder> ItemHolderDic { get; private set; } = [];

    public override void LinkParent(LumoHolderBase? parentHolder)
    {
        base.LinkParent(parentHolder);
        LinkSubHolders(itemHolders);
        ItemHolderDic = [];
        foreach (var item in itemHolders)
            ItemHolderDic.TryAdd(item.id, item);
    }

    public override string PrintContent(string indentations) =>
        $"{base.PrintContent(indentations)}\n{PrintSubHolders(indentations + "\t", nameof(itemHolders), itemHolders)}{indentations}";

    public override void LoadProcess() => LoadSubHolderAssets(itemHolders);
    public override IEnumerator LoadAsyncProcess() => LoadAsyncSubHolderAssets(itemHolders);
    public override void UnloadProcess() => UnloadSubHolderAssets(itemHolders);
}
