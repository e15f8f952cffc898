/*
 * Lists the families of pictures and models that belong to figures, and defines the pieces they
 * are built from: skeleton, skin, face textures, garments and hair. Girls, Clothes and Hair add
 * pieces to one pack from several threads at once, so adding must bear that, and no Shelf is
 * shared between pieces. Bodies, Sewn and Cut are also the source for others: the pictures of
 * faces take their props from them, and IconFamily sews and cuts through them.
 */
using System.Threading.Tasks;
using SkiaSharp;
using SnowTown.Art.Figures.Faces;
using SnowTown.Art.Making;
using SnowTown.Art.Wardrobe.Sheets;

namespace SnowTown.Art.Wardrobe;

/// <summary>Girls and everything they wear, as the game looks it up.</summary>
static class FigureFamilies
{
    public static Family[] All =>
    [
        new("girls", Girls) { Sheets = FigureSheets.Girls },
        new("clothes", Clothes) { Sheets = FigureSheets.Outfits },
        new("hair", Hair) { Sheets = (Action<string>)FigureSheets.Portraits + HairSheet.Draw },
        new("outfits", OutfitLists.Write) { Sheets = FigureSheets.SkiSets },
        IconFamily.Family,
        FacePictures.Family,
        FaceFamily.Family,
    ];

    /// <summary>How cheeks and lips look on a skin.</summary>
    static readonly (string Name, SKColor Cheeks, SKColor Lips)[] Complexions =
    [
        ("", new(0xF4, 0x70, 0x7E, 0x40), SKColor.Empty),
        ("_rosy", new(0xF4, 0x70, 0x7E, 0x1C), SKColor.Empty),
        ("_deep", new(0xD0, 0x38, 0x40, 0x38), new(0xB0, 0x4C, 0x50, 0xA0)),
    ];

    /// <summary>
    /// Must stay below Complexions, because static fields are set in the order of the text and this
    /// one reads it at once. The suffixes give blush, blush_rosy, blush_deep and the same for
    /// freckles. Nothing is painted until a piece calls Paint.
    /// </summary>
    static readonly (string Name, Func<Texture> Paint)[] Faces =
    [
        ("skin", () => FacePainter.Skin(1024)),
        ("clear", () => new Texture(4, 4)),
        .. Complexions.Select(skin =>
            ("blush" + skin.Name, (Func<Texture>)(() => FacePainter.Cheeks(skin.Cheeks, skin.Lips, freckles: false)))),
        .. Complexions.Select(skin =>
            ("freckles" + skin.Name, (Func<Texture>)(() => FacePainter.Cheeks(skin.Cheeks, skin.Lips, freckles: true)))),
    ];

    /// <summary>What every girl is made of.</summary>
    public static IEnumerable<Piece> Bodies =>
    [
        Piece.Of("skeleton", (pack, _) => new Shelf(pack).AddSkeleton()),
        .. Nature.All.Select(item => Piece.Of(item, (pack, nature) => new Shelf(pack).AddNature(nature))),
        .. Faces.Select(face => Piece.Of(face, (pack, f) => pack.Add("texture/face/" + f.Name, f.Paint()))),
    ];

    static void Girls(PackWriter pack) => Parallel.ForEach(Bodies, piece => piece.AddTo(pack));

    static void Clothes(PackWriter pack)
    {
        // Each loop returns only when all its pieces are added, so garments, dyed garments and
        // gear follow one another.
        Parallel.ForEach(Garment.All, garment => Sewn(garment).AddTo(pack));
        Parallel.ForEach(Dyed.All, dyed => Piece.Of(dyed, Dyed.Dye).AddTo(pack));
        var shelf = new Shelf(pack);
        shelf.AddGear();
    }

    static void Hair(PackWriter pack) => Parallel.ForEach(Hairdos.All, hairdo => Cut(hairdo).AddTo(pack));

    public static Piece Sewn(Garment garment) => Piece.Of(garment, (pack, g) => new Shelf(pack).AddGarment(g));

    public static Piece Cut(Hairdo hairdo) => Piece.Of(hairdo, (pack, h) => new Shelf(pack).AddHair(h));
}
