/*
 * Checks the sound manager's layers, timed sounds and clips in a running game. Begin waits for the
 * Workbench scene and fetches the manager from the injector of the application's context. Audible
 * looks at the audio sources in the scene, so the tests can tell a clip that plays from one that
 * is heard.
 */
using SnowTown.Playing;
using SnowTown.Presentation.Sounds;
using SnowTown.Start.Application;
using SnowTown.Start.Bindings;

namespace GameTests.Presentation;

public sealed class SoundTests : IDisposable
{
    /// <summary>
    /// The full path, as IsClipPlaying and the player want it; the manager's play methods take the
    /// bare name.
    /// </summary>
    const string Click = "Sounds/general_button";

    readonly Player _game = Player.Start(new() { Scene = "Workbench" });
    SoundManager _sound;

    public SoundTests() => _sound = Begin();
    public void Dispose() => _game.Dispose();

    SoundManager Begin()
    {
        _game.Until(() => _game.Scene == "Workbench");
        return GameApplication.Instance!.ModuleContainer.Get<ContextRoot>()!.context!.Injector.Get<SoundManager>()!;
    }

    static IEnumerable<AudioSource> Audible() => SceneObject.FindAll<AudioSource>().Where(source => source.IsHeard);

    [Fact]
    public void EachLayerRemembersItsOwnMute()
    {
        _sound.MuteSoundLayer(SoundLayer.Music);
        _game.Restart();
        // A restarted game has a new manager, so the old reference must be replaced before asking.
        _sound = Begin();

        Assert.True(_sound.IsLayerMuted(SoundLayer.Music));
        Assert.False(_sound.IsLayerMuted(SoundLayer.Main));
    }

    [Fact]
    public void SilenceForAClipLeavesThePlayersChoiceAlone()
    {
        _sound.MuteSoundLayer(SoundLayer.Music);
        _sound.PlaySound(["general_button"], SoundLayer.Main, isLooping: true);
        _sound.PlaySound(["general_button"], SoundLayer.Music, isLooping: true);

        _sound.MuteAllLayers();
        Assert.Empty(Audible());

        _sound.UnMuteAllLayers(true);
        // Only the clip on Main is heard again, because Music was muted before the general
        // silence.
        Assert.Single(Audible());
        Assert.True(_sound.IsLayerMuted(SoundLayer.Music));

        _sound.MuteAllLayers();
        _game.Kill();
        // The general silence must not be saved: after a kill in the middle of it, Main is not
        // muted.
        Assert.False(Begin().IsLayerMuted(SoundLayer.Main));
    }

    /// <summary>
    /// The two paused seconds do not count. 0.5 + 0.3 = 0.8 s is still within the one second, 0.4 s
    /// more makes 1.2 and it has ended.
    /// </summary>
    [Fact]
    public void APausedTimedSoundKeepsItsTimeAndThenEnds()
    {
        _sound.PlayTimedSound(["general_button"], SoundLayer.Main, 1);
        _game.Wait(0.5f);
        _sound.PauseSoundLayer(SoundLayer.Main);
        _game.Wait(2);
        _sound.UnPauseSoundLayer(SoundLayer.Main);
        _game.Wait(0.3f);
        Assert.True(_sound.IsClipPlaying(Click, SoundLayer.Main));

        _game.Wait(0.4f);
        Assert.False(_sound.IsClipPlaying(Click, SoundLayer.Main));
    }

    [Fact]
    public void AMutedClipPlaysOnUntilAnotherTakesItsPlace()
    {
        var player = SceneObject.FindFirst<SoundManagerPlayer>()!;
        var clip = player.PlaySound(Click, SoundLayer.Main, isLooping: true);
        clip.MuteClip();
        Assert.True(clip.IsPlaying);
        Assert.Empty(Audible());

        clip.Stop();
        // The stopped clip object is used again, and its mute must not carry over to the new
        // sound.
        Assert.Same(clip, player.PlaySound(Click, SoundLayer.Main, isLooping: true));
        Assert.Single(Audible());
    }
}
