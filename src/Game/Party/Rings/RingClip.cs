namespace SnowTown.Party.Rings;

/// <summary>
/// "Dance_ButtonEffect": golden rings shrink with the song. At the usual speed they reach the rim two beats after the one on
/// which they appeared.
/// </summary>
public sealed class RingClip : SceneComponent
{
    const float Seconds = 1.5f, FirstScale = 1.5f;

    bool _hasEnded;

    public PartySong Song { get; set; } = null!;
    public float Speed { get; set; } = 1;

    /// <summary>Seconds of the song since it appeared.</summary>
    public float Age { get; set; }

    /// <summary>The golden rings.</summary>
    public SceneObject[] Rings { get; set; } = [];
    public Action Ended { get; set; } = () => { };

    public void Show()
    {
        foreach (var ring in Rings)
            ring.Transform.LocalScale = new(FirstScale - FirstScale / Seconds * Speed * Age);
    }

    protected override void OnFrame()
    {
        if (_hasEnded)
            return;
        Age += Song.Passed;
        Show();
        if (Age * Speed < Seconds)
            return;
        _hasEnded = true;
        Ended();
    }
}
