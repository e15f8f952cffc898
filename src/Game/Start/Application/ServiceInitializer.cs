using SnowTown.Kernel.Application;

namespace SnowTown.Start.Application;

/// <summary>Lets all that must be ready before the application get ready and reports once whether all succeeded.</summary>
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
