namespace SnowTown.Kit.Assets;

/// <summary>Whether a place or a bundle is loaded, is on its way, or neither.</summary>
public abstract class LoadHolder<TRequest> : IDisposable where TRequest : LoadRequest
{
    TRequest? _request;

    public bool IsLoaded { get; private set; }
    public bool IsLoading => _request != null;
    public abstract bool IsSyncLoadSupported { get; }

    /// <summary>At once; false where that isn't possible.</summary>
    public bool Load()
    {
        if (IsLoaded)
            return true;
        if (IsLoading)
            ResourceDebug.Log($"{GetType().Name}->Load: async request is loading. ");
        else if (IsSyncLoadSupported)
            IsLoaded = LoadProcess();
        else
            ResourceDebug.Log($"{GetType().Name}->Load: synchronous load is NOT supported. ");
        return IsLoaded;
    }

    /// <summary>The running request for all who ask meanwhile; none when it is loaded.</summary>
    public TRequest? LoadAsync()
    {
        if (IsLoaded || IsLoading)
            return _request;
        _request = CreateLoadRequest();
        _request.OnCompleted += Receive;
        return _request;
    }

    /// <summary>Somebody has asked for it by name, and will let go of it with <see cref="Unload"/>.</summary>
    public virtual void Reference()
    {
    }

    /// <summary>A running load is broken off.</summary>
    public virtual void Unload()
    {
        _request?.Abort();
        _request = null;
        if (IsLoaded)
            UnloadProcess();
        IsLoaded = false;
    }

    public virtual void Dispose() => Unload();

    protected abstract bool LoadProcess();

    protected abstract void UnloadProcess();
    protected abstract TRequest CreateLoadRequest();
    protected abstract void OnLoadRequestReceived(TRequest loadRequest);

    void Receive(LoadRequest loadRequest)
    {
        if (_request is not { } request || request != loadRequest)
            return;   // broken off meanwhile
        _request = null;
        IsLoaded = !request.HasError;
        OnLoadRequestReceived(request);
    }
}

/// <summary>One holder for each entry of the configuration, from its first load to the end of the run.</summary>
public abstract class LoadHolderUnit<THolder, TRequest, TData>
    where THolder : LoadHolder<TRequest>
    where TRequest : LoadRequest
    where TData : HolderData
{
    readonly Dictionary<string, THolder> _holders = [];

    /// <summary>Also a holder that couldn't be loaded.</summary>
    public THolder? Load(TData data)
    {
        var holder = GetOrCreateHolder(data);
        holder?.Reference();
        if (holder?.Load() == false)
            ResourceDebug.Log($"{GetType().Name}->Load: holder [{data.Id}({data.GetType().Name})] load failed.");
        return holder;
    }

    public TRequest? LoadAsync(TData data)
    {
        var holder = GetOrCreateHolder(data);
        holder?.Reference();
        return holder?.LoadAsync();
    }

    public void Unload(TData data) => GetOrCreateHolder(data)?.Unload();

    public THolder? GetLoadedHolder(string id)
    {
        if (_holders.GetValueOrDefault(id) is { IsLoaded: true } holder)
            return holder;
        ResourceDebug.Log($"{GetType().Name}->GetLoadedHolder: holder [{id}] not be {(_holders.ContainsKey(id) ? "loaded" : "created")}.");
        return null;
    }

    protected THolder? GetOrCreateHolder(TData data)
    {
        if (_holders.TryGetValue(data.Id, out var known))
            return known;
        if (CreateHolder(data) is { } holder)
            return _holders[data.Id] = holder;
        ResourceDebug.Log($"{GetType().Name}->GetOrCreateHolder: holder [{data.Id}({data.GetType().Name})] NOT be supported.");
        return null;
    }

    protected abstract THolder? CreateHolder(TData data);
}
