using System.Collections.Concurrent;
using System.ComponentModel;
using System.Diagnostics;
using System.Net.NetworkInformation;
using System.Reflection;
using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Kiln;

/// <summary>The running program: what it is called, where it runs, and when it is paused or ends.</summary>
public static partial class App
{
    sealed class State
    {
        public readonly ConcurrentQueue<Action> Posted = new();
        public Action<bool>? Paused, Focused;
        public Action? Quitting;
        public bool WantsQuit;
        public int ExitStatus;
    }

    static readonly PerRun<State> _state = new(() => new State());

    public static string Name => Engine.Settings.Name;
    public static string Version => Assembly.GetEntryAssembly()?.GetName().Version?.ToString(3) ?? "1.0.0";
    public static string Platform => OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "macOS" : "Linux";

    /// <summary>As in de_DE; a country may be missing.</summary>
    public static string Locale => Engine.Settings.Locale;

    /// <summary>The only switch for test keys and debug panels.</summary>
    public static bool IsDeveloper => Engine.Settings.IsDeveloper;

    /// <summary>At the end of this frame.</summary>
    public static void Quit(int exitStatus = 0)
    {
        _state.Value.WantsQuit = true;
        _state.Value.ExitStatus = exitStatus;
    }

    /// <summary>What the program tells whoever started it: 0 for all well.</summary>
    public static int ExitStatus => _state.Value.ExitStatus;

    /// <summary>In the player's browser or mail program.</summary>
    public static void Open(string webAddress)
    {
        if (!Uri.TryCreate(webAddress, UriKind.Absolute, out var address)
            || (address.Scheme != Uri.UriSchemeHttps && address.Scheme != Uri.UriSchemeMailto))
            Log.Warning($"Not a web address that can be opened: {webAddress}");
        else if (Engine.Settings.IsScripted)
            Log.Info($"Opens {address}");
        else
        {
            try
            {
                Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true })?.Dispose();
            }
            catch (Win32Exception error)
            {
                Log.Warning($"No program here opens {address}: {error.Message}");
            }
        }
    }

    /// <summary>Whether it leads to the internet, only a request could tell. Scripted runs always have one.</summary>
    public static bool HasNetwork => Engine.Settings.IsScripted || NetworkInterface.GetIsNetworkAvailable();

    /// <summary>From any thread into the main thread's next frame.</summary>
    public static void Post(Action action) => _state.Value.Posted.Enqueue(action);

    /// <summary>For work that outlives its run: what it posts later never reaches the next one.</summary>
    internal static Action<Action> Poster() => _state.Value.Posted.Enqueue;

    /// <summary>Minimised or back, not loss of focus.</summary>
    public static event Action<bool>? Paused { add => _state.Value.Paused += value; remove => _state.Value.Paused -= value; }
    public static event Action<bool>? Focused { add => _state.Value.Focused += value; remove => _state.Value.Focused -= value; }
    public static event Action? Quitting { add => _state.Value.Quitting += value; remove => _state.Value.Quitting -= value; }

    internal static bool WantsQuit => _state.Value.WantsQuit;

    /// <summary>What comes in while it runs waits for the next frame.</summary>
    internal static void RunPosted()
    {
        var posted = _state.Value.Posted;
        for (var left = posted.Count; left > 0 && posted.TryDequeue(out var action); left--)
            Guard(action, "Posted action");
    }

    internal static void TellPaused(bool paused) => Tell(_state.Value.Paused, paused);
    internal static void TellFocused(bool focused) => Tell(_state.Value.Focused, focused);

    internal static void TellQuitting()
    {
        foreach (var listener in Delegate.EnumerateInvocationList(_state.Value.Quitting))
            Guard(listener, "Listener to the end");
    }

    static void Tell(Action<bool>? listeners, bool value)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            Guard(() => listener(value), "Listener to the window");
    }

    /// <summary>For places where one fault must not stop the rest: it is logged, and the caller goes on.</summary>
    public static void Guard(Action action, string where)
    {
        try
        {
            action();
        }
        catch (Exception error)
        {
            Log.Fault(where, error);
        }
    }

    /// <summary>The language of the player's system, as in de_DE. Only Linux tells it by variables.</summary>
    internal static string SystemLocale()
    {
        var name = !OperatingSystem.IsLinux() ? ""
            : Environment.GetEnvironmentVariable("LC_ALL") is { Length: > 0 } all ? all
            : Environment.GetEnvironmentVariable("LANG") ?? "";
        if (name.Length < 2 || name is "POSIX")
            name = PreferredLocale();
        name = name.Split('.', '@')[0].Replace('-', '_');
        return name.Length < 2 ? "en_US" : name;
    }

    /// <summary>The first language in the system's settings; empty where it names none.</summary>
    static string PreferredLocale()
    {
        try
        {
            return FirstLocale();
        }
        catch (DllNotFoundException)   // the player is told so, in this language
        {
            var name = new char[85];
            return OperatingSystem.IsWindows() && GetLocaleName(name, name.Length) is > 1 and var length
                ? new string(name, 0, length - 1)
                : "";
        }
    }

    static unsafe string FirstLocale()
    {
        int count;
        var locales = SDL_GetPreferredLocales(&count);
        if (locales == null)
            return "";
        var name = count == 0 ? "" : $"{Marshal.PtrToStringUTF8((nint)locales[0]->language)}_{Marshal.PtrToStringUTF8((nint)locales[0]->country)}";
        SDL_free(locales);
        return name.TrimEnd('_');
    }

    [LibraryImport("kernel32", EntryPoint = "GetUserDefaultLocaleName", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int GetLocaleName([Out] char[] name, int room);
}
