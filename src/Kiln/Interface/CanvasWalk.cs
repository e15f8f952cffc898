namespace Kiln;

/// <summary>A widget in draw order, with what the groups and scroll views above it say.</summary>
readonly record struct Shown(Widget Widget, float Alpha, bool TakesTouches, int Clip);

/// <summary>A window that cuts off what lies below it, inside another one or not (-1).</summary>
readonly record struct Clip(Area Area, Transform Transform, int Outer);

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
            if (components[i] is ICutsOff)
                clip = AddClip(o, clip);
        var children = o.Transform.Children;
        for (var i = 0; i < children.Count; i++)
            Visit(children[i].Object, alpha, touches, clip);
    }

    int AddClip(SceneObject o, int outer)
    {
        Clips.Add(new Clip(o.Area, o.Transform, outer));
        return Clips.Count - 1;
    }
}

/// <summary>A component whose object's rectangle cuts off everything below it.</summary>
interface ICutsOff;
