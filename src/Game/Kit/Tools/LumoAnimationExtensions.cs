namespace SnowTown.Kit.Tools;

/// <summary>Plays single clips forwards and backwards, and shows single poses.</summary>
public static class LumoAnimationExtensions
{
    /// <summary>From its first moment, or backwards from its last. Returns its length; 0 when there is no such clip.</summary>
    public static float Play(this ClipPlayer anim, string? clipName, bool forward) =>
        anim.PlayFrom(clipName, forward, forward ? 0 : 1);

    /// <summary>Goes on from where it stands, perhaps the other way.</summary>
    public static float PlayWithBreakpoint(this ClipPlayer anim, string? clipName = null, bool forward = true) =>
        anim.PlayFrom(clipName, forward, Math.Min(anim.Place, 1));

    public static IEnumerator WaitForPlay(this ClipPlayer anim, string? clipName = null, bool forward = true,
        Action? endAction = null)
    {
        var length = anim.Play(clipName, forward);
        if (length > 0)
            yield return Wait.Seconds(length);
        endAction?.Invoke();
    }

    public static void AddClips(this ClipPlayer anim, ClipPlayer originAnim, params string[] animNames)
    {
        foreach (var name in animNames)
            if (originAnim.Clips.TryGetValue(name, out var clip))
                anim.Clips[name] = clip;
    }

    /// <summary>Shows one pose and stays in it. The time in seconds, or normalized from 0 to 1.</summary>
    public static void Sample(this ClipPlayer anim, float time, string? clipName = null, bool normalized = false)
    {
        if (anim.Clip(clipName) is not { } clip)
            return;
        anim.Play(clipName);
        anim.Place = normalized ? time : time / clip.Seconds;
        anim.Sample();
        anim.Stop();
    }

    /// <summary>The same for a state, which then goes on from there.</summary>
    public static void Sample(this StateMachine animator, float time, string stateName, bool normalized = false)
    {
        animator.Play(stateName, normalized ? time : 0);
        animator.Step(normalized ? 0 : time);
    }

    static float PlayFrom(this ClipPlayer anim, string? clipName, bool forward, float place)
    {
        if (anim.Clip(clipName) is not { } clip)
            return 0;
        anim.Speed = forward ? MathF.Abs(anim.Speed) : -MathF.Abs(anim.Speed);
        anim.Play(clipName);
        anim.Place = place;
        return clip.Seconds;
    }

    internal static AnimationClip? Clip(this ClipPlayer anim, string? name) =>
        string.IsNullOrEmpty(name) ? anim.Default : anim.Clips.TryGetValue(name, out var clip) ? clip : null;
}
