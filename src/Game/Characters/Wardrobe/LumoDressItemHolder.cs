/*
 * Keeps the models and the icon sprites of one wearable item as two groups that load apart from
 * each other. LoadProcess, LoadAsyncProcess and UnloadProcess touch the models alone, while the
 * icon has its own load, update and unload steps, so an icon can be shown without its models.
 * LinkParent passes the link on to both groups, and category and inherited cover layer are read
 * from the parent.
 */
using SnowTown.Kit.Holders;

namespace SnowTown.Characters.Wardrobe;

/// <summary>One thing to wear: its models and its icon.</summary>
public sealed class LumoDressItemHolder : LumoAssetHolderBase
{
    public List<LumoAssetModelHolder> modelHolders = [];
    public List<LumoAssetSpriteHolder> spriteHolders = [];

    /// <summary>A hat that only goes round the head, such as a tiara.</summary>
    public bool leavesCrownOpen;

    /// <summary>
    /// True from the end of an icon load until UnloadIconAssets; meanwhile both load methods skip
    /// the work.
    /// </summary>
    bool _iconIsLoaded;

    /// <summary>Where it is offered.</summary>
    public HashSet<LumoRoleDressItemHolder> LinkedRoleDressItemHolders { get; } = [];

    /// <summary>
    /// Null without a parent or with one of another type; CoverLayer then falls back to None.
    /// </summary>
    public LumoDressCategoryHolder? Category => ParentHolder as LumoDressCategoryHolder;

    /// <summary>Its own, else that of its category.</summary>
    public override LumoDressCoverLayer CoverLayer =>
        base.CoverLayer != LumoDressCoverLayer.None ? base.CoverLayer : Category?.CoverLayer ?? LumoDressCoverLayer.None;

    public override void LinkParent(LumoHolderBase? parentHolder)
    {
        base.LinkParent(parentHolder);
        LinkSubHolders(modelHolders);
        LinkSubHolders(spriteHolders);
    }

    /// <summary>
    /// A set, so an entry stays in it once even if its list is linked again.
    /// </summary>
    public void LinkRoleDressItemHolder(LumoRoleDressItemHolder entry) => LinkedRoleDressItemHolders.Add(entry);

    public override string PrintContent(string indentations) =>
        $"{base.PrintContent(indentations)}\n{PrintSubHolders(indentations + "\t", nameof(modelHolders), modelHolders)}"
        + $"{PrintSubHolders(indentations + "\t", nameof(spriteHolders), spriteHolders)}{indentations}";

    public override void LoadProcess() => LoadSubHolderAssets(modelHolders);
    public override IEnumerator LoadAsyncProcess() => LoadAsyncSubHolderAssets(modelHolders);
    public override void UnloadProcess() => UnloadSubHolderAssets(modelHolders);

    // ---- icon ----

    public void LoadIconImage(Picture image, bool nativeSize = false)
    {
        // UpdateIconImage reads spriteHolders[0], so an item without sprites must stop here; the
        // picture keeps what it shows.
        if (spriteHolders.Count == 0)
            return;
        LoadIconAssets();
        UpdateIconImage(image, nativeSize);
        UnloadIconAssets();
    }

    public IEnumerator LoadAsyncIconImage(Picture image, bool nativeSize = false)
    {
        if (spriteHolders.Count == 0)
            yield break;
        yield return LoadAsyncIconAssets();
        // The picture can vanish while the load is waited for. The unload below runs either way.
        if (image.Exists())
            UpdateIconImage(image, nativeSize);
        UnloadIconAssets();
    }

    public void LoadIconAssets()
    {
        if (!_iconIsLoaded)
            LoadSubHolderAssets(spriteHolders);
        _iconIsLoaded = true;
    }

    public IEnumerator LoadAsyncIconAssets()
    {
        if (!_iconIsLoaded)
            yield return LoadAsyncSubHolderAssets(spriteHolders);
        _iconIsLoaded = true;
    }

    /// <summary>
    /// Needs at least one sprite holder, already loaded. An icon without materialHolder leaves the
    /// picture's material as it is.
    /// </summary>
    public void UpdateIconImage(Picture image, bool nativeSize)
    {
        var icon = spriteHolders[0];
        image.Sprite = icon.AssetEntity;
        if (icon.materialHolder != null)
            image.Material = icon.materialHolder.AssetEntity;
        if (nativeSize && icon.AssetEntity != null)
            image.UseSpriteSize();
    }

    public void UnloadIconAssets()
    {
        UnloadSubHolderAssets(spriteHolders);
        _iconIsLoaded = false;
    }
}
