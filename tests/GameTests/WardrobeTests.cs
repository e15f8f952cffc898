/*
 * Checks the outfit lists against the meshes, pictures and roles they name, and against limits for
 * seams and triangles. The constructor starts the engine and flattens the category files into
 * _items, which the tests then only read. The way there leads from the global config through Files
 * and Paths to the single lists. The test runner makes a new instance for every case, so each has
 * its own engine, which Dispose stops.
 */
using System.Text.Json.Nodes;

namespace SnowTown;

/// <summary>The outfit lists as they ship.</summary>
public sealed class WardrobeTests : IDisposable
{
    /// <summary>
    /// Covers holds the places on the body that the item takes up. Two items with a place in common
    /// can't be worn together, and skin below a covered place isn't drawn.
    /// </summary>
    sealed record Item(string Category, string Id, HashSet<string> Covers, IReadOnlyList<string> Models,
        IReadOnlyList<string> Icons, bool LeavesCrownOpen);

    readonly List<Item> _items;

    public WardrobeTests()
    {
        Engine.Start(new() { IsScripted = true });
        // An item's own coverLayerId goes before its category's, which is used when the own one is
        // missing or empty. The text is split at comma and blank: "Top_Coat, Bottom_Pants" gives
        // two places. The engine has to be started before, since the lists come through Resources.
        _items = [.. Files("categoryConfigHolders").Select(Read)
            .SelectMany(category => category["itemHolders"]!.AsArray().Select(item => new Item(
            (string)category["id"]!,
            (string)item!["id"]!,
            [.. ((string)item["coverLayerId"]! is { Length: > 0 } own ? own : (string)category["coverLayerId"]!).Split(", ")],
            Paths(item["modelHolders"]!),
            Paths(item["spriteHolders"]!),
            (bool)item["leavesCrownOpen"]!)))];
    }

