/*
 * Tries the headless player in two ways: as a script of text lines, run by Play, and as a Player
 * object driven from C#. The script tests look at whether the run passed and at the last line it
 * wrote; the others look at taps, the journal of errors and saved preferences. Most of them use
 * the Workbench scene, whose button counts its taps in a text.
 */
using System.IO;
using SnowTown.Playing;

/// <summary>The headless player on the developers' workbench.</summary>
public class PlayerTests
{
    static (bool Passed, string Output) Play(string script)
    {
        using var output = new StringWriter();
        using var play = new Script(output, "pictures");
        // The tuple is filled from left to right, so the output is read only after the script has
        // run.
        return (play.Run(script.Split('\n')), output.ToString());
    }

    /// <summary>
    /// Two taps must bring the count to 2 and not to 3. The number at the end of an until line is
    /// its limit in seconds.
    /// </summary>
    [Fact]
    public void AScriptTapsAndSeesWhatCameOfIt() =>
        Assert.True(Play("""
            start scene=Workbench   # begins there
            tap Canvas/Button
            tap "Button"
            until text 2 1
            expect no text 3
            """).Passed);

    /// <summary>Its name in the game's table is written in another way.</summary>
    [Fact]
    public void AScriptGoesToTheSlopeByTheNameThatItWaitsFor() =>
        Assert.True(Play("""
            start scene=Map
            scene FreeStypeSkiing
            until scene FreeStypeSkiing 20
            """).Passed);

    [Theory]
    [InlineData("tap Buton", "similar: Button")]
    [InlineData("tap 5000,5000", "outside the picture")]
    [InlineData("scene Moon", "no scene 'Moon'. There are:")]
    [InlineData("expect scene Moon", "the scene is 'Workbench'")]
    [InlineData("hop", "no such command")]
    [InlineData("until object Moon 0.1", "not within 0.1 s")]
    [InlineData("row", "no such command")]
    public void AFailureSaysWhatIsTheCaseInstead(string line, string reason)
    {
        var (passed, output) = Play($"start scene=Workbench\n{line}");
        Assert.False(passed);
        var last = output.TrimEnd().Split('\n')[^1];
        Assert.StartsWith("FAILED line 2", last);
        Assert.Contains(reason, last);
    }

    [Fact]
    public void ATapOnACoveredThingNamesWhatLiesOverIt()
    {
        using var game = Player.Start(new() { Scene = "Workbench" });
        var cover = SceneObject.Find("Canvas")!.Child("Cover");
        cover.Area.SetSize(1000, 1000);
        cover.Add<Picture>();
        game.Wait(0.1f);
        Assert.Contains("Canvas/Cover", Assert.Throws<PlayFailure>(() => game.Tap("Button")).Message);
        cover.Destroy();
        game.Wait(0.1f);
        game.Tap("Button");
        // The count is 1, not 2, so the refused tap never reached the button.
        game.Expect("text 1");
    }

    [Fact]
    public void ErrorsAreFaultsUnlessTheyWereExpected()
    {
        using var game = Player.Start(new() { Scene = "Workbench" });
        Log.Error("Something broke");
        Assert.NotEmpty(game.Journal.Errors);
        // Expecting an error takes it out of the journal, so a later check for an empty journal
        // passes.
        game.Expect("error broke");
        Assert.Empty(game.Journal.Errors);
    }

    [Fact]
    public void WhatWasSavedIsThereAfterARestartAndAfterAKill()
    {
        using var game = Player.Start(new() { Scene = "Workbench" });
        Preferences.Set("stars", 3);
        game.Restart();
        Assert.Equal(3, Preferences.Get("stars", 0));
        Preferences.Set("stars", 4);
        // A restart keeps what was set before it, a kill does not: the 4 is lost and the 3 from
        // before the restart remains.
        game.Kill();
        Assert.Equal(3, Preferences.Get("stars", 0));
    }
}
