/*
 * Plays beside a script: Player raises Stepping before each engine step, and Play then reads the
 * jumper's status and feeds a press or release. JumpingChild decides when to tap and hold, while
 * the pilot keeps the time and the state of the finger. Dispose ends the subscription.
 */
using SnowTown.SkiJump.Control;
using SnowTown.SkiJump.Jumper;

namespace SnowTown.Playing.Jumping;

/// <summary>Jumps with a real finger whenever the game lets her, whatever else goes on.</summary>
public sealed class JumpPilot : IDisposable
{
    const float LooksAround = 0.4f;      // seconds before she pushes off

    static readonly Vector2 Finger = new(0.5f, 0.6f);   // share of the window

    readonly Player _game;
    readonly JumpingChild _child;
    RoleStatus _status;
    float _since, _tapsAfter;
    bool _isDown;

    public JumpPilot(Player game, JumpingChild child)
    {
        (_game, _child) = (game, child);
        game.Stepping += Play;
    }

    public void Dispose() => _game.Stepping -= Play;

    void Play()
    {
        if (SceneObject.FindFirst<JumpControl>() is not { } control || !control.CurrRole.Exists())
            return;
        var her = control.CurrRole;
        _since += Clock.RealDelta;
        if (_status != her.RoleStatus)
            (_status, _since) = (her.RoleStatus, 0);
        // _since is 0 in the frame where the status changes, so the delay is drawn once for the
        // jump; TapsAfter also resets the child's looks for the flight.
        if (_status == RoleStatus.PreparingTakingOff && _since == 0)
            _tapsAfter = _child.TapsAfter();
        Hold(control._interaction.AllowUIInteraction && Wants(her));
    }

    /// <summary>
    /// With !_isDown a press on the ground lasts one frame: the next one wants no finger, so Hold
    /// releases it.
    /// </summary>
    bool Wants(JumpRole her) => her.RoleStatus switch
    {
        RoleStatus.Preparing => _since > LooksAround && !_isDown,
        RoleStatus.PreparingTakingOff => _since > _tapsAfter && !_isDown,
        RoleStatus.Flying => _child.Holds(her.JumpSingleInfo.FlyingTime, her.JumpSingleInfo.BalanceAngle),
        _ => false,
    };

    /// <summary>
    /// Feeds only changes, so a finger held over many frames gives one press and one release.
    /// </summary>
    void Hold(bool isDown)
    {
        if (isDown == _isDown)
            return;
        _isDown = isDown;
        var point = Finger * new Vector2(Screen.Width, Screen.Height);
        InputSystem.Feed(isDown ? InputEvent.Press(point) : InputEvent.Release(point));
    }
}
