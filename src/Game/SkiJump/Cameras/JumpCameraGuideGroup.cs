/*
 * Chooses which camera guide takes over when a jumper's status changes or a jumper enters an area.
 * At the start the rules go into a table by hill type and trigger, and their guides are disabled.
 * Each signal is then filtered by replay mode and looked up for the current hill, and a guide
 * drawn from the rule goes to the JumpCameraGuideSwitcher above, which enables it. The two sealed
 * groups supply the rule list and the signal.
 */
using SnowTown.Foundation.Extensions;
using SnowTown.Presentation;
using SnowTown.SkiJump.Hills;
using SnowTown.SkiJump.Jumper;

namespace SnowTown.SkiJump.Cameras;

/// <summary>Which guides take the camera when something happens to the jumper; one of them is drawn.</summary>
public class JumpCameraGuideInfo<T>
{
    public T _trigger = default!;

    /// <summary>Seconds.</summary>
    public float _delayTime;
    public JumpCameraGuide[] _guides = [];
    /// <summary>
    /// Null keeps the rule out of the table, so it never applies.
    /// </summary>
    public List<HillType>? _applicableHillTypes = [HillType.Small, HillType.Middle, HillType.Large];
}

public sealed class JumpCameraRoleStatusGuideInfo : JumpCameraGuideInfo<RoleStatus>;
public sealed class JumpCameraAreaGuideInfo : JumpCameraGuideInfo<Collider>;

/// <summary>The rules by which the camera changes its guide. The first one for a hill and a trigger counts.</summary>
public abstract class JumpCameraGuideGroup<T> : GameView where T : notnull
{
    /// <summary>It follows replayed and computer-driven jumpers, and not the player.</summary>
    public bool _isReplayMode;

    readonly Dictionary<HillType, Dictionary<T, JumpCameraGuideInfo<T>>> _guideInfoDic = [];
    JumpCameraGuideSwitcher? _switcher;

    [Inject] public JumpSceneModuleBase SceneModule { get; set; } = null!;

    protected abstract IEnumerable<JumpCameraGuideInfo<T>> GuideInfos { get; }
    protected abstract Signal<T, bool> GuideTriggerChangeSignal { get; }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(GuideTriggerChangeSignal, OnTriggerChange);
    }

    protected override void OnStart()
    {
        base.OnStart();
        // The rules are read only here, so they must be in the list before OnStart.
        foreach (var info in GuideInfos)
            Add(info);
    }

    void Add(JumpCameraGuideInfo<T> info)
    {
        if (info._applicableHillTypes == null)
            return;
        foreach (var hill in info._applicableHillTypes)
        {
            _guideInfoDic.TryAdd(hill, []);
            _guideInfoDic[hill].TryAdd(info._trigger, info);
        }
        // Done even for a rule that lost to an earlier one: a guide carries the camera while it is
        // enabled, and enabling is left to the switcher.
        foreach (var guide in info._guides)
            guide.Enabled = false;
    }

    void OnTriggerChange(T trigger, bool isDummy)
    {
        // False with false is the player, true with true a dummy; mixed pairs are ignored.
        if (_isReplayMode == isDummy)
            SwitchGuide(trigger);
    }

    void SwitchGuide(T trigger)
    {
        // Without a rule, or with one that has no guides, the camera stays with its present guide.
        if (SceneModule.BaseControl?.CurrHill is not { } hill
            || !_guideInfoDic.TryGetValue(hill.HillType, out var infos) || !infos.TryGetValue(trigger, out var info))
            return;
        var guide = info._guides.Length == 0 ? null : info._guides.GetRandomItem();
        _switcher ??= Object.Get<JumpCameraGuideSwitcher>(Search.Above);
        _switcher?.SwitchGuide(guide, info._delayTime);
    }
}

public sealed class JumpCameraGuideRoleStatusGroup : JumpCameraGuideGroup<RoleStatus>
{
    public List<JumpCameraRoleStatusGuideInfo> _guideInfos = [];

    [Inject] public RoleStatusChangeSignal RoleStatusChangeSignal { get; set; } = null!;

    protected override IEnumerable<JumpCameraGuideInfo<RoleStatus>> GuideInfos => _guideInfos;
    protected override Signal<RoleStatus, bool> GuideTriggerChangeSignal => RoleStatusChangeSignal;
}

/// <summary>
/// In a replay its request reaches the same switcher as those of the status rules, so the later one
/// takes the camera.
/// </summary>
public sealed class JumpCameraGuideAreaGroup : JumpCameraGuideGroup<Collider>
{
    public List<JumpCameraAreaGuideInfo> _guideInfos = [];

    [Inject] public RoleEnterTriggerSignal RoleEnterTriggerSignal { get; set; } = null!;

    protected override IEnumerable<JumpCameraGuideInfo<Collider>> GuideInfos => _guideInfos;
    protected override Signal<Collider, bool> GuideTriggerChangeSignal => RoleEnterTriggerSignal;
}
