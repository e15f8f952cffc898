using SnowTown.SkiJump.Cameras;
using SnowTown.SkiJump.Jumper;

namespace SnowTown.SkiJump.Control;

// Play or replay, and how the game stands still.
public sealed partial class JumpControl
{
    GamePlayMode _gamePlayMode;
    int _gamePlayPauseCounter;

    public void GamePlaySwitchMode(GamePlayMode mode)
    {
        _gamePlayMode = mode;
        if (mode != GamePlayMode.None)
        {
            EnableReplayRole(mode == GamePlayMode.Replay);
            EnablePlayRole(mode == GamePlayMode.GamePlay);
            RoleSled.Show();
        }
        GamePlayModeChangeSignal.Dispatch(mode);
    }

    public void EnablePlayRole(bool enable)
    {
        if (enable)
            (_currRole.Shadow, _currRole.Sled) = (RoleShadow, RoleSled);
        else
            _currRole.Clean();
    }

    public void EnableReplayRole(bool enable)
    {
        if (enable)
        {
            _replayRole.RoleEntity = _currRole.RoleEntity;
            _replayRole.RecordInfo = _roleRecorder.RecordInfo;
            (_replayRole.Shadow, _replayRole.Sled) = (RoleShadow, RoleSled);
        }
        else
            _replayRole.Clean();
    }

    public void ReplayStart()
    {
        GamePlaySwitchMode(GamePlayMode.Replay);
        _interaction.ShowPauseButton(false);
        _replayRole.InitOnHill(CurrHill!);
        foreach (var point in Object.GetAll<JumperPoint>(Search.Below))
            point.Follow();   // or one picture would show the place that she has left
        _replayRole.RunStart();
    }

    /// <summary>A tap has cut it short, or she stands again.</summary>
    public override void ReplayEnd()
    {
        if (_gamePlayMode != GamePlayMode.Replay)
            return;
        CommitRecordInfo();
        GamePlaySwitchMode(GamePlayMode.None);
        _interaction.ReplayEnd();
    }

    /// <summary>She leaves the hill: what she does beside her total is no jump any more.</summary>
    public void StandForTotal()
    {
        EnableReplayRole(false);
        var girl = _currRole.RoleEntity;
        Kit.LumoLoad.SetParent(girl, Transform, Kit.LumoLoad.TransStayOption.World);   // she is seen until her picture comes
        var moves = girl.Animation.animator;
        (moves.Speed, moves.Graph) = (1, JumpMoves.Only(JumpUnit.IsFinalResultFinish ? "jump_total_won" : "jump_total_brave"));
        moves.Step(0);   // before anybody measures her
    }

    /// <summary>Three jumps are behind her: whatever comes now, they count.</summary>
    public void KeepGame()
    {
        if (!JumpUnit.HasFinalResult)
            return;
        CommitRecordInfo();   // she may leave before her last jump has been shown again
        JumpUnit.CommitFinalResult();
    }

    public void CommitRecordInfo()
    {
        JumpUnit.AddRunRecordInfo(_roleRecorder.RecordInfo, _roleRecorder.CoverTexture);
        _roleRecorder.CleanCoverTexture(destroy: false);   // it belongs to the results now
        _roleRecorder.CleanRecord();
    }

    /// <summary>Popup and lesson may both hold the game: it goes on when both have let go. By force it does at once.</summary>
    public void GamePlayPause(bool pause, bool force)
    {
        var counter = force ? pause ? 1 : 0 : _gamePlayPauseCounter + (pause ? 1 : -1);
        _gamePlayPauseCounter = Math.Max(counter, 0);
        if (counter is 0 or 1)
            Clock.Scale = counter == 0 ? 1 : 0;
    }
}
