namespace Kiln;

public abstract class Widget : SceneComponent
{
    public Color Color { get; set; } = Color.White;
    public bool TakesTouches { get; set; } = true;
    public Material? Material { get; set; }
}

public enum Fill
{
    Whole,
    Horizontal,
    Vertical,
    Radial,
}

public class Picture : Widget
{
    public Sprite? Sprite { get; set; }
    public Fill Fill { get; set; }

    /// <summary>Kept in 0 to 1.</summary>
    public float FillAmount { get; set; } = 1;
    public bool Clockwise { get; set; } = true;
    public void UseSpriteSize() => throw new NotImplementedException();
}

/// <summary>Shows a texture as it is now, or a part of it.</summary>
public class LivePicture : Widget
{
    public Texture? Texture { get; set; }
    public Rect Part { get; set; } = new(0, 0, 1, 1);
}

public class Label : Widget
{
    public string Text { get; set; } = "";
    public TextStyle Style { get; set; } = new();
    public Vector2 PreferredSize => throw new NotImplementedException();
}

/// <summary>Rules for all widgets below.</summary>
public class Group : SceneComponent
{
    public float Alpha { get; set; } = 1;
    public bool TakesTouches { get; set; } = true;
    public bool Interactive { get; set; } = true;
}

public class Button : SceneComponent
{
    public bool Interactive { get; set; } = true;
    public event Action? Clicked { add { } remove { } }
}

/// <summary>Moves its content below a window that cuts it off.</summary>
public class ScrollView : SceneComponent
{
    public Area? Content { get; set; }
    public bool Horizontal { get; set; }
    public bool Vertical { get; set; } = true;

    /// <summary>0 to 1 each way, and beyond while pulled over the end.</summary>
    public Vector2 Place { get; set; }
    public Vector2 Velocity { get; set; }
    public bool Inertia { get; set; } = true;
    public void Stop() => throw new NotImplementedException();
    public event Action<Vector2>? Moved { add { } remove { } }
}

public class GridLayout : SceneComponent
{
    public Vector2 CellSize { get; set; } = new(100);
    public Vector2 Spacing { get; set; }

    /// <summary>Left, top, right, bottom.</summary>
    public Vector4 Margins { get; set; }
    public int Columns { get; set; }
    public int Rows { get; set; }
}

public class LineLayout : SceneComponent
{
    public bool Vertical { get; set; }
    public float Spacing { get; set; }
    public Vector4 Margins { get; set; }

    /// <summary>Where the items stand across and along, 0 to 1.</summary>
    public Vector2 Align { get; set; } = new(0.5f);
}

/// <summary>What one object asks of the layout above it.</summary>
public class LayoutItem : SceneComponent
{
    public Vector2? Size { get; set; }
    public bool Ignored { get; set; }
}

/// <summary>Makes its object as large as its label or layout wants.</summary>
public class FitContent : SceneComponent
{
    public bool Horizontal { get; set; } = true;
    public bool Vertical { get; set; } = true;
}

public class InputField : SceneComponent
{
    public Label? Label { get; set; }
    public string Text { get; set; } = "";
    public int Longest { get; set; } = 40;
    public bool Focused { get; set; }
    public event Action<string>? Ended { add { } remove { } }
}

public class Toggle : SceneComponent
{
    public bool On { get; set; }
    public SceneObject? Mark { get; set; }
    public ToggleGroup? Group { get; set; }
    public event Action<bool>? Changed { add { } remove { } }
}

public class ToggleGroup : SceneComponent
{
    public bool AllowsNone { get; set; }
}

public class Slider : SceneComponent
{
    public float Value { get; set; }
    public Area? Handle { get; set; }
    public Picture? Bar { get; set; }
    public event Action<float>? Changed { add { } remove { } }
}
