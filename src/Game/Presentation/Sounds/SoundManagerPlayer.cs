namespace SnowTown.Presentation.Sounds;

/// <summary>Owns the sources of both layers and reuses those that have fallen silent.</summary>
public sealed class SoundManagerPlayer : SceneComponent
{
    readonly Dictionary<SoundLayer, List<SoundManagerClip>> _layers = new()
    {
        [SoundLayer.Music] = [],
        [SoundLayer.Main] = [],
    };
    readonly Dictionary<string, SoundManagerClip> _continuosLooping = [];

    /// <summary>Where each piece of music was left, in seconds: after a short visit it goes on there.</summary>
    readonly Dictionary<string, float> _left = [];

    public SoundManagerClip PlaySound(string clipName, SoundLayer layer, bool isLooping, float pan = 0)
    {
        if (clipName.IndexOf('@') is > 0 and var end)
            FallSilent(clipName.AsSpan(0, end + 1), layer);
        var clip = FindFreeAudioSource(layer, clipName);
        clip.Pan = pan;
        clip.Play(clipName, isLooping, layer == SoundLayer.Music ? _left.GetValueOrDefault(clipName) : 0);
        return clip;
    }

    public SoundManagerClip PlayTimedSound(string clipName, SoundLayer layer, float timeToPlay)
    {
        if (!_continuosLooping.TryGetValue(clipName, out var clip))
            _continuosLooping[clipName] = clip = PlaySound(clipName, layer, isLooping: true);
        clip.SecondsLeft = timeToPlay;
        return clip;
    }

    public void StopSound(string clipName, SoundLayer layer) => Each(layer, clip =>
    {
        if (clip.Path == clipName)
            clip.Stop();
    });

    public bool IsPlaying(string clipName, SoundLayer layer) => Playing(clipName, layer) != null;

    public AudioSource? Playing(string clipName, SoundLayer layer)
    {
        foreach (var clip in _layers[layer])
            if (clip.Path == clipName && clip.IsPlaying)
                return clip.Source;
        return null;
    }

    public void StopAllSoundsOnLayer(SoundLayer layer) => Each(layer, clip =>
    {
        if (layer == SoundLayer.Music && clip.Place > 0)
            _left[clip.Path] = clip.Place;
        clip.Stop();
    });

    /// <summary>Until it is played anew.</summary>
    public void SetVolume(string clipName, SoundLayer layer, float volume) => Each(layer, clip =>
    {
        if (clip.Path == clipName)
            clip.Volume = volume;
    });

    /// <summary>The next time this piece begins with its first bar.</summary>
    public void Rewind(string clipName) => _left.Remove(clipName);

    public void StartAllSoundsOnLayer(SoundLayer layer) => Each(layer, clip => clip.Start());

    /// <summary>Also what objects of the scene play by themselves on that layer.</summary>
    public static void MuteLayer(SoundLayer layer, bool mute) => SetAudioGroup(layer).Mute = mute;

    public static AudioGroup SetAudioGroup(SoundLayer layer) => AudioGroup.Named(layer.ToString());

    public void PauseSoundsOnLayer(SoundLayer layer) => Each(layer, clip =>
    {
        if (clip.IsPlaying)
            clip.PauseClip();
    });

    public void UnPauseSoundsOnLayer(SoundLayer layer) => Each(layer, clip =>
    {
        if (clip.IsPaused)
            clip.UnPauseClip();
    });

    protected override void OnFrame()
    {
        if (_continuosLooping.Count > 0)
            RemoveExpiredContinuosClips();
    }

    void RemoveExpiredContinuosClips()
    {
        foreach (var (path, clip) in _continuosLooping.ToList())
        {
            // A paused sound keeps its remaining time.
            if (clip.IsPaused)
                continue;
            clip.SecondsLeft -= Clock.Delta;
            if (clip.SecondsLeft > 0 && clip.IsPlaying && clip.Path == path)
                continue;
            if (clip.Path == path)
                clip.Stop();
            _continuosLooping.Remove(path);
        }
    }

    // A clip that is started again while every source is busy begins anew on its own source instead of sounding twice.
    SoundManagerClip FindFreeAudioSource(SoundLayer layer, string clipName)
    {
        var clips = _layers[layer];
        var clip = clips.Find(clip => !clip.IsPlaying && !clip.IsPaused) ?? clips.FindLast(clip => clip.Path == clipName);
        if (clip == null)
            clips.Add(clip = new SoundManagerClip(Object.Add<AudioSource>(source => source.Group = SetAudioGroup(layer))));
        return clip;
    }

    /// <summary>Words are named "who@word", and nobody says two at once.</summary>
    void FallSilent(ReadOnlySpan<char> who, SoundLayer layer)
    {
        foreach (var clip in _layers[layer])
            if (clip.Path.AsSpan().StartsWith(who))
                clip.Stop();
    }

    void Each(SoundLayer layer, Action<SoundManagerClip> action) => _layers[layer].ForEach(action);
}

/// <summary>One source and what it plays.</summary>
public sealed class SoundManagerClip(AudioSource source)
{
    public AudioSource Source => source;
    public string Path { get; private set; } = "";
    public bool IsPaused { get; private set; }
    public bool IsPlaying => source.Clip != null && source.IsPlaying;
    public float SecondsLeft { get; set; }
    public float Place => source.Place;
    public float Volume { set => source.Volume = value; }
    public float Pan { set => source.Pan = value; }

    /// <summary>A name without a clip plays nothing.</summary>
    public void Play(string path, bool isLooping, float from = 0)
    {
        Stop();
        UnmuteClip();
        Volume = 1;
        Path = path;
        source.Clip = Resources.Get<AudioClip>(path);
        source.Loop = isLooping;
        Start(from);
    }

    public void Start(float from = 0)
    {
        if (source.Clip != null)
            source.Play(from);
    }

    public void Stop()
    {
        IsPaused = false;
        source.Stop();
    }

    /// <summary>Silent until it is unmuted or another sound takes its place. It plays on meanwhile.</summary>
    public void MuteClip() => source.Mute = true;
    public void UnmuteClip() => source.Mute = false;

    public void PauseClip()
    {
        IsPaused = true;
        source.Pause();
    }

    public void UnPauseClip()
    {
        IsPaused = false;
        Start();
    }
}
