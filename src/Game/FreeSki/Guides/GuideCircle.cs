/*
 * Scales and fades a picture in a routine that starts when the object is shown and stops when it
 * is hidden. It counts with Clock.RealDelta and real waits, so the game's time scale doesn't touch
 * it.
 */
namespace SnowTown.FreeSki.Guides;

/// <summary>A ring that spreads and fades, again and again, as long as it is shown; also while the game is paused.</summary>
public sealed class GuideCircle : SceneComponent
{
    Picture _ring = null!;

    public Vector3 StartScale { get; set; } = Vector3.One;
    public Vector3 EndScale { get; set; } = Vector3.One;
    public float Seconds { get; set; } = 0.5f;
    public float DelaySeconds { get; set; }
    public float StartAlpha { get; set; } = 1;
    public float EndAlpha { get; set; }

    protected override void OnWake() => _ring = Object.Get<Picture>()!;
    protected override void OnEnabled() => Run(Pulse());

    protected override void OnDisabled()
    {
        // Each showing starts a new Pulse, so the old one has to end here.
        StopRoutines();
        Transform.LocalScale = StartScale;
    }

    IEnumerator Pulse()
    {
        while (true)
        {
            // With Seconds 0.5 and frames of 0.125 s, share goes 0, 0.25, 0.5, 0.75.
            for (var share = 0f; share < 1; share += Clock.RealDelta / Seconds)
            {
                Transform.LocalScale = Vector3.Lerp(StartScale, EndScale, share);
                _ring.Color = Color.White.WithAlpha(StartAlpha + (EndAlpha - StartAlpha) * share);
                yield return null;
            }
            // The loop ends before share 1 is drawn, so the last alpha is set here and holds
            // during the delay.
            _ring.Color = Color.White.WithAlpha(EndAlpha);
            yield return Wait.RealSeconds(DelaySeconds);
        }
    }
}
