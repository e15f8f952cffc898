/*
 * Leads a visit to the face scene, from her first look at the player to the end. initCharacter
 * binds the controls to the current girl, and is run again when another is chosen. Changes arrive
 * on two ways: shapes and skins from the Changed event of ShapingUIControl, brows and eye colours
 * from Finished of the make-up control, which pays first; both end in OnChanged. That one starts
 * the spring, sound, glints, a new portrait, her gaze and the turning of her head. The running
 * routines are kept in fields, so that a quick second tap stops the one before.
 */
using SnowTown.Characters.Faces;
using SnowTown.Characters.Looks;
using SnowTown.Characters.Motion;
using SnowTown.Kit;
using SnowTown.Kit.Sounds;
using SnowTown.Look;
using SnowTown.Styling;

namespace SnowTown.Shaping;

/// <summary>Her face answers every tap at once, and tries to see it. She gets a name here, too.</summary>
public sealed partial class ShapingSceneManager : StylingSceneManager
{
    const float TurnSeconds = 0.3f, Aside = -6, HalfAway = 38;   // degrees
    const float TurnsAfter = 0.45f, NameAfter = 0.8f;
    const int ChangesForPose = 3;
    const float LookSeconds = 0.9f;
    const float BeforeHer = 0.5f;                 // metres: what she looks at
    const int Glints = 7;
    const float GlintSize = 40;

    const float ShowsAfter = 0.65f, ShowSeconds = 0.45f, StaysSeconds = 0.4f;

    /// <summary>From where it is seen best what became of her; 0: as she sits.</summary>
    static readonly Dictionary<ShapingCategory,
        float[]> Sides = new() { [ShapingCategory.Nose] = [-58, 0], [ShapingCategory.Face] = [-30, 26, 0] };

    /// <summary>
    /// One marker that is moved about, since LookAt wants a transform and not a point.
    /// </summary>
    readonly Transform _seen = new SceneObject("Seen").Transform;
    MakeupAnimationData CurAniData = new();
    /// <summary>
    /// Chooses the sound and counts towards the pose. It isn't set back when another girl comes.
    /// </summary>
    int _changes;
    Routine? _look, _portraying, _showing;

    [Inject] public ShapingCategoryClickSignal shapingCategoryBtnClick { get; set; } = null!;
    [Inject] public ShapingItemClickSignal shapingItemClickSignal { get; set; } = null!;
    [Inject] public MakeupItemClickSignal makeupItemClickSignal { get; set; } = null!;
    [Inject] public ShapingNameChangeSignal shapingNameChangeSignal { get; set; } = null!;

    public StylingTouch Touch { get; set; } = null!;
    public NamePlate m_NameText { get; set; } = null!;

    /// <summary>The way to the other girls.</summary>
    public GameShapingRoleButton Others { get; set; } = null!;

    /// <summary>On which glints appear.</summary>
    public SceneObject Sheet { get; set; } = null!;

    MakeupNewControl m_MakeupControl => Object.Get<MakeupNewControl>()!;
    ShapingUIControl List => Object.Get<ShapingUIControl>()!;
    /// <summary>
    /// Looked up through CurRole at each use, so it belongs to the new girl as soon as she has
    /// changed.
    /// </summary>
    LivingFigure Life => CurRole.Animation.Object.Get<LivingFigure>()!;

