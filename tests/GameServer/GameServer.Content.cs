/*
 * Holds the content that is the same for everybody and maps the addresses it is fetched from.
 * Design stores rows of designers' tables with the time of their change, and TablesSince picks out
 * those a player hasn't got yet. Offer packs a bundle and lists it in the catalogue, while
 * pictures are made on request from their size and name.
 */
using System.IO;
using System.IO.Compression;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace SnowTown.Serving;

// What is the same for all players: designers' tables, pictures, bundles; and the reports they send.
public sealed partial class GameServer
{
    readonly Dictionary<(string Table, string Id), (string Row, string Changed)> _tables = [];
    readonly Dictionary<string, byte[]> _bundles = [];
    readonly JsonArray _catalogue = [];

    void MapContent()
    {
        _app.MapPost("/admin/gamedata/{table}", async (HttpRequest request, string table) =>
        {
            // A body that is no array counts as an empty one and still gets an OK. Each row needs
            // an id, since Design files it under that.
            foreach (var row in await JsonNode.ParseAsync(request.Body) as JsonArray ?? [])
                Design(TableOf(table), row!.ToJsonString());
            return Results.Ok();
        });
        _app.MapPost("/analytics/{report}", (string report) => Results.Ok());
        _app.MapGet("/players/{id:long}/avatar", (long id) => SnowPicture(128, 128, id.ToString()));
        _app.MapGet("/players/{id:long}/pushToken", (HttpRequest request, long id) => ForPlayer(request, id, _ => Results.Ok()));
        _app.MapGet("/pictures/{width:int}x{height:int}/{name}", (int width, int height, string name) =>
            SnowPicture(width, height, name));
        // A JSON node can have only one parent, so each answer gets its own copy of the catalogue.
        _app.MapGet("/api/assetcatalogs", () =>
            Json(new JsonArray(new JsonObject { ["assetbundle_set"] = _catalogue.DeepClone() })));
        _app.MapGet("/{name}.bundle", Bundle);
        _app.MapGet("/{platform}/assetbundle/{name}", Bundle);

        IResult Bundle(string name) => _bundles.TryGetValue(name, out var zip) ? Results.Bytes(zip) : Results.NotFound();
    }

    /// <summary>All players get this row of a designers' table with their next download.</summary>
    public void Design(string table, string row)
    {
        // The same table and id replace the older row and renew its time, so it goes out again.
        lock (_lock)
            _tables[(table, JsonNode.Parse(row)!["id"]!.ToString())] = (row, Now);
    }

    /// <summary>A bundle, by the asset paths and their files.</summary>
    public void Offer(string bundle, params (string Path, string File, byte[] Bytes)[] assets)
    {
        using var bytes = new MemoryStream();
        // The archive writes its directory when it is disposed, so this block must end before the
        // bytes are taken.
        using (var zip = new ZipArchive(bytes, ZipArchiveMode.Create, leaveOpen: true))
        {
            foreach (var asset in assets)
            {
                // Closed at the end of each round, because a new archive allows only one open
                // entry at a time.
                using var entry = zip.CreateEntry(asset.File).Open();
                entry.Write(asset.Bytes);
            }
        }
        _bundles[bundle] = bytes.ToArray();
        _catalogue.Add(new JsonObject
        {
            ["path"] = bundle,
            ["asset_set"] = new JsonArray([.. assets.Select(asset =>
                new JsonObject { ["path"] = asset.Path, ["name"] = Path.GetFileNameWithoutExtension(asset.File) })]),
        });
    }

    /// <summary>Developers' uploads say ItemGroup for item_group_config.</summary>
    static string TableOf(string name) =>
        Regex.Replace(name, "(?<!^)[A-Z]", start => "_" + start.Value).ToLowerInvariant() + "_config";

    /// <summary>
    /// Times are compared as text, so they must be written in a form that sorts by time. A row
    /// changed at the very date is sent again rather than missed, and without a date all rows go
    /// out.
    /// </summary>
    JsonObject TablesSince(string? date) => new(_tables.Where(row => string.CompareOrdinal(row.Value.Changed, date ?? "") >= 0)
        .GroupBy(row => row.Key.Table)
        .Select(table => KeyValuePair.Create(table.Key,
            (JsonNode?)new JsonArray([.. table.Select(row => JsonNode.Parse(row.Value.Row))]))));

    /// <summary>
    /// The size is checked before anything is painted: 2048 still works, 0 or 2049 is not found.
    /// </summary>
    static IResult SnowPicture(int width, int height, string name) =>
        width is > 0 and <= 2048 && height is > 0 and <= 2048
            ? Results.Bytes(Picture.Of(width, height, name), "image/png")
            : Results.NotFound();
}
