/*
 * Writes the present jump's take-off factor, balance angle and balance time into a label. Add
 * makes the label and the meter together; OnStart destroys the meter's object unless the debug
 * settings enable the FPS display, and OnFrame rewrites the text while the role is enabled.
 */
using System.Globalization;
using SnowTown.Kit;
using SnowTown.Look;
using SnowTown.Presentation;

namespace SnowTown.SkiJump.Jumper;

/// <summary>For developers who watch the picture rate: how well she takes off and keeps her balance.</summary>
public sealed class JumpRoleInfoMeter : GameView
{
    public JumpRole _role = null!;
    public Label _msgText = null!;

    public static void Add(SceneObject sheet, JumpRole role)
    {
        var text = Ui.Text(sheet, "JumpInfo", "", Ui.Small).Sized(420, 120).At(Corner.Left, 230, 0);
        text.Object.Add<JumpRoleInfoMeter>(meter => (meter._role, meter._msgText) = (role, text));
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (!LumoDebugSettingsData.Instance.IsFPSHudEnabled)
            Object.Destroy();
    }

    protected override void OnFrame()
    {
        if (!_role.Enabled)
            return;
        // Fetched anew each frame, because a new start replaces the info object.
        var jump = _role.JumpSingleInfo;
        _msgText.Text = string.Create(
            CultureInfo.InvariantCulture,
            $"take off factor ({jump.TakingOffFactor:N2})\nbalance angle ({jump.BalanceAngle:N2})\nbalance time ({jump.BalanceTime:N2}/{jump.FlyingTime:N2})");
    }
}
