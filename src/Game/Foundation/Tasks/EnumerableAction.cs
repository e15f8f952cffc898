/*
 * Provides restartable recipes for routines, plus helpers that wait, wrap plain actions and
 * combine several routines. Each run calls the recipe's factory and passes the routine to Follow,
 * which steps through nested routines itself and raises ResultSet at a regular end. The combining
 * helpers work on factories instead of running routines, so a combination can be run again as
 * well.
 */
namespace SnowTown.Foundation.Tasks;

/// <summary>A recipe for a stepwise routine: every run makes a fresh one.</summary>
public interface IEnumerableAction<TResult>
{
    event Action<TResult>? ResultSet;
    IEnumerator Run(Action<TResult> handler);
    IEnumerator Run();
    float EstimateProgress(int iteration);
    string Name { get; }
}

public interface IEnumerableAction : IEnumerableAction<object?>;

/// <summary>Makes routines and joins them side by side or one after another.</summary>
public static class EnumerableAction
{
    public class Action<T>(Func<IEnumerator> actionFactory, Func<T> resultGetter, int estimatedIterations, string name)
        : IEnumerableAction<T>
    {
        public event System.Action<T>? ResultSet;
        public string Name => name;

        public IEnumerator Run(System.Action<T> handler)
        {
            // The handler stays subscribed, so later runs of the same action call it too.
            ResultSet += handler;
            return Run();
        }

        /// <summary>
        /// The factory is called right here, while Follow and the routine's own steps wait for the
        /// first MoveNext.
        /// </summary>
        public IEnumerator Run() => Follow(actionFactory());
        /// <summary>
        /// Step 3 of an estimated 4 gives 0.75. Nothing caps it, so more steps than estimated give
        /// over 1, and the int.MaxValue used where no estimate is given keeps it close to 0.
        /// </summary>
        public float EstimateProgress(int iteration) => (float)iteration / estimatedIterations;

        // Step by step through all that it runs within itself, too: an error or a time limit there ends the task as well.
        IEnumerator Follow(IEnumerator routine)
        {
            // The innermost open routine is on top. One that yields an inner routine is set aside
            // until that has ended; going in and coming back yield nothing, so nesting by itself
            // costs no frame.
            var open = new Stack<IEnumerator>([routine]);
            try
            {
                while (open.TryPeek(out var steps))
                {
                    if (!steps.MoveNext())
                        open.Pop();
                    else if (steps.Current is IEnumerator inner)
                        open.Push(inner);
                    else
                        yield return steps.Current;
                }
            }
            finally
            {
                // After a regular end the stack is empty. After an error or an early stop it still
                // holds the open routines, which are stopped from the innermost outwards.
                while (open.TryPop(out var steps))
                    Steps.Stop(steps);
            }
            // Stands after the finally, so a run that failed or was stopped early asks for no
            // result and tells nobody.
            ResultSet?.Invoke(resultGetter());
        }
    }

    public sealed class Action(Func<IEnumerator> actionFactory, int estimatedIterations, string name)
        : Action<object?>(actionFactory, () => null, estimatedIterations, name), IEnumerableAction;

    /// <summary>
    /// A new action each time, so handlers added to one don't hear of another's runs.
    /// </summary>
    public static IEnumerableAction Null => new Action(NullAction, 1, nameof(NullAction));

    public static IEnumerator NullAction()
    {
        yield break;
    }

    public static IEnumerator WrapAction(System.Action action)
    {
        // Runs at the first MoveNext, not when WrapAction is called.
        action();
        yield break;
    }

    /// <summary>Ends when the predicate holds, or quietly after some game seconds; negative means never.</summary>
    public static IEnumerator WaitForPredicate(Func<bool> predicate, float timeout)
    {
        // The time counts from the first step. A predicate that holds by then ends the routine
        // without a frame's wait.
        var start = Clock.Now;
        while (!predicate())
        {
            yield return null;
            // Checked before the predicate is asked again, so once the time is exceeded the
            // predicate has no further say.
            if (timeout >= 0 && Clock.Now - start > timeout)
                yield break;
        }
    }

    /// <summary>One action a frame.</summary>
    public static IEnumerator FromActions(IEnumerable<System.Action> actions)
    {
        foreach (var action in actions)
        {
            action();
            // Also yields after the last action: three actions take three frames, and a fourth
            // step ends the routine.
            yield return null;
        }
    }

    public static IEnumerableAction Create(System.Action action) => Create(() => WrapAction(action));
    public static IEnumerableAction Create(Func<IEnumerator> actionFactory) => Create(actionFactory, int.MaxValue, "");
    public static IEnumerableAction Create(Func<bool> predicate) => Create(() => WaitForPredicate(predicate, -1));

    public static IEnumerableAction Create(Func<IEnumerator> actionFactory, int estimatedIterations, string name) =>
        new Action(actionFactory, estimatedIterations, name);

    public static IEnumerableAction<T> Create<T>(Func<IEnumerator> actionFactory, Func<T> resultGetter) =>
        Create(actionFactory, resultGetter, int.MaxValue, "");

    public static IEnumerableAction<T> Create<T>(Func<IEnumerator> actionFactory, Func<T> resultGetter,
        int estimatedIterations) =>
        Create(actionFactory, resultGetter, estimatedIterations, "<unkonwn>");

    public static IEnumerableAction<T> Create<T>(
        Func<IEnumerator> actionFactory, Func<T> resultGetter, int estimatedIterations, string name) =>
        new Action<T>(actionFactory, resultGetter, estimatedIterations, name);

    public static Func<IEnumerator> Serialize(IEnumerable<Func<IEnumerator>> actions) => () => InSequence(actions);
    /// <summary>
    /// Goes through each action's own Run, so its ResultSet is still raised when its part ends.
    /// </summary>
    public static IEnumerableAction Serialize(IEnumerable<IEnumerableAction> actions) =>
        Create(() => InSequence(actions.Select(action => (Func<IEnumerator>)action.Run)));

    public static Func<IEnumerator> Concat(Func<IEnumerator> action1, Func<IEnumerator> action2) => Serialize([action1, action2]);
    public static IEnumerableAction Concat(IEnumerableAction action1, IEnumerableAction action2) => Serialize([action1, action2]);

    /// <summary>Each routine is advanced once a frame, whatever it would wait for.</summary>
    public static Func<IEnumerator> Parallelize(IEnumerable<Func<IEnumerator>> actions) => () => SideBySide(actions);
    public static Func<IEnumerator> ParallelizeExpanded(IEnumerable<Func<IEnumerator>> actions) => Parallelize(actions);

    // The step that ends one routine also begins the next.
    static IEnumerator InSequence(IEnumerable<Func<IEnumerator>> actions)
    {
        foreach (var action in actions)
        {
            // A routine is made only once the one before has ended, so its factory can use what
            // that one left behind.
            var routine = action();
            while (routine.MoveNext())
                yield return routine.Current;
        }
    }

    static IEnumerator SideBySide(IEnumerable<Func<IEnumerator>> actions)
    {
        // Here all routines are made up front, before any takes a step.
        var running = actions.Select(action => action()).ToList();
        do
        {
            // Advances and removes in one pass: each running routine gets one MoveNext, and those
            // that have ended drop out.
            running.RemoveAll(routine => !routine.MoveNext());
            // Yields even after the last routine has dropped out, so an empty list still takes one
            // frame, and a routine with three yields takes four.
            yield return null;
        }
        while (running.Count > 0);
    }
}
