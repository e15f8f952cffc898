/*
 * Takes one cover photo, shows it large, lets it fly into its slot and looks after the temporary
 * PNG behind it. TakeShoot runs CaptureScreenshot and then DelayMove; PrintLarge repeats the
 * picture later from the stored _shot, so it needs a TakeShoot before it. Pages are printed in the
 * background while the coroutine waits. Saves and deletes are chained on _writing, so they reach
 * the disk in the order of the calls. SavePath tells who owns the file: when it is empty, this
 * view has nothing to delete.
 */
using System.IO;
using System.Threading.Tasks;
using SnowTown.Characters.Roles;
using SnowTown.CoverShoot.Covers;
using SnowTown.CoverShoot.Photos;
using SnowTown.Kit;
using SnowTown.Kit.Sounds;
using SnowTown.Kit.Tools;
using SnowTown.Look;
using SnowTown.Presentation;
using SnowTown.Records;

namespace SnowTown.CoverShoot;

/// <summary>
/// The numbers count: they index CoverFraming.All, place the slots and lead to the next view and
/// camera place. Keep them without gaps from 0.
/// </summary>
public enum CoverPhotoID
{
    CS_Cover_01 = 0,
    CS_Cover_02 = 1,
    CS_Cover_03 = 2,
}

/// <summary>A place for one photo: takes it, shows it in the middle of the screen and lets it fly here.</summary>
public sealed class CoverShootPhotoView : GameView
{
    const int PrintWidth = 1440, PrintHeight = 1803;   // 12 x 15 centimetres, sharp on paper
    /// <summary>
    /// InSlot brings the photo, 578 wide, to 578 * 0.27 = 156, the slot's width in windows of at
    /// least 1200.
    /// </summary>
    const float InSlot = 0.27f, Swells = 1.2f, SwellSeconds = 0.3f, FlySeconds = 0.5f, Margin = 10;

    LumoMainController m_MainControl = null!;
    /// <summary>
    /// Pose, design, framing and name of the last photo; null until CaptureScreenshot has run.
    /// </summary>
    CoverShot? _shot;
    Texture? m_ShotTexture;
    /// <summary>
    /// The end of the chain of disk work. It starts completed, so the first save needn't wait for
    /// anything.
    /// </summary>
    Task _writing = Task.CompletedTask;

    [Inject] public CSCoverShowSingal m_CoverShowSingal { get; set; } = null!;
    [Inject] public LumoRoleControl roleControl { get; set; } = null!;
    [Inject] public GameGlobalData gameGlobalData { get; set; } = null!;

    public CoverPhotoID m_PhotoID { get; set; }
    public SceneObject m_Selected { get; set; } = null!;
    public Picture m_Photo { get; set; } = null!;

    /// <summary>The photo with its white edge: what flies.</summary>
    public SceneObject Paper { get; set; } = null!;
    public CSCoverControl Covers { get; set; } = null!;
    internal Photographer Eye { get; set; } = null!;

    public CoverPhotoID PhotoID => m_PhotoID;
    public Picture Photo => m_Photo;

    /// <summary>Its file; empty before the first photo, and once the album has it.</summary>
    public string SavePath { get; set; } = "";

    LumoRoleEntity Girl => roleControl.CurRole!;

    protected override void OnStart()
    {
        base.OnStart();
        m_MainControl = LumoMainController.Instance!;
    }

    // ---- the click ----

    public IEnumerator TakeShoot()
    {
        yield return CaptureScreenshot();
        yield return DelayMove();
    }

    IEnumerator CaptureScreenshot()
    {
        m_CoverShowSingal.Dispatch(true);
        var name = gameGlobalData.curRoleInfos.name;
        // Has to be set before the picture is taken: GetScreenShotWithRatio reads its framing.
        _shot = new(new HeldPose(Girl), Covers.Design, CoverFraming.All[(int)m_PhotoID], (name, Font.For(name)));
        var page = Page(_shot, GetScreenShotWithRatio(CoverFraming.Ratio));
        var printing = Background.Run(() => page.Print());
        yield return printing;
        // The picture lets go of the old texture before that is destroyed.
        m_Photo.Sprite = null;
        m_ShotTexture.OrNone()?.Destroy();
        m_ShotTexture = printing.Value!;
        m_Photo.Sprite = Sprite.From(m_ShotTexture);
        // Comes before Keep, which overwrites the path that DeleteFile needs.
        DeleteFile();   // of the shoot before
        Keep($"shot_{QWTool.GetTime()}.png", m_ShotTexture);
        // Only now, with the new sprite in place, may the manager let the white fade.
        m_CoverShowSingal.Dispatch(false);
    }

