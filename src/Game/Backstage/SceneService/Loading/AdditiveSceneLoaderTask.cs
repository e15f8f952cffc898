/*
 * Adds a scene to the running one as a task that takes its turn among the scene manager's
 * switches. Controller checks that the scene exists, claims the pending place, waits for the
 * switch before it, then for the watermark and the delay, and leaves the rest to Show. Show covers
 * the change with an optional transition and destroys the removals. The claim is given back in the
 * finally block, whichever way the guarded part ends.
 */
using SnowTown.Backstage.SceneService.Transitions;
using SnowTown.Foundation.Logging;
using SnowTown.Foundation.Tasks;
using SnowTown.Kernel.Application;

namespace SnowTown.Backstage.SceneService.Loading;

/// <summary>Shows a scene beside the present one, then takes away what it replaces.</summary>
public sealed class AdditiveSceneLoaderTask : ControllerTask, ISceneLoaderTask
{
    readonly SceneManager _sceneManager;
    readonly string _sceneName;
    readonly float _additiveLoaderWatermark, _delay;
    readonly ObjectTemplate? _sceneTransition;
    readonly IEnumerable<SceneObject> _removals;
    /// <summary>
    /// Only looked at in the watermark loop, before each wait; once that loop is left, setting it
    /// changes nothing.
    /// </summary>
    bool _cancel;

    /// <param name="additiveLoaderWatermark">So far it must be read before it may be shown.</param>
    /// <param name="delay">Seconds between that and the transition.</param>
    public AdditiveSceneLoaderTask(
        SceneManager sceneManager, string sceneName, float additiveLoaderWatermark, ObjectTemplate? sceneTransition,
        IEnumerable<SceneObject>? removals, float delay)
        : base(IApplication.Instance!.TaskFactory)
    {
        (_sceneManager, _sceneName, _sceneTransition, _removals) = (sceneManager, sceneName, sceneTransition, removals ?? []);
        (_additiveLoaderWatermark, _delay) = (additiveLoaderWatermark, delay);
        _name = $"additive load scene {sceneName}";
    }

    public string SceneName => _sceneName;

    /// <summary>Works until the scene has been read.</summary>
    public override void Cancel() => _cancel = true;

    protected override IEnumerator Controller()
    {
        if (Scenes.Find(_sceneName) == null)
        {
            InvokeDone(TaskEnding.Exception);
            yield break;
        }
        // The claim comes before the wait, so a later switch queues behind this one. When refused,
        // nothing was claimed and there is nothing to release.
        if (!_sceneManager.Claim(this, out var before))
            yield break;
        try
        {
            if (before != null)
                yield return IApplication.Instance!.CoroutineFactory.Wait(before);
            Note($"starting additive async load of scene {_sceneName}");
            // A watermark of 0.9 is passed after one round, as progress is then 1. One above 1
            // would never be reached, and only a cancel would end the loop.
            while (_progress < _additiveLoaderWatermark)
            {
                if (_cancel)
                {
                    InvokeDone(TaskEnding.Cancelled);
                    yield break;
                }
                yield return null;
                _progress = 1;   // scenes are code: there is nothing to read before they are built
            }
            yield return null;
            yield return Wait.Seconds(_delay);
            yield return Show();
        }
        finally
        {
            _sceneManager.Release(this);
        }
    }

    IEnumerator Show()
    {
        var routines = IApplication.Instance!.CoroutineFactory;
        // Stays null without a template, and also when the template's copy holds no
        // SceneTransition; the scene is then shown uncovered.
        var transition = _sceneTransition?.Create().Get<SceneTransition>();
        if (transition != null)
        {
            transition.Object.Persistent = true;
            // Started but not waited for: it runs on by itself while this routine waits only for
            // the fadeout, loads, and later waits for the fadein.
            routines.StartCoroutine(transition.ExitSequence);
            yield return routines.StartCoroutine(transition.WaitForFadeout);
        }
        Note("allowing scene additive load operation to complete");
        yield return Scenes.Load(_sceneName, additive: true);
        Note($"done additive load of scene {_sceneName}");
        // Only after the load, so the old things stay until the new scene is there.
        foreach (var removal in _removals)
            removal.Destroy();
        if (transition == null)
            yield break;
        // It has seen the new scene itself.
        Note($"additive load of scene {_sceneName} will now handle transition {transition.Object.Name}");
        yield return routines.StartCoroutine(transition.WaitForFadein);
    }

    static void Note(string text) => CoreLogger.LogInfo(LoggerModules.SceneManager, text);
}
