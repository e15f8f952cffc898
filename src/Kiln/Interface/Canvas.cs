namespace Kiln;

/// <summary>A sheet of widgets: over everything, or on a plane before a camera. One world unit is 76.8 canvas units.</summary>
public class Canvas : SceneComponent
{
    /// <summary>Null: over everything.</summary>
    public Camera? Camera { get; set; }

    /// <summary>Of its plane from the camera.</summary>
    public float Distance { get; set; } = 100;
    public int Order { get; set; }
    public bool TakesTouches { get; set; } = true;
}
