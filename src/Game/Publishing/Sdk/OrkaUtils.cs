/*
 * Reads texts shipped with the game and offers small conversions around them.
 * ReadStreamingAssetsFile is the base: the configuration lookup and the package checks of
 * OrkaVersionsMgr both take an empty string as absence, so a missing, an unreadable and an empty
 * file count alike. The other helpers copy folders, write JSON and turn strings into enum values,
 * each without shared state.
 */
using System.IO;
using SnowTown.Data;
using SnowTown.Publishing.Privacy;

namespace SnowTown.Publishing.Sdk;

/// <summary>Small helpers of the publisher's kit for shipped files and texts.</summary>
public static class OrkaUtils
{
    /// <summary>Empty when there is none.</summary>
    public static string ReadStreamingAssetsFile(string relativePath)
    {
        try
        {
            // Stands inside the try, so that a path refused with one of the caught exceptions also
            // ends as a warning and an empty string.
            var file = Files.Inside(Files.Shipped, relativePath);
            return File.Exists(file) ? File.ReadAllText(file) : "";
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
        {
            Log.Warning($"{relativePath} can't be read: {error.Message}");
            return "";
        }
    }

    /// <summary>
    /// The order is the priority. Select is lazy, so reading stops at the first file with text;
    /// "{}" keeps the result an empty JSON object when none has any.
    /// </summary>
    public static string ReadOrkaConfigFromFile() =>
        new[] { "orka_google.json", "orka_amazon.json", "orka.json" }.Select(ReadStreamingAssetsFile)
            .FirstOrDefault(text => text != "", "{}");

    /// <summary>What is there already stays as it is, and ends the copying with an error.</summary>
    public static void DirectoryCopy(string source, string destination, bool copySubdirectories)
    {
        if (!Directory.Exists(source))
            throw new DirectoryNotFoundException($"Source directory does not exist or could not be found: {source}");
        Directory.CreateDirectory(destination);
        // Files go before subfolders, and nothing is rolled back: what was copied before an error
        // stays in the destination.
        foreach (var file in Directory.GetFiles(source))
            File.Copy(file, Path.Combine(destination, Path.GetFileName(file)));
        if (!copySubdirectories)
            return;
        foreach (var folder in Directory.GetDirectories(source))
            DirectoryCopy(folder, Path.Combine(destination, Path.GetFileName(folder)), copySubdirectories);
    }

    /// <summary>
    /// Joins pairs with a bare comma and puts " : " between key and value. An empty dictionary
    /// gives "{}", while null gives an empty string, which is not JSON.
    /// </summary>
    public static string BuildJsonStringFromDict(Dictionary<string, string>? texts) =>
        texts == null ? "" : $"{{{string.Join(',', texts.Select(text => $"{SavedJson.Write(text.Key)} : {SavedJson.Write(text.Value)}"))}}}";

    public static string BuildJsonStringFromDict(Dictionary<string, object?>? values) =>
        values == null ? "" : SavedJson.Write(values);

    /// <summary>
    /// Case doesn't matter, so "NPA" and "npa" give the same type. Null passes through the ?. and
    /// ends in UNKNOWN like any other text without a match.
    /// </summary>
    public static ConsentType StringToConsentType(string? text) => text?.ToLowerInvariant() switch
    {
        "pa" => ConsentType.PA,
        "npa" => ConsentType.NPA,
        "ua" => ConsentType.UA,
        "ne" => ConsentType.NE,
        _ => ConsentType.UNKNOWN,
    };

    /// <summary>The first whose name is part of the text, or the other way round.</summary>
    public static T GetEnumFromString<T>(string text) where T : struct, Enum
    {
        const StringComparison anyCase = StringComparison.OrdinalIgnoreCase;
        // Values are tried in the order of their numbers, not by best fit: with Ad = 0 and
        // AdBanner = 1, the text "AdBanner" gives Ad, since it contains that name. An empty text
        // is part of every name and so gives the first value.
        foreach (var value in Enum.GetValues<T>())
            if ($"{value}".Contains(text, anyCase) || text.Contains($"{value}", anyCase))
                return value;
        Log.Warning($"Didn't match enum {typeof(T).Name} value of {text}");
        // The default is the value numbered 0, even if the enum has no name for it; only the
        // warning tells it from a real match.
        return default;
    }

    public static void NativeLog(string line) => Log.Info($"{Clock.RealNow:0.0}:{line}");
}

/// <summary>Which of the publisher's packages are part of the game: each has left a note of its version.</summary>
public static class OrkaVersionsMgr
{
    const string Ending = ".kilnpackage";

    public static bool IsGLDInstalled => IsPackageExist("ORKAGameLevelData");
    public static bool IsRewardedAdsInstalled => IsPackageExist("ORKARewardedAds");
    public static bool IsMonetizationInstalled => IsPackageExist("ORKAMonetization");
    public static bool IsBannersInstalled => IsPackageExist("ORKABanners");
    public static bool IsSplashInstalled => IsPackageExist("ORKASplash");
    public static bool IsGoogleAnalyticsInstalled => IsPackageExist("ORKAGoogleAnalytics");
    public static bool IsCrashMonitoringToolInstalled => IsPackageExist("ORKACrashTool");
    public static bool IsAppsFlyerInstalled => IsPackageExist("ORKAAppsFlyer");

    public static bool IsPackageExist(string name)
    {
        // The ending is cut off and put back below, so "ORKABanners" and "ORKABanners.kilnpackage"
        // both lead to ORKABanners.kilnpackage.version.txt. The version itself isn't read out; any
        // text in the file counts as installed.
        var package = name.EndsWith(Ending, StringComparison.Ordinal) ? name[..^Ending.Length] : name;
        return OrkaUtils.ReadStreamingAssetsFile(Path.Combine("orka", "versions", $"{package}{Ending}.version.txt")) != "";
    }
}

/// <summary>Settings from outside. No experiment is running.</summary>
public sealed class OrkaExternalConfiguration : IOrkaService
{
    public bool Setup() => true;
    public string GetExperimentGroup() => "";
}
