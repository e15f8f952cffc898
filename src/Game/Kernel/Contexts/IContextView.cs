namespace SnowTown.Kernel.Contexts;

/// <summary>A scene component that stands for a context: views below it find it by looking upwards.</summary>
public interface IContextView
{
    Context? context { get; }
}

/// <summary>Stands for the framework's own context, and knows who stands for the game's.</summary>
public interface IContextRoot : IContextView
{
    IContextView? GameRoot { get; }
}
