using SnowTown.Characters.Roles;
using SnowTown.Kit;
using SnowTown.Kit.Sounds;
using SnowTown.Look;
using SnowTown.Look.Light;

namespace SnowTown.Shell.Stars;

/// <summary>
/// Her great moment: an eye of its own sees her alone, at the left and from the front, wherever she stands or sits. So nothing covers
/// her, and the place behind may sink into the dark. She throws up her arms, and her eyes follow what she has won.
/// </summary>
public sealed class Triumph : SceneComponent
{
    const int Layer = 9;
    const float FromItsSide = 14;       // degrees
    const float BustHeight = 0.87f;     // against its width with raised arms
    const float PrizeIsNearer = 0.8f;   // share of the way from the viewer to her
    const float ShoutsAfter = 0.25f;    // seconds, until her arms are up
    const string Shout = "voice/player@free_jump01";

    LivePicture _sheet = null!;
    Transform _prize = null!;
    Camera _eye = null!;
    LumoRoleEntity? _girl;
    Transform? _lookedAt;

    Func<Taken> _taken = null!;

    /// <summary>Seconds. After them her own clip goes on, and her eyes come back to the viewer. 0: there is nothing to cheer at.</summary>
    public float Cheers { get; set; } = float.PositiveInfinity;

    /// <param name="prize">On any sheet.</param>
    /// <param name="taken">What others need in the window as it is; she stays clear of it.</param>
    public static Triumph Add(SceneObject parent, SceneObject prize, Func<Taken> taken) => Ui.Layer(parent, "Triumph").Add<Triumph>(triumph =>
        (triumph._prize, triumph._taken, triumph._sheet) = (prize.Transform, taken, triumph.Object.Add<LivePicture>(sheet => sheet.TakesTouches = false)));

    /// <summary>Some places have a girl of their own, dressed for them.</summary>
    static LumoRoleEntity? Present =>
        LumoRoot.GetInstance<LumoRoleControl>()?.CurRole is { Object.Active: true } girl ? girl : SceneObject.FindFirst<LumoRoleEntity>();

    static LivingFigure Life(LumoRoleEntity girl) => girl.Animation.animator.Object.Get<LivingFigure>()!;

    /// <summary>Her place has her back, while the last picture may still fade.</summary>
    public void End()
    {
        if (!_girl.Exists())
            return;
        _eye.Enabled = false;
        Move(_girl.Object, Layer, 0);
        (Life(_girl).CheersAt, Life(_girl).LookAt) = (null, _lookedAt);
        _girl = null;
    }

    protected override void OnStart()
    {
        if (Present is not { } girl || Camera.Main is not { } main)
            return;
        _girl = girl;
        main.Layers &= ~(1u << Layer);
        Move(girl.Object, 0, Layer);
        _eye = new SceneObject("TriumphEye").Add<Camera>(camera => (camera.FieldOfView, camera.Layers, camera.Background) = (20, 1u << Layer, default));
        Fit();
        _eye.Light = _eye.Object.Add<Lighting>(light => PlaceLights.Triumph(light, _eye.Transform.Rotation));
        Screen.Resized += Fit;
        (_lookedAt, Life(girl).LookAt) = (Life(girl).LookAt, _eye.Transform);
        if (Cheers > 0)
            Run(Cheer());
    }

    protected override void OnFrame()
    {
        if (_girl.Exists() && Life(_girl).CheersAt is { } prize)
            prize.Position = _eye.ToWorld(
                Interface.ToScreen(_prize.Position), Vector3.Distance(_eye.Transform.Position, _girl.Transform.Position) * PrizeIsNearer);
    }

    protected override void OnDestroyed()
    {
        End();
        Screen.Resized -= Fit;
        if (!_eye.Exists())
            return;
        _eye.Target?.Destroy();
        _eye.Object.Destroy();
    }

    void Fit()
    {
        if (!_girl.Exists())
            return;
        _eye.Target?.Destroy();
        _sheet.Texture = _eye.Target = new RenderTexture((int)Screen.PixelWidth, (int)Screen.PixelHeight, 4);
        var taken = _taken();
        var above = Screen.Height - taken.Bottom - (Screen.Width - taken.Left - taken.Right) * BustHeight;   // the lower edge cuts her off, not the air
        Viewpoint.Of(_eye, _girl, Framing.Bust, taken with { Top = MathF.Max(taken.Top, above) }, FromItsSide).Show(_eye);
    }

    IEnumerator Cheer()
    {
        Life(_girl!).CheersAt = _eye.Object.Child("Prize").Transform;
        yield return Wait.Seconds(ShoutsAfter);
        LumoAudio.PlaySound(LumoAudioID.Button_Click_17);
        LumoAudio.PlaySound(Shout);
        yield return Wait.Seconds(Cheers);
        if (_girl.Exists())
            Life(_girl).CheersAt = null;
    }

    /// <summary>What hangs on her for other eyes stays theirs.</summary>
    static void Move(SceneObject part, int from, int to)
    {
        if (part.Layer == from)
            part.Layer = to;
        foreach (var child in part.Transform.Children)
            Move(child.Object, from, to);
    }
}
