/*
 * Collects one picture for each garment, dyed garment and hairdo and a pair for each ski set, and
 * adds them to the pack in that order. Photographs are taken only if at least one is missing.
 */
using System.Threading.Tasks;
using SnowTown.Art.Making;
using SnowTown.Art.Wardrobe.SkiSets;

namespace SnowTown.Art.Wardrobe;

/// <summary>Pictures of everything in the wardrobe, for the shops' lists.</summary>
static class IconFamily
{
    public static Family Family => new("icons", Make) { Sheets = folder => ContactSheet.OfPack(folder, "icons", columns: 10) };

    static void Make(PackWriter pack)
    {
        Piece[] pictures =
        [
            .. Garment.All.Select(garment => Piece.Of(garment, Portrait.Take)),
            .. Dyed.All.Select(dyed => Piece.Of(dyed, Portrait.Take)),
            .. Hairdos.All.Select(hairdo => Piece.Of(hairdo, Portrait.Take)),
            .. SkiSet.All.Select((set, i) => Piece.Of((i, set), Portrait.TakePair)),
        ];
        if (!Array.TrueForAll(pictures, picture => picture.IsThere))
        {
            // Sewn by all cores, photographed one after the other.
            Parallel.ForEach(Garment.All, garment => FigureFamilies.Sewn(garment).Open());
            Parallel.ForEach(Hairdos.All, hairdo => FigureFamilies.Cut(hairdo).Open());
            // Both loops above have finished by now, so the meshes of garments and hairdos are
            // ready when the first photograph is taken.
            Darkroom.Use(() => Array.ForEach(pictures, picture => picture.Open()));
        }
        foreach (var picture in pictures)
            picture.AddTo(pack);
    }
}
