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
    AudioClip? _clip, _take;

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
            if (_loop && !value && _phase == Phase.Playing)
                _begun = AudioSystem.Now - (AudioSystem.Now - _begun) % _take!.Seconds;
            _loop = value;
        }
    }

    public bool Mute { get; set; }

    /// <summary>Plays when its object is shown.</summary>
    public bool PlayOnStart { get; set; }
    public float Volume { get; set; } = 1;

    /// <summary>From -1, only on the left, to 1.</summary>
    public float Pan { get; set; }

    /// <summary>
    /// How far aside it is heard when its object is seen at the edge of the screen; 0: it doesn't matter where that is.
    /// </summary>
    public float Breadth { get; set; }

    /// <summary>False while paused; counted by the clock, not the device.</summary>
    public bool IsPlaying => _phase == Phase.Playing && (Loop || AudioSystem.Now < _begun + _take!.Seconds - Clock.Early);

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
            var first = (int)((AudioSystem.Now - _begun) % _take!.Seconds * _take.Rate) * _take.Channels;
            var end = Math.Min(first + (int)(moment * _take.Rate) * _take.Channels, _take.Samples.Length);
            var highest = 0;
            for (var i = first; i < end; i += _take.Channels)
                highest = Math.Max(highest, Math.Abs((int)_take.Samples[i]));
            return highest / 32768f;
        }
    }

    /// <summary>How many seconds into its clip it is; 0 when nothing plays.</summary>
    public float Place => _phase switch
    {
        Phase.Playing => (float)((AudioSystem.Now - _begun) % _take!.Seconds),
        Phase.Paused => (float)(_begun % _take!.Seconds),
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

    internal float Side => Math.Clamp(Breadth == 0 ? Pan : Pan + Breadth * SideOf(Transform), -1, 1);

    /// <summary>Where something is seen: -1 at the left edge of the screen, 1 at the right one.</summary>
    public static float SideOf(Transform thing)
    {
        var sheet = Canvas.Above(thing);
        var x = sheet is { Camera: null } ? Interface.ToScreen(thing.Position).X
            : (sheet?.Camera ?? Camera.Main)?.ToScreen(thing.Position) is { Z: > 0 } seen ? seen.X : Screen.Width / 2f;
        return Math.Clamp(2 * x / Screen.Width - 1, -1, 1);
    }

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
            _take = AudioSystem.Take(_clip);
            _voice = AudioSystem.Begin(this, _take, from);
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
            AudioSystem.Mixer?.Set(_voice, Loudness, Loop, Side);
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
