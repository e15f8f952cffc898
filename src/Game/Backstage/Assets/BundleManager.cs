/*
 * Gets bundles by name and version, from memory, from a file or from the server, in that order.
 * DownloadAndCache is the path through all three: it asks _bundles, then looks for the file, lets
 * Download write it if need be, opens it and passes the bundle or null to the handler. Keep puts
 * an opened bundle into _bundles and has CollectGarbage make room first. The GetBundle with a
 * handler starts this as a routine; the one without only looks into _bundles.
 */
using System.IO;
using System.Net;
using System.Security.Cryptography;
using System.Text;
using SnowTown.Backstage.Online;
using SnowTown.Foundation.Logging;
using SnowTown.Foundation.Tasks;
using WebRequest = Kiln.WebRequest;

namespace SnowTown.Backstage.Assets;

// For whoever shows how a download goes.
public sealed class DownloadStartedSignal : Signal<string>;
public sealed class DownloadFinishedSignal : Signal<string>;
public sealed class DownloadAbortedSignal : Signal<string>;

/// <summary>Fetches bundles from a server. All are kept as files, and a few that are asked for often stay open.</summary>
public class BundleManager : TaskFactory
{
    const string Module = nameof(BundleManager);
    const float Patience = 60;

    public int memoryCachedBundles = 3;
    public ServerAddress bundleServerAddress = new() { ip = "127.0.0.1", port = 8080 };

    /// <summary>Off: everything is fetched anew.</summary>
    public bool maintainBundleCache = true;

    /// <summary>
    /// Keyed by bundle name, with one version for each; a request for another version misses and
    /// later replaces the entry.
    /// </summary>
    readonly Dictionary<string, LoadedBundle> _bundles = [];

    sealed class LoadedBundle(Bundle bundle, int version)
    {
        readonly float _initialRequest = Clock.Now;
        int _numRequests = 1;

        public int Version => version;
        /// <summary>
        /// Requests per unit of time since opening, the opening itself counted as one: two more
        /// requests within 10 units give 3 / 10 = 0.3. At the very moment of opening the float
        /// division gives infinity, so a fresh bundle isn't the first to go.
        /// </summary>
        public float RequestFrequency => _numRequests / (Clock.Now - _initialRequest);

        /// <summary>
        /// Each use has to come through here, or the count that decides which bundle is let go
        /// falls behind.
        /// </summary>
        public Bundle Ask()
        {
            _numRequests++;
            return bundle;
        }
    }

    static string Folder => Path.Combine(Files.Temporary, "bundles");

    public Routine GetBundle(string bundleUrl, Action<Bundle?> handler, int version) =>
        StartCoroutine(() => DownloadAndCache(bundleUrl, handler, version));

    /// <summary>Only when it is open already; null otherwise.</summary>
    public Bundle? GetBundle(string bundleUrl, int version) =>
        _bundles.TryGetValue(bundleUrl, out var known) && known.Version == version ? known.Ask() : null;

    public string GetBundleUrl(string bundleName) => $"{Root(bundleServerAddress)}/{bundleName}.bundle";

    /// <summary>Plain HTTP is for this computer only.</summary>
    protected static string Root(ServerAddress server) =>
        $"{(IPAddress.TryParse(server.ip, out var ip) && IPAddress.IsLoopback(ip) ? "http" : "https")}://{server}";

    public IEnumerator DownloadAndCache(string bundleName, Action<Bundle?> handler, int version)
    {
        if (GetBundle(bundleName, version) is { } known)
        {
            handler(known);
            yield break;
        }
        var url = GetBundleUrl(bundleName);
        CoreLogger.LogInfo(Module, $"for bundle {bundleName}, full url is {url}");
        // Address and version both go into the file name, so a new version doesn't pick up the
        // file of an older one.
        var file = FileOf(url, version);
        // Empty means no failure so far, and it stays so when the file is there and no download is
        // needed.
        var failure = "";
        if (!maintainBundleCache || !File.Exists(file))
            yield return Download(url, file, reason => failure = reason);
        // After a failed download nothing is opened, even if an older file still lies there.
        var bundle = failure == "" ? Bundle.Open(file) : null;
        yield return bundle;
        if (bundle?.Value == null)
        {
            CoreLogger.LogWarning(Object.Name, $"unable to retrieve bundle {url}:{failure}");
            // A file that can't be opened would be found again at the next request and fail again;
            // without it, that request downloads anew.
            if (File.Exists(file))
                File.Delete(file);
        }
        else
        {
            CoreLogger.LogDebug(Module, $"successfully retrieved bundle {bundleName} from {url}");
            Keep(bundleName, bundle.Value, version);
        }
        // The handler is called on failure as well, with null, so whoever waits for it gets an
        // answer.
        handler(bundle?.Value);
    }

    static IEnumerator Download(string url, string file, Action<string> fail)
    {
        var download = new WebRequest("GET", url);
        yield return download.Within(Patience);
        // Any status but 200 is a failure. The request's own error is the reason given, and the
        // status where it has none.
        if (download.Status != 200)
            fail(download.Error ?? $"the server answered {download.Status}");
        else if (!Files.Write(file, download.Bytes))
            fail("it can't be kept");
    }

    void Keep(string name, Bundle bundle, int version)
    {
        // Replacing a version leaves the count as it was, so room is made only for a name that is
        // new.
        if (_bundles.Remove(name, out var old))
        {
            CoreLogger.LogDebug(Module,
                $"New version ({version}) of bundle {name} retrieved - unloading old version ({old.Version}) and caching new one");
        }
        else
        {
            CollectGarbage();
            CoreLogger.LogDebug(Module, $"caching version {version} of bundle {name}");
        }
        _bundles[name] = new(bundle, version);
    }

    /// <summary>
    /// Lets go of the one that is asked for least, when there are too many. It isn't closed: somebody may just be reading it.
    /// </summary>
    public void CollectGarbage()
    {
        // Runs before the new bundle is added. With the limit at 3, a fourth still fits; at four,
        // one goes and the new one makes four again.
        if (_bundles.Count > memoryCachedBundles)
            _bundles.Remove(_bundles.MinBy(entry => entry.Value.RequestFrequency).Key);
    }

    /// <summary>Names come from a server, so they never become part of a path.</summary>
    static string FileOf(string url, int version) =>
        Path.Combine(Folder, $"{Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(url)), 0, 12)}.{version}.zip");
}
