/*
 * Answers a landing with a hop of the camera and two fans of snow. The status signal leads to
 * Blow, which picks the jumper that matches the dummy flag, sets _since to zero and hangs the fans
 * on her for two seconds. OnFrame then counts _since up to Seconds and moves the camera meanwhile.
 * Look builds the template that Blow asks for under the same path.
 */
using SnowTown.Kit;
using SnowTown.Presentation;
using SnowTown.SkiJump.Jumper;

namespace SnowTown.SkiJump.Cameras;

/// <summary>A landing that is felt: the camera hops, and two fans of snow fly along with her.</summary>
public sealed class TouchDown : GameView
{
    const float Seconds = 0.7f, Height = 0.16f, Swings = 45, Fades = 6;
    const string Fans = "jump/particle_touch_down";

    /// <summary>
    /// Begins at the end, so that nothing swings before the first landing.
    /// </summary>
    float _since = Seconds;

    public Transform Camera { get; set; } = null!;
    public JumpRoleBase[] Jumpers { get; set; } = [];

    [Inject] public RoleStatusChangeSignal RoleStatusChangeSignal { get; set; } = null!;

    [Template(Fans)]
    static void Look(SceneObject root)
    {
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            var fan = root.Child("Fan");
            (fan.Transform.LocalPosition, fan.Transform.LocalAngles) =
                (new(side * 0.25f, 0.05f, 0.1f), new(-30, 180 - side * 65, 0));
            fan.Add<Particles>(snow =>
            {
                snow.PlayOnStart = true;
                snow.Settings = new()
                {
                    Rate = 300, Burst = 40, Seconds = 0.45f, Life = new(0.25f, 0.6f), Speed = new(2, 6.5f),
                    Size = new(0.03f, 0.13f), Growth = 2.2f,
                    Drag = 1.2f, Gravity = new(0, -9, 0), Shape = Emitter.Cone, Angle = 36, Extent = new(0.12f),
                    From = Color.White, To = Color.White.WithAlpha(0), Most = 220,
                };
            });
        }
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(RoleStatusChangeSignal, (status, isDummy) =>
        {
            if (status == RoleStatus.Landing && Array.Find(Jumpers, jumper => jumper.IsDummy == isDummy) is { } jumper)
                Blow(jumper);
        });
    }

    void Blow(JumpRoleBase jumper)
    {
        _since = 0;
        if (LumoLoad.Instantiate(Fans, jumper.Transform) is { } fans)
            Run(LumoWait.WaitForTime(2, fans.Destroy));
    }

    protected override void OnFrame()
    {
        if (_since >= Seconds)
            return;
        _since += Clock.Delta;
        // Starts about 0.16 below; after 0.07 seconds the cosine is near -1 and the fading 0.66,
        // so it stands about 0.1 above. The last step gives exactly 0, or the camera would stay a
        // little off its place.
        var hop = _since < Seconds ? -Height * MathF.Exp(-Fades * _since) * MathF.Cos(Swings * _since) : 0;
        Camera.LocalPosition = new(0, hop, 0);
    }
}
