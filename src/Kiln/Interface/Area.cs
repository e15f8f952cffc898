namespace Kiln;

/// <summary>The rectangle of an object on a canvas, held by anchors (shares of the parent's rectangle).</summary>
public class Area
{
    internal Area(SceneObject owner) => _ = owner;

    internal void ParentChanged(Keep keep) => _ = keep;

    public Vector2 AnchorMin { get; set; } = new(0.5f);
    public Vector2 AnchorMax { get; set; } = new(0.5f);
    public Vector2 Pivot { get; set; } = new(0.5f);
    public Vector2 SizeDelta { get; set; }
    public Vector2 OffsetMin { get; set; }
    public Vector2 OffsetMax { get; set; }

    /// <summary>Of the pivot, from the anchors.</summary>
    public Vector3 Position { get; set; }

    /// <summary>About the pivot; right at once after any change.</summary>
    public Rect Rect => throw new NotImplementedException();
    public void SetSize(float width, float height) => throw new NotImplementedException();
}
