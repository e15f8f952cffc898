using SnowTown.Kit;
using SnowTown.Kit.Sounds;

namespace SnowTown.FreeSki;

// Light and snow that go with her.
public sealed partial class CharacterMoveControl
{
    Transform _spine = null!;
    Particles _aura = null!, _sparkle = null!, _burst = null!;

    public void PlayGoldEffect()
    {
        Again(_sparkle);
        LumoAudio.PlaySound("sound_effect/PowerupCoin");
    }

    void CreateEffects()
    {
        _spine = m_CurRole.Dress.GetBone("Bip001 Spine")!;
        _aura = LumoLoad.Instantiate<Particles>("magneteffect", _spine)!;
        _sparkle = LumoLoad.Instantiate<Particles>("gold_Effect", _spine)!;
        _burst = LumoLoad.Instantiate<Particles>("collider_effect", Transform)!;
        _burst.Transform.LocalPosition = new(0, 0.5f, 0);
    }

    void DestroyEffects()
    {
        foreach (var effect in (ReadOnlySpan<Particles>)[_aura, _sparkle, _burst])
            effect.Object.Destroy();
    }

    void PlayHit() => Again(_burst);

    /// <summary>Also while it still plays.</summary>
    static void Again(Particles effect)
    {
        effect.Stop();
        effect.Play();
    }
}
