/*
 * Plays visits to the slope through the scenes and compares the saved record with the run: stars,
 * best score and the count of finished runs. GoToTown prepares the record and enters the town,
 * GoToSlope taps the button there and goes on to BeginRun, which returns when she is under way.
 * Tests that enter the slope directly call BeginRun by themselves or wait for what they need.
 * Leaving goes through GoHome, Restart or Kill, and the asserts after it show what was kept.
 */
using SnowTown.Characters.Roles;
using SnowTown.FreeSki;
using SnowTown.Kernel.Contexts;
using SnowTown.Playing;
using SnowTown.Records;

namespace GameTests.FreeSki;

/// <summary>From the town to the slope and back: what a run costs, what it gives, and what stays.</summary>
public sealed class RunVisitTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "CoverPage" });

    public void Dispose()
    {
        _game.Dispose();
        Assert.Empty(_game.Journal.Errors);
    }

    /// <summary>
    /// Record and Run are looked up at each use, so after a restart they give what the context
    /// holds then. Values of the old run must be copied before it.
    /// </summary>
    static GameRecordStateModel Record => LumoRoot.GetInstance<GameRecordStateModel>()!;
    static FreeSkiingGameData Run => LumoRoot.GetInstance<FreeSkiingGameData>()!;

    /// <summary>
    /// The record is written before the town is entered. FirstStep.Over with one finished run
    /// stands for a girl who has her lessons behind her, which is why later counts start from 1.
    /// </summary>
    void GoToTown(int stars)
    {
        (Record.FlowStep, Record.ShowCompleteTimes, Record.currentStar) = (FirstStep.Over, 1, stars);
        Record.SetData("track_guide_over", 1);
        _game.Enter("Map");
        _game.Until("scene Map");
        _game.Wait(3.5f);
    }

    void GoToSlope()
    {
        _game.Tap("FreeStyleSkiingButton");
        BeginRun();
    }

    /// <summary>
    /// The slope must be entered or on its way. More than 5 metres on return also mean that
    /// Run.Points is at least 5, which the callers' lower bounds rely on.
    /// </summary>
    void BeginRun()
    {
        _game.Until("scene FreeStypeSkiing", 20);
        _game.Tap("400,300");
        _game.Until(() => Run.MoveDistance > 5, 15);
    }

    [Fact]
    public void AllStarsBuyARunWithOneMoreTryAndTheBestScoreStays()
    {
        GoToTown(stars: 3);
        GoToSlope();
        _game.Until(() => SceneObject.Find("protection_effect")!.Get<Particles>()!.IsPlaying, 30);   // she has fallen once
        _game.Until("object RevivePopup", 60);   // who never steers soon has no heart left
        Assert.Equal(0, Run.CurBloodNum);
        _game.Until("object Hand", 3);   // she has four seconds
        // Without focus the time for her answer must stand still: five seconds are more than the
        // four she has, and yet the hand can still lead to the new heart.
        _game.LoseFocus();
        _game.Wait(5);   // longer than she else has for her answer
        new HandFollower(_game).PlayUntil(() => Run.CurBloodNum == 1, 10);   // it doesn't send her away
        _game.Until("object FreeskiScoreView", 60);   // no second offer
        var metres = (int)Run.MoveDistance;
        _game.Wait(5);
        var best = Record.FreeSkiRecord;
        // Style adds at most 40 percent. With 300 metres and 5 coins, 400 points in all, the
        // record must lie between 301 and 560.
        Assert.InRange(best, metres + 1, (int)((metres + Run.GetCoinNum * 20) * 1.4f));
        Assert.NotNull(SceneObject.Find("NewRecordTip"));

        _game.Tap("NextButton");
        _game.Until("scene Map", 20);
        // The rows are read after a restart, so they show what was saved: three stars spent, and
        // the count gone from 1 to 2.
        _game.Restart();
        _game.Until("object StartButton");
        _game.Expect("row state GameRecordState currentStar 0");
        _game.Expect($"row state GameRecordState freeSkiRecord {best}");
        _game.Expect("row state GameRecordState showCompleteTimes 2");
    }

    /// <summary>She lies in the snow, and the power fails.</summary>
    [Fact]
    public void ARunThatIsCutOffBeforeItsResultStillCounts()
    {
        GoToTown(stars: 3);
        GoToSlope();
        _game.Until("object RevivePopup", 60);
        _game.Wait(0.7f);
        _game.Press(Key.Escape);
        // Only the count is waited for. What has to outlast the power cut must be saved by then.
        _game.Until(() => Record.ShowCompleteTimes == 2, 5);
        var points = Run.Points;
        _game.Kill();
        _game.Until("object StartButton");
        // The saved record serves as the upper bound here, so it must be no less than the points
        // before the cut.
        Assert.InRange(points, 5, Record.FreeSkiRecord);
    }

    [Fact]
    public void WhoLeavesBeforeTheStartKeepsTheStars()
    {
        GoToTown(stars: 3);
        _game.Tap("FreeStyleSkiingButton");
        _game.Until("scene FreeStypeSkiing", 20);
        _game.Tap("400,300");
        // At this word the stars are not yet spent; a few metres later they would be.
        _game.Until("text Go!");
        GoHome();
        Assert.Equal((3, 0), (Record.currentStar, Record.FreeSkiRecord));
    }

    /// <summary>
    /// Escape brings up the window with the home button, and the wait lets it arrive before the
    /// tap.
    /// </summary>
    void GoHome()
    {
        _game.Press(Key.Escape);
        _game.Wait(0.7f);
        _game.Tap("homeBtn");
        _game.Until("scene Map", 20);
    }

    /// <summary>It costs the stars and isn't counted as a run.</summary>
    [Fact]
    public void WhoLeavesARunKeepsHerBestScore()
    {
        GoToTown(stars: 3);
        GoToSlope();
        _game.LoseFocus();
        _game.Wait(0.7f);
        var points = Run.Points;
        _game.Tap("homeBtn");   // nobody can steer her from another window, so she waits there
        _game.Until("scene Map", 20);
        // The record may be above the points because style is added; twice the points is a
        // generous limit.
        Assert.InRange(Record.FreeSkiRecord, points, points * 2);
        Assert.Equal((0, 1), (Record.currentStar, Record.ShowCompleteTimes));

        // The second run needs new stars, since the first has used them up. 9999 is far beyond
        // what these few metres bring, so it must stay.
        var best = Record.FreeSkiRecord = 9999;
        Record.currentStar = 3;
        _game.Enter("FreeStyleSkiing");
        BeginRun();
        GoHome();
        Assert.Equal((best, 0), (Record.FreeSkiRecord, Record.currentStar));
    }

    [Fact]
    public void ClosingTheWindowInARunCostsNoStars()
    {
        GoToTown(stars: 3);
        GoToSlope();
        // Read before the restart, because Run doesn't describe this run afterwards.
        var points = Run.Points;
        _game.Restart();
        _game.Until("object StartButton");
        // Unlike going home, this leaves the three stars, though the points still count for the
        // record.
        Assert.Equal((3, 1), (Record.currentStar, Record.ShowCompleteTimes));
        Assert.InRange(Record.FreeSkiRecord, points, points * 2);
    }

    /// <summary>She goes home, or closes the window, while she is asked for one more try.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WithoutAHeartTheRunIsOverHoweverSheLeaves(bool closesWindow)
    {
        GoToTown(stars: 3);
        GoToSlope();
        _game.Until(() => Run.CurBloodNum == 0, 60);
        // With 0 as the old record the run must set a new one of at least 1; with 99999 the range
        // below shrinks to that one number, so the old record must stay.
        var best = Record.FreeSkiRecord = closesWindow ? 0 : 99999;
        if (closesWindow)
        {
            _game.Restart();
            _game.Until("object StartButton");
        }
        else
            GoHome();
        // Both ways give the same result: with no heart left the stars are spent and the run is
        // counted, though no score was shown.
        Assert.Equal((0, 2), (Record.currentStar, Record.ShowCompleteTimes));
        Assert.InRange(Record.FreeSkiRecord, Math.Max(best, 1), 99999);
    }

    [Fact]
    public void TheVeryFirstRunBeginsAnewWithItsLessons()
    {
        _game.Enter("FreeStyleSkiing");
        BeginRun();
        // As if one lesson were already learnt. The restart must forget it, as the record still
        // says FirstStep.New.
        Run.GuideNum = 1;
        _game.Restart();
        _game.Until("object StartButton");
        Assert.Equal((FirstStep.New, 0), (Record.FlowStep, Record.FreeSkiRecord));
        _game.Enter("FreeStyleSkiing");
        _game.Until("scene FreeStypeSkiing", 20);
        // A lesson stops the clock, so a scale of 0 shows that teaching has begun again.
        _game.Until(() => Clock.Scale == 0, 20);
    }

    [Fact]
    public void WithoutAllStarsThereIsNoRun()
    {
        GoToTown(stars: 2);
        _game.Enter("FreeStyleSkiing");
        _game.Until("object StarStatePopup", 20);
        _game.Until("text 2/3");
        // Long enough for a run to get going if one had begun by mistake.
        _game.Wait(6);
        Assert.Equal(0, Run.MoveDistance);
        _game.Press(Key.Escape);
        _game.Until("scene Map", 20);
        Assert.Equal(2, Record.currentStar);
    }

    [Fact]
    public void TheFirstRunTeachesFourStrokesAndHerClothesAreHersAgain()
    {
        // Sorted, so that two lists are equal when she wears the same things, in whatever order
        // she put them on.
        static List<string> Worn() => [.. LumoRoot.GetInstance<LumoRoleControl>()!.CurRole!.Dress.GetAllDressIds().Order()];
        _game.Enter("Map");   // on the cover page her coat is borrowed, too
        _game.Until("scene Map", 20);
        var worn = Worn();
        _game.Enter("FreeStyleSkiing");
        _game.Until("scene FreeStypeSkiing", 20);
        Assert.NotEqual(worn, Worn());
        // The order of the lessons is left open: the loop looks which guide is there and takes it
        // off the list when it is done.
        Dictionary<string, (Key Right, Key Wrong)> lessons = new()
        {
            ["upGuide"] = (Key.Up, Key.Left), ["leftGuide"] = (Key.Left, Key.Right),
            ["rightGuide"] = (Key.Right, Key.Left), ["downGuide"] = (Key.Down, Key.Up),
        };
        while (lessons.Count > 0)
        {
            _game.Until(() => Clock.Scale == 0, 20);
            _game.Step();
            // Single throws when no guide or more than one is on show, so this also checks that
            // lessons come one at a time.
            var guide = lessons.Keys.Single(name => SceneObject.Find(name) != null);
            // The wrong key must leave the guide standing; only the right one takes it away.
            _game.Press(lessons[guide].Wrong);
            _game.Expect($"object {guide}");
            _game.Press(lessons[guide].Right);
            _game.Expect($"no object {guide}");
            lessons.Remove(guide);
        }
        Assert.True(Run.thisTimeGuideOver);
        Assert.Equal(3, Run.CurBloodNum);

        _game.Until("object FreeskiScoreView", 60);   // no offer of one more try
        _game.Wait(5);
        _game.Tap("NextButton");
        _game.Until("scene Map", 20);
        Assert.Equal(FirstStep.HasSkied, Record.FlowStep);
        Assert.Equal(worn, Worn());
    }
}
