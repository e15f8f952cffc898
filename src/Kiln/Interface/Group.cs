namespace Kiln;

/// <summary>Rules for all widgets below.</summary>
public class Group : SceneComponent
{
    public float Alpha { get; set; } = 1;
    public bool TakesTouches { get; set; } = true;

    /// <summary>On: no scroll view above cuts off what is below.</summary>
    public bool IsWhole { get; set; }

    /// <summary>Off: buttons below take presses and do nothing.</summary>
    public bool Interactive { get; set; } = true;

    internal static bool Allows(Transform? at)
    {
        for (; at != null; at = at.Parent)
        {
            var components = at.Object.Components;
            for (var i = 0; i < components.Count; i++)
                if (components[i] is Group { Enabled: true, Interactive: false })
                    return false;
        }
        return true;
    }
}
