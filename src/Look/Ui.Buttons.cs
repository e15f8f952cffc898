using SkiaSharp;
using SnowTown.Look.Painting;
using SnowTown.Look.Parts;

namespace SnowTown.Look;

/// <summary>
/// Buttons. Each comes in two forms: with the engine's <see cref="Kiln.Button"/>, or with a component of the game that handles
/// the clicks itself, <c>Ui.Button&lt;MyButton&gt;(...)</c>.
/// </summary>
public static partial class Ui
{
    /// <summary>A wide button with words, an icon or both.</summary>
    public static Button Button(SceneObject parent, string name, string text, SKColor color, string? icon = null) =>
        Button<Button>(parent, name, text, color, icon);

    public static T Button<T>(SceneObject parent, string name, string text, SKColor color, string? icon = null,
        Action<T>? set = null)
        where T : SceneComponent, new()
    {
        var button = parent.Child(name).Sized(260, 88);
        var face = Pressable(button, color);
        var label = Text(face, "Text", text, OnColor(color, 38)).Filling(24, 7, 24, 10);
        if (icon != null)
        {
            var picture = Picture(face, "Icon", Sprites.Icon(icon, color.Shade(0.5f)), 52, 52);
            face.Add<IconBesideText>(pair => (pair.Icon, pair.Label) = (picture, label));
        }
        return button.Add(set);
    }

    public static Button RoundButton(SceneObject parent, string name, string icon, SKColor color, float radius = 38) =>
        RoundButton<Button>(parent, name, icon, color, radius);

    public static T RoundButton<T>(SceneObject parent, string name, string icon, SKColor color, float radius = 38,
        Action<T>? set = null)
        where T : SceneComponent, new()
    {
        var button = parent.Child(name).Sized(radius * 2, radius * 2.16f);
        var face = Pressable(button, color);
        Picture(face, "Icon", Sprites.Icon(icon, color.Shade(0.5f)), radius * 1.1f, radius * 1.1f);
        return button.Add(set);
    }

    /// <summary>In the upper right corner of a popup.</summary>
    public static Button CloseButton(SceneObject parent, string name = "CloseButton") => CloseButton<Button>(parent, name);

    public static T CloseButton<T>(SceneObject parent, string name = "CloseButton", Action<T>? set = null)
        where T : SceneComponent, new()
    {
        var close = RoundButton(parent, name, "close", Palette.Rose, 33, set).At(Corner.TopRight, 18, 20);
        var ring = close.Object.Child("Ring").Sized(78, 78);
        ring.Transform.SiblingIndex = 0;
        ring.Add<Picture>(p => (p.Sprite, p.TakesTouches) = (Sprites.Disc, false));
        return close;
    }

    /// <summary>
    /// Makes any object a sweet to press and returns the face, for what lies on it. Add the button's logic yourself.
    /// </summary>
    public static SceneObject Pressable(SceneObject button, SKColor color)
    {
        var lip = CandyPainter.Lip(button.Area.Size.Y);
        var body = Layer(button, "Body");
        var below = body.Add<Picture>(p => p.Sprite = Sprites.Candy(color, isFace: false));
        var face = Layer(body, "Face");
        face.Area.OffsetMin = new(0, lip);
        face.Add<Picture>(p => (p.Sprite, p.TakesTouches) = (Sprites.Candy(color, isFace: true), false));
        face.Add<Group>();
        button.Add<PressMotion>(motion => (motion.Body, motion.Base, motion.Face, motion.Color) = (body, below, face, color));
        return face;
    }
}
