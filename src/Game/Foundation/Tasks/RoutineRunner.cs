namespace SnowTown.Foundation.Tasks;

/// <summary>Where services run their timers, requests and polls.</summary>
public interface IRoutineRunner
{
    Routine StartCoroutine(IEnumerator method);
    void StopCoroutine(Routine routine);
}

/// <summary>Its routines live as long as the context's own object: for the whole run.</summary>
public sealed class RoutineRunner : IRoutineRunner
{
    public const string ContextView = "ContextView";

    RoutineRunnerBehaviour mb = null!;

    [Inject(ContextView)] public SceneObject contextView { get; set; } = null!;

    public Routine StartCoroutine(IEnumerator method) => mb.Run(method);
    public void StopCoroutine(Routine routine) => routine.Stop();

    [AfterInjection] void AddBehaviour() => mb = contextView.Add<RoutineRunnerBehaviour>();
}

public sealed class RoutineRunnerBehaviour : SceneComponent;
