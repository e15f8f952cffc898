/*
 * Plays sounds through an AudioSource on the scene object itself. Play starts the source and
 * enters its object in m_TargetSet, and the calls for all targets walk that set, which is how
 * StopAll, PauseAll and MuteAll reach these sounds too. Stopping takes an object out again;
 * pausing and muting leave it in.
 */
using SnowTown.Presentation.Sounds;

namespace SnowTown.Kit.Sounds;

// Sounds that belong to one object of the scene, such as a hair dryer in the hand, and end with it.
public sealed partial class LumoAudio
{
    /// <inheritdoc cref="SoundManager.IsSilent"/>
    public static bool IsSilent => Manager.IsSilent;

    static HashSet<SceneObject> Targets
    {
        // Objects that are gone drop out at each access. What comes back is the set itself, not a
        // copy, so adding and removing through it take effect.
        get
        {
            Instance.m_TargetSet.RemoveWhere(target => !target.Exists());
            return Instance.m_TargetSet;
        }
    }

    public static void PlayOnTarget(SceneObject? target, LumoAudioID id, bool loop = false) =>
        PlayOnTarget(target, GetAudioName(id), loop);

    public static void PlayOnTarget(SceneObject? target, string name, bool loop = false)
    {
        // Nothing is remembered when this returns early, so a loop asked for during silence
        // doesn't begin once the sound is back.
        if (IsSilent || !target.Exists() || name == "" || Resources.Get<AudioClip>($"Sounds/{name}") is not { } clip)
            return;
        // A source that is already there is used again, so a new clip replaces the object's
        // earlier one.
        var source = LumoLoad.GetOrAddComponent<AudioSource>(target);
        (source.PlayOnStart, source.Breadth) = (false, Breadth);
        source.Clip = clip;
        Play(source, loop);
    }

    /// <summary>Also while nothing is heard, or it would hum on afterwards.</summary>
    public static void StopOnTarget(SceneObject? target)
    {
        if (Source(target) is not { } source)
            return;
        source.Stop();
        // With the clip gone, PlayTargetSound has nothing to repeat; StopTargetSound is the one
        // that keeps it.
        source.Clip = null;
        Targets.Remove(target!);
    }

    public static void PauseOnTarget(SceneObject? target, bool pause)
    {
        if (pause)
            Source(target)?.Pause();
        else
            Source(target)?.UnPause();
    }

    public static void MuteOnTarget(SceneObject? target, bool mute)
    {
        if (Source(target) is { } source)
            source.Mute = mute;
    }

    public static void StopOnAllTargets() => Each(StopOnTarget);
    public static void PauseOnAllTargets(bool pause) => Each(target => PauseOnTarget(target, pause));
    public static void MuteOnAllTargets(bool mute) => Each(target => MuteOnTarget(target, mute));

    /// <summary>The clip that the object already has.</summary>
    public static void PlayTargetSound(SceneObject? target, bool loop = false)
    {
        if (!IsSilent && Source(target) is { } source)
            Play(source, loop);
    }

    public static void StopTargetSound(SceneObject? target)
    {
        Source(target)?.Stop();
        if (target != null)
            Targets.Remove(target);
    }

    /// <summary>
    /// Null for no target or one without a source, which turns the calls above into no-ops.
    /// </summary>
    static AudioSource? Source(SceneObject? target) => target.OrNone()?.Get<AudioSource>();

    static void Play(AudioSource source, bool loop)
    {
        // Stopping first makes a sound that already plays start over. The mute state is copied
        // from _isMuted, so a sound begun while that is set stays unheard until MuteAll(false)
        // finds it in the set.
        source.Stop();
        (source.Loop, source.Mute, source.Group) = (loop, Instance._isMuted, SoundManagerPlayer.SetAudioGroup(SoundLayer.Main));
        source.Play();
        Targets.Add(source.Object);
    }

    static void Each(Action<SceneObject> action)
    {
        // Walks a copy, because StopOnTarget removes its object from the set during the loop.
        foreach (var target in Targets.ToArray())
            action(target);
    }
}
