using System.IO;
using System.Threading.Tasks;

namespace SnowTown.DataCrash;

/// <summary>A virus scanner: it opens each new file below a folder for a tenth of a second.</summary>
sealed class Scanner : IDisposable
{
    const int Look = 100;   // milliseconds

    /// <summary>Scanners let others read and write. On Linux only a file kept to itself refuses anything.</summary>
    static readonly FileShare Leaves = OperatingSystem.IsWindows() ? FileShare.ReadWrite : FileShare.None;

    readonly string _folder;
    readonly HashSet<string> _seen = [];
    readonly Task _work;
    volatile bool _ends;

    public Scanner(string folder)
    {
        _folder = folder;
        _seen.UnionWith(Directory.GetFiles(folder, "*", SearchOption.AllDirectories));
        _work = Task.Run(Run);
    }

    public void Dispose()
    {
        _ends = true;
        _work.Wait();
    }

    async Task Run()
    {
        while (!_ends)
        {
            foreach (var file in Directory.GetFiles(_folder, "*", SearchOption.AllDirectories).Where(file => !_seen.Contains(file)))
                await Scan(file);
            await Task.Delay(1);
        }
    }

    async Task Scan(string file)
    {
        try
        {
            await using var held = new FileStream(file, FileMode.Open, FileAccess.Read, Leaves);
            _seen.Add(file);
            await Task.Delay(Look);
        }
        catch (Exception refusal) when (refusal is IOException or UnauthorizedAccessException)
        {
            // It is gone again, or still being written: the next round tries anew.
        }
    }
}
