using SnowTown.Look;

namespace SnowTown.FreeSki;

/// <summary>Shows which stroke the lesson wants.</summary>
public sealed class GuideUIControl : SceneComponent
{
    const float Reach = 150;

    SceneObject LeftGuide = null!, RightGuide = null!, UpGuide = null!, DownGuide = null!;

    public static GuideUIControl Build(SceneObject sheet)
    {
        var layer = Ui.Layer(sheet, "Guides");
        var (left, right) = (Arrow(layer, "left", "Left!", -Vector2.UnitX), Arrow(layer, "right", "Right!", Vector2.UnitX));
        var (up, down) = (Arrow(layer, "up", "Jump!", Vector2.UnitY), Arrow(layer, "down", "Duck!", -Vector2.UnitY));
        return layer.Add<GuideUIControl>(control =>
            (control.LeftGuide, control.RightGuide, control.UpGuide, control.DownGuide) = (left, right, up, down));
    }

    /// <summary>The word, an arrow that slides, and a hand that makes the stroke.</summary>
    static SceneObject Arrow(SceneObject layer, string icon, string word, Vector2 way)
    {
        var guide = layer.Child($"{icon}Guide").Sized(700, 500).At(0, 30);
        Ui.Text(guide, "Word", word, Ui.Title with { Size = 110 }).Sized(700, 150).At(0, 190);
        var key = Ui.Icon(guide, "Arrow", icon, 180);
        key.Object.Add<GuideArrowAnim>(slide => (slide.From, slide.To) = (Place(way, -0.5f), Place(way, 0.5f)));
        Ui.Hand(guide).Drag(way * -Reach * 0.6f + new Vector2(40, -120), way * Reach * 0.6f + new Vector2(40, -120));
        return guide;
    }

    static Vector3 Place(Vector2 way, float share) => new(way * Reach * share - new Vector2(0, 20), 0);

    protected override void OnStart() => ControlAllGuide(false);

    public void ControlAllGuide(bool show)
    {
        foreach (var guide in (ReadOnlySpan<SceneObject>)[LeftGuide, RightGuide, UpGuide, DownGuide])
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
            guide.ActiveSelf = true;
    }
}
