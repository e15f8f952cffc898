/*
 * Wipes the preferences, the temporary files and the saved DB folder at a click, then asks for a
 * restart on its label and switches the interface off. Without god mode the button hides itself
 * when it registers.
 */
using System.IO;

namespace SnowTown.Kit.Buttons;

/// <summary>Makes the game as new at its next start. Only developers ever see it.</summary>
public class LumoResetButton : LumoUINormalButton
{
    protected Label? nameText;

    protected override void OnRegister()
    {
        base.OnRegister();
        nameText = Object.Get<Label>(Search.Below | Search.Inactive);
        if (!LumoDebugSettingsData.Instance.IsGodModeEnabled)
            Object.ActiveSelf = false;
    }

    protected override void OnClick()
    {
        base.OnClick();
        // Asked again, as the setting may have changed since the button registered.
        if (!LumoDebugSettingsData.Instance.IsGodModeEnabled)
            return;
        Preferences.DeleteAll();
        Preferences.Save();
        Delete(Files.Temporary);
        Delete(Path.Combine(Files.Saved, "DB"));
        if (nameText != null)
            nameText.Text = "Restart";
        Interface.Enabled = false;
    }

    /// <summary>
    /// A missing folder is passed over, and a failure is only logged, so the remaining steps of the
    /// click still run.
    /// </summary>
    static void Delete(string folder)
    {
        try
        {
            if (Directory.Exists(folder))
                Directory.Delete(folder, recursive: true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{folder} can't be deleted while the game runs: {e.Message}");
        }
    }
}
