using System.IO;
using System.Threading.Tasks;
using SnowTown.Look;
using SnowTown.Look.Light;

namespace SnowTown.Shell.Map;

// Her picture as she looks today: shown here, and kept as files for places where she isn't.
public sealed partial class GameMapSceneManager
{
    const string characterAvatarImagePathForSmall = "characterAvatarImageSamll", characterAvatarImagePathForBig = "characterAvatarImageBig",
        characterAvatarImagePath = "characterAvatarImage";
    const int LargePixels = 880, SmallPixels = 440;
    const int PortraitLayer = 9;

    static readonly Vector2 mAvatarImageSize = new(85, 84), mAvatarBigImageSize = new(220), mAvatarSmallImageSize = new(36);

    Task _writing = Task.CompletedTask;

    IEnumerator TakeCharacterAvatarImage()
    {
        var (girl, camera) = (CurRole.Object, PortraitCamera());
        girl.ActiveSelf = true;
        girl.SetLayer(PortraitLayer);
        CurRole.Animation.Play("face_standby");
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        var portrait = Photograph(camera, LargePixels);
        Bar.Portrait.Texture = portrait;
        Keep(portrait, characterAvatarImagePathForBig, characterAvatarImagePath);
        yield return Wait.EndOfFrame;
        Keep(Photograph(camera, SmallPixels), characterAvatarImagePathForSmall);
        camera.Object.Destroy();
        girl.SetLayer(0);
        girl.ActiveSelf = false;
    }

    // ---- for whoever wants to show it; without a file the image stays as it is ----

    public void SetAvatarImage(Picture image) => Show(image, characterAvatarImagePath, mAvatarImageSize);
    public void SetBigAvatarImage(Picture image) => Show(image, characterAvatarImagePathForBig, mAvatarBigImageSize);
    public void SetSmallAvatarImage(Picture image) => Show(image, characterAvatarImagePathForSmall, mAvatarSmallImageSize);

    void Show(Picture image, string name, Vector2 size)
    {
        _writing.Wait();
        try
        {
            if (Texture.Read(File.ReadAllBytes(PathOf(name))) is not { } portrait)
                return;
            image.Sprite = Sprite.From(portrait);
            image.Object.Sized(size.X, size.Y);
        }
        catch (IOException error)
        {
            Log.Info($"No portrait yet: {error.Message}");
        }
    }

    protected override void OnUnRegister()
    {
        _writing.Wait();
        base.OnUnRegister();
    }

    Camera PortraitCamera()
    {
        var eye = new SceneObject("PortraitCamera", CurRole.Transform);
        eye.Transform.LocalPosition = new(0, 1.09f, 1.1f);
        eye.Transform.LocalAngles = new(0, 180, 0);
        var light = eye.Add<Lighting>(light =>
        {
            PlaceLights.Room(light);
            light.Enabled = false;   // the town keeps its own
        });
        return eye.Add<Camera>(camera =>
        {
            (camera.FieldOfView, camera.Background, camera.Light) = (25, default, light);
            (camera.Layers, camera.Enabled) = (1u << PortraitLayer, false);
        });
    }

    static Texture Photograph(Camera camera, int pixels)
    {
        var target = new RenderTexture(pixels, pixels, 4);
        camera.Target = target;
        camera.Render();
        var picture = new Texture(pixels, pixels) { Smaller = true };
        target.Pixels().CopyTo(picture.Pixels());
        camera.Target = null;
        target.DestroyNow();
        return picture;
    }

    /// <summary>Beside the game: she shouldn't wait for the disk.</summary>
    void Keep(Texture picture, params string[] names)
    {
        var paths = names.Select(PathOf).ToArray();
        _writing = Task.WhenAll(_writing, Task.Run(() =>
        {
            var png = picture.ToPng();
            foreach (var path in paths)
                Files.Write(path, png);
        }));
    }

    static string PathOf(string name) => Path.Combine(Files.Saved, $"{name}_velvetfox.png");
}
