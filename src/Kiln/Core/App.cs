namespace Kiln;

public static class App
{
    public static string Name => throw new NotImplementedException();
    public static string Version => throw new NotImplementedException();
    public static string Platform => throw new NotImplementedException();

    /// <summary>As in de_DE; a country may be missing.</summary>
    public static string Locale => throw new NotImplementedException();

    /// <summary>The only switch for test keys and debug panels.</summary>
    public static bool IsDeveloper => throw new NotImplementedException();
    public static void Quit() => throw new NotImplementedException();
    public static void Open(string webAddress) => throw new NotImplementedException();

    /// <summary>From any thread into the main thread's next frame.</summary>
    public static void Post(Action action) => throw new NotImplementedException();

    /// <summary>Minimised or back, not loss of focus.</summary>
    public static event Action<bool>? Paused { add { } remove { } }
    public static event Action<bool>? Focused { add { } remove { } }
    public static event Action? Quitting { add { } remove { } }
}
