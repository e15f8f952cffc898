namespace SnowTown.Look.Parts;

/// <summary>Keeps an object as wide as its text needs. A popup's title ends before the cross that closes it.</summary>
public sealed class WideAsText : SceneComponent
{
    const float CrossRadius = 39;

    (string, float) _fitted;

    public Label Label { get; set; } = null!;
    public float Least { get; set; }
    public float Most { get; set; } = 900;

    float Room => Object.Transform.Parent?.Find("CloseButton") is { } cross
        ? Math.Min(Most, 2 * (cross.LocalPosition.X - CrossRadius - Object.Transform.LocalPosition.X))
        : Most;

    protected override void OnStart() => Fit();
    protected override void OnLateFrame() => Fit();

    void Fit()
    {
        var room = Room;   // the popup may get its own size only now
        if (_fitted == (Label.Text, room))
            return;
        _fitted = (Label.Text, room);
        Object.Area.SetSize(Math.Max(Least, Math.Min(Label.WidthOfLine + 4, room)), Object.Area.Size.Y);
    }
}

/// <summary>Keeps an icon and its words together in the middle of their object.</summary>
public sealed class IconBesideText : SceneComponent
{
    const float Gap = 12, Margin = 22;

    string? _text;
    float _width;

    public Picture Icon { get; set; } = null!;
    public Label Label { get; set; } = null!;

    protected override void OnStart() => Fit();
    protected override void OnLateFrame() => Fit();

    void Fit()
    {
        var width = Object.Area.Size.X;
        if (Label.Text == _text && width == _width)
            return;
        (_text, _width) = (Label.Text, width);
        var icon = Icon.Object.Area.Size.X;
        var text = Label.Text.Length == 0 ? 0 : Math.Min(Label.WidthOfLine + 4, width - 2 * Margin - icon - Gap);
        var all = icon + (text > 0 ? Gap + text : 0);
        Icon.At(-(all - icon) / 2, 0);
        Label.Sized(Math.Max(text, 1), Object.Area.Size.Y * 0.78f).At((all - text) / 2, -1);
    }
}
