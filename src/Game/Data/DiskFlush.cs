using System.IO;
using System.Threading.Tasks;

namespace SnowTown.Data;

/// <summary>
/// A completed save survives the end of the program at once, but a pulled plug only once the disk has it. Waiting for the disk
/// would hold up the picture, so another thread sees to it a moment later.
/// </summary>
sealed class DiskFlush(string log)
{
    static readonly TimeSpan Moment = TimeSpan.FromSeconds(0.5);

    volatile bool _isPlanned;

    public void Plan()
    {
        if (_isPlanned)
            return;
        _isPlanned = true;
        _ = Run();
    }

    async Task Run()
    {
        await Task.Delay(Moment).ConfigureAwait(false);
        _isPlanned = false;
        try
        {
            using var file = File.OpenHandle(log, access: FileAccess.ReadWrite, share: FileShare.ReadWrite | FileShare.Delete);
            RandomAccess.FlushToDisk(file);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // Written back meanwhile, and so on the disk; or the save itself has failed and said so.
        }
    }
}
