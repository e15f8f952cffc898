using System.Text.Json;
using System.Text.Json.Nodes;
using SnowTown.Art.Wardrobe.Boys;
using SnowTown.Art.Wardrobe.SkiSets;

namespace SnowTown.Art.Wardrobe;

/// <summary>
/// The files that tell the game which items there are, what each is made of, what it takes away from others, and what every
/// girl starts with. They are written from the wardrobe itself, so they can't name anything that isn't there.
/// </summary>
static class OutfitLists
{
    const string Folder = "asset_config/";

    /// <summary>
    /// An item as the lists describe it. Without a model it is worn in name only: skis and poles are held in the hands, a body is
    /// there already.
    /// </summary>
    public readonly record struct Item(string Id, string Covers, string? Model, bool LeavesCrownOpen = false);

    /// <param name="IsMain">Comes back by itself when another item sets its place free, and is part of every suit.</param>
    public readonly record struct Category(string Id, bool IsMain, string Covers, IEnumerable<Item> Items);

    static readonly Category[] Categories =
    [
        new("player", true, "None", [new("player", "", "player")]),
        new("head", true, "Head_Skin", NatureIn("head")),
        new("body", true, "Top_Skin", NatureIn("body")),
        new("foot", false, "Bottom_Shoes", NatureIn("foot")),
        new("hair", true, "Head_Hair", Hairdos.All.Select(h => new Item(h.Id, "", h.Model))),
        new("hair_hat", false, "Head_Hair_Hat", Hairdos.All.Select(h => new Item("hair_hat_" + h.Id[5..], "", h.Model + "_t"))),
        new("top", true, "Top_Coat", ClothesInTwoColors(Tops.All)),
        new("bottom", true, "Bottom_Pants", ClothesInTwoColors(Bottoms.All)),
        new("shoes", true, "Bottom_Shoes", ClothesInTwoColors(Shoes.All)),
        new("hat", false, "Head_Hat", Clothes(Hats.All)),
        new("accessories", false, "Head_Earring", Clothes(Accessories.All)),
        new("skis", false, "Ski_Board", Gear("skis")),
        new("skipoles", false, "Ski_Poles", Gear("ski_poles")),
        new("goggles", false, "Head_Glasses", Clothes(Accessories.Goggles)),
        new("gloves", false, "Top_Gloves", Clothes(Accessories.Gloves)),
        new("helmet", false, "Head_Hat", Clothes(Hats.Helmets)),
        new("towel", false, "Head_Hat", [new("towel", Towels.Towel.Covers, Towels.Towel.Model)]),
        .. BoysLists.Categories,
        new("hospital", false, "None",
            [new(Nightshirts.Starry.Id, Nightshirts.Starry.Covers, Nightshirts.Starry.Model), new("body_all", "", null)]),
    ];

    /// <summary>What the shops offer, in the order of their lists.</summary>
    static readonly string[] Offered =
        ["top", "bottom", "shoes", "hat", "accessories", "hair", "hair_hat", "skis", "skipoles", "goggles", "gloves", "helmet"];

    /// <summary>The shop's wheel begins with what the snow outside asks for.</summary>
    static readonly string[] First =
    [
        "top_006_001", "top_012_001", "top_007_001", "bottom_010_001", "bottom_008_001", "bottom_007_001", "shoes_010_001",
        "shoes_011_001", "shoes_004_001",
    ];

    /// <summary>
    /// Opponents on the ski jump put theirs on by chance: all of it is warm, any piece goes with any other, and no top brings
    /// trousers of its own.
    /// </summary>
    static readonly string[] ForJumpers =
    [
        "top_004_001", "top_006_002", "top_007_002", "top_017_001", "top_018_001", "top_019_001",
        "bottom_005_001", "bottom_007_001", "bottom_010_001",
        "shoes_009_001", "shoes_010_001", "shoes_011_001",
        "scarfs_005_001", "scarfs_006_001", "scarfs_007_001",
        "gloves_001_001", "gloves_002_001", "gloves_005_001",
        "goggles_001_001", "goggles_002_001", "goggles_005_001",
        "helmet_001_001", "helmet_002_001", "helmet_003_001", "helmet_005_001",
        "skis_002_001", "skis_002_002", "skis_002_003", "skis_003_001", "skis_003_004", "skis_004_002",
    ];

    /// <summary>These have a picture of their own.</summary>
    static readonly string[] Shown = [.. Offered.Except(["hair_hat"])];

    static readonly string[] Always =
        ["head", "body", "body_neck", "arm", "hand", "leg", "hair_001_001", "top_001_001", "bottom_001_001", "shoes_001_001"];

    static IEnumerable<(string Role, JsonObject Holder)> Roles =>
        [("common", Girls([])), ("jump", Girls([], "jump")),
            .. Girl.All.Select(girl => (girl.Role, Girls(girl.Outfit.Select(model => model + "_001")))), .. BoysLists.Roles];

