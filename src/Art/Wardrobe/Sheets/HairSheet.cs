/*
 * Draws two contact sheets of the hairstyles, one bareheaded from six sides and one under hats
 * from two. Save lends freshly made props to the darkroom's engine before the lazy Views is
 * listed, and Photograph puts each hairstyle on the same girl and the same top, so that only hair,
 * hat and side differ. The props are made on first use and serve both sheets.
 */
using System.IO;
using SnowTown.Art.Making;

namespace SnowTown.Art.Wardrobe.Sheets;

/// <summary>
/// Every hairstyle from near and from all sides, open and under hats: seams, gaps and stray strands show here. Made afresh, not
/// read from the content.
/// </summary>
static class HairSheet
{
    const int Size = 300;
    const float Middle = 1.04f, Height = 0.52f, Far = 4;

    /// <param name="Turn">Degrees round her.</param>
    /// <param name="Above">Metres over her face.</param>
    readonly record struct Side(float Turn, float Above = 0.1f);

    /// <summary>
    /// The side with 2.2 looks down from above, to show the parting and the crown.
    /// </summary>
    static readonly Side[]
        AllRound = [new(0), new(38), new(-38), new(8, 2.2f), new(90), new(180)],
        Before = [new(0), new(40)];

    static readonly string[] OnTop = ["hat_001", "hat_002", "helmet_001"];

    public static void Draw(string folder)
    {
        // Six columns make a row of each hairstyle. With no hats, Views puts in one empty name, so
        // the bare head is still photographed.
        Save(folder, "styles", AllRound.Length, () => Views(AllRound, []));
        // 3 hats * 2 sides * 2 = 12 columns, so two hairstyles share a row.
        Save(folder, "under hats", OnTop.Length * Before.Length * 2, () => Views(Before, OnTop));
    }

    static void Save(string folder, string name, int columns, Func<IEnumerable<(string, Texture)>> take) =>
        ContactSheet.Save(Path.Combine(folder, $"hair {name}.png"), columns, Darkroom.Use(() =>
        {
            Fresh.Value.Lend();
            return take().ToList();
        }));

    /// <summary>
    /// Only what the pictures need is made. A hat added to OnTop comes along by itself, but another
    /// top has to be changed both here and in Photograph.
    /// </summary>
    static readonly Lazy<Props> Fresh = new(() => new(
    [
        .. FigureFamilies.Bodies, .. Hairdos.All.Select(FigureFamilies.Cut),
        .. Garment.All.Where(garment => garment.Model == "top_002" || OnTop.Contains(garment.Model)).Select(FigureFamilies.Sewn),
    ]));

    /// <param name="hats">None: bareheaded.</param>
    static IEnumerable<(string, Texture)> Views(Side[] sides, string[] hats) =>
        from hair in Hairdos.All
        from hat in hats.DefaultIfEmpty("")
        from side in sides
        select ($"{hair.Model} {hat}", Photograph(hair, hat, side));

    static Texture Photograph(Hairdo hair, string hat, Side side)
    {
        using var studio = new Studio();
        string[] outfit = [hair.Model, "top_002", .. hat == "" ? Array.Empty<string>() : [hat]];
        // The girl gets the outfit too, because Appearance.Of reads the hair colour from her own
        // Outfit and not from the clothes passed beside it.
        var girl = Girl.All[0] with { Outfit = outfit };
        new Doll(studio.Add(), Appearance.Of(girl, outfit)).Play("face_standby");
        for (var i = 0; i < 50; i++)
            Engine.Step();
        var (x, z) = MathF.SinCos(float.DegreesToRadians(side.Turn));
        var middle = new Vector3(0, Middle, 0);
        // Scaling back to Far keeps the hair the same size from each side. With Above = 2.2 the
        // camera ends about 1.93 metres up and 3.50 out, still 4 from her face.
        studio.Look(middle + Vector3.Normalize(new(x * Far, side.Above, z * Far)) * Far, middle,
            2 * float.RadiansToDegrees(MathF.Atan(Height / 2 / Far)));
        return studio.Photograph(Size, Size);
    }
}
