using SnowTown.Characters.Faces;
using SnowTown.Characters.Motion;
using SnowTown.Characters.Roles;
using SnowTown.Kernel.Contexts;
using SnowTown.Kit;
using SnowTown.Kit.Sounds;
using SnowTown.Presentation.Sounds;
using SnowTown.Records;

namespace SnowTown.Stories;

/// <summary>Who speaks, alive before an eye of her own, far from the scene.</summary>
public sealed class StoryPortrait : SceneComponent
{
    public const float Width = 683, Height = 768;   // of her half of the screen, in units
    const int MostPixels = 768;                     // high
    const float Away = 3;
    const float GuidesSize = 0.9f;   // his hat would leave the picture
    const float Middle = 232;         // of her picture, from the edge of the screen
    const float Covers = 110;         // units to both sides
    const float Takes = 440, Girl = 130;   // units of the screen's width, for who speaks and for half of who listens
    const string Standby = "intro_talk_standby", Answer = "intro_talk_ask";

    static readonly string[] ReporterParts =
        ["head", "eyeball", "mouth", "eyelash", "eyeline", "eyebrow", "body_neck", "hair", "gloves", "coat", "trousers",
            "glasses", "mic"];

    static readonly string[] GuidesOwn = ["guide_hat", "guide_shoes", "guide_moustache"];
    static readonly string[] ReporterFace = ["face 2", "eyes 5", "nose 0", "mouth 2"];

    readonly List<Renderer> _hidden = [];
    Camera _eye = null!;
    QWCharacterAnimation _motion = null!;
    AudioSource _voice = null!;
    float _side, _moved;   // 1: the scene has made room
    bool _isPlayer;

    public Texture Picture => _eye.Target!;

    /// <param name="who">Who speaks.</param>
    /// <param name="side">-1: at the left edge of the screen; 1: at the right one.</param>
    /// <param name="shownHeight">In units of the screen: she needs no more pixels than are seen.</param>
    public static StoryPortrait Build(GameRoleID who, float side, float shownHeight = Height)
    {
        var high = MathF.Min(MostPixels, shownHeight * Screen.PixelHeight / Screen.Height);
        var studio = new SceneObject("CameraParent");
        studio.Transform.Position = new(side * 2000, 0, 0);
        return studio.Add<StoryPortrait>(portrait =>
        {
            portrait._side = side;
            portrait._eye = studio.Child("Camera").Add<Camera>(eye =>
            {
                (eye.FieldOfView, eye.Background, eye.Near, eye.Far) = (28, default, 0.1f, 8);
                eye.Viewport = new(side < 0 ? 0 : -1, 0, 2, 1);   // the other half of the screen would stay empty
                (eye.Target, eye.Light) = (new RenderTexture((int)(high * Width / Height), (int)high, 4),
                    studio.Add<Lighting>(light => Light(light, side)));
            });
            portrait._eye.Transform.LocalPosition = new(-side * Away, 0, 0);
            switch (who)
            {
                case GameRoleID.Report: portrait.Seat(Reporter(studio), "StoryAnimator_report"); break;
                case GameRoleID.Judge: portrait.Seat(Guide(studio), "StoryAnimator_man"); break;
                default:
                    portrait.Seat(Player(studio), "StoryAnimator");
                    portrait._isPlayer = true;
                    break;
            }
        });
    }

    static void Light(Lighting light, float side)
    {
        var place = new Vector3(side * 2000, 0, 0);
        light.SunDirection = -Vector3.Normalize(new(-0.55f, 0.62f, -0.75f));
        (light.Sun, light.Sky, light.Bounce) = (new(0.66f, 0.53f, 0.38f), new(0.58f, 0.60f, 0.74f), new(0.56f, 0.48f, 0.52f));
        (light.HazeMost, light.ShadowCenter, light.ShadowRadius) = (0, place, 2);
        light.Enabled = false;   // the scene keeps its own
        light.Lamps.Add(new(place + new Vector3(side * -1.1f, 0.9f, 2.6f), 2.6f, new(0.5f, 0.75f, 1.3f)));
    }

    void Seat(SceneObject body, string moves)
    {
        body.Transform.LocalPosition = _side < 0 ? new(-0.432f, -0.98f, 1.577f) : new(0.43f, -0.965f, 1.56f);
        body.Transform.LocalAngles = new(0, -_side * 156, 0);
        _motion = body.Get<QWCharacterAnimation>(Search.Below) ?? body.Add<QWCharacterAnimation>();
        _motion.SetSoundEnable(false);
        _motion.SetAnimatorController(moves);
        var waiting = new StoryAnimationData();
        waiting.SetPoseEnable(true);
        _motion.SetAnimationData(waiting);
        _motion.Play(Standby);
        var life = body.Get<LivingFigure>(Search.Below)!;
        life.LookAt = _eye.Transform;
        life.Voice = _voice = body.Add<AudioSource>();
        _voice.Group = SoundManagerPlayer.SetAudioGroup(SoundLayer.Main);
    }

