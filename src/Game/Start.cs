namespace SnowTown;

/// <summary>What the window and scripted runs have in common: the same program, begun the same way.</summary>
public static class Start
{
    public const string FirstScene = "CoverPage";

    public static EngineSettings Settings => new()
    {
        Name = "Snow Town",
        Assemblies = [typeof(Start).Assembly],
    };

    /// <summary>After the engine's own start. A developer may begin in any scene.</summary>
    public static void Begin(string? scene = null) => Scenes.Load(scene ?? FirstScene);
}
