namespace Kiln;

/// <summary>A condition on a parameter; a trigger counts as 1 until a transition used it.</summary>
public readonly record struct Condition(string Parameter, Compare Compare, int Value);

public enum Compare
{
    Equal,
    NotEqual,
    Greater,
    Less,
}

/// <summary>States with full paths, each with clip, speed and an optional follow-up state; built in code.</summary>
public class StateGraph : EngineObject
{
    /// <summary>The clips that states name.</summary>
    public IDictionary<string, AnimationClip> Clips { get; } = new Dictionary<string, AnimationClip>();

    /// <summary>The first state added is where it begins.</summary>
    public StateGraph State(string path, string clip, float speed = 1, string? next = null, float nextFade = 0.15f) => throw new NotImplementedException();

    /// <summary>From null: from any state. Exit: the share of the clip that must have played, or -1.</summary>
    public StateGraph Transition(string? from, string to, float fade = 0.15f, float exit = -1, params Condition[] when) => throw new NotImplementedException();
}

public class StateMachine : SceneComponent
{
    public StateGraph? Graph { get; set; }
    public float Speed { get; set; } = 1;
    public bool Unscaled { get; set; }

    /// <summary>Hash of the full path.</summary>
    public int State => throw new NotImplementedException();
    public float Place => throw new NotImplementedException();

    /// <summary>Full path or its last part; fade is a share of the new clip's length.</summary>
    public void Play(string state, float place = 0, float fade = 0) => throw new NotImplementedException();

    /// <summary>0: take the pose now.</summary>
    public void Step(float seconds) => throw new NotImplementedException();
    public bool IsIn(string state) => throw new NotImplementedException();
    public void Set(string parameter, int value) => throw new NotImplementedException();
    public void Set(string parameter, bool value) => throw new NotImplementedException();
    public int GetInt(string parameter) => throw new NotImplementedException();
    public bool GetBool(string parameter) => throw new NotImplementedException();
    public void Fire(string trigger) => throw new NotImplementedException();
    public event Action<StateMachine, int>? Entered { add { } remove { } }
    public event Action<StateMachine, int>? Left { add { } remove { } }

    /// <summary>Of its clips.</summary>
    public event Action<string>? Event { add { } remove { } }
    public static int Hash(string fullPath) => throw new NotImplementedException();
}
