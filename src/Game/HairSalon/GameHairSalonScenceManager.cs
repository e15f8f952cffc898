using SnowTown.HairSalon.Colours;
using SnowTown.Shell;

namespace SnowTown.HairSalon;

/// <summary>Five tools one after the other, then styles and dyes. She sees herself in the mirror all the time.</summary>
public sealed class GameHairSalonScenceManager : GameGenericSceneBase
{
    const float LooksFor = 0.6f, GreetsFor = 1.1f;   // seconds

    public HairSalonRoleControl m_RoleControl { get; set; } = null!;
    public HairSalonAllItemView Tray { get; set; } = null!;
    public HairSalonUIControl Colours { get; set; } = null!;
    public SalonChair Chair { get; set; } = null!;

    protected override SceneObject? WayOn => base.WayOn ?? Colours.SomethingNew;

    /// <summary>One hand has one tool; only later two fingers turn her.</summary>
    protected override void OnStart()
    {
        base.OnStart();
        Pointers.MultiTouch = false;
    }

    protected override void initCharacter()
    {
        base.initCharacter();
        m_RoleControl.InitCharacter();
        Chair.Girl = CurRole.Transform;
        Chair.Turn(toUs: false, atOnce: true);
        SalonTufts.Add(m_RoleControl.OnHead, m_RoleControl.Hair.Color);
    }

    protected override void PlayStart()
    {
        base.PlayStart();
        Run(Welcome());
    }

    IEnumerator Welcome()
    {
        yield return Wait.Seconds(LooksFor);
        m_RoleControl.Greet();
        yield return Wait.Seconds(GreetsFor);
        Tray.Begin();
    }

    protected override void PlayEnd()
    {
        base.PlayEnd();
        m_RoleControl.ResetHair();
        ResetRoleTransform(CurRole);
    }
}
