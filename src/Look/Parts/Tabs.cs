/*
 * Keeps one tab chosen: setting Chosen dresses the whole row again, with the chosen tab higher and
 * its icon larger, and then tells Changed.
 */
using SkiaSharp;

namespace SnowTown.Look.Parts;

/// <summary>Tabs on a shelf; one stands out.</summary>
public sealed class Tabs : SceneComponent
{
    public const float Width = 118, Pitch = 124, Height = 104;

    /// <summary>
    /// No tab yet, so that even choosing 0 gets past the check in Chosen and dresses the row.
    /// </summary>
    int _chosen = -1;

    public List<SceneObject> All { get; } = [];
    public SKColor Color { get; set; }
    public event Action<int>? Changed;

    public int Chosen
    {
        get => _chosen;
        set
        {
            if (value == _chosen)
                return;
            _chosen = value;
            for (var i = 0; i < All.Count; i++)
                Show(All[i], i == value);
            // Comes last, so listeners find Chosen and the tabs already up to date.
            Changed?.Invoke(value);
        }
    }

    void Show(SceneObject tab, bool isChosen)
    {
        tab.Get<Picture>()!.Sprite = Sprites.Tab(Color, isChosen);
        tab.Sized(Width, isChosen ? Height + 14 : Height);
        var icon = tab.Transform.Find("Icon")!.Object;
        icon.Sized(isChosen ? 78 : 60, isChosen ? 78 : 60);
        if (isChosen)
            icon.Bump();
    }
}
