using System.IO;
using System.Threading;

namespace Kiln;

/// <summary>The folders of the game, and the safe way to write into them.</summary>
public static class Files
{
    /// <summary>Milliseconds. Virus scanners are mostly done with a file after some tens.</summary>
    const int Patience = 500, Pause = 20;

    const UnixFileMode OwnerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;

    sealed record Folders(string Saved, string Pictures);

    static readonly PerRun<Folders> _folders = new(Choose);
    static readonly Lock _writing = new();

    /// <summary>The player's data; readable by its user only.</summary>
    public static string Saved => _folders.Value.Saved;

    /// <summary>For what can be made or fetched again.</summary>
    public static string Temporary => Made(Path.Combine(Saved, "temporary"));

    /// <summary>What came with the program: its content folder.</summary>
    public static string Shipped { get; } = FindContent();

    /// <summary>The user's pictures folder.</summary>
    public static string Pictures => _folders.Value.Pictures;

    /// <summary>
    /// Beside the old file, then renamed: never half a file. When the disk refuses, the old file stays,
    /// an error line says why, and the answer is false.
    /// </summary>
    public static bool Write(string path, byte[] data)
    {
        var fresh = path + ".new";
        lock (_writing)
        {
            try
            {
                Directory.CreateDirectory(Path.GetDirectoryName(path)!);
                Insist(() => File.WriteAllBytes(fresh, data));
                Place(fresh, path);
                return true;
            }
            catch (Exception refusal) when (refusal is IOException or UnauthorizedAccessException)
            {
                Log.Error($"Could not write {path}: {refusal.Message}");
                Discard(fresh);
                return false;
            }
        }
    }

    /// <summary>
    /// A finished file gets its name in one step. The disk has it before, and the name right after, so a power cut leaves the old
    /// file or the new one, and always the new one once this is done.
    /// </summary>
    public static void Place(string fresh, string path, bool overwrite = true)
    {
        using var file = Insist(() =>
            new FileStream(fresh, FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite | FileShare.Delete));
        file.Flush(flushToDisk: true);
        Insist(() => File.Move(fresh, path, overwrite));
        file.Flush(flushToDisk: true);
    }

    public static void Insist(Action deed) => Insist(() =>
    {
        deed();
        return true;
    });

    /// <summary>
    /// Virus scanners look at each new file, and Windows lets nobody rename, replace or open it meanwhile. So what another
    /// program holds up is tried for half a second. Write and rename one after the other: each new file is looked at anew.
    /// </summary>
    public static T Insist<T>(Func<T> deed)
    {
        for (var end = Environment.TickCount64 + Patience; ; Thread.Sleep(Pause))
        {
            try
            {
                return deed();
            }
            catch (Exception refusal) when (Environment.TickCount64 < end
                && (refusal is UnauthorizedAccessException || IsHeld(refusal)))
            {
            }
        }
    }

    /// <summary>What the systems answer for a file that another process keeps to itself.</summary>
    internal static bool IsHeld(Exception refusal) => refusal is IOException
        && refusal.HResult == (OperatingSystem.IsWindows() ? unchecked((int)0x80070020) : OperatingSystem.IsMacOS() ? 35 : 11);

    /// <summary>A file or folder that is of no more use. What can't be removed stays, with a line in the log.</summary>
    public static void Discard(string path)
    {
        try
        {
            if (Directory.Exists(path))
                Directory.Delete(path, recursive: true);
            else if (File.Exists(path))
                File.Delete(path);
        }
        catch (Exception refusal) when (refusal is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Could not remove {path}: {refusal.Message}");
        }
    }

    /// <summary>What was copied from a backup disk or stick may carry the mark; in the game's own folder nothing should.</summary>
    public static void LiftReadOnlyMarks(string folder)
    {
        var all = new EnumerationOptions { RecurseSubdirectories = true, AttributesToSkip = FileAttributes.ReparsePoint };
        foreach (var entry in new DirectoryInfo(folder).GetFileSystemInfos("*", all))
            if (entry.Exists && entry.Attributes.HasFlag(FileAttributes.ReadOnly))
                entry.Attributes &= ~FileAttributes.ReadOnly;
    }

    /// <summary>Refuses names that lead out of the folder.</summary>
    public static string Inside(string folder, string name)
    {
        var root = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder)) + Path.DirectorySeparatorChar;
        var path = Path.GetFullPath(Path.Combine(root, name));
        return path.Length > root.Length && path.StartsWith(root, StringComparison.Ordinal)
            ? path
            : throw new ArgumentException($"'{name}' does not lie inside {folder}");
    }

    /// <summary>Scripted runs have folders of their own, so that they never touch the player's.</summary>
    static Folders Choose()
    {
        if (Engine.Settings.Data is { } given)
            return new(Made(Path.GetFullPath(given)), Path.Combine(Path.GetFullPath(given), "pictures"));
        if (!Engine.Settings.IsScripted)
            return new(Made(Path.Combine(Special(Environment.SpecialFolder.LocalApplicationData), App.Name)),
                Special(Environment.SpecialFolder.MyPictures));
        var fresh = Directory.CreateTempSubdirectory("kiln-").FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Discard(fresh);
        return new(fresh, Path.Combine(fresh, "pictures"));
    }

    /// <summary>Bare systems name no such folder; then the data lies beside the program.</summary>
    static string Special(Environment.SpecialFolder folder) =>
        Environment.GetFolderPath(folder, Environment.SpecialFolderOption.DoNotVerify) is { Length: > 0 } path
            ? path
            : Path.Combine(AppContext.BaseDirectory, "data");

    static string Made(string folder)
    {
        try
        {
            if (OperatingSystem.IsWindows())
                Directory.CreateDirectory(folder);
            else if (!Directory.Exists(folder))
                Directory.CreateDirectory(folder, OwnerOnly);
            else if (File.GetUnixFileMode(folder) != OwnerOnly)
                File.SetUnixFileMode(folder, OwnerOnly);
            LiftReadOnlyMarks(folder);
        }
        catch (Exception refusal) when (refusal is IOException or UnauthorizedAccessException)
        {
            Log.Error($"Could not prepare the folder {folder}: {refusal.Message}");
        }
        return folder;
    }

    /// <summary>
    /// Beside the installed program, or where apps for macOS keep it; while developing, in the folder of the project.
    /// </summary>
    static string FindContent()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
            foreach (var name in (ReadOnlySpan<string>)["Resources/content", "content"])
                if (Directory.Exists(Path.Combine(folder.FullName, name)))
                    return Path.Combine(folder.FullName, name);
        return Path.Combine(AppContext.BaseDirectory, "content");
    }
}
