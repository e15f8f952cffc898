/*
 * Answers the jumper's status changes with a show of rockets over the large hill. When a jump
 * there reaches its ending, a coroutine is started with the position of the active jumper, and it
 * sets off one burst after another around that point. Each burst is an object of its own with
 * three layers of particles and a sound, and it is destroyed on a timer.
 */
using SnowTown.Kit;
using SnowTown.Kit.Sounds;
using SnowTown.Look;
using SnowTown.Presentation;
using SnowTown.SkiJump.Control;
using SnowTown.SkiJump.Hills;
using SnowTown.SkiJump.Jumper;

namespace SnowTown.SkiJump.Arena;

/// <summary>The large hill is jumped at night, and last: however she landed, the sky lights up for her.</summary>
public sealed class Fireworks : GameView
{
    const int Rockets = 9;
    const float Pause = 0.45f, Behind = 34, Height = 14, Spread = 17;   // seconds, metres

    static readonly Color[] Colors =
        Array.ConvertAll([Palette.Rose, Palette.Yellow, Palette.Mint, Palette.Sky, Palette.Lilac, Palette.Amber], color =>
            color.ToColor());

    public JumpControlBase Control { get; set; } = null!;

    /// <summary>Whoever of them is there.</summary>
    public JumpRoleBase[] Jumpers { get; set; } = [];

    [Inject] public RoleStatusChangeSignal RoleStatusChangeSignal { get; set; } = null!;

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(RoleStatusChangeSignal, (status, _) =>
        {
            // Without a current hill or an active jumper nothing is lit. Her position is read
            // once, so all the rockets keep to that place even if she moves on.
            if (status == RoleStatus.Ending && Control.CurrHill?.HillType == HillType.Large
                && Array.Find(Jumpers, jumper => jumper.Object.Active) is { } her)
                Run(Burn(her.Transform.Position));
        });
    }

    /// <summary>Behind her, where the camera looks.</summary>
    IEnumerator Burn(Vector3 her)
    {
        // Nine rockets with 0.45 s between them: the last starts about 3.6 s after the first.
        for (var i = 0; i < Rockets; i++)
        {
            var side = i % 2 == 0 ? 1 : -1;   // never twice in the same corner
            // The factor starts at 0.15, so a rocket bursts at least 2.55 m to the side and at
            // most 17 m, never straight behind her.
            var aside = new Vector3(side * Chance.Shared.Next(0.15f, 1f) * Spread, Chance.Shared.Next(-2.5f, 4f),
                Chance.Shared.Next(-8f, 8f));
            // There are fewer colours than rockets: the seventh begins again with the first
            // colour.
            Burst(her + new Vector3(0, Height, -Behind) + aside, Colors[i % Colors.Length]);
            yield return Wait.Seconds(Pause);
        }
    }

    void Burst(Vector3 place, Color color)
    {
        var rocket = new SceneObject("Rocket");
        rocket.Transform.Position = place;
        Spark(rocket, new()
        {
            Burst = 1, Life = new(0.35f, 0.35f), Speed = default, Size = new(12, 12), Growth = 1.5f,
            From = color.WithAlpha(0.35f), To = Color.Clear, Glows = true,
        });
        Spark(rocket, new()
        {
            Burst = 100, Life = new(1.3f, 2.3f), Speed = new(24, 29), Drag = 3, Gravity = new(0, -3, 0), Size = new(1, 1.8f),
            Growth = 0.3f,
            From = color, To = color,
        });
        Spark(rocket, new()
        {
            Burst = 30, Life = new(0.7f, 1.8f), Speed = new(5, 20), Drag = 3, Gravity = new(0, -3, 0), Size = new(0.4f, 0.8f),
            Growth = 0.3f,
            From = Color.White, To = Color.White.WithAlpha(0), Glows = true,
        });
        LumoAudio.PlaySound("sound_effect/firework");
        // Must outlast the longest spark, 2.3 s of life after up to 0.05 s of emission, or sparks
        // would vanish in mid-air.
        Run(LumoWait.WaitForTime(2.5f, rocket.Destroy));
    }

    static void Spark(SceneObject rocket, ParticleSettings settings) => rocket.Child("Sparks").Add<Particles>(sparks =>
    {
        sparks.PlayOnStart = true;
        sparks.Settings = settings with { Rate = 0, Seconds = 0.05f, Shape = Emitter.Ball, Extent = new(0.2f) };
    });
}
