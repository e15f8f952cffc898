/*
 * Lays a tmpfs over a folder, so that a trial can meet a full or read-only disk without harm to
 * the real one. The constructor mounts it and Dispose unmounts it, both by system commands. If a
 * command is missing or fails, NotPossibleHere is thrown.
 */
using System.ComponentModel;
using System.Diagnostics;
using System.IO;

namespace SnowTown.DataCrash;

/// <summary>A small disk of its own in the folder's place, with the folder's files.</summary>
sealed class SmallDisk : IDisposable
{
    readonly string _folder;

    public SmallDisk(string folder, string options)
    {
        _folder = folder;
        // Read before the mount, which hides the folder's files until Dispose. Subfolders aren't
        // taken along.
        var files = Directory.GetFiles(folder).ToDictionary(file => file, File.ReadAllBytes);
        Run("mount", "-t", "tmpfs", "-o", options, "tmpfs", folder);
        foreach (var (file, bytes) in files)
            File.WriteAllBytes(file, bytes);
    }

    public void MakeReadOnly(bool on) => Run("mount", "-o", on ? "remount,ro" : "remount,rw", _folder);

    /// <summary>Until not a single byte fits any more on the folder's disk.</summary>
    /// <returns>The file that takes the room.</returns>
    public static string FillUp(string folder)
    {
        var path = Path.Combine(folder, "filler");
        // Without a buffer each write reaches the disk at once, so a refusal surfaces inside the
        // try below.
        using var file = new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0);
        // Each size is repeated until refused, then halved: 65536, 32768, down to 1, after which 1
        // / 2 gives 0 and ends the loop.
        for (var piece = 65536; piece > 0; piece /= 2)
        {
            try
            {
                while (true)
                {
                    file.Write(new byte[piece]);
                }
            }
            catch (IOException)
            {
                // Less may still fit.
            }
        }
        return path;
    }

    public void Dispose() => Run("umount", _folder);

    static void Run(string command, params string[] arguments)
    {
        try
        {
            using var process = Process.Start(new ProcessStartInfo(command, arguments) { RedirectStandardError = true })!;
            // Read to the end before waiting, or a full pipe could block both processes.
            var error = process.StandardError.ReadToEnd();
            process.WaitForExit();
            if (process.ExitCode != 0)
                throw new NotPossibleHere(error.Trim());
        }
        catch (Win32Exception e)
        {
            throw new NotPossibleHere(e.Message);
        }
    }
}
