using SnowTown.Characters.Motion;
using SnowTown.Kernel.Contexts;
using SnowTown.Records;

namespace SnowTown.Characters.Equipment;

/// <summary>
/// In the ski shop: both skis stand at her right hand, both poles hang in her left. Her hands are never empty: what is tapped
/// again gives way to what she held before.
/// </summary>
public sealed class GameSkisAndPolesNewControl : SceneComponent
{
    public const float Seconds = 0.2f;   // until a new pair is in her hands

    const float SkisStand = 0.53f;   // their middle above the ground
    const float PolesHang = 0.53f;   // below her hand
    const int PerGroup = 4;
    static readonly Vector3 HandOnSkis = new(0.184f, 0.727f, 0.068f);   // seen from her feet
    const string RightHand = "Bip001 R Hand", LeftHand = "Bip001 L Hand", RightFoot = "Bip001 R Foot", LeftFoot = "Bip001 L Foot";

    readonly EquipmentPair _skis = new("skis/skis_", "ski", "bone_l_board", "bone_r_board");
    readonly EquipmentPair _poles = new("skipoles/ski_poles_", "skipoles", "bone_l_poles", "bone_r_poles");
    GameRecordStateModel gameStateModel = null!;
    SceneObject m_CurRole = null!;
    int m_LastSkiIndex = 1, m_LastSkipolesIndex = 1;

    // Kept for the buttons of the shop.
    public int m_LastSkiUiIndex { get; set; } = 1;
    public int m_LastSkipolesUiIndex { get; set; } = 1;

    LivingFigure Figure => m_CurRole.Get<LivingFigure>()!;

    public SceneObject[] Skis => _skis.Parts;
    public SceneObject[] skipoles => _poles.Parts;

    /// <summary>One pair goes, another one comes; both by the names of their templates.</summary>
    public event Action<string, string>? Changing;

    /// <summary>By the names of the templates.</summary>
    public IEnumerable<string> Held =>
        [_skis.NameOf(gameStateModel.SkiDressIndex), _poles.NameOf(gameStateModel.SkiPolesDressIndex)];

    /// <param name="role">Her figure, with the bones below it.</param>
    public void Init(SceneObject role)
    {
        m_CurRole = role;
        gameStateModel = LumoRoot.GetInstance<GameRecordStateModel>()!;
        if (gameStateModel.IsHasSki)
            Run(AddSkisDress(gameStateModel.SkiDressIndex));
        if (gameStateModel.IsHasSkipoles)
            Run(AddSkisPolesDress(gameStateModel.SkiPolesDressIndex));
    }

    /// <param name="name">See <see cref="IndexOf"/>.</param>
    public void OnItemClick(string name)
    {
        if (name.Contains("ski_poles"))
            OnSkipolesItemClick(IndexOf(name));
        else if (name.Contains("skis"))
            OnSkiItemClick(IndexOf(name));
    }

    public void RemoveSki() => _skis.Remove();
    public void RemoveSkipoles() => _poles.Remove();

    protected override void OnDestroyed()
    {
        RemoveSki();
        RemoveSkipoles();
        if (m_CurRole.Exists())
            Figure.LeftGrasp = null;
    }

    /// <summary>Where the lowest point of a pair is that she holds.</summary>
    public Vector3 FootOf(string pair)
    {
        var isPoles = pair.StartsWith("ski_poles");
        var hand = m_CurRole.Transform.Find(isPoles ? LeftHand : RightHand)!.Position;
        return hand with { Y = isPoles ? hand.Y - PolesHang : m_CurRole.Transform.Position.Y };
    }

    /// <summary>Names like "skis_002_003": the third of the second group.</summary>
    public static int IndexOf(string name) =>
        name.Split('_') is [.., var group, var slot] ? int.Parse(slot) + PerGroup * (int.Parse(group) - 1) : 1;

    void OnSkiItemClick(int index)
    {
        var held = gameStateModel.SkiDressIndex;
        if (index == held)
            index = m_LastSkiIndex;
        else
            m_LastSkiIndex = held;
        if (index == held)
            return;
        Changing?.Invoke(_skis.NameOf(held), _skis.NameOf(index));
        Run(AddSkisDress(index));
    }

    void OnSkipolesItemClick(int index)
    {
        var held = gameStateModel.SkiPolesDressIndex;
        if (index == held)
            index = m_LastSkipolesIndex;
        else
            m_LastSkipolesIndex = held;
        if (index == held)
            return;
        Changing?.Invoke(_poles.NameOf(held), _poles.NameOf(index));
        Run(AddSkisPolesDress(index));
    }

    IEnumerator AddSkisDress(int index)
    {
        RemoveSki();
        try
        {
            yield return Wait.Seconds(Seconds);
        }
        finally
        {
            (gameStateModel.IsHasSki, gameStateModel.SkiDressIndex) = (true, index);   // also for who leaves at once
        }
        if (_skis.Load(m_CurRole, index, RightHand, RightHand))
            Hold(Skis, new(0.058f, 0, -0.012f), new(-90, 0, 180), apart: 0.016f, lean: (-1.5f, -6.5f), (SkisStand, HandOnSkis));
    }

    IEnumerator AddSkisPolesDress(int index)
    {
        RemoveSkipoles();
        try
        {
            yield return Wait.Seconds(Seconds);
        }
        finally
        {
            (gameStateModel.IsHasSkipoles, gameStateModel.SkiPolesDressIndex) = (true, index);
        }
        if (!_poles.Load(m_CurRole, index, LeftHand, LeftHand))
            yield break;
        Hold(skipoles, new(-0.012f, 0, 0), new(-90, 0, 0), apart: -0.015f, lean: (2, -2), stand: null);
        Figure.LeftGrasp = GripInHand.Of(Grip.Pole).Fingers;   // also while she rejoices
    }

    /// <summary>Like a fan, so that both pictures are seen.</summary>
    void Hold(SceneObject[] pair, Vector3 beside, Vector3 turn, float apart, (float First, float Second) lean,
        (float, Vector3)? stand)
    {
        for (var i = 1; i < pair.Length; i++)
        {
            var side = i * 2 - 3;
            var foot = stand == null ? null : m_CurRole.Transform.Find(i == 1 ? LeftFoot : RightFoot);
            pair[i].Add<HeldUpright>(held =>
                (held.Holder, held.Beside, held.Turn, held.Lean, held.Stand, held.Knocks, held.Foot) =
                (m_CurRole.Transform, beside + new Vector3(side * apart, 0, side * -0.012f), turn,
                    i == 1 ? lean.First : lean.Second, stand, i == 1, foot));
        }
    }
}
