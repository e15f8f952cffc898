namespace Kiln;

/// <summary>
/// A widget, or a mesh or particles among them, in draw order, with what the groups and scroll views above it say.
/// </summary>
readonly record struct Shown(SceneComponent Part, float Alpha, bool TakesTouches, int Clip);

/// <summary>A window that cuts off what lies below it, inside another one or not (-1).</summary>
readonly record struct Clip(Transform Transform, Rect Window, Vector4 Soft, int Outer);

/// <summary>What a canvas shows, in the order in which it lies over each other.</summary>
sealed class CanvasWalk
{
    public List<Shown> All { get; } = [];
    public List<Clip> Clips { get; } = [];

    public void Read(Canvas canvas)
    {
        All.Clear();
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
                if (group.IsWhole)
                    clip = -1;
            }
            else if (components[i] is Widget widget)
            {
                All.Add(new Shown(widget, alpha, touches && widget.TakesTouches, clip));
            }
            else if (components[i] is Renderer renderer)
            {
                All.Add(new Shown(renderer, alpha, false, clip));
            }
        }
        for (var i = 0; i < components.Count; i++)
            if (components[i] is ICutsOff cutter)
            {
                Clips.Add(new Clip(o.Transform, cutter.Window, cutter.Soft, clip));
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

    /// <summary>Over how many units things fade inside the left, lower, right and upper edge.</summary>
    Vector4 Soft { get; }
}
