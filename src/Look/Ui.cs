using SkiaSharp;
using SnowTown.Look.Letters;
using SnowTown.Look.Parts;

namespace SnowTown.Look;

/// <summary>
/// Everything a screen is built from, in one look and alive. Each call adds one finished part below an object; the game hangs
/// its own components on them. Place parts with <see cref="Placing"/>.
/// </summary>
public static partial class Ui
{
    /// <summary>The game's letters become those of all labels, and icons can be found as resources <c>icons/name</c>.</summary>
    public static void Begin()
    {
        Font.Default = DrawnFont.Instance;
        Resources.AddFamily("icons", name => Icons.IconSet.Names.Contains(name) ? Sprites.Icon(name) : null);
        Resources.Add("effects/glint", () => Sprites.Glint);
        CategorySprites.Register();
        Light.FoodStuff.Register();
    }

    /// <summary>A sheet over everything; higher orders lie above.</summary>
    public static SceneObject Sheet(string name = "Canvas", int order = 0)
    {
        var sheet = new SceneObject(name);
        sheet.Add<Canvas>(canvas => canvas.Order = order);
        return sheet;
    }

    /// <summary>An object without a look of its own, as large as its parent.</summary>
    public static SceneObject Layer(SceneObject parent, string name) => parent.Child(name).Filling();

    // ---- words and pictures ----

    public static Label Text(SceneObject parent, string name, string text, TextStyle? style = null, SKColor? color = null) =>
        Write(parent.Child(name).Sized(400, 60), text, style ?? Body, color);

    /// <summary>Writes on an object that has a look already.</summary>
    public static Label Write(SceneObject on, string text, TextStyle style, SKColor? color = null, Vector4 margins = default) =>
        on.Add<Label>(label =>
    {
        (label.Text, label.Style, label.Margins, label.TakesTouches) = (text, style, margins, false);
        label.Color = (color ?? (style.Outline > 0 ? Palette.White : Palette.Plum)).ToColor();
    });

    public static Picture Picture(SceneObject parent, string name, Sprite? sprite, float width, float height,
        bool takesTouches = false) =>
        parent.Child(name).Sized(width, height).Add<Picture>(p => (p.Sprite, p.TakesTouches) = (sprite, takesTouches));

    public static Picture Icon(SceneObject parent, string name, string icon, float size, bool shadow = true) =>
        Picture(parent, name, Sprites.Icon(icon, shadow: shadow), size, size);

    // ---- sheets ----

    /// <summary>The scene steps back: a plum veil that also keeps touches from what lies below.</summary>
    public static Picture Dim(SceneObject parent, string name = "Dim", float strength = 0.62f)
    {
        var dim = Picture(parent, name, Sprites.Veil, 100, 100, takesTouches: true).Filling(-4, -4, -4, -4);
        dim.Color = new(1, 1, 1, strength);
        return dim;
    }

    /// <summary>
    /// A painted winter night with falling snow, as large as its parent: for waiting and for the very first moment.
    /// </summary>
    public static Picture WinterNight(SceneObject parent, string name = "WinterNight")
    {
        var night = Picture(parent, name, Sprites.WinterNight, 100, 100, takesTouches: true).Filling();
        Layer(night.Object, "Snow").Add<Snowfall>();
        return night;
    }

    /// <summary>Dresses an object as a popup. Give it a size with <c>Sized</c>.</summary>
    public static Picture Panel(SceneObject root, SKColor color) => root.Add<Picture>(p => p.Sprite = Sprites.Panel(color));

    /// <summary>A row or card without a frame.</summary>
    public static Picture Card(SceneObject root, SKColor? color = null) =>
        root.Add<Picture>(p => p.Sprite = Sprites.Card(color ?? Palette.White));

    /// <summary>A see-through tray for tools and lists at the edge of the picture.</summary>
    public static Picture Tray(SceneObject root, SKColor color) => root.Add<Picture>(p => p.Sprite = Sprites.Tray(color));

    /// <summary>A title on a ribbon, at the upper edge of its parent unless placed elsewhere. It grows with its text.</summary>
    public static Label Ribbon(SceneObject parent, string name, string text, SKColor color, float height = 76)
    {
        var ribbon = parent.Child(name).Sized(300, height).At(Corner.Top, 0, 4);
        ribbon.Add<Picture>(p => (p.Sprite, p.TakesTouches) = (Sprites.Ribbon(color), false));
        var label = Write(ribbon, text, OnColor(color, height * 0.56f), margins: new(height * 0.5f, 2, height * 0.5f, 6));
        ribbon.Add<WideAsText>(wide => (wide.Label, wide.Least) = (label, height * 2.6f));
        return label;
    }

    /// <summary>What somebody says. The tail hangs below at a share of the width.</summary>
    public static Label Bubble(SceneObject parent, string name, string text, SKColor color, float tailAt = 0.2f, bool up = false)
    {
        var bubble = parent.Child(name).Sized(520, 150);
        bubble.Add<Picture>(p => (p.Sprite, p.TakesTouches) = (Sprites.Bubble(color, tailAt, up), false));
        return Write(bubble, text, Body, margins: new(30, 16, 30, 16));
    }
}
