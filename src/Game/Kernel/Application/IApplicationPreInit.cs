namespace SnowTown.Kernel.Application;

/// <summary>What must be ready before the application starts, such as its assets. Sits below the initializer.</summary>
public interface IApplicationPreInit
{
    event Action<bool>? Done;
    void Init();
}

/// <summary>Lets all of them get ready and reports once whether all succeeded.</summary>
sealed class ServiceInitializer
{
    int _left;
    bool _allWell = true;

    public event Action<bool>? Done;

    public void Run(IReadOnlyList<IApplicationPreInit> children, Action<bool> handler)
    {
        Done += handler;
        _left = children.Count;
        if (_left == 0)
            Done?.Invoke(true);
        foreach (var child in children)
        {
            child.Done += OnAnswer;
            child.Init();
        }
    }

    void OnAnswer(bool success)
    {
        _allWell &= success;
        if (--_left == 0)
            Done?.Invoke(_allWell);
    }
}
