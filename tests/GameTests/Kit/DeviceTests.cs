/*
 * Plays through the privacy pages, native-style alerts and question popups as a user would, by
 * tapping and pressing the back key. Each test starts a game of its own and waits after each
 * action, because popups need time to open and close and some answers arrive only after that.
 * Expect and the assertions then look at what is on screen or what the callback received.
 */
using SnowTown.Kernel.Contexts;
using SnowTown.Kit;
using SnowTown.Kit.Device;
using SnowTown.Kit.Popups;
using SnowTown.Playing;
using SnowTown.Publishing.Privacy;

namespace GameTests.Kit;

public class DeviceTests
{
    [Fact]
    public void ParentsFindWhereEverythingLies()
    {
        using var game = Player.Start(new() { Scene = "Map", Locale = "de_DE" });
        game.Wait(4);
        game.Tap("PrivacyButton");
        game.Wait(1);
        game.Expect($"text Auf diesem Computer, in diesem Ordner: {Files.Saved}");
        game.Press(Key.Escape);
        game.Wait(1);
        game.Tap("SettingsButton");
        game.Wait(1);
        game.Tap("Terms");
        game.Wait(1);
        game.Expect("text Es kostet nichts");
        game.Press(Key.Escape);
        game.Wait(1);
        game.Expect("object SettingsModal");   // she comes back to where she was
        Assert.Empty(game.Journal.Errors);
    }

    [Fact]
    public void ParentsWhoHadToAgreeCanChangeTheirMind()
    {
        using var game = Player.Start(new() { Scene = "Map" });
        game.Wait(4);
        // The consent must be stored before the settings open, since it decides which button they
        // show: PrivacySettings instead of Terms.
        NVPPrivacySettings.Consent = ConsentType.NPA;
        game.Tap("SettingsButton");
        game.Wait(1);
        game.Expect("no object Terms");
        game.Tap("PrivacySettings");
        game.Wait(1);
        game.Expect("text Everything stays with you");
    }

    [Theory]
    [InlineData("ShowAlertViewOne", true)]
    [InlineData("ShowAlertViewTwo", false)]
    [InlineData("", false)]   // the back key
    public void OnlyTheFirstAnswerOfAnAlertIsAYes(string pressed, bool expected)
    {
        using var game = Player.Start(new() { Scene = "CoverPage" });
        game.Until("object SkipButton");
        bool? answer = null;
        LumoMainController.Instance!.Run(LumoPluginManager.ShowAlert("Snow", "Shall it snow?", "Yes", "No", yes => answer = yes));
        game.Wait(1);
        if (pressed == "")
            game.Press(Key.Escape);
        else
            game.Tap(pressed);
        // The answer isn't given at the moment of pressing. It must still be null here and arrive
        // within the next second.
        Assert.Null(answer);
        game.Wait(1);
        Assert.Equal(expected, answer);
    }

    [Theory]
    [InlineData("No", "AlertOther", "No")]
    [InlineData("No", "", "No")]        // the back key gives the second answer
    [InlineData("", "", "Yes")]         // or the only one
    [InlineData("No", "", null)]        // nobody answers: all popups are closed
    public void AQuestionIsAnsweredOnceItCanBeRead(string other, string pressed, string? expected)
    {
        using var game = Player.Start(new() { Scene = "CoverPage" });
        game.Until("object SkipButton");
        var answers = new List<string>();
        SimpleAlertView.Show("Snow", "Shall it snow?", "Yes", other, answers.Add);
        game.Wait(0.1f);
        // A key pressed this early must neither answer nor close the popup, or the later press
        // would find nothing to act on.
        game.Press(Key.Escape);   // it is still growing
        game.Wait(1);
        Assert.Empty(answers);
        // Closing all popups by signal gives no answer at all, which is a different result from
        // the back key.
        if (expected == null)
            LumoRoot.GetInstance<LumoRemovePopupSignal>()!.Dispatch();
        else if (pressed == "")
            game.Press(Key.Escape);
        else
            game.Tap(pressed);
        game.Wait(1);
        // SingleOrDefault gives null when nobody answered and throws on a second answer, so this
        // also checks that the callback ran at most once.
        Assert.Equal(expected, answers.SingleOrDefault());
    }
}
