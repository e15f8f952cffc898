/*
 * Fetches an asset by its path and keeps it in AssetEntity: the asset itself or, in the JSON
 * variant, a further holder read from a text file. LoadProcess and LoadAsyncProcess both end in
 * Take, which stores the result and logs an error if there is none. A missing asset isn't reported
 * to the caller in any other way, so check AssetEntity for null after loading.
 */
using System.IO;
using System.Text.Json;
using SnowTown.Data;

namespace SnowTown.Kit.Holders;

/// <summary>One asset of the game's content.</summary>
public abstract class LumoAssetHolder<T> : LumoAssetHolderBase where T : EngineObject
{
    public string assetPath = "";

    /// <summary>None until it is loaded.</summary>
    public T? AssetEntity { get; private set; }

    public override string PrintContent(string indentations) => $"{base.PrintContent(indentations)}, assetPath={assetPath}";

    public override void LoadProcess() => Take(Resources.Get<T>(AssetPaths.Plain(assetPath)), nameof(LoadProcess));

    public override IEnumerator LoadAsyncProcess()
    {
        var load = Resources.Load<T>(AssetPaths.Plain(assetPath));
        yield return load;
        // The value is read only after the yield, when the load has had its time.
        Take(load.Value, nameof(LoadAsyncProcess));
    }

    public override void UnloadProcess() => AssetEntity = null;

    void Take(T? asset, string step)
    {
        // Stored even when null, so a failed reload also drops the asset held before.
        AssetEntity = asset;
        if (asset == null)
            Log.Error($"{GetType().Name}->{step}: asset load failed [{assetPath}].");
    }
}

/// <summary>A further holder, read from a JSON file of the game's content.</summary>
public abstract class LumoAssetJsonHolder<T> : LumoAssetHolderBase where T : LumoHolderBase
{
    public string assetPath = "";

    public T? AssetEntity { get; private set; }

    public override string PrintContent(string indentations) => $"{base.PrintContent(indentations)}, assetPath={assetPath}";

    public override void LoadProcess() => Take(Resources.Get<TextFile>(AssetPaths.Plain(assetPath)), nameof(LoadProcess));

    public override IEnumerator LoadAsyncProcess()
    {
        var load = Resources.Load<TextFile>(AssetPaths.Plain(assetPath));
        yield return load;
        Take(load.Value, nameof(LoadAsyncProcess));
    }

    public override void UnloadProcess() => AssetEntity = null;

    void Take(TextFile? file, string step)
    {
        // Cleared first: if Read throws, no holder from an earlier load stays behind.
        AssetEntity = null;
        var reason = "";
        try
        {
            // A missing file and a null from Read are logged without a reason, malformed JSON with
            // the parser's message. Exceptions other than JsonException reach the caller.
            AssetEntity = file == null ? null : SavedJson.Read<T>(file.Text);
        }
        catch (JsonException error)
        {
            reason = $" {error.Message}";
        }
        if (AssetEntity == null)
            Log.Error($"{GetType().Name}->{step}: asset load failed [{assetPath}].{reason}");
    }
}

/// <summary>
/// Only the last ending goes: "looks/dress.v2.json" becomes "looks/dress.v2", and a path without an
/// ending stays as it is.
/// </summary>
static class AssetPaths
{
    /// <summary>As resources are asked for: without the file's ending.</summary>
    public static string Plain(string path) => path[..^Path.GetExtension(path).Length];
}
