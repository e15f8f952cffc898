namespace SnowTown.Kit.Tools;

/// <summary>Shrinks what lies in it where the window is narrower than it needs: on upright screens.</summary>
public sealed class NarrowFit : SceneComponent
{
    float _fitted;

    /// <summary>Screen units across.</summary>
    public float Needed { get; set; }

    /// <summary>It reaches from edge to edge at any size.</summary>
    public bool FillsWindow { get; set; }

    protected override void OnStart() => Fit();

    protected override void OnFrame()
    {
        if (Screen.Width != _fitted)
            Fit();
    }

    void Fit()
    {
        _fitted = Screen.Width;
        var scale = MathF.Min(1, Screen.Width / Needed);
        Transform.LocalScale = new(scale);
        if (FillsWindow)
            Object.Area.SetSize(Screen.Width / scale, Screen.Height);
    }
}
