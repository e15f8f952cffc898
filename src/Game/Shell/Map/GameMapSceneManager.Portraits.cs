using System.Threading.Tasks;
using SnowTown.Characters.Faces;

namespace SnowTown.Shell.Map;

// Her picture as she looks today: shown here, and kept as files for places where she isn't.
public sealed partial class GameMapSceneManager
{
    const string characterAvatarImagePathForSmall = "characterAvatarImageSamll",
        characterAvatarImagePathForBig = "characterAvatarImageBig",
        characterAvatarImagePath = "characterAvatarImage";
    const int Pixels = 880;   // the small one is half as large

    static readonly Vector2 mAvatarImageSize = new(85, 84), mAvatarBigImageSize = new(220), mAvatarSmallImageSize = new(36);

    /// <summary>Clips, and the share of each at which her face says it most.</summary>
    static readonly (string Clip, float At)[] Moods = [("face_surprise_1", 0.4f), ("face_funny_1", 0.4f)];

    readonly List<Texture> _faces = [];
    Task _writing = Task.CompletedTask;

    /// <summary>Her face as she looks today: calm, then surprised, then laughing.</summary>
    public IReadOnlyList<Texture> Faces => _faces;

    /// <summary>Until then she can't be lent to anybody.</summary>
    public bool IsPhotographingHer => _faces.Count <= Moods.Length;

    IEnumerator TakeCharacterAvatarImage()
    {
        var (girl, studio) = (CurRole.Object, CaptureAvatarManager.Create(CurRole.Transform));
        girl.ActiveSelf = true;
        girl.SetLayer(CaptureAvatarManager.Layer);
        CurRole.Animation.Play("face_standby");
        yield return Wait.Until(() => Graphics.IsReady);
        yield return OpenEyes();
        var film = studio.Expose(Pixels, Pixels);
        yield return null;
        var portrait = CaptureAvatarManager.Develop(film);
        Bar.Portrait.Texture = portrait;
        _faces.Add(portrait);
        _writing = Task.Run(() => Keep(portrait));   // she shouldn't wait for the disk
        foreach (var (clip, at) in Moods)
        {
            CurRole.Animation.animator.Play(clip, at);
            yield return OpenEyes();
            _faces.Add(studio.CaptureAvatar(Pixels / 2, Pixels / 2));
        }
        studio.Object.Destroy();
        girl.SetLayer(0);
        girl.ActiveSelf = false;
    }

    IEnumerator OpenEyes()
    {
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        yield return Wait.Until(() => CurRole.Animation.Object.Get<LivingFigure>() is not { IsBlinking: true });
    }

    // ---- for whoever wants to show it; without a file the image stays as it is ----

    public void SetAvatarImage(Picture image) => Show(image, characterAvatarImagePath, mAvatarImageSize);
    public void SetBigAvatarImage(Picture image) => Show(image, characterAvatarImagePathForBig, mAvatarBigImageSize);
    public void SetSmallAvatarImage(Picture image) => Show(image, characterAvatarImagePathForSmall, mAvatarSmallImageSize);

    void Show(Picture image, string name, Vector2 size)
    {
        _writing.Wait();
        CaptureAvatarManager.ShowAvatar(image, name, size);
    }

    protected override void OnUnRegister()
    {
        _writing.Wait();
        base.OnUnRegister();
    }

    static void Keep(Texture portrait)
    {
        var png = portrait.ToPng();
        Files.Write(PathOf(characterAvatarImagePathForBig), png);
        Files.Write(PathOf(characterAvatarImagePath), png);
        Files.Write(PathOf(characterAvatarImagePathForSmall), Half(portrait).ToPng());
    }

    static Texture Half(Texture large)
    {
        var small = new Texture(large.Width / 2, large.Height / 2);
        var from = large.Pixels();
        var to = small.Pixels();
        for (var i = 0; i < to.Length; i++)
        {
            var at = i / small.Width * 2 * large.Width + i % small.Width * 2;
            to[i] = Middle(from[at], from[at + 1], from[at + large.Width], from[at + large.Width + 1]);
        }
        return small;
    }

    /// <summary>What can't be seen has no colour to give.</summary>
    static Rgba Middle(Rgba a, Rgba b, Rgba c, Rgba d)
    {
        var sum = Math.Max(1, a.A + b.A + c.A + d.A);
        return new(Of(a.R, b.R, c.R, d.R), Of(a.G, b.G, c.G, d.G), Of(a.B, b.B, c.B, d.B), (byte)(sum / 4));

        byte Of(int p, int q, int r, int s) => (byte)((p * a.A + q * b.A + r * c.A + s * d.A) / sum);
    }

    static string PathOf(string name) => CaptureAvatarManager.GetAvatarPath(name);
}
