/*
 * Puts hearts, metres, coins and a pause button along the top of a free ski ride, and a power bar
 * that slides in from the left edge. Build lays out the widgets and hands them to the new
 * component, which other code then feeds through the Show methods. OpenPower fills the bar and
 * brings it in, ShowPower changes its fill, and ClosePower sends it away; both slides share one
 * tween.
 */
using SnowTown.Kit.Buttons;
using SnowTown.Look;
using SnowTown.Look.Parts;
using SnowTown.Presentation.Texts;
using SnowTown.Presentation.Widgets;

namespace SnowTown.FreeSki.View;

/// <summary>Hearts, metres, coins and the time left on a ride.</summary>
public sealed class RunDisplay : SceneComponent
{
    const float PowerShown = 128, PowerHidden = -160;   // from the left edge
    const float SlideSeconds = 0.3f;
    const float Narrowest = 910;   // where hearts and metres lie side by side

    Counter _distance = null!, _coins = null!;
    StarRow _hearts = null!;
    Bar _power = null!;
    SceneObject _pause = null!;
    /// <summary>
    /// The distance last written, already cut to tenths. ShowDistance can't arrive at -1, so its
    /// first call writes the label.
    /// </summary>
    float _shownDistance = -1;
    Tween _slide;

    public static RunDisplay Build(SceneObject sheet)
    {
        var room = sheet.Fitting(Narrowest);
        room.Area.Pivot = new(0.5f, 1);   // it shrinks towards the upper edge
        var layer = Ui.Layer(room.At(Corner.Top, 0, 0), "RunDisplay");
        var hearts = Ui.Stars(layer, "Hearts", 3, 60, "heart").At(Corner.TopLeft, 127, 58);
        var power = Ui.Bar(layer, "Power", Palette.Mint, 170, 26, "snowmobile").At(Corner.TopLeft, PowerHidden, 138);
        var distance = Ui.Counter(layer, "Distance", "map pin", 200).At(Corner.Top, -100, 54);
        var coins = Ui.Counter(layer, "Coins", "coin", 170).At(Corner.Top, 112, 54);
        var pause = Ui.PauseButton<LumoUINormalButton>(layer, set: button => button.ButtonKey = "PauseButton");
        // OnStart already uses these fields, so they are set in the call that adds the component.
        return layer.Add<RunDisplay>(display =>
        {
            (display._hearts, display._power, display._pause) = (hearts, power, pause.Object);
            (display._distance, display._coins) = (distance, coins);
        });
    }

    public void ShowHearts(int lives) => _hearts.Won = lives;

    /// <summary>Where nothing runs there is nothing to pause.</summary>
    public void ControlBackButton(bool show) => _pause.ActiveSelf = show;

    public void ShowDistance(float metres)
    {
        // Cut down to tenths, not rounded, with negatives taken as 0: 12.38 becomes 123.8, then
        // 123, then 12.3.
        metres = MathF.Floor(MathF.Max(metres, 0) * 10) / 10;
        if (metres == _shownDistance)
            return;
        _shownDistance = metres;
        _distance.Label.Text = GameLocalization.Format("{0:F1}M", metres);
    }

    public void ShowCoins(int count) => _coins.Value = count;

    /// <summary>A ride begins.</summary>
    public void OpenPower(string icon)
    {
        _power.Icon!.Sprite = Sprites.Icon(icon);
        _power.Show(1);
        SlidePower(PowerShown);
    }

    public void ShowPower(float share) => _power.Show(share);
    public void ClosePower() => SlidePower(PowerHidden);

    protected override void OnStart()
    {
        _distance.Enabled = false;   // it would count whole metres
        ShowDistance(0);
        ShowHearts(3);
    }

    void SlidePower(float x)
    {
        // A slide still under way is stopped first, or closing soon after opening would leave two
        // tweens pulling at X. The new one starts from where the bar is now and keeps its Y.
        _slide.Cancel();
        _slide = Tween.MoveArea(_power.Object, _power.Object.Area.Position with { X = x }, SlideSeconds).With(Ease.OutBack);
    }
}
