namespace Kiln;

/// <summary>
/// Text in its rectangle. It knows the marks <c>&lt;b&gt;</c>, <c>&lt;color=name or #rrggbb&gt;</c> and <c>&lt;size=n&gt;</c>, closed by
/// <c>&lt;/...&gt;</c>; anything else shows as written.
/// </summary>
public class Label : Widget
{
    public string Text { get; set; } = "";
    public TextStyle Style { get; set; } = new();

    /// <summary>What the text takes at its full size: wrapped to the present width if the style wraps.</summary>
    public Vector2 PreferredSize => Object.Area.Size;
}
