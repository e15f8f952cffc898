/*
 * Writes the boys into the outfit lists and describes each role as JSON. Categories names the
 * items and the models they use; Roles picks from those items by id. Both number the boys by their
 * place in Boy.All, so they agree only while that order and the hair ids do.
 */
using System.Text.Json.Nodes;
using SnowTown.Art.Figures;

namespace SnowTown.Art.Wardrobe.Boys;

/// <summary>
/// The boys as the outfit lists name them: ten friends with a role each, and guests who wear what they are given.
/// </summary>
static class BoysLists
{
    /// <summary>
    /// Has to cover every boy in Boy.All: a role asks for the body item of its own number, and only
    /// numbers up to this one are listed.
    /// </summary>
    const int Colors = 10;

    /// <summary>Bodies come in ten colours that share their models: the game colours them by the role.</summary>
    public static IEnumerable<OutfitLists.Category> Categories =>
    [
        new("boy_player", true, "None", [new("boy_player", "", "boy_player")]),
        Body("boy_head", "Head_Skin, Head_Eyebrow, Head_Eyelash"), Body("boy_eyes", "Head_Eyeball"), Body("boy_body", "Top_Neck"),
        Body("boy_hand", "Top_Bracelet"),
        new("boy_hair", true, "Head_Hair", Boy.All.Select(boy => new OutfitLists.Item(boy.Hair.Id, "", boy.Hair.Id))),
        new(Boy.Suit, true, "None", Items(Boy.All.Select(boy => boy.Clothes))),
        .. Boy.Guests.GroupBy(clothes => clothes.Kind)
        .Select(kind => new OutfitLists.Category(kind.Key, true, "None", Items(kind))),
    ];

    /// <summary>
    /// Ten ids, one model: boy_head_001 to boy_head_010 all point to boy_head.
    /// </summary>
    static OutfitLists.Category Body(string kind, string covers) =>
        new(kind, true, covers, Enumerable.Range(1, Colors).Select(i => new OutfitLists.Item($"{kind}_{i:D3}", "", kind)));

    static IEnumerable<OutfitLists.Item> Items(IEnumerable<BoysClothes> clothes) =>
        clothes.Select(c => new OutfitLists.Item(c.Id, c.Covers, c.Id));

    /// <summary>
    /// Each friend wears his one suit; the NPC role has the first boy's body with three guest items
    /// instead. The holders are built anew on each enumeration, which matters because a JSON node
    /// can have only one parent.
    /// </summary>
    public static IEnumerable<(string Role, JsonObject Holder)> Roles =>
        Boy.All.Select((boy, i) => (boy.Name, Role(boy, i, boy.Clothes.Id)))
            .Append(("NPC", Role(Boy.All[0], 0, "boy_top_001", "boy_bottom_001", "boy_shoes_001")));

    /// <summary>
    /// The number counts from zero: Evan's 1 gives boy_head_002 to boy_hair_002 but eyebrow 1. The
    /// size is multiplied by Taller because BoysWorkshop.Packer divides the meshes by it.
    /// </summary>
    static JsonObject Role(Boy boy, int number, params IEnumerable<string> clothes) => new()
    {
        ["boneItemId"] = "boy_player",
        ["basicItemIds"] = new JsonArray([.. BodyOf(number + 1).Concat(clothes).Select(id => JsonValue.Create(id))]),
        ["enableShadow"] = true,
        ["size"] = boy.Size * BoyShape.Taller,
        ["hasFreckles"] = boy.HasFreckles,
        ["features"] = new JsonObject
        {
            ["Face"] = boy.Face.Face, ["Eye"] = boy.Face.Eyes, ["Nose"] = boy.Face.Nose, ["Mouth"] = boy.Face.Mouth,
            ["Skin"] = boy.Skin, ["Eyecolor"] = boy.Eyes, ["Eyebrow"] = number,
        },
    };

    static IEnumerable<string> BodyOf(int number) =>
        new[] { "boy_head", "boy_eyes", "boy_body", "boy_hand", "boy_hair" }.Select(kind => $"{kind}_{number:D3}");
}
