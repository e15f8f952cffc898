/*
 * Plays the party scene as a child would, from the phone call through the dance to the star, and
 * also steps into the middle of it by setting the dance data directly. ClosePhone is the short way
 * to a running dance; TapRings then taps rings in time with the song through Tap, which turns a
 * ring's place into a screen place. Song and Data are looked up in the scene at each use, so they
 * are valid only while the party is loaded. Dispose checks the error journal after each test.
 */
using System.Globalization;
using SnowTown.Characters.Motion;
using SnowTown.Kernel.Contexts;
using SnowTown.Look.Parts;
using SnowTown.Party;
using SnowTown.Party.Dancers;
using SnowTown.Party.Rings;
using SnowTown.Phone.Model;
using SnowTown.Phone.Popup;
using SnowTown.Playing;
using SnowTown.Records;
using SnowTown.Shell.Pausing;
using SnowTown.Shell.Stars;

namespace GameTests.Party;

/// <summary>An evening at the party: a friend is called, rings come on the beat, and he says thanks.</summary>
public sealed class PartyTests : IDisposable
{
    /// <summary>
    /// The screen is 768 high and keeps the shape of 1280 by 720, so it is about 1365 wide and its
    /// middle lies at 682.67.
    /// </summary>
    const float Middle = 1280 * 768 / 720f / 2, Height = 768;

    readonly Player _game = Player.Start(new() { Scene = "Party" });

    public void Dispose()
    {
        Assert.Empty(_game.Journal.Errors);
        _game.Dispose();
    }

    static PartySong Song => SceneObject.FindFirst<PartySong>()!;
    static DanceData Data => SceneObject.FindFirst<PartySceneManager>()!.danceData;

    void ClosePhone()
    {
        _game.Until("object GirlDialog");
        _game.Wait(1);
        _game.Tap("CloseButton");
        // The song may run before a ring exists, so both are awaited; tests can look for rings and
        // their spawner right after.
        _game.Until(() => Song.Now > 0 && SceneObject.FindFirst<DanceSceneButton>() != null);
    }

    /// <summary>
    /// Ring places count from the middle of the screen: (100, -50) becomes "783,334". The invariant
    /// culture keeps the comma a separator only.
    /// </summary>
    void Tap(Vector3 place) =>
        _game.Tap(string.Create(CultureInfo.InvariantCulture, $"{Middle + place.X:0},{Height / 2 + place.Y:0}"));

    /// <summary>As she hears it: on the beat.</summary>
    void TapRings(Func<bool> until)
    {
        // Giving up after 110 seconds of song is silent, so callers have to check for themselves
        // what they waited for.
        var deadline = Song.Now + 110;
        while (!until() && Song.Now < deadline)
        {
            _game.Step();
            var beat = Song.Now / 1.2;
            // A beat lasts 1.2 seconds, and only its first 3 percent, 0.036 seconds, counts as on
            // the beat.
            if (beat - Math.Floor(beat) > 0.03)
                continue;
            // Sleeping rings, rings already clicked and those younger than a second are passed
            // over. The list is copied first because a tap can change which rings there are.
            foreach (var ring in SceneObject.FindAll<DanceSceneButton>()
                .Where(ring => ring is { isClicked: false, mIsCanClick: true } && ring.CircleAnim.Age > 1).ToList())
                Tap(ring.Transform.LocalPosition);
        }
    }

