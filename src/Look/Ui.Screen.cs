using SkiaSharp;
using SnowTown.Look.Parts;

namespace SnowTown.Look;

/// <summary>What every place of the town has, always where players look for it, and what celebrates and guides them.</summary>
public static partial class Ui
{
    public static Button HomeButton(SceneObject sheet, string name = "HomeButton") => HomeButton<Button>(sheet, name);

    public static T HomeButton<T>(SceneObject sheet, string name = "HomeButton", Action<T>? set = null)
        where T : SceneComponent, new() =>
        RoundButton(sheet, name, "home", Palette.Sky, set: set).At(Corner.TopLeft, 62, 60);

    public static Button PauseButton(SceneObject sheet, string name = "PauseButton") => PauseButton<Button>(sheet, name);

    public static T PauseButton<T>(SceneObject sheet, string name = "PauseButton", Action<T>? set = null)
        where T : SceneComponent, new() =>
        RoundButton(sheet, name, "pause", Palette.Sky, set: set).At(Corner.TopRight, 65, 60);

    /// <summary>Comes with the star: call <c>Appear</c> on its object, then <see cref="Beckon"/>.</summary>
    public static Button NextButton(SceneObject sheet, string name = "NextButton") => NextButton<Button>(sheet, name);

    public static T NextButton<T>(SceneObject sheet, string name = "NextButton", Action<T>? set = null)
        where T : SceneComponent, new() =>
        RoundButton(sheet, name, "next", Palette.Leaf, 52, set).At(Corner.BottomRight, 77, 80);

    /// <summary>Points on the way to the star.</summary>
    public static Bar ScoreBar(SceneObject sheet, string name = "ScoreBar") =>
        Bar(sheet, name, Palette.Pink, 360, 34, "star").At(Corner.TopLeft, 330, 58);

    /// <summary>Coins that fly from a thing that was done well to its counter.</summary>
    public static CoinFlight Coins(SceneObject sheet, string name = "Coins") => Layer(sheet, name).Add<CoinFlight>();

    /// <summary>A glint that flashes up and is gone.</summary>
    public static void Sparkle(SceneObject parent, float x, float y, float size = 50, float after = 0)
    {
        var glint = Picture(parent, "Sparkle", Sprites.Glint, size, size).At(x, y).Object;
        glint.Transform.LocalScale = Vector3.Zero;
        Tween.Scale(glint, Vector3.One, 0.16f).After(after).Unscaled()
            .Then(() => Tween.Scale(glint, Vector3.Zero, 0.3f).Unscaled().Then(glint.Destroy));
    }

    /// <summary>A ring of such glints round a place, from its parent's middle.</summary>
    public static void Glitter(SceneObject parent, float radius, int count = 7, float size = 46, Vector2 middle = default)
    {
        const float seconds = 0.3f;   // from the first to the last
        for (var i = 0; i < count; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / count);
            Sparkle(parent, middle.X + radius * sin, middle.Y + radius * cos, size * (0.75f + 0.25f * (i % 3)),
                seconds * i / count);
        }
    }

    public static Confetti Confetti(SceneObject sheet, string name = "Confetti", int count = 90) =>
        Layer(sheet, name).Add<Confetti>(c => c.Count = count);

    /// <summary>A picture of somebody in a round frame. Set <c>Texture</c>, live or not.</summary>
    public static LivePicture Portrait(SceneObject parent, string name, Texture? texture, SKColor color, float radius = 48)
    {
        var portrait = parent.Child(name).Sized(2 * radius, 2 * radius);
        portrait.Add<Picture>(p => (p.Sprite, p.Color, p.TakesTouches) = (Sprites.Disc, Palette.Ice.ToColor(), false));
        var picture = portrait.Add<LivePicture>(p =>
        {
            (p.Texture, p.TakesTouches) = (texture, false);
            p.Material = new Material(Shader.Find("Rounded")!);
        });
        Picture(portrait, "Frame", Sprites.Frame(color), 1, 1).Filling(-3, -3, -3, -3);
        return picture;
    }

    /// <summary>What somebody tells: a paper with a name on a ribbon. Returns the label for the words.</summary>
    public static Label Story(SceneObject parent, string name, string speaker, string text, SKColor color)
    {
        var box = parent.Child(name).Sized(940, 204);
        box.Add<Picture>(p => p.Sprite = Sprites.Box(color));
        Ribbon(box, "Speaker", speaker, Palette.Violet, 50).At(Corner.TopLeft, 190, 2);
        return Write(box, text, Heading with { Size = 34, Align = Align.Left }, margins: new(70, 44, 120, 30));
    }

    /// <summary>Everything steps back but one round place, with a golden ring.</summary>
    public static Spotlight Spotlight(SceneObject sheet, string name = "Spotlight")
    {
        var light = Layer(sheet, name);
        var veil = Picture(light, "Veil", null, 1, 1, takesTouches: true).Filling();
        veil.Color = Palette.Plum.ToColor().WithAlpha(0.62f);
        var ring = Picture(light, "Ring", Sprites.Frame(Palette.Yellow), 1, 1);
        return light.Add<Spotlight>(s => (s.Veil, s.Ring) = (veil, ring));
    }

    /// <summary>A word shouted over the scene: it jumps in, stays for a moment and goes.</summary>
    public static Label Shout(SceneObject sheet, string text, float seconds = 1.2f)
    {
        var word = Text(sheet, "Shout", text, Title).Sized(900, 160);
        word.Object.Appear();
        Tween.Fade(word.Object, 0, 0.3f).After(seconds).Unscaled().Then(word.Object.Destroy);
        return word;
    }
}