    static SceneObject Reporter(SceneObject studio)
    {
        var body = Resources.Get<ObjectTemplate>("story/romy")!.Create(studio.Transform);
        foreach (var part in ReporterParts)
            body.Child(part).Add<SkinnedRenderer>(renderer => Wear(renderer, body, part));
        body.Add<LivingFigure>();
        body.Add<StateMachine>();
        return body;
    }

    static void Wear(SkinnedRenderer renderer, SceneObject body, string part)
    {
        renderer.Mesh = Resources.Get<Mesh>($"story/romy/{part}")!;
        renderer.Bind(body.Transform);
        for (var i = 0; i < renderer.Mesh.Shapes.Length; i++)
            if (ReporterFace.Contains(renderer.Mesh.Shapes[i].Name))
                renderer.SetShape(i, 100);
        if (part != "head")
            return;
        var face = new Material(Shader.Find("Figure")!);
        face.Set("_MainTex", Resources.Get<Texture>("texture/face/skin"));
        face.Set("_LayerTex1", Resources.Get<Texture>("texture/face/freckles"));
        face.Set("_LayerTex2", Resources.Get<Texture>("texture/face/clear"));
        renderer.Materials.Add(face);
    }

    /// <summary>As she stands in the scene: made up, and also in clothes that are only lent to her.</summary>
    static SceneObject Player(SceneObject studio)
    {
        var roles = LumoRoot.GetInstance<LumoRoleControl>()!;
        var faces = LumoRoot.GetInstance<ShapingRoleData>()!;
        var girl = roles.CreateTempRole("lumo", "Speaker", studio.Transform)!;
        faces.SetRoleData(girl, GameRoleID.Lumo, isBasicInfo: false);
        if (roles.CurRole is { } seen)
        {
            girl.Dress.AddDressItem(seen.Dress.GetAllDressIds());
            girl.Appearance.PaintLike(seen.Appearance);
        }
        faces.FitHair(girl);
        return girl.Object;
    }

    float MiddleX => _side < 0 ? Middle : Screen.Width - Middle;

    /// <summary>
    /// Where the player's girl is seen instead of this place, from the screen's left edge: behind her own close-up, beside that of
    /// anybody else.
    /// </summary>
    public float PlaceInScene(float x) => float.Lerp(x, _isPlayer ? MiddleX : Beside(x), _moved);

    float Beside(float x)
    {
        var free = Screen.Width - Takes;
        var most = MathF.Max(free - Girl, free / 2);
        return _side > 0 ? MathF.Min(x, most) : MathF.Max(x, Screen.Width - most);
    }

    /// <summary>Her coat and poles would peep out behind her own neck.</summary>
    IEnumerator TakeHerPlace()
    {
        if (LumoRoot.GetInstance<LumoRoleControl>()!.CurRole is not { Object.Active: true } girl)
            yield break;
        yield return Wait.Until(() => Camera.Main is { } scene
            && MathF.Abs(scene.ToScreen(girl.Transform.Position).X - MiddleX) < Covers);
        _hidden.AddRange(girl.Object.GetAll<Renderer>(Search.Below).Where(renderer => renderer.Enabled));
        ShowInScene(false);
    }

    void ShowInScene(bool show)
    {
        foreach (var renderer in _hidden)
            if (renderer.Exists())
                renderer.Enabled = show;
    }

    /// <summary>With his own hat, boots and moustache.</summary>
    static SceneObject Guide(SceneObject studio)
    {
        var id = LumoRoot.GetInstance<GameGlobalData>()!.GetRoleConfigID(GameRoleID.Judge);
        var boy = LumoRoot.GetInstance<LumoRoleControl>()!.CreateTempRole(id, id, studio.Transform)!;
        foreach (var own in GuidesOwn)
            boy.Dress.RebindModelBone(LumoLoad.InstantiateOrCreate(own, boy.Transform));
        boy.Transform.LocalScale = new(GuidesSize);
        return boy.Object;
    }

    /// <summary>Null: she just talks.</summary>
    public void Speak(string? gesture) => _motion.Play(gesture ?? "intro_talk_speak");

    /// <summary>She has said it, and waits for an answer.</summary>
    public void Ask() => _motion.Play(Answer);

    /// <summary>Null: she falls silent.</summary>
    public void Say(AudioClip? word)
    {
        _voice.Stop();
        (_voice.Clip, _voice.Mute) = (word, LumoAudio.IsSilent);
        if (word != null)
            _voice.Play();
    }

    public void Come(float seconds)
    {
        var way = Tween.MoveAxis(_eye.Object, Axis.X, 0, seconds).With(Ease.OutCubic);
        if (_isPlayer)
            way.Then(() => Run(TakeHerPlace()));
        MakeRoom(1, seconds);
    }

    /// <summary>She is back in the scene before anybody can see her place empty.</summary>
    public void Go(float seconds)
    {
        StopRoutines();
        ShowInScene(true);
        Tween.MoveAxis(_eye.Object, Axis.X, -_side * Away, seconds).With(Ease.InQuad);
        MakeRoom(0, seconds);
    }

    void MakeRoom(float share, float seconds) =>
        Tween.Value(Object, _moved, share, seconds, now => _moved = now).With(Ease.InOutSine);

    protected override void OnDestroyed()
    {
        ShowInScene(true);
        _eye.Target?.Destroy();
    }
}
