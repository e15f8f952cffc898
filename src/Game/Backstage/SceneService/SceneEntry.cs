namespace SnowTown.Backstage.SceneService;

/// <summary>Work that must be done before its scene counts as started.</summary>
public interface ISceneEntry
{
    bool Done { get; }
}

/// <summary>Work that its scene ends with.</summary>
public interface ISceneExit
{
    /// <summary>Makes a routine that ends with the work.</summary>
    Func<IEnumerator> ExitSequence { get; }
}

public abstract class SceneEntry : SceneComponent, ISceneEntry
{
    protected bool _done;

    public virtual bool Done => _done;
}

/// <summary>Begins when the scene is about to go, and sets its mark when it is done.</summary>
public abstract class SceneExit : SceneComponent, ISceneExit
{
    protected bool _done;

    public virtual Func<IEnumerator> ExitSequence => _ExitSequence;

    public virtual void OnActivate()
    {
    }

    protected virtual IEnumerator _ExitSequence()
    {
        OnActivate();
        while (!_done)
            yield return null;
    }
}
