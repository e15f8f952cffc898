/*
 * Lays out a ground, a settings button and three buttons that each open the general dialog with
 * other data: two answers, one answer, or a picture with three answers and no close button. Opener
 * ties a button to its data, and the picture is found by path, so imagePrefabPath and the name on
 * the Gift template must stay the same.
 */
using SnowTown.Look;
using SnowTown.Presentation.Dialogs;
using SnowTown.Shell.Settings;
using SnowTown.Start.Application;

namespace SnowTown.Workbench;

/// <summary>The common popups, to be looked at. For developers; the game never leads here.</summary>
static class PopupsSheet
{
    [Scene("PopupsSheet")]
    static void Build()
    {
        var sheet = Ui.Sheet();
        sheet.Child("Ground").Filling().Add<Picture>(ground => ground.Color = Palette.SnowShade.ToColor());
        Ui.RoundButton(sheet, "Settings", "settings", Palette.Violet)
            .At(Corner.TopRight, 65, 60).Object.Add<OpenSettingsButtonView>();
        Opener(sheet, "Question", 120, new()
        {
            title = "Leave the slope?",
            message = "Lumo has almost reached her record. Shall she stop here?",
            buttons = [new("Ski on"), new("Stop")],
        });
        Opener(sheet, "Notice", 0, new() { title = "No internet Connection", message = "", buttons = [new("OK")] });
        Opener(sheet, "Gift", -120, new()
        {
            title = "",
            message = "A present for you!",
            imagePrefabPath = "PopupsSheet/Gift",
            hasCloseButton = false,
            buttons = [new("Thank you"), new("Later"), new("Never")],
        });
    }

    /// <summary>
    /// The data is made once and shown again at each press, while the application instance is
    /// looked up only when pressed.
    /// </summary>
    static void Opener(SceneObject sheet, string name, float y, GeneralDialogData data) =>
        Ui.Button(sheet, name, name, Palette.Sky).At(0, y).Clicked += () => GameApplication.Instance!.GeneralDialog.Show(data);

    [Template("PopupsSheet/Gift")]
    static void Gift(SceneObject root) => Ui.Icon(root, "Icon", "gift", 180);
}
