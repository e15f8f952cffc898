using SnowTown.Kit;
using SnowTown.Kit.Sounds;
using SnowTown.Look;
using SnowTown.Presentation;

namespace SnowTown.SkiJump;

/// <summary>The large hill is jumped at night: a good landing there lights up the sky.</summary>
public sealed class Fireworks : GameView
{
    const int Rockets = 9;
    const float Pause = 0.45f, Behind = 44, Height = 11, Spread = 27;   // seconds, metres

    static readonly Color[] Colors =
        Array.ConvertAll([Palette.Rose, Palette.Yellow, Palette.Mint, Palette.Sky, Palette.Lilac, Palette.Amber], color => color.ToColor());

    public JumpControlBase Control { get; set; } = null!;

    /// <summary>Whoever of them is there.</summary>
    public JumpRoleBase[] Jumpers { get; set; } = [];

    [Inject] public RoleStatusChangeSignal RoleStatusChangeSignal { get; set; } = null!;

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(RoleStatusChangeSignal, (status, _) =>
        {
            if (status == RoleStatus.Ending && Control.CurrHill?.HillType == HillType.Large
                && Array.Find(Jumpers, jumper => jumper.Object.Active) is { } her)
                Run(Burn(her.Transform.Position));
        });
    }

    /// <summary>Behind her, where the camera looks.</summary>
    IEnumerator Burn(Vector3 her)
    {
        for (var i = 0; i < Rockets; i++)
        {
            var aside = new Vector3(Chance.Shared.Next(-Spread, Spread), Chance.Shared.Next(-2.5f, 4f), Chance.Shared.Next(-8f, 8f));
            Burst(her + new Vector3(0, Height, -Behind) + aside, Colors[i % Colors.Length]);
            yield return Wait.Seconds(Pause);
        }
    }

    void Burst(Vector3 place, Color color)
    {
        var rocket = new SceneObject("Rocket");
        rocket.Transform.Position = place;
        rocket.Add<Particles>(sparks =>
        {
            sparks.PlayOnStart = true;
            sparks.Settings = new()
            {
                Rate = 0, Burst = 90, Seconds = 0.05f, Life = new(1, 1.9f), Speed = new(11, 19), Drag = 2, Gravity = new(0, -3, 0),
                Size = new(0.5f, 1.1f), Growth = 0.35f, Shape = Emitter.Ball, Extent = new(0.2f), From = color, To = color.WithAlpha(0), Most = 90,
            };
        });
        LumoAudio.PlaySound("sound_effect/firework");
        Run(LumoWait.WaitForTime(2.5f, rocket.Destroy));
    }
}
