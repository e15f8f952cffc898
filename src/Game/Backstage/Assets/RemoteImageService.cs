/*
 * Hands out requests for pictures, already answered when the picture lies on disk. LoadRemoteImage
 * turns an asset into an address, and getCachedWWW turns that into a file path and tries Read. On
 * a miss it makes a request, returns it and starts Keep, which waits for the same request and
 * saves its bytes. Init has to run first, as StorageUrl is built from the two fields that it
 * fills.
 */
using System.IO;
using System.Security.Cryptography;
using System.Text;
using SnowTown.Foundation.Tasks;
using SnowTown.Kernel.Configuration;

namespace SnowTown.Backstage.Assets;

/// <summary>Fetches pictures from the web, and keeps each one on this computer.</summary>
public sealed class RemoteImageService
{
    const string Tag = nameof(RemoteImageService);
    const string _configBucketId = "storageBucketId";
    const int LongestName = 100;
    /// <summary>
    /// 8 &lt;&lt; 20 is 8,388,608; it is set as the limit of each download.
    /// </summary>
    const int LargestPicture = 8 << 20;
    const float Patience = 30;

    string _storageServer = "";
    string _bucketId = "";

    [Inject] public IRoutineRunner routineRunner { get; set; } = null!;
    [Inject] public ILogger logger { get; set; } = null!;

    /// <summary>Where the game's own pictures lie.</summary>
    public string StorageUrl
    {
        get
        {
            // Without a bucket the bare server address is returned and an error logged, so the
            // caller still gets a string.
            if (_bucketId != "")
                return $"{_storageServer}/{_bucketId}";
            logger.Log(LogKind.Error, Tag, "Cannot fetch image from storage, bucket Id is not defined");
            return _storageServer;
        }
    }

    [AfterInjection]
    public void Init()
    {
        var settings = FrameworkFiles.GetConfiguration("connection");
        // The server has a default when the settings lack it. The bucket has none and stays empty,
        // which StorageUrl checks.
        _storageServer = settings.ContainsKey("storageServer") ? settings["storageServer"] : VireoConstants.StorageServer;
        _bucketId = settings.ContainsKey(_configBucketId) ? settings[_configBucketId] : "";
    }

    /// <summary>Wait for the answer; its bytes are the picture.</summary>
    public WebRequest LoadRemoteImage(AssetData assetData)
    {
        // An Image carries its full address in value; a ServerImage carries only the part after
        // StorageUrl.
        if (assetData.assetType is AssetType.Image or AssetType.ServerImage)
            return getCachedWWW(assetData.assetType == AssetType.Image ? assetData.value : $"{StorageUrl}/{assetData.value}");
        // Other types still get a request, for an empty address, so the caller has something to
        // wait for in each case.
        logger.Log(LogKind.Error, Tag, "Attempting to loading remote image which is not of ServerImage type");
        return getCachedWWW("");
    }

    public WebRequest getCachedWWW(string url)
    {
        var path = PathOf(url);
        if (Read(url, path) is { } known)
        {
            Log.Info($"{Tag} - SUCCESS CACHE LOAD OF {url}");
            return WebRequest.Known(url, known);
        }
        var request = new WebRequest("GET", url) { Largest = LargestPicture };
        // The routine and the caller share one request object, so the picture is saved even if the
        // caller drops it.
        routineRunner.StartCoroutine(Keep(request, path));
        return request;
    }

    /// <summary>A name that tells the address, and a sum, since most addresses of one server begin alike.</summary>
    public static string PathOf(string url)
    {
        var bytes = Encoding.UTF8.GetBytes(url);
        // Base64 may contain a slash, which would split the file name into folders.
        var name = Convert.ToBase64String(bytes).Replace('/', '_');
        // Base64 is never shorter than its source, so cutting at url.Length stays in range: 40
        // ASCII characters give 56, cut to 40. Longer addresses are cut at 100.
        name = name[..Math.Min(LongestName, url.Length)];
        // The first 8 bytes of the hash, 16 hex digits, tell apart addresses whose shortened names
        // are equal.
        return Path.Combine(Files.Saved, "images", $"{name}.{Convert.ToHexStringLower(SHA256.HashData(bytes), 0, 8)}");
    }

    static IEnumerator Keep(WebRequest request, string path)
    {
        yield return request.Within(Patience);
        // The bytes are checked besides the error, so that an answer such as a web page isn't
        // stored as a picture.
        if (request.Error != null || !IsPicture(request.Bytes))
        {
            Log.Info($"{Tag} - WWW ERROR {request.Error ?? $"no picture came, status {request.Status}"}");
            yield break;
        }
        Log.Info($"{Tag} - SAVING DOWNLOAD  {request.Address} to {path}");
        if (Files.Write(path, request.Bytes))
            Log.Info($"{Tag} - SAVING DONE  {request.Address} to {path}");
    }

    /// <summary>Null when there is none; a damaged one goes away, and the picture is fetched again.</summary>
    static byte[]? Read(string url, string path)
    {
        try
        {
            if (!File.Exists(path))
                return null;
            Log.Info($"{Tag} - TRYING FROM CACHE {url}  file file://{path}");
            var bytes = File.ReadAllBytes(path);
            if (IsPicture(bytes))
                return bytes;
            // Left in place, the file would be read and refused at each request. From here the
            // method ends with null, which makes the caller fetch it.
            File.Delete(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{Tag}: {path} can't be read: {error.Message}");
        }
        return null;
    }

    /// <summary>
    /// Looks only at the beginning: the first four bytes of a PNG signature, or the FF D8 with
    /// which a JPEG starts. Input too short for either pattern, even empty, gives false.
    /// </summary>
    static bool IsPicture(ReadOnlySpan<byte> bytes) => bytes is [0x89, (byte)'P', (byte)'N', (byte)'G', ..] or [0xFF, 0xD8, ..];
}

static class VireoConstants
{
    /// <summary>Used where the settings name no other.</summary>
    public const string StorageServer = "https://storage.snowtown.invalid";
}
