using System.Runtime;
using System.Threading.Tasks;
using SkiaSharp;
using SnowTown.Data;
using SnowTown.Kit.Album;
using SnowTown.Kit.Holders;
using SnowTown.Look;

namespace SnowTown.Start;

/// <summary>While the window opens, other threads do what the start would otherwise wait for.</summary>
public static class HeadStart
{
    public static void Begin()
    {
        // The runtime notes which methods it has to compile, and compiles them ahead in the next start.
        ProfileOptimization.SetProfileRoot(Files.Temporary);
        ProfileOptimization.StartProfile("start.profile");
        _ = Task.Run(WarmPainter);
        _ = Task.Run(() => SavedJson.Prepare(ShippedDatabase.All<LumoHolderBase>()));
        _ = Task.Run(PhotoAlbum.RemoveUnfinished);
        if (!OperatingSystem.IsWindows())   // there the window has the program's own, drawn for each size
            _ = Task.Run(PaintWindowIcon);
    }

    /// <summary>The first shade of a run takes it a tenth of a second.</summary>
    static void WarmPainter()
    {
        using var picture = new SKBitmap(1, 1);
        using var canvas = new SKCanvas(picture);
        using var shade = SKShader.CreateLinearGradient(default, new(1, 1), [SKColors.White, SKColors.Black],
            SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shade, IsDither = true };
        canvas.DrawPaint(paint);
    }

    static void PaintWindowIcon()
    {
        var icon = Sprite.Draw(128, 128, canvas => GameIcon.Paint(canvas, 128)).ToTexture();
        App.Post(() => Window.ShowIcon(icon));
    }
}
