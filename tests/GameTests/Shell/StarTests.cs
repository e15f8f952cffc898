/*
 * Follows points from the coins that carry them to the star in the saved record. Some tests tap
 * through the whole way; others send the signal of a full bar, or of a new star, and then end the
 * scene or the game at an awkward moment. After each such end the saved count must be 1: neither
 * lost nor added twice. Record is fetched anew at each use, so it also serves after a restart.
 */
using SnowTown.Kernel.Contexts;
using SnowTown.Kit;
using SnowTown.Playing;
using SnowTown.Records;
using SnowTown.Shell;
using SnowTown.Shell.Stars;

namespace GameTests.Shell;

/// <summary>From the first coin to the saved star.</summary>
public sealed class StarTests : IDisposable
{
    /// <summary>
    /// The number that is expected gets appended, as in "currentStar 1".
    /// </summary>
    const string Saved = "row state GameRecordState currentStar";

    readonly Player _game = Player.Start(new() { Scene = "StarBench" });

    /// <summary>
    /// The game has started by now, since fields are set before the constructor's body, so there is
    /// a record to fill.
    /// </summary>
    public StarTests() => (Record.FlowStep, Record.ShowCompleteTimes, Record.maxStar) = (FirstStep.Over, 1, 3);

    public void Dispose() => _game.Dispose();

    static GameRecordStateModel Record => LumoRoot.GetInstance<GameRecordStateModel>()!;

    /// <summary>
    /// A value that divides evenly gives equal shares. Otherwise each coin but the last takes the
    /// value divided by one less than the count, rounded down, and the last takes what is left: 35
    /// by 3 coins is 35 / 2 = 17, 17 again, and 1.
    /// </summary>
    [Theory]
    [InlineData(3, 35, 17, 17, 1)]
    [InlineData(5, 18, 4, 4, 4, 4, 2)]
    [InlineData(5, 13, 3, 3, 3, 3, 1)]
    [InlineData(3, 30, 10, 10, 10)]
    [InlineData(2, 13, 13, 0)]
    [InlineData(1, 7, 7)]
    public void CoinsShareThePoints(int count, int value, params int[] shares) =>
        Assert.Equal(shares, CoinShares.Of(count, value));

    /// <summary>The ninth coin finds the bar full; nothing comes of it.</summary>
    [Fact]
    public void ThreeChoicesFillTheBarAndBringOneStar()
    {
        var texts = new HashSet<string>();
        for (var i = 0; i < 4; i++)   // the fourth choice pays nothing
        {
            _game.Tap("Choose");
            _game.Wait(1.8f);
        }
        // The condition also collects the bar's text each time it is asked, until the star shows.
        _game.Until(() =>
        {
            texts.Add(ScoreText());
            return SceneObject.Find(GameFinishedStarView.Template) != null;
        }, 12);
        Assert.Equal("100/100", ScoreText());
        // These lie one beside 35 and 70, the sums after one and two choices of 35 points.
        Assert.DoesNotContain(texts, text => text is "34/100" or "36/100" or "69/100" or "71/100");
        _game.Until($"{Saved} 1");
        // Time enough for a second star to be saved, if one were on its way.
        _game.Wait(8);
        _game.Expect($"{Saved} 1");
        _game.Tap("NextButton");
        _game.Until("scene Map");
        _game.Until("text 1 / 3");
    }

    /// <summary>By night it was as bright as noon for a moment.</summary>
    [Fact]
    public void ThePlaceKeepsItsLightWhileSheIsCelebrated()
    {
        var before = Lights();
        LumoRoot.GetInstance<GoldFlyToScoreBarFinishSignal>()!.Dispatch(100);
        _game.Until(() => SceneObject.Find("TriumphEye") != null);
        // The lists are compared light by light, so one that went on or off, or a new one, would
        // show.
        Assert.Equal(before, Lights());

        static List<Lighting> Lights() => [.. SceneObject.FindAll<Lighting>().Where(light => light.Enabled)];
    }

    static string ScoreText() => SceneObject.Find("ScoreBar/Text")!.Get<Label>()!.Text;

