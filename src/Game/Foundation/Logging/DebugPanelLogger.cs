namespace SnowTown.Foundation.Logging;

/// <summary>Lets the developer panel read along: stands in front of the engine log's handler.</summary>
public sealed class DebugPanelLogger : ILogHandler
{
    readonly ILogHandler _inner = Log.Handler;

    public DebugPanelLogger() => Log.Handler = this;

    public event Action<LogKind, string>? OnLogEvent;

    public void Write(LogKind kind, string text)
    {
        _inner.Write(kind, text);
        OnLogEvent?.Invoke(kind, text);
    }
}
