/*
 * Routes the framework's log messages to one provider, filtered by severity and by a threshold per
 * module. The shorthand methods fill in a module name and end in Write, which decides whether the
 * message passes and picks the output from an array ordered by severity. Module numbers are
 * positions in the table's list, and nothing is removed from it, so a number stays valid as long
 * as its table does. Position 0 holds the default module, which also stands in for names that
 * aren't registered.
 */
namespace SnowTown.Foundation.Logging;

/// <summary>
/// The framework's own log: seven severities, up to a hundred named modules with a threshold each, one output.
/// Info and debug notes stay off until <see cref="Enabled"/> is set.
/// </summary>
public static class CoreLogger
{
    public const int MaxModules = 100;
    public const string DefaultModuleName = "Default";

    /// <summary>
    /// The array of outputs is indexed by severity / 100 - 1, so the values must stay gapless
    /// multiples of 100, in the same order as Names and OutputsOf.
    /// </summary>
    public static class Severity
    {
        public const int Trace = 100;
        public const int Info = 200;
        public const int Debug = 300;
        public const int Notice = 400;
        public const int Warning = 500;
        public const int Error = 600;
        public const int Critical = 700;

        /// <summary>
        /// The position gives the value: "Warning" is at 4, so (4 + 1) * 100 = 500. An unknown name
        /// gives -1, hence 0, which Max lifts to 1 and so to 100. Case matters.
        /// </summary>
        static readonly string[] Names = ["Trace", "Info", "Debug", "Notice", "Warning", "Error", "Critical"];

        /// <summary>An unknown name counts as Trace.</summary>
        public static int ParseSeverity(string severity) => Math.Max(1, Array.IndexOf(Names, severity) + 1) * 100;
    }

    /// <summary>Each action takes the module's name and the message.</summary>
    public interface ILoggerProvider
    {
        Action<string, string> LogTrace { get; }
        Action<string, string> LogInfo { get; }
        Action<string, string> LogDebug { get; }
        Action<string, string> LogNotice { get; }
        Action<string, string> LogWarning { get; }
        Action<string, string> LogError { get; }
        Action<string, string> LogCritical { get; }
    }

    public sealed class Module(string name, int threshold)
    {
        public string Name => name;
        public int Threshold { get; set; } = threshold;
    }

    sealed class Table
    {
        /// <summary>
        /// The default module must stay first: Find falls back on Modules[0], and registering into
        /// a full table returns 0.
        /// </summary>
        public readonly List<Module> Modules = [new(DefaultModuleName, 0)];
        public ILoggerProvider Provider = new KilnLoggerProvider();
        /// <summary>
        /// Holds the provider's seven actions as they were when it was set, so it has to be renewed
        /// together with Provider.
        /// </summary>
        public Action<string, string>[] Outputs;
        public bool Enabled;

        /// <summary>
        /// Field initializers run before the constructor body, so Provider is already there to be
        /// read.
        /// </summary>
        public Table() => Outputs = OutputsOf(Provider);
        /// <summary>
        /// Never null: a name that isn't registered is judged by the default module's threshold.
        /// </summary>
        public Module Find(string name) => Modules.Find(module => module.Name == name) ?? Modules[0];
    }

    static readonly PerRun<Table> _table = new(() => new Table());

    public static bool Enabled
    {
        get => _table.Value.Enabled;
        set => _table.Value.Enabled = value;
    }

    public static ILoggerProvider Provider
    {
        get => _table.Value.Provider;
        set
        {
            // Setting the current provider again does nothing; SetProvider reads its actions anew
            // even then.
            if (value != Provider)
                SetProvider(value);
        }
    }

    public static IEnumerable<string> Modules
    {
        get
        {
            // Walks by index and reads Count afresh at each step, so a module registered during
            // the enumeration is listed too, where a foreach over the list would throw.
            for (var i = 0; i < _table.Value.Modules.Count; i++)
                yield return _table.Value.Modules[i].Name;
        }
    }

    public static void SetProvider(ILoggerProvider provider)
    {
        _table.Value.Provider = provider;
        _table.Value.Outputs = OutputsOf(provider);
    }

    public static void LogTrace(string msg) => LogTrace(DefaultModuleName, msg);
    public static void LogTrace(int module, string msg) => LogTrace(NameOf(module), msg);
    public static void LogTrace(string module, string msg) => Write(Severity.Trace, module, msg);

    public static void LogInfo(string msg) => LogInfo(DefaultModuleName, msg);
    public static void LogInfo(int module, string msg) => LogInfo(NameOf(module), msg);
    public static void LogInfo(string module, string msg) => Write(Severity.Info, module, msg);

    public static void LogDebug(string msg) => LogDebug(DefaultModuleName, msg);
    public static void LogDebug(int module, string msg) => LogDebug(NameOf(module), msg);
    public static void LogDebug(string module, string msg) => Write(Severity.Debug, module, msg);