    [Fact]
    public void AFriendIsCalledAndTheyDanceUntilTheStarIsWon()
    {
        _game.Until("object GirlDialog");
        _game.Wait(2);
        _game.Tap("640,600");
        _game.Wait(3);
        _game.Tap("Evan");
        _game.Wait(0.7f);
        _game.Tap("Evan/Profile/CallButton");
        // Taps her through the talk, at most 12 times. The popup is looked for again after each
        // wait, since it may have closed by itself and the tap would then land in the hall.
        for (var i = 0; i < 12 && SceneObject.FindFirst<GameContactPopup>() != null; i++)
        {
            _game.Wait(1.5f);
            if (SceneObject.FindFirst<GameContactPopup>() != null)
                _game.Tap("640,650");
        }
        _game.Until(() => Song.Now > 0 && Data.gameState == DanceGameState.Start, 12);
        Assert.Equal("Evan", SceneObject.FindFirst<DanceCharacterController>()!.boy!.RoleHolder.id);

        TapRings(() => Data.goldScore >= 100);
        Assert.True(Data.goldScore >= 100, $"{Data.goldScore} gold");
        Assert.Equal(1, LumoRoot.GetInstance<GameRecordStateModel>()!.GetInt("starOnItsWay"));   // before its last coin lands
        _game.Until("object BoyDialog", 25);   // star and thank-you are over
        _game.Until("scene Map", 12);
        Assert.Equal(1, _game.Row("state", "GameRecordState").GetProperty("currentStar").GetInt32());
    }

    /// <summary>From her first call to the star, without a word read.</summary>
    [Fact]
    public void AChildWhoOnlyFollowsHandsWinsTheStar()
    {
        new HandFollower(_game).PlayUntil(() => Scenes.Current == "Map", 240);
        Assert.Equal(1, _game.Row("state", "GameRecordState").GetProperty("currentStar").GetInt32());
    }

    [Fact]
    public void NoHandLeadsAwayFromThePhone()
    {
        // Twenty looks half a second apart cover the first ten seconds, in which no hand may hang
        // on the close button.
        for (var i = 0; i < 20; i++)
        {
            _game.Wait(0.5f);
            Assert.DoesNotContain(SceneObject.FindAll<Hand>(), hand => hand.Transform.Parent!.Object.Name == "CloseButton");
        }
    }

    [Fact]
    public void WithoutAGraphicsCardTheHallRestsBehindThePhoneUntilTheDance()
    {
        // Low quality plays the part of the missing graphics card. The camera is fetched while the
        // scene is fresh and kept, so the same one is seen off behind the phone and on again for
        // the dance.
        Screen.Quality = Quality.Low;
        var hall = Camera.Main!;
        _game.Until("object GirlDialog");
        _game.Wait(2);
        Assert.False(hall.Enabled);
        ClosePhone();
        Assert.Equal((true, false), (hall.Enabled, hall.Target.Exists()));
    }

    [Fact]
    public void TapsOnTheBeatArePerfectAlsoAfterPauses()
    {
        ClosePhone();
        for (var pause = 0; pause < 3; pause++)
        {
            var (points, taps) = (Data.ScoreNum, 0);
            void Count(int score, Vector3 _) => taps++;
            Data.danceClickButtonSignal.Add(Count);
            TapRings(() => taps >= 3);
            Data.danceClickButtonSignal.Remove(Count);
            // Three perfect taps are worth 80 points each, hence 240; one tap off the beat would
            // lower the sum.
            Assert.Equal((3, 240), (taps, Data.ScoreNum - points));

            var now = Song.Now;
            _game.Press(Key.Escape);
            // Pauses of 1, 1.37 and 1.74 seconds are no whole number of beats, so a song clock
            // that ran on would put the next taps off the beat.
            _game.Wait(1 + 0.37f * pause);
            Assert.True(PausePopup.HaveOpen);
            // More than a second has passed for the game, but the song may have moved by a tenth
            // at most.
            Assert.InRange(Song.Now - now, 0, 0.1);
            _game.Tap("ResumeButton");
            _game.Until("no object PausePopup");
        }
    }

    [Fact]
    public void FiveTapsInARowLetThemStepOnStarsForOneDance()
    {
        ClosePhone();
        var taps = 0;
        Data.danceClickButtonSignal.Add((_, _) => taps++);
        TapRings(() => taps >= 5);
        var steps = SceneObject.FindAll<FootEffect>().ToList();
        Assert.Equal(2, steps.Count);
        // One effect for each foot exists at once, but sparks show only when a foot comes down, so
        // up to 3 seconds are allowed.
        _game.Until(() => steps.Exists(step => step.flowerObject.Any(foot => foot.Object.Get<Particles>()!.IsPlaying)), 3);
        _game.Wait(PartySong.Dance);
        Assert.Empty(SceneObject.FindAll<FootEffect>());
    }

