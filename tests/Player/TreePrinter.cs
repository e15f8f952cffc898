/*
 * Writes scene objects as indented text, a line for each, with its state, components, label and
 * place. The public Print picks where to begin, at the roots or at what Names.Find gives for the
 * name; the private one then goes down depth first, adding to one shared StringBuilder.
 */
using System.Text;

namespace SnowTown.Playing;

static class TreePrinter
{
    public static string Print(string? name)
    {
        var text = new StringBuilder();
        foreach (var top in name == null ? [.. Roots.All] : Names.Find(name))
            Print(top, 0, text);
        return text.ToString().TrimEnd();
    }

    static void Print(SceneObject o, int depth, StringBuilder text)
    {
        text.Append(' ', 2 * depth).Append(o.Name);
        if (!o.ActiveSelf)
            text.Append(" (inactive)");
        if (o.Components.Count > 0)
            text.Append($" [{string.Join(", ", o.Components.Select(Describe))}]");
        // A label's line breaks become spaces, or one object would take several lines and spoil
        // the indentation.
        if (o.Get<Label>() is { Text: not "" } label)
            text.Append($" \"{label.Text.ReplaceLineEndings(" ")}\"");
        text.Append(o.HasArea ? PlaceOf(o.Area) : PlaceOf(o.Transform)).AppendLine();
        foreach (var child in o.Transform.Children)
            Print(child.Object, depth + 1, text);
    }

    static string Describe(SceneComponent component) => component.GetType().Name + (component.Enabled ? "" : " off");

    static string PlaceOf(Area area) =>
        $"  {area.Position.X:0.#},{area.Position.Y:0.#} size {area.Rect.Width:0.#}x{area.Rect.Height:0.#}";

    /// <summary>
    /// The local position decides whether a place is shown, but the world position is printed: a
    /// child right at its parent's origin shows none.
    /// </summary>
    static string PlaceOf(Transform at) =>
        at.LocalPosition == Vector3.Zero ? "" : $"  at {at.Position.X:0.##},{at.Position.Y:0.##},{at.Position.Z:0.##}";
}
