/*
 * Prepares the girl for the spa and keeps what lies on her face in numbered layers of a single
 * paint kit. Init dresses her, paints the dots at once and starts a routine that paints the large
 * pictures over several frames; when that ends, the kit is switched to erasing and the scene is
 * reported ready. Layer, brush and pattern are shared state of the kit, so painting and erasing
 * select the layer first. Foam and cream live apart from these layers, in Coat, which is stepped
 * every frame. Character, Map, Coat and the kit are unset until Init has run.
 */
using SnowTown.Characters.Faces;
using SnowTown.Characters.Motion;
using SnowTown.Characters.Painting;
using SnowTown.Characters.Roles;
using SnowTown.Kit;
using SnowTown.Kit.Sounds;
using SnowTown.Presentation;
using SnowTown.Records;
using SnowTown.Spa.Cream;

namespace SnowTown.Spa;

/// <summary>She sits there in her towel. What the day left on her face lies in layers, one for each treatment.</summary>
public sealed class SpaCharacterControl : GameView
{
    const float TurnSeconds = 0.3f, ShineSeconds = 0.8f;
    const int WholeFace = 1024;                            // pixels
    const float DotSize = 0.019f, RingSize = 0.028f;      // metres of skin

    static readonly Vector3 Place = new(0, -0.02f, 0), BeforeHer = new(0, 0, 0.05f);

    /// <summary>
    /// Progress of this visit. Choosing a treatment clears the places for foam, cream and water,
    /// but not those of the dots, the pouch or the concealer.
    /// </summary>
    public readonly SpaData Data = new();
    Particles _glints = null!;

    [Inject] public LumoRoleControl roleControl { get; set; } = null!;
    [Inject] public GameGlobalData gameGlobalData { get; set; } = null!;
    [Inject] public ShapingRoleData shapingRoleData { get; set; } = null!;

    [Inject] public LumoSceneInitFinishSignal SceneInitFinishSignal { get; set; } = null!;

    public LumoRoleEntity Character { get; private set; } = null!;
    public bool IsEyeOpen { get; private set; } = true;

    /// <summary>What has to go; tools erase it.</summary>
    public LumoMakeupPaintKit MainPaintKit { get; private set; } = null!;
    public PaintSurface HeadCollider { get; private set; } = null!;
    public CreamCoat Coat { get; private set; } = null!;
    public FaceMap Map { get; private set; } = null!;

    public LivingFigure Life => Character.Animation.Object.Get<LivingFigure>()!;

    public void Init()
    {
        var (id, name) = gameGlobalData.MainRoleNames[0];
        Character = roleControl.CreateTempRole(gameGlobalData.GetRoleConfigID(id), name, Transform)!;
        shapingRoleData.SetRoleData(Character, id, isBasicInfo: false);
        shapingRoleData.HideFlag(Character);
        foreach (var category in new[] { "hat", "helmet", "accessories", "goggles" })
            Character.Dress.RemoveDressItemByCategory(category);
        // Hair is switched off rather than removed, unlike the headgear above.
        Character.Dress.SetDressItemsActiveByCategory("hair", false);
        Character.Dress.AddDressItem("towel");
        Character.Transform.LocalPosition = Place;
        Character.Animation.SetAnimationData(new SpaAnimationData());
        Character.Animation.SetAnimatorController("SpaCharacterController");
        Character.Animation.SetAutoSwithEnable(true);
        Character.Animation.Play(SpaData.CA_Spa_Standby);
        Life.IsPleased = true;
        // Has to come before the routine below, which paints with the kit made here.
        InitSpaPaintTextures();
        Run(PaintWholeFace());
    }

    // ---- her face ----

    void InitSpaPaintTextures()
    {
        var head = Character.Body.GetRenderer(LumoRoleRendererID.Head)!;
        HeadCollider = PaintSurface.Of(head);
        // Has to exist before the dots are painted, because Tap asks it for the scale at each
        // place.
        Map = new(HeadCollider);
        MainPaintKit = new(head.Materials[0], "_LayerTex1") { CurrentPaintMask = new(mask: null) };
        // The same seven places go on two layers, 303 for the needle and 320 for the swab, so that
        // each tool can erase its own picture.
        PaintPimples(SpaCategory.Pimple, "Spa/pimple_001", DotSize);
        PaintPimples(SpaCategory.PimpleSwab, "Spa/pimple_002", RingSize);
        Coat = new(Map, head);
        FoamBalls.Add(Object, Map, Coat);
        // With a rate of 0 nothing comes by itself; PlayFaceEffect sets off the burst of 18. Most
        // has to keep up with Burst.
        _glints = Object.Child("Glints").Add<Particles>(p => p.Settings = new()
        {
            Rate = 0, Burst = 18, Seconds = 0.05f, Life = new(0.6f, 1.1f), Speed = new(0.08f, 0.22f), Drag = 1.2f,
            Size = new(0.014f, 0.034f), Growth = 0.4f,
            Shape = Emitter.Ball, Extent = new(0.09f), Picture = "effects/glint", From = Color.White,
            To = Color.White.WithAlpha(0), Most = 18,
        });
    }