    /// <summary>The smallest and the tallest of them, in every dance.</summary>
    [Theory]
    [InlineData(ContactRoleName.Paul)]
    [InlineData(ContactRoleName.Victor)]
    public void HandsThatHoldEachOtherTouchAndHeadsNever(ContactRoleName friend)
    {
        // The friend is written into the record before the phone closes, which spares the test the
        // call.
        GameContactData.Instance.recordModel.curRole = friend;
        ClosePhone();
        var dancers = SceneObject.FindFirst<DanceCharacterController>()!;
        var couple = SceneObject.FindAll<DanceCouple>().Single(couple => couple.Her == dancers.gymAnimtion);
        var faults = new List<string>();
        Transform Head(QWCharacterAnimation who) => who.animator.Transform.Find("Bip001 Head")!;
        for (var dance = 1; dance <= 16; dance++)
        {
            // The starting values lose against any real measure: the widest gap grows from 0, the
            // smallest head distance shrinks from 9.
            var (gap, heads) = (0f, 9f);
            // The list is the queue of coming dances; once it is empty the wanted dance has been
            // taken up.
            dancers.characterAnimIndexList = [dance];
            _game.Until(() => dancers.characterAnimIndexList.Count == 0);
            _game.Wait(0.9f);   // out of the last dance
            for (var i = 0; i < 230; i++)
            {
                _game.Step();
                gap = MathF.Max(gap, couple.Gap);
                heads = MathF.Min(heads, Vector3.Distance(Head(couple.Her).Position, Head(couple.His).Position));
            }
            // Palms may part by 6 cm and heads must stay 40 cm away. Faults are gathered rather
            // than asserted, so one run names all the dances that fail.
            if (gap > 0.06f || heads < 0.40f)
                faults.Add($"dance{dance:D2}: palms {gap * 100:0.0} cm apart, heads {heads * 100:0} cm");
        }
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    [Fact]
    public void ASleepingSnowballCostsGoldAndLeavesTheRowOfTaps()
    {
        ClosePhone();
        var spawner = SceneObject.FindFirst<DanceButtonController>()!;
        spawner.CombooNum = 3;
        _game.Until(() => SceneObject.FindAll<DanceSceneButton>().Any(ring => !ring.mIsCanClick), 40);
        // Gold is read and the row set to 3 again just before the tap, because rings missed during
        // the long wait may have changed both.
        var gold = Data.goldScore;
        (spawner.CombooNum, var asleep) = (3, SceneObject.FindAll<DanceSceneButton>().First(ring => !ring.mIsCanClick));
        Tap(asleep.Transform.LocalPosition);
        // Waking a snowball costs one gold and removes it, while the row of taps stays at 3.
        Assert.Equal((gold - 1, 3, true), (Data.goldScore, spawner.CombooNum, asleep.Object.IsDestroyed));
        Assert.Contains("Sounds/warning", _game.Sounds);
    }

    /// <summary>The last coin still flies, and no ring would come to win the lost one back.</summary>
    [Fact]
    public void ASnowballWokenJustAfterTheWinningTapDoesNotKeepTheStarAway()
    {
        ClosePhone();
        // Sets the bar and the data alike to 96 gold, so that a single good tap wins.
        LumoRoot.GetInstance<GoldFlyToScoreBarFinishSignal>()!.Dispatch(96);
        Data.goldScore = 96;
        Data.danceClickButtonSignal.Dispatch(80, default);
        _game.Step();
        Data.danceClickButtonSignal.Dispatch(-1, default);
        _game.Until($"object {GameFinishedStarView.Template}", 5);
    }
}
