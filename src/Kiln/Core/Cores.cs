using System.Runtime.ExceptionServices;
using System.Threading;
using System.Threading.Tasks;

namespace Kiln;

/// <summary>
/// Shares work among all cores. Whoever asks does what the others have no time for, while <see cref="Parallel"/> would wait until
/// they are done with longer work of their own.
/// </summary>
static class Cores
{
    sealed class Work(int count, Action<int> part)
    {
        readonly ManualResetEventSlim _isDone = new();
        Exception? _fault;
        int _next = -1, _done;

        public void Take()
        {
            for (int i; (i = Interlocked.Increment(ref _next)) < count;)
            {
                try
                {
                    part(i);
                }
                catch (Exception fault)
                {
                    _fault = fault;
                }
                if (Interlocked.Increment(ref _done) == count)
                    _isDone.Set();
            }
        }

        public void Wait()
        {
            _isDone.Wait();
            if (_fault != null)
                ExceptionDispatchInfo.Throw(_fault);
        }
    }

    /// <summary>Does all parts of a work, numbered from 0, and returns when they are done.</summary>
    public static void Share(int count, Action<int> part)
    {
        if (count <= 0)
            return;
        var work = new Work(count, part);
        for (var i = Math.Min(count, Environment.ProcessorCount); i > 1; i--)
            Task.Run(work.Take);
        work.Take();
        work.Wait();
    }
}
