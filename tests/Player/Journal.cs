namespace SnowTown.Playing;

/// <summary>What the game said since its start.</summary>
public sealed class Journal : ILogHandler
{
    readonly List<string> _lines = [], _errors = [];

    /// <param name="before">Errors of the start before stay faults until somebody expects them.</param>
    public Journal(Journal? before = null)
    {
        _errors.AddRange(before?._errors ?? []);
        Log.Handler = this;
    }

    public IReadOnlyList<string> Lines => _lines;

    /// <summary>Those that nobody expected.</summary>
    public IReadOnlyList<string> Errors => _errors;

    /// <summary>Whether such an error came; then it is no fault any more.</summary>
    public bool Expect(string text) => _errors.RemoveAll(error => error.Contains(text, StringComparison.OrdinalIgnoreCase)) > 0;

    void ILogHandler.Write(LogKind kind, string text)
    {
        _lines.Add(kind == LogKind.Info ? text : $"{kind}: {text}");
        if (kind == LogKind.Error)
            _errors.Add(text);
    }
}
