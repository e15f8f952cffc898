namespace SnowTown.Kit.Tools;

/// <summary>Photographs of what a camera sees, kept in memory.</summary>
public static class LumoShot
{
    /// <summary>
    /// Null without a camera, or for a format that has no colours. The rectangle in pixels of the screen, from its lower left
    /// corner; the scale makes the photograph smaller or larger. With fixAlpha nothing is behind what is seen.
    /// </summary>
    public static Texture? CaptureScreen(
        Rect captureRect, Camera? camera = null, float scaleFactor = 1, TextureFormat format = TextureFormat.RGB24,
            int antiAliasing = 1, bool fixAlpha = false)
    {
        camera ??= Camera.Main;
        if (camera == null)
        {
            Log.Error("LumoShot->CaptureScreenshot: NO available camera!");
            return null;
        }
        if (format == TextureFormat.Alpha8)
        {
            Log.Error($"LumoShot->CaptureScreenshot: texture format [{format}] NOT supported!");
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
            return Cut(target.Copy(), LumoMath.Round(LumoMath.Scale(captureRect, scaleFactor)),
                fixAlpha || format != TextureFormat.RGB24);
        }
        finally
        {
            (camera.Target, camera.Clear, camera.Background) = (oldTarget, oldClear, oldBackground);
            target.DestroyNow();
        }
    }

    /// <summary>As much of the rectangle as there is.</summary>
    internal static Texture Cut(Texture whole, Rect rect, bool keepsAlpha)
    {
        var (x, y) = (Math.Clamp((int)rect.X, 0, whole.Width - 1), Math.Clamp((int)rect.Y, 0, whole.Height - 1));
        var part = new Texture(Math.Clamp((int)rect.Width, 1, whole.Width - x),
            Math.Clamp((int)rect.Height, 1, whole.Height - y));
        for (var row = 0; row < part.Height; row++)
            whole.Pixels().Slice((y + row) * whole.Width + x, part.Width).CopyTo(part.Pixels()[(row * part.Width)..]);
        if (!keepsAlpha)
            foreach (ref var pixel in part.Pixels())
                pixel.A = byte.MaxValue;
        part.Upload();
        return part;
    }
}
