/*
 * Holds the player's sound, music, vibration and language settings as one saved state. Each change
 * is made in _data first and then stored by Save, whose result the caller gets.
 */
using SnowTown.Data.Elements;

namespace SnowTown.Data.Parameters;

public sealed class SettingsStateData : IStateData
{
    public bool sound = true;
    public bool music = true;
    public bool vibration = true;
    public string? language = "en";
    public List<GenericPropertyData> properties = [];

    public string GetStateName() => "settingsState";
}

public sealed class SettingsStateModel : StateModel<SettingsStateData>
{
    public bool SoundOn() => _data.sound;
    public bool MusicOn() => _data.music;
    public bool VibrationOn() => _data.vibration;
    public string? Language() => _data.language;

    /// <summary>
    /// Returns whether it was saved, not the new setting; ask SoundOn for that.
    /// </summary>
    public bool ToggleSound()
    {
        _data.sound = !_data.sound;
        return Save();
    }

    public bool ToggleMusic()
    {
        _data.music = !_data.music;
        return Save();
    }

    public bool ToogleVibration()
    {
        _data.vibration = !_data.vibration;
        return Save();
    }

    public bool SetLanguage(string newLang)
    {
        // TextConfigModel compares this with the lang of its rows, so a language without rows
        // makes GetText return the keys.
        _data.language = newLang;
        return Save();
    }
}
