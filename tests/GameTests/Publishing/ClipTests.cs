/*
 * Asks for a rewarded clip by signal, as the game would, and follows it to its end or to a break.
 * The constructor waits for the cover page and then listens to two signals: _results collects
 * whether the clip was watched and for which item, _silence when the music is paused and resumed.
 * Ask sends the request and lets one second pass, which every later time has to include.
 */
using SnowTown.Data.Elements;
using SnowTown.Playing;
using SnowTown.Presentation.Sounds;
using SnowTown.Publishing.Local;
using SnowTown.Publishing.Rewards;
using SnowTown.Start.Application;
using SnowTown.Start.Bindings;

namespace GameTests.Publishing;

public sealed class ClipTests : IDisposable
{
    static readonly GameElementData Item = GameElementData.CreateState("blue_hat", 0);

    readonly Player _game = Player.Start();
    readonly List<(bool Watched, GameElementData Item)> _results = [];
    readonly List<bool> _silence = [];

    public ClipTests()
    {
        _game.Until("scene CoverPage");
        Get<RewardedAdResultSignal>().Add((watched, item) => _results.Add((watched, item)));
        Get<PauseGameMusicSignal>().Add(_silence.Add);
    }

    public void Dispose()
    {
        _game.Dispose();
        Assert.Empty(_game.Journal.Errors);
    }

    static T Get<T>() => GameApplication.Instance!.ModuleContainer.Get<ContextRoot>()!.context!.Injector.Get<T>()!;

    void Ask()
    {
        Get<RequestRewardedAdsSignal>().Dispatch(Item);
        _game.Wait(1);
    }

    /// <summary>What of the game is drawn.</summary>
    static uint Seen => Camera.Main!.Layers;

    /// <summary>
    /// While a clip runs, touches are limited to what lies below one object.
    /// </summary>
    static bool IsCovered => Interface.OnlyBelow != null;

    [Fact]
    public void WatchedToItsEndItPays()
    {
        var seen = Seen;
        Ask();
        Assert.True(IsCovered);
        // No layer is left to the main camera, so nothing of the game is drawn; the old value must
        // come back afterwards.
        Assert.Equal(0u, Seen);
        Assert.Equal([true], _silence);
        Assert.Contains("Sounds/present", _game.Sounds);
        Assert.Empty(_results);

        // With the second in Ask this makes 5.2 s, enough for the whole clip.
        _game.Wait(4.2f);
        Assert.Equal([(true, Item)], _results);
        Assert.False(IsCovered);
        Assert.Equal(seen, Seen);
        Assert.Equal([true, false], _silence);
    }

    [Fact]
    public void TimeAwayFromTheWindowDoesNotCountAsWatched()
    {
        Ask();
        // After 1 + 3 s at the window the clip still runs, although 600 s went by outside; 1.2 s
        // more finish it.
        _game.Minimise(seconds: 600);
        _game.Wait(3);
        Assert.Empty(_results);
        Assert.True(IsCovered);

        _game.Wait(1.2f);
        Assert.Equal([(true, Item)], _results);
    }

    /// <summary>
    /// Two endings by the player and two where objects are destroyed under the clip. Each must give
    /// one unpaid result and bring music and touches back.
    /// </summary>
    public static TheoryData<string> Ends => ["cross", "back key", "vanishes", "its stage vanishes"];

    [Theory]
    [MemberData(nameof(Ends))]
    public void BrokenOffItDoesNotPayAndTheNextOneWorks(string end)
    {
        Ask();
        switch (end)
        {
            case "cross":
                _game.Tap("PublisherScreen/PresentClip/Corner/CloseButton");
                break;
            case "back key":
                _game.Press(Key.Escape);
                break;
            case "vanishes":
                SceneObject.Find("PublisherScreen")!.Destroy();
                break;
            default:
                SceneObject.Find(nameof(PresentStage))!.Destroy();
                break;
        }
        _game.Wait(0.1f);
        Assert.Equal([(false, Item)], _results);
        Assert.False(IsCovered);
        Assert.Equal([true, false], _silence);
        // The back key may close only the clip and not leave the page.
        Assert.Equal("CoverPage", _game.Scene);

        Ask();
        _game.Wait(4.2f);
        Assert.Equal((true, Item), _results[^1]);
    }

    [Fact]
    public void ASecondRequestIsRefusedAndLeavesTheClipAlone()
    {
        Ask();
        Ask();
        // The refusal comes at once as an unpaid result. The first clip runs on and pays at 1 + 1
        // + 3.2 = 5.2 s.
        Assert.Equal([(false, Item)], _results);
        _game.Wait(3.2f);
        Assert.Equal([(false, Item), (true, Item)], _results);
    }
}
