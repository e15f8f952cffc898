using SnowTown.Presentation.Settings;

namespace SnowTown.Shell;

/// <summary>The first thing a player sees.</summary>
static class CoverPage
{
    [Scene("CoverPage")]
    static void Build()
    {
        new SceneObject("Main Camera") { Tag = "MainCamera" }.Add<Camera>(camera => camera.Background = Color.Hex(0xBFE3FF));
        var canvas = new SceneObject("Canvas_UI");
        canvas.Add<Canvas>();
        canvas.Child("Title").Add<Label>(label => label.Text = "Snow Town");
        var settings = canvas.Child("SettingsButton");
        settings.Area.Position = new(-400, 300, 0);
        settings.Area.SetSize(90, 90);
        settings.Add<Picture>();
        settings.Add<Button>();
        settings.Add<OpenSettingsButtonView>();
    }
}
