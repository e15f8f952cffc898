/*
 * Checks what is audible when sound is switched, music changes and clips interrupt, by driving a
 * real game and looking at its audio sources. The constructor lets the cover page run for half a
 * second, and the music tests count on its piece playing by then. Two properties matter
 * throughout: IsPlaying says that a source is running, IsHeard that it reaches the player, and a
 * muted source can be the first without the second.
 */
using SnowTown.Kit.Sounds;
using SnowTown.Playing;
using SnowTown.Presentation.Sounds;
using SnowTown.Publishing.Sdk;

namespace GameTests.Kit;

public sealed class AudioTests : IDisposable
{
    const string Hum = "bgm/snow_star_map";

    readonly Player _game = Player.Start(new() { Scene = "CoverPage" });
    readonly SceneObject _dryer;

    public AudioTests()
    {
        _game.Wait(0.5f);
        _dryer = new SceneObject("Dryer");
    }

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Looping tells music from single sounds here, so one audible looping source on the sound
    /// player's object is enough.
    /// </summary>
    static bool IsMusicHeard => SceneObject.FindFirst<SoundManagerPlayer>()!.Object.GetAll<AudioSource>()
        .Any(source => source is { IsHeard: true, Loop: true });

    /// <summary>Three recordings, each as long as it is, in turn.</summary>
    [Fact]
    public void AShoutIsNeverTheSameTwice()
    {
        var voice = new SceneObject("Voice")
            .Add<AudioSource>(source => source.Clip = Resources.Get<AudioClip>("Sounds/voice/player@free_jump02"));
        // Six plays cover two rounds of three recordings. The first three lengths must all differ,
        // and the next three must repeat them in the same order.
        int[] lengths = [.. Enumerable.Range(0, 6).Select(_ => StepsOf(voice))];
        Assert.Equal(3, lengths[..3].Distinct().Count());
        Assert.Equal(lengths[..3], lengths[3..]);
    }

    /// <summary>
    /// Measures length in game steps, not in seconds, so two plays of one recording give exactly
    /// the same number. It returns only when the source stops by itself, so a looping source would
    /// never let it end.
    /// </summary>
    int StepsOf(AudioSource voice)
    {
        var steps = 0;
        for (voice.Play(); voice.IsPlaying; steps++)
            _game.Step();
        return steps;
    }

    [Fact]
    public void SoundThatIsOffStaysOffOverClipsAndRestarts()
    {
        Assert.True(IsMusicHeard);
        LumoAudio.IsOn = false;
        Assert.False(IsMusicHeard);
        // A clip pauses the music and then hands it back. Handing it back must not make it audible
        // while sound is off, and neither must the restart below.
        OrkaEventSystem.Instance!.PauseGameMusicEventNotification(LocationMgrAttributes.LOCATION_MGR_ATTR_PLAYING_MUSIC, true,
            "clip");
        OrkaEventSystem.Instance!.PauseGameMusicEventNotification(LocationMgrAttributes.LOCATION_MGR_ATTR_PLAYING_MUSIC, false,
            "clip");
        Assert.False(IsMusicHeard);
        _game.Restart();
        _game.Until("scene CoverPage");
        _game.Wait(0.5f);
        Assert.False(IsMusicHeard);
        LumoAudio.IsOn = true;
        Assert.True(IsMusicHeard);
    }

    [Fact]
    public void AfterAShortVisitThePieceGoesOnWhereItWasLeft()
    {
        var player = SceneObject.FindFirst<SoundManagerPlayer>()!.Object;
        _game.Wait(5);
        LumoAudio.PlayBgMusic("bgm/snow_star_activities");
        _game.Wait(3);
        LumoAudio.PlayBgMusic(Hum);
        // The piece had run for 0.5 s in the constructor and 5 s here, so it resumes near 5.5. The
        // 3 s visit doesn't count: going on unheard would give about 8.5. Max picks this piece,
        // since the visiting one got no further than about 3.
        Assert.InRange(player.GetAll<AudioSource>().Max(source => source.Place), 5, 6);
    }

    [Fact]
    public void WhatStopsWhileNothingIsHeardDoesntHumOn()
    {
        LumoAudio.PlayOnTarget(_dryer, Hum, loop: true);
        var source = _dryer.Get<AudioSource>()!;
        Assert.True(source.IsPlaying);
        LumoAudio.IsOn = false;
        Assert.False(source.IsHeard);
        // The stop arrives while the source is muted. It has to end the playing itself, or the
        // loop would be audible again as soon as sound returns.
        LumoAudio.StopAll();
        LumoAudio.IsOn = true;
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void WhatAThingPlaysFollowsTheSettings()
    {
        LumoAudio.PlayOnTarget(_dryer, Hum, loop: true);
        LumoAudio.Instance.SetLayerEnable(SoundLayer.Main, false);
        Assert.False(_dryer.Get<AudioSource>()!.IsHeard);
        LumoAudio.Instance.SetLayerEnable(SoundLayer.Main, true);
        Assert.True(_dryer.Get<AudioSource>()!.IsHeard);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AClipIsHeardOnlyByWhoWantsToHear(bool soundOn)
    {
        LumoAudio.IsOn = soundOn;
        NVPCore.Publisher.RewardedAds.Show(_ => { });
        _game.Wait(0.5f);
        Assert.Equal(soundOn, SceneObject.Find("PresentClip")!.Get<AudioSource>()!.IsHeard);
    }

    [Fact]
    public void MusicAloneCanBeOff()
    {
        LumoAudio.Instance.SetLayerEnable(SoundLayer.Music, false);
        // Switching everything off and on again must leave the music layer as the player set it,
        // while the main layer comes back.
        LumoAudio.IsOn = false;
        LumoAudio.IsOn = true;
        Assert.False(IsMusicHeard);
        Assert.True(LumoAudio.Instance.GetLayerEnable(SoundLayer.Main));
    }
}
