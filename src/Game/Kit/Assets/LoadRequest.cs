namespace SnowTown.Kit.Assets;

/// <summary>Something on its way. A routine that yields it moves it on once a frame until it is done.</summary>
public abstract class LoadRequest : IEnumerator
{
    Action<LoadRequest>? _completed;

    /// <summary>Called at once by a request that is done already.</summary>
    public event Action<LoadRequest> OnCompleted
    {
        add
        {
            if (IsDone)
                value(this);
            else
                _completed += value;
        }
        remove => _completed -= value;
    }

    public bool IsDone { get; private set; }
    public string? Error { get; protected set; }
    public bool HasError => !string.IsNullOrEmpty(Error);
    public float Progress => IsDone ? 1 : RequestProgress;
    public virtual object? Current => null;

    public virtual bool MoveNext()
    {
        if (IsDone)
            return false;
        if (!LoadTick())
            return true;
        IsDone = true;
        if (!LoadFinish() && !HasError)
            Error = "load finish [failed].";
        ResourceDebug.Log($"{GetType().Name}->MoveNext: load finish: error [{Error}]");
        _completed?.Invoke(this);
        return false;
    }

    public virtual void Reset()
    {
    }

    protected abstract float RequestProgress { get; }

    /// <summary>True when nothing is left to wait for.</summary>
    protected abstract bool LoadTick();

    /// <summary>Takes the result; false when there is none.</summary>
    protected abstract bool LoadFinish();

    /// <summary>An aborted request never becomes done.</summary>
    public abstract void Abort();
}

/// <summary>Several requests, one after the other. Who needs none is skipped; errors are collected.</summary>
public sealed class GroupLoadRequest<T> : LoadRequest
{
    readonly IReadOnlyList<T> _providers;
    readonly Func<T, LoadRequest?> _provide;
    LoadRequest? _current;
    int _index = -1;

    public GroupLoadRequest(IReadOnlyList<T> providers, Func<T, LoadRequest?> provideFunc)
    {
        (_providers, _provide) = (providers, provideFunc);
        ProvideNextRequest();
    }

    protected override float RequestProgress => _current == null ? 1 : (_current.Progress + _index) / _providers.Count;

    protected override bool LoadTick()
    {
        if (_current == null)
            return true;
        if (_current.MoveNext())
            return false;
        Note($"finish index [{_index}]: error [{_current.Error}]");
        if (_current.HasError)
            Error += $"{_index}: error [{_current.Error}].\n";
        ProvideNextRequest();
        return false;
    }

    protected override bool LoadFinish() => true;

    public override void Abort()
    {
        _current?.Abort();
        _current = null;
    }

    void ProvideNextRequest()
    {
        _current = null;
        while (_current == null && ++_index < _providers.Count)
        {
            _current = _provide(_providers[_index]);
            if (_current == null)
                Note($"get null request from provider [{_index}], maybe already loaded, skipped ...");
        }
        if (_current == null)
            Note("all requests be provided.");
    }

    void Note(string text) => ResourceDebug.Log($"{GetType().Name}: {text}");
}

/// <summary>One asset.</summary>
public sealed class ResourceLoadRequest<T>(LoadOperation<T> operation) : LoadRequest where T : EngineObject
{
    public T? Asset { get; private set; }

    protected override float RequestProgress => operation.Progress;
    protected override bool LoadTick() => operation.Done;
    protected override bool LoadFinish() => (Asset = operation.Value) != null;

    public override void Abort()
    {
    }
}
