using System.IO;
using System.Text.RegularExpressions;

/// <summary>Names that stand in the game's code, for tests that look whether there is anything behind them.</summary>
static class SourceCode
{
    /// <summary>The pattern's first group, wherever it fits in the code of the game and its look.</summary>
    public static IEnumerable<string> Find(string pattern) =>
        new[] { "Game", "Look" }
            .SelectMany(part => Directory.EnumerateFiles(Path.Combine(Folder(), part), "*.cs", SearchOption.AllDirectories))
            .SelectMany(file => Regex.Matches(File.ReadAllText(file), pattern))
            .Select(match => match.Groups[1].Value)
            .Distinct();

    static string Folder()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(folder!.FullName, "SnowTown.slnx")))
            folder = folder.Parent;
        return Path.Combine(folder.FullName, "src");
    }
}
