using SkiaSharp;
using SnowTown.Kit.Buttons;
using SnowTown.Look;

namespace SnowTown.Shell.Wheels;

/// <summary>
/// What a wheel turns on: a card with a bright line for the row in the middle, and an arrow for each direction.
/// </summary>
public sealed class WheelDrum : SceneComponent
{
    const float MarkerSwell = 1.1f, MarkerSeconds = 0.1f;

    SceneObject _marker = null!;
    WheelRow _ground = null!;

    public SnapWheel Wheel { get; private set; } = null!;

    /// <param name="middle">Colour and size of the line behind the row in the middle.</param>
    public static WheelDrum Add(SceneObject panel, Vector2 size, SKColor color, (SKColor Color, Vector2 Size) middle,
        Action<SnapWheel> set)
    {
        var drum = panel.Child("Drum").Sized(size.X, size.Y);
        drum.Add<Picture>(picture => picture.Sprite = Sprites.Card(color));
        var marker = Ui.Picture(drum, "Marker", Sprites.Filling(middle.Color), middle.Size.X, middle.Size.Y);
        var wheel = drum.Child("Wheel").Add(set);
        return drum.Add<WheelDrum>(d => (d.Wheel, d._marker, d._ground) = (wheel, marker.Object, drum.Add<WheelRow>()));
    }

    /// <summary>Beside the drum, where there is room for them.</summary>
    public void AddArrows(SceneObject panel, float radius, Vector2 up, Vector2 down)
    {
        Arrow("AgeGateUp", "up", up, 1);
        Arrow("AgeGateDown", "down", down, -1);

        void Arrow(string key, string icon, Vector2 place, int rows) =>
            Ui.RoundButton<LumoUINormalButton>(panel, key, icon, Palette.Sky, radius, button => button.ButtonKey = key)
                .At(place.X, place.Y)
                .OnClickEvent += _ => Step(rows);
    }

    /// <summary>
    /// When the popup has been registered: rows hear fingers only then. The first row lies so many rows above the middle.
    /// </summary>
    public void Fill(IEnumerable<WheelRow> rows, int above)
    {
        Wheel.Listen(_ground);
        Wheel.Fill(rows, above);
    }

    void Step(int rows)
    {
        Tween.Cancel(_marker);
        Tween.Scale(_marker, new(MarkerSwell), MarkerSeconds).Unscaled()
            .Then(() => Tween.Scale(_marker, Vector3.One, MarkerSeconds).Unscaled());
        Wheel.Step(rows);
    }
}
