namespace Kiln;

/// <summary>Draws the pictures: every camera in turn, then the canvases over everything.</summary>
public static class Graphics
{
    static readonly PerRun<PictureMaker?> _picture = new(() => null);
    static readonly PerRun<ScenePainter?> _painter = new(() => null);

    static PictureMaker Present => _picture.Value ??= new PictureMaker();

    internal static ScenePainter Painter => _painter.Value ??= new ScenePainter();

    /// <summary>Draw calls of the last picture.</summary>
    public static int Calls => Present.Calls;

    /// <summary>Triangles in view of the last picture, each counted once.</summary>
    public static int Triangles => Present.Triangles;

    /// <summary>Everybody wears what they shall wear: a photograph won't hold the game up for other threads to prepare it.</summary>
    public static bool IsReady => Engine.Settings.IsScripted || Painter.IsComplete;

    /// <summary>One picture of the game; with a window it is shown there.</summary>
    public static void Draw()
    {
        Present.Draw();
        if (Late.Flows)
            Gpu.Gl.Flush();   // shown as soon as the next picture needs the sheet
        else if (Window.IsOpen)
            Present.Show();
    }

    /// <summary>There won't be another picture for a while.</summary>
    internal static void ShowLast()
    {
        if (Late.IsOn)
            Present.ShowLast();
        Late.Forget();
    }

    /// <summary>Between two steps, for screens that aren't refreshed 60 times a second.</summary>
    /// <param name="share">Of the way from the last step but one to the last.</param>
    internal static void DrawBetween(float share)
    {
        Smoothing.Share = Math.Clamp(share, 0, 0.999f);
        Draw();
        Smoothing.Share = 1;
    }

    /// <summary>Waits until the card has finished all that was handed to it: for measuring.</summary>
    public static void Finish() => Gpu.Gl.Finish();

    /// <summary>The last picture, as the player sees it.</summary>
    public static Texture Picture() => Present.Capture();

    /// <summary>One camera at once, into its texture or the present picture; the window stays as it is.</summary>
    internal static void Render(Camera camera)
    {
        Gpu.FreeLeft();   // captures follow each other also while no pictures are made
        Painter.Follow(waits: true);
        if (camera.Target is { } target)
            Present.DrawInto(target.Fit(), camera);
        else
            Present.DrawAlone(camera);
    }

    /// <summary>A mesh, a figure or particles below a canvas, when the interface's turn has come to them.</summary>
    internal static void DrawWithin(Renderer renderer, Camera? camera) => Present.DrawWithin(renderer, camera);
}
