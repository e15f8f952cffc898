namespace Kiln;

/// <summary>Brings layouts up to date, once a frame and only where something changed.</summary>
static class LayoutSystem
{
    const int MostRounds = 8;   // nested layouts settle from the inside out

    static readonly PerRun<List<Layout>> _layouts = new(() => []);
    static readonly PerRun<List<FitContent>> _fits = new(() => []);

    public static List<Layout> Layouts => _layouts.Value;
    public static List<FitContent> Fits => _fits.Value;

    public static void Step()
    {
        foreach (var canvas in Canvas.All)
            canvas.Fit();
        Settle(null);
    }

    public static void Arrange(Area area) => Settle(area.Transform);

    static void Settle(Transform? top)
    {
        for (var round = 0; round < MostRounds && Refresh(top); round++) { }
    }

    static bool Refresh(Transform? top)
    {
        var changed = false;
        // Those that woke last lie deepest as a rule: their sizes count for the ones above.
        for (var i = Fits.Count - 1; i >= 0; i--)
            if (IsIn(Fits[i], top))
                changed |= Fits[i].Fit();
        foreach (var layout in Layouts)
        {
            if (!IsIn(layout, top) || layout.Signature == layout.LastSignature)
                continue;
            layout.Arrange();
            layout.LastSignature = layout.Signature;
            changed = true;
        }
        return changed;
    }

    static bool IsIn(SceneComponent component, Transform? top)
    {
        if (top == null)
            return true;
        var at = component.Transform;
        while (at != null && at != top)
            at = at.Parent;
        return at != null;
    }
}
