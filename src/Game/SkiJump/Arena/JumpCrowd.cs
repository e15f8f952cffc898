using SnowTown.Kit.Tools;
using SnowTown.Presentation;
using SnowTown.SkiJump.Control;
using SnowTown.SkiJump.Hills;
using SnowTown.SkiJump.Jumper;

namespace SnowTown.SkiJump.Arena;

/// <summary>
/// The people on the stands: they wait, cheer when somebody comes to the top, hold their breath during the run, and jump up at a
/// landing. Only those of the hill in use are there, and the small things beside its slope; the woods of the others are coarse.
/// </summary>
public sealed class JumpCrowd : GameView
{
    const float CheerSeconds = 6, HopsPerSecond = 2.3f, HopHeight = 0.16f;

    const string FineTrees = "NearPines", UsualTrees = "FarPines", CoarseTrees = "CoarsePines";
    static readonly string[] SmallThings =
        [FineTrees, UsualTrees, CoarseTrees, "Poles", "Flags", "Judges", "Board", "FloodLights", "FloodGlow"];

    readonly Dictionary<HillType, (SceneObject? Calm, SceneObject? Cheering)> _people = [];
    readonly Dictionary<HillType, SceneObject[]> _smallThings = [];
    HillType _shown;
    float _cheersFor;

    /// <summary>The place that holds them.</summary>
    public SceneObject Place { get; set; } = null!;
    public JumpControlBase Control { get; set; } = null!;

    [Inject] public RoleStatusChangeSignal RoleStatusChangeSignal { get; set; } = null!;

    protected override void OnRegister()
    {
        base.OnRegister();
        foreach (var hill in (HillType[])[HillType.Small, HillType.Middle, HillType.Large])
        {
            _people[hill] = (Place.Transform.Find($"{hill}Calm")?.Object, Place.Transform.Find($"{hill}Cheering")?.Object);
            _smallThings[hill] = [.. SmallThings.Select(thing => Place.Transform.Find($"{hill}{thing}")?.Object)
                .OfType<SceneObject>()];
        }
        Show();
        ShowSmallThings(HillType.None);
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(RoleStatusChangeSignal, OnRoleStatusChanged);
    }

    void OnRoleStatusChanged(RoleStatus status, bool isDummy)
    {
        if (status is RoleStatus.None or RoleStatus.Landing or RoleStatus.End)
            _cheersFor = CheerSeconds;
        else if (status == RoleStatus.RunStarting)
            _cheersFor = 0;
    }

    protected override void OnFrame()
    {
        if (_shown != (Control.CurrHill?.HillType ?? HillType.None))
            ShowSmallThings(_shown = Control.CurrHill?.HillType ?? HillType.None);
        _cheersFor -= Clock.Delta;
        Show();
    }

    /// <param name="of">None: the flights over the arena show all hills from afar.</param>
    void ShowSmallThings(HillType of)
    {
        foreach (var (hill, things) in _smallThings)
            foreach (var thing in things)
                thing.ActiveSelf = thing.Name[$"{hill}".Length..] switch
                {
                    FineTrees => hill == of,
                    CoarseTrees => hill != of && of != HillType.None,
                    _ => hill == of || of == HillType.None,
                };
    }

    void Show()
    {
        foreach (var (hill, (calm, cheering)) in _people)
        {
            var isHere = _shown == hill || _shown == HillType.None;
            calm?.ActiveSelf = isHere && _cheersFor <= 0;
            cheering?.ActiveSelf = isHere && _cheersFor > 0;
            if (cheering is { ActiveSelf: true })
                cheering.Transform.SetLocal_Y(HopHeight * MathF.Abs(MathF.Sin(_cheersFor * HopsPerSecond * MathF.PI)));
        }
    }
}
