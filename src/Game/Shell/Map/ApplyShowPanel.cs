namespace SnowTown.Shell.Map;

/// <summary>Lets a camera draw only where a panel in the middle of the screen lies, and a little around it.</summary>
public sealed class ApplyShowPanel : SceneComponent
{
    const float Around = 1.1f;

    public Area? applySize { get; set; }
    public Camera? renderCamera { get; set; }

    protected override void OnStart()
    {
        if (applySize == null || renderCamera == null)
            return;
        var share = applySize.Size * Around / new Vector2(Screen.Width, Screen.Height);
        renderCamera.Viewport = new((1 - share.X) / 2, (1 - share.Y) / 2, share.X, share.Y);
    }
}
