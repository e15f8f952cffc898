using SnowTown.Look;

namespace SnowTown.Presentation.Widgets;

/// <summary>
/// Shrinks what lies in it where the window is narrower than it needs: on upright screens, and beside another window.
/// </summary>
public sealed class NarrowFit : SceneComponent
{
    /// <summary>So much hang the buttons of a panel over its sides.</summary>
    public const float Overhang = 44;

    /// <summary>Screen units across.</summary>
    public float Needed { get; set; }

    /// <summary>It reaches from edge to edge at any size.</summary>
    public bool FillsWindow { get; set; }

    public static float ScaleFor(float needed) => MathF.Min(1, Screen.Width / needed);

    protected override void OnStart()
    {
        Screen.Resized += Fit;
        Fit();
    }

    protected override void OnDestroyed() => Screen.Resized -= Fit;

    void Fit()
    {
        var scale = ScaleFor(Needed);
        Transform.LocalScale = new(scale);
        if (FillsWindow)
            Object.Area.SetSize(Screen.Width / scale, Screen.Height / scale);
    }
}

public static class NarrowFitting
{
    /// <summary>A layer over the whole window on which something so wide always finds room.</summary>
    public static SceneObject Fitting(this SceneObject root, float width) =>
        root.Child("Fit").Sized(Screen.Width, Screen.Height)
            .Add<NarrowFit>(fit => (fit.Needed, fit.FillsWindow) = (width, true)).Object;
}
