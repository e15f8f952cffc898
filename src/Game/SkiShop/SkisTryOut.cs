/*
 * Moves the skis in her hand down to her feet and back while she tries them. Begin listens to the
 * animator, whose calls set _standsOnThem; OnFrame then turns that flag into a gradual change of
 * OnFoot.
 */
using SnowTown.Characters.Equipment;
using SnowTown.Characters.Roles;
using SnowTown.Kit.Sounds;
using SnowTown.Presentation;

namespace SnowTown.SkiShop;

/// <summary>While she tries new skis they slip from her hand below her feet, and back again; her clip tells when.</summary>
public sealed class SkisTryOut : GameView
{
    const float Seconds = 0.3f;
    const string Lands = "sound_effect/ski_knock";

    StateMachine _animator = null!;
    bool _standsOnThem;

    [Inject] public LumoRoleControl roleControl { get; set; } = null!;
    [Inject] public LumoSkiEquipData skiEquipData { get; set; } = null!;

    GameSkisAndPolesNewControl Hands => field ??= Object.Get<GameSkisAndPolesNewControl>()!;

    /// <summary>
    /// Needs a current role, and should run once: a second call would attach OnCall twice, while
    /// OnDestroyed detaches it once.
    /// </summary>
    public void Begin()
    {
        _animator = roleControl.CurRole!.Animation.animator;
        _animator.Event += OnCall;
    }

    protected override void OnDestroyed()
    {
        if (_animator.Exists())
            _animator.Event -= OnCall;
        base.OnDestroyed();
    }

    void OnCall(string call)
    {
        if (call == "land")
            LumoAudio.PlaySound(Lands);
        else
            _standsOnThem = call == "onto skis";
    }

    /// <summary>Another clip brings them back, too.</summary>
    protected override void OnFrame()
    {
        // Once cleared by another clip, the flag stays false until the next "onto skis".
        _standsOnThem &= roleControl.CurRole!.Animation.CurrAnimData == skiEquipData.CA_Ski_skipoles;
        // The first ski is left out. The others take 0.3 s for the whole way, about 18 frames at
        // 60 a second.
        foreach (var ski in Hands.Skis.Skip(1))
            if (ski.Get<HeldUpright>() is { } held)
                held.OnFoot = Math.Clamp(held.OnFoot + (_standsOnThem ? Clock.Delta : -Clock.Delta) / Seconds, 0, 1);
    }
}
