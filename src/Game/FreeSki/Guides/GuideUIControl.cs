using SnowTown.Kit.Texts;
using SnowTown.Look;
using SnowTown.Look.Parts;

namespace SnowTown.FreeSki;

/// <summary>Shows which stroke the lesson wants: beside her, never on her, and all but her lies in the dusk.</summary>
public sealed class GuideUIControl : SceneComponent
{
    const float Reach = 110;        // of the hand, to both sides
    const float Beside = 365;       // from her to the middle of the stroke
    const float Width = 460;        // of the longest word
    const float Half = 75;          // of her own width
    const float Margin = 10;        // to the window's edge
    const float Light = 205;        // radius
    const float MiddleOfHer = 0.8f; // metres above her feet
    const float KeyReach = 7;

    SceneObject LeftGuide = null!, RightGuide = null!, UpGuide = null!, DownGuide = null!;
    Spotlight _light = null!;

    public static GuideUIControl Build(SceneObject sheet)
    {
        var layer = Ui.Layer(sheet, "Guides");
        var light = Ui.Spotlight(layer);
        light.Veil.TakesTouches = false;   // strokes are made anywhere
        var (left, right) = (Stroke(layer, "left", "Left!", -Vector2.UnitX, 90), Stroke(layer, "right", "Right!", Vector2.UnitX, -90));
        var (up, down) = (Stroke(layer, "up", "Jump!", Vector2.UnitY, 0), Stroke(layer, "down", "Duck!", -Vector2.UnitY, 180));
        return layer.Add<GuideUIControl>(control =>
            (control.LeftGuide, control.RightGuide, control.UpGuide, control.DownGuide, control._light) = (left, right, up, down, light)).Localized();
    }

    /// <summary>The word, a hand that draws an arrow, and the key that does the same.</summary>
    static SceneObject Stroke(SceneObject layer, string icon, string word, Vector2 way, float turn)
    {
        var isUpright = way.X == 0;
        var guide = layer.Child($"{icon}Guide").Sized(300, 300);
        Ui.Text(guide, "Word", word, Ui.Title with { Size = 96 }).Sized(Width, 130).At(isUpright ? 40 : 0, isUpright ? 215 : 125);
        Ui.Picture(guide, "Arrow", Sprites.Stroke, 120, 300).Transform.LocalAngles = new(0, 0, turn);
        var key = Ui.Picture(guide, "Key", Sprites.Key, 92, 92).At(isUpright ? 125 : 0, isUpright ? 0 : -135).Object;
        Ui.Icon(key, "Way", icon, 66).Object.Add<GuideArrowAnim>(slide => (slide.From, slide.To) = (new(way * -KeyReach, 0), new(way * KeyReach, 0)));
        Ui.Hand(guide).Drag(way * -Reach, way * Reach);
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

    /// <summary>All guides stand beside her, and never outside a narrow window: there they come nearer and are smaller.</summary>
    public void PlaceBeside(Transform girl)
    {
        var seen = Camera.Main!.ToScreen(girl.Position + new Vector3(0, MiddleOfHer, 0));
        var place = Interface.PointOn(Transform, new(seen.X, seen.Y));
        _light.Show(place.X, place.Y, Light);
        var edge = Object.Area.Rect.Max.X - Margin;
        var size = Math.Min(1, (edge - place.X - Half) / Width);
        foreach (var guide in (ReadOnlySpan<SceneObject>)[LeftGuide, RightGuide, UpGuide, DownGuide])
        {
            guide.Transform.LocalPosition = new(Math.Min(place.X + Beside, edge - size * Width / 2), place.Y, 0);
            guide.Transform.LocalScale = new(size);
        }
    }
}
