/*
 * Joins camera points by cutscenes and finds a chain from any point to another. OnRegister builds
 * the lookup from the arrays, so these and the camera must be set before it runs. After that the
 * play, stop and transition signals come in here and are handed to RunCutscene and RunTransition,
 * which share the current and waiting flight and the current transition.
 */
using SnowTown.Kit;
using SnowTown.Presentation;

namespace SnowTown.SkiJump.Cutscenes;

/// <summary>Flies the camera from any point to any other, by the cutscenes that join them.</summary>
public sealed partial class CutsceneControl : GameView
{
    public Camera _targetCamera = null!;
    public TweenCutscene[] _tweenCutscenes = [];
    public FadeTransition[] _fadeTransitions = [];

    /// <summary>By the end, then by the start. The search for a chain follows the order of the cutscenes.</summary>
    readonly OrderedDictionary<CameraPoint, OrderedDictionary<CameraPoint, Cutscene>> _cameraCutsceneDic = [];
    Transition[] _transitions = [];
    Transition? _currTransition;
    /// <summary>
    /// The waiting flight becomes current only when the current slot is empty; a newer request
    /// takes the place of one still waiting.
    /// </summary>
    CutsceneInfo? _currCutsceneInfo, _waitCutsceneInfo;

    [Inject] public PlayCutsceneSignal PlayCutsceneSignal { get; set; } = null!;
    [Inject] public StopCutsceneSignal StopCutsceneSignal { get; set; } = null!;
    [Inject] public PlayTransitionSignal PlayTransitionSignal { get; set; } = null!;
    [Inject] public CutscenePlayWillEndSignal CutscenePlayWillEndSignal { get; set; } = null!;
    [Inject] public CutscenePlayEndSignal CutscenePlayEndSignal { get; set; } = null!;
    [Inject] public TransitionPlayInSignal TransitionPlayInSignal { get; set; } = null!;
    [Inject] public TransitionPlayEndSignal TransitionPlayEndSignal { get; set; } = null!;

    /// <summary>
    /// True from the start of a transition until it ends, also after the camera has changed its
    /// parent; StartWaiting then leaves the camera where it hangs.
    /// </summary>
    public bool IsInTransition => _currTransition != null;

    public static void Hang(Transform camera, Transform below) => LumoLoad.SetParent(camera.Object, below);

    protected override void OnRegister()
    {
        base.OnRegister();
        foreach (var cutscene in _tweenCutscenes)
        {
            var (from, to) = (cutscene._fromToPoint.From, cutscene._fromToPoint.To);
            if (!_cameraCutsceneDic.ContainsKey(to))
                _cameraCutsceneDic.Add(to, []);
            // The first cutscene for a pair of points is kept. A later one with the same pair is
            // still initialised, but the search does not find it.
            _cameraCutsceneDic[to].TryAdd(from, cutscene);
            cutscene.Init(this);
        }
        _transitions = [.. _fadeTransitions];
        foreach (var transition in _transitions)
            transition.Init(this);
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(PlayCutsceneSignal, OnPlayCutscene);
        Listen(StopCutsceneSignal, OnStopCutscene);
        Listen(PlayTransitionSignal, OnPlayTransition);
    }

    void OnPlayCutscene(CutsceneFromToPoint fromToPoint, bool showTransition) => RunCutscene(fromToPoint, showTransition);
    void OnPlayTransition(Transform toTrans) => RunTransition(toTrans);

    /// <summary>Nobody is told about the flight that is dropped.</summary>
    void OnStopCutscene(Transform? cameraParent)
    {
        // The cutscene itself is not stopped; when it ends, PlayOn sees that its flight is no
        // longer current and returns.
        _currCutsceneInfo = null;
        if (cameraParent != null)
            RunTransition(cameraParent);
    }

    /// <summary>Backwards from the end; null when nothing joins the points.</summary>
    List<Cutscene>? GetCutScenes(CameraPoint from, CameraPoint to, HashSet<CameraPoint>? throughPoints = null)
    {
        if (!_cameraCutsceneDic.TryGetValue(to, out var ending))
            return null;
        // A direct cutscene wins over any chain.
        if (ending.TryGetValue(from, out var direct))
            return [direct];
        // For 1 to 3 with cutscenes 1-2 and 2-3: the one ending at 3 starts at 2, the call for 1
        // to 2 returns [1-2], and 2-3 is added behind it. The first chain found is taken, even if
        // a shorter one exists.
        foreach (var (start, cutscene) in ending)
        {
            var through = throughPoints ?? [];
            // The set is handed down the recursion, so a start is tried once on each search and
            // cutscenes that form a ring cannot recurse for ever.
            if (!through.Add(start) || GetCutScenes(from, start, through) is not { } chain)
                continue;
            // Added after the inner call has returned, which puts the chain in playing order
            // although the search runs backwards.
            chain.Add(cutscene);
            return chain;
        }
        return null;
    }
}
