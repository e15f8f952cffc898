/*
 * Sets the volumes of wind, rails and music from the status and speed of the jumper. The status
 * signal stores the status and restarts its clock; OnFrame then picks a target for wind and rails,
 * glides towards it and passes the volumes on. Once she has landed, OnFrame only calls ShowMusic.
 * Speed comes from the change of position between frames, for which _lastZ keeps the last one.
 */
using SnowTown.Kit.Sounds;
using SnowTown.Presentation;
using SnowTown.SkiJump.Data;
using SnowTown.SkiJump.Jumper;

namespace SnowTown.SkiJump.Sounds;

/// <summary>
/// Speed that one hears: wind and rails grow with it, stop while she holds her breath on the table, and the wind comes back in
/// the air. The landing cuts it off, and the music returns.
/// </summary>
public sealed class RunSounds : GameView
{
    const float FullSpeed = 18;                    // metres a second
    const float Swells = 4, Falls = 22;            // share of the way in a second
    const float MusicComesIn = 1.5f, MusicFrom = 0.15f;

    RoleStatus _status;
    bool _hasLanded;
    float _statusTime, _wind, _rails, _lastZ;

    public JumpRoleBase[] Jumpers { get; set; } = [];

    [Inject] public RoleStatusChangeSignal RoleStatusChangeSignal { get; set; } = null!;

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(RoleStatusChangeSignal, (status, _) =>
        {
            (_status, _statusTime) = (status, 0);
            // Ending and End keep a landing but don't make one. Any other status clears it for the
            // next run.
            _hasLanded = status == RoleStatus.Landing || _hasLanded && status is RoleStatus.Ending or RoleStatus.End;
        });
    }

    protected override void OnFrame()
    {
        _statusTime += Clock.Delta;
        if (_hasLanded)
        {
            ShowMusic();
            return;
        }
        // At 9 metres a second rush is 0.5; while she is Running, the wind then aims at about 0.41
        // and the rails at 0.45.
        var rush = Math.Clamp(Speed() / FullSpeed, 0, 1.3f);
        Glide(ref _wind, _status switch
        {
            RoleStatus.RunStarting => 0.12f,
            RoleStatus.Running => MathF.Min(1, 0.12f + 0.88f * MathF.Pow(rush, 1.6f)),
            RoleStatus.PreparingTakingOff or RoleStatus.TakingOff or RoleStatus.MissingTakeOff => 0.05f,
            RoleStatus.Flying or RoleStatus.Falling => MathF.Min(0.2f + 0.3f * _statusTime, 0.75f),
            _ => 0,
        });
        Glide(ref _rails, _status switch
        {
            RoleStatus.Running => MathF.Min(1, 0.9f * rush),
            RoleStatus.PreparingTakingOff => 0.08f,
            _ => 0
        });
        LumoAudio.SetVolume(JumpConfigData.BGMUSIC_RUNNING, _wind);
        LumoAudio.SetVolume(JumpConfigData.SFX_SLED_RUNNING, _rails);
    }

    void ShowMusic()
    {
        _wind = _rails = 0;
        if (_status == RoleStatus.Landing)
            LumoAudio.SetVolume(LumoAudio.GetAudioName(LumoAudioID.bgm_skiJump),
                Math.Clamp(_statusTime / MusicComesIn, MusicFrom, 1));
    }

    float Speed()
    {
        // With nobody active z stays the same and the speed is 0. A jumper put back to the start
        // gives a negative speed, which counts as 0 too.
        var z = Array.Find(Jumpers, jumper => jumper.Object.Active)?.Transform.Position.Z ?? _lastZ;
        var speed = Clock.Delta > 0 ? (z - _lastZ) / Clock.Delta : 0;
        _lastZ = z;
        return MathF.Max(0, speed);
    }

    /// <summary>
    /// MathF.Min keeps a long frame from overshooting: in 0.1 seconds a fall would cover 2.2 times
    /// the way, so it stops at the target.
    /// </summary>
    static void Glide(ref float volume, float to) =>
        volume += (to - volume) * MathF.Min(1, (to < volume ? Falls : Swells) * Clock.RealDelta);
}
