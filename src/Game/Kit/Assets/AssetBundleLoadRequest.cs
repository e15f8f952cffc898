/*
 * Loads a bundle in two stages, first the bundles it depends on and then the bundle itself. The
 * base class drives the order through LoadTick, and subclasses supply the second stage through the
 * Main methods. The path version opens a file; the server version downloads, stores the bytes and
 * then uses the path version to open them.
 */
namespace SnowTown.Kit.Assets;

/// <summary>A bundle, after all bundles that it needs.</summary>
public abstract class AssetBundleLoadRequest(AssetBundleHolder holder) : LoadRequest
{
    readonly GroupLoadRequest<AssetBundleHolder> _dependencies = new(holder.Dependencies, dependency => dependency.LoadAsync());
    bool _isMainBegun;

    public AssetBundleHolder Holder => holder;
    public Bundle? Asset { get; private set; }
    public float DependenciesProgress => _dependencies.Progress;

    /// <summary>
    /// Each stage counts for half: dependencies done gives 0.5, and a main request at 0.5 then
    /// gives 0.75.
    /// </summary>
    protected override float RequestProgress => (DependenciesProgress + (_isMainBegun ? MainRequestProgress : 0)) / 2;

    protected override bool LoadTick()
    {
        if (!_isMainBegun)
        {
            // MoveNext is true while dependencies are still loading. Once it is false the main
            // request begins, in the same tick and only once.
            if (_dependencies.MoveNext())
                return false;
            InitMainRequest();
            _isMainBegun = true;
        }
        return MainLoadTick();
    }

    protected override bool LoadFinish() => (Asset = MainLoadFinish()) != null;

    /// <summary>What it needs is broken off, too, unless others wait for it.</summary>
    public override void Abort()
    {
        if (IsDone)
            return;
        if (_isMainBegun)
            MainAbort();
        // Gives back the references that the holder took before it created this request. A second
        // call does nothing, since UnReference ignores a user it doesn't know.
        holder.LetGoOfNeeds();
    }

    // The bundle itself.
    protected abstract void InitMainRequest();
    protected abstract float MainRequestProgress { get; }
    protected abstract bool MainLoadTick();
    protected abstract Bundle? MainLoadFinish();
    protected abstract void MainAbort();
}

/// <summary>From a file.</summary>
public class AssetBundlePathLoadRequest(AssetBundleHolder holder, string path) : AssetBundleLoadRequest(holder)
{
    /// <summary>
    /// Null until InitMainRequest. For a download it stays null until the bytes are stored, hence
    /// the null checks in progress and finish.
    /// </summary>
    LoadOperation<Bundle>? _file;

    protected override void InitMainRequest() => _file = Bundle.Open(path);
    protected override float MainRequestProgress => _file?.Progress ?? 0;
    protected override bool MainLoadTick() => _file!.Done;
    protected override Bundle? MainLoadFinish() => _file?.Value;

    protected override void MainAbort()
    {
    }
}

/// <summary>From a server, by way of a file.</summary>
public sealed class AssetBundleUriLoadRequest(AssetBundleHolder holder, string uri)
    : AssetBundlePathLoadRequest(holder, PathOf(holder))
{
    readonly WebRequest _download = new("GET", uri);
    bool _isStored;

    protected override void InitMainRequest() => _download.Send();
    protected override float MainRequestProgress => (_download.Progress + base.MainRequestProgress) / 2;

    protected override bool MainLoadTick()
    {
        if (!_download.Done)
            return false;
        if (!_isStored)
            Store();
        // The error is checked first: after a failed Store no file was opened, and the base method
        // would fail on null. The load then ends with a null bundle.
        return HasError || base.MainLoadTick();
    }

    protected override void MainAbort() => _download.Abort();

    void Store()
    {
        _isStored = true;
        // Anything but 200 is an error. A 404 without an error text of its own becomes "the server
        // answered 404".
        if (_download.Status != 200)
            Error = _download.Error ?? $"the server answered {_download.Status}";
        else if (Files.Write(PathOf(Holder), _download.Bytes))
            base.InitMainRequest();
        else
            Error = "the disk refused it";
    }

    /// <summary>
    /// Static, because the base constructor's argument needs it before the instance exists. Store
    /// writes to the same path that the base class opens.
    /// </summary>
    static string PathOf(AssetBundleHolder bundle) => Files.Inside(Files.Temporary, bundle.Name);
}
