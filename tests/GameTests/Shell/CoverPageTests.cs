/*
 * Covers the first screen: the question for her age, the way to the town and back, what she wears
 * while greeting, and windows closed at awkward moments. Tests restart the game to see what
 * outlives it, such as the stored age, her clothes and the flow step. The question comes up on a
 * fresh start, so most tests first answer, skip or wait for it.
 */
using SnowTown.Characters.Roles;
using SnowTown.Kernel.Contexts;
using SnowTown.Playing;
using SnowTown.Records;

namespace GameTests.Shell;

public sealed class CoverPageTests : IDisposable
{
    readonly Player _game = Player.Start();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Marks the first steps as done, so that StartButton leads to the map.
    /// </summary>
    static void KnowTheTown() => LumoRoot.GetInstance<GameRecordStateModel>()!.FlowStep = FirstStep.HasSkied;

    static List<string> Worn => LumoRoot.GetInstance<LumoRoleControl>()!.CurRole!.Dress.GetAllDressIds();

    /// <summary>How old is she?</summary>
    void WaitForQuestion()
    {
        _game.Until("object GameAgeGatePopup");
        _game.Wait(0.6f);
    }

    void Confirm()
    {
        _game.Wait(1);   // the wheel comes to rest
        _game.Tap("OkButton");
        _game.Until("no object GameAgeGatePopup");
    }

    [Fact]
    public void SheIsAskedForHerAgeOnceAndThenComesToTheTownAndBack()
    {
        WaitForQuestion();
        KnowTheTown();
        _game.Tap("AgeGateDown");
        _game.Tap("AgeGateDown");   // quick steps add up: from the empty line over 3 to 4
        Confirm();
        Assert.Equal(4, Preferences.Get("GameAgeGateAgeKey", 0));

        _game.Restart();
        _game.Until("object StartButton");
        // Gives the question time to appear, as its absence right after the start would prove
        // nothing.
        _game.Wait(3);
        _game.Expect("no object GameAgeGatePopup");
        _game.Tap("StartButton");
        _game.Until("scene Map");
        _game.Press(Key.Escape);
        _game.Until("scene CoverPage");
        Assert.Empty(_game.Journal.Errors);
    }

    [Fact]
    public void TheQuestionComesBeforeTheButtonAndInHerLanguage()
    {
        _game.Until("object GameAgeGatePopup");
        // The button already exists behind the question, but is shrunk to almost nothing; looking
        // for the object alone would not tell them apart.
        Assert.True(SceneObject.Find("StartButton")!.Transform.LocalScale.X < 0.1f);
        _game.Wait(0.6f);
        _game.Tap("AgeGateLanguage");
        _game.Wait(1);
        _game.Tap("German");
        // Closes the list of languages and not the question, which then has to stand there in
        // German.
        _game.Press(Key.Escape);
        _game.Until("text Wie alt bist du?");
        _game.Wait(0.6f);
        _game.Tap("AgeGateDown");
        Confirm();
        // One step down from the empty line is 3, the first age on the wheel.
        Assert.Equal(3, Preferences.Get("GameAgeGateAgeKey", 0));
    }

    [Fact]
    public void SheGreetsInABorrowedCoatUntilSheIsDressed()
    {
        const string coat = "top_012_001", chosen = "top_007_001";
        _game.Until("object StartButton");
        Assert.Contains(coat, Worn);
        KnowTheTown();
        _game.Restart();
        _game.Until("object StartButton");
        Assert.Contains(coat, Worn);
        // Entering DressUp takes the coat off for good: after the next restart she greets in her
        // own clothes.
        _game.Enter("DressUp");
        _game.Wait(2);
        Assert.DoesNotContain(coat, Worn);
        _game.Tap(chosen);
        _game.Wait(1);
        var own = Worn;
        Assert.Contains(chosen, own);
        _game.Restart();
        _game.Until("object StartButton");
        // Both lists are sorted, since only the set of clothes matters, not the order they were
        // put on.
        Assert.Equal(own.Order(), Worn.Order());
    }

    [Fact]
    public void WhoLeavesWithoutAnAnswerIsAskedAgain()
    {
        WaitForQuestion();
        _game.Press(Key.Escape);
        // Without an answer the back key ends the game, and nothing counts as answered: the next
        // start asks again. With an age on the wheel the same key confirms it.
        Assert.False(_game.IsRunning);
        _game.Restart();
        _game.Until("object GameAgeGatePopup");
    }

    [Fact]
    public void WhoIsOldEnoughMayAnswerWithTheBackKey()
    {
        WaitForQuestion();
        _game.Tap("AgeGateUp");   // the wheel has no end: above the empty line comes the last age
        _game.Wait(1);
        _game.Press(Key.Escape);
        _game.Until("no object GameAgeGatePopup");
        Assert.Equal(81, Preferences.Get("GameAgeGateAgeKey", 0));
    }

    /// <summary>
    /// The limit lies between 12 and 13: 12 is still refused, 13 is the first age allowed.
    /// </summary>
    [Theory]
    [InlineData(11, false)]   // skipped
    [InlineData(12, false)]
    [InlineData(13, true)]
    public void NobodyBelowThirteenIsSignedIn(int age, bool allowed)
    {
        _game.Until("object StartButton");
        LumoGcGpgsService.Instance.SetAgeGateAge(age, true);
        Assert.Equal(allowed, LumoGcGpgsService.Instance.IsGcGpgsAllowed);
    }

    /// <summary>
    /// The waits close the game at three different moments after StartButton was tapped, so that
    /// the restart meets a scene change at different stages.
    /// </summary>
    [Theory]
    [InlineData(0.1f)]
    [InlineData(1.2f)]
    [InlineData(2)]
    public void AWindowClosedOnTheWayOpensAsEver(float seconds)
    {
        WaitForQuestion();
        KnowTheTown();
        _game.Tap("SkipButton");
        _game.Wait(1.2f);
        _game.Tap("StartButton");
        _game.Wait(seconds);
        _game.Restart();
        _game.Until("object StartButton");
        Assert.Empty(_game.Journal.Errors);
    }
}
