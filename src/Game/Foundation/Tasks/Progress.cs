namespace SnowTown.Foundation.Tasks;

/// <summary>How far an engine's operation has come, for those who wait for tasks.</summary>
public static class Progress
{
    public static IProgress FromAsyncOperation(SceneLoad operation) => new Reading(() => operation.Progress);

    public static IProgress FromAsyncOperation<T>(LoadOperation<T> operation) where T : class =>
        new Reading(() => operation.Progress);

    sealed class Reading(Func<float> read) : IProgress
    {
        public float Progress => read();
    }
}
