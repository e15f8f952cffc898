namespace SnowTown.Publishing.Services;

/// <summary>Sets up the publisher's services; the start of the game waits for its promise.</summary>
public interface IOrkaCoreInitializer
{
    bool Done { get; }
    Promise Init();
}

public interface IOrkaCoreServices
{
    /// <summary>True when the publisher has taken this press of the back key for itself.</summary>
    bool OnBackPressed();
}

public interface IAppInfo
{
    string ApplicationId { get; }
    string BundleIdentifier { get; }
    string BundleVersion { get; }
}

public sealed class NullOrkaCoreInitializer : IOrkaCoreInitializer
{
    readonly Promise _done = new();

    public bool Done => true;

    public Promise Init()
    {
        _done.Resolve();
        return _done;
    }
}

public sealed class NullOrkaCoreServices : IOrkaCoreServices
{
    public bool OnBackPressed() => false;
}

public sealed class NullAppInfoService : IAppInfo
{
    public string ApplicationId => nameof(NullAppInfoService);
    public string BundleIdentifier => "NullBundleIdentifier";
    public string BundleVersion => "0";
}
