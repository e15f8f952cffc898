using System.Threading.Tasks;
using SkiaSharp;
using SnowTown.Art.Figures.Faces;
using SnowTown.Art.Making;

namespace SnowTown.Art.Makeup;

/// <summary>
/// All that can be painted on a face. A pattern is the finished picture of one thing, on the map of what it is painted on; the
/// player's brush uncovers it. A mask says where a kind of make-up stays.
/// </summary>
static class MakeupFamily
{
    public const int LashSize = 64;
    const int MaskSize = 256, BrushSize = 128;
    const float BrushFull = 0.55f;     // of its radius
    const byte BrushStrength = 60;     // a face painting takes four seconds, lips a single wipe

    public static Family Family => new("makeup", Make) { Sheets = MakeupSheets.Draw };

    /// <summary>One kind of make-up: its name, how many things there are, and the picture of each.</summary>
    sealed record Kind(string Name, int Count, Func<Collection, Texture> Draw);

    static readonly Kind[] Kinds =
    [
        new("eyeshadow", 16, colors => OnEyes(p => EyePatterns.Shadow(p, colors))),
        new("eyeline", 10, colors => OnEyes(p => EyePatterns.Liner(p, colors))),
        new("eyelash", 12, colors => EyePatterns.Lashes(colors, LashSize)),
        new("lipstick", 16, colors => OnFace(p => FacePatterns.Lipstick(p, colors))),
        new("lipgloss", 16, colors => OnFace(p => FacePatterns.Gloss(p, colors))),
        new("cheek", 10, colors => OnFace(p => FacePatterns.Cheeks(p, colors))),
        new("painting", 10, colors => OnFace(colors.Painting!)),
    ];

    public static Texture OnFace(Action<FacePainter> draw) => FacePainter.Draw(FaceChart.ToUv, FacePainter.LayerSize, draw);
    public static Texture OnEyes(Action<FacePainter> draw) => FacePainter.Draw(FaceChart.ToEyeUv, FacePainter.LayerSize, draw);

    static void Make(PackWriter pack)
    {
        Parallel.ForEach(Kinds, kind => Parallel.For(0, kind.Count, i =>
            pack.Add($"texture/{kind.Name}/{kind.Name}_{i + 1:D3}", kind.Draw(Collection.All[i]))));
        pack.Add("texture/makeup/skin", FacePainter.Skin(FacePainter.LayerSize));
        pack.Add("texture/makeup/eyes", OnEyes(_ => { }));
        pack.Add("texture/makeup/lashes", Plain(EyePatterns.LashRoot));
        pack.Add("Places/Salon/Sky", SalonPicture.Paint());
        pack.Add("makeup/areas", FaceAreas.Write());
        pack.Add("brush/brush", Brush());
        pack.Add("mask/Eyeshadow_mask",
            Mask(FaceChart.ToEyeUv, p => p.OnBothSides(() => p.Fill(Oval(0.44f, -0.09f, 0.46f, 0.40f), SKColors.White))));
        pack.Add("mask/Eyeline_mask",
            Mask(FaceChart.ToEyeUv, p => p.OnBothSides(() => p.Fill(Oval(0.48f, -0.09f, 0.46f, 0.34f), SKColors.White))));
        pack.Add("mask/Eyelash_mask", Plain(SKColors.White));
        pack.Add("mask/cheek_mask", Mask(FaceChart.ToUv, p =>
            p.OnBothSides(() => p.Fill(Oval(0.54f, -0.40f, 0.32f, 0.30f), SKColors.White))));
        foreach (var lips in new[] { "lipstick", "lipgloss" })
            pack.Add($"mask/{lips}_mask", Mask(FaceChart.ToUv, p => p.Fill(Oval(0, -0.615f, 0.22f, 0.12f), SKColors.White)));
    }

    static IEnumerable<Vector2> Oval(float x, float y, float width, float height) => Strokes.Oval(new(x, y), new(width, height));

    static Texture Mask(Func<Vector2, Vector2> layout, Action<FacePainter> draw) => FacePainter.Draw(layout, MaskSize, draw);

    static Texture Plain(SKColor color)
    {
        var texture = new Texture(LashSize, LashSize);
        texture.Pixels().Fill(EyePatterns.Pixel(color));
        return texture;
    }

    /// <summary>Full in the middle and soft to the rim.</summary>
    static Texture Brush()
    {
        var brush = new Texture(BrushSize, BrushSize);
        var pixels = brush.Pixels();
        for (var i = 0; i < pixels.Length; i++)
        {
            var away = new Vector2(i % BrushSize + 0.5f, i / BrushSize + 0.5f) / (BrushSize / 2f) - Vector2.One;
            pixels[i] = new(255, 255, 255, (byte)(BrushStrength * Ease.Smooth.At((1 - away.Length()) / (1 - BrushFull))));
        }
        return brush;
    }
}
