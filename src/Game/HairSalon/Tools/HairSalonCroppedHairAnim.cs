/*
 * Swings the pieces of one tuft until the scissors send its number, then drops them to the floor
 * one by one. OnStart starts the swinging and, a little later, ties the tuft to the head; the
 * signal leads through Play to Fall.
 */
using SnowTown.Kit;
using SnowTown.Presentation;

namespace SnowTown.HairSalon.Tools;

/// <summary>A tuft: when it is cut, its pieces fall one after the other.</summary>
public sealed class HairSalonCroppedHairAnim : GameView
{
    const float waitTime = 0.3f, m_Duration = 0.7f, Lies = 5, SitsAfter = 0.5f;   // seconds
    const float m_TargetY = 0.02f;
    const float Bobs = 9, BobSeconds = 0.5f;   // degrees

    [Inject] public HairSalonPutdownHairSignal putdownHair { get; set; } = null!;

    /// <summary>1 to 4.</summary>
    public int m_SelfIndex { get; set; }

    /// <summary>It goes with it, once she has sat down.</summary>
    public Transform Head { get; set; } = null!;

    protected override void OnStart()
    {
        base.OnStart();
        Run(LumoWait.WaitForTime(SitsAfter, () => Transform.SetParent(Head, Keep.World)));
        // Neighbours turn opposite ways and take different times, so the tuft doesn't move as one
        // block: in tuft 1 the first piece takes 0.57 seconds a swing, the second 0.64.
        foreach (var (i, piece) in Transform.Children.Index())
            Tween.TurnBy(piece.Object, new(0, 0, i % 2 == 0 ? Bobs : -Bobs), BobSeconds + 0.07f * (i + m_SelfIndex))
                .With(Ease.InOutSine).Repeat(-1, backAndForth: true);
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(putdownHair, Play);
    }

    void Play(int lockIndex)
    {
        if (lockIndex == m_SelfIndex)
            Run(Fall());
    }

    IEnumerator Fall()
    {
        // A copy, because SetParent(null) takes each piece out of Children during the loop.
        foreach (var piece in Transform.Children.ToArray())
        {
            // The swinging repeats without end and would fight the turn to the floor.
            Tween.Cancel(piece.Object);
            piece.SetParent(null, Keep.World);
            Tween.MoveAxis(piece.Object, Axis.Y, m_TargetY, m_Duration).With(Ease.InQuad);
            Tween.Turn(piece.Object, new(-90, Chance.Shared.Next(-180f, 180f), 0), m_Duration);
            yield return Wait.Seconds(waitTime);
        }
        yield return Wait.Seconds(Lies);
        Object.Destroy();
    }
}
