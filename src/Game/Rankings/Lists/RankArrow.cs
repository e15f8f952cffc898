/*
 * Builds the two arrows that show a change of place, each a coloured dot with an icon in a darker
 * or lighter shade of it on top.
 */
using SkiaSharp;
using SnowTown.Look;

namespace SnowTown.Rankings.Lists;

/// <summary>Green: she has risen. Lilac: others got ahead of her.</summary>
static class RankArrow
{
    public static SceneObject Up(SceneObject parent, float size) => Add(parent, "Up", "up", Palette.Leaf, size);
    public static SceneObject Down(SceneObject parent, float size) => Add(parent, "Down", "down", Palette.Lilac, size);

    static SceneObject Add(SceneObject parent, string name, string icon, SKColor color, float size)
    {
        var arrow = Ui.Picture(parent, name, Sprites.Dot(color), size, size).Object;
        Ui.Picture(arrow, "Icon", Sprites.Icon(icon, color.Shade(0.5f)), size * 0.66f, size * 0.66f);
        // The icon is a child of the dot, so switching the returned object off hides both.
        return arrow;
    }
}
