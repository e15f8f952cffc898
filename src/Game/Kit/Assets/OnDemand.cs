namespace SnowTown.Kit.Assets;

/// <summary>Bundles that a store downloads by their tag when they are wanted. No computer has such a store, so they never come.</summary>
public static class ResourceODRLocation
{
    public static string GetResourcePath(string odrTag, string resName) => $"res://{resName}";

    public static ResourceODRRequest PreloadAsync(params string[] tags) => new(tags);
}

/// <summary>Ends at once with an error.</summary>
public sealed class ResourceODRRequest : LoadRequest
{
    public ResourceODRRequest(string[] tags)
    {
        Error = "this platform NOT be supported.";
        Log.Error($"{nameof(ResourceODRRequest)}->New: tags [{tags.FirstOrDefault()}], error [{Error}]");
    }

    protected override float RequestProgress => 1;
    protected override bool LoadTick() => true;
    protected override bool LoadFinish() => false;

    public override void Abort()
    {
    }
}

/// <summary>A bundle of such a place: first its tag, then the file.</summary>
public sealed class AssetBundleODRLoadRequest(AssetBundleHolder holder, string odrTag)
    : AssetBundleLoadRequest(holder, ResourceODRLocation.GetResourcePath(odrTag, holder.Name))
{
    readonly ResourceODRRequest _tag = ResourceODRLocation.PreloadAsync(odrTag);

    protected override bool LoadTick()
    {
        if (_tag.MoveNext())
            return false;
        Error = _tag.Error;
        return HasError || base.LoadTick();
    }

    protected override bool LoadFinish() => !HasError && base.LoadFinish();
}
