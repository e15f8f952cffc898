/*
 * Switches that keep no state of their own: IsOn asks the sound manager or the settings model each
 * time, OnClick changes it there, and UpdateLabel copies the answer to text, icons and switch. The
 * base class does the wiring, so a subclass supplies IsOn, What and OnClick. UpdateLabel runs on
 * registering, after a click and when the language changes; a state changed elsewhere shows only
 * at the next of these.
 */
using SnowTown.Data.Parameters;
using SnowTown.Presentation;
using SnowTown.Presentation.Sounds;
using SnowTown.Presentation.Texts;

namespace SnowTown.Shell.Settings;

/// <summary>One switch of the settings: a button that shows its state by text and picture.</summary>
[Needs(typeof(Button))]
public abstract class ToggleButtonView : MainView
{
    /// <summary>
    /// Set by whoever builds the row; UpdateLabel skips the parts that are null.
    /// </summary>
    public Label? _label;
    public Picture? _OnIcon;
    public Picture? _OffIcon;

    /// <summary>Shows the state; the whole row is what one presses.</summary>
    public Toggle? _switch;

    [Inject] public SoundManager soundManager { get; set; } = null!;
    [Inject] public LumoLanguageUpdateSingal languageSignal { get; set; } = null!;

    protected abstract bool IsOn { get; }
    protected abstract string What { get; }

    public abstract void OnClick();

    public void UpdateLabel()
    {
        // What and the state form the key, such as "SOUND ON" or "VIBRATE OFF", so a new What
        // needs both.
        if (_label != null)
            _label.Text = GameLocalization.Get($"{What} {(IsOn ? "ON" : "OFF")}");
        if (_OnIcon != null)
            _OnIcon.Enabled = IsOn;
        if (_OffIcon != null)
            _OffIcon.Enabled = !IsOn;
        if (_switch != null)
            _switch.On = IsOn;
    }

    protected override void OnRegister()
    {
        base.OnRegister();
        UpdateLabel();
    }

    protected override void AddListeners()
    {
        Listen(Object.Get<Button>()!, OnClick);
        Listen(languageSignal, UpdateLabel);
    }

    protected void PlayClick(SoundLayer layer) =>
        soundManager.PlaySound(SoundMapping.Map.GeneralButtonClick, layer, isLooping: false);
}

/// <summary>Silent when it switches off, one click when it switches on.</summary>
public abstract class LayerToggleButtonView(SoundLayer layer) : ToggleButtonView
{
    protected override bool IsOn => !soundManager.IsLayerMuted(layer);

    public override void OnClick()
    {
        if (IsOn)
        {
            soundManager.MuteSoundLayer(layer);
        }
        else
        {
            // Unmuting comes first, because the click plays on this same layer and would be lost
            // while it is muted.
            soundManager.UnMuteSoundLayer(layer);
            PlayClick(layer);
        }
        UpdateLabel();
    }
}

public sealed class SoundToggleButtonView() : LayerToggleButtonView(SoundLayer.Main)
{
    protected override string What => "SOUND";
}

public sealed class MusicToggleButtonView() : LayerToggleButtonView(SoundLayer.Music)
{
    protected override string What => "MUSIC";
}

/// <summary>Remembered for devices that can shake.</summary>
public sealed class VibrationToggleButtonView : ToggleButtonView
{
    [Inject] public SettingsStateModel settingsStateModel { get; set; } = null!;

    protected override bool IsOn => settingsStateModel.VibrationOn();
    protected override string What => "VIBRATE";

    public override void OnClick()
    {
        // Comes before the change and without a condition, so it is asked for in both directions,
        // on the layer that the sound switch mutes.
        PlayClick(SoundLayer.Main);
        settingsStateModel.ToogleVibration();
        UpdateLabel();
    }
}

public sealed class VibrationSignal : Signal;
