using SnowTown.Characters.Looks;
using SnowTown.Kit.Sounds;

namespace SnowTown.MakeUp;

/// <summary>A tool on her skin is heard as long as it moves, and louder when the hand is quick.</summary>
[Needs(typeof(AudioSource))]
public sealed class ToolSound : SceneComponent
{
    const float QuickHand = 1400;                // pixels a second
    const float SwellSeconds = 0.05f, FadeSeconds = 0.16f;

    Vector2? _last;
    float _way;   // of the tip since the last frame

    AudioSource Source => Object.Get<AudioSource>()!;

    public void Begin(LumoMakeupCategory category)
    {
        (_last, _way, Source.Volume) = (null, 0, 0);
        LumoAudio.PlayOnTarget(Object, ClipOf(category), loop: true);
    }

    /// <summary>The tip touches her there.</summary>
    public void Touch(Vector2 screen)
    {
        _way += Vector2.Distance(_last ?? screen, screen);
        _last = screen;
    }

    public void End() => LumoAudio.StopOnTarget(Object);

    protected override void OnFrame()
    {
        if (!Source.IsPlaying)
            return;
        var goal = MathF.Min(1, MathF.Sqrt(_way / Clock.RealDelta / QuickHand));
        Source.Volume += (goal - Source.Volume)
            * MathF.Min(1, Clock.RealDelta / (goal > Source.Volume ? SwellSeconds : FadeSeconds));
        _way = 0;
    }

    static string ClipOf(LumoMakeupCategory category) => category switch
    {
        LumoMakeupCategory.Eyeline or LumoMakeupCategory.Eyelash => "sound_effect/makeup_pencil",
        LumoMakeupCategory.Lipstick or LumoMakeupCategory.Lipgloss => "sound_effect/makeup_lipstick",
        _ => "sound_effect/makeup_brush",
    };
}
