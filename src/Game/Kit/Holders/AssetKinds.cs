/*
 * Gives each kind of asset a concrete holder; the first three add nothing to LumoAssetHolder. The
 * model and sprite holders also have material holders, to which they pass on linking, printing,
 * loading and unloading. Their own asset loads first and the materials after it, while unloading
 * goes the other way round.
 */
namespace SnowTown.Kit.Holders;

public sealed class LumoAssetMaterialHolder : LumoAssetHolder<Material>;
public sealed class LumoAssetTextHolder : LumoAssetHolder<TextFile>;
public sealed class LumoAssetTextureHolder : LumoAssetHolder<Texture>;

/// <summary>An object template, and the materials that some of its meshes get.</summary>
public sealed class LumoAssetModelHolder : LumoAssetHolder<ObjectTemplate>
{
    public List<LumoAssetMaterialHolder> materialHolders = [];

    /// <summary>Names of the meshes that take the materials.</summary>
    public List<string> targetSmrs = [];

    /// <summary>
    /// Empty until LinkParent fills it from targetSmrs, so link before asking for TargetSmrSet.
    /// </summary>
    HashSet<string> _targetSmrSet = [];

    public IReadOnlySet<string> TargetSmrSet => _targetSmrSet;

    public override void LinkParent(LumoHolderBase? parentHolder)
    {
        base.LinkParent(parentHolder);
        LinkSubHolders(materialHolders);
        // A snapshot without duplicates: "Hair", "Hair", "Dress" become two names. What is added
        // to the list later counts only after another LinkParent.
        _targetSmrSet = [.. targetSmrs];
    }

    public override string PrintContent(string indentations) =>
        $"{base.PrintContent(indentations)}\n{PrintSubHolders(indentations + "\t", nameof(materialHolders), materialHolders)}"
        + $"{PrintSubValues(indentations + "\t", nameof(targetSmrs), targetSmrs)}{indentations}";

    public override void LoadProcess()
    {
        base.LoadProcess();
        LoadSubHolderAssets(materialHolders);
    }

    public override IEnumerator LoadAsyncProcess()
    {
        yield return base.LoadAsyncProcess();
        // Comes after the yield above, so the materials are asked for once the model's own load
        // has ended.
        yield return LoadAsyncSubHolderAssets(materialHolders);
    }

    public override void UnloadProcess()
    {
        // Materials go while AssetEntity is still set; the base call then clears it.
        UnloadSubHolderAssets(materialHolders);
        base.UnloadProcess();
    }
}

/// <summary>A picture, with a material of its own if it needs one.</summary>
public sealed class LumoAssetSpriteHolder : LumoAssetHolder<Sprite>
{
    public LumoAssetMaterialHolder? materialHolder;

    public override void LinkParent(LumoHolderBase? parentHolder)
    {
        base.LinkParent(parentHolder);
        materialHolder?.LinkParent(this);
    }

    /// <summary>
    /// Without a material holder the gap stays empty, since interpolation turns null into no text.
    /// </summary>
    public override string PrintContent(string indentations) =>
        $"{base.PrintContent(indentations)}\n{materialHolder?.Print(indentations + "\t")}{indentations}";

    public override void LoadProcess()
    {
        base.LoadProcess();
        materialHolder?.LoadAsset();
    }

    public override IEnumerator LoadAsyncProcess()
    {
        yield return base.LoadAsyncProcess();
        if (materialHolder != null)
            yield return materialHolder.LoadAssetAsync();
    }

    public override void UnloadProcess()
    {
        materialHolder?.UnloadAsset();
        base.UnloadProcess();
    }
}
