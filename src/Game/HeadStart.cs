using System.Runtime;
using System.Threading.Tasks;
using SnowTown.Data;

namespace SnowTown;

/// <summary>While the window opens, other threads do what the start would otherwise wait for.</summary>
public static class HeadStart
{
    public static void Begin()
    {
        // The runtime notes which methods it has to compile, and compiles them ahead in the next start.
        ProfileOptimization.SetProfileRoot(Files.Temporary);
        ProfileOptimization.StartProfile("start.profile");
        _ = Task.Run(SavedJson.Prepare);
    }
}
