using SnowTown.Characters.Faces;
using SnowTown.Characters.Looks;
using SnowTown.Characters.Motion;
using SnowTown.Characters.Painting;
using SnowTown.Characters.Roles;
using SnowTown.HairSalon.OnHair;
using SnowTown.HairSalon.Tools;
using SnowTown.Kit;
using SnowTown.Kit.Effects;
using SnowTown.Kit.Holders;
using SnowTown.Kit.Sounds;
using SnowTown.Presentation;

namespace SnowTown.HairSalon;

/// <summary>
/// The girl in the chair: for the five steps her hair hangs loose, whatever style she wears; then she wears one again.
/// </summary>
public sealed class HairSalonRoleControl : GameView
{
    const float AboveSeat = 0.32f, LaughSeconds = 1.1f, PuffSeconds = 0.45f;
    const float ShakesFrom = 0.08f, ShakesTo = 0.40f;   // of the clip

    static readonly string[] InTheWay = ["hat", "helmet", "hair", "accessories", "gloves"];
    static readonly LumoDressCoverLayer[] OnHer = [LumoDressCoverLayer.Head_Glasses, LumoDressCoverLayer.Top_Necklace];

    static readonly LumoRoleRendererID[] Skin =
        [LumoRoleRendererID.Head, LumoRoleRendererID.body_neck, LumoRoleRendererID.Body, LumoRoleRendererID.Arm];
    static readonly string[] BeforeHair = ["top", "scarfs"];

    bool _isHere;
    Routine? _laugh;
    HairMap? _map;
    Rolls? _rolls;
    Vector3 _headMiddle;   // seen from the bone

    [Inject] public LumoRoleControl roleControl { get; set; } = null!;
    [Inject] public HairSalonSwitchAnimationSignal switchAnimation { get; set; } = null!;
    [Inject] public ShapingRoleData shapingRoleData { get; set; } = null!;

    public readonly List<string> cutHairList = [], curlyAnimList = [];

    public Transform Seat { get; set; } = null!;
    public HairSalonAllItemView Panel { get; set; } = null!;

    public LumoRoleEntity Role => roleControl.CurRole!;
    public LooseHair Hair { get; private set; } = null!;

    /// <summary>Of the hair that is seen now; null when nobody works on it.</summary>
    public HairMap? Map => (Hair?.Renderer ?? (_isHere ? HairRenderer : null)) is not { } hair ? null : _map is { } map
        && map.IsOf(hair) ? map : _map = new(hair);

    /// <summary>Of the loose hair, once she sits with her back to us.</summary>
    public Rolls Rolls => _rolls ??= new(Hair.Renderer!, Map!, AroundHead(default), HairSalonCurlerView.Strands);

    /// <summary>The hair that she wears, once the loose one is gone.</summary>
    public SkinnedRenderer? HairRenderer =>
        Role.Dress.GetDressItemsByCategory("hair") is [{ ItemRenderers: [var renderer, ..] }, ..] ? renderer : null;

    /// <summary>All of her that hair can lie behind.</summary>
    IEnumerable<SkinnedRenderer> Herself => Skin.Select(Role.Body.GetRenderer).OfType<SkinnedRenderer>().Concat(
        BeforeHair.SelectMany(Role.Dress.GetDressItemsByCategory).Where(worn => worn.IsActive)
            .SelectMany(worn => worn.ItemRenderers));

    /// <summary>What that dye falls on. The natural colour is her own, whatever style she wears.</summary>
    public Color ColorBelow(HairPaintingData dye) =>
        ((dye.replaceHue ? null : Role.Appearance.NaturalHair)
        ?? HairRenderer?.Mesh!.Looks.FirstOrDefault(look => look.Surface == Surface.Hair))?.Color ?? Color.Hex(0x7E4C2C);

    /// <summary>What hangs here goes with her head, and stays in the salon.</summary>
    public Transform OnHead { get; private set; } = null!;

