/*
 * Packs one config row into a JSON array of a single element, turns its table's name into the
 * server's spelling and hands both to Ask.
 */
using System.Text;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using SnowTown.Backstage.Online.Transport;
using SnowTown.Data;
using SnowTown.Foundation.Extensions;

namespace SnowTown.Backstage.Online.Sync;

// Developers send rows of the designers' tables to all players, from a scene made for that.
public sealed partial class ModelSyncService
{
    public IEnumerator UploadConfig(IConfigData data)
    {
        if (App.IsDeveloper && Scenes.Current.Contains("Upload"))
            yield return Ask(RequestType.UploadConfig, HandleUploadConfigRepsonse, BodyOf(data),
                ServerTableOf(data.GetTableName()));
        else
            Log.Error("Configurations can only be uploaded by developers, from an upload scene");
    }

    void HandleUploadConfigRepsonse(RequestResult result, string response)
    {
        if (result == RequestResult.Ok)
        {
            Note($"HandleUploadConfigRepsonse (result={result})\nresponse={response.SSubstring(LongestInLog)}");
            return;
        }
        Log.Error($"Error response: {result} response: {response.SSubstring(LongestInLog)}");
        HandleErrorResponse(result, response);
    }

    static string BodyOf(IConfigData data)
    {
        var text = SavedJson.Write(data);
        // A blob goes as Base64 of its UTF-8 JSON in "data", the packed form that ServerReply
        // opens again.
        var row = data.IsBlob()
            ? new JsonObject { ["data"] = Convert.ToBase64String(Encoding.UTF8.GetBytes(text)) }
            : JsonNode.Parse(text)!;
        // Set last, so that a blob's id stands beside "data" and not inside the packed text.
        row["id"] = data.GetId();
        return new JsonArray(row).ToJsonString();
    }

    /// <summary>ItemGroup for item_group_config.</summary>
    static string ServerTableOf(string table)
    {
        // For item_group_config this leaves item_group; WordStart then matches "i" and "_g", and
        // of each match only the last character is kept, in upper case.
        var name = table.Replace("_Config", "").Replace("_config", "");
        return name == ""
            ? throw new ArgumentException("Error - empty or null input as table name")
            : WordStart().Replace(name, start => start.Value[^1..].ToUpperInvariant());
    }

    /// <summary>
    /// An underscore before a digit or a capital is no match and stays: item_2 becomes Item_2.
    /// </summary>
    [GeneratedRegex("^.|_[a-z]")]
    private static partial Regex WordStart();
}
