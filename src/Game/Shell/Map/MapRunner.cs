/*
 * Moves its object between startPos and endPos in a coroutine without end, turning it half round
 * at each place.
 */
namespace SnowTown.Shell.Map;

/// <summary>Somebody who goes there and back again, looking where she goes.</summary>
public sealed class MapRunner : SceneComponent
{
    const float TurnSeconds = 0.5f;

    /// <summary>On its own parent.</summary>
    public Vector3 startPos { get; set; }
    public Vector3 endPos { get; set; }

    /// <summary>One way.</summary>
    public float animtime { get; set; } = 10;

    protected override void OnStart()
    {
        Transform.LocalPosition = startPos;
        // The only time the direction is set outright: every later half turn builds on it.
        Transform.Forward = endPos - startPos;
        Run(GoThereAndBack());
    }

    IEnumerator GoThereAndBack()
    {
        yield return Wait.EndOfFrame;
        while (true)
        {
            yield return GoTo(endPos);
            yield return GoTo(startPos);
        }
    }

    IEnumerator GoTo(Vector3 place)
    {
        Tween.Move(Object, place, animtime).With(Ease.InOutSine);
        // As long as the move, so the turn starts when she has arrived; a whole round takes 2 *
        // (animtime + 0.5) seconds.
        yield return Wait.Seconds(animtime);
        Tween.TurnBy(Object, new(0, 180, 0), TurnSeconds);
        yield return Wait.Seconds(TurnSeconds);
    }
}
