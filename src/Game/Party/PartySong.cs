using SnowTown.Kit.Sounds;

namespace SnowTown.Party;

/// <summary>The beat as it is heard. Rings, dancers, tiles and beams follow it, whatever the picture does.</summary>
public sealed class PartySong : SceneComponent
{
    /// <summary>Seconds; the song's first sample is its first beat.</summary>
    public const float Beat = 0.6f, Dance = 8 * Beat;

    // The part in which snow falls, of a song of 192 beats.
    const float Length = 192 * Beat, SnowFrom = 57.6f, SnowTo = 76.8f;

    SongClock _clock = new();

    /// <summary>False while it is paused or stopped.</summary>
    public bool Plays { get; private set; }

    /// <summary>Seconds since its first beat was heard. It stands still with the music.</summary>
    public double Now => Math.Max(_clock.Now, 0);

    /// <summary>Seconds since the last frame.</summary>
    public float Passed => Plays ? _clock.Passed : 0;

    public double Beats => Now / Beat;

    /// <summary>Where a clip of one dance's length has to be, 0 to 1.</summary>
    public float Place => (float)(Now / Dance % 1);

    public bool IsSnowing => Now % Length is > SnowFrom and < SnowTo;

    /// <summary>From the first beat.</summary>
    public void Begin()
    {
        LumoAudio.RestartBgMusic(LumoAudioID.bgm_party_music);
        _clock = new();
    }

    /// <summary>Waits until the song comes to the next dance.</summary>
    public IEnumerator NextDance()
    {
        var dance = Math.Floor(Now / Dance);
        while (Math.Floor(Now / Dance) == dance)
            yield return null;
    }

    protected override void OnFrame()
    {
        var song = LumoAudio.Music(LumoAudioID.bgm_party_music);
        Plays = song != null;
        _clock.Follow(song);
    }
}
