/*
 * Keeps one looping source playing throughout and steers nothing but its volume. Runner must be
 * set before the first frame.
 */
using SnowTown.Presentation.Sounds;

namespace SnowTown.FreeSki.Runner;

/// <summary>Skis on snow: louder the faster, silent in the air.</summary>
public sealed class GlideSound : SceneComponent
{
    const float FullSpeed = 15, Rate = 8;

    AudioSource _source = null!;

    public CharacterMoveControl Runner { get; set; } = null!;

    protected override void OnWake() => _source = Object.Add<AudioSource>(source =>
    {
        source.Clip = Resources.Get<AudioClip>("Sounds/sound_effect/ski_glide");
        source.Group = SoundManagerPlayer.SetAudioGroup(SoundLayer.Main);
        (source.Loop, source.Volume, source.PlayOnStart) = (true, 0, true);
    });

    protected override void OnFrame()
    {
        // A halted clock counts as silence too.
        var isHeard = Runner.IsGrounded && Clock.Delta > 0;
        var volume = isHeard ? MathF.Min(MathF.Abs(Runner.moveSpeed) / FullSpeed, 1) : 0;
        // Real time lets the sound fade even while the game clock stands still. The cap at 1 keeps
        // a frame longer than 1/8 second from overshooting the target.
        _source.Volume += (volume - _source.Volume) * MathF.Min(1, Rate * Clock.RealDelta);
    }
}
