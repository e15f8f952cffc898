using SnowTown.Characters.Equipment;
using SnowTown.Characters.Roles;
using SnowTown.Records;
using SnowTown.SkiJump.Control;
using SnowTown.SkiJump.Data;
using SnowTown.SkiJump.Hills;
using SnowTown.SkiJump.Jumper;
using SnowTown.SkiJump.Results;

namespace SnowTown.SkiJump.Videos;

/// <summary>Shows one jump over and over: an opponent's, or one that the player has kept.</summary>
public sealed class JumpVideoControl : JumpControlBase
{
    const float PauseBetween = 0.5f, FadeSeconds = 0.25f;

    JumpRoleBase? _currRole;
    HillType _hillType;

    /// <summary>Becomes the jumper. Given by the scene, as is who films her.</summary>
    public SceneObject _roleObject = null!;
    public Action<JumpRoleBase> _film = null!;

    /// <summary>White covers the beginning, and each way back to the top.</summary>
    public Picture _fade = null!;

    /// <summary>Who this is.</summary>
    public Label _nameText = null!;

    [Inject] public LumoRoleControl RoleControl { get; set; } = null!;
    [Inject] public GameRecordStateModel RecordStateModel { get; set; } = null!;

    /// <summary>Not an opponent.</summary>
    public bool ShowsPlayer => GLDControl.RankUnit.GetAIVideoInfo(GLDControl.RankUnit.CurrRoleID) == null;

    GLDJumpUnit Jumps => GLDControl.JumpUnit;

    /// <summary>Without a jump to show, the hills stand empty.</summary>
    public override void Init()
    {
        base.Init();
        if (GLDControl.RankUnit.GetAIVideoInfo(GLDControl.RankUnit.CurrRoleID) is { } jump)
            InitOpponent(jump);
        else if (ReadRun() is { } run)
            InitPlayer(run);
        if (_currRole == null)
            return;
        _film(_currRole);
        PlayInitOnHill(_hillType);
    }

    public void PlayInitOnHill(HillType hillType)
    {
        if (SwitchCurrHill(hillType))
            _currRole?.InitOnHill(CurrHill!);
    }

    public void PlayStart()
    {
        _currRole?.RunStart();
        Tween.Fade(_fade.Object, 0, FadeSeconds);
    }

    public override void ReplayEnd() => PlayEnd();
    public void PlayEnd() => Run(PlayAgain());

    IEnumerator PlayAgain()
    {
        yield return Wait.Seconds(PauseBetween);
        Tween.Fade(_fade.Object, 1, FadeSeconds);
        yield return Wait.Seconds(FadeSeconds);
        _currRole!.InitOnHill(CurrHill!);
        yield return null;   // the cameras look where she is now
        PlayStart();
    }

    // ---- who jumps ----

    /// <summary>The chosen jump, or the best one that is left when its file is spoilt.</summary>
    RoleRunRecordInfo? ReadRun()
    {
        while (Jumps.CurrHIstoryRecord is { } record)
        {
            if (Jumps.ReadRun(record) is { } run)
            {
                Jumps.CancelHistoryRecordNewFlag(record);
                return run;
            }
            if (Jumps.HistoryRecords.Contains(record))
                return null;
        }
        return null;
    }

    void InitPlayer(RoleRunRecordInfo run)
    {
        var role = _roleObject.Add<JumpReplayRole>(replay =>
            (replay.RecordInfo, replay.RoleEntity) = (run, RoleControl.CurRole!));
        (_currRole, _hillType) = (role, run.HillType);
        InitRoleEquipments(role, RecordStateModel.SkiDressIndex);
    }

    void InitOpponent(GLDRankAIVideoInfo jump)
    {
        var girl = RoleControl.CreateTempRole("jump", jump.RoleID, null)!;
        OpponentOutfit.PutOn(girl);
        var role = _roleObject.Add<JumpVideoAIRole>(rival => (rival.Info, rival.RoleEntity) = (jump, girl));
        (_currRole, _hillType) = (role, jump.HillType);
        _nameText.Text = jump.RoleID;
        _nameText.Object.ActiveSelf = true;
        InitRoleEquipments(role, GameSkisAndPolesNewControl.IndexOf(
            Kit.Values.LumoData.GetRandomItem(OpponentOutfit.Skis(girl))!.id));
    }
}
