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
    readonly List<Task> _looks = [];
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
        Task.WaitAll(_looks);
    }

    void Run()
    {
        while (!_ends)   // without a pause: some files lie there for a thousandth of a second
            foreach (var file in Directory.GetFiles(_folder, "*", SearchOption.AllDirectories)
                .Where(file => !_seen.Contains(file)))
                Scan(file);
    }

    void Scan(string file)
    {
        try
        {
            var held = new FileStream(file, FileMode.Open, FileAccess.Read, Leaves);
            _seen.Add(file);
            _looks.Add(Task.Delay(Look).ContinueWith(_ => held.Dispose()));
        }
        catch (Exception refusal) when (refusal is IOException or UnauthorizedAccessException)
        {
            // It is gone again, or still being written: the next round tries anew.
        }
    }
}
