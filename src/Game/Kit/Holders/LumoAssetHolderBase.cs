/*
 * Keeps the load state of a configuration node and leaves the fetching itself to subclasses.
 * LoadAsset, LoadAssetAsync and UnloadAsset wrap the abstract process methods and keep the one
 * flag that both ways of loading share. The static helpers take nodes below through these same
 * wrappers, so their flags stay right too. LinkParent must run first where coverLayerId is to
 * count in conflicts.
 */
using SnowTown.Kit.Values;

namespace SnowTown.Kit.Holders;

/// <summary>A holder that can fetch what it names. Loading again does nothing until it was unloaded.</summary>
public abstract class LumoAssetHolderBase : LumoHolderBase
{
    /// <summary>Names of <see cref="LumoDressCoverLayer"/>.</summary>
    public string coverLayerId = "";

    LumoDressCoverLayer _coverLayer;
    bool _assetIsLoaded;

    /// <summary>Also when there was nothing to find.</summary>
    public bool AssetIsLoaded => _assetIsLoaded;
    public virtual LumoDressCoverLayer CoverLayer => _coverLayer;

    public override void LinkParent(LumoHolderBase? parentHolder)
    {
        base.LinkParent(parentHolder);
        if (coverLayerId != "" && !coverLayerId.ToEnum(out _coverLayer))
            Log.Error($"{GetType().Name}->LinkParent: phase cover layer id [{coverLayerId}] for [{id}] failed !");
    }

    public override string PrintContent(string indentations) =>
        $"{base.PrintContent(indentations)}AssetIsLoaded={_assetIsLoaded}";

    public bool IsCoverLayerConflicted(LumoAssetHolderBase? otherHolder) =>
        otherHolder != null && IsCoverLayerConflicted(otherHolder.CoverLayer);
    /// <summary>
    /// One shared bit is enough: Dress and Bottom_Tights both hold Bottom_Pants, so they conflict,
    /// while None conflicts with nothing.
    /// </summary>
    public bool IsCoverLayerConflicted(LumoDressCoverLayer otherCoverLayer) => (CoverLayer & otherCoverLayer) != 0;

    public void LoadAsset()
    {
        if (!_assetIsLoaded)
            LoadProcess();
        _assetIsLoaded = true;
    }

    /// <summary>On other threads as far as possible.</summary>
    public IEnumerator LoadAssetAsync(Action? endAction = null)
    {
        if (!_assetIsLoaded)
            yield return LoadAsyncProcess();
        _assetIsLoaded = true;
        // Runs also when the asset was there already and nothing had to be fetched.
        endAction?.Invoke();
    }

    public void UnloadAsset()
    {
        // Called even if nothing was loaded, so overrides must cope with that.
        UnloadProcess();
        _assetIsLoaded = false;
    }

    public abstract void LoadProcess();
    public abstract IEnumerator LoadAsyncProcess();
    public abstract void UnloadProcess();

    protected static void LoadSubHolderAssets(IEnumerable<LumoAssetHolderBase> subHolders)
    {
        foreach (var holder in subHolders)
            holder.LoadAsset();
    }

    /// <summary>All at the same time.</summary>
    protected static IEnumerator LoadAsyncSubHolderAssets(IEnumerable<LumoAssetHolderBase> subHolders)
    {
        // ToList starts each routine once, here; a lazy query would start them again at every
        // check below.
        var loads = subHolders.Select(holder => LumoMainController.Instance!.Run(holder.LoadAssetAsync())).ToList();
        while (loads.Exists(load => load.Running))
            yield return Wait.EndOfFrame;
    }

    protected static void UnloadSubHolderAssets(IEnumerable<LumoAssetHolderBase> subHolders)
    {
        foreach (var holder in subHolders)
            holder.UnloadAsset();
    }
}
