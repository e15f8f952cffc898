/*
 * Builds a plain cover once, with a lilac camera background, a logo and a button that opens the
 * settings; it adds no scene manager and no start button.
 */
using SnowTown.Look;
using SnowTown.Presentation.Settings;

namespace SnowTown.Shell;

/// <summary>The first thing a player sees.</summary>
static class CoverPage
{
    [Scene("CoverPage")]
    static void Build()
    {
        new SceneObject("Main Camera") { Tag = "MainCamera" }.Add<Camera>(camera => camera.Background = Palette.Lilac.ToColor());
        var sheet = Ui.Sheet("Canvas_UI");
        Ui.Logo(sheet, "Logo", "Snow Town").At(0, 120);
        Ui.RoundButton(sheet, "SettingsButton", "settings", Palette.Violet).At(Corner.TopRight, 65, 60)
            .Object.Add<OpenSettingsButtonView>();
    }
}
