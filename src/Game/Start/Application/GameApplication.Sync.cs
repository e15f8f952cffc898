/*
 * Takes the steps of Init in the same order but in a single call: Find gets its service straight
 * from the resolver, and the module stages run in between without a callback. CreateInstanceSync
 * is the way in and goes ahead only where AllowSynchronousCreation permits it.
 */
using SnowTown.Foundation.Logging;
using SnowTown.Kernel.Application;

namespace SnowTown.Start.Application;

// The start without waiting for frames, for tools that need the services and no scene.
public sealed partial class GameApplication
{
    public bool AllowSynchronousCreation = true;
    public string synchronousCreationFallbackScene = "";

    /// <summary>When it returns, services and modules have started. <see cref="InitDone"/> isn't raised.</summary>
    public static void CreateInstanceSync()
    {
        var application = CreateOrGet(out _);
        if (application.AllowSynchronousCreation)
        {
            application.InitAtOnce();
        }
        else if (application.synchronousCreationFallbackScene is { Length: > 0 } scene)
        {
            CoreLogger.LogNotice(
                LoggerModules.GameApplication, $"synchronous creation not allowed in this game - reverting to scene {scene}");
            application.Object.Destroy();
        }
        else
        {
            CoreLogger.LogCritical(LoggerModules.GameApplication, "synchrnous creation not allowed in this Game!!!");
        }
    }

    /// <summary>
    /// A step added to QueueSteps or moved there needs the same change here, since the two lists
    /// are kept by hand.
    /// </summary>
    void InitAtOnce()
    {
        IApplication.Instance = this;
        AddServiceProviders();
        Find(ref _configurationService);
        Find(ref _modalityManager);
        Find(ref _backButtonService);
        Find(ref _generalDialogService);
        LoadLoggerConfig();
        _gameModules.Init(int.MinValue, -1);
        Find(ref _assetManager);
        Find(ref _sceneManager);
        _gameModules.Init(0, 0);
        _gameModules.Init(1, int.MaxValue);
        LoadLoggerConfig();
        IApplication.NoteStart();
        // HasFailed also ends the program, so modules are started only if every stage went well.
        if (!HasFailed())
            _gameModules.Start();
    }

    void Find<T>(ref T service) where T : class => service = _serviceResolver.Get<T>() ?? service;
}
