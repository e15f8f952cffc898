/*
 * Runs a scene switch as two routines that share CurrentStage, Progress and Elapsed. OnActivate
 * starts TransitionOut, which ends in Limbo; the Scenes.Loaded event starts TransitionIn, which
 * ends in Done and destroys the object. Subclasses draw from the shared values and hook into the
 * empty OnStart and OnEnd methods, each called just after the event of the same name. Other code
 * can wait for either half through WaitForFadeout and WaitForFadein.
 */
using SnowTown.Foundation.Logging;
using SnowTown.Foundation.Tasks;

namespace SnowTown.Backstage.SceneService.Transitions;

/// <summary>
/// Covers a switch: out while the old scene leaves, in when the new one is there. It begins as an exit of the old scene and
/// outlives it.
/// </summary>
public class SceneTransition : SceneExit
{
    public enum Stage
    {
        Inactive = 0,
        Out = 1,

        /// <summary>Between the scenes.</summary>
        Limbo = 2,
        In = 3,
        Done = 4,
    }

    const int AboveAll = 2000;

    /// <summary>
    /// Set once and never cleared, so a wait that begins late ends as well.
    /// </summary>
    bool _outDone, _inDone;
    Routine? _running;

    // Game seconds.
    public float transitionOutMinimalDuration;
    public float transitionInMinimalDuration = 3;
    public string transitionName = "";

    public event Action<SceneTransition>? StartTransitionIn, EndTransitionIn, StartTransitionOut, EndTransitionOut;

    public Stage CurrentStage { get; private set; }

    /// <summary>How much is covered: rises on the way out and falls on the way in.</summary>
    public float Progress { get; private set; }

    /// <summary>Game seconds since the stage began.</summary>
    protected float Elapsed { get; private set; }

    public Func<IEnumerator> WaitForFadeout => () => EnumerableAction.WaitForPredicate(() => _outDone, -1);
    public Func<IEnumerator> WaitForFadein => () => EnumerableAction.WaitForPredicate(() => _inDone, -1);

    public override void OnActivate()
    {
        Debugger.Assert(CurrentStage == Stage.Inactive, "Activated twice!");
        CoreLogger.LogDebug(LoggerModules.SceneManager, $"{Object.Name} activated!");
        // Must survive the unloading of the old scene, as the way in is still to run.
        Object.Persistent = true;
        CurrentStage = Stage.Out;
        _running = Run(TransitionOut());
    }

    protected override void OnWake()
    {
        if (transitionName == "")
            transitionName = GetType().Name;
        // A subclass that overrides OnWake or OnDestroyed has to call the base, or the way in
        // never starts, or the static event keeps calling a destroyed object.
        Scenes.Loaded += OnSceneLoaded;
    }

    protected override void OnDestroyed() => Scenes.Loaded -= OnSceneLoaded;

    protected virtual void OnStartTransitionIn()
    {
    }

    protected virtual void OnEndTransitionIn()
    {
    }

    protected virtual void OnStartTransitionOut()
    {
    }

    protected virtual void OnEndTransitionOut()
    {
    }

    /// <summary>Lies over everything and lets touches through.</summary>
    protected T AddCover<T>() where T : Widget, new()
    {
        var sheet = Object.Child("Cover");
        sheet.Add<Canvas>(canvas => (canvas.Order, canvas.TakesTouches) = (AboveAll, false));
        var cover = sheet.Child("Picture");
        cover.Area.Stretch();
        // Clear at first, so nothing shows until a subclass sets a colour.
        return cover.Add<T>(widget => (widget.TakesTouches, widget.Color) = (false, Color.Clear));
    }

    IEnumerator TransitionOut()
    {
        Note("starting transition out...");
        StartTransitionOut?.Invoke(this);
        OnStartTransitionOut();
        // Elapsed is renewed in the condition itself. With a duration of 2, Progress is 0.25 after
        // half a second; with 0 the body never runs, so nothing is divided by zero.
        for (var start = Clock.Now; (Elapsed = Clock.Now - start) < transitionOutMinimalDuration;)
        {
            Progress = Elapsed / transitionOutMinimalDuration;
            yield return null;
        }
        Note("breaking from transition out - timeout...");
        CurrentStage = Stage.Limbo;
        Note("ending transition out...");
        EndTransitionOut?.Invoke(this);
        OnEndTransitionOut();
        Note("transition out ended");
        Transform.SetParent(null, Keep.World);
        _outDone = true;
        yield return null;
        _done = true;
    }

    /// <summary>A scene that comes early breaks off the way out; one more begins the way in anew.</summary>
    void OnSceneLoaded(string sceneName, int index)
    {
        Note("Received Level Loaded event - stopping fade out if still running");
        // Before activation there is nothing to uncover, and after Done the object is about to go.
        if (CurrentStage is Stage.Inactive or Stage.Done)
            return;
        CurrentStage = Stage.In;
        // Stopped first, or the old routine would go on writing Progress and could set the stage
        // back to Limbo. A way out broken off here never raises EndTransitionOut, so its two flags
        // are set below instead.
        _running?.Stop();
        _outDone = _done = true;
        _running = Run(TransitionIn());
    }

    IEnumerator TransitionIn()
    {
        Note("staring transition in...");
        StartTransitionIn?.Invoke(this);
        OnStartTransitionIn();
        Note("transition in started");
        for (var start = Clock.Now; (Elapsed = Clock.Now - start) < transitionInMinimalDuration;)
        {
            // Falls from 1: with a duration of 3 it is 0.75 after 0.75 seconds.
            Progress = 1 - Elapsed / transitionInMinimalDuration;
            yield return null;
        }
        // Set before the handlers run, so a scene that loads from now on cannot begin the way in
        // anew.
        CurrentStage = Stage.Done;
        Note("ending transition in...");
        EndTransitionIn?.Invoke(this);
        OnEndTransitionIn();
        Note("transition in ended");
        _inDone = true;
        // One more frame, in which those who wait can see _inDone before the object is gone.
        yield return null;
        Object.Destroy();
    }

    static void Note(string text) => CoreLogger.LogInfo(LoggerModules.SceneManager, text);
}
