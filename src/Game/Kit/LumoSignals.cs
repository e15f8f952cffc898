namespace SnowTown.Kit;

/// <summary>What views of different features tell each other across scenes. The phone adds signals of its own.</summary>
public static class LumoSignals
{
    sealed class All
    {
        public readonly Signal<float> SceneLoadProgress = new();
        public readonly Signal<bool> SceneLoadProgressFinish = new();
        public readonly Signal LumoCloseAllStoryDialog = new();
        public readonly Signal refreshButtonRvSignal = new();
    }

    static readonly PerRun<All> _all = new(() => new());

    /// <summary>0 to 1.</summary>
    public static Signal<float> SceneLoadProgress => _all.Value.SceneLoadProgress;

    /// <summary>The loading screen's bar is full.</summary>
    public static Signal<bool> SceneLoadProgressFinish => _all.Value.SceneLoadProgressFinish;

    /// <summary>A scene ends, and with it whatever is being told in it.</summary>
    public static Signal LumoCloseAllStoryDialog => _all.Value.LumoCloseAllStoryDialog;

    /// <summary>A reward was paid out: buttons that offer one look again.</summary>
    public static Signal refreshButtonRvSignal => _all.Value.refreshButtonRvSignal;
}
