using SnowTown.Characters.Roles;
using SnowTown.Kit;
using SnowTown.Playing;
using SnowTown.Shell.AgeGate;
using SnowTown.Shell.FirstTime;
using SnowTown.Shell.Records;

namespace GameTests.Shell;

public class CoverPageTests
{
    static void KnowTheTown() => LumoRoot.GetInstance<GameRecordStateModel>()!.FlowStep = FirstStep.HasSkied;

    [Fact]
    public void SheIsAskedForHerAgeOnceAndThenComesToTheTownAndBack()
    {
        using var game = Player.Start();
        game.Until("object GameAgeGatePopup");
        KnowTheTown();
        game.Wait(0.6f);
        game.Tap("AgeGateDown");
        game.Tap("AgeGateDown");   // quick steps add up: from the empty line over 3 to 4
        game.Wait(1);
        game.Tap("OkButton");
        game.Until("no object GameAgeGatePopup");
        Assert.Equal(4, Preferences.Get("GameAgeGateAgeKey", 0));

        game.Restart();
        game.Until("object StartButton");
        game.Wait(3);
        game.Expect("no object GameAgeGatePopup");
        game.Tap("StartButton");
        game.Until("scene Map");
        game.Press(Key.Escape);
        game.Until("scene CoverPage");
        Assert.Empty(game.Journal.Errors);
    }

    [Fact]
    public void TheQuestionComesBeforeTheButtonAndInHerLanguage()
    {
        using var game = Player.Start();
        game.Until("object GameAgeGatePopup");
        Assert.True(SceneObject.Find("StartButton")!.Transform.LocalScale.X < 0.1f);
        game.Wait(0.6f);
        game.Tap("AgeGateLanguage");
        game.Wait(1);
        game.Tap("German");
        game.Press(Key.Escape);
        game.Until("text Wie alt bist du?");
        game.Wait(0.6f);
        game.Tap("AgeGateDown");
        game.Wait(1);
        game.Tap("OkButton");
        game.Until("no object GameAgeGatePopup");
        Assert.Equal(3, Preferences.Get("GameAgeGateAgeKey", 0));
    }

    [Fact]
    public void TheCoatOfTheFirstGreetingIsNotHers()
    {
        using var game = Player.Start();
        game.Until("object Greeter");
        var own = LumoRoot.GetInstance<LumoRoleControl>()!.CurRole!.Dress.GetAllDressIds();
        Assert.DoesNotContain("top_012_001", own);
        LumoRoot.GetInstance<GameRecordStateModel>()!.FlowStep = FirstStep.ChoosesClothes;   // she was dressed by the player
        game.Restart();
        game.Until("object StartButton");
        game.Expect("no object Greeter");
        Assert.Equal(own.Order(), LumoRoot.GetInstance<LumoRoleControl>()!.CurRole!.Dress.GetAllDressIds().Order());
    }

    [Fact]
    public void WhoLeavesWithoutAnAnswerIsAskedAgain()
    {
        using var game = Player.Start();
        game.Until("object GameAgeGatePopup");
        game.Wait(0.6f);
        game.Press(Key.Escape);
        Assert.False(game.IsRunning);
        game.Restart();
        game.Until("object GameAgeGatePopup");
    }

    [Fact]
    public void WhoIsOldEnoughMayAnswerWithTheBackKey()
    {
        using var game = Player.Start();
        game.Until("object GameAgeGatePopup");
        game.Wait(0.6f);
        game.Tap("AgeGateUp");   // the wheel has no end: above the empty line comes the last age
        game.Wait(1);
        game.Press(Key.Escape);
        game.Until("no object GameAgeGatePopup");
        Assert.Equal(81, Preferences.Get("GameAgeGateAgeKey", 0));
    }

    [Theory]
    [InlineData(11, false)]   // skipped
    [InlineData(12, false)]
    [InlineData(13, true)]
    public void NobodyBelowThirteenIsSignedIn(int age, bool allowed)
    {
        using var game = Player.Start();
        game.Until("object StartButton");
        LumoGcGpgsService.Instance.SetAgeGateAge(age, true);
        Assert.Equal(allowed, LumoGcGpgsService.Instance.IsGcGpgsAllowed);
    }

    [Theory]
    [InlineData(0.1f)]
    [InlineData(1.2f)]
    [InlineData(2)]
    public void AWindowClosedOnTheWayOpensAsEver(float seconds)
    {
        using var game = Player.Start();
        game.Until("object GameAgeGatePopup");
        KnowTheTown();
        game.Wait(0.6f);
        game.Tap("SkipButton");
        game.Wait(1.2f);
        game.Tap("StartButton");
        game.Wait(seconds);
        game.Restart();
        game.Until("object StartButton");
        Assert.Empty(game.Journal.Errors);
    }
}
