namespace Kiln;

/// <summary>Something seen on a canvas. It takes touches from its start hook on, also when it is invisible.</summary>
public abstract class Widget : SceneComponent
{
    /// <summary>Multiplied with the picture.</summary>
    public Color Color { get; set; } = Color.White;
    public bool TakesTouches { get; set; } = true;

    /// <summary>Null: the interface's own.</summary>
    public Material? Material { get; set; }
}
