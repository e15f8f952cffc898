using SnowTown.Characters.Motion;
using SnowTown.Characters.Roles;
using SnowTown.Phone.Call;
using SnowTown.Phone.Model;
using SnowTown.Presentation;
using SnowTown.Stories;

namespace SnowTown.Phone.Popup;

/// <summary>
/// The friends' pictures on the phone. They are photographed one after the other; the one in the middle is alive.
/// </summary>
public sealed class ContactFaces : GameView
{
    const float Width = 352, Height = 264, Sharp = 1.25f;   // units of the screen; a card grows a little when it arrives
    const float Away = 3, Seen = 0.60f, AboveNeck = 0.075f;
    const int StepsToPose = 3;

    const string Standing = "du_standby", Hurray = "phone_hurray";
    const float GiggleSeconds = 0.7f, PoseSeconds = 0.8f;

    static readonly string[] Greetings = ["wave", "happy", "think", "proud", "clap", "wave", "happy", "think", "shy", "proud"];

    readonly Dictionary<ContactRoleName, (LumoRoleEntity Boy, RenderTexture Picture)> _all = [];
    Camera _eye = null!;
    ContactRoleName _alive;
    Routine? _greeting;

    [Inject] public LumoRoleControl roleControl { get; set; } = null!;

    /// <summary>Those of this scene. A scene that will need them asks while it loads: each photograph takes a moment.</summary>
    public static ContactFaces Get() => SceneObject.FindFirst<ContactFaces>() ?? Create();

    static ContactFaces Create()
    {
        var root = new SceneObject("ContactFaces");
        var eye = GameContactCallCamera.Eye(root, "Camera", -3000, 2 * float.RadiansToDegrees(MathF.Atan(Seen / 2 / Away)));
        return root.Add<ContactFaces>(faces => faces._eye = eye);
    }

    public Texture? Of(ContactRoleName boy) => _all.TryGetValue(boy, out var known) ? known.Picture : null;

    protected override void OnStart()
    {
        base.OnStart();
        Run(PhotographAll());
    }

    IEnumerator PhotographAll()
    {
        yield return Wait.Until(() => Graphics.IsReady);   // or the first photograph would wait for the whole scene
        foreach (var name in GameContactData.Instance.RoleList.Select(boy => boy.name))
        {
            Invite(name);
            Look(name);
            for (var i = 0; i < StepsToPose; i++)
                yield return null;
            _eye.Render();
            Look(ContactRoleName.None);
            yield return null;
        }
    }

    void Invite(ContactRoleName name)
    {
        var boy = roleControl.CreateBoy(name, $"{name}");
        boy.StandBefore(_eye, default, new(0, 168, 0));
        var height = boy.Body.GetBone(LumoRoleBoneID.Head)!.Position.Y - boy.Transform.Position.Y + AboveNeck;
        boy.Transform.LocalPosition = new(0, -height, Away);
        boy.Animation.animator.Graph = AnimatorControllers.Make("clip/", [Standing, Hurray, Greetings[(int)name - 1]]);
        boy.SpeakTo(_eye);
        _all[name] = (boy, Film());
    }

    static RenderTexture Film()
    {
        var size = new Vector2(Width, Height) * Sharp * Screen.PixelHeight / Screen.Height;
        return new((int)size.X, (int)size.Y, 4);
    }

    /// <summary>From now on he moves in his picture; the others keep the last one of theirs.</summary>
    void Look(ContactRoleName name)
    {
        foreach (var (other, face) in _all)
            face.Boy.Object.ActiveSelf = other == name;
        _eye.Enabled = name != ContactRoleName.None;
        if (_eye.Enabled)
            _eye.Target = _all[name].Picture;
        _alive = name;
    }

    /// <summary>He looks up and says hi. Who was talking is cut off.</summary>
    public void Greet(ContactRoleName name)
    {
        if (name == _alive || !_all.ContainsKey(name))
            return;
        Look(name);
        _greeting?.Stop();
        _greeting = Run(SayHi(name));
    }

    /// <summary>A heart has reached him: he giggles, higher each time, and throws his arms up over the last.</summary>
    public void Cheer(int heart, bool isLast)
    {
        if (!_all.TryGetValue(_alive, out var face))
            return;
        _greeting?.Stop();
        _greeting = Run(Giggle(face.Boy, heart, isLast));
    }

    IEnumerator Giggle(LumoRoleEntity boy, int heart, bool isLast)
    {
        boy.Laugh(ContactSpeech.GiggleOf(_alive, heart));
        if (isLast)
            boy.Animation.animator.Play(Hurray, 0.1f);
        else if (!boy.Animation.animator.IsIn(Standing))
            boy.Animation.animator.Play(Standing, 0, 0.3f);   // he was still saying hi
        yield return Wait.Seconds(GiggleSeconds);
        boy.StopLaughing();
    }

    /// <summary>His picture will stand still for a while: without a blink, and not in the middle of a hello.</summary>
    public void Rest()
    {
        _greeting?.Stop();
        _greeting = _all.TryGetValue(_alive, out var face) ? Run(Pose(face.Boy.Animation.animator)) : null;
    }

    IEnumerator Pose(StateMachine body)
    {
        body.Play(Standing, 0, 0.2f);
        yield return Wait.Seconds(PoseSeconds);
        var life = body.Object.Get<LivingFigure>()!;
        yield return Wait.Until(() => !life.IsBlinking);
        _eye.Render();
        Look(ContactRoleName.None);
    }

    IEnumerator SayHi(ContactRoleName name)
    {
        var body = _all[name].Boy.Animation.animator;
        var greeting = Greetings[(int)name - 1];
        body.Play(greeting, 0.1f);
        if (body.Object.Get<AudioSource>() is { } voice)
        {
            voice.Clip = new Speech("Hi!", ContactSpeech.VoiceOf(name), 1, default).SoundOf(0);
            voice.Play();
        }
        yield return Wait.Seconds(body.Graph!.Clips[greeting].Seconds * 0.9f);
        body.Play(Standing, 0, 0.2f);
    }

    protected override void OnDestroyed()
    {
        foreach (var face in _all.Values)
            face.Picture.Destroy();
        base.OnDestroyed();
    }
}
