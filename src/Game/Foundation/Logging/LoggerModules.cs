namespace SnowTown.Foundation.Logging;

/// <summary>The framework's own modules of the log, by number.</summary>
public static class LoggerModules
{
    static readonly PerRun<int[]> _modules = new(() =>
    [
        .. new[]
        {
            nameof(SceneManager), nameof(SocialServices), nameof(AssetManager),
            nameof(GameApplication), nameof(Tasks), nameof(InputSystem),
        }.Select(name => CoreLogger.RegisterModule(name)),
    ]);

    public static int SceneManager => _modules.Value[0];
    public static int SocialServices => _modules.Value[1];
    public static int AssetManager => _modules.Value[2];
    public static int GameApplication => _modules.Value[3];
    public static int Tasks => _modules.Value[4];
    public static int InputSystem => _modules.Value[5];

    /// <summary>Gives the modules their numbers, before any other is registered.</summary>
    public static void Register() => _ = _modules.Value;
}
