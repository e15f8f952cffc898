using SnowTown.Characters.Roles;
using SnowTown.Kit.Sounds;
using SnowTown.Look;
using SnowTown.Look.Light;

namespace SnowTown.Shell.Stars;

/// <summary>
/// Her great moment: an eye of its own sees her alone and from the front, wherever she stands or sits. So nothing covers her, and
/// the place behind may sink into the dark. She leaps for joy, and her eyes follow what she has won.
/// </summary>
public sealed class Triumph : SceneComponent
{
    const string Clip = "clip/star_won", Shout = "voice/player@free_jump02";
    const int Layer = 9, Unseen = 11;
    const uint Hers = 1u << Layer | 1u << Unseen;
    const float FromItsSide = 14;       // degrees
    const float PrizeIsNearer = 0.8f;   // share of the way from the viewer to her
    const float ShoutsAfter = 0.25f, ChimesAfter = 0.25f;   // seconds, until she leaps, and then
    const int MostLines = 1080;         // of her picture: nobody sees more
    const float SimpleShare = 0.75f;    // of them without a graphics card, as of all figures

    // Of her, in metres.
    const float Width = 0.74f, Lowest = 0.66f, Highest = 1.50f;

    static readonly string[] HeldBy = ["Bip001 L Hand", "Bip001 R Hand", "Bip001 L Foot", "Bip001 R Foot"];

    LivePicture _sheet = null!;
    Transform _prize = null!;
    Camera _eye = null!;
    LumoRoleEntity? _girl;
    Transform? _lookedAt;

    Func<Taken> _taken = null!;

    /// <summary>
    /// Seconds. After them her own clip goes on, and her eyes come back to the viewer. 0: there is nothing to cheer at.
    /// </summary>
    public float Cheers { get; set; } = float.PositiveInfinity;

    /// <param name="prize">On any sheet.</param>
    /// <param name="taken">What others need of the window as it is.</param>
    public static Triumph Add(SceneObject parent, SceneObject prize, Func<Taken> taken) =>
        Ui.Layer(parent, "Triumph").Add<Triumph>(triumph =>
        (triumph._prize, triumph._taken, triumph._sheet) =
            (prize.Transform, taken, triumph.Object.Child("Picture").Add<LivePicture>(sheet => sheet.TakesTouches = false)));

    static LivingFigure Life(LumoRoleEntity girl) => girl.Animation.animator.Object.Get<LivingFigure>()!;

    /// <summary>Her place has her back, while the last picture may still fade.</summary>
    public void End()
    {
        if (!_girl.Exists())
            return;
        _eye.Enabled = false;
        if (Camera.Main is { Layers: not 0 } place)
            place.Layers |= Hers;
        Move(_girl.Object, Layer, 0);
        Move(_girl.Object, Unseen, 0);
        (Life(_girl).Rejoicing, Life(_girl).LookAt) = (null, _lookedAt);
        _girl = null;
    }

    protected override void OnStart()
    {
        if (SceneObject.FindFirst<GameGenericSceneBase>()?.Winner is not { } girl)
            return;
        _girl = girl;
        Move(girl.Object, 0, Layer);
        foreach (var part in HeldBy)   // nobody leaps with a fork or on skis
            Move(girl.Animation.animator.Transform.Find(part)!.Object, Layer, Unseen);
        _eye = new SceneObject("TriumphEye")
            .Add<Camera>(camera => (camera.FieldOfView, camera.Layers, camera.Background) = (20, 1u << Layer, default));
        Fit();
        _eye.Light = _eye.Object.Add<Lighting>(light =>
        {
            PlaceLights.Triumph(light, _eye.Transform.Rotation);
            light.Enabled = false;   // the place keeps its own
        });
        Screen.Resized += Fit;
        (_lookedAt, Life(girl).LookAt) = (Life(girl).LookAt, _eye.Transform);
        Run(Rejoice(Life(girl)));
    }

    protected override void OnFrame()
    {
        if (_girl.Exists() && Life(_girl).Rejoicing is { At: var prize })
            prize.Position = _eye.ToWorld(
                Interface.ToScreen(_prize.Position),
                    Vector3.Distance(_eye.Transform.Position, _girl.Transform.Position) * PrizeIsNearer);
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

    /// <summary>Her picture is no wider than her part of the window.</summary>
    void Fit()
    {
        if (!_girl.Exists())
            return;
        var taken = _taken();
        var width = Screen.Width - taken.Right;
        var lines = MathF.Min(Screen.PixelHeight, MostLines) * (Screen.Quality == Quality.Low ? SimpleShare : 1);
        _sheet.Sized(width, Screen.Height).At(Corner.Left, width / 2, 0);
        _eye.Target?.Destroy();
        _sheet.Texture = _eye.Target = new RenderTexture((int)(lines * width / Screen.Height), (int)lines, 4);

        var body = _girl.Animation.animator.Transform;
        var (low, high) = (body.ToWorld(new(0, Lowest, 0)), body.ToWorld(new(0, Highest, 0)));
        var size = new Vector2(Width / (Highest - Lowest), 1) * Vector3.Distance(low, high);
        // the lower edge cuts her off, not the air
        var above = MathF.Max(taken.Top, Screen.Height - taken.Bottom - (width - taken.Left) * size.Y / size.X);
        Viewpoint.Facing(_eye, (low + high) / 2, size, taken with { Right = 0, Top = above },
            body.Rotation * Turns.FromAngles(new(0, 180 - FromItsSide, 0))).Show(_eye);
    }

    IEnumerator Rejoice(LivingFigure her)
    {
        if (Cheers > 0)
            her.Rejoicing = new(Resources.Get<AnimationClip>(Clip)!, _eye.Object.Child("Prize").Transform);
        yield return Wait.Seconds(ShoutsAfter);
        if (_girl.Exists() && Camera.Main is { } place)
            place.Layers &= ~Hers;   // her picture has come
        if (Cheers <= 0)
            yield break;
        LumoAudio.PlaySound(Shout);
        yield return Wait.Seconds(ChimesAfter);
        LumoAudio.PlaySound(LumoAudioID.Button_Click_17);
        yield return Wait.Seconds(Cheers);
        if (_girl.Exists())
            her.Rejoicing = null;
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
