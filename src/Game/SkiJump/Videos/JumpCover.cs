using SnowTown.Kit.Tools;
using SnowTown.Kit.Values;
using SnowTown.SkiJump.Jumper;

namespace SnowTown.SkiJump.Videos;

/// <summary>Photographs a jumper for the cover of her video: from below and before her, the tower behind.</summary>
sealed class JumpCover
{
    const int Width = 444, Height = 310;

    /// <summary>Where a photographer stands, seen from her feet, where he looks, and how wide.</summary>
    readonly record struct View(Vector3 Place, Vector3 Target, float Lens);

    static readonly View InTheAir = new(new(-1.65f, -0.5f, 3.25f), new(0, 0.95f, 0.4f), 36);
    static readonly View OnSnow = new(new(-1.7f, 0.55f, 4.3f), new(0, 0.95f, 0), 32);

    /// <summary>Seconds after the push-off: then she flies on every hill.</summary>
    readonly LumoFloatRange _captureTimeRange = new(4.9f, 7);

    Camera? _camera;

    /// <summary>Until the next picture.</summary>
    public float Delay => LumoMath.RandomInRange(_captureTimeRange.From, _captureTimeRange.To);

    public Texture? Take(JumpRoleBase role)
    {
        if (Camera.Main is not { } main)
            return null;
        var camera = _camera.OrNone() ?? (_camera = new SceneObject("Cover Camera").Add<Camera>(made => made.Enabled = false));
        camera.CopyFrom(main);
        var view = role.RoleStatus == RoleStatus.Flying ? InTheAir : OnSnow;
        camera.FieldOfView = view.Lens;
        camera.Transform.Position = role.Transform.Position + view.Place;
        camera.Transform.LookAt(role.Transform.Position + view.Target);
        return LumoShot.CaptureScreen(Middle(out var scale), camera, scale, antiAliasing: 4);
    }

    /// <summary>The largest part of the screen with the cover's proportions, in pixels.</summary>
    static Rect Middle(out float scale)
    {
        var (width, height) = (Screen.PixelWidth, Screen.PixelHeight);
        scale = Math.Max((float)Width / width, (float)Height / height);
        var size = new Vector2(Width, Height) / scale;
        return new((width - size.X) / 2, (height - size.Y) / 2, size.X, size.Y);
    }
}
