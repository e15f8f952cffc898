/*
 * Flips the debug setting that skips interstitials, and shows the result on its label; without god
 * mode the button is hidden and a click changes nothing.
 */
using SnowTown.Kit;
using SnowTown.Kit.Buttons;

namespace SnowTown.Shell.Buttons;

/// <summary>Switches the pages between scenes off and on. Only developers ever see it.</summary>
public sealed class GameShowInterstitialButton : LumoUINormalButton
{
    static LumoDebugSettingsData Settings => LumoDebugSettingsData.Instance;

    protected override void OnRegister()
    {
        base.OnRegister();
        Object.ActiveSelf = Settings.IsGodModeEnabled;
        ShowState();
    }

    protected override void OnClick()
    {
        base.OnClick();
        if (!Settings.IsGodModeEnabled)
            return;
        Settings.IsSkipInterstitialEnabled = !Settings.IsSkipInterstitialEnabled;
        ShowState();
    }

    void ShowState()
    {
        // The label says the opposite of the setting: skipping on reads "false". Inactive objects
        // are searched too, as OnRegister may just have hidden the button.
        if (Object.Get<Label>(Search.Below | Search.Inactive) is { } nameText)
            nameText.Text = $"Show Interstitial:{(Settings.IsSkipInterstitialEnabled ? "false" : "true")}";
    }
}
