using GameTests.SkiJump;
using SnowTown.Characters.Roles;
using SnowTown.FreeSki;
using SnowTown.Kernel.Contexts;
using SnowTown.Playing;
using SnowTown.Playing.Skiing;
using SnowTown.Records;
using SnowTown.Stories;
using SnowTown.Stories.FirstTime;

namespace GameTests.Stories;

public sealed class FirstEveningTests : IDisposable
{
    const string AnywhereElse = "700,200";

    readonly Player _game = Player.Start(new() { HasStories = true });

    public void Dispose() => _game.Dispose();

    static FirstStep Step => LumoRoot.GetInstance<GameRecordStateModel>()!.FlowStep;
    static bool IsTold => LumoStoryDialogManager.Instance!.isUseMask;

    /// <summary>
    /// From the cover page to the restaurant; five times the power fails, and each time she goes on where she was.
    /// </summary>
    [Fact]
    public void WhoIsCutOffFiveTimesStillHasHerWholeFirstEvening()
    {
        _game.Begin();
        ChooseHer();
        _game.Until(() => IsTold, 20);
        CutOff();   // 1: while the reporter asks her
        ListenUntil(() => LumoRoot.GetInstance<FreeSkiingGameData>()?.Runner != null);
        _game.Until("event FirstTimeFlow_4_running_start", 20);
        new Pilot(_game, late: 2, misses: 70).Ski(90);
        _game.Until("object FreeskiScoreView", 20);
        CutOff();   // 2: she has skied, but hasn't left the slope

        Assert.Equal(FirstStep.HasSkied, Step);
        _game.Until("scene Map", 20);
        _game.Until(() => IsTold, 20);
        ListenUntil(() => SceneObject.Find("Spotlight") != null);
        CutOff();   // 3: on her way to the dress shop
        _game.Until("scene Map", 20);
        _game.Until("object Spotlight");
        _game.Wait(1.5f);
        _game.Tap("DressUpButton");

        DressUp();
        _game.Until(() => IsTold, 20);
        CutOff();   // 4: she is dressed, and the ski teacher stares
        Assert.Equal(FirstStep.Dressed, Step);
        _game.Expect("row state GameRecordState currentStar 1");
        _game.Until("scene Map", 20);
        _game.Until("object Spotlight");
        _game.Wait(2);
        _game.Tap("JumpButton");

        _game.Until("scene Jump", 20);
        _game.JumpFromAllHills();
        _game.Tap("Next");
        _game.Until("scene Map", 20);
        ListenUntil(() => _game.Scene == "Restaurant");
        _game.Until(() => IsTold, 20);
        CutOff();   // 5: while she smells the cheese
        Assert.Equal(FirstStep.Invited, Step);
        _game.Until("scene Map", 20);
        _game.Wait(4);
        _game.Tap("RestaurantButton");
        _game.Until("scene Restaurant", 20);
        _game.Until(() => IsTold, 20);
        ListenUntil(() => !IsTold && Step == FirstStep.ToldAll);
        Assert.Empty(_game.Journal.Errors);
    }

    /// <summary>She has tapped everywhere, left every place in the middle and ended the game: hands still know the way.</summary>
    [Theory]
    [InlineData(FirstStep.HasSkied, 3, "Jump")]
    [InlineData(FirstStep.Over, 8, "Restaurant")]
    public void WhateverASmallChildDidHandsLeadOn(FirstStep step, int seed, string goal)
    {
        _game.Until("object SkipButton", 20);
        _game.Wait(0.6f);
        _game.Tap("SkipButton");
        var (record, told) = (LumoRoot.GetInstance<GameRecordStateModel>()!, LumoRoot.GetInstance<FTUEControl>()!);
        (told.HaveSelectRole, told.HaveSelectCountry, told.haveShowFinishJump) = (true, true, step == FirstStep.Over);
        (record.FlowStep, record.ShowCompleteTimes, record.FreeSkiRecord) = (step, 1, 1900);
        _game.Wait(1.5f);
        _game.Enter("Map");
        _game.Until("scene Map", 20);
        var child = new Toddler(_game, seed);
        child.Play(150);
        child.TidyUp();
        new HandFollower(_game).PlayUntil(() => _game.Scene == goal || Step == FirstStep.ToldAll, 400);
    }

    /// <summary>A child who only taps on waits less than a minute for her first stroke.</summary>
    [Fact]
    public void TalkingAndChoosingTakeLessThanAMinute()
    {
        _game.Begin();
        var began = Clock.RealNow;
        ChooseHer();
        ListenUntil(() => LumoRoot.GetInstance<FreeSkiingGameData>()?.Runner != null);
        _game.Until("object upGuide", 60);
        Assert.True(Clock.RealNow - began < 60, $"{Clock.RealNow - began:0} s");
    }

    /// <summary>Nobody reads to her: hands alone lead her from the first question to the table, where she may cook.</summary>
    [Fact]
    public void WhoCannotReadGetsThrough()
    {
        var child = new HandFollower(_game);
        _game.Begin();
        child.PlayUntil(() => _game.Scene == "DressUp", 400);
        child.PlayUntil(() => _game.Scene == "Jump", 200);
        // bare ones; she has warm clothes now
        Assert.DoesNotContain(LumoRoot.GetInstance<LumoRoleControl>()!.CurRole!.Dress.GetAllDressIds(), worn =>
            worn is "arm" or "leg");
        _game.JumpFromAllHills();
        child.PlayUntil(() => _game.Scene == "Restaurant", 60);
        child.PlayUntil(() => Step == FirstStep.ToldAll, 60);
        Assert.Empty(_game.Journal.Errors);
    }

    void ChooseHer()
    {
        _game.ConfirmCountry();
        _game.Tap("Mia/Name");
    }

    void DressUp()
    {
        _game.Until("scene DressUp", 20);
        _game.Wait(1);
        _game.Choose("top", "top_006_001");
        _game.Choose("shoes", "shoes_010_001");
        _game.Choose("hat", "hat_001_001");
    }

    void CutOff()
    {
        _game.Kill();
        _game.Until("object StartButton", 20);
        _game.Wait(3);
        _game.Tap("StartButton");
    }

    /// <summary>She can't read, and taps on.</summary>
    void ListenUntil(Func<bool> isThere)
    {
        for (var taps = 0; !isThere(); taps++)
        {
            Assert.True(taps < 200, "She taps and taps, and nothing comes of it");
            if (IsTold)
                _game.Tap(AnywhereElse);
            _game.Wait(0.3f);
        }
    }
}