    /// <param name="outfit">What she wears at first, besides what everybody has.</param>
    /// <param name="wardrobe">What there is for her.</param>
    static JsonObject Girls(IEnumerable<string> outfit, string wardrobe = "common") => new()
    {
        ["dressId"] = wardrobe,
        ["basicItemIds"] = Texts([.. Always, .. outfit]),
        ["enableShadow"] = true,
    };

    public static void Write(PackWriter pack)
    {
        foreach (var category in Categories)
            Add(pack, PathOf("category", category.Id), Describe(category));
        Add(pack, PathOf("dress", "common"), Wardrobe("common", OnOffer));
        Add(pack, PathOf("dress", "jump"), Wardrobe("jump", [.. OnOffer.Where(item => item.Id.StartsWith("hair")),
            .. ForJumpers.Select(id => OnOffer.First(item => item.Id == id))]));
        Add(pack, PathOf("body", "common"), Body());
        foreach (var (role, holder) in Roles)
        {
            holder["id"] = role;
            Add(pack, PathOf("role", role), holder);
        }
        Add(pack, Folder + "config_asset_global", new()
        {
            ["categoryConfigHolders"] = Files("category", Categories.Select(c => c.Id)),
            ["roleDressConfigHolders"] = Files("dress", ["common", "jump"]),
            ["roleBodyConfigHolders"] = Files("body", ["common"]),
            ["roleConfigHolders"] = Files("role", Roles.Select(r => r.Role)),
        });
    }

    static JsonObject Describe(Category category) => new()
    {
        ["id"] = category.Id,
        ["coverLayerId"] = category.Covers,
        ["isMain"] = category.IsMain,
        ["itemHolders"] = List(category.Items, item => new()
        {
            ["id"] = item.Id,
            ["coverLayerId"] = item.Covers,
            ["leavesCrownOpen"] = item.LeavesCrownOpen,
            ["modelHolders"] = List<string>(item.Model is null ? [] : [item.Model], model =>
                new() { ["assetPath"] = Shelf.PathOf(category.Id, model) }),
            ["spriteHolders"] = List<string>(Shown.Contains(category.Id) ? [item.Id] : [], id =>
                new() { ["assetPath"] = Shelf.IconOf(id) }),
        }),
    };

    static JsonObject Wardrobe(string id, IEnumerable<Item> items) => new()
    {
        ["id"] = id,
        ["sceneHolders"] = List(["common"], scene => new()
        {
            ["id"] = scene,
            ["itemHolders"] = List(items, item => new() { ["id"] = item.Id }),
        }),
    };

    static IEnumerable<Item> OnOffer => Offered.SelectMany(kind => Categories.Where(c => c.Id == kind))
        .SelectMany(c => c.Items.OrderBy(PlaceInShop));

    static int PlaceInShop(Item item) => Array.IndexOf(First, item.Id) is >= 0 and var place ? place : First.Length;

    static JsonObject Body() => new()
    {
        ["id"] = "common",
        ["bodyBones"] = new JsonObject
        {
            ["Root"] = "Bip001",
            ["Head"] = "Bip001 Head",
            ["Body"] = "Bip001 Spine2",
            ["FootLeft"] = "Bip001 L Foot",
            ["FootRight"] = "Bip001 R Foot",
        },
        ["bodyRenderers"] = new JsonObject
        {
            ["Head"] = "head",
            ["Body"] = "body",
            ["Eyelash"] = "eyelash",
            ["EyeBall"] = "eyeball",
            ["EyeBrow"] = "eyebrow",
            ["EyeLine"] = "eyeline",
            ["Mouth"] = "mouth",
            ["Hand"] = "hand",
            ["Leg"] = "leg",
            ["Arm"] = "arm",
            ["body_neck"] = "body_neck",
        },
    };

    static IEnumerable<Item> Clothes(Garment[] garments) =>
        garments.Select(g => new Item(g.Id, g.Covers, g.Model, g.LeavesCrownOpen));

    static IEnumerable<Item> ClothesInTwoColors(Garment[] garments) =>
        Clothes(garments).Concat(Dyed.AllOf(garments).Select(dyed => new Item(dyed.Id, dyed.Garment.Covers, dyed.Id)));

    static IEnumerable<Item> Gear(string kind) => SkiSet.All.Select((_, i) => new Item(SkiGear.IdOf(kind, i), "", null));

    static IEnumerable<Item> NatureIn(string category) =>
        Nature.All.Where(n => Shelf.CategoryOf(n.Id) == category).Select(n => new Item(n.Id, n.Covers, n.Id));

    static string PathOf(string kind, string id) => $"{Folder}{kind}_{id}";

    static JsonArray Files(string kind, IEnumerable<string> ids) =>
        List(ids, id => new() { ["id"] = id, ["assetPath"] = PathOf(kind, id) });

    static JsonArray List<T>(IEnumerable<T> items, Func<T, JsonObject> describe) => [.. items.Select(describe)];

    static JsonArray Texts(string[] texts) => [.. texts.Select(t => JsonValue.Create(t))];

    static void Add(PackWriter pack, string path, JsonObject content) =>
        pack.Add(path, new TextFile(JsonSerializer.SerializeToUtf8Bytes(content)));
}