    protected override SceneObject? WayOn => base.WayOn ?? List.SomethingNew;

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(shapingCategoryBtnClick, _ => FaceToCamera());
        Listen(shapingItemClickSignal, _ => FaceToCamera());
        Listen(makeupItemClickSignal, _ => FaceToCamera());
        Listen(shapingNameChangeSignal, ChangeName);
        m_MakeupControl.Finished += OnMadeUp;
        List.Changed += OnChanged;
    }

    protected override void initCharacter()
    {
        base.initCharacter();
        // A fresh one for this girl, made before ShowHer gets it; OnChanged later speaks to the
        // same object through the field.
        CurAniData = new();
        ShowHer("Makeup_animator_old", CurAniData);
        CurRole.SetFaceFree(true);
        m_MakeupControl.Clear();
        m_MakeupControl.Init(CurRole.Body);
        // The spring has to hold this girl before Portray, started below, asks whether it moves.
        Object.Get<FaceSpring>()!.Hold(CurRole);
        List.InitCategories();
        m_NameText.Text = gameGlobalData.curRoleInfos.name;
        FaceToCamera();
        Run(Portray());
    }

    /// <summary>She looks at the player out of the corner of her eye, and turns to him.</summary>
    protected override void PlayStart()
    {
        base.PlayStart();
        List.ShowBar();
        m_NameText.Object.Appear(NameAfter);
        Others.Object.Appear(NameAfter + 0.1f);
        // She starts turned 38 degrees away, and after 0.45 s FaceToCamera brings her back to 6
        // degrees aside.
        CurRole.Transform.Angles = new(0, HalfAway, 0);
        Run(LumoWait.WaitForTime(TurnsAfter, () =>
        {
            FaceToCamera();
            CurRole.Animation.Play(new QWAnimationData("face_hi", "voice/player@face_hi", WrapMode.Once));
        }));
    }

    void FaceToCamera() => Touch.TurnBack(TurnSeconds, Aside);

    protected override void PlayEnd()
    {
        base.PlayEnd();
        m_MakeupControl.Clear();
        // Takes back what initCharacter set, and lets go of the marker she may still be looking
        // at.
        CurRole.SetFaceFree(false);
        Life.LookAt = null;
    }

    // ---- she has changed ----

    /// <summary>Only these earn coins.</summary>
    void OnMadeUp(LumoMakeupItemData item)
    {
        // The key is made of category and index, such as Eyebrow_3, so that each brow or colour
        // counts as its own item.
        PayForNew($"{item.Category}_{item.m_Index}", isEasy: false);
        OnChanged(item.Category == LumoMakeupCategory.Eyebrow ? ShapingCategory.Eyebrow : ShapingCategory.Eyecolor);
    }

    void OnChanged(ShapingCategory feature)
    {
        // Follow comes before Portray, which waits until the spring is at rest.
        Object.Get<FaceSpring>()!.Follow(feature);
        // Read before it is raised below: the first three changes play 1, 2 and 3, the fourth 1
        // again.
        LumoAudio.PlaySound($"sound_effect/face_change_{1 + _changes % 3}");
        var part = FacePart.Of(feature);
        Glitter(part);
        // After several quick taps one portrait is made, not one for each tap.
        _portraying?.Stop();
        _portraying = Run(Portray());
        // A point half a metre before her face: 0.2 higher for what lies above her eyes, 0.12
        // lower for the rest.
        LookAtOnce(CurRole.Body.OnHead(
            part.Middle + new Vector3(0, part.Middle.Y > FacePart.EyesHeight ? 0.2f : -0.12f, BeforeHer)));
        _showing?.Stop();
        // Categories without an entry in Sides get an empty array, and she stays as she is.
        _showing = Run(ShowFrom(Sides.GetValueOrDefault(feature, [])));
        // With the third, sixth and ninth change she also strikes a pose; the others end here.
        if (++_changes % ChangesForPose != 0)
            return;
        CurAniData.AnswerNow();
        CurRole.Animation.SwitchAnimation();
    }

    /// <summary>She turns it to the player by herself, unless a finger does.</summary>
    IEnumerator ShowFrom(float[] sides)
    {
        yield return Wait.Seconds(ShowsAfter);
        foreach (var side in sides)
        {
            // Asked before each turn, so a finger put down between two of them ends the rest.
            if (Pointers.All.Count > 0)
                yield break;
            // Sides are counted from her usual 6 degrees aside: for the nose she turns to -64 and
            // then back to -6. The 0 at the end of a list is what brings her back.
            Tween.Turn(CurRole.Object, GirlsPlace.Angles + new Vector3(0, Aside + side, 0), ShowSeconds, world: true)
                .With(Ease.InOutSine);
            yield return Wait.Seconds(ShowSeconds + StaysSeconds);
        }
    }

    /// <summary>A ring of glints round what is new.</summary>
    void Glitter(FacePart part)
    {
        foreach (var middle in part.Middles)
            for (var i = 0; i < Glints; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / Glints);
                // An ellipse, 0.62 of the part's height to the sides and 0.43 up and down. The
                // first glint stands at the top, and the seventh comes 0.12 s after it.
                var seen = CurRole.Body.OnHead(middle + new Vector3(sin, cos * 0.7f, 0) * part.Height * 0.62f);
                var place = Interface.SeenOn(Sheet.Transform, seen);
                Ui.Sparkle(Sheet, place.X, place.Y, GlintSize, after: i * 0.02f);
            }
    }

    /// <summary>As if she could see her own brow.</summary>
    void LookAtOnce(Vector3 place)
    {
        _seen.Position = place;
        Life.LookAt = _seen;
        // The timer of an earlier look would otherwise end this one too soon.
        _look?.Stop();
        _look = Run(LumoWait.WaitForTime(LookSeconds, () => Life.LookAt = null));
    }
}
