using SnowTown.FreeSki.Runner;
using SnowTown.Look;
using SnowTown.Look.Parts;
using SnowTown.Presentation.Texts;
using SnowTown.Presentation.Widgets;

namespace SnowTown.FreeSki.Guides;

/// <summary>Shows which stroke the lesson wants: beside her, never on her, and all but her lies in the dusk.</summary>
public sealed class GuideUIControl : SceneComponent
{
    const float Reach = 110;        // of the hand, to both sides
    const float Beside = 365;       // from her to the middle of the stroke
    const float Needed = 1270;      // screen units across, so that the longest word is whole
    const float Light = 205;        // radius
    const float MiddleOfHer = 0.8f; // metres above her feet
    const float Edge = 12;          // free at the screen's edge

    SceneObject LeftGuide = null!, RightGuide = null!, UpGuide = null!, DownGuide = null!;
    Spotlight _light = null!;
    Vector2 _girl;

    public static GuideUIControl Build(SceneObject sheet)
    {
        var layer = Ui.Layer(sheet, "Guides");
        var light = Ui.Spotlight(layer);
        light.Veil.TakesTouches = false;   // strokes are made anywhere
        var left = Stroke(layer, "left", "Left!", -Vector2.UnitX, 90);
        var right = Stroke(layer, "right", "Right!", Vector2.UnitX, -90);
        var up = Stroke(layer, "up", "Jump!", Vector2.UnitY, 0);
        var down = Stroke(layer, "down", "Duck!", -Vector2.UnitY, 180);
        return layer.Add<GuideUIControl>(control =>
        {
            (control.LeftGuide, control.RightGuide, control.UpGuide, control.DownGuide) = (left, right, up, down);
            control._light = light;
        }).Localized();
    }

    /// <summary>The word, a hand that draws an arrow, and the key that does the same.</summary>
    static SceneObject Stroke(SceneObject layer, string icon, string word, Vector2 way, float turn)
    {
        var isUpright = way.X == 0;
        var guide = layer.Child($"{icon}Guide").Sized(isUpright ? 342 : 300, 300);
        Ui.Text(guide, "Word", word, Ui.Title with { Size = 96 }).Sized(460, 130).At(isUpright ? 40 : 0, isUpright ? 215 : 125);
        Ui.Picture(guide, "Arrow", Sprites.Stroke, 120, 300).Transform.LocalAngles = new(0, 0, turn);
        var key = PressedKey.Build(guide, icon);
        key.Object.At(isUpright ? 125 : 0, isUpright ? 0 : -135);
        key.Hand = Ui.Hand(guide).Drag(way * -Reach, way * Reach);
        return guide;
    }

    protected override void OnStart() => ControlAllGuide(false);

    public void ControlAllGuide(bool show)
    {
        foreach (var guide in (ReadOnlySpan<SceneObject>)[LeftGuide, RightGuide, UpGuide, DownGuide, _light.Object])
            guide.ActiveSelf = show;
    }

    public void ShowGuide(GuideType type)
    {
        ControlAllGuide(false);
        var guide = type switch
        {
            GuideType.Left => LeftGuide,
            GuideType.Right => RightGuide,
            GuideType.Jump => UpGuide,
            GuideType.Slide => DownGuide,
            _ => null,
        };
        if (guide != null)
            _light.Object.ActiveSelf = guide.ActiveSelf = true;
    }

    public void PlaceBeside(Transform girl)
    {
        _girl = Interface.SeenOn(Transform, girl.Position + new Vector3(0, MiddleOfHer, 0));
        _light.Show(_girl.X, _girl.Y, Light);
    }

    /// <summary>Beside her light, and whole in the window, however long the word is.</summary>
    protected override void OnLateFrame()
    {
        var scale = NarrowFit.ScaleFor(Needed);
        foreach (var guide in (ReadOnlySpan<SceneObject>)[LeftGuide, RightGuide, UpGuide, DownGuide])
        {
            if (!guide.ActiveSelf)
                continue;
            guide.Transform.LocalScale = new(scale);
            var word = guide.Transform.Find("Word")!;
            var half = word.Object.Get<Label>()!.PreferredSize.X / 2;
            var nearest = _girl.X + MathF.Max(Beside * scale, Light + (half - word.LocalPosition.X) * scale);
            var farthest = Screen.Width / 2 - Edge - MathF.Max(guide.Area.Size.X / 2, half + word.LocalPosition.X) * scale;
            guide.Transform.LocalPosition = new(MathF.Min(nearest, farthest), _girl.Y, 0);
        }
    }
}
