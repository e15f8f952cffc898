using SnowTown.Kernel.Application;

namespace SnowTown.Presentation.Sounds;

public enum SoundLayer
{
    Music = 0,
    Main = 1,
}

public sealed class SoundManagerReadySignal : Signal;
public sealed class PauseGameMusicSignal : Signal<bool>;   // true: a clip wants silence

/// <summary>
/// Plays music and effects by name on two layers. Each can be muted, which is remembered, and paused. Beside that, the
/// whole game can be silenced for a while without touching what the player has chosen.
/// </summary>
public sealed class SoundManager
{
    static readonly SoundLayer[] Layers = Enum.GetValues<SoundLayer>();

    readonly Dictionary<SoundLayer, bool> channelMute = [];
    readonly Dictionary<SoundLayer, bool> channelPaused = [];
    SoundManagerPlayer _player = null!;
    bool _isSilenced;

    [Inject] public SoundManagerReadySignal soundManagerReadySignal { get; set; } = null!;

    [AfterInjection]
    public void Init()
    {
        foreach (var layer in Layers)
        {
            channelMute[layer] = Preferences.Get(KeyOf(layer), 0) == 1;
            channelPaused[layer] = false;
        }
        _player = SceneObject.Find(nameof(SoundManagerPlayer))?.Get<SoundManagerPlayer>()
            ?? new SceneObject(nameof(SoundManagerPlayer)) { Persistent = true }.Add<SoundManagerPlayer>();
        SetSilence(false);
        soundManagerReadySignal.Dispatch();
    }

    /// <summary>One of the names, by chance.</summary>
    public void PlaySound(IReadOnlyList<string> soundList, SoundLayer layer, bool isLooping, float pan = 0) =>
        Fit(_player.PlaySound(SoundMapping.GetSoundClipPathForEventType(soundList), layer, isLooping, pan), layer);

    /// <summary>Loops for so many seconds; asked for again, it only plays longer.</summary>
    public void PlayTimedSound(IReadOnlyList<string> type, SoundLayer layer, float timeToPlay) =>
        Fit(_player.PlayTimedSound(SoundMapping.GetSoundClipPathForEventType(type), layer, timeToPlay), layer);

    /// <summary>All of the names.</summary>
    public void StopSound(IReadOnlyList<string> soundList, SoundLayer layer)
    {
        foreach (var name in soundList)
            _player.StopSound(SoundMapping.GetSoundClipPathForEventType(name), layer);
    }

    /// <summary>With the full path, such as "Sounds/general_button".</summary>
    public bool IsClipPlaying(string clipName, SoundLayer layer) => _player.IsPlaying(clipName, layer);
    public AudioSource? Playing(string clipName, SoundLayer layer) => _player.Playing(clipName, layer);
    public void SetVolume(string clipName, SoundLayer layer, float volume) => _player.SetVolume(clipName, layer, volume);

    /// <summary>Music goes on where it was left; this piece begins anew.</summary>
    public void Rewind(string clipName) => _player.Rewind(clipName);

    public void StopSoundLayer(SoundLayer layer) => _player.StopAllSoundsOnLayer(layer);
    public void StartSoundLayer(SoundLayer layer) => _player.StartAllSoundsOnLayer(layer);

    public void MuteSoundLayer(SoundLayer layer) => SetMute(layer, true);
    public void UnMuteSoundLayer(SoundLayer layer) => SetMute(layer, false);
    public bool IsLayerMuted(SoundLayer layer) => channelMute[layer];

    /// <summary>The player wants to hear something at all.</summary>
    public bool IsOn { get; set; }

    /// <summary>The player wants to hear no effects.</summary>
    public bool IsSilent => !IsOn || IsLayerMuted(SoundLayer.Main);

    /// <summary>
    /// For as long as a clip plays. The player's own mutes stay as they are, also when the program ends meanwhile.
    /// </summary>
    public void MuteAllLayers() => SetSilence(true);
    public void UnMuteAllLayers(bool alsoPlayTheSoundsOnLayer) => SetSilence(false);

    public void PauseSoundLayer(SoundLayer layer)
    {
        channelPaused[layer] = true;
        _player.PauseSoundsOnLayer(layer);
    }

    public void UnPauseSoundLayer(SoundLayer layer)
    {
        channelPaused[layer] = false;
        _player.UnPauseSoundsOnLayer(layer);
    }

    public void PauseAllLayers() => Array.ForEach(Layers, PauseSoundLayer);
    public void UnPauseAllLayers() => Array.ForEach(Layers, UnPauseSoundLayer);

    static string KeyOf(SoundLayer layer) => $"soundMute/{layer}";

    void SetMute(SoundLayer layer, bool mute)
    {
        channelMute[layer] = mute;
        Preferences.Set(KeyOf(layer), mute ? 1 : 0);
        Preferences.Save();
        SoundManagerPlayer.MuteLayer(layer, mute || _isSilenced);
    }

    void SetSilence(bool silenced)
    {
        _isSilenced = silenced;
        foreach (var layer in Layers)
            SoundManagerPlayer.MuteLayer(layer, silenced || channelMute[layer]);
    }

    void Fit(SoundManagerClip clip, SoundLayer layer)
    {
        if (channelPaused[layer])
            clip.PauseClip();
    }
}

/// <summary>Silences the game while a clip plays.</summary>
public sealed class PauseGameMusicCommand : GameCommand
{
    [Inject] public SoundManager soundManager { get; set; } = null!;
    [Inject] public bool mute { get; set; }

    public override void Execute()
    {
        Note($"{Tag} executed!");
        Note($"{Tag} - Attempting to {(mute ? "mute" : "unmute")} game sounds");
        if (mute)
            soundManager.MuteAllLayers();
        else
            soundManager.UnMuteAllLayers(true);
    }
}
