using System.IO;
using System.Text.RegularExpressions;

/// <summary>Names that stand in the game's code, for tests that look whether there is anything behind them.</summary>
static class SourceCode
{
    /// <summary>
    /// The pattern's first group, wherever it fits in the code of the game and its look, or only in a folder of them.
    /// </summary>
    public static IEnumerable<string> Find(string pattern, params string[] folders) =>
        (folders.Length > 0 ? folders : ["Game", "Look"])
            .SelectMany(folder => Directory.EnumerateFiles(Path.Combine(Root(), folder), "*.cs", SearchOption.AllDirectories))
            .SelectMany(file => Regex.Matches(File.ReadAllText(file), pattern, RegexOptions.Multiline))
            .Select(match => match.Groups[1].Value)
            .Distinct();

    /// <summary>The folders within this one, as paths from there.</summary>
    public static IEnumerable<string> FoldersIn(string folder, SearchOption depth = SearchOption.TopDirectoryOnly)
    {
        var root = Path.Combine(Root(), folder);
        return Directory.EnumerateDirectories(root, "*", depth).Select(path => Path.GetRelativePath(root, path));
    }

    static string Root()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(folder!.FullName, "SnowTown.slnx")))
            folder = folder.Parent;
        return Path.Combine(folder.FullName, "src");
    }
}
