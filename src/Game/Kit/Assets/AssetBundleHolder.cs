namespace SnowTown.Kit.Assets;

/// <summary>One bundle: loaded when the first one wants it, released when the last one has let go.</summary>
public sealed class AssetBundleHolder(AssetBundleData data, IReadOnlyList<AssetBundleHolder> dependencies)
{
    AssetBundleLoadRequest? _request;

    public event Action? OnUnload;

    public string Name => data.Id;
    public IReadOnlyList<AssetBundleHolder> Dependencies => dependencies;

    /// <summary>None until it is loaded.</summary>
    public Bundle? Entity { get; private set; }
    public bool IsLoaded => Entity != null;
    public bool IsLoading => _request != null;

    /// <summary>Who uses it: callers, and bundles that need it.</summary>
    public int ReferenceCount { get; private set; }

    /// <summary>The running request for all who ask meanwhile; none when it is loaded.</summary>
    public AssetBundleLoadRequest? LoadAsync()
    {
        if (IsLoaded || IsLoading)
            return _request;
        ReferenceCount = 1;
        _request = data.InLocation.Location switch
        {
            LocationType.Server => new AssetBundleUriLoadRequest(this, $"{ResourceServerLocation.AssetBundleFullRootUri}/{Name}"),
            LocationType.ODR => new AssetBundleODRLoadRequest(this, data.InLocation.Id),
            _ => new AssetBundleLoadRequest(this, Files.Inside(ResourceStreamingLocation.RuntimeAssetBundleFullRootPath, Name)),
        };
        _request.OnCompleted += Take;
        return _request;
    }

    /// <summary>For a bundle that needs this one.</summary>
    public AssetBundleLoadRequest? TakeHold()
    {
        if (IsLoaded || IsLoading)
            ReferenceCount++;
        return LoadAsync();
    }

    /// <summary>One user less. A running load is broken off.</summary>
    public void Unload()
    {
        if (ReferenceCount == 0 || --ReferenceCount > 0)
            return;
        _request?.Abort();
        _request = null;
        Release();
    }

    void Take(LoadRequest request)
    {
        if (request != _request)
            return;
        Entity = _request.Asset;
        _request = null;
        if (Entity != null)
            return;
        ReferenceCount = 0;
        Release();
    }

    void Release()
    {
        foreach (var dependency in dependencies)
            dependency.Unload();
        if (Entity == null)
            return;
        Entity.Close(withAssets: true);
        Entity = null;
        OnUnload?.Invoke();
    }
}
