using SnowTown.Kit;
using SnowTown.Kit.Sounds;

namespace SnowTown.FreeSki;

// Light and snow that go with her.
public sealed partial class CharacterMoveControl
{
    const float RowGap = 0.5f;   // seconds between two coins of a row

    static readonly string[] CoinSounds =
    [
        "sound_effect/PowerupCoin", "sound_effect/PowerupCoin_2", "sound_effect/PowerupCoin_3", "sound_effect/PowerupCoin_4",
        "sound_effect/PowerupCoin_5", "sound_effect/PowerupCoin_6", "sound_effect/PowerupCoin_7", "sound_effect/PowerupCoin_8",
    ];

    /// <summary>What a row goes on with once it has climbed all tones.</summary>
    static readonly int[] CoinTune = [5, 6, 4, 5, 3, 4, 2, 3, 4, 3, 5, 4, 6, 5, 7, 6];

    const float LaneIsHeard = 0.25f;   // of a whole side

    int _coinsInRow;
    float _rowEnds;
    Transform _spine = null!;
    Transform Head => m_CurRole.Dress.GetBone("Bip001 Head")!;

    Particles _aura = null!, _sparkle = null!, _burst = null!, _puff = null!, _shield = null!;
    Carving _carving = null!;
    SceneObject _glide = null!;

    /// <summary>Coins in a row climb the scale; a long row becomes a tune.</summary>
    public void PlayGoldEffect()
    {
        Again(_sparkle);
        _coinsInRow = Clock.Now < _rowEnds ? _coinsInRow + 1 : 0;
        _rowEnds = Clock.Now + RowGap;
        PlayInLane(CoinSounds[ToneOf(_coinsInRow)]);
    }

    /// <summary>The camera keeps her in the middle, but the ear knows on which side she is.</summary>
    void PlayInLane(string sound) => LumoAudio.PlaySound(sound, pan: LaneIsHeard * playerX / GetTrackX(RaceTrack.Right));

    static int ToneOf(int coin) =>
        coin < CoinSounds.Length ? coin : CoinTune[(coin - CoinSounds.Length) % CoinTune.Length];

    void CreateEffects()
    {
        _spine = m_CurRole.Dress.GetBone("Bip001 Spine")!;
        _aura = LumoLoad.Instantiate<Particles>("magneteffect", _spine)!;
        _sparkle = LumoLoad.Instantiate<Particles>("gold_Effect", _spine)!;
        _burst = LumoLoad.Instantiate<Particles>("collider_effect", Transform)!;
        _puff = LumoLoad.Instantiate<Particles>("landing_effect", Transform)!;
        _shield = LumoLoad.Instantiate<Particles>("protection_effect", Transform)!;
        _carving = m_CurRole.Animation.Object.Add<Carving>(carving => carving.Runner = this);
        _glide = Object.Child("Glide");
        _glide.Add<GlideSound>(glide => glide.Runner = this);
    }

    void DestroyEffects()
    {
        foreach (var effect in (ReadOnlySpan<Particles>)[_aura, _sparkle, _burst, _puff, _shield])
            effect.Object.Destroy();
        _carving.Destroy();
        _glide.Destroy();
    }

    /// <summary>As long as nothing can happen to her, it is seen.</summary>
    void ShowProtection()
    {
        if (isInvincible && curMoveType == MoveType.Moveing)
            _shield.Play();
        else
            _shield.Stop();
    }

    void PlayHit(float height = 0.5f)
    {
        _burst.Transform.LocalPosition = new(0, height, 0);
        Again(_burst);
    }

    void PlayLanding()
    {
        Again(_puff);
        PlayInLane("sound_effect/ski_land");
    }

    /// <summary>Also while it still plays.</summary>
    static void Again(Particles effect)
    {
        effect.Stop();
        effect.Play();
    }
}
