using System.IO;
using System.Threading.Tasks;
using SnowTown.Look;

namespace SnowTown.Shell.Map;

// Her picture as she looks today: shown here, and kept as files for places where she isn't.
public sealed partial class GameMapSceneManager
{
    const string characterAvatarImagePathForSmall = "characterAvatarImageSamll", characterAvatarImagePathForBig = "characterAvatarImageBig",
        characterAvatarImagePath = "characterAvatarImage";
    const int LargePixels = 880, SmallPixels = 440;

    static readonly Vector2 mAvatarImageSize = new(85, 84), mAvatarBigImageSize = new(220), mAvatarSmallImageSize = new(36);

    Task _writing = Task.CompletedTask;

    IEnumerator TakeCharacterAvatarImage()
    {
        var (girl, studio) = (CurRole.Object, CaptureAvatarManager.Create(CurRole.Transform));
        girl.ActiveSelf = true;
        girl.SetLayer(CaptureAvatarManager.Layer);
        CurRole.Animation.Play("face_standby");
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        var portrait = studio.CaptureAvatar(LargePixels, LargePixels);
        Bar.Portrait.Texture = portrait;
        Keep(portrait, characterAvatarImagePathForBig, characterAvatarImagePath);
        yield return Wait.EndOfFrame;
        Keep(studio.CaptureAvatar(SmallPixels, SmallPixels), characterAvatarImagePathForSmall);
        studio.Object.Destroy();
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

    static string PathOf(string name) => CaptureAvatarManager.GetAvatarPath(name, "velvetfox");
}