    /// <summary>She alone, as high or as wide as the screen.</summary>
    Texture GetScreenShotWithRatio(float ratio)
    {
        // Cuts the larger side down to the ratio. With a ratio of 0.8, a screen of 1920 x 1080
        // gives 864 x 1080, and one of 600 x 1000 gives 600 x 750.
        var (width, height) = (Screen.PixelWidth, Screen.PixelHeight);
        if (width / (float)height > ratio)
            width = (int)(height * ratio);
        else
            height = (int)(width / ratio);
        return Eye.Take(Girl, _shot!.Framing, width, height);
    }

    static CoverPage Page(CoverShot shot, Texture girl) =>
        new(shot.Design, girl, shot.Framing, shot.Name, Resources.Get<Texture>($"Friends/{shot.Design.Friend}")!);

    IEnumerator DelayMove()
    {
        m_MainControl.TouchEnable = false;
        // The middle of the screen as seen from the slot. Paper is the slot's child, so the flight
        // home ends at zero.
        var middle = Interface.PointOn(Transform, new Vector2(Screen.Width, Screen.Height) / 2);
        (Paper.Transform.LocalPosition, Paper.Transform.LocalScale, Paper.Transform.LocalAngles) =
            (new(middle, 0), new(InMiddle), default);
        Paper.ActiveSelf = true;
        Tween.Scale(Paper, new(Swells * InMiddle), SwellSeconds).With(Ease.OutQuad);
        yield return Wait.Seconds(SwellSeconds);
        Tween.Scale(Paper, new(InMiddle), SwellSeconds).With(Ease.OutQuad);
        yield return Wait.Seconds(SwellSeconds);
        Tween.Move(Paper, Vector3.Zero, FlySeconds).With(Ease.OutQuad);
        Tween.Scale(Paper, new(InSlot), FlySeconds).With(Ease.OutQuad);
        // The turn has two halves, to 180 and then to 356 or 364 degrees, while move and scale run
        // through both.
        Tween.Turn(Paper, new(0, 0, 180), FlySeconds / 2).With(Ease.Linear);
        yield return Wait.Seconds(FlySeconds / 2);
        Tween.Turn(Paper, new(0, 0, 360 + Askew), FlySeconds / 2).With(Ease.OutQuad);
        yield return Wait.Seconds(FlySeconds / 2);
        Ui.Glitter(Object, 100, size: 68);
        m_MainControl.TouchEnable = false;
        LumoAudio.PlaySound(LumoAudioID.Button_Click_17);
        SetSelectedEnable(true);
    }

    /// <summary>At its largest, too, all of it is seen: with her name, which stands below.</summary>
    float InMiddle
    {
        get
        {
            // Dividing by Swells leaves room for the swelling. A window 600 wide allows 580 / 614
            // / 1.2 = 0.79; the tighter side decides, and 1 is the limit.
            var room = (new Vector2(Screen.Width, Screen.Height) - new Vector2(2 * Margin)) / Paper.Area.Size / Swells;
            return MathF.Min(1, MathF.Min(room.X, room.Y));
        }
    }

    float Askew => m_PhotoID == CoverPhotoID.CS_Cover_02 ? 4 : -4;

    public void ClearImage()
    {
        m_Photo.Sprite = null;
        Paper.ActiveSelf = false;
    }

    public void SetSelectedEnable(bool enable) => m_Selected.ActiveSelf = enable;

    // ---- its file ----

    /// <summary>Takes the same picture again, large enough for paper, and puts it in the place of the small file.</summary>
    public IEnumerator PrintLarge()
    {
        // Remembers how she stands now. There is no yield before she is put back, so the borrowed
        // pose lasts only for the picture.
        var now = new HeldPose(Girl);
        _shot!.Pose.Strike();
        var girl = Eye.Take(Girl, _shot.Framing, PrintWidth, PrintHeight);
        now.Strike();
        var page = Page(_shot, girl);
        var printing = Background.Run(() => page.Print());
        yield return printing;
        DeleteFile();
        yield return Keep($"{App.Name} {Clock.Date:yyyy-MM-dd HH.mm.ss}.png", printing.Value!);
    }

    /// <summary>The disk may take its time. Done when the file is there.</summary>
    LoadOperation<Task> Keep(string file, Texture picture)
    {
        // The path is known at once, the file comes later: who needs the file waits for the
        // returned operation.
        SavePath = Path.Combine(Files.Temporary, file);
        var writing = _writing = _writing.ContinueWith(_ => QWShot.SaveTexture(file, picture));
        return Background.Run(() =>
        {
            writing.Wait();
            return writing;
        });
    }

    public void DeleteFile()
    {
        // The path is copied and cleared first, so a second call does nothing, and a file whose
        // path was cleared by its new owner stays.
        if (SavePath is not { Length: > 0 } path)
            return;
        SavePath = "";
        _writing = _writing.ContinueWith(_ => File.Delete(path));
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // When the scene ends, the picture may be gone before this view; the texture is this
        // view's own and is freed in either case.
        if (!m_Photo.IsDestroyed)
            m_Photo.Sprite = null;
        m_ShotTexture.OrNone()?.Destroy();
    }
}
