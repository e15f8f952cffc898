using SkiaSharp;
using SnowTown.Art.Making;
using SnowTown.Art.Places.Modelling;
using SnowTown.Look;

namespace SnowTown.Art.Makeup;

/// <summary>Photographs of the tools for the make-up table's dishes, and the smears of colour that they lie on.</summary>
static class ToolFamily
{
    const int Size = 224;
    const float Lean = -45;  // degrees: the tip points up and to the left, so that the hand doesn't hide it

    public static Family Family => new("tools", Make) { Sheets = folder => ContactSheet.OfPack(folder, "tools", columns: 14) };

    /// <param name="Path">Of the tool's picture, for the number of the thing.</param>
    /// <param name="Smear">Of the colours below it; null where the tool itself shows them.</param>
    /// <param name="IconWidth">How much stouter than in the hand it is as a small icon.</param>
    sealed record Kind(string Icon, float IconWidth, int Count, string Path, Func<Collection, SolidMesh> Tool, string? Smear,
        Func<Collection, SKColor[]> Colors);

    static readonly Kind[] Kinds =
    [
        new("eyeshadow", 2.6f, 16, "eyeshadow/eyeshadow_brush_{0:D3}", Tools.ShadowBrush, "eyeshadow/eyeshadow_{0:D3}", colors => colors.Shadow),
        new("eyeliner", 2.7f, 10, "eyeline/eyeline_{0:D3}", Tools.Pencil, null, _ => []),
        new("eyelash", 2f, 12, "eyelash/eyelash_brush_{0:D3}", Tools.Mascara, "eyelash/eyelash_{0:D3}", colors => [colors.Lash]),
        new("lipstick", 1.4f, 16, "lipstick/lipstick_{0:D3}", Tools.Lipstick, null, _ => []),
        new("lip_gloss", 2f, 16, "lipgloss/lipgloss_{0:D3}_t", Tools.Gloss, "lipgloss/lipgloss_{0:D3}", colors => colors.Gloss),
        new("cheek", 1.5f, 10, "cheek/cheek_brush_{0:D3}", Tools.Puff, "cheek/cheek_{0:D3}", colors => [colors.Cheek]),
        new("painting", 3f, 10, "painting/makeup_painting_brush_{0:D3}", Tools.PaintBrush, null, _ => []),
    ];

    static void Make(PackWriter pack)
    {
        foreach (var (name, picture) in Photographs())
            pack.Add(name, picture);
    }

    static List<(string Name, Texture Picture)> Photographs() => Darkroom.Use<List<(string, Texture)>>(() =>
    [
        .. Kinds.SelectMany(kind => Enumerable.Range(0, kind.Count)
        .Select(i => (Numbered(kind.Path, i), Photograph(kind.Tool(Collection.All[i]), Lean)))),
        .. Kinds.Where(kind => kind.Smear != null).SelectMany(kind =>
            Enumerable.Range(0, kind.Count).Select(i => (Numbered(kind.Smear!, i), Smear(kind.Colors(Collection.All[i]))))),
        .. Kinds.Select((kind, i) => ($"icon/makeup_{kind.Icon}",
            Photograph(kind.Tool(Collection.All[i is 1 ? 0 : i]), Lean, kind.IconWidth))),
        ("icon/makeup_clear", Photograph(Tools.Cloud(), 0)),
    ]);

    static string Numbered(string path, int index) => "Sprite/" + string.Format(path, index + 1);

    public static Texture Photograph(SolidMesh tool, float lean, float width = 1)
    {
        using var studio = new Studio();
        var shown = studio.Add(tool.ToMesh()).Transform;
        (shown.LocalAngles, shown.LocalScale) = (new(0, 0, lean), new(width, 1, width));
        studio.LookFrom(new(0.05f, 0.08f, 1));
        return studio.Photograph(Size, Size);
    }

    /// <summary>As a finger leaves it on paper; lighter than the tool that lies on it.</summary>
    static Texture Smear(SKColor[] colors) => Pictures.DrawTexture(Size, Size, canvas =>
    {
        using var path = SKPath.ParseSvgPathData(
            "M26 128 C10 86 52 42 104 38 C150 34 206 52 206 98 C208 132 186 138 190 160 C186 196 128 190 102 186 C60 186 34 166 26 128 Z");
        using var across = SKShader.CreateLinearGradient(
            new(30, 150), new(200, 70), colors.Length > 1
                ? colors
                : [colors[0].Tint(0.55f), colors[0].Tint(0.3f), colors[0].Tint(0.15f)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = across };
        using var rim = new SKPaint
        {
            IsAntialias = true, Color = SKColors.White, IsStroke = true, StrokeWidth = 14,
            StrokeJoin = SKStrokeJoin.Round
        };
        canvas.DrawPath(path, rim);
        canvas.DrawPath(path, paint);
        using var light = new SKPaint
        {
            IsAntialias = true, Color = SKColors.White.WithAlpha(110), IsStroke = true,
            StrokeWidth = 12, StrokeCap = SKStrokeCap.Round
        };
        using var stroke = SKPath.ParseSvgPathData("M50 108 C62 78 92 62 126 60");
        canvas.DrawPath(stroke, light);
    });
}
