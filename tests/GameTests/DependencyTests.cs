/// <summary>What ARCHITECTURE.md promises: whoever changes an activity needn't read the others.</summary>
public class DependencyTests
{
    /// <summary>Each folder of the game may use those in its own row and in the rows before it.</summary>
    static readonly string[][] Below =
    [
        ["Foundation"],
        ["Kernel", "Presentation", "Data", "Publishing", "Online", "Economy", "Kit"],
        ["Characters"],
        ["Shell"],
        ["Styling"],
    ];

    static readonly string[] Agreed =
    [
        "Places uses SkiJump",     // whose records its lists show
        "Party uses Phone",        // by which she calls somebody to dance with
        "Party uses Shaping",      // whose signal views of a dance may ask for
        "Shell uses Phone",        // whose messages go through the hub of signals
    ];

    [Fact]
    public void FoldersUseOnlyWhatLiesBelowThem()
    {
        var folders = SourceCode.FoldersIn("Game").Except(["Workbench", "Content"]).ToList();
        var wrong = folders
            .SelectMany(folder => SourceCode.Find(@"^using (?:static |\w+ = )?SnowTown\.(\w+)", $"Game/{folder}")
                .Where(used => used != folder && folders.Contains(used) && Row(used) > Math.Min(Row(folder), Below.Length - 1))
                .Select(used => $"{folder} uses {used}"));
        Assert.Equal(Agreed.Order(), wrong.Order());
    }

    /// <summary>Activities stand above all rows.</summary>
    static int Row(string folder)
    {
        var row = Array.FindIndex(Below, row => row.Contains(folder));
        return row < 0 ? Below.Length : row;
    }
}
