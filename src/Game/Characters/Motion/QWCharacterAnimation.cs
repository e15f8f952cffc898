using SnowTown.Kit.Sounds;

namespace SnowTown.Characters.Motion;

/// <summary>
/// Plays somebody's clips by name, one after the other, each with its word; and when there is nothing left to play, asks the
/// scene what comes next.
/// </summary>
public sealed class QWCharacterAnimation : SceneComponent
{
    const float CrossFade = 0.1f;   // of the clip's length

    public Action<QWAnimationData> m_OnPlayAnimation = _ => { };

    /// <summary>The next one is playing already.</summary>
    public Action<QWAnimationData> m_OnFinishAnimation = _ => { };

    ISceneAnimationData? m_AniData;
    StateMachine? m_Animator;
    Routine? m_Coroutine;
    bool m_AutoSwitchEanble = true, m_SoundEnable = true, m_CrossEnable;
    List<QWAnimationData?> m_PlayAnimationList = [];
    IDictionary<string, AnimationClip>? m_ClipDict;
    readonly Reactions _reactions = new();

    public StateMachine animator => m_Animator ??= Object.Get<StateMachine>(Search.Below | Search.Inactive)!;

    /// <summary>What she is doing.</summary>
    public QWAnimationData? CurrAnimData { get; set; }
    public ISceneAnimationData? SceneAnimData => m_AniData;

    public void SetAnimationData(ISceneAnimationData? data) => m_AniData = data;
    public void SetAutoSwithEnable(bool enable) => m_AutoSwitchEanble = enable;
    public void SetSoundEnable(bool enable) => m_SoundEnable = enable;
    public void SetCrossEnable(bool enable) => m_CrossEnable = enable;
    public bool GetCrossEnable() => m_CrossEnable;

    // ---- her repertoire ----

    /// <summary>The set of clips of a scene, by name.</summary>
    public void SetAnimatorController(string name)
    {
        if (Resources.Get<StateGraph>(name) is not { } controller)
        {
            Log.Error($"RuntimeAnimatorController is null : {name}");
            return;
        }
        animator.Graph = controller;
        m_ClipDict = controller.Clips;
    }

    /// <summary>She just stands and breathes until the next scene tells her what to do.</summary>
    public void CleanAnimatorController()
    {
        Stop();
        (m_AniData, CurrAnimData) = (null, null);
        m_PlayAnimationList.Clear();
        animator.Graph = CharacterLife.Rest;
        m_ClipDict = new Dictionary<string, AnimationClip>();
    }

    public AnimationClip? GetAnimationClip(string name)
    {
        if (m_ClipDict != null && m_ClipDict.TryGetValue(name, out var clip))
            return clip;
        Log.Error($"CharacterAnimator doesn't contain :{name}");
        return null;
    }

    /// <summary>Seconds that it plays; 0 for a clip that she doesn't have.</summary>
    public float GetAnimatinClipLength(QWAnimationData data) =>
        (GetAnimationClip(data.AnimName)?.Seconds ?? 0) * (1 - data.normalizedTime) / animator.Speed;

    // ---- playing ----

    public void Play(string clipName) => Play(Once(clipName));

    /// <summary>At once; a list that was playing is forgotten. Nothing happens while she is hidden.</summary>
    public void Play(QWAnimationData? data)
    {
        if (data == null || !Object.Active)
            return;
        Begin(data);
        m_PlayAnimationList.Clear();
    }

    /// <summary>She shows what she thinks of it, each time in another way. Who sits or lies goes on as before.</summary>
    public void React(Feeling feeling) => Play(Reaction(feeling));

    /// <summary>For lists: what <see cref="React"/> would play.</summary>
    public QWAnimationData? Reaction(Feeling feeling) => m_ClipDict == null ? null : _reactions.Next(feeling, m_ClipDict.Keys);

    /// <summary>One after the other. The list is used up.</summary>
    public void PlayList(List<QWAnimationData?>? list)
    {
        if (list is not { Count: > 0 } || !Object.Active)
            return;
        m_PlayAnimationList = list;
        if (list[0] is not { } first)
        {
            list.Clear();
            return;
        }
        list.RemoveAt(0);
        Begin(first);
    }

    public IEnumerator StartPlay(string clipName) => StartPlay(Once(clipName));

    /// <summary>For callers that wait for its end.</summary>
    public IEnumerator StartPlay(QWAnimationData? data)
    {
        if (data == null)
            yield break;
        m_PlayAnimationList.Clear();
        yield return Begin(data);
    }

    /// <summary>The clip moves on, but nothing follows it.</summary>
    public void Stop() => m_Coroutine?.Stop();

    public void StopSound() => LumoAudio.StopOnTarget(Object);

    /// <summary>Whatever the scene wants now.</summary>
    public void SwitchAnimation()
    {
        if (Object.Active)
            Play(m_AniData?.GetNextAnimData());
    }

    static QWAnimationData Once(string clipName) => new(clipName, "", WrapMode.Once);

    Routine Begin(QWAnimationData data)
    {
        m_Coroutine?.Stop();
        return m_Coroutine = Run(Playing(data));
    }

    IEnumerator Playing(QWAnimationData data)
    {
        CurrAnimData = data;
        if (GetAnimationClip(data.AnimName) == null)
        {
            Log.Error($"Animation lost : {data.AnimName}");
            yield break;
        }
        m_OnPlayAnimation(data);
        animator.Play(data.AnimName, data.normalizedTime, m_CrossEnable ? CrossFade : 0);
        if (m_SoundEnable)
            LumoAudio.StopOnTarget(Object);
        Speak(data);
        var length = GetAnimatinClipLength(data);
        yield return Wait.Seconds(length);
        while (data.mWrapMode == WrapMode.Loop)
        {
            Speak(data);
            yield return Wait.Seconds(length);
        }
        while (data.mWrapMode == WrapMode.ClampForever)
            yield return Wait.EndOfFrame;
        Finish(data);
    }

    void Speak(QWAnimationData data)
    {
        if (!m_SoundEnable)
            return;
        LumoAudio.PlayOnTarget(Object, data.Audio);
        if (Object.Get<LivingFigure>() is { } life)
            life.Voice = Object.Get<AudioSource>();
    }

    void Finish(QWAnimationData data)
    {
        CurrAnimData = null;
        m_Coroutine = null;   // it is this one, and ends by itself
        if (m_PlayAnimationList.Count > 0)
            PlayList(m_PlayAnimationList);
        else if (m_AutoSwitchEanble)
            SwitchAnimation();
        m_OnFinishAnimation(data);
    }
}
