/*
 * Tries starts and a change of player again and again, with another file operation failing each
 * time. Try builds a native library and starts this program once more with the library loaded
 * before the system's own. In that second process Run fetches the library's two functions and
 * hands every trial to EachOperation. A trial that fails there ends the process with an error,
 * which Execute turns into an exception here.
 */
using System.ComponentModel;
using System.Diagnostics;
using System.IO;
using System.Runtime.InteropServices;
using System.Text;
using static SnowTown.DataCrash.Trials;

namespace SnowTown.DataCrash;

/// <summary>
/// One after the other, the disk refuses each single file operation, or all from that one on until she has played. She finds her
/// own game all the same, and what she played meanwhile is saved when the disk works again.
/// </summary>
static unsafe class Refusals
{
    /// <summary>
    /// The environment variable that carries the library's path from Try to Run.
    /// </summary>
    const string Library = "SNOWTOWN_REFUSE";
    /// <summary>
    /// Error numbers of Linux, EACCES and ENOSPC.
    /// </summary>
    const int AccessDenied = 13, NoSpace = 28;

    /// <summary>
    /// Set by Run alone, so Refuse and EachOperation work only in the second process. The
    /// signatures must match those of the C functions.
    /// </summary>
    static delegate* unmanaged<byte*, nint, nint, int, void> _refuse;
    static delegate* unmanaged<nint> _countCalls;

    /// <summary>
    /// Each runs on a played game before the refusals begin, so its own file operations go through.
    /// </summary>
    static readonly Dictionary<string, Action<Place>> Starts = new()
    {
        ["a usual start"] = _ => { },
        ["a start after a power cut"] = place => place.CutPower(game => game.Settings.SetLanguage("sv")),
        ["a start with an update"] = place => place.ShipNewer(),
        ["a start without the file"] = place => File.Delete(place.Database),
    };

    /// <summary>In a process of its own, whose file operations go through a library that refuses them.</summary>
    public static void Try()
    {
        if (!OperatingSystem.IsLinux())
            throw new NotPossibleHere("only Linux lets a library stand before the system's own");
        using var place = new Place();
        var library = Path.Combine(Path.GetDirectoryName(place.Shipped)!, "refuse.so");
        Execute("cc", new()
        {
            ArgumentList =
            { "-shared", "-fPIC", "-O2", Path.Combine(AppContext.BaseDirectory, "refuse.c"), "-o", library, "-ldl" }
        });
        // The place, and the library beside its files, must last until this process has ended;
        // Execute waits for that.
        Execute("dotnet", new()
        {
            ArgumentList = { typeof(Refusals).Assembly.Location, "refusals" },
            Environment = { ["LD_PRELOAD"] = library, [Library] = library },
        });
    }

    /// <summary>
    /// A program that can't be started, such as a missing compiler, makes the trial skipped; one
    /// that ends with an error makes it fail.
    /// </summary>
    static void Execute(string program, ProcessStartInfo start)
    {
        start.FileName = program;
        try
        {
            using var process = Process.Start(start)!;
            process.WaitForExit();
            if (process.ExitCode != 0)
                throw new InvalidDataException($"{program} ends with {process.ExitCode}");
        }
        catch (Win32Exception e)
        {
            throw new NotPossibleHere(e.Message);
        }
    }

    public static int Run()
    {
        // Loading the same path again gives the library that is already loaded, so the calls below
        // reach the one that stands before the file operations.
        var library = NativeLibrary.Load(Environment.GetEnvironmentVariable(Library)!);
        _refuse = (delegate* unmanaged<byte*, nint, nint, int, void>)NativeLibrary.GetExport(library, "refuse");
        _countCalls = (delegate* unmanaged<nint>)NativeLibrary.GetExport(library, "count_calls");
        foreach (var (name, prepare) in Starts)
            EachOperation(name, (refuse, relent) => Start(prepare, refuse, relent));
        EachOperation("a change of player", ChangePlayer);
        return 0;
    }

    /// <param name="what">Names it.</param>
    /// <param name="trial">Gets what begins the trouble in a folder, and what ends it.</param>
    static void EachOperation(string what, Action<Action<string>, Action> trial)
    {
        // First only one operation is denied, then one and all after it find no space.
        foreach (var (once, error) in ((bool, int)[])[(true, AccessDenied), (false, NoSpace)])
        {
            nint first = 0, calls = 0;
            // Goes on until a run makes fewer operations than the number to refuse. With three
            // operations, runs 1 to 3 refuse one each, run 4 refuses none and ends the loop, and 3
            // is printed. The count is taken anew in each run, as a refusal can change what the
            // game does next.
            while (first <= calls)
            {
                first++;
                try
                {
                    trial(folder => Refuse(folder, first, once ? first : nint.MaxValue, error), () =>
                    {
                        // Read before the refusals end, so that later operations don't count. A
                        // trial must therefore call this once it has played.
                        calls = _countCalls();
                        Refuse("", 0, 0, 0);
                    });
                }
                catch (Exception e)
                {
                    throw new InvalidDataException(
                        $"{what}, operation {first} {(once ? "refused" : "and all later ones refused")}", e);
                }
            }
            Console.WriteLine($"{what}: {(once ? "each" : "all from each on")} of {first - 1} operations refused");
        }
    }

    static void Refuse(string folder, nint first, nint last, int error)
    {
        // C needs the zero at the end. The pointer holds only during the call.
        fixed (byte* path = Encoding.UTF8.GetBytes(folder + '\0'))
            _refuse(path, first, last, error);
    }

    static void Start(Action<Place> prepare, Action<string> refuse, Action relent)
    {
        using var place = Played();
        prepare(place);
        refuse(place.Folder);
        using (var game = place.Open())
        {
            // Read during the trouble but checked after it, so that opening and saving both happen
            // under refusal and the message comes with the disk working again.
            var found = game.Progress.GetXp();
            game.Progress.IncreaseXp(1);
            relent();
            Expect(found == Points, $"she finds her own game\n{string.Join('\n', game.Complaints)}");
            game.WriteBack();
            Expect(game.Progress.GetXp() == Points + 1 && game.Database.CanSave,
                $"what she played meanwhile is saved later\n{string.Join('\n', game.Complaints)}");
        }
        using var again = place.Open();
        Expect(again.Progress.GetXp() == Points + 1, "it stays saved");
    }

    static void ChangePlayer(Action<string> refuse, Action relent)
    {
        using var place = new Place();
        using var game = place.Open();
        var points = new Dictionary<string, int> { ["1"] = Points, ["2"] = 7 };
        // Leaves player 2 in the game with 7 points, so the change to player 1 below is a real
        // one.
        foreach (var (player, own) in points)
        {
            game.Database.ChangePlayer(player);
            game.Progress.IncreaseXp(own);
        }
        refuse(place.Folder);
        // The change may succeed or fail. Either is right as long as the points fit the answer: 42
        // if it says yes, 7 if no.
        var hasChanged = game.Database.ChangePlayer("1");
        relent();
        game.WriteBack();
        Expect(game.Progress.GetXp() == points[hasChanged ? "1" : "2"], "the game is that of the player whom it names");
        foreach (var (player, own) in points)
            Expect(game.Database.ChangePlayer(player) && game.Progress.GetXp() == own, "both find their games later");
    }
}
