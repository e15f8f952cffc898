using SnowTown.Look;

namespace SnowTown.Start;

/// <summary>What the window and scripted runs have in common: the same program, begun the same way.</summary>
public static class Opening
{
    public const string FirstScene = "CoverPage";

    public static EngineSettings Settings => new()
    {
        Name = "Snow Town",
        Assemblies = [typeof(Opening).Assembly],
    };

    static readonly PerRun<string> _openingScene = new(() => FirstScene);

    /// <summary>What opens once the application has started.</summary>
    public static string Scene => _openingScene.Value;

    /// <summary>
    /// After the engine's own start. A developer may begin in any scene; instead of an unknown one the first opens.
    /// </summary>
    /// <exception cref="IncompleteGame">It would be a town without a girl.</exception>
    public static void Begin(string? scene = null)
    {
        if (Resources.Missing is { Count: > 0 } missing)
            throw new IncompleteGame(missing);
        Context.Reset();
        Ui.Begin();
        _openingScene.Value = (scene == null ? null : Scenes.Find(scene)) ?? FirstScene;
        Scenes.Load(GameStartup.Scene);
    }
}