    public static void LogNotice(string msg) => LogNotice(DefaultModuleName, msg);
    public static void LogNotice(int module, string msg) => LogNotice(NameOf(module), msg);
    public static void LogNotice(string module, string msg) => Write(Severity.Notice, module, msg);

    public static void LogWarning(string msg) => LogWarning(DefaultModuleName, msg);
    public static void LogWarning(int module, string msg) => LogWarning(NameOf(module), msg);
    public static void LogWarning(string module, string msg) => Write(Severity.Warning, module, msg);

    public static void LogError(string msg) => LogError(DefaultModuleName, msg);
    public static void LogError(int module, string msg) => LogError(NameOf(module), msg);
    public static void LogError(string module, string msg) => Write(Severity.Error, module, msg);

    public static void LogCritical(string msg) => LogCritical(DefaultModuleName, msg);
    public static void LogCritical(int module, string msg) => LogCritical(NameOf(module), msg);
    public static void LogCritical(string module, string msg) => Write(Severity.Critical, module, msg);

    /// <summary>Sorts into errors, warnings and debug notes.</summary>
    public static void Log(int severity, string module, string msg) =>
        Write(severity >= Severity.Error ? Severity.Error : severity < Severity.Warning ? Severity.Debug : Severity.Warning,
            module, msg);

    /// <summary>
    /// Lands in the three-way sorting above: a Notice (400) is below 500 and goes out as Debug, so
    /// it needs Enabled, while a Critical (700) goes out as Error.
    /// </summary>
    public static void Log(int severity, int module, string msg) => Log(severity, NameOf(module), msg);
    /// <summary>
    /// Only the exception's message is kept, without its type, stack or inner exceptions.
    /// </summary>
    public static void Log(string module, Exception ex) => LogError(module, ex.Message);

    /// <summary>
    /// A number outside the list throws, whereas the overload by name answers with the default
    /// threshold for an unknown one.
    /// </summary>
    public static int GetThreshold(int module) => _table.Value.Modules[module].Threshold;
    public static int GetThreshold(string module) => _table.Value.Find(module).Threshold;

    /// <summary>
    /// Besides the default module this governs unregistered names, and it is the starting value of
    /// modules registered later without a threshold of their own. Modules already registered keep
    /// theirs.
    /// </summary>
    public static void SetThreshold(int threshold) => SetThreshold(0, threshold);
    public static void SetThreshold(int moduleIndex, int threshold) => _table.Value.Modules[moduleIndex].Threshold = threshold;

    /// <summary>Registers an unknown name first.</summary>
    public static void SetThreshold(string moduleName, int threshold)
    {
        var index = RegisterModule(moduleName);
        // With a full table the answer is the default module, which this threshold isn't meant for.
        if (_table.Value.Modules[index].Name == moduleName)
            SetThreshold(index, threshold);
    }

    /// <summary>The module's number. A new module begins with the default threshold.</summary>
    public static int RegisterModule(string moduleName) => RegisterModule(moduleName, GetThreshold(0));

    public static int RegisterModule(string moduleName, int defaultThreshold)
    {
        var modules = _table.Value.Modules;
        var index = modules.FindIndex(module => module.Name == moduleName);
        // A name registered before keeps its number and threshold; defaultThreshold is then
        // ignored.
        if (index >= 0)
            return index;
        // The default module counts as well, so 99 others fit, with the numbers 1 to 99.
        if (modules.Count == MaxModules)
        {
            LogWarning("Logger", $"unable to register module {moduleName} - too many modules already!");
            return 0;
        }
        // Logged before the module is added, when Count is still the number it is about to get.
        LogDebug("Logger", $"module {moduleName} registered as {modules.Count}");
        modules.Add(new Module(moduleName, defaultThreshold));
        return modules.Count - 1;
    }

    /// <summary>
    /// Looks the number up even if the message is then filtered out, so a number outside the list
    /// throws here.
    /// </summary>
    static string NameOf(int module) => _table.Value.Modules[module].Name;

    static void Write(int severity, string module, string msg)
    {
        var table = _table.Value;
        // Enabled is a gate before the thresholds: once it is set, Info and Debug must still reach
        // their module's threshold.
        if (severity is Severity.Info or Severity.Debug && !table.Enabled)
            return;
        // Trace passes whatever the threshold. For the others the threshold is inclusive: with
        // 500, a Warning passes and a Notice doesn't. The output gets the name as the caller gave
        // it, even when the default module's threshold decided.
        if (severity == Severity.Trace || table.Find(module).Threshold <= severity)
            table.Outputs[severity / 100 - 1](module, msg);
    }

    /// <summary>
    /// The order must follow the severities: 500 / 100 - 1 = 4 has to hit LogWarning.
    /// </summary>
    static Action<string, string>[] OutputsOf(ILoggerProvider provider) =>
    [
        provider.LogTrace, provider.LogInfo, provider.LogDebug, provider.LogNotice,
        provider.LogWarning, provider.LogError, provider.LogCritical,
    ];
}
