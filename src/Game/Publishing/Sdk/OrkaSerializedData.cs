/*
 * Two sets of facts that travel with the game, build details and publisher settings. Each Instance
 * looks up a resource stored under its class name; if there is none, that read makes a new object
 * with the defaults.
 */
namespace SnowTown.Publishing.Sdk;

/// <summary>What a build notes about itself.</summary>
public sealed class OrkaSerializedData : EngineObject
{
    const string Core = "ORKACore:";

    public string kilnVersion = "", productName = App.Name, bundleIdentifier = App.Name, bundleVersion = App.Version;
    public string androidBundleVersionCode = "", orkaVersion = "", buildTime = "", kilnScriptingBackend = "";

    public static OrkaSerializedData Instance => Resources.Get<OrkaSerializedData>(nameof(OrkaSerializedData)) ?? new();

    /// <summary>
    /// Takes what stands between the marker and the next comma: "ORKACore:1.2,Other:3" gives "1.2".
    /// The Contains test guards index 1, which doesn't exist without the marker.
    /// </summary>
    public string orkaCoreVersion => orkaVersion.Contains(Core) ? orkaVersion.Split(Core)[1].Split(',')[0] : "";

    public override string ToString() => string.Join(' ',
        kilnVersion, productName, bundleIdentifier, bundleVersion, androidBundleVersionCode, orkaVersion, buildTime,
            kilnScriptingBackend);
}

public sealed class OrkaInternalSettingsData : EngineObject
{
    public bool socialGamePackage;

    public static OrkaInternalSettingsData Instance =>
        Resources.Get<OrkaInternalSettingsData>(nameof(OrkaInternalSettingsData)) ?? new();

    public override string ToString() => $"socialGamePackage:{socialGamePackage}";
}