    [Theory]
    [InlineData("she watches it")]
    [InlineData("back key")]
    [InlineData("window closed")]
    [InlineData("power cut")]
    [InlineData("scene left")]
    public void HoweverItsFlightEndsTheStarCountsOnce(string end)
    {
        LumoRoot.GetInstance<GoldFlyToScoreBarFinishSignal>()!.Dispatch(100);
        _game.Until(() => SceneObject.Find(GameFinishedStarView.Template) != null);
        _game.Wait(1);
        // The star is in flight and not yet counted, so what follows must be what saves it.
        _game.Expect($"{Saved} 0");
        switch (end)
        {
            case "she watches it": _game.Wait(3); break;
            case "back key": _game.Press(Key.Escape); _game.Wait(3); break;
            case "window closed": _game.Restart(); break;
            case "power cut": _game.Kill(); break;
            case "scene left": _game.Enter("Map"); break;
        }
        _game.Until(() => _game.Scene != "", 20);
        _game.Expect($"{Saved} 1");
        // A second start would count the star again if it were still noted as on its way.
        _game.Restart();
        _game.Until(() => _game.Scene != "", 20);
        _game.Expect($"{Saved} 1");
    }

    /// <summary>Her hundred points are earned, and nothing is left to do: just when a child leaves.</summary>
    [Theory]
    [InlineData("she goes home")]
    [InlineData("window closed")]
    [InlineData("power cut")]
    public void AStarIsHersBeforeItsCoinsHaveFlown(string end)
    {
        _game.Enter("DressUp");
        _game.Until("scene DressUp", 20);
        _game.Wait(1);
        // Kept as a number, to measure the gain after the game has perhaps been started anew.
        var skill = Record.styleProgress;
        // Three coins for a hundred points: enough for a star, though they are still flying when
        // she leaves.
        LumoRoot.GetInstance<GenerateStarSingal>()!.Dispatch(3, 100);
        _game.Wait(1);
        switch (end)
        {
            case "she goes home": _game.Tap("HomeButton"); break;
            case "window closed": _game.Restart(); break;
            case "power cut": _game.Kill(); break;
        }
        _game.Until(() => _game.Scene is not ("" or "DressUp"), 20);
        _game.Wait(1);
        _game.Expect($"{Saved} 1");
        Assert.Equal([LumoSceneID.DressUp], LumoRoot.GetInstance<ProgressData>()!.SceneFinishStar);
        Assert.True(Record.DressupComplete);
        // The star adds 0.2 to her skill once; counted twice it would be 0.4.
        Assert.Equal(skill + 0.2f, Record.styleProgress, 0.001);
        _game.Restart();
        _game.Until(() => _game.Scene != "", 20);
        _game.Expect($"{Saved} 1");
    }

    /// <summary>Between the star and the end of the scene.</summary>
    sealed class Storyteller : GameGenericSceneBase
    {
        /// <summary>
        /// Holds the end of the scene back for six seconds, which opens a gap between the star and
        /// the completion.
        /// </summary>
        protected override void SceneComplete() => Run(LumoWait.WaitForTime(6, base.SceneComplete));
    }

    [Theory]
    [InlineData("she listens to the end")]
    [InlineData("power cut")]
    [InlineData("scene left")]
    public void AStarCountsOnceAlsoWhenAStoryFollows(string end)
    {
        // The scene's own manager has to go first, or two would answer the same signal.
        SceneObject.FindFirst<GameGenericSceneBase>()!.Destroy();
        new SceneObject("Storyteller").Add<Storyteller>();
        _game.Wait(0.1f);
        LumoRoot.GetInstance<GoldFlyToScoreBarFinishSignal>()!.Dispatch(100);
        _game.Until(() => SceneObject.Find(GameFinishedStarView.Template) != null);
        // The star has come and gone, and a second later the six of the story still run. Power cut
        // and leaving fall into that gap; the wait of 7 outlasts it.
        _game.Until(() => SceneObject.Find(GameFinishedStarView.Template) == null);
        _game.Wait(1);
        switch (end)
        {
            case "she listens to the end": _game.Wait(7); break;
            case "power cut": _game.Kill(); break;
            case "scene left": _game.Enter("Map"); break;
        }
        _game.Until(() => _game.Scene != "", 20);
        _game.Expect($"{Saved} 1");
    }
}
