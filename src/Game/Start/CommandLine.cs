/*
 * Turns the program's arguments into a record that holds a scene, an answer to print or a fault.
 */
namespace SnowTown.Start;

/// <summary>What whoever starts the game asks for.</summary>
public sealed record CommandLine
{
    public const int Misused = 2;

    const string Usage = """
        Snow Town, a winter town for children

          --scene NAME    begin in this scene (for developers)
          --version       tell the version
          -h, --help      tell this
        """;

    /// <summary>Null: where players begin.</summary>
    public string? Scene { get; private init; }

    /// <summary>To be told instead of playing.</summary>
    public string? Answer { get; private init; }

    /// <summary>What can't be understood.</summary>
    public string? Fault { get; private init; }

    /// <summary>
    /// The order of the cases matters: "--scene=" has to be caught before the StartsWith case,
    /// which would accept an empty name. Each scene case reads the rest first and then sets its own
    /// name, so in "--scene A --scene B" A wins, and in "--scene A --what" the fault stays beside
    /// scene A. Help, version and faults end the reading.
    /// </summary>
    public static CommandLine Read(params ReadOnlySpan<string> words) => words switch
    {
        [] => new(),
        ["-h" or "--help", ..] => new() { Answer = Usage },
        ["--version", ..] => new() { Answer = $"Snow Town {App.Version}" },
        ["--scene", { Length: > 0 } name, .. var rest] when name[0] != '-' => Read(rest) with { Scene = name },
        ["--scene" or "--scene=", ..] => new() { Fault = "--scene needs a name" },
        [var word, .. var rest] when word.StartsWith("--scene=", StringComparison.Ordinal) => Read(rest) with { Scene = word["--scene=".Length..] },
        [var word, ..] => new() { Fault = $"unknown argument '{word}'" },
    };
}
