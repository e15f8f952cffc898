/*
 * Gives buttons their names and click sounds, each as an enum value or as a string.
 * LumoUINormalButton compares its name with the one a trigger signal carries, and plays the sound
 * from whichever alternative is in use.
 */
using SnowTown.Kit.Sounds;
using SnowTown.Kit.Values;

namespace SnowTown.Kit.Buttons;

public enum LumoUIButtonID
{
    /// <summary>
    /// The numbers are written out, so a new member in between leaves the others' values alone.
    /// </summary>
    None = 0,
    Common_Back = 1,
    Common_Ok = 2,
    Common_Complete = 3,
    Common_Next = 4,
    Popup_Close = 100,
    Jump_UIMask = 200,
    Jump_NextPlay = 201,
    Jump_Pause = 202,
    Jump_Restart = 203,
    Jump_ReadyGo = 204,
    Jump_Pause_Home = 205,
    Jump_Pause_Resume = 206,
    Jump_Info = 207,
    Jump_Info_Close = 208,
    Video_Play = 221,
    Video_Delete = 222,
    FreeStyle_Play = 300,
    Popup_Save = 400,
}

/// <summary>A button's name: an id, or a free text.</summary>
public sealed class LumoUIButtonIDProperty : LumoAlternativeProperty<LumoUIButtonID, string>
{
    public LumoUIButtonIDProperty() { }
    public LumoUIButtonIDProperty(LumoUIButtonID id) : base(id) { }
    public LumoUIButtonIDProperty(string key) : base(key) { }
}

/// <summary>A click's sound: an id, or the name of a clip.</summary>
public sealed class LumoUIButtonAudioProperty : LumoAlternativeProperty<LumoAudioID, string>
{
    /// <summary>
    /// LumoUINormalButton creates this property without arguments, so a button with no sound of its
    /// own gets this one.
    /// </summary>
    public LumoUIButtonAudioProperty() : base(LumoAudioID.Button_Click_01) { }
    public LumoUIButtonAudioProperty(LumoAudioID id) : base(id) { }
    public LumoUIButtonAudioProperty(string name) : base(name) { }
}
