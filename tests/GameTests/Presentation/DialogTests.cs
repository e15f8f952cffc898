/*
 * Shows a dialog with two buttons through the running application, taps one and checks that its
 * action ran once and no modal is left.
 */
using SnowTown.Playing;
using SnowTown.Presentation.Dialogs;
using SnowTown.Start.Application;

namespace GameTests.Presentation;

public class DialogTests
{
    [Fact]
    public void AButtonRunsItsActionAndClosesTheDialog()
    {
        using var game = Player.Start(new() { Scene = "PopupsSheet" });
        game.Until(() => game.Scene == "PopupsSheet");
        var answers = new List<string>();
        GameApplication.Instance!.GeneralDialog.Show(new GeneralDialogData
        {
            title = "Leave the shop?",
            message = "",
            buttons = [new DialogButtonData("Yes", () => answers.Add("yes")), new BasicDialogButtonData("No")],
        });
        // The dialog gets time to open before the tap and to close after it.
        game.Wait(0.5f);

        game.Tap("Yes");
        game.Wait(0.5f);

        Assert.Equal(["yes"], answers);
        Assert.False(GameApplication.Instance.ModalityManager.IsModalPresent);
        Assert.Empty(game.Journal.Errors);
    }
}