    /// <summary>One a frame, behind the loading panel.</summary>
    IEnumerator PaintWholeFace()
    {
        // Pimple and Perfume have no mask, so six layers are painted here, with a frame's wait
        // before each.
        foreach (var category in SpaCategoryExtensions.All.Where(category => category.GetMaskName() != ""))
        {
            yield return null;
            // A single full value stretched to 1024 by 1024 pixels and set down at the middle, so
            // one Paint lays the whole picture.
            MainPaintKit.CurrentBrush = new([byte.MaxValue], 1, new Vector2(WholeFace));
            MainPaintKit.SetCurrentCanvasLayer(category.GetPaintLayer());
            MainPaintKit.CurrentPattern = new(Resources.Get<Texture>(category.GetMaskName()), FillMode.CanvasArea);
            MainPaintKit.Paint(new(0.5f));
            MainPaintKit.PaintEnd();
        }
        (MainPaintKit.IsEraseMode, MainPaintKit.CurrentBrush) = (true, new(Resources.Get<Texture>("Spa/bubble")));
        // Sent last, when the layers are painted and the kit already erases.
        SceneInitFinishSignal.Dispatch(true);
    }

    void PaintPimples(SpaCategory category, string picture, float size)
    {
        var dot = Resources.Get<Texture>(picture);
        MainPaintKit.SetCurrentCanvasLayer(category.GetPaintLayer());
        (MainPaintKit.CurrentBrush, MainPaintKit.CurrentPattern) = (new(dot), new(dot, FillMode.BrushArea));
        foreach (var place in SpaData.m_PimplePos)
            Tap(place, size);
    }

    /// <summary>Round on her skin, which isn't round on the picture.</summary>
    void Tap(Vector2 uv, float size)
    {
        // Metres become pixels by way of the local scale and the texture's width. Were the scale 4
        // in one direction on a texture 1024 wide, a dot of 0.019 would measure 0.019 * 4 * 1024,
        // about 78 pixels. The size is set anew at each tap, since the scale depends on the place.
        MainPaintKit.CurrentBrush!.Size = size * Map.Scale(uv) * MainPaintKit.mTargetTexture!.Width;
        MainPaintKit.Paint(uv);
        MainPaintKit.PaintEnd();
    }

    /// <summary>Takes away what lies there of one treatment; the size is in metres of skin.</summary>
    public void Erase(SpaCategory category, Vector2 uv, float size)
    {
        // Tap also painted the dots; here it takes away because PaintWholeFace left the kit in
        // erase mode.
        MainPaintKit.SetCurrentCanvasLayer(category.GetPaintLayer());
        Tap(uv, size);
    }

    /// <summary>All of it.</summary>
    public void EraseTextures(SpaCategory category)
    {
        MainPaintKit.SetCurrentCanvasLayer(category.GetPaintLayer());
        MainPaintKit.ResetCurrentLayer();
    }

    protected override void OnFrame() => Coat.Step(Clock.Delta);

    // ---- she ----

    /// <summary>Closed while somebody works on her: she trusts you.</summary>
    public void SetEyeOpenEnable(bool enable)
    {
        // Set before the early return, so it takes effect even when the eyes are already as wanted
        // and no clip is played.
        Character.Animation.SetAutoSwithEnable(enable);
        if (IsEyeOpen == enable)
            return;
        IsEyeOpen = enable;
        Character.Animation.Play(enable ? SpaData.CA_Spa_OpenEyes : SpaData.CA_Spa_CloseEyes);
    }

    /// <summary>
    /// Undoes the turning that a drag beside the tools gives her.
    /// </summary>
    public void FaceToCamera() => Tween.Turn(Character.Object, Vector3.Zero, TurnSeconds);

    /// <summary>A clean place shines: light runs over her face, and she is glad.</summary>
    public void PlayFaceEffect()
    {
        LumoAudio.PlaySound(LumoAudioID.Button_Click_15);
        Tween.Value(Object, 0, 1, ShineSeconds, Coat.Gleam);
        // The offset is fixed in the world, 0.05 towards the camera, and doesn't turn with her.
        _glints.Transform.Position = Map[SpaData.Nose].Place + BeforeHer;
        _glints.Play();
    }

    /// <summary>Opens her eyes and tells what she thinks of it. Jelly is cold, and powder tickles her nose.</summary>
    public void Answer(SpaCategory category)
    {
        SetEyeOpenEnable(true);
        Character.Animation.PlayList(category switch
        {
            SpaCategory.Pouch => [SpaData.CA_Face_Shiver],
            SpaCategory.Concealer => [SpaData.CA_Face_Sneeze],
            SpaCategory.Perfume => [SpaData.CA_Face_Perfume],
            _ => [SpaData.CA_Spa_OpenEyes, Character.Animation.Reaction(Feeling.Like)],
        });
    }
}

/// <summary>While nobody touches her she looks about, then at you.</summary>
public sealed class SpaAnimationData : ISceneAnimationData
{
    const int Waits = 2;

    int random_count;

    public QWAnimationData GetNextAnimData()
    {
        // Nothing is random here. The count starts at 0, so the first call gives See and sets it
        // to 2; the next two give Standby, and then See comes again.
        if (random_count-- > 0)
            return SpaData.CA_Spa_Standby;
        random_count = Waits;
        return SpaData.CA_Spa_See;
    }
}
