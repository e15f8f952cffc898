/*
 * Photographs one example of each kind of make-up on a plain doll, cut round for use as a button.
 * Photographs goes through the table of looks inside the darkroom, and Photograph sets up a fresh
 * studio for each, paints the texture, puts it on head or lashes and aims the camera. Make packs
 * the results and the contact sheet shows them; each of the two takes the pictures anew.
 */
using System.IO;
using SnowTown.Art.Figures.Faces;
using SnowTown.Art.Making;
using SnowTown.Art.Wardrobe;
using SnowTown.Art.Wardrobe.Sheets;

namespace SnowTown.Art.Makeup;

/// <summary>
/// What each kind of make-up makes of her, for the small round buttons beside the wheel: from so near that one sees nothing else.
/// </summary>
static class LookPictures
{
    const int Size = 176;
    /// <summary>
    /// Metres from camera to face. So far off, with a narrow view, perspective hardly distorts her.
    /// </summary>
    const float Far = 4;
    const string Cheeks = "_LayerTex1", Eyes = "_LayerTex2";

    /// <param name="Layer">Of her face; null: it is on her lashes.</param>
    /// <param name="Middle">Of the picture, in metres, and how much is seen.</param>
    sealed record Look(string Name, string? Layer, Func<Texture> Paint, Vector3 Middle, float Height, float Turn = 0,
        bool ShutsEyes = false);

    /// <summary>
    /// The names have to match those in Collection.All, as Named looks them up there.
    /// </summary>
    static readonly Collection Butterfly = Named("Butterfly"), Kitten = Named("Kitten"), Reindeer = Named("Reindeer"),
        Unicorn = Named("Unicorn"), Rainbow = Named("Rainbow");

    /// <summary>
    /// The textures are given as functions, so nothing is painted until Photograph asks for it.
    /// Middle and Height frame the spot that matters; heights are in metres, so 0.060 is six
    /// centimetres of her.
    /// </summary>
    static readonly Look[] All =
    [
        new("eyeshadow", Eyes, () => MakeupFamily.OnEyes(p => EyePatterns.Shadow(p, Butterfly)), new(-0.056f, 1.068f, 0), 0.098f, ShutsEyes: true),
        new("eyeline", Eyes, () => MakeupFamily.OnEyes(p => EyePatterns.Liner(p, Rainbow)), new(-0.068f, 1.070f, 0), 0.096f),
        new("eyelash", null, () => EyePatterns.Lashes(Unicorn, MakeupFamily.LashSize), new(-0.086f, 1.080f, 0.10f), 0.060f, Turn: -34),
        new("lipstick", Cheeks, () => MakeupFamily.OnFace(p => FacePatterns.Lipstick(p, Reindeer)), new(0, 0.980f, 0), 0.075f),
        new("lipgloss", Cheeks, () => MakeupFamily.OnFace(p => FacePatterns.Gloss(p, Butterfly)), new(0, 0.980f, 0), 0.075f),
        new("cheek", Cheeks, () => MakeupFamily.OnFace(p => FacePatterns.Cheeks(p, Kitten)), new(-0.070f, 1.006f, 0), 0.088f),
        new("painting", Cheeks, () => MakeupFamily.OnFace(Butterfly.Painting!), new(0, 1.06f, 0), 0.24f),
    ];

    /// <summary>
    /// As many columns as looks: the sheet is a single row.
    /// </summary>
    public static Family Family =>
        new("looks", Make)
        {
            Sheets = folder =>
        ContactSheet.Save(Path.Combine(folder, "looks.png"), All.Length, [.. Photographs()])
        };

    /// <summary>
    /// Find returns null for an unknown name, and the exclamation mark only quiets the compiler: a
    /// misspelt name shows up when its look is painted.
    /// </summary>
    static Collection Named(string name) => Array.Find(Collection.All, collection => collection.Name == name)!;

    static void Make(PackWriter pack)
    {
        foreach (var (name, picture) in Photographs())
            pack.Add(name, picture);
    }

    static List<(string Name, Texture Picture)> Photographs() => Darkroom.Use(() =>
    {
        FacePictures.Cast().Lend();
        // ToList has to stay inside: Select is lazy, and without it the pictures would be taken
        // only after Darkroom.Use had returned.
        return All.Select(look => ($"Sprite/look/{look.Name}", FacePictures.Round(Photograph(look)))).ToList();
    });

    static Texture Photograph(Look look)
    {
        using var studio = new Studio();
        var figure = studio.Add();
        var doll = new Doll(figure, Appearance.Of(FacePictures.Plain, FacePictures.Plain.Outfit, isBust: true));
        doll.Smile();
        // Most of the shadow lies on the lid, which is seen only when the eye is shut.
        if (look.ShutsEyes)
            doll.Mood = Expression.Blink;
        // Face and eye make-up are layers of the head's first material. Lashes have no such layer
        // and get a material of their own.
        if (look.Layer != null)
            Part("head").Materials[0].Set(look.Layer, look.Paint());
        else
            PaintLashes(Part("eyelash"), look.Paint());
        // Zero looks from straight ahead. The lashes' -34 degrees puts the camera at about x =
        // -2.24, z = 3.32 from them, on the side of the eye it shows.
        var (aside, before) = MathF.SinCos(float.DegreesToRadians(look.Turn));
        // Twice the angle of half the height: 0.098 m seen from 4 m gives about 1.4 degrees.
        studio.Look(look.Middle + new Vector3(aside * Far, 0.05f, before * Far), look.Middle,
            2 * float.RadiansToDegrees(MathF.Atan(look.Height / 2 / Far)));
        return studio.Photograph(Size, Size);

        // First throws if the figure has no part of that name.
        SkinnedRenderer Part(string name) => figure.GetAll<SkinnedRenderer>(Search.Below).First(part => part.Object.Name == name);
    }

    static void PaintLashes(SkinnedRenderer lashes, Texture colors)
    {
        var paint = new Material(Shader.Find("Figure")!);
        paint.Set("_MainTex", colors);
        lashes.Materials.Add(paint);
        // White leaves the painted colours unchanged where the look's colour is multiplied in.
        lashes.Looks = [.. lashes.Looks.Select(look => look with { Color = Color.White, Layered = true })];
    }
}