    Transform Head => Role.Body.GetBone(LumoRoleBoneID.Head)!;

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(switchAnimation, ControlPlayHairAnimation);
    }

    public void InitCharacter()
    {
        Role.Object.ActiveSelf = true;
        Role.Animation.SetAnimationData(new HairSalonAnimationData());
        Role.Animation.SetAnimatorController("hairsalon_animator");
        Role.Animation.Play(HairSalonData.Instance.CA_Salon_Standby01);
        Role.Animation.SetAutoSwithEnable(true);
        Role.Transform.Position = Seat.Position + new Vector3(0, AboveSeat, 0);
        Show(false);
        Hair = LooseHair.On(Role);
        _isHere = true;
        OnHead = Head.Object.Child("OnHead").Transform;
        _headMiddle = Head.ToLocal(Role.Body.GetRenderer(LumoRoleRendererID.Head)!.Bounds.Center);
    }

    /// <summary>
    /// In the mirror she blows a strand out of her face, and shrugs at us: what a mess! Then the scissors come.
    /// </summary>
    public void Greet()
    {
        ControlPlayHairAnimation(HairSalonData.Instance.CA_Salon_Smile, autoSwitch: false);
        Hair.Feel(gasps: true);
        Hair.Blow(1);
        Run(LumoWait.WaitForTime(PuffSeconds, () =>
        {
            Hair.Feel();
            Hair.Blow(0);
        }));
    }

    /// <summary>Hair flies when she shakes her head.</summary>
    protected override void OnFrame()
    {
        if (_isHere)
            Hair.Shake(Role.Animation.animator is var playing && playing.IsIn(HairSalonData.Instance.CA_Salon_Look.AnimName)
                && playing.Place is > ShakesFrom and < ShakesTo);
    }

    /// <summary>A place round her head, so far from its middle; x to her left.</summary>
    public Vector3 AroundHead(Vector3 away) => Head.ToWorld(_headMiddle + away);

    /// <summary>Her face, neck, arms or clothes are nearer there than what was hit.</summary>
    public bool IsBefore(Vector2 screen, RayHit hit) =>
        Herself.Any(part => PaintSurface.Of(part).Below(screen)?.Distance < hit.Distance);

    /// <summary>It takes a moment for each part: a finger shouldn't have to wait.</summary>
    public void PrepareForFingers() => OneAFrame([.. Herself.Select(part => (Action)(() => PaintSurface.Of(part)))]);

    void Show(bool visible)
    {
        foreach (var category in InTheWay)
            Role.Dress.SetDressItemsActiveByCategory(category, visible);
        foreach (var layer in OnHer)
            Role.Dress.SetDressItemsActiveByCoverLayer(layer, visible);
    }

    /// <summary>A short one.</summary>
    public void Laugh()
    {
        Hair.Feel(laughs: true);
        _laugh?.Stop();
        _laugh = Run(LumoWait.WaitForTime(LaughSeconds, () => Hair.Feel()));
    }

    /// <summary>So that the picture doesn't stop when much comes at once.</summary>
    public void OneAFrame(params Action[] steps)
    {
        Run(Steps());
        IEnumerator Steps()
        {
            foreach (var step in steps)
            {
                step();
                yield return null;
            }
        }
    }

    /// <summary>Style 1 to 10, in its own colour or as it is dyed.</summary>
    public void SetHair(int index)
    {
        Hair.Remove();
        Role.Dress.SetDressItemsActiveByCategory("hair", true);
        var id = $"hair_{index:D3}_001";
        if (!Role.Dress.ItemIsDressed(id))
            Role.Dress.AddDressItem(id);
        shapingRoleData.SetHairRemoveHat(Role);
    }

    public void PlayFinishedEffect()
    {
        if ((Hair.Renderer ?? HairRenderer) is { } hair)
            LumoSkinnedMeshEffect.Create(hair);
        LumoAudio.PlaySound(LumoAudioID.Button_Click_15);
    }

    /// <summary>While she admires herself she isn't disturbed.</summary>
    void ControlPlayHairAnimation(QWAnimationData clip, bool autoSwitch)
    {
        var data = HairSalonData.Instance;
        Role.Animation.SetAutoSwithEnable(autoSwitch);
        var now = Role.Animation.CurrAnimData;
        if (clip == data.CA_Salon_Standby01 || (now != data.CA_Salon_Look && now != data.CA_Salon_Mirror01))
            Role.Animation.Play(clip);
    }

    /// <summary>As she came, but for what was done to her hair.</summary>
    public void ResetHair()
    {
        Hair.Remove();
        Hair.Feel();
        Hair.Shake(false);
        _isHere = false;
        OnHead.Object.Destroy();
        foreach (var part in Role.Object.GetAll<PaintSurface>(Search.Below).ToArray())
            part.Object.Destroy();
        Show(true);
    }
}
