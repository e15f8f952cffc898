/*
 * Makes the small round pictures from which a player picks brows, eyes, face, mouth, nose and
 * skin. Each Row names a path, a number of pictures, what the camera sees and how Plain changes
 * from place to place; Make unrolls the rows into one Sitting per picture, and Photograph takes it
 * and has Round cut it out. Apart from the one trait, all pictures of a row share girl, hair and
 * camera, so that they can be compared. Places count from 0 in the rows, but from 1 in the paths.
 */
using SkiaSharp;
using SnowTown.Art.Figures.Faces;
using SnowTown.Art.Making;
using SnowTown.Art.Places.Modelling;
using SnowTown.Art.Wardrobe.Sheets;
using SnowTown.Look;

namespace SnowTown.Art.Wardrobe;

/// <summary>Round pictures of a plain girl with every shape, colour and skin, for the lists in which a face is made.</summary>
static class FacePictures
{
    const int Size = 176;
    const float Far = 4;

    public static readonly Family Family = new("faces", Make) { Sheets = FaceSheets.Draw };

    public static readonly string[] EyeColors =
        ["#2FC4B4", "#3F8AD8", "#C858A0", "#E8A82C", "#7A9A3C", "#8B5CF0", "#8C4F2A", "#4FA06A", "#8AD4F4", "#C8783C", "#6B4226",
            "#8890A8"];

    /// <summary>
    /// Her outfit may name hair_001 only, as that is the one hairdo that Cast provides. The row for
    /// skins overrides her skin, the one for brows her brows; the rest keep those of Girl.All[0].
    /// </summary>
    public static readonly Girl Plain = Girl.All[0] with { Face = (0, 0, 0, 0), BrowColor = "#7E5A34", Outfit = ["hair_001"] };

    /// <summary>A list of pictures: what is seen, in metres, and the girl of each place.</summary>
    sealed record Row(string Path, int Count, Vector3 Middle, float Height, Func<int, Girl> Girl, float Turn = 0,
        bool ShutsEyes = false);

    /// <summary>
    /// A count must fit what its function indexes: 12 for EyeColors, 12 for the brows of Nature, 8
    /// for the skins of Girl. Eye shapes run backwards: eye_001 shows shape 5 and eye_006 shape 0.
    /// </summary>
    static readonly Row[] Rows =
    [
        new("eyebrow/eyebrow_{0:D2}", 12, new(-0.058f, 1.091f, 0), 0.062f, i => Plain with { Brows = i }, ShutsEyes: true),
        new("eyecolor/coloreye_{0:D3}", 12, new(-0.054f, 1.072f, 0), 0.11f, i => Plain with { Eyes = EyeColors[i] }),
        new("eye/eye_{0:D3}", 6, new(0, 1.068f, 0), 0.21f, i => Plain with { Face = (0, 5 - i, 0, 0) }),
        new("face/face_{0:D3}", 6, new(0, 1.03f, 0), 0.28f, i => Plain with { Face = (i, 0, 0, 0) }),
        new("mouth/mouth_{0:D3}", 6, new(0, 0.980f, 0), 0.09f, i => Plain with { Face = (0, 0, 0, i) }),
        new("nose/nose_{0:D3}", 6, new(0, 1.010f, 0.128f), 0.085f, i => Plain with { Face = (0, 0, i, 0) }, Turn: 32),
        new("skin/skin_{0:D3}", 8, new(0, 1.05f, 0), 0.34f, i => Plain with { Skin = i }),
    ];

    /// <param name="Things">Hashes of all that is seen of her.</param>
    sealed record Sitting(string Path, Appearance Girl, string[] Things, Vector3 Middle, float Height, float Turn,
        bool ShutsEyes);

    static void Make(PackWriter pack)
    {
        var props = Cast();
        props.Photograph(pack, [.. Rows.SelectMany(row => Enumerable.Range(0, row.Count).Select(i =>
        {
            var girl = Appearance.Of(row.Girl(i), Plain.Outfit, isBust: true);
            var path = "Sprite/" + string.Format(row.Path, i + 1);
            return Piece.Of(new Sitting(path, girl, props.HashesOf(girl), row.Middle, row.Height, row.Turn, row.ShutsEyes),
                Photograph);
        }))]);
    }

    /// <summary>A head with hair.</summary>
    public static Props Cast() => new([.. FigureFamilies.Bodies, FigureFamilies.Cut(Hairdos.All[0])]);

    static void Photograph(PackWriter pack, Sitting sitting)
    {
        using var studio = new Studio();
        var doll = new Doll(studio.Add(), sitting.Girl);
        doll.Smile();
        if (sitting.ShutsEyes)
            doll.Mood = Expression.Blink;
        // Sine goes sideways and cosine to the front, so a turn of 0 looks straight at her from
        // +z. The 32 degrees for noses put the camera about 2.1 m aside and 3.4 m before her.
        var (aside, before) = MathF.SinCos(float.DegreesToRadians(sitting.Turn));
        var eye = sitting.Middle + new Vector3(aside * Far, 0.05f, before * Far);
        // The camera keeps its distance and only narrows its view, so perspective is alike in all
        // rows: a height of 0.34 m needs about 4.9 degrees, one of 0.062 m about 0.9.
        studio.Look(eye, sitting.Middle, 2 * float.RadiansToDegrees(MathF.Atan(sitting.Height / 2 / Far)));
        pack.Add(sitting.Path, Round(studio.Photograph(Size, Size)));
    }

    /// <summary>
    /// Takes a square photograph, since its width serves for both sides. The clip has to come
    /// first: it keeps both the icy ground and the girl inside the circle. The ground must be laid
    /// before she is drawn, or it would cover her.
    /// </summary>
    public static Texture Round(Texture photograph) => Pictures.DrawTexture(photograph.Width, photograph.Width, canvas =>
    {
        using var square = SKBitmap.Decode(photograph.ToPng());
        var middle = photograph.Width / 2f;
        using var frame = new SKPathBuilder();
        frame.AddCircle(middle, middle, middle);
        using var path = frame.Detach();
        canvas.ClipPath(path, antialias: true);
        canvas.Clear(Palette.Ice);
        canvas.DrawBitmap(square, 0, 0, SKSamplingOptions.Default);
    });
}
