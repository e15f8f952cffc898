/*
 * Runs a duck as a routine on the runner: smaller collider and duck motion first, then after 0.9
 * seconds the rise and the collider's reset.
 */
namespace SnowTown.FreeSki.Runner;

/// <summary>She makes herself small for a moment.</summary>
sealed class Duck(CharacterMoveControl runner)
{
    const float slideTime = 0.9f;

    Routine? slideCoroutine;

    public bool isSlide => slideCoroutine is { Running: true };

    public void Begin() => slideCoroutine = runner.Run(Slide());

    public void CancleSlide()
    {
        // A stopped routine doesn't reach its own reset, so the collider is reset here.
        slideCoroutine?.Stop();
        runner.ResetCollider();
    }

    IEnumerator Slide()
    {
        var slideAnims = runner.gameData.GetRandomSlide();
        runner.Body.Take(Figure.Ducked);
        runner.Ride.Duck(slideAnims);
        yield return Wait.Seconds(slideTime);
        runner.Ride.Rise(slideAnims);
        runner.ResetCollider();
    }
}
