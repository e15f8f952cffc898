namespace Kiln;

/// <summary>Plays single clips on its object and what is below it.</summary>
public class ClipPlayer : SceneComponent, IAnimated
{
    readonly ClipBlend _blend;
    bool _isPlaced, _hasStarted;

    public ClipPlayer() => _blend = new(this, call => Event?.Invoke(call));

    public event Action<string>? Event;

    public IDictionary<string, AnimationClip> Clips { get; } = new Dictionary<string, AnimationClip>();
    public AnimationClip? Default { get; set; }

    /// <summary>Plays when its object is shown.</summary>
    public bool PlayOnStart { get; set; }

    /// <summary>May be negative.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>0 to 1; may be read and set while playing. Set before <see cref="Play"/>, it is where the clip begins.</summary>
    public float Place
    {
        get => _blend.Head?.Place ?? 0;
        set
        {
            if (_blend.Head is null && Default is not null)
                _blend.Start(Default, 0, 0, Clock.Time);
            _blend.Head?.Jump(value);
            _isPlaced = !IsPlaying;
        }
    }

    public bool IsPlaying { get; private set; }

    /// <summary>Without a name: the default clip.</summary>
    public void Play(string? name = null, float fade = 0)
    {
        if (Find(name) is not { } clip)
        {
            Log.Warning($"'{Object.Name}' has no clip '{name}'");
            return;
        }
        var place = _isPlaced && _blend.Head?.Clip == clip ? Place : Speed < 0 ? 1 : 0;
        _blend.Start(clip, place, fade, Clock.Time);
        (IsPlaying, _isPlaced) = (true, false);
    }

    /// <summary>The pose stays.</summary>
    public void Stop() => IsPlaying = false;

    /// <summary>Shows the pose now.</summary>
    public void Sample() => _blend.Apply();

    void IAnimated.Step()
    {
        if (IsPlaying)
        {
            _blend.Follow(Clock.Time, Speed);
            _blend.Apply();
            IsPlaying &= _blend.Head is { HasEnded: false };
        }
        else if (_blend.Lives)
            _blend.Apply();
    }

    void IAnimated.Show()
    {
        if (IsPlaying)
            _blend.Apply();
    }

    protected override void OnStart()
    {
        _hasStarted = true;
        PlayIfWanted();
    }

    protected override void OnEnabled()
    {
        AnimationSystem.Add(this);
        if (_hasStarted)
            PlayIfWanted();
    }

    protected override void OnDisabled()
    {
        AnimationSystem.Remove(this);
        Stop();
    }

    void PlayIfWanted()
    {
        if (PlayOnStart && !IsPlaying)
            Play();
    }

    AnimationClip? Find(string? name) =>
        name is null ? Default
        : Clips.TryGetValue(name, out var clip) ? clip
        : Default?.ClipName == name ? Default : null;
}
