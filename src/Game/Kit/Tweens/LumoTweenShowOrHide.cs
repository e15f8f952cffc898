namespace SnowTown.Kit.Tweens;

/// <summary>
/// Shows and hides its object with all tweens on it together. The To end of each is the shown one. Broken off half-way, they go
/// back from where they are.
/// </summary>
public sealed class LumoTweenShowOrHide : SceneComponent
{
    const int MostTweens = 32;

    public enum Status
    {
        Hided = 0,
        Appear = 1,
        Showed = 2,
        Disappear = 3,
    }

    public bool showedOnStart, showAutomatically;
    public float showTime = 0.3f;

    Status m_Status;
    bool m_IsInited;
    LumoTweenBase[] m_Tweens = [];

    public bool IsShowed => m_Status == Status.Showed;
    public bool IsHided => m_Status == Status.Hided;

    public LumoTweenBase[] Tweens
    {
        get
        {
            if (m_Tweens.Length == 0)
                RefreshTweens();
            return m_Tweens;
        }
    }

    public void RefreshTweens() => m_Tweens = [.. Object.GetAll<LumoTweenBase>()];

    public void Init()
    {
        if (m_IsInited)
            return;
        (m_IsInited, m_Status) = (true, showedOnStart ? Status.Showed : Status.Hided);
        foreach (var tween in Tweens.Where(tween => tween.Enabled))
        {
            (tween.startAutomatically, tween.tweenWrapMode, tween.tweenTime) = (false, LumoTweenWrapMode.ClampForever, showTime);
            tween.Init(showedOnStart);
        }
    }

    public void Show(Action? endAction = null) => ShowOrHide(true, endAction);
    public void Hide(Action? endAction = null) => ShowOrHide(false, endAction);

    /// <summary>The action is called once the last tween has arrived, and never when another call came between.</summary>
    public void ShowOrHide(bool show, Action? endAction = null)
    {
        Init();
        var target = show ? Status.Showed : Status.Hided;
        if (m_Status == target)
        {
            endAction?.Invoke();
            return;
        }
        Tween.Cancel(Object);
        m_Status = show ? Status.Appear : Status.Disappear;

        var running = 1;   // this call itself, so that the end comes after the last start
        foreach (var tween in Tweens.Take(MostTweens).Where(tween => tween.Enabled))
        {
            running++;
            tween.TweenOnce(!show, endAction: OnArrived);
        }
        OnArrived();

        void OnArrived()
        {
            if (--running > 0)
                return;
            m_Status = target;
            endAction?.Invoke();
        }
    }

    protected override void OnWake() => Init();

    protected override void OnStart()
    {
        if (showAutomatically)
            Show();
    }
}
