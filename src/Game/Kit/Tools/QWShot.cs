using System.IO;
using SnowTown.Foundation.Extensions;

namespace SnowTown.Kit.Tools;

/// <summary>
/// Photographs of what cameras see now, and picture files. Rectangles are in pixels of the screen, from its lower left corner;
/// without a camera the scene's own takes the picture. The caller owns what it gets.
/// </summary>
public static class QWShot
{
    static Vector2 ScreenSize => new(Screen.PixelWidth, Screen.PixelHeight);

    /// <summary>The whole screen, smaller or larger.</summary>
    public static Texture GetScreenShot(float ratio) => Shoot([Camera.Main], ScreenSize * ratio);

    /// <summary>The middle of the screen, as wide as so many units on a screen that is 768 of them high.</summary>
    public static Texture GetScreenShotWithWidth(float designWidth, Camera? camera = null, bool keepsAlpha = false)
    {
        var width = MathF.Min((int)(ScreenSize.Y / 768 * designWidth), ScreenSize.X);
        return Shoot([camera ?? Camera.Main], ScreenSize, new((ScreenSize.X - width) / 2, 0, width, ScreenSize.Y),
            keepsAlpha: keepsAlpha);
    }

    /// <summary>All that the camera sees, in the size of the rectangle.</summary>
    public static Texture GetScreenShotWithRect(Rect rect, Camera? camera = null, bool keepsAlpha = false) =>
        Shoot([camera ?? Camera.Main], rect.Size, keepsAlpha: keepsAlpha);

    /// <summary>A part of the screen with smooth edges.</summary>
    public static Texture GetScreenShotWithRectaa(Rect rect, Camera? camera = null) =>
        Shoot([camera ?? Camera.Main], ScreenSize, rect, samples: 4);

    /// <summary>Later cameras draw over earlier ones.</summary>
    public static Texture CaptureCameras(Rect rect, IEnumerable<Camera?> cameras) => Shoot(cameras, ScreenSize, rect);

    static Texture Shoot(IEnumerable<Camera?> cameras, Vector2 size, Rect? part = null, int samples = 1, bool keepsAlpha = false)
    {
        var film = new RenderTexture((int)size.X, (int)size.Y, samples);
        foreach (var camera in cameras.Where(camera => camera.Exists()))
        {
            var before = camera!.Target;
            camera.Target = film;
            camera.Render();
            camera.Target = before;
        }
        var whole = film.Copy();
        film.DestroyNow();
        return LumoShot.Cut(whole, part ?? new(0, 0, whole.Width, whole.Height), keepsAlpha);
    }

    public static Texture ScaleTexture(Texture source, int width, int height)
    {
        var scaled = new Texture(width, height);
        for (var i = 0; i < width * height; i++)
            scaled.Pixels()[i] = source.Sample(new(i % width / (float)width, i / width / (float)height), smooth: true).ToRgba();
        return scaled;
    }

    // ---- files ----

    /// <summary>For a while. Returns its path; empty without a picture, or when the disk refuses.</summary>
    public static string SaveTexture(string fileName, Texture? texture)
    {
        var path = Files.Inside(Files.Temporary, fileName);
        return texture != null && Files.Write(path, texture.ToPng()) ? path : "";
    }

    public static void SaveTextureToPersistentDataPath(Texture texture, string name) =>
        Files.Write(GetTexturePersistentDataPath(name), texture.ToPng());

    public static string GetTexturePersistentDataPath(string name) => Files.Inside(Files.Saved, name + ".png");

    public static void DeleteTextureInPersistentDataPath(string name) => File.Delete(GetTexturePersistentDataPath(name));
}
