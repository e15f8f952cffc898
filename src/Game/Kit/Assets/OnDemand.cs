/*
 * Leads from a store's tag to a bundle's file, with a tag request that ends in an error here.
 * ODRLocationHolder can't load at once; its request takes over the tag's error, so the location
 * stays unloaded. AssetBundleODRLoadRequest asks for the tag itself and begins with the file only
 * if that brought no error.
 */
namespace SnowTown.Kit.Assets;

/// <summary>
/// Bundles that a store downloads by their tag when they are wanted. No computer has such a store, so they never come.
/// </summary>
public static partial class ResourceODRLocation
{
    public static string GetResourcePath(string odrTag, string resName) => $"res://{resName}";

    public static ResourceODRRequest PreloadAsync(params string[] tags) => new(tags);
}

/// <summary>Ends at once with an error.</summary>
public sealed class ResourceODRRequest : LoadRequest
{
    public ResourceODRRequest(string[] tags)
    {
        // Set this early, the text survives: MoveNext puts in its general message only where
        // LoadFinish fails and no error stands yet.
        Error = "this platform NOT be supported.";
        Log.Error($"{nameof(ResourceODRRequest)}->New: tags [{tags.FirstOrDefault()}], isVirtual [False], error [{Error}]");
    }

    protected override float RequestProgress => 1;
    protected override bool LoadTick() => true;
    protected override bool LoadFinish() => false;

    public override void Abort()
    {
    }
}

public sealed class ODRLocationHolder(string odrTag) : LocationHolder
{
    /// <summary>
    /// Stops Load before it gets to LoadProcess; it writes a note and returns false.
    /// </summary>
    public override bool IsSyncLoadSupported => false;

    public override AssetBundleLoadRequest LoadAssetBundleAsync(AssetBundleHolder assetBundleHolder) =>
        new AssetBundleODRLoadRequest(assetBundleHolder, ResourceODRLocation.GetResourcePath(odrTag, assetBundleHolder.Name),
            odrTag);

    protected override bool LoadProcess() => false;
    protected override LocationLoadRequest CreateLoadRequest() => new LocationODRLoadRequest(this, odrTag);
}

public sealed class LocationODRLoadRequest(LocationHolder holder, string odrTag) : LocationLoadRequest(holder)
{
    readonly ResourceODRRequest _tag = ResourceODRLocation.PreloadAsync(odrTag);

    protected override float RequestProgress => _tag.Progress;
    protected override bool LoadTick() => !_tag.MoveNext();

    protected override bool LoadFinish()
    {
        // The holder looks only at this request's own error, so the tag's has to be copied.
        Error = _tag.Error;
        return !HasError;
    }

    /// <summary>A store's download can't be stopped.</summary>
    public override void Abort()
    {
    }
}

/// <summary>First the tag, then the file.</summary>
public sealed class AssetBundleODRLoadRequest(AssetBundleHolder holder, string path, string odrTag)
    : AssetBundlePathLoadRequest(holder, path)
{
    ResourceODRRequest? _tag;

    protected override void InitMainRequest() => _tag = ResourceODRLocation.PreloadAsync(odrTag);
    /// <summary>
    /// Tag and file count half each: a finished tag (1) and a file at 0.5 give 0.75.
    /// </summary>
    protected override float MainRequestProgress => (_tag!.Progress + base.MainRequestProgress) / 2;

    protected override bool MainLoadTick()
    {
        // The check of IsDone limits this to the one tick in which the tag ends, so the file is
        // begun only once. After an error the tick returns true without asking the file.
        if (!_tag!.IsDone && !_tag.MoveNext())
        {
            Error = _tag.Error;
            if (!HasError)
                base.InitMainRequest();
        }
        return HasError || base.MainLoadTick();
    }
}
