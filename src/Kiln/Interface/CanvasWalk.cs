namespace Kiln;

/// <summary>A widget in draw order, with what the groups and scroll views above it say.</summary>
readonly record struct Shown(Widget Widget, float Alpha, bool TakesTouches, int Clip);

/// <summary>A window that cuts off what lies below it, inside another one or not (-1).</summary>
readonly record struct Clip(Transform Transform, Rect Window, int Outer);

/// <summary>The widgets of a canvas in the order in which they lie over each other.</summary>
sealed class CanvasWalk
{
    public List<Shown> Widgets { get; } = [];
    public List<Clip> Clips { get; } = [];

    public void Read(Canvas canvas)
    {
        Widgets.Clear();
        Clips.Clear();
        Visit(canvas.Object, 1, canvas.TakesTouches, -1);
    }

    void Visit(SceneObject o, float alpha, bool touches, int clip)
    {
        if (!o.ActiveSelf || o.IsDestroyed)
            return;
        var components = o.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (!components[i].Enabled)
                continue;
            if (components[i] is Group group)
            {
                alpha *= Math.Clamp(group.Alpha, 0, 1);
                touches &= group.TakesTouches;
            }
            else if (components[i] is Widget widget)
            {
                Widgets.Add(new Shown(widget, alpha, touches && widget.TakesTouches, clip));
            }
        }
        for (var i = 0; i < components.Count; i++)
            if (components[i] is ICutsOff cutter)
            {
                Clips.Add(new Clip(o.Transform, cutter.Window, clip));
                clip = Clips.Count - 1;
            }
        var children = o.Transform.Children;
        for (var i = 0; i < children.Count; i++)
            Visit(children[i].Object, alpha, touches, clip);
    }
}

/// <summary>A component that cuts off everything below its object outside of a window.</summary>
interface ICutsOff
{
    Rect Window { get; }
}
