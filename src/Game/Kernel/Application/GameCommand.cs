/*
 * Gives derived commands an injected logger and a tag, preset to the concrete class's name, that
 * marks their log lines.
 */
namespace SnowTown.Kernel.Application;

/// <summary>The base of the framework's commands.</summary>
public abstract class GameCommand : Command
{
    protected GameCommand() => Tag = GetType().Name;

    [Inject] public ILogger logger { get; set; } = null!;
    public string Tag { get; set; }

    protected void Note(string text) => logger.Log(LogKind.Info, Tag, text);
}
