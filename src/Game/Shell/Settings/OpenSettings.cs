/*
 * Opens the settings in two steps joined only by a signal: the button view plays the click sound
 * and dispatches RequestOpenSettingsSignal, and OpenSettingCommand adds the modal. A click
 * therefore opens something only while the command is bound to that signal.
 */
using SnowTown.Foundation.Logging;
using SnowTown.Presentation;
using SnowTown.Presentation.Modals;
using SnowTown.Presentation.Sounds;

namespace SnowTown.Shell.Settings;

public sealed class RequestOpenSettingsSignal : Signal;

public sealed class OpenSettingCommand : Command
{
    [Inject] public IModalityManager modalityManager { get; set; } = null!;

    public override void Execute()
    {
        CoreLogger.LogDebug(nameof(OpenSettingCommand), nameof(Execute));
        modalityManager.Add(new AppModalHandle(SettingsPopup.Template, IModalMaskType.Masked), isOverriding: true);
    }
}

/// <summary>The gear. Needs a button on the same object.</summary>
[Needs(typeof(Button))]
public sealed class OpenSettingsButtonView : MainView
{
    [Inject] public RequestOpenSettingsSignal openSettingsSignal { get; set; } = null!;
    [Inject] public SoundManager soundManager { get; set; } = null!;

    public void OnClick()
    {
        soundManager.PlaySound(SoundMapping.Map.GeneralButtonClick, SoundLayer.Main, isLooping: false);
        openSettingsSignal.Dispatch();
    }

    /// <summary>
    /// The Needs attribute above is what the ! relies on: without a Button there is nothing to
    /// listen to.
    /// </summary>
    protected override void AddListeners() => Listen(Object.Get<Button>()!, OnClick);
}
