/*
 * Turns signals about the jumper into effects on the camera: a shake, speed lines, a burst and
 * wind. Speeding up starts the shake, whose Started event brings the speed lines; the burst at the
 * full-speed area needs those lines to be there. Wind shows from Flying to Landing, and OnFrame
 * turns it and advances the shake. The lines and the burst are destroyed when their particles have
 * died, while the wind object is kept for the next flight.
 */
using SnowTown.Kit;
using SnowTown.Presentation;
using SnowTown.SkiJump.Data;
using SnowTown.SkiJump.Jumper;

namespace SnowTown.SkiJump.Cameras;

/// <summary>Speed and wind as the camera feels them. Only the player's own jump is felt.</summary>
public sealed class JumpCameraEffect : GameView
{
    public Transform _targetCameraTrans = null!;
    public Collider _fullSpeedAreaCollider = null!;

    CameraShake _shake = null!;
    SceneObject? _windEffectGo, _speedUpEffectGo;
    Particles? _speedUpParticleSys;

    [Inject] public JumpConfigData ConfigData { get; set; } = null!;
    [Inject] public JumpSceneModule SceneModule { get; set; } = null!;
    [Inject] public RoleStatusChangeSignal RoleStatusChangeSignal { get; set; } = null!;
    [Inject] public RoleSpeedUpSignal RoleSpeedUpSignal { get; set; } = null!;
    [Inject] public RoleEnterTriggerSignal RoleEnterTriggerSignal { get; set; } = null!;

    protected override void OnRegister()
    {
        base.OnRegister();
        _shake = new(_targetCameraTrans);
        _shake.Started += ShowSpeedLines;
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(RoleStatusChangeSignal, OnRoleStatusChanged);
        Listen(RoleSpeedUpSignal, OnRoleSpeedUp);
        Listen(RoleEnterTriggerSignal, OnRoleEnteredTrigger);
    }

    protected override void OnFrame()
    {
        _shake.Step(Clock.Delta);
        if (_windEffectGo is not { ActiveSelf: true } || SceneModule.Control?.Wind is not { } wind)
            return;
        // A PowerFactor of -1 gives From, 0 the middle and 1 To; 0.5 becomes 0.75 of the way.
        var range = ConfigData.WindEffectInfo.AngleRange;
        _windEffectGo.Transform.LocalAngles = Vector3.Lerp(range.From, range.To, 0.5f * wind.PowerFactor + 0.5f);
    }

    void OnRoleStatusChanged(RoleStatus status, bool isDummy)
    {
        if (isDummy)
            return;
        if (status == RoleStatus.Flying)
        {
            _windEffectGo ??= Add(ConfigData.WindEffectInfo);
            _windEffectGo?.ActiveSelf = true;
        }
        else if (status == RoleStatus.Landing)
            _windEffectGo?.ActiveSelf = false;
    }

    void OnRoleSpeedUp(bool active)
    {
        if (active)
        {
            _shake.Start();
            return;
        }
        // Read before Stop clears it, so a repeated end does nothing. If the speed-up ends before
        // the shake has raised Started, there are no lines to hide yet.
        if (_shake.IsShaking)
            HideSpeedLines();
        _shake.Stop();
    }

    void OnRoleEnteredTrigger(Collider area, bool isDummy)
    {
        // Add stands last because it instantiates: the burst is made only once the other tests
        // have passed.
        if (isDummy || area != _fullSpeedAreaCollider || !_speedUpEffectGo.Exists()
            || Add(ConfigData.SpeedFullEffectInfo) is not { } burst)
            return;
        var air = burst.Get<Particles>(Search.Below)!;
        // A looping effect would stay alive, and DestroyWhenGone would never reach Destroy.
        air.Loop = false;
        air.Play();
        Run(DestroyWhenGone(burst, air));
    }

    void ShowSpeedLines()
    {
        if (_speedUpEffectGo.Exists() || (_speedUpEffectGo = Add(ConfigData.SpeedUpEffectInfo)) == null)
            return;
        _speedUpParticleSys = _speedUpEffectGo.Get<Particles>(Search.Below)!;
        _speedUpParticleSys.Loop = true;
        _speedUpParticleSys.Play();
    }

    void HideSpeedLines()
    {
        // An effect that has already been stopped is left to the DestroyWhenGone that waits for
        // it.
        if (!_speedUpEffectGo.Exists() || !_speedUpParticleSys!.IsPlaying)
            return;
        _speedUpParticleSys.Stop();
        Run(DestroyWhenGone(_speedUpEffectGo, _speedUpParticleSys));
    }

    static IEnumerator DestroyWhenGone(SceneObject effect, Particles particles)
    {
        do
            yield return Wait.EndOfFrame;
        while (particles.IsAlive());
        effect.Destroy();
    }

    SceneObject? Add(EffectInfo info)
    {
        var effect = LumoLoad.Instantiate(info.AssetPath, _targetCameraTrans);
        if (effect != null)
            info.TransformInfo.ApplyToTransform(effect.Transform);
        return effect;
    }
}
