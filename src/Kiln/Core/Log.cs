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
    public static void Info(string text) => throw new NotImplementedException();
    public static void Warning(string text) => throw new NotImplementedException();
    public static void Error(string text) => throw new NotImplementedException();
    public static void Exception(Exception exception) => throw new NotImplementedException();

    /// <summary>Below this nothing is written.</summary>
    public static LogKind Least { get; set; }

    /// <summary>Replace it and call the old one.</summary>
    public static ILogHandler Handler { get; set; } = null!;
    public static ILogger Logger => throw new NotImplementedException();
}
