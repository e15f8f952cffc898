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
    internal sealed record Node(string Path, string Clip, float Speed, string? Next, float NextFade)
    {
        public int Hash { get; } = StateMachine.Hash(Path);
    }

    internal sealed record Link(string? From, string To, float Fade, float Exit, Condition[] When);

    readonly Dictionary<string, Node> _byName = [];
    readonly List<Link> _links = [];

    /// <summary>The clips that states name.</summary>
    public IDictionary<string, AnimationClip> Clips { get; } = new Dictionary<string, AnimationClip>();

    internal Node? First { get; private set; }
    internal IReadOnlyList<Link> Links => _links;

    /// <summary>The first state added is where it begins. Fades are seconds.</summary>
    public StateGraph State(string path, string clip, float speed = 1, string? next = null, float nextFade = 0.15f)
    {
        var node = new Node(path, clip, speed, next, nextFade);
        First ??= node;
        _byName[path] = node;
        _byName.TryAdd(LastPart(path), node);
        return this;
    }

    /// <summary>
    /// From null: from any other state. Exit: the share of the clip that must have played, or -1.
    /// Of several that hold, the first one added is taken.
    /// </summary>
    public StateGraph Transition(string? from, string to, float fade = 0.15f, float exit = -1, params Condition[] when)
    {
        _links.Add(new(from, to, fade, exit, when));
        return this;
    }

    /// <summary>By full path or its last part.</summary>
    internal Node? Find(string name) => _byName.GetValueOrDefault(name);

    static string LastPart(string path) => path[(path.LastIndexOf('.') + 1)..];
}
