namespace Kiln;

/// <summary>Plays one sound at a time, until its object is hidden.</summary>
public class AudioSource : SceneComponent
{
    enum Phase
    {
        Stopped,
        Playing,
        Paused,
    }

    Phase _phase;
    double _begun;   // while paused: how much was heard
    int _voice;
    bool _loop, _hasStarted;
    AudioClip? _clip;

    /// <summary>Another one ends the sound that plays.</summary>
    public AudioClip? Clip
    {
        get => _clip;
        set
        {
            if (value != _clip)
                Stop();
            _clip = value;
        }
    }

    public AudioGroup? Group { get; set; }

    public bool Loop
    {
        get => _loop;
        set
        {
            if (_loop && !value && _phase == Phase.Playing && _clip is not null)
                _begun = AudioSystem.Now - (AudioSystem.Now - _begun) % _clip.Seconds;
            _loop = value;
        }
    }

    public bool Mute { get; set; }

    /// <summary>Plays when its object is shown.</summary>
    public bool PlayOnStart { get; set; }
    public float Volume { get; set; } = 1;

    /// <summary>False while paused; counted by the clock, not the device.</summary>
    public bool IsPlaying => _phase == Phase.Playing && (Loop || AudioSystem.Now < _begun + _clip!.Seconds - Clock.Early);

    /// <summary>False also while it, its group or its volume is silent.</summary>
    public bool IsHeard => IsPlaying && Loudness > 0;

    /// <summary>How loud the sound itself is at this moment, 0 to 1: lips and lights can follow it.</summary>
    public float Level
    {
        get
        {
            const float moment = 0.06f;   // seconds
            if (!IsPlaying)
                return 0;
            var first = (int)((AudioSystem.Now - _begun) % _clip!.Seconds * _clip.Rate) * _clip.Channels;
            var end = Math.Min(first + (int)(moment * _clip.Rate) * _clip.Channels, _clip.Samples.Length);
            var highest = 0;
            for (var i = first; i < end; i += _clip.Channels)
                highest = Math.Max(highest, Math.Abs((int)_clip.Samples[i]));
            return highest / 32768f;
        }
    }

    /// <summary>How many seconds into its clip it is; 0 when nothing plays.</summary>
    public float Place => _phase switch
    {
        Phase.Playing => (float)((AudioSystem.Now - _begun) % _clip!.Seconds),
        Phase.Paused => (float)(_begun % _clip!.Seconds),
        _ => 0,
    };

    /// <summary>
    /// Seconds that the ear has heard since it began, all rounds of a loop; below 0 while the first sound is on its way to the
    /// loudspeaker.
    /// </summary>
    internal double Heard => _phase == Phase.Playing && AudioSystem.Mixer is { IsHeard: true } mixer ? mixer.Heard(_voice)
        : _phase == Phase.Playing ? AudioSystem.Now - _begun
        : _begun;

    internal float Loudness => Mute || Group is { Mute: true } ? 0 : Volume * (Group?.Volume ?? 1);

    /// <summary>Goes on after <see cref="Pause"/>, else begins so many seconds into its clip.</summary>
    public void Play(float from = 0)
    {
        if (!_clip.Exists() || !Object.Active || !Enabled)
            return;
        if (_phase == Phase.Paused)
        {
            _begun = AudioSystem.Now - _begun;
            AudioSystem.Mixer?.Hold(_voice, false);
        }
        else
        {
            AudioSystem.Mixer?.Stop(_voice);
            _begun = AudioSystem.Now - from;
            _voice = AudioSystem.Begin(this, _clip, from);
        }
        _phase = Phase.Playing;
    }

    public void Pause()
    {
        if (!IsPlaying)
            return;
        _phase = Phase.Paused;
        _begun = AudioSystem.Now - _begun;
        AudioSystem.Mixer?.Hold(_voice, true);
    }

    /// <summary>Goes on after <see cref="Pause"/>; what has ended stays silent.</summary>
    public void UnPause()
    {
        if (_phase == Phase.Paused)
            Play();
    }

    public void Stop()
    {
        if (_phase != Phase.Stopped)
            AudioSystem.Mixer?.Stop(_voice);
        _phase = Phase.Stopped;
    }

    /// <summary>Brings volume and loop to the voice. False: nothing is left to hear.</summary>
    internal bool Follow()
    {
        if (_phase == Phase.Playing && !IsPlaying)
            _phase = Phase.Stopped;
        if (_phase != Phase.Stopped)
            AudioSystem.Mixer?.Set(_voice, Loudness, Loop);
        return _phase != Phase.Stopped;
    }

    protected override void OnStart()
    {
        _hasStarted = true;
        if (PlayOnStart)
            Play();
    }

    protected override void OnEnabled()
    {
        if (_hasStarted && PlayOnStart)
            Play();
    }

    protected override void OnDisabled() => Stop();
}
