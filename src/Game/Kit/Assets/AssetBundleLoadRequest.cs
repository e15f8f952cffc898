using System.IO;

namespace SnowTown.Kit.Assets;

/// <summary>A bundle, after all bundles that it needs.</summary>
public class AssetBundleLoadRequest(AssetBundleHolder holder, string path) : LoadRequest
{
    // All are held from the beginning, so that whoever breaks off lets go of all.
    readonly GroupLoadRequest<LoadRequest?> _dependencies =
        new([.. holder.Dependencies.Select(dependency => dependency.TakeHold())], request => request);
    LoadOperation<Bundle>? _file;

    public AssetBundleHolder Holder => holder;
    public Bundle? Asset { get; private set; }
    public float DependenciesProgress => _dependencies.Progress;

    protected override float RequestProgress => (DependenciesProgress + (_file?.Progress ?? 0)) / 2;

    protected override bool LoadTick()
    {
        if (_dependencies.MoveNext() || !IsFileHere())
            return false;
        _file ??= Bundle.Open(path);
        return _file.Done;
    }

    /// <summary>The file lies where it shall be read.</summary>
    protected virtual bool IsFileHere() => true;

    protected override bool LoadFinish() => (Asset = _file!.Value) != null;

    public override void Abort() => _dependencies.Abort();
}

/// <summary>The same from a server; the file is fetched first.</summary>
public sealed class AssetBundleUriLoadRequest(AssetBundleHolder holder, string uri)
    : AssetBundleLoadRequest(holder, Files.Inside(Files.Temporary, holder.Name))
{
    readonly WebRequest _download = new("GET", uri);
    bool _isSent;
    bool _isStored;

    protected override bool IsFileHere()
    {
        if (!_isSent)
            _download.Send();
        _isSent = true;
        if (!_download.Done || _isStored)
            return _isStored;
        _isStored = true;
        var path = Files.Inside(Files.Temporary, Holder.Name);
        if (_download.Status == 200)
            Files.Write(path, _download.Bytes);
        else
            File.Delete(path);
        Error = _download.Error ?? (_download.Status == 200 ? null : $"the server answered {_download.Status}");
        return true;
    }

    public override void Abort()
    {
        base.Abort();
        _download.Abort();
    }
}
