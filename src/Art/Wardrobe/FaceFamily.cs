/*
 * Photographs fifty made-up girls and the girls of Girl.All into the pack of heads, each 192
 * pixels square. Make gathers props for just the bodies, hair, tops and hats that can be in a
 * picture, then wraps each girl in a Sitting whose piece calls Photograph. Somebody derives a girl
 * from her number alone, with no chance in it, so the same number gives the same girl again. Tops
 * and Hats serve both as her choice of clothes and as the filter for the props, so that she can't
 * wear what wasn't sewn.
 */
using SnowTown.Art.Figures;
using SnowTown.Art.Figures.Faces;
using SnowTown.Art.Making;
using SnowTown.Art.Wardrobe.Sheets;

namespace SnowTown.Art.Wardrobe;

/// <summary>Fifty girls who also ski: their faces for the lists of the best; and the girls to choose from.</summary>
static class FaceFamily
{
    const int Count = 50, Pixels = 192;
    const float Far = 4, Height = 0.50f, Middle = 1.05f;

    static readonly string[] EyeColors = ["#4FA06A", "#3F8AD8", "#8A5428", "#6A8A3C", "#7A6FD0", "#5FB8C8", "#B0783C", "#6B4226"];
    static readonly int[] Brows = [0, 9, 7, 4, 11, 2], Faces = [1, 4, 2, 0], Eyes = [0, 5, 2], Noses = [2, 0, 5],
        Mouths = [4, 2, 5];
    /// <summary>
    /// IsSeen drops a top that isn't listed here, so the top of a new girl in Girl.All has to be
    /// added, too.
    /// </summary>
    static readonly string[] Tops = ["top_002", "top_003", "top_004", "top_005", "top_006", "top_013", "top_016", "top_017"];
    static readonly string[] Hats = ["hat_001", "hat_002", "hat_003", "earmuffs_001"];

    /// <param name="Things">Hashes of all that is seen of her.</param>
    sealed record Sitting(string Path, Appearance Girl, string[] Things, Expression Mood, float Turn);

    public static Family Family => new("heads", Make) { Sheets = folder => ContactSheet.OfPack(folder, "heads", columns: 10) };

    static void Make(PackWriter pack)
    {
        var props = new Props([
            .. FigureFamilies.Bodies,
            .. Hairdos.All.Select(FigureFamilies.Cut),
            .. Garment.All.Where(garment => Tops.Contains(garment.Model) || Hats.Contains(garment.Model))
            .Select(FigureFamilies.Sewn),
        ]);
        props.Photograph(pack,
        [
            .. Enumerable.Range(0, Count)
            .Select(i => Portrait($"50head/avatar_{i + 1:D2}", Somebody(i), i % 3 == 0 ? Expression.Laugh : Expression.Smile,
            i % 2 == 0 ? 12 : -12)),
            .. Girl.All.Select((girl, i) =>
                Portrait($"characterAvatarImage_{i + 1:D3}", girl with { Outfit = [.. girl.Outfit.Where(IsSeen)] },
                Expression.Smile, 0)),
        ]);

        Piece Portrait(string path, Girl somebody, Expression mood, float turn)
        {
            var girl = Appearance.Of(somebody, somebody.Outfit);
            return Piece.Of(new Sitting(path, girl, props.HashesOf(girl), mood, turn), Photograph);
        }

        static bool IsSeen(string model) => Tops.Contains(model) || model.StartsWith("hair", StringComparison.Ordinal);
    }

    /// <summary>Steps of different lengths through each choice, so that neighbours on a list never look alike.</summary>
    static Girl Somebody(int i)
    {
        var hair = Hairdos.All[i * 3 % Hairdos.All.Length];
        // Girl 7 gets Hairdos.All[21 % 10], hair_002, and Tops[35 % 8], top_005. As 7 % 4 is 3,
        // she also wears a hat: Hats[7 / 4 % 4], hat_002.
        string[] outfit = [Tops[i * 5 % Tops.Length], hair.Model,
            .. i % 4 == 3 ? [Hats[i / 4 % Hats.Length]] : Array.Empty<string>()];
        // Among eight neighbours i * 5 gives each skin once. Adding i / 8 shifts the next eight by
        // one, so that a skin isn't tied to a top: girls 0 and 8 both wear top_002, but have skins
        // 0 and 1.
        return new("", (i * 5 + i / 8) % 8, EyeColors[i * 3 % EyeColors.Length], Brows[i * 5 % Brows.Length], hair.Roots,
            (Faces[i % 4], Eyes[i * 2 % 3], Noses[i / 3 % 3], Mouths[i / 2 % 3]), outfit);
    }

    static void Photograph(PackWriter pack, Sitting sitting)
    {
        using var studio = new Studio();
        var stage = studio.Add();
        _ = new Doll(stage, sitting.Girl) { Mood = sitting.Mood };
        foreach (var (side, way) in Skeleton.NamedSides)
            stage.Transform.Find($"Bip001 {side} UpperArm")!.LocalAngles = new(0, 0, way * 70);
        var (x, z) = MathF.SinCos(float.DegreesToRadians(sitting.Turn));
        var middle = new Vector3(0, Middle, 0);
        // The angle is what shows Height metres at a distance of Far: 2 * atan(0.25 / 4), about 7
        // degrees. Such a narrow view from far away hardly distorts a face.
        studio.Look(middle + new Vector3(x, 0.05f, z) * Far, middle, 2 * float.RadiansToDegrees(MathF.Atan(Height / 2 / Far)));
        pack.Add(sitting.Path, studio.Photograph(Pixels, Pixels));
    }
}
