/*
 * Fills the "spa" pack with its pictures. Make adds the photographed tools and icons first, then
 * the face marks from Flaws.All, and last three small pictures of DotSize, two of which are a
 * shader poured into a circle by Round.
 */
using SkiaSharp;
using SnowTown.Art.Makeup;
using SnowTown.Art.Making;
using SnowTown.Art.Places.Modelling;

namespace SnowTown.Art.SpaRoom;

/// <summary>What a day in the snow left on her face, the tools that make it shine again, and the room.</summary>
static class SpaFamily
{
    const int DotSize = 64;

    public static Family Family =>
        new("spa", Make) { Sheets = folder => ContactSheet.OfPack(folder, "spa", columns: 8, within: "spa_") };

    static void Make(PackWriter pack)
    {
        foreach (var (name, picture) in Photographs())
            pack.Add(name, picture);
        foreach (var (name, draw) in Flaws.All)
            pack.Add($"Spa/{name}", Figures.Faces.FacePainter.Draw(Figures.Faces.FaceChart.ToUv,
                Figures.Faces.FacePainter.LayerSize, draw));
        pack.Add("Spa/pimple_001", Draw(Flaws.Strawberry));
        // A ring with a clear middle: nothing up to 11.2 pixels from the centre, strongest at
        // 19.2, gone again at 32.
        pack.Add("Spa/pimple_002", Round(SKShader.CreateRadialGradient(new(32, 32), 32,
            [SKColor.Parse("#FF5C86").WithAlpha(0), SKColor.Parse("#FF5C86").WithAlpha(120),
                SKColor.Parse("#FF5C86").WithAlpha(0)], [0.35f, 0.6f, 1], SKShaderTileMode.Clamp)));
        pack.Add("Spa/bubble", Round(Ball(SKColors.White, SKColor.Parse("#F6FBFF"), SKColor.Parse("#C4D8EE"))));
    }

    /// <summary>
    /// The light sits up and to the left of the middle, so the near edge has just reached the
    /// middle colour while the far edge is fully rim.
    /// </summary>
    static SKShader Ball(SKColor light, SKColor color, SKColor rim) =>
        SKShader.CreateRadialGradient(new(25, 22), 42, [light, color, rim], [0, 0.45f, 1], SKShaderTileMode.Clamp);

    /// <summary>
    /// Takes over the shader and disposes it after drawing, so each call needs a fresh one.
    /// </summary>
    static Texture Round(SKShader shader) => Draw(canvas =>
    {
        using var paint = new SKPaint { IsAntialias = true, Shader = shader };
        canvas.DrawCircle(DotSize / 2f, DotSize / 2f, DotSize / 2f - 1, paint);
        shader.Dispose();
    });

    static Texture Draw(Action<SKCanvas> draw) => Pictures.DrawTexture(DotSize, DotSize, draw);

    /// <summary>
    /// The list is filled inside the callback, so the photographs are taken while Darkroom.Use is
    /// still running; a lazy query would run too late.
    /// </summary>
    static List<(string Name, Texture Picture)> Photographs() => Darkroom.Use<List<(string, Texture)>>(() =>
    [
        .. SpaTools.All.Select(tool => ($"spa_tool/{tool.Name}", ToolFamily.Photograph(SolidMesh.Of(tool.Shape), tool.Lean))),
        .. SpaTools.Icons.Select(icon =>
            ($"spa_category/spa_icon_{icon.Category}", ToolFamily.Photograph(SolidMesh.Of(icon.Shape), icon.Lean))),
    ]);
}
