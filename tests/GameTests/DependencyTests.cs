using System.IO;

/// <summary>
/// What ARCHITECTURE.md promises: the game can be read from below to above, and an activity without the others.
/// </summary>
public class DependencyTests
{
    const string Activities = "activities";

    /// <summary>
    /// Each folder of the game may use those before it; activities, which have no line of their own, none of each other.
    /// </summary>
    static readonly string[] Steps =
    [
        "Foundation", "Kernel", "Data", "Presentation", "Publishing", "Kit",
        "Records", "Characters", "Stories", "Shell", "Styling", Activities, "Backstage", "Start",
    ];

    static readonly string[] Agreed =
    [
        "Rankings uses SkiJump",   // whose records its lists show
        "Party uses Phone",        // by which she calls somebody to dance with
        "Party uses Shaping",      // whose signal views of a dance may ask for
    ];

    [Fact]
    public void FoldersUseOnlyWhatLiesBelowThem()
    {
        var folders = SourceCode.FoldersIn("Game").Except(["Workbench", "Content"]).ToList();
        var wrong = folders
            .SelectMany(folder => SourceCode.Find(@"^using (?:static |\w+ = )?SnowTown\.(\w+)", $"Game/{folder}")
                .Where(used => used != folder && folders.Contains(used) && Step(used) >= Step(folder))
                .Select(used => $"{folder} uses {used}"));
        Assert.Equal(Agreed.Order(), wrong.Order());
    }

    [Fact]
    public void TheNamespaceIsTheFolder() =>
        Assert.Empty(SourceCode.FoldersIn("Game", SearchOption.AllDirectories)
            .Select(folder => (Path: $"Game/{folder}", Name: $"SnowTown.{folder.Replace(Path.DirectorySeparatorChar, '.')}"))
            .SelectMany(folder => SourceCode.Find(@"^namespace ([\w.]+);", folder.Path)
                .Where(name => !$"{name}.".StartsWith($"{folder.Name}.", StringComparison.Ordinal))));

    static int Step(string folder) => Array.IndexOf(Steps, Steps.Contains(folder) ? folder : Activities);
}
