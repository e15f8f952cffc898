/*
 * Keeps an object moving from the moment it is enabled until it is disabled. LoopTween owns the
 * routine: OnEnabled goes through Play, which runs the Steps of the subclass, and OnDisabled stops
 * it. Each Steps sets a start value, starts a tween and waits out the round by time, not by asking
 * the tween. Cancelling names the object and not a tween, so other tweens on the same object are
 * affected too.
 */
namespace SnowTown.Kit.Tweens;

/// <summary>Plays again and again while its object is shown.</summary>
public abstract class LoopTween : SceneComponent
{
    Routine? m_Coroutine;

    protected abstract IEnumerator Steps();

    public void Play()
    {
        // Without this a second Play would leave two routines working on one object, and
        // m_Coroutine could stop just the later one.
        Stop();
        m_Coroutine = Run(Steps());
    }

    public void Stop() => m_Coroutine?.Stop();

    protected override void OnEnabled() => Play();

    protected override void OnDisabled()
    {
        Stop();
        Tween.Cancel(Object);
    }
}

/// <summary>Blinks: fades from one colour to the other, holds it, and begins anew.</summary>
public sealed class TweenAlpha : LoopTween
{
    public Color m_StartColor = Color.White, m_EndAlpha = Color.White.WithAlpha(0);
    public float m_time = 0.5f, m_delaytime;

    protected override IEnumerator Steps()
    {
        Tween.Cancel(Object);
        yield return Wait.Seconds(m_delaytime);
        // Looked up anew in each round; once the object has no tone, the routine ends.
        while (Tone.Of(Object) is { } tone)
        {
            tone.Color = m_StartColor;
            Tween.Tint(Object, m_EndAlpha, m_time).With(Ease.Linear);
            // Twice the tween's time: with 0.5 it fades for half a second and rests at the end
            // colour for another half.
            yield return Wait.Seconds(2 * m_time);
        }
    }
}

/// <summary>Grows or shrinks, holds it, and begins anew.</summary>
public sealed class TweenScale : LoopTween
{
    public Vector3 StartScale = Vector3.One, EndScale = Vector3.One;
    public float m_time = 0.5f, m_delaytime;

    protected override IEnumerator Steps()
    {
        Tween.Cancel(Object);
        // Also set ahead of the delay, so that the object waits at its start size.
        Transform.LocalScale = StartScale;
        yield return Wait.Seconds(m_delaytime);
        while (true)
        {
            Transform.LocalScale = StartScale;
            Tween.Scale(Object, EndScale, m_time).With(Ease.Linear);
            yield return Wait.Seconds(2 * m_time);
        }
    }

    protected override void OnDisabled()
    {
        // The tween has to be gone before the scale is put back, or it could overwrite it.
        base.OnDisabled();
        Transform.LocalScale = StartScale;
    }
}

/// <summary>Moves there and back, or there, a rest, and there again.</summary>
public sealed class TweenPosition : LoopTween
{
    public Vector3 from, end;
    public float move_time = 0.5f;
    public bool m_bEnableBack = true;
    public Ease type;

    public void Init(Vector3 from, Vector3 end, float move_time) =>
        (this.from, this.end, this.move_time) = (from, end, move_time);

    protected override IEnumerator Steps()
    {
        Tween.Cancel(Object);
        while (true)
        {
            Transform.LocalPosition = from;
            Tween.Move(Object, end, move_time).With(type);
            yield return Wait.Seconds(move_time);
            if (m_bEnableBack)
                Tween.Move(Object, from, move_time).With(type);
            // With no way back this is the rest at the end, so a round lasts 2 * move_time either
            // way.
            yield return Wait.Seconds(move_time);
        }
    }

    /// <summary>The way begun is still gone to its end.</summary>
    protected override void OnDisabled() => Stop();
}
