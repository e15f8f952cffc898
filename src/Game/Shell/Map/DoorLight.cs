using SkiaSharp;
using SnowTown.Look;
using SnowTown.Look.Painting;

namespace SnowTown.Shell.Map;

/// <summary>She is let in: warm light comes through the door and fills the picture.</summary>
static class DoorLight
{
    const string Glow = "map/door light";
    const float Size = 3200, FadeSeconds = 1;

    /// <param name="sheet">It goes with the light.</param>
    /// <param name="house">It moves and grows meanwhile.</param>
    /// <param name="seconds">Until the light is everywhere.</param>
    public static void Flood(SceneObject sheet, Transform house, float seconds)
    {
        // A finished picture: it would else be painted anew for each size that it has on its way.
        var glow = Sprite.From(Resources.Get<Sprite>(Glow)!.ToTexture(scale: 2));
        var light = Ui.Picture(sheet, "DoorLight", glow, Size, Size).Object;
        Tween.Value(light, 0, 1, seconds, share =>
        {
            light.Transform.LocalPosition = sheet.Transform.ToLocal(house.Position);
            light.Transform.LocalScale = new(share);
        }).With(Ease.InQuad).Then(() => Tween.Fade(light, 0, FadeSeconds).Then(sheet.Destroy));
    }

    [Sprite(Glow, 128, 128)]
    static void Paint(SKCanvas canvas)
    {
        var light = Palette.Lamplight;
        canvas.Disc(64, 64, 64, Brush.Glow(new(64, 64), 64, Palette.Cream, light.Fade(0.85f), light.Fade(0.5f), light.Fade(0.2f),
            light.Fade(0)));
    }
}
