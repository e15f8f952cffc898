namespace SnowTown.Publishing.Device;

/// <summary>Stores for which the game can be built.</summary>
public enum MultiPlatformType
{
    iOS,
    GooglePlay,
    Amazon,
}

/// <summary>Ways in which the screen may be held.</summary>
[Flags]
public enum Orientation
{
    Portrait = 1,
    PortraitUpsideDown = 2,
    LandscapeRight = 4,
    LandscapeLeft = 8,
}

/// <summary>How the game is built for one store. Passwords are told to a build, never kept here.</summary>
public sealed class MultiPlatformItem
{
    const string Icons = "_Game/Lumora/GameCommon/PublishIcons/";

    public bool foldout = true, isSelected, splitBinary;
    public MultiPlatformType curPlatform;
    public string bundleId = "", bundleVersion = "0.0.1", iconFolder = "", scriptingDefs = "";
    public Orientation allowOrientations;
    public int bundleVersionCode = 1;
    public string keystoreName = "AndroidKeyStore/norvale.keystore", keystorePass = "", keyaliasName = "norvale",
        keyaliasPass = "";

    public static MultiPlatformItem For(MultiPlatformType store)
    {
        const Orientation anyLandscape = Orientation.LandscapeLeft | Orientation.LandscapeRight;
        var (icons, symbols, held) = store switch
        {
            MultiPlatformType.iOS => ("iOS", "NO_GPGS", anyLandscape),
            MultiPlatformType.GooglePlay => ("GP", "", anyLandscape),
            _ => ("AM", "AMAZON", Orientation.LandscapeLeft),
        };
        return new() { curPlatform = store, iconFolder = Icons + icons, scriptingDefs = symbols, allowOrientations = held };
    }
}

public sealed class GlobalSettingData : EngineObject
{
    public bool isDebugMode;
    public List<MultiPlatformItem> allPlatformItems = [.. Enum.GetValues<MultiPlatformType>().Select(MultiPlatformItem.For)];

    /// <summary>Null where none is shipped.</summary>
    public static GlobalSettingData? Instance => Resources.Get<GlobalSettingData>(nameof(GlobalSettingData));
}
