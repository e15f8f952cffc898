namespace SnowTown.Kit.Tweens;

/// <summary>What happens when a leg ends.</summary>
public enum LumoTweenWrapMode
{
    /// <summary>Jumps back to where it began.</summary>
    Once = 1,

    /// <summary>Jumps back and runs again.</summary>
    Loop = 2,
    PingPong = 4,

    /// <summary>Stays at the end.</summary>
    ClampForever = 8,
}

/// <summary>
/// Moves one property of its object between the two ends of a range: from its start side to the other one, once or many times.
/// Placed on an object and left alone it goes to and fro for ever.
/// </summary>
public abstract class LumoTweenBase : SceneComponent
{
    const int Endless = -1;

    public bool startAutomatically = true;
    public bool ignoreTimeScale = true;

    /// <summary>Seconds of one leg.</summary>
    public float tweenTime = 0.3f;
    public Ease tweenEaseType = Ease.InOutQuad;
    public LumoTweenWrapMode tweenWrapMode = LumoTweenWrapMode.PingPong;

    bool m_IsInited, m_StartByReversed;
    int m_TweenLoopCount = Endless;
    Tween m_LastTween;

    /// <summary>Puts the object at the range's To end when reversed, else at its From end.</summary>
    protected abstract void TweenInit(bool reversed);

    /// <summary>Starts towards that end. Null when the object has nothing to move.</summary>
    protected abstract Tween? TweenRun(bool reversed, float time);

    public void Init()
    {
        if (!m_IsInited)
            Init(m_StartByReversed);
    }

    public void Init(bool reversed)
    {
        (m_StartByReversed, m_IsInited) = (reversed, true);
        TweenInit(reversed);
    }

    /// <summary>One leg away from the start side. False when nothing moves; the action is called all the same.</summary>
    public bool Tween(Action? endAction = null)
    {
        Init();
        TweenStop();
        if (TweenRun(!m_StartByReversed, tweenTime) is not { } tween)
        {
            endAction?.Invoke();
            return false;
        }
        // What grew beyond its size mustn't shrink beyond nothing: there it would stand on its head.
        var ease = m_StartByReversed && tweenEaseType == Ease.OutBack ? Ease.InBack : tweenEaseType;
        m_LastTween = tween.With(ease).Then(() => OnLegEnd(endAction));
        if (ignoreTimeScale)
            m_LastTween.Unscaled();
        return true;
    }

    /// <summary>It stays where it is, and nobody is told.</summary>
    public void TweenStop() => m_LastTween.Cancel();

    /// <summary>With reset it jumps back to where it began, before the action.</summary>
    public bool TweenOnce(bool reversed, bool reset = false, Action? endAction = null)
    {
        (m_StartByReversed, tweenWrapMode) = (reversed, reset ? LumoTweenWrapMode.Once : LumoTweenWrapMode.ClampForever);
        return Tween(endAction);
    }

    /// <summary>So many legs; -1: until it is stopped.</summary>
    public bool TweenLoop(bool reversed, int loopCount, bool pingPong = true, Action? endAction = null)
    {
        (m_TweenLoopCount, m_StartByReversed) = (loopCount, reversed);
        tweenWrapMode = pingPong ? LumoTweenWrapMode.PingPong : LumoTweenWrapMode.Loop;
        return Tween(endAction);
    }

    protected override void OnEnabled()
    {
        if (startAutomatically)
            Tween();
    }

    protected override void OnStart() => Init();
    protected override void OnDisabled() => TweenStop();

    void OnLegEnd(Action? endAction)
    {
        if (tweenWrapMode == LumoTweenWrapMode.Once)
            Init(m_StartByReversed);
        if (tweenWrapMode is not (LumoTweenWrapMode.PingPong or LumoTweenWrapMode.Loop) || IsLastLeg())
        {
            endAction?.Invoke();
            return;
        }
        if (tweenWrapMode == LumoTweenWrapMode.PingPong)
            m_StartByReversed = !m_StartByReversed;
        else
            Init(m_StartByReversed);
        Tween(endAction);
    }

    bool IsLastLeg()
    {
        if (m_TweenLoopCount > 0)
            m_TweenLoopCount--;
        return m_TweenLoopCount == 0;
    }
}
