/*
 * Builds the developers' console and connects its controls to the run. Build lays out a layer with
 * an open button, the track name and a hidden panel, then adds the view to the layer, so it stays
 * active while the panel is hidden. Clicks go to the shared game data, the scene manager or the
 * runner; opening and closing goes through ControlConsole, which also stops and resumes the clock.
 */
using SnowTown.FreeSki.Runner;
using SnowTown.Look;
using SnowTown.Presentation;

namespace SnowTown.FreeSki.Console;

/// <summary>
/// For developers: another density of obstacles, all hearts, a rocket or a snowmobile at once, and the name of the part
/// she is on. The run stands still while it is open.
/// </summary>
public sealed class ConsoleControl : GameView
{
    Slider slider = null!;
    Toggle debugSelectToggle = null!;
    Label degreeText = null!, trackInfo = null!;
    SceneObject _panel = null!;
    /// <summary>
    /// The clock's scale from before opening, to be put back on closing.
    /// </summary>
    float _recordTimeScale = 1;

    [Inject] public FreeSkiingGameData skilData { get; set; } = null!;

    /// <summary>
    /// Build doesn't set this; whoever calls it must do so before the hearts button is used.
    /// </summary>
    public FreeStyleSceneManager SceneManager { get; set; } = null!;
    public bool IsOpen { get; private set; }
    /// <summary>
    /// Looked up on each use, so the buttons reach the present runner and do nothing when there is
    /// none.
    /// </summary>
    CharacterMoveControl? Runner => skilData.Runner?.Get<CharacterMoveControl>();

    public static ConsoleControl Build(SceneObject sheet)
    {
        var layer = Ui.Layer(sheet, "ConsoleLayer");
        var open = Ui.RoundButton(layer, "Console", "settings", Palette.Stone, 26).At(Corner.BottomLeft, 44, 46);
        var track = Ui.Text(layer, "Track", "", Ui.Body with { Size = 24, Align = Align.Left })
            .Sized(400, 40).At(Corner.BottomLeft, 290, 46);
        var panel = layer.Child("ConsolePanel").Sized(480, 430);
        Ui.Panel(panel, Palette.Sky);
        var degree = Ui.Text(panel, "Degree", "10", Ui.Heading).Sized(120, 60).At(-150, 145);
        var use = Ui.Switch(panel, "UseDegree").At(150, 145);
        var slider = Ui.Slider(panel, "Density", Palette.Mint, 380).At(0, 75);
        var hearts = Ui.Button(panel, "Hearts", "", Palette.Rose, "heart").At(0, -5);
        var rocket = Ui.Button(panel, "Rocket", "", Palette.Violet, "rocket").At(0, -85);
        var mobile = Ui.Button(panel, "Snowmobile", "", Palette.Leaf, "snowmobile").At(0, -165);
        var tracks = panel.Child("Tracks").Sized(260, 700).At(400, 0);
        Ui.Panel(tracks, Palette.Sky);
        // The rows begin at 290 and the eleventh lies 580 lower, at -290, which centres the
        // column.
        TrackToggleItem.BuildList(tracks.Child("Rows").At(0, 290));
        panel.ActiveSelf = false;
        return layer.Add<ConsoleControl>(console =>
        {
            (console._panel, console.slider, console.debugSelectToggle) = (panel, slider, use);
            (console.degreeText, console.trackInfo) = (degree, track);
            open.Clicked += () => console.ControlConsole(!console.IsOpen);
            hearts.Clicked += console.AddHP;
            rocket.Clicked += () => console.Runner?.ChangeToFly();
            mobile.Clicked += () => console.Runner?.ChangeOnMobile();
        });
    }

    public void ControlConsole(bool show)
    {
        // Opening twice would record the stopped clock's 0 as the scale, and closing would then
        // leave the run standing still.
        if (show == IsOpen)
            return;
        IsOpen = show;
        _panel.ActiveSelf = show;
        if (show)
            _recordTimeScale = Clock.Scale;
        Clock.Scale = show ? 0 : _recordTimeScale;
    }

    public void ShowTrack(string name) => trackInfo.Text = $"Track:{name}";

    protected override void OnStart()
    {
        base.OnStart();
        // The assignment inside the text stores the density too. The cast cuts off fractions: a
        // share of 0.258 gives 25.
        slider.Changed += share => degreeText.Text = $"{skilData.degree = (int)(share * 100)}";
        debugSelectToggle.Changed += on => skilData.IsNeedDebug = on;
    }

    void AddHP()
    {
        // The hearts are refilled before the scene manager is told to update.
        skilData.ResumeBlood();
        SceneManager.UpdateBlood(isdebugAction: true);
    }
}
