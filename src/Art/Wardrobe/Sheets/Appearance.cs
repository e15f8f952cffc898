using SnowTown.Art.Figures.Tailoring;

namespace SnowTown.Art.Wardrobe.Sheets;

/// <summary>
/// All that decides how a girl looks, taken out of the tables of girls and clothes: a picture of her depends on nothing else
/// there.
/// </summary>
/// <param name="Shapes">Blend shapes that make her face.</param>
/// <param name="Blush">The texture on her cheeks.</param>
/// <param name="Worn">Her skin and clothes: the name of each renderer, and where its mesh lies.</param>
sealed record Appearance(string[] Shapes, Color Skin, Color Eyes, Color Brows, Color Hair, string Blush,
    (string Renderer, string Path)[] Worn)
{
    public const string FaceSkin = "texture/face/skin", NoPaint = "texture/face/clear";

    /// <summary>What a portrait shows of a body.</summary>
    static readonly string[] BustOf = ["head", "body_neck"];

    /// <param name="clothes">Models such as top_002.</param>
    public static Appearance Of(Girl girl, IReadOnlyList<string> clothes, bool isBust = false)
    {
        var covered = Garment.All.Where(g => clothes.Contains(g.Model)).SelectMany(g => g.Covers.Split(", ")).ToHashSet();
        var nature = Nature.All.Where(n =>
            !n.Covers.Split(", ").Any(covered.Contains) && n.Id != "foot" && (!isBust || BustOf.Contains(n.Id)));
        var hairFolder = covered.Contains("Head_Hat") ? "hair_hat" : "hair";
        return new(
            [.. girl.Shapes],
            girl.SkinColor,
            girl.EyeColor,
            Fabrics.Hex(girl.BrowColor),
            Fabrics.Hex(Hairdos.All.First(h => girl.Outfit.Contains(h.Model)).Roots),
            "texture/face/blush" + (girl.Skin switch { 2 => "_rosy", > 5 => "_deep", _ => "" }),
            [
                .. nature.SelectMany(n => n.Renderers.Select(r =>
                    (r.Renderer, $"{Shelf.PathOf(Shelf.CategoryOf(n.Id), n.Id)}/{r.Renderer}"))),
                .. clothes.Select(model => (model, model.StartsWith("hair")
                    ? Shelf.PathOf(hairFolder, hairFolder == "hair" ? model : model + "_t")
                    : Shelf.PathOf(Shelf.CategoryOf(model), model))),
            ]);
    }
}
