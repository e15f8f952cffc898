using SnowTown.Presentation.Modals;

namespace SnowTown.Presentation.Settings;

/// <summary>Sound, music and vibration, each with a switch.</summary>
static class SettingsPopup
{
    public const string Template = "GamePopups/SettingsModal";

    [Template(Template)]
    static void Look(SceneObject root)
    {
        root.Area.SetSize(560, 460);
        root.Add<AnimatorModalView>();
        root.Add<BaseModalView>();
    }
}
