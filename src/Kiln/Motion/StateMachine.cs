namespace Kiln;

/// <summary>Moves its object and what is below it through the states of a graph.</summary>
public class StateMachine : SceneComponent, IAnimated
{
    const int MostChangesAtOnce = 8;

    readonly ClipBlend _blend;
    readonly StateParameters _parameters = new();
    StateGraph.Node? _state;

    public StateMachine() => _blend = new(this, call => Event?.Invoke(call));

    /// <summary>With the hash of the state.</summary>
    public event Action<StateMachine, int>? Entered, Left;

    /// <summary>Of its clips.</summary>
    public event Action<string>? Event;

    /// <summary>A new one begins in its first state with fresh parameters and raises no <see cref="Left"/>.</summary>
    public StateGraph? Graph
    {
        get;
        set
        {
            field = value;
            Begin();
        }
    }

    public float Speed { get; set; } = 1;

    /// <summary>How much of the state's clip has played, 0 to 1.</summary>
    public float Place => _blend.Head?.Place ?? 0;

    /// <summary>Full path or its last part; fade is a share of the new clip's length.</summary>
    public void Play(string state, float place = 0, float fade = 0)
    {
        if (Graph?.Find(state) is not { } node)
            Log.Warning($"'{Object.Name}' has no state '{state}'");
        else
            Enter(node, place, fade * (Clip(node)?.Seconds ?? 0));
    }

    /// <summary>0: take the pose now.</summary>
    public void Step(float seconds)
    {
        _blend.Move(seconds, Speed * (_state?.Speed ?? 1));
        Change();
        _blend.Apply();
    }

    public bool IsIn(string state) => _state is not null && Graph?.Find(state) == _state;

    public void Set(string parameter, int value) => _parameters[parameter] = value;
    public void Set(string parameter, bool value) => _parameters[parameter] = value ? 1 : 0;
    public int GetInt(string parameter) => _parameters[parameter];
    public void Fire(string trigger) => _parameters.Fire(trigger);

    /// <summary>The same on every machine and in every run.</summary>
    public static int Hash(string fullPath)
    {
        var hash = 2166136261;
        foreach (var letter in fullPath)
            hash = (hash ^ letter) * 16777619;
        return (int)hash;
    }

    void IAnimated.Step()
    {
        _blend.Follow(Clock.Time, Speed * (_state?.Speed ?? 1));
        Change();
        _blend.Apply();
    }

    void IAnimated.Show() => _blend.Apply();

    protected override void OnEnabled()
    {
        AnimationSystem.Add(this);
        Begin();
    }

    protected override void OnDisabled() => AnimationSystem.Remove(this);

    void Begin()
    {
        _parameters.Clear();
        _blend.Clear();
        _state = null;
        if (Graph?.First is { } first)
            Enter(first, 0, 0);
    }

    void Enter(StateGraph.Node node, float place, float fade)
    {
        var old = _state;
        _state = node;
        if (Clip(node) is { } clip)
            _blend.Start(clip, place, fade, Clock.Time);
        else
            Log.Warning($"The state '{node.Path}' has no clip '{node.Clip}'");
        if (old is not null)
            Left?.Invoke(this, old.Hash);
        if (_state == node)
            Entered?.Invoke(this, node.Hash);
    }

    AnimationClip? Clip(StateGraph.Node node) => Graph!.Clips.TryGetValue(node.Clip, out var clip) ? clip : null;

    /// <summary>Takes all transitions that are due; a ring of them goes on in the next frame.</summary>
    void Change()
    {
        for (var i = 0; i < MostChangesAtOnce && _state is not null; i++)
        {
            if (Due() is { } link && Graph!.Find(link.To) is { } to)
            {
                _parameters.Use(link.When);
                Enter(to, 0, link.Fade);
            }
            else if (_state.Next is { } next && HasPlayed(1) && Graph!.Find(next) is { } follower)
            {
                var beyond = _blend.Head?.Beyond ?? 0;
                Enter(follower, 0, _state.NextFade);
                _blend.Move(beyond, follower.Speed);
            }
            else
                return;
        }
    }

    bool HasPlayed(float passes) => Clip(_state!) is null || _blend.Head!.HasPlayed(passes);

    StateGraph.Link? Due()
    {
        foreach (var link in Graph!.Links)
        {
            var from = link.From is null ? Graph.Find(link.To) != _state : Graph.Find(link.From) == _state;
            if (from && HasPlayed(link.Exit) && _parameters.Meet(link.When))
                return link;
        }
        return null;
    }
}
