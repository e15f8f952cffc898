using System.Globalization;
using System.IO;
using SnowTown.Kit;
using SnowTown.Look;
using SnowTown.Look.Light;
using SnowTown.Presentation;

namespace SnowTown.Characters.Faces;

public sealed record CaptureAvatarReturnData(string avatarPath, Texture tex);

/// <summary>The sizes in which her portrait is kept.</summary>
public enum CaptureAvatarType
{
    None = 0,
    BigAvatar = 1,
    MiddleAvatar = 2,
    SmallAvatar = 4,
}

/// <summary>Photographs whoever stands before it, with nothing behind her.</summary>
public sealed class CaptureAvatarManager : GameView
{
    /// <summary>It sees only what lies on this one.</summary>
    public const int Layer = 9;

    public Camera m_AvatorCamera { get; set; } = null!;

    /// <summary>Before the face of a girl, if there is one.</summary>
    public static CaptureAvatarManager Create(Transform? girl = null) =>
        LumoLoad.Instantiate<CaptureAvatarManager>("CaptureAvatar", girl, LumoLoad.TransStayOption.Local)!;

    /// <summary>The picture is kept as a file, too.</summary>
    public CaptureAvatarReturnData CaptureAvatar(string name, Vector2 size)
    {
        var picture = CaptureAvatar((int)size.X, (int)size.Y);
        var path = GetAvatarPath(name, string.Create(CultureInfo.InvariantCulture, $"_{size.X}x{size.Y}"));
        SaveAvator(picture, path);
        return new(path, picture);
    }

    public Texture CaptureAvatar(int width, int height) => Develop(Expose(width, height));

    /// <summary>The film of a photograph, for <see cref="Develop"/>: a frame later nothing has to wait for it any more.</summary>
    public RenderTexture Expose(int width, int height)
    {
        var film = new RenderTexture(width, height);
        m_AvatorCamera.Target = film;
        m_AvatorCamera.Render();
        m_AvatorCamera.Target = null;
        return film;
    }

    public static Texture Develop(RenderTexture film)
    {
        var picture = film.Copy(smaller: true);
        film.DestroyNow();
        return picture;
    }

    /// <summary>Of the player's girl.</summary>
    public static string GetAvatarPath(string name) => GetAvatarPath(name, "velvetfox");

    /// <summary>What was photographed of her last; null when there is no such picture yet.</summary>
    public static Texture? ReadAvatar(string name)
    {
        try
        {
            return Texture.Read(File.ReadAllBytes(GetAvatarPath(name)));
        }
        catch (IOException error)
        {
            Log.Info($"No portrait yet: {error.Message}");
            return null;
        }
    }

    /// <summary>Without a picture the image stays as it is.</summary>
    public static void ShowAvatar(Picture image, string name, Vector2 size)
    {
        if (ReadAvatar(name) is not { } portrait)
            return;
        image.Sprite = Sprite.From(portrait);
        image.Object.Sized(size.X, size.Y);
    }

    public static string GetAvatarPath(string name, string size) => Path.Combine(Files.Saved, $"{name}_{size}.png");

    public static void SaveAvator(Texture picture, string path) => Files.Write(path, picture.ToPng());

    [Template("CaptureAvatar")]
    static void Look(SceneObject root)
    {
        root.Transform.LocalPosition = new(0, 1.09f, 1.1f);
        root.Transform.LocalAngles = new(0, 180, 0);
        var light = root.Add<Lighting>(light =>
        {
            PlaceLights.Room(light);
            light.ShadowRadius = 1;
            light.Enabled = false;   // the place around keeps its own
        });
        var camera = root.Add<Camera>(camera =>
        {
            (camera.FieldOfView, camera.Background, camera.Light) = (25, default, light);
            (camera.Layers, camera.Enabled) = (1u << Layer, false);
        });
        root.Add<CaptureAvatarManager>(manager => manager.m_AvatorCamera = camera);
    }
}
