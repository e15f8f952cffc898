/*
 * Draws contact sheets that compare the faces made from six variants of each of four features:
 * random strangers, single shapes, eyes in faces, shut eyes and things worn on the head. Draw
 * passes a lazy picture source for each sheet to Save, which lends the freshly made props to the
 * darkroom's engine and only then takes the pictures. Photograph dresses a Doll in a studio of its
 * own, plays a clip and aims the camera. The props are built once and shared by the sheets.
 */
using System.IO;
using SnowTown.Art.Making;

namespace SnowTown.Art.Wardrobe.Sheets;

/// <summary>
/// Whoever a player can make of the shapes: is each of them somebody of her own, and does one like her? Made afresh, not read
/// from the content.
/// </summary>
static class FaceSheets
{
    /// <summary>
    /// Shapes is the number of variants of each feature, so the numbers in Girl.Face run from 0 to
    /// 5 here. It also sets the columns, which keep a row to one feature and angle.
    /// </summary>
    const int Strangers = 24, Shapes = 6;
    const float Middle = 1.055f, Height = 0.42f, Far = 4;

    static readonly Girl Plain = FacePictures.Plain with { Outfit = ["hair_001", "top_001"] };

    public static void Draw(string folder)
    {
        Save(folder, "by chance", 8, ByChance);
        Save(folder, "shapes", Shapes, EveryShape);
        // Twelve columns: a row holds one face with its six pairs of eyes, each from the front and
        // then turned.
        Save(folder, "eyes in faces", Shapes * 2, EyesInFaces);
        Save(folder, "shut eyes", Shapes, ShutEyes);
        Save(folder, "dressed", Shapes, Dressed);
    }

    static void Save(string folder, string name, int columns, Func<IEnumerable<(string, Texture)>> take) =>
        ContactSheet.Save(Path.Combine(folder, $"faces {name}.png"), columns, Darkroom.Use(() =>
        {
            // Lending comes first because the dolls look up their meshes by path. ToList has to
            // run inside the darkroom: the sources are lazy, and without it the pictures would be
            // taken only after Use had returned.
            Fresh.Value.Lend();
            return take().ToList();
        }));

    static readonly Lazy<Props> Fresh = new(FacePictures.Cast);

    /// <summary>The same hair for all: what differs is her face.</summary>
    static IEnumerable<(string, Texture)> ByChance()
    {
        // The fixed seed brings the same strangers on each run, so sheets can be compared. One
        // more call of Next, or another order, changes the faces that follow.
        var chance = new Random(7);
        for (var i = 0; i < Strangers; i++)
        {
            var girl = Plain with
            {
                Face = (chance.Next(Shapes), chance.Next(Shapes), chance.Next(Shapes), chance.Next(Shapes)),
                Skin = chance.Next(8),
                Brows = chance.Next(Nature.BrowCount),
                Eyes = FacePictures.EyeColors[chance.Next(FacePictures.EyeColors.Length)],
                BrowColor = "#5C3A22",
            };
            // Each third stranger, with i at 2, 5, 8 and so on, is turned by 24 degrees; the
            // others look straight ahead.
            yield return ($"{girl.Face} {girl.Brows}", Photograph(girl, "face_standby", i % 3 == 2 ? 24 : 0, 300));
        }
    }

    static IEnumerable<(string, Texture)> EveryShape()
    {
        // One function for each feature, with the other three left at 0. The first picture of each
        // row is therefore the same plain face, to compare with.
        Func<int, Girl>[] features =
        [
            i => Plain with { Face = (i, 0, 0, 0) }, i =>
                Plain with { Face = (0, i, 0, 0) }, i =>
                Plain with { Face = (0, 0, i, 0) }, i => Plain with { Face = (0, 0, 0, i) },
        ];
        foreach (var feature in features)
            foreach (var turn in new[] { 0f, 38 })
                for (var i = 0; i < Shapes; i++)
                    yield return ($"{feature(i).Face}", Photograph(feature(i), "face_standby", turn, 260));
    }

    static IEnumerable<(string, Texture)> EyesInFaces()
    {
        for (var face = 0; face < Shapes; face++)
            for (var eyes = 0; eyes < Shapes; eyes++)
                foreach (var turn in new[] { 0f, 32 })
                    yield return ("", Photograph(Plain with { Face = (face, eyes, 0, 0), Skin = 7 }, "face_happylook",
                        turn, 170));
    }

    /// <summary>
    /// These clips are about closed eyes, so awake is false and Photograph doesn't wait for a blink
    /// to end.
    /// </summary>
    static IEnumerable<(string, Texture)> ShutEyes() =>
        from clip in new[] { "face_close_eye", "face_pain" }
        from turn in new[] { 0f, 32 }
        from eyes in Enumerable.Range(0, Shapes)
        select (clip, Photograph(Plain with { Face = (0, eyes, 0, 0) }, clip, turn, 260, awake: false));

    /// <summary>What lies on a face or round it, on all of them.</summary>
    static IEnumerable<(string, Texture)> Dressed() =>
        from worn in new[] { "goggles_001", "helmet_001", "scarfs_001", "hat_001" }
        from turn in new[] { 0f, 40 }
        from shape in Enumerable.Range(0, Shapes)
        select (worn, Photograph(Plain with { Face = (shape, shape, shape, shape), Outfit = ["hair_001", "top_001", worn] },
            "face_standby", turn, 260));

    static Texture Photograph(Girl girl, string clip, float turn, int size, bool awake = true)
    {
        using var studio = new Studio();
        var figure = studio.Add();
        new Doll(figure, Appearance.Of(girl, girl.Outfit)).Play(clip);
        var life = figure.GetAll<LivingFigure>(Search.Below).First();
        // At least 60 steps let the clip settle. If she is to be awake, stepping goes on until a
        // blink is over, so that no face is caught with its eyes shut by accident.
        for (var i = 0; i < 60 || (awake && life.IsBlinking); i++)
            Engine.Step();
        var (x, z) = MathF.SinCos(float.DegreesToRadians(turn));
        var middle = new Vector3(0, Middle, 0);
        // At turn 0 the camera stands on the +z side, 4 metres off and 0.08 above the middle. The
        // angle just takes in Height: 2 * atan(0.42 / 2 / 4) is about 6 degrees, narrow enough to
        // keep the face nearly free of perspective.
        studio.Look(middle + new Vector3(x, 0.02f, z) * Far, middle, 2 * float.RadiansToDegrees(MathF.Atan(Height / 2 / Far)));
        return studio.Photograph(size, size);
    }
}
