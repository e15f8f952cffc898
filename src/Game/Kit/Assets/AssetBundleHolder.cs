namespace SnowTown.Kit.Assets;

/// <summary>One bundle. It stays until whoever loaded it by name and every bundle that needs it have let go.</summary>
public sealed class AssetBundleHolder(string name, IReadOnlyList<AssetBundleHolder> dependencies, LocationHolder location)
    : LoadHolder<AssetBundleLoadRequest>
{
    /// <summary>The bundles that need it. The holder itself stands for whoever loaded it by name.</summary>
    readonly HashSet<AssetBundleHolder> _users = [];

    public event Action? OnUnload;

    public string Name => name;
    public IReadOnlyList<AssetBundleHolder> Dependencies => dependencies;

    /// <summary>None until it is loaded.</summary>
    public Bundle? Entity { get; private set; }
    public int ReferenceCount => _users.Count;
    public bool HasReference => ReferenceCount > 0;
    public override bool IsSyncLoadSupported => location.IsAssetBundleSyncLoadSupported;

    public override void Reference() => Reference(this);

    /// <summary>The last one who lets go unloads it, or breaks off its load.</summary>
    public override void Unload() => UnReference(this);

    void Reference(AssetBundleHolder user)
    {
        if (_users.Add(user))
            ResourceDebug.Log($"{GetType().Name}->Reference: [{name}] count ({ReferenceCount})");
    }

    void UnReference(AssetBundleHolder user)
    {
        if (!_users.Remove(user))
            return;
        ResourceDebug.Log($"{GetType().Name}->UnReference: [{name}] count ({ReferenceCount})");
        if (HasReference)
            return;
        base.Unload();
        LetGoOfNeeds();
    }

    protected override bool LoadProcess()
    {
        HoldNeeds();
        foreach (var dependency in dependencies)
            dependency.Load();
        return Take(location.LoadAssetBundle(this));
    }

    protected override AssetBundleLoadRequest CreateLoadRequest()
    {
        HoldNeeds();
        return location.LoadAssetBundleAsync(this);
    }

    protected override void OnLoadRequestReceived(AssetBundleLoadRequest loadRequest) => Take(loadRequest.Asset);

    protected override void UnloadProcess()
    {
        Entity?.Close(withAssets: true);
        Entity = null;
        OnUnload?.Invoke();
    }

    bool Take(Bundle? bundle)
    {
        Entity = bundle;
        if (bundle != null)
            return true;
        _users.Clear();   // they go on without it
        LetGoOfNeeds();
        return false;
    }

    void HoldNeeds()
    {
        foreach (var dependency in dependencies)
            dependency.Reference(this);
    }

    internal void LetGoOfNeeds()
    {
        foreach (var dependency in dependencies)
            dependency.UnReference(this);
    }
}

public sealed class AssetBundleUnit(LocationUnit locations)
    : LoadHolderUnit<AssetBundleHolder, AssetBundleLoadRequest, AssetBundleData>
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
