/*
 * Registers two particle templates and hangs them on dancers. LookSteps and LookHand each give
 * their root an effect component and the puffs that Puff makes from Stars or a variant of it. Add
 * instantiates a template by its path and hands the effect the dancer's animator transform; from
 * then on the effect component does the work.
 */
using SnowTown.Characters.Motion;
using SnowTown.Kit;
using SnowTown.Look;

namespace SnowTown.Party.Dancers;

/// <summary>What glitters on the dancers themselves.</summary>
static class DanceGlitter
{
    public const string Steps = "Party/StarSteps", Hand = "Party/HandSparks";

    static readonly ParticleSettings Stars = new()
    {
        Burst = 5, Rate = 0, Seconds = 0.1f, Life = new(0.4f, 0.7f), Speed = new(0.5f, 1), Size = new(0.05f, 0.09f),
        Turn = new(-200, 200),
        To = Color.White.WithAlpha(0), Gravity = new(0, -2.2f, 0), Shape = Emitter.Cone, Angle = 60, Picture = "icons/star",
        World = true,
    };

    /// <summary>It goes by itself.</summary>
    public static void Add(string effect, QWCharacterAnimation dancer) =>
        LumoLoad.Instantiate<ContestEffect>(effect)!.Flower = dancer.animator.Transform;

    /// <summary>
    /// LiftTime becomes one dance: 8 beats of 0.6 seconds, or 4.8.
    /// </summary>
    [Template(Steps)]
    static void LookSteps(SceneObject root) => root.Add<FootEffect>(steps =>
    {
        (steps.LiftTime, steps.GroundPosY) = (PartySong.Dance, 0.03f);
        // Bones and puffs stand in the same order, left before right, so change both lists
        // together.
        steps.flowerBoneName = ["Bip001 L Toe0", "Bip001 R Toe0"];
        steps.flowerObject = [Puff(root, "Left", Stars), Puff(root, "Right", Stars)];
    });

    [Template(Hand)]
    static void LookHand(SceneObject root) => root.Add<ContestEffect>(hand =>
    {
        (hand.LiftTime, hand.flowerBoneName) = (1, ["Bip001 L Finger2"]);
        // The copy leaves Stars as it is for the feet. What isn't named here carries over, such as
        // the life of 0.4 to 0.7 seconds.
        var sparks = Puff(root, "Sparks", Stars with
        {
            Burst = 16,
            Speed = new(0.4f, 1),
            Size = new(0.025f, 0.045f),
            From = Palette.Yellow.ToColor(),
            Gravity = default,
            Shape = Emitter.Ball,
            Picture = null,
            Glows = true,
            World = false,
        });
        // Puff returns only the transform, so the particles are fetched again from its object.
        sparks.Object.Get<Particles>()!.PlayOnStart = true;
        hand.flowerObject = [sparks];
    });

    static Transform Puff(SceneObject root, string name, ParticleSettings look)
    {
        var puff = root.Child(name);
        puff.Transform.LocalAngles = new(-90, 0, 0);
        puff.Add<Particles>(particles => particles.Settings = look);
        return puff.Transform;
    }
}
