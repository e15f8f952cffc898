/*
 * Sizes objects by their content and lets single objects override what layouts read from them.
 * FitContent stands in LayoutSystem.Fits while enabled; a settling round calls Fit, which resizes
 * the area and returns true so that another round runs and layouts above can react. Layouts ask
 * LayoutItem.Of for a child's replacement size and whether to skip it.
 */
namespace Kiln;

/// <summary>What one object asks of the layout above it.</summary>
public class LayoutItem : SceneComponent
{
    public Vector2? Size { get; set; }
    public bool Ignored { get; set; }

    internal static LayoutItem? Of(SceneObject o)
    {
        var components = o.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is LayoutItem { Enabled: true } item)
                return item;
        return null;
    }
}

/// <summary>Makes its object as large as its layout or label wants.</summary>
public class FitContent : SceneComponent
{
    public bool Horizontal { get; set; } = true;
    public bool Vertical { get; set; } = true;

    protected override void OnEnabled() => LayoutSystem.Fits.Add(this);
    protected override void OnDisabled() => LayoutSystem.Fits.Remove(this);

    /// <summary>Whether the size changed.</summary>
    internal bool Fit()
    {
        var (now, wanted) = (Object.Area.Size, Wanted);
        var next = new Vector2(Horizontal ? wanted.X : now.X, Vertical ? wanted.Y : now.Y);
        // Differences below 0.01 count as none; otherwise tiny rounding could keep reporting
        // changes until the rounds run out.
        if (Vector2.Distance(next, now) < 0.01f)
            return false;
        Object.Area.SetSize(next.X, next.Y);
        return true;
    }

    Vector2 Wanted
    {
        get
        {
            var components = Object.Components;
            for (var i = 0; i < components.Count; i++)
            {
                if (components[i] is Layout { Enabled: true } layout)
                    return layout.Wanted;
                if (components[i] is Label label)
                    return label.PreferredSize;
            }
            // With neither a layout nor a label the present size comes back, so Fit changes
            // nothing.
            return Object.Area.Size;
        }
    }
}
