using SnowTown.Kit.Sounds;
using SnowTown.Presentation.Sounds;

namespace SnowTown.Restaurant.Frame;

/// <summary>
/// The block goes with the finger over the grater, crumbs fall, and the heap grows for as long as the finger is down.
/// </summary>
sealed class CheeseGrating(ClipPlayer heap, string clip, SceneObject block, Particles crumbs)
{
    const string Sound = "sound_effect/5.06", PlayingSound = "Sounds/" + Sound;
    const float PerUnit = -0.3f, Left = -8, Right = 11, Complete = 0.95f;

    readonly Vector3 _size = block.Transform.LocalScale;

    /// <summary>0 to 1; a new stroke goes on from here.</summary>
    float _progress;

    /// <summary>True when there is enough.</summary>
    public bool Follow(DragGesture drag, SoundManager sounds)
    {
        if (drag.Phase == GesturePhase.Started)
            Begin();
        else if (drag.Phase == GesturePhase.Ended)
            End(sounds);
        else
            Move(drag.Delta.X, sounds);
        return drag.Phase == GesturePhase.Updated && _progress >= Complete;
    }

    void Begin()
    {
        heap.Default = heap.Clips[clip];
        heap.Place = _progress;
        heap.Play(clip);
        crumbs.Play();
    }

    void Move(float units, SoundManager sounds)
    {
        var at = block.Transform.LocalPosition;
        block.Transform.LocalPosition = at with { X = Math.Clamp(at.X + units * PerUnit, Left, Right) };
        _progress = heap.Place;
        block.Transform.LocalScale = _size with { Z = _size.Z * (1 - 0.5f * _progress) };
        if (!sounds.IsClipPlaying(PlayingSound, SoundLayer.Main))
            LumoAudio.PlaySound(Sound);
    }

    public void End(SoundManager sounds)
    {
        _progress = heap.Place;
        heap.Stop();
        crumbs.Stop();
        sounds.StopSoundLayer(SoundLayer.Main);
    }
}