    public void Dispose()
    {
        Engine.Stop();
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// Names the path when a list is missing; otherwise the failure would come from the parser and
    /// not say which file it was.
    /// </summary>
    static JsonNode Read(string path) =>
        JsonNode.Parse((Resources.Get<TextFile>(path) ?? throw new InvalidOperationException($"No file '{path}'")).Text)!;

    static IReadOnlyList<string> Files(string list) => Paths(Read("asset_config/config_asset_global")[list]!);

    static IReadOnlyList<string> Paths(JsonNode holders) =>
        [.. holders.AsArray().Select(holder => (string)holder!["assetPath"]!)];

    [Fact]
    public void EverythingInTheListsExists()
    {
        // Gathers three kinds of gaps into one list, so a failure shows them together: models that
        // don't load, icons that don't load, and ids of a role's basic items that no category
        // contains.
        string[] missing =
        [
            .. _items.SelectMany(item => item.Models).Where(path => Resources.Get<ObjectTemplate>(path) == null),
            .. _items.SelectMany(item => item.Icons).Where(path => Resources.Get<Texture>(path) == null),
            .. Files("roleConfigHolders").SelectMany(role => Read(role)["basicItemIds"]!.AsArray().Select(id => (string)id!))
                .Where(id => !_items.Exists(item => item.Id == id)),
        ];
        Assert.Empty(missing);
    }

    [Theory]
    [InlineData("top", 13)]
    [InlineData("bottom", 9)]
    [InlineData("shoes", 8)]
    [InlineData("hair", 10)]
    [InlineData("hat", 8)]
    [InlineData("accessories", 10)]
    public void ShopsAreWellStockedAndNumberedWithoutGaps(string category, int least)
    {
        var ids = _items.Where(item => item.Category == category).Select(item => item.Id).ToList();
        Assert.True(ids.Count >= least);
        // Only ids that end in _001 are numbered, grouped by the word before the first underscore.
        // Their middle numbers must count up from 1 in the order of the list: top_001_001 followed
        // by top_003_001 fails, because top_002_001 was expected. Other endings still count
        // towards the least stock.
        foreach (var kind in ids.Where(id => id.EndsWith("_001")).GroupBy(id => id.Split('_')[0]))
            Assert.Equal(Enumerable.Range(1, kind.Count()).Select(n => $"{kind.Key}_{n:D3}_001"), kind);
    }

    /// <summary>Whatever is put on, something plain fits into the place that an item leaves, so nobody is ever bare.</summary>
    [Theory]
    [InlineData("top_001_001", "Top_Coat")]
    [InlineData("bottom_001_001", "Bottom_Pants")]
    [InlineData("shoes_001_001", "Bottom_Shoes")]
    public void PlainClothesTakeNothingElseAway(string id, string place) =>
        Assert.Equal([place], _items.Find(item => item.Id == id)!.Covers);

    /// <summary>Left and right are mirrored: a triangle on both sides would draw a ragged seam.</summary>
    [Fact]
    public void KnittingIsWholeBeforeAndBehindHer()
    {
        const float aside = 0.003f;   // metres
        // Takes the index list in threes and looks at each triangle's corners. One with corners at
        // -0.010, 0 and 0.004 reaches over the middle on both sides and counts as torn; one from
        // -0.002 to 0.010 stays within the 3 millimetres allowed. The first corner tells the weave
        // of the whole triangle.
        string[] torn =
        [
            .. from item in _items
               where item.Category is "top" or "hat"
               from path in item.Models
               let mesh = Resources.Get<Mesh>(path)!
               from part in mesh.Parts
               where part.Name == item.Category
               from triangle in mesh.Indices.Skip(part.FirstIndex).Take(part.IndexCount).Chunk(3)
               let corners = triangle.Select(corner => mesh.Figure[corner])
               where mesh.Looks[corners.First().Part].Weave == Weave.Knit
               where corners.Min(corner => corner.Place.X) < -aside && corners.Max(corner => corner.Place.X) > aside
               select path,
        ];
        // A torn model is listed once per bad triangle, so Distinct leaves each path once in the
        // message.
        Assert.Empty(torn.Distinct());
    }

    [Theory]
    [InlineData("", 20_000)]
    [InlineData("crowd/", 6_000)]
    public void TheHeaviestOutfitStaysCheapToDraw(string kind, int most)
    {
        string[] born = ["head", "body"];
        // The heaviest of each kind is taken on its own, as these can be combined freely.
        // Accessories count twice, for two worn at once.
        var rest = new[] { "shoes", "hair", "accessories" }.Sum(category => In(category).Max(Triangles)) + In("accessories")
            .Max(Triangles);
        foreach (var top in In("top"))
            foreach (var bottom in In("bottom"))
            {
                // A top that takes a place of the bottom, as a dress does, is worn alone.
                Item[] clothes = top.Covers.Overlaps(bottom.Covers) ? [top] : [top, bottom];
                // Head and body parts are drawn only where no chosen garment covers one of their
                // places. The foot is left out, since the sum above already has shoes in it.
                var skin = _items.Where(item =>
                    born.Contains(item.Category) && item.Id != "foot" && !clothes.Any(c => c.Covers.Overlaps(item.Covers)));
                // The lower bound of 1 makes an outfit without any triangles fail too.
                Assert.InRange(skin.Concat(clothes).Sum(Triangles) + rest, 1, most);
            }

        IEnumerable<Item> In(string category) => _items.Where(item => item.Category == category);

        // Builds the item to find its renderers, then looks up the mesh by the renderer's mesh
        // name with the kind in front: "" gives the full form, "crowd/" the plain one. Three
        // indices make one triangle.
        int Triangles(Item item) => item.Models.Sum(path =>
            Resources.Get<ObjectTemplate>(path)!.Create().GetAll<SkinnedRenderer>(Search.Below)
            .Sum(renderer => Resources.Get<Mesh>(kind + renderer.Mesh!.Name)!.Indices.Length / 3));
    }

    /// <summary>With fewer triangles they must not tear: her hair would be seen for a whole run on a slow computer.</summary>
    [Fact]
    public void HatsAndHelmetsStayWholeInTheirPlainForm()
    {
        // Compares surfaces, not triangle counts: the plain form may have far fewer triangles but
        // must keep 95 percent of the area. A shell of 0.20 may shrink to 0.19, and less than that
        // means a hole. Items that leave the crown open are passed over.
        string[] torn = [.. _items.Where(item => item.Category is "hat" or "helmet" && !item.LeavesCrownOpen)
            .SelectMany(item => item.Models).Distinct().Where(path => Shell("crowd/" + path) < 0.95f * Shell(path))];
        Assert.Empty(torn);

        // Measures only the largest part, so a small part that is lost or added doesn't blur the
        // result.
        static float Shell(string path)
        {
            var mesh = Resources.Get<Mesh>(path)!;
            return mesh.Parts.Max(part => Area(mesh.Figure, mesh.Indices.AsSpan(part.FirstIndex, part.IndexCount)));
        }

        // Half the length of the cross product of two sides is a triangle's area: sides of 1 and 1
        // at a right angle give 0.5. The corners must come in whole threes.
        static float Area(FigureVertex[] places, ReadOnlySpan<uint> corners)
        {
            var area = 0f;
            for (var i = 0; i < corners.Length; i += 3)
            {
                var a = places[corners[i]].Place;
                area += Vector3.Cross(places[corners[i + 1]].Place - a, places[corners[i + 2]].Place - a).Length() / 2;
            }
            return area;
        }
    }
}
