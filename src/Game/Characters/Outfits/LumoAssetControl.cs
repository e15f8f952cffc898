using System.Text.Json;
using SnowTown.Characters.Wardrobe;
using SnowTown.Data;
using SnowTown.Presentation;

namespace SnowTown.Characters.Outfits;

// load the lists of clothes and roles; empty: the usual ones
public sealed class LumoAssetLoadConfigHolderSignal : Signal<string>;
public sealed class LumoAssetLoadConfigHolderFinishSignal : Signal<bool>;    // they are there, or couldn't be read

// Load these items under this request's id, and: they are loaded.
public sealed class LumoAssetRequestDressItemHolderSignal : Signal<List<LumoDressItemHolder>, string>;
public sealed class LumoAssetRequestDressItemHolderFinishSignal : Signal<List<LumoDressItemHolder>, string>;

/// <summary>
/// Loads the lists of clothes and roles, and whatever is to be worn. It answers before the asking call returns.
/// </summary>
public sealed class LumoAssetControl : GameView
{
    public const string DEFAULT_CONFIG_FILE_PATH = "asset_config/config_asset_global";

    [Inject] public LumoAssetLoadConfigHolderSignal dressLoadConfigHolderSignal { get; set; } = null!;
    [Inject] public LumoAssetLoadConfigHolderFinishSignal dressLoadConfigHolderFinishSignal { get; set; } = null!;
    [Inject] public LumoAssetRequestDressItemHolderSignal dressRequestItemHolderSignal { get; set; } = null!;
    [Inject] public LumoAssetRequestDressItemHolderFinishSignal dressRequestItemHolderFinishSignal { get; set; } = null!;

    /// <summary>Null until it has been read.</summary>
    public LumoAssetConfigHolder? ConfigHolder { get; private set; }

    /// <summary>The first attempt is over.</summary>
    public bool ConfigIsReady { get; private set; }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(dressLoadConfigHolderSignal, LoadConfigData);
        Listen(dressRequestItemHolderSignal, LoadItemHolderAssets);
    }

    public void LoadConfigData(string filePath)
    {
        var isRead = ConfigHolder != null || LoadConfigHolder(filePath);
        if (isRead)
            ConfigHolder!.LoadAsset();
        else
            Log.Error($"[{Object.Name}<{GetType().Name}>]->LoadConfigData: FAILED !");
        ProcessConfigData();
        ConfigIsReady = true;
        dressLoadConfigHolderFinishSignal.Dispatch(isRead);
    }

    public bool LoadConfigHolder(string? assetPath)
    {
        var path = string.IsNullOrEmpty(assetPath) ? DEFAULT_CONFIG_FILE_PATH : assetPath;
        if (Resources.Get<TextFile>(path) is not { } file)
        {
            Log.Error($"GLOBAL CONFIG LOAD FAILED: config data NOT exists in path: [{path}].");
            return false;
        }
        try
        {
            ConfigHolder = SavedJson.Read<LumoAssetConfigHolder>(file.Text);
            return true;
        }
        catch (JsonException)
        {
            ConfigHolder = null;
            Log.Error("GLOBAL CONFIG LOAD FAILED: config data parse failed!");
            return false;
        }
    }

    public void ProcessConfigData() => ConfigHolder?.LinkParent(null);

    public void LoadItemHolderAssets(List<LumoDressItemHolder> itemHolders, string requestId)
    {
        foreach (var item in itemHolders)
            item.LoadAsset();
        dressRequestItemHolderFinishSignal.Dispatch(itemHolders, requestId);
    }
}
