/*
 * Turns the wind's power into a number and a needle's angle on every frame. The jumper's status
 * drives it: Preparing fetches the wind from the scene's control and shows the meter, End hides
 * it. Hiding only scales it to zero, so the frames go on.
 */
using SnowTown.Kit.Values;
using SnowTown.Presentation;
using SnowTown.Presentation.Texts;
using SnowTown.SkiJump.Jumper;

namespace SnowTown.SkiJump.Hills;

/// <summary>Shows the wind from the moment when she sits ready until she stands again.</summary>
public sealed class JumpWindMeter : GameView
{
    public Label _powerText = null!;
    public Transform _pointerTrans = null!;

    // Degrees.
    public float _pointerBaseAngle = -90;
    public LumoFloatRange _pointerOffsetRange = new(-65, -90);

    /// <summary>
    /// Null until she first sits ready; OnFrame does nothing before that.
    /// </summary>
    JumpWind? _wind;

    [Inject] public JumpSceneModule SceneModule { get; set; } = null!;
    [Inject] public RoleStatusChangeSignal RoleStatusChangeSignal { get; set; } = null!;

    protected override void OnRegister()
    {
        base.OnRegister();
        Hide();
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(RoleStatusChangeSignal, (status, _) =>
        {
            if (status == RoleStatus.Preparing)
                Show();
            else if (status == RoleStatus.End)
                Hide();
        });
    }

    void Show()
    {
        _wind = SceneModule.Control!.Wind;
        Transform.LocalScale = Vector3.One;
        _pointerTrans.LocalRotation = Quaternion.Identity;
    }

    void Hide() => Transform.LocalScale = Vector3.Zero;

    protected override void OnFrame()
    {
        if (_wind == null)
            return;
        // Power is below 0 for wind against her, so the sign is turned: -20 reads 20.0.
        _powerText.Text = GameLocalization.Format("{0:F1}", -_wind.Power);
        // The strength picks a place in the offset range and the sign picks the side. With a range
        // of 0 to -90 and a factor of -0.5, the offset is -45 and the angle 45 - 90 = -45; a
        // factor of -1 gives 0, the needle's rest.
        var offset = float.Lerp(_pointerOffsetRange.From, _pointerOffsetRange.To, Math.Min(1, MathF.Abs(_wind.PowerFactor)));
        _pointerTrans.LocalAngles = new(0, 0, (_wind.PowerFactor < 0 ? -offset : offset) + _pointerBaseAngle);
    }
}
