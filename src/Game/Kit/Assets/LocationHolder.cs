/*
 * Turns a bundle's name into a file path or a server address, depending on the kind of location.
 * LocationUnit picks the holder by the configured type and keeps it under its id; once that is
 * loaded, it gets bundles for an AssetBundleHolder. Streaming and server locations have nothing of
 * their own to fetch, so loading one only changes its state.
 */
namespace SnowTown.Kit.Assets;

/// <summary>A place that bundles come from. Most are there at once.</summary>
public abstract class LocationHolder : LoadHolder<LocationLoadRequest>
{
    public override bool IsSyncLoadSupported => true;
    /// <summary>
    /// Belongs together with LoadAssetBundle: a holder that says true here must override that as
    /// well, or the caller gets null.
    /// </summary>
    public virtual bool IsAssetBundleSyncLoadSupported => false;

    /// <summary>None where a bundle can't come at once.</summary>
    public virtual Bundle? LoadAssetBundle(AssetBundleHolder assetBundleHolder) => null;
    public abstract AssetBundleLoadRequest LoadAssetBundleAsync(AssetBundleHolder assetBundleHolder);

    protected override bool LoadProcess() => true;
    protected override LocationLoadRequest CreateLoadRequest() => new LocationDefaultLoadRequest(this);

    protected override void UnloadProcess()
    {
    }

    protected override void OnLoadRequestReceived(LocationLoadRequest loadRequest)
    {
    }
}

/// <summary>Shipped with the game.</summary>
public sealed class StreamingLocationHolder : LocationHolder
{
    /// <summary>
    /// Read once, when the holder is made, and the unit keeps the holder; PlatformDirectory must be
    /// set before that.
    /// </summary>
    readonly string _rootPath = ResourceStreamingLocation.RuntimeAssetBundleFullRootPath;

    public override bool IsAssetBundleSyncLoadSupported => true;
    public override Bundle? LoadAssetBundle(AssetBundleHolder assetBundleHolder) => Bundle.Read(PathOf(assetBundleHolder));

    public override AssetBundleLoadRequest LoadAssetBundleAsync(AssetBundleHolder assetBundleHolder) =>
        new AssetBundlePathLoadRequest(assetBundleHolder, PathOf(assetBundleHolder));

    string PathOf(AssetBundleHolder bundle) => Files.Inside(_rootPath, bundle.Name);
}

public sealed class ServerLocationHolder : LocationHolder
{
    /// <summary>
    /// Fixed at creation too, so a later ServerRootUri doesn't reach this holder.
    /// </summary>
    readonly string _rootUri = ResourceServerLocation.AssetBundleFullRootUri;

    public override AssetBundleLoadRequest LoadAssetBundleAsync(AssetBundleHolder assetBundleHolder) =>
        new AssetBundleUriLoadRequest(assetBundleHolder, $"{_rootUri}/{assetBundleHolder.Name}");
}

public sealed class LocationUnit : LoadHolderUnit<LocationHolder, LocationLoadRequest, LocationData>
{
    /// <summary>
    /// Null for an unknown type isn't stored: the unit notes it, the caller gets null, and the next
    /// call tries again.
    /// </summary>
    protected override LocationHolder? CreateHolder(LocationData data) => data.Location switch
    {
        LocationType.Streaming => new StreamingLocationHolder(),
        LocationType.Server => new ServerLocationHolder(),
        LocationType.ODR => new ODRLocationHolder(data.Id),
        _ => null,
    };
}

public abstract class LocationLoadRequest(LocationHolder holder) : LoadRequest
{
    public LocationHolder Holder => holder;
}

/// <summary>Nothing to wait for.</summary>
public sealed class LocationDefaultLoadRequest(LocationHolder holder) : LocationLoadRequest(holder)
{
    protected override float RequestProgress => 1;
    /// <summary>
    /// Ends at the first MoveNext, not when it is made; until then the holder counts as loading.
    /// </summary>
    protected override bool LoadTick() => true;
    protected override bool LoadFinish() => true;

    public override void Abort()
    {
    }
}
