namespace SnowTown.Kit.Tools;

/// <summary>Shrinks what lies in it where the window is narrower than it needs: on upright screens.</summary>
public sealed class NarrowFit : SceneComponent
{
    /// <summary>Screen units across.</summary>
    public float Needed { get; set; }

    /// <summary>It reaches from edge to edge at any size.</summary>
    public bool FillsWindow { get; set; }

    protected override void OnStart()
    {
        Screen.Resized += Fit;
        Fit();
    }

    protected override void OnDestroyed() => Screen.Resized -= Fit;

    void Fit()
    {
        var scale = MathF.Min(1, Screen.Width / Needed);
        Transform.LocalScale = new(scale);
        if (FillsWindow)
            Object.Area.SetSize(Screen.Width / scale, Screen.Height);
    }
}
