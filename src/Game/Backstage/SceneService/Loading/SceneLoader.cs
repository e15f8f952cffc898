/*
 * Brings in a real scene from a small one while reporting progress. SceneLoader finds the load
 * actions below its object, runs them one after another, waits the minimum time, and then starts
 * an additive loader from the scene manager. It polls that loader each frame until the ending
 * callback, Finish, sets the flag. ObjectHider supplies the hiding that goes with it: things are
 * put out of sight at the start and shown again at the end or when the component is destroyed.
 */
using SnowTown.Foundation.Logging;
using SnowTown.Foundation.Tasks;
using SnowTown.Kernel.Application;

namespace SnowTown.Backstage.SceneService.Loading;

/// <summary>Work to be done before the real scene is loaded.</summary>
public interface ISceneLoadAction
{
    Func<IEnumerator> Action { get; }
    float Progress { get; }
    string Name { get; }
}

/// <summary>Hides things by name and by tag.</summary>
public class ObjectHider : SceneComponent
{
    /// <summary>
    /// What the last Deactivate hid; Reactivate touches nothing else.
    /// </summary>
    List<SceneObject> _deactivations = [];

    public string[] deactivateByName = [], deactivateByTag = [];
    public bool deactivate = true;

    /// <summary>Shows them again when it goes.</summary>
    public bool reactivate;

    /// <summary>
    /// Searches anew each time it is enumerated. Names that match nothing drop out, and a thing
    /// found by both name and tag comes twice, which only sets the same state again.
    /// </summary>
    public IEnumerable<SceneObject> GetDeactivations() =>
        deactivateByName.Select(SceneObject.Find).OfType<SceneObject>().Concat(deactivateByTag.SelectMany(SceneObject.FindTag));

    public void Deactivate()
    {
        if (!deactivate)
            return;
        // Copied into a list, because the lazy query would search again on each pass and
        // Reactivate needs the very things that were hidden.
        _deactivations = [.. GetDeactivations()];
        foreach (var thing in _deactivations)
        {
            CoreLogger.LogInfo(LoggerModules.SceneManager, $"SceneLoader deactivating {thing.Name}");
            thing.ActiveSelf = false;
        }
    }

    public void Reactivate()
    {
        if (!reactivate)
            return;
        // Some may have been destroyed since they were hidden. A second call, from Finish and then
        // from OnDestroyed, only shows the same things again.
        foreach (var thing in _deactivations.Where(thing => thing.Exists()))
        {
            CoreLogger.LogInfo(LoggerModules.SceneManager, $"SceneLoader reactivating {thing.Name}");
            thing.ActiveSelf = true;
        }
    }

    protected override void OnStart() => Deactivate();
    protected override void OnDestroyed() => Reactivate();
}

/// <summary>
/// Stands in a small scene that is there at once, and adds the real one to it when all its load actions are done.
/// </summary>
public sealed class SceneLoader : ObjectHider
{
    public string realScene = "";

    /// <summary>What goes once the real scene is there.</summary>
    public SceneObject[] removals = [];
    public bool cleanup = true;
    public ObjectTemplate? sceneTransition;

    /// <summary>Least seconds between the last load action and the real scene.</summary>
    public float minimumTime;
    public float loadTimeout = 10;

    /// <summary>From 0 to 1.</summary>
    public float Progress { get; private set; }

    public IEnumerator Load()
    {
        // Set whatever the field said, as both Finish and OnDestroyed rely on it to bring the
        // hidden things back.
        reactivate = true;
        Deactivate();
        var application = IApplication.Instance!;
        var actions = Object.GetAll<ISceneLoadAction>(Search.Below);
        // One share for each action and one for the scene itself. With 3 actions the total is 4:
        // after the second action progress is 2 / 4 = 0.5, and with the loader at 0.4 it is (0.4 +
        // 3) / 4 = 0.85.
        var total = actions.Count + 1f;
        var work = Lap.Begin();
        CoreLogger.LogDebug(LoggerModules.SceneManager, $"SceneLoader beginning {actions.Count} actions...");
        foreach (var (before, action) in actions.Index())
        {
            var lap = Lap.Begin();
            yield return application.CoroutineFactory.StartCoroutine(action.Action);
            Progress = (before + 1) / total;
            CoreLogger.LogInfo(LoggerModules.SceneManager,
                $"performed load action {action.Name} in {lap.RealSeconds} seconds and {lap.Frames} frames");
            CoreLogger.LogInfo(LoggerModules.SceneManager, $"progress is {Progress} ({before + 1}/{total})");
        }
        CoreLogger.LogDebug(
            LoggerModules.SceneManager,
            $"beginning to proxy-load scene {realScene}, actions took {work.RealSeconds} seconds real time, {work.GameSeconds} seconds game time, {work.Frames} frames");
        // Begun before the minimum wait, so the loading time in Finish's log includes it.
        var load = Lap.Begin();
        yield return Wait.RealSeconds(minimumTime);

        var loader = application.GetService<ISceneManager>()
            .GetAdditiveLoader(realScene, sceneTransition, cleanup ? removals : null);
        var isFinished = false;
        CoreLogger.LogDebug(LoggerModules.SceneManager, $"starting additive loader {loader.Name}");
        // Finish returns true for a failure too, so the loop below ends with the task and not only
        // with success.
        loader.Start(ending => isFinished = Finish(ending, load), loadTimeout);
        while (!isFinished)
        {
            Progress = (loader.Progress + actions.Count) / total;
            yield return null;
        }
        Progress = 1;
    }

    /// <summary>
    /// Replaces the hider's own start; Load calls Deactivate itself once reactivate is set.
    /// </summary>
    protected override void OnStart() => Run(Load());

    bool Finish(TaskEnding ending, Lap load)
    {
        if (ending.IsOk())
            CoreLogger.LogDebug(
                LoggerModules.SceneManager,
                $"done proxy-loading of scene {realScene}: took {load.RealSeconds} seconds real-time, {load.GameSeconds} game time, {load.Frames} frames");
        else
            CoreLogger.LogError(LoggerModules.SceneManager, $"failed to load scene {realScene}!");
        Reactivate();
        return true;
    }
}
