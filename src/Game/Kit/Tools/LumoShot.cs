namespace SnowTown.Kit.Tools;

/// <summary>Photographs of what a camera sees, kept in memory.</summary>
public static class LumoShot
{
    /// <summary>
    /// Null without a camera. The rectangle in pixels of the screen, from its lower left corner; the scale makes the photograph
    /// smaller or larger. With fixAlpha nothing is behind what is seen.
    /// </summary>
    public static Texture? CaptureScreen(Rect captureRect, Camera? camera = null, float scaleFactor = 1, int antiAliasing = 1, bool fixAlpha = false)
    {
        camera ??= Camera.Main;
        if (camera == null)
        {
            Log.Error("LumoShot->CaptureScreenshot: NO available camera!");
            return null;
        }
        var size = LumoMath.Round(new Vector2(Screen.PixelWidth, Screen.PixelHeight) * scaleFactor);
        var target = new RenderTexture((int)size.X, (int)size.Y, antiAliasing);
        var (oldTarget, oldClear, oldBackground) = (camera.Target, camera.Clear, camera.Background);
        try
        {
            camera.Target = target;
            if (fixAlpha)
                (camera.Clear, camera.Background) = (Clear.Color, Color.Clear);
            camera.Render();
            return LumoTexture.Cut(target.Copy(), LumoMath.Round(LumoMath.Scale(captureRect, scaleFactor)), fixAlpha);
        }
        finally
        {
            (camera.Target, camera.Clear, camera.Background) = (oldTarget, oldClear, oldBackground);
            target.DestroyNow();
        }
    }
}
