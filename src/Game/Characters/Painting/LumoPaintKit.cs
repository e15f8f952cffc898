namespace SnowTown.Characters.Painting;

/// <summary>
/// Paints straight into the picture: sauce on a pizza. What is covered is gone; where that matters, take a
/// <see cref="LumoMakeupPaintKit"/>.
/// </summary>
public sealed class LumoPaintKit : PaintKit
{
    public LumoPaintKit() { }
    public LumoPaintKit(SceneObject? target, string? property) => Open(target, property);
    public LumoPaintKit(Material? material, string? property) => Open(material, property);
    public LumoPaintKit(Material? material, string? property, int width, int height, Color color) =>
        Open(material, property, width, height, color);

    /// <summary>Goes on with another picture, on another material.</summary>
    public void ResetTexture(Material material, Texture? picture)
    {
        CleanTexture();
        if (picture == null)
        {
            Log.Error($"{GetType().FullName}->InitTarget: target texture not found !");
            return;
        }
        TargetMaterial = material;
        ShowCopyOf(picture);
    }

    private protected override Span<Rgba> Painted => TargetPixels;

    /// <summary>A lighter touch recolours, too, but never thins what is there.</summary>
    private protected override void Put(int pixel, Rgba color)
    {
        ref var target = ref TargetPixels[pixel];
        target = IsEraseMode ? color : color with { A = Math.Max(color.A, target.A) };
    }

    private protected override Rgba PaintPixel(Rgba layerColor, byte maskAlpha, byte brushAlpha, Rgba brushMixColor,
        Rgba patternColor) =>
        Overlay(patternColor, brushMixColor,
            CurrentPattern!.PatternFillMode == FillMode.BrushArea ? brushAlpha : Math.Min(brushAlpha, patternColor.A));
}
