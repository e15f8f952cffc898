using System.Runtime.InteropServices;
using System.Threading;
using System.Threading.Tasks;

namespace Kiln;

/// <summary>
/// Without a graphics card the driver takes megabytes for every call and frees them again. By itself the C library of Linux goes
/// to the system each time, which can cost more than the drawing.
/// </summary>
static class DriverMemory
{
    const long Much = 1200 << 20;   // bytes of the whole game
    const int Prepared = 30 << 20, Piece = 1 << 18;

    /// <summary>The C library keeps what the driver frees, for its next call.</summary>
    public static void Keep() => Ask(() =>
    {
        const int trimThreshold = -1, topPad = -2, mmapThreshold = -3;
        mallopt(mmapThreshold, 32 << 20);
        mallopt(trimThreshold, 512 << 20);
        mallopt(topPad, 32 << 20);
    });

    /// <summary>
    /// Between two scenes: the next one needs pieces of other sizes, and what is kept would pile up from scene to scene. Giving it
    /// back early only makes the next pictures late.
    /// </summary>
    public static void GiveBack()
    {
        if (Environment.WorkingSet > Much)
            Task.Run(() => Ask(() => malloc_trim(0)));
    }

    /// <summary>
    /// The system hands memory out page by page when it is written to first. In the driver that happens while nobody else may
    /// draw, so a thread that has nothing to do does it before and frees the memory again: the driver gets the same pages.
    /// </summary>
    public static void Prepare(Func<bool> goesOn)
    {
        if (!OperatingSystem.IsLinux())
            return;
        var memory = Marshal.AllocHGlobal(Prepared);
        for (var at = 0; at < Prepared && goesOn(); at += Environment.SystemPageSize)
        {
            Marshal.WriteByte(memory, at, 0);
            if (at % Piece == 0)
                Thread.Sleep(2);   // others want pages, too
        }
        // a little stays taken: what is free as a whole may go back to the system, and the game would wait for that, too
        Marshal.ReAllocHGlobal(memory, Environment.SystemPageSize);
    }

    static void Ask(Action request)
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            request();
        }
        catch (EntryPointNotFoundException)
        {
            // another C library, with habits of its own
        }
    }

    [DllImport("libc")]
    static extern int mallopt(int what, int value);

    [DllImport("libc")]
    static extern int malloc_trim(nuint kept);
}
