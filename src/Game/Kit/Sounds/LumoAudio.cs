using SnowTown.Kernel.Application;
using SnowTown.Kernel.Contexts;
using SnowTown.Presentation.Sounds;
using SnowTown.Publishing.Sdk;

namespace SnowTown.Kit.Sounds;

/// <summary>
/// All sound of the game by id or by clip name: effects, one piece of music, and sounds that come from single objects. Also
/// the player's choice whether anything is heard at all.
/// </summary>
public sealed partial class LumoAudio
{
    const string MUSIC_PAUSE_CALLER_IN_GAMEPLAY = "inGameplay";
    const string SaveKey = "LumoAudio.IsOn";
    const float Breadth = 0.5f;   // how far aside the edge of the screen is heard

    static readonly PerRun<LumoAudio> _instance = new(() => new LumoAudio());

    readonly HashSet<SceneObject> m_TargetSet = [];
    SoundManager? m_Manager;
    ILumoAudioData? m_Data;
    bool _isMuted;

    LumoAudio()
    {
    }

    public static LumoAudio Instance => _instance.Value;

    /// <summary>Remembered over restarts.</summary>
    public static bool IsOn
    {
        get => Manager.IsOn;
        set => Instance.SetSoundSwitch(value);
    }

    static SoundManager Manager => Instance.m_Manager ??= LumoRoot.GetInstance<SoundManager>()!;

    /// <summary>As the player left it: once, when the game begins.</summary>
    public static void Begin() => Instance.Apply(Preferences.Get(SaveKey, 1) != 0);

    /// <summary>Empty for a sound without clips.</summary>
    public static string GetAudioName(LumoAudioID id) =>
        (Instance.m_Data ??= LumoRoot.GetInstance<ILumoAudioData>())?.GetAudioName(id) ?? "";

    public static void PlaySound(LumoAudioID id, bool loop = false) => PlaySound(GetAudioName(id), loop);
    public static void PlaySound(string name, bool loop = false, float pan = 0) => Play(name, SoundLayer.Main, loop, pan);

    /// <summary>From the side where the thing is seen.</summary>
    public static void PlaySoundAt(SceneObject thing, string name) =>
        PlaySound(name, pan: Breadth * AudioSource.SideOf(thing.Transform));

    public static void PlaySoundAt(SceneObject thing, LumoAudioID id) => PlaySoundAt(thing, GetAudioName(id));

    public static void PlayBgMusic(LumoAudioID id) => PlayBgMusic(GetAudioName(id));

    /// <summary>Takes the place of the music that plays; the same piece goes on.</summary>
    public static void PlayBgMusic(string name)
    {
        if (Manager.IsClipPlaying(SoundMapping.GetSoundClipPathForEventType(name), SoundLayer.Music))
            return;
        StopBgMusic();
        Play(name, SoundLayer.Music, true);
    }

    /// <summary>From the first bar, also when the piece plays already.</summary>
    public static void RestartBgMusic(LumoAudioID id)
    {
        var name = GetAudioName(id);
        StopBgMusic();
        Manager.Rewind(SoundMapping.GetSoundClipPathForEventType(name));
        Play(name, SoundLayer.Music, true);
    }

    /// <summary>What plays this piece; null while it is stopped or paused.</summary>
    public static AudioSource? Music(LumoAudioID id) =>
        Manager.Playing(SoundMapping.GetSoundClipPathForEventType(GetAudioName(id)), SoundLayer.Music);

    public static void StopSound() => Manager.StopSoundLayer(SoundLayer.Main);
    public static void StopSound(string name) => Manager.StopSound([name], SoundLayer.Main);
    public static void StopSound(LumoAudioID id) => StopSound(GetAudioName(id));

    /// <summary>0 to 1, for what plays now: wind that swells, music that comes back.</summary>
    public static void SetVolume(string name, float volume)
    {
        foreach (var layer in (ReadOnlySpan<SoundLayer>)[SoundLayer.Main, SoundLayer.Music])
            Manager.SetVolume(SoundMapping.GetSoundClipPathForEventType(name), layer, volume);
    }

    public static void StopBgMusic() => Manager.StopSoundLayer(SoundLayer.Music);
    public static void PauseSound(bool pause) => Pause(SoundLayer.Main, pause);
    public static void PauseBgMusic(bool pause) => Pause(SoundLayer.Music, pause);

    public static void StopAll()
    {
        StopBgMusic();
        StopSound();
        StopOnAllTargets();
    }

    public static void PauseAll(bool pause)
    {
        PauseBgMusic(pause);
        PauseSound(pause);
        PauseOnAllTargets(pause);
    }

    /// <summary>For a while; what the player has chosen stays as it is.</summary>
    public static void MuteAll(bool mute)
    {
        Instance._isMuted = mute;
        if (mute)
            Manager.MuteAllLayers();
        else
            Manager.UnMuteAllLayers(true);
        MuteOnAllTargets(mute);
    }

    public void SetSoundSwitch(bool isOn)
    {
        if (isOn == IsOn)
            return;
        Preferences.Set(SaveKey, isOn ? 1 : 0);
        Preferences.Save();
        Apply(isOn);
    }

    public void ResumeLayerSound() => MuteAll(!IsOn);

    /// <summary>Effects and music apart; remembered, and heard only while the sound is on.</summary>
    public void SetLayerEnable(SoundLayer layer, bool isOn)
    {
        if (isOn)
            Manager.UnMuteSoundLayer(layer);
        else
            Manager.MuteSoundLayer(layer);
    }

    public bool GetLayerEnable(SoundLayer layer) => !Manager.IsLayerMuted(layer);

    // The publisher has to know: after a clip of its own it brings the music back only if the player wants any.
    void Apply(bool isOn)
    {
        Manager.IsOn = isOn;
        OrkaEventSystem.Instance?.PauseGameMusicEventNotification(
            LocationMgrAttributes.LOCATION_MGR_ATTR_PLAYING_MUSIC, !isOn, MUSIC_PAUSE_CALLER_IN_GAMEPLAY);
        ResumeLayerSound();
    }

    static void Play(string name, SoundLayer layer, bool loop, float pan = 0)
    {
        if (name != "")
            Manager.PlaySound([name], layer, loop, pan);
    }

    static void Pause(SoundLayer layer, bool pause)
    {
        if (pause)
            Manager.PauseSoundLayer(layer);
        else
            Manager.UnPauseSoundLayer(layer);
    }
}

/// <summary>Silence while a clip plays.</summary>
public sealed class LumoAudioMuteCommand : GameCommand
{
    [Inject] public bool mute { get; set; }

    public override void Execute() => LumoAudio.MuteAll(mute);
}
