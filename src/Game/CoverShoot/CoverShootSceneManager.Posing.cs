using SnowTown.Characters.Motion;
using SnowTown.CoverShoot.Covers;
using SnowTown.CoverShoot.Photos;

namespace SnowTown.CoverShoot;

// What she does for the camera.
public sealed partial class CoverShootSceneManager
{
    const float Struck = 0.8f, BlinkPatience = 0.3f;   // seconds
    const float Settled = 0.9f;   // seconds: nobody jumps from one pose into another
    const float TowardsMagazine = -18;

    static readonly Vector3 BesideHer = new(0, 0.74f, 0), AsidePlace = new(1.02f, 0, 0.3f);

    const int PreviewHeight = 330;

    const float Curious = 0.5f, TurnsHead = 0.25f;   // share, seconds
    const float BeforeCamera = 2;                    // metres: there she sees what lies on the screen

    readonly Transform _seen = new SceneObject("Seen").Transform;
    SceneObject? _watched;

    LivingFigure Life => CurRole.Animation.animator.Object.Get<LivingFigure>()!;

    /// <summary>On all six covers, in today's clothes. A frame may pass until they are there.</summary>
    public LoadOperation<Texture[]>? Previews { get; private set; }

    /// <summary>
    /// Nobody sees her behind the white: whoever was just winding up for a pose, or fidgeting, stands in it when the picture is
    /// taken. And her eyes are open.
    /// </summary>
    IEnumerator HoldPose()
    {
        var body = CurRole.Animation;
        if (!CoverShootAnimData.IsPose(body.CurrAnimData)
            || body.animator.Place * body.GetAnimatinClipLength(body.CurrAnimData!) < Struck)
            Strike(_poses.NextPose());
        yield return null;
        var until = Clock.Now + BlinkPatience;
        yield return Wait.Until(() => !Life.IsBlinking || Clock.Now > until);
    }

    /// <summary>She follows something on the screen; null: she has eyes for the camera again.</summary>
    public void Watch(SceneObject? thing)
    {
        var life = Life;
        _watched = thing;
        life.LookAt = thing == null ? null : _seen;
        Tween.Value(_seen.Object, life.Attention, thing == null ? 0 : Curious, TurnsHead, share => life.Attention = share);
    }

    void FollowWatched()
    {
        if (_watched.Exists())
            _seen.Position = Camera.Main!.ToWorld(Interface.ToScreen(_watched!.Transform.Position), BeforeCamera);
    }

    /// <summary>She is the same girl in the next scene.</summary>
    void ForgetWatched()
    {
        Tween.Cancel(_seen.Object);
        (_watched, Life.LookAt, Life.Attention) = (null, null, 0);
    }

    void Strike(QWAnimationData pose)
    {
        CurRole.Animation.Play(pose);
        CurRole.Animation.animator.Step(Settled);
    }

    /// <summary>She hops aside to see her magazine, hands on her cheeks.</summary>
    public void Admire()
    {
        const float hopSeconds = 0.9f;
        var middle = new SceneObject("Middle", Object.Transform).Transform;
        middle.Position = BesideHer;
        m_CameraControl.StepBack(middle);
        Covers.Fit(0);
        _poses.Deal(2);
        Tween.Move(CurRole.Object, AsidePlace, hopSeconds).With(Ease.InOutSine);
        Tween.Turn(CurRole.Object, new(0, TowardsMagazine, 0), hopSeconds);
        CurRole.Animation.PlayList([new("du_standby3", "", WrapMode.Once), new("photo_pose09", "", WrapMode.Once)]);
    }

    IEnumerator TakePreviews()
    {
        yield return Wait.Until(() => Graphics.IsReady);
        var body = CurRole.Animation.animator;
        body.Play("photo_pose01");
        body.Step(Settled);
        var girl = Eye.Take(CurRole, CoverFraming.Whole, (int)(PreviewHeight * CoverFraming.Ratio), PreviewHeight);
        CurRole.Animation.Play("du_standby1");
        var (name, friends) = (gameGlobalData.curRoleInfos.name,
            CoverDesign.All.Select(design => Resources.Get<Texture>($"Friends/{design.Friend}")!).ToList());
        var font = Font.For(name);
        Previews = Background.Run(() => CoverDesign.All.Zip(friends).AsParallel().AsOrdered()
            .Select(pair => new CoverPage(pair.First, girl, CoverFraming.Whole, (name, font), pair.Second).Print()).ToArray());
    }
}
