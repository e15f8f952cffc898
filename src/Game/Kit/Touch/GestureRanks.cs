namespace SnowTown.Kit.Touch;

/// <summary>One kind of gesture that somebody wants, and its rank among the others.</summary>
public abstract class LumoTouchPriorityConfigData(LumoGestureType gestureType)
{
    public LumoGestureType GestureType => gestureType;

    /// <summary>Cancelled when this one begins.</summary>
    public LumoGestureType[] LowPriorityGestureTypes { get; set; } = [];

    /// <summary>While one of them goes on, this one doesn't begin.</summary>
    public LumoGestureType HighPriorityGestureTypes { get; set; }

    public abstract void ProcessGesture(object gesture);

    /// <summary>Whoever follows a continuous gesture is told that it has ended.</summary>
    public virtual void CancelGestureProcess()
    {
    }
}

/// <summary>
/// Lets at most one of two rivalling gestures through. A gesture goes on (active) from its start to its end, and is heard
/// (processing) from an accepted start until its end or until a higher one cancels it.
/// </summary>
sealed class GestureRanks(Func<LumoGestureType, Vector2, bool> isIgnored)
{
    LumoGestureType _processing, _active;

    public Dictionary<LumoGestureType, LumoTouchPriorityConfigData> Wanted { get; } = [];

    public bool IsProcessing(LumoGestureType type) => (_processing & type) != 0;
    public void EndProcess(LumoGestureType type) => _processing &= ~type;
    public void StartActive(LumoGestureType type) => _active |= type;
    public void EndActive(LumoGestureType type) => _active &= ~type;

    public void Forget(LumoGestureType type)
    {
        Wanted.Remove(type);
        EndProcess(type);
        EndActive(type);
    }

    /// <summary>Both sides have to be wanted already.</summary>
    public void SetPriorities(LumoGestureType type, LumoGestureType[] lower)
    {
        if (!Wanted.TryGetValue(type, out var wanted))
            return;
        wanted.LowPriorityGestureTypes = lower;
        foreach (var low in lower)
            if (Wanted.TryGetValue(low, out var beaten))
                beaten.HighPriorityGestureTypes |= type;
    }

    /// <summary>A gesture that is over when it is told.</summary>
    public void Take(LumoGestureType type, Vector2 position, object gesture)
    {
        if (isIgnored(type, position) || !StartProcess(type))
            return;
        Process(type, gesture);
        EndProcess(type);
    }

    public void Take(LumoGestureType type, ContinuousGesture gesture)
    {
        switch (gesture.Phase)
        {
            case GesturePhase.Started:
                StartActive(type);
                if (!isIgnored(type, gesture.StartPosition) && StartProcess(type))
                    Process(type, gesture);
                break;
            case GesturePhase.Updated:
                Process(type, gesture);
                break;
            case GesturePhase.Ended:
                Process(type, gesture);
                EndProcess(type);
                EndActive(type);
                break;
        }
    }

    public void Cancel(LumoGestureType type) => Cancel(type, LumoGestureType.None);

    bool StartProcess(LumoGestureType type)
    {
        var wanted = Wanted.GetValueOrDefault(type);
        if (wanted != null && (wanted.HighPriorityGestureTypes & _active) != 0)
            return false;
        _processing |= type;
        foreach (var low in wanted?.LowPriorityGestureTypes ?? [])
            Cancel(low, type);
        return true;
    }

    /// <summary>Goes down through all lower ones, to each only once.</summary>
    void Cancel(LumoGestureType type, LumoGestureType seen)
    {
        if ((seen & type) != 0 || !Wanted.TryGetValue(type, out var wanted))
            return;
        if (IsProcessing(type))
        {
            EndProcess(type);
            wanted.CancelGestureProcess();
        }
        foreach (var low in wanted.LowPriorityGestureTypes)
            Cancel(low, seen | type);
    }

    void Process(LumoGestureType type, object gesture)
    {
        if (IsProcessing(type) && Wanted.TryGetValue(type, out var wanted))
            wanted.ProcessGesture(gesture);
    }
}
