namespace SnowTown.Kit.Assets;

/// <summary>One bundle. It stays until whoever loaded it and every bundle that needs it have let go.</summary>
public sealed class AssetBundleHolder(string name, IReadOnlyList<AssetBundleHolder> dependencies, LocationHolder location)
    : LoadHolder<AssetBundleLoadRequest>
{
    public event Action? OnUnload;

    public string Name => name;
    public IReadOnlyList<AssetBundleHolder> Dependencies => dependencies;

    /// <summary>None until it is loaded.</summary>
    public Bundle? Entity { get; private set; }
    public int ReferenceCount { get; private set; }
    public bool HasReference => ReferenceCount > 0;
    public override bool IsSyncLoadSupported => location.IsAssetBundleSyncLoadSupported;

    public void Reference()
    {
        if (Entity == null)
            return;
        ReferenceCount++;
        ResourceDebug.Log($"{GetType().Name}->Reference: [{name}] count ({ReferenceCount})");
    }

    public void UnReference()
    {
        if (Entity == null || !HasReference)
            return;
        ReferenceCount--;
        ResourceDebug.Log($"{GetType().Name}->UnReference: [{name}] count ({ReferenceCount})");
    }

    protected override bool LoadProcess()
    {
        foreach (var dependency in dependencies)
            dependency.Load();
        return Take(location.LoadAssetBundle(this));
    }

    protected override AssetBundleLoadRequest CreateLoadRequest() => location.LoadAssetBundleAsync(this);
    protected override void OnLoadRequestReceived(AssetBundleLoadRequest loadRequest) => Take(loadRequest.Asset);

    protected override bool UnloadProcess()
    {
        UnReference();
        if (HasReference)
            return false;
        foreach (var dependency in dependencies)
            dependency.Unload();
        Entity?.Close(withAssets: true);
        Entity = null;
        OnUnload?.Invoke();
        return true;
    }

    bool Take(Bundle? bundle)
    {
        Entity = bundle;
        if (bundle == null)
            return false;
        ReferenceCount = 1;
        foreach (var dependency in dependencies)
            dependency.Reference();
        return true;
    }
}

public sealed class AssetBundleUnit(LocationUnit locations) : LoadHolderUnit<AssetBundleHolder, AssetBundleLoadRequest, AssetBundleData>
{
    /// <summary>None while its place isn't loaded.</summary>
    protected override AssetBundleHolder? CreateHolder(AssetBundleData data)
    {
        if (locations.GetLoadedHolder(data.InLocation.Id) is { } location)
            return new(data.Id, [.. data.DependencyDatas.Select(GetOrCreateHolder).OfType<AssetBundleHolder>()], location);
        ResourceDebug.Log($"{GetType().Name}->CreateHolder: can NOT create asset bundle holder because location [{data.InLocation.Id}] not be loaded.");
        return null;
    }
}
