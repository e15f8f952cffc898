/*
 * Averages the frame rate over short spans and shows it, coloured by smoothness, in a draggable
 * box. OnFrame gathers a sum and a count, which the endless Measure routine turns into text and
 * clears. Toggle only flips the setting; OnFrame notices when it is off and destroys the sheet.
 * The box's place is kept in the same settings as shares of the screen.
 */
using System.Globalization;
using SnowTown.Kit;
using SnowTown.Look;

namespace SnowTown.Workbench.Panel;

/// <summary>Pictures a second in a small box that can be dragged anywhere: green is smooth, red is not.</summary>
public sealed class LumoHudFPS : SceneComponent, IDrag
{
    const int AboveAll = 1000;
    const float Smooth = 30, Poor = 15;   // pictures a second
    const float Width = 150, Height = 46;

    public float frequency = 0.5f;   // seconds
    public int nbDecimal = 1;

    Label _label = null!;
    float accum;
    int frames;

    static LumoDebugSettingsData Settings => LumoDebugSettingsData.Instance;

    public static void Toggle() => Settings.IsFPSHudEnabled = !Settings.IsFPSHudEnabled;

    /// <summary>Over all scenes, until the switch is off.</summary>
    internal static SceneObject Show()
    {
        var sheet = Ui.Sheet("FPSHud", AboveAll);
        sheet.Persistent = true;
        var box = sheet.Child("Box").Sized(Width, Height);
        Ui.Picture(box, "Back", null, 1, 1, takesTouches: true).Filling().Color = Palette.Plum.ToColor().WithAlpha(0.7f);
        var label = Ui.Text(box, "Rate", "", Ui.Small with { Wrap = false }, Palette.White).Filling();
        box.Add<LumoHudFPS>(hud => hud._label = label);
        return sheet;
    }

    /// <summary>
    /// Both the present and the previous pointer position are converted to the parent's units, and
    /// the box moves by their difference, so it keeps its offset from the finger.
    /// </summary>
    public void OnDrag(PointerEvent e) =>
        MoveTo(Place + Interface.PointOn(Transform.Parent!, e.Position)
        - Interface.PointOn(Transform.Parent!, e.Position - e.Delta));

    protected override void OnStart()
    {
        var start = Settings.FPSHudStartPos;   // shares of the screen, from its upper left corner
        // Turns shares into an offset from the centre with y upwards. On a 1280 by 720 screen, (0,
        // 0) gives (-640, 360), which MoveTo pulls in to (-565, 337).
        MoveTo(new((start.X - 0.5f) * Screen.Width, (0.5f - start.Y) * Screen.Height));
        Run(Measure());
    }

    protected override void OnFrame()
    {
        // Multiplying by the time scale evens out slow motion: scale 0.5 and delta 0.01 count as
        // 50. The lower bound avoids dividing by zero.
        accum += Clock.Scale / Math.Max(Clock.Delta, 1e-5f);
        frames++;
        // The parent is the sheet, so box and sheet go together.
        if (!Settings.IsFPSHudEnabled)
            Transform.Parent!.Object.Destroy();
    }

    Vector2 Place => Transform.LocalPosition.AsVector2();

    /// <summary>It never leaves the screen, and comes back to where it was.</summary>
    void MoveTo(Vector2 place)
    {
        var room = new Vector2(Screen.Width - Width, Screen.Height - Height) / 2;
        Transform.LocalPosition = new(Vector2.Clamp(place, -room, room), 0);
        // Reverses the conversion in OnStart, using the place after clamping.
        Settings.FPSHudStartPos = new(Place.X / Screen.Width + 0.5f, 0.5f - Place.Y / Screen.Height);
    }

    IEnumerator Measure()
    {
        while (true)
        {
            yield return Wait.Seconds(frequency);
            // This is the mean of the single frames' rates: 60 and 20 give 40.
            var rate = accum / Math.Max(1, frames);
            _label.Text = rate.ToString($"F{Math.Clamp(nbDecimal, 0, 10)}", CultureInfo.InvariantCulture) + " FPS";
            // Exactly 30 is still green, exactly 15 already red.
            _label.Color = (rate >= Smooth ? Palette.Mint : rate > Poor ? Palette.Yellow : Palette.Coral).ToColor();
            (accum, frames) = (0, 0);
        }
    }
}
