/*
 * Checks the publisher kit's event hub and its static NVPCore side inside a running game: session
 * starts, silencing of the music, and answers to callbacks. Each test starts its own Player,
 * subscribes plain listeners that collect into a local counter or list, and compares what was
 * heard, in order.
 */
using SnowTown.Playing;
using SnowTown.Publishing.Pages;
using SnowTown.Publishing.Sdk;
using SnowTown.Start.Application;
using SnowTown.Start.Bindings;

namespace GameTests.Publishing;

public class StartTests
{
    [Fact]
    public void TheKitIsReadyAMomentAfterTheStartAndAfterEveryReturn()
    {
        using var game = Player.Start();
        game.Until("scene CoverPage");
        var visits = 0;
        GameApplication.Instance!.ModuleContainer.Get<ContextRoot>()!.context!.Injector.Get<OrkaSessionStartSignal>()!.Add(() =>
            visits++);
        // The signal comes with a short delay, so the listener added after the cover page appears
        // still catches the first session.
        game.Wait(0.3f);
        Assert.Equal(1, visits);

        OrkaEventSystem.Instance!.OnNativeAndroidResume();
        // Still one straight after the resume: the second session is announced within the next 0.3
        // seconds, not inside the call.
        Assert.Equal(1, visits);
        game.Wait(0.3f);
        Assert.Equal(2, visits);
    }

    [Fact]
    public void TheMusicReturnsWhenTheLastOneNeedsNoSilence()
    {
        using var game = Player.Start();
        game.Until("scene CoverPage");
        const LocationMgrAttributes WithMusic = LocationMgrAttributes.LOCATION_MGR_ATTR_PLAYING_MUSIC;
        var hub = OrkaEventSystem.Instance!;
        var heard = new List<bool>();
        hub.pauseGameMusicEvent += heard.Add;
        hub.PauseGameMusicEventNotification(WithMusic, true, "inGameplay");
        // Two reasons now ask for silence, and each request raises the event with true. When
        // rewardedAds ends, inGameplay still holds, so nothing is raised; false follows when that
        // one ends too.
        hub.PauseGameMusicEventNotification(WithMusic, true, "rewardedAds");
        hub.PauseGameMusicEventNotification(WithMusic, false, "rewardedAds");
        Assert.Equal([true, true], heard);
        hub.PauseGameMusicEventNotification(WithMusic, false, "inGameplay");
        Assert.Equal([true, true, false], heard);
    }

    /// <summary>Nothing in this game asks for any of it.</summary>
    [Fact]
    public void OtherGamesHaveTheirAnswersFromTheKit()
    {
        using var game = Player.Start(new() { Scene = "CoverPage", IsDeveloper = true });
        Assert.Null(ORKAMgr.Instance.GetSplashService());
        Assert.Contains("Could not initiate OrkaSplashService", game.Journal.Lines);
        Assert.Contains("locationMgr", NVPCore.GetConfigurationJson("../../orka_google"));   // its own folder isn't shipped
        // The hub has no scene name of its own here; it asks this delegate and wraps the result in
        // JSON.
        OrkaEventSystem.Instance!.onGetSceneName = () => "Map";
        Assert.Equal("""{"sceneName":"Map"}""", OrkaEventSystem.Instance.OnGetSceneName());

        var heard = new List<string>();
        var window = NVPCore.NVPluginsGameObject.Get<NVPCore.NVPGameObject>()!;
        window.OnApplicationPauseEvent += paused => heard.Add($"paused {paused}");
        NVPCore.PauseGameMusicEvent += silent => heard.Add($"silent {silent}");
        game.Minimise();
        NVPCore.Publisher.RewardedAds.Show(_ => { });
        NVPCore.OnBackPressed();
        game.Wait(0.1f);
        // Minimise accounts for the two paused entries, the rewarded ad for the silence, and
        // leaving it with the back button for the music's return.
        Assert.Equal(["paused True", "paused False", "silent True", "silent False"], heard);
    }
}
