namespace Kiln;

public enum LogKind
{
    Info,
    Warning,
    Error,
}

public interface ILogHandler
{
    void Write(LogKind kind, string text);
}

/// <summary>What is injected into views and services.</summary>
public interface ILogger
{
    void Log(LogKind kind, string tag, string text);
}

public static class Log
{
    sealed class State
    {
        public LogKind Least;
        public ILogHandler Handler = new ConsoleLog();
        public readonly ILogger Logger = new TagLogger();
        public readonly Dictionary<string, int> Faults = [];
    }

    /// <summary>A hook that throws in every frame must not fill the disk.</summary>
    const int FaultsShown = 3;

    static readonly PerRun<State> _state = new(() => new State());

    public static void Info(string text) => Write(LogKind.Info, text);
    public static void Warning(string text) => Write(LogKind.Warning, text);
    public static void Error(string text) => Write(LogKind.Error, text);
    public static void Exception(Exception exception) => Write(LogKind.Error, exception.ToString());

    /// <summary>Below this nothing is written.</summary>
    public static LogKind Least
    {
        get => _state.Value.Least;
        set => _state.Value.Least = value;
    }

    /// <summary>Replace it and call the old one.</summary>
    public static ILogHandler Handler
    {
        get => _state.Value.Handler;
        set => _state.Value.Handler = value;
    }

    public static ILogger Logger => _state.Value.Logger;

    static void Write(LogKind kind, string text)
    {
        if (kind < Least)
            return;
        if (Engine.IsMainThread)
            Handler.Write(kind, text);
        else
            App.Post(() => Handler.Write(kind, text));
    }

    /// <summary>An exception in a place where the others go on.</summary>
    internal static void Fault(string where, Exception exception)
    {
        var faults = _state.Value.Faults;
        var times = faults[where] = faults.GetValueOrDefault(where) + 1;
        if (times <= FaultsShown)
            Error($"{where}: {exception}" + (times == FaultsShown ? "\n(further errors there aren't shown)" : ""));
    }

    sealed class TagLogger : ILogger
    {
        public void Log(LogKind kind, string tag, string text) => Write(kind, $"[{tag}] {text}");
    }

    sealed class ConsoleLog : ILogHandler
    {
        public void Write(LogKind kind, string text) =>
            (kind == LogKind.Info ? Console.Out : Console.Error).WriteLine(kind == LogKind.Info ? text : $"{kind}: {text}");
    }
}
