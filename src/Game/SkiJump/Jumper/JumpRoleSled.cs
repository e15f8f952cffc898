/*
 * Makes the skis, hangs their boards on the role's feet and runs three snow effects on them.
 * OnStart loads the skis and BindToRole fills _partBones; the effects are made on those boards at
 * first use and then kept. Running snow is played and stopped directly, and the stop spray hides
 * itself through a coroutine. The landing snow is switched on by a flag, after which OnFrame
 * places it, taking the ground's height from the role's parent.
 */
using SnowTown.Characters.Roles;
using SnowTown.Kit;
using SnowTown.Presentation;
using SnowTown.SkiJump.Cameras;
using SnowTown.SkiJump.Data;

namespace SnowTown.SkiJump.Jumper;

/// <summary>Her skis, and the snow that they throw up.</summary>
public sealed class JumpRoleSled : GameView
{
    const float AboveSnow = 0.05f;
    const string StopsOn = "bone_r_board";
    const string Skis = "skis/", EverybodyHas = "skis_001";

    /// <summary>
    /// Boards that were found and bound, in the order of PartDatas. This view destroys them,
    /// although they hang on the role.
    /// </summary>
    readonly List<SceneObject> _partBones = [];
    List<Particles>? _runningEffects;
    List<SceneObject>? _landingEffects;
    Particles? _stopEffect;
    SceneObject? _skis;
    bool _shouldShowLandingEffect;

    // Given by the controller.
    public LumoRoleEntity RoleEntity { get; set; } = null!;
    public string DressItemId { get; set; } = "";

    [Inject] public JumpConfigBaseData ConfigBaseData { get; set; } = null!;

    protected override void OnStart()
    {
        base.OnStart();
        if (LumoLoad.Instantiate(Skis + DressItemId, Transform) is { } skis)
        {
            BindToRole(skis);
            return;
        }
        Log.Warning($"No skis '{DressItemId}': {EverybodyHas} take their place");
        BindToRole(LumoLoad.Instantiate(Skis + EverybodyHas, Transform));
    }

    protected override void OnDestroyed()
    {
        _partBones.ForEach(part => part.Destroy());   // they hang on her feet, not here
        _skis.OrNone()?.Destroy();
        base.OnDestroyed();
    }

    public void Show() => Show(true);
    public void Hide() => Show(false);

    void Show(bool isShown)
    {
        _skis?.ActiveSelf = isShown;
        _partBones.ForEach(part => part.ActiveSelf = isShown);
    }

    void BindToRole(SceneObject? skis)
    {
        _skis = skis;
        if (skis == null)
            return;
        // A part is bound only if both its board and its foot bone exist; otherwise it is passed
        // over.
        foreach (var part in ConfigBaseData.SledData.PartDatas)
            if (skis.Transform.Find(part.PartBoneName)?.Object is { } board
                && RoleEntity.Body.GetBone(part.BindRoleBoneId) is { } foot)
            {
                // Hung on the foot first, so that TransInfo is applied under the final parent.
                LumoLoad.SetParent(board, foot);
                part.TransInfo.ApplyToTransform(board.Transform);
                var box = LumoLoad.GetOrAddComponent<BoxCollider>(board);
                (box.Center, box.Size) = (part.ColliderBounds.Center, part.ColliderBounds.Size);
                _partBones.Add(board);
            }
    }

    // ---- effects: made when they are needed first ----

    public void HideEffects()
    {
        HideRunningEffect();
        HideLandingEffect();
        HideStopEffect();
    }

    public void ShowRunningEffect()
    {
        _runningEffects ??= [.. AddToBoards(ConfigBaseData.SledData.RunningEffectInfo)
            .Select(effect => effect.Get<Particles>()!)];
        _runningEffects.ForEach(snow => snow.Play());
    }

    public void HideRunningEffect() => _runningEffects?.ForEach(snow => snow.Stop());

    public void ShowLandingEffect()
    {
        // Here the effects are only made and allowed; OnFrame decides for each ski whether its
        // snow is seen.
        _landingEffects ??= AddToBoards(ConfigBaseData.SledData.LandingEffectInfo);
        _shouldShowLandingEffect = true;
    }

    public void HideLandingEffect()
    {
        _landingEffects?.ForEach(effect => effect.ActiveSelf = false);
        // If the flag stayed set, OnFrame could switch the snow on again in the next frame.
        _shouldShowLandingEffect = false;
    }

    /// <summary>Hides itself when its snow has settled.</summary>
    public void ShowStopEffect()
    {
        // If no bound board has that name, the result is null and no spray is shown.
        _stopEffect ??= AddToBoards(ConfigBaseData.SledData.StopEffectInfo, StopsOn).LastOrDefault()?.Get<Particles>();
        if (_stopEffect == null)
            return;
        _stopEffect.Object.ActiveSelf = true;
        _stopEffect.Play();
        Run(HideWhenSettled(_stopEffect));
    }

    public void HideStopEffect() => _stopEffect?.Object.ActiveSelf = false;

    static IEnumerator HideWhenSettled(Particles snow)
    {
        // Waits before the first look, so a spray that has only just been started isn't hidden at
        // once.
        do
            yield return Wait.EndOfFrame;
        while (snow.IsAlive());
        snow.Object.ActiveSelf = false;
    }

    /// <summary>
    /// Puts one effect on each board, or just on boards with the name given in only. Boards for
    /// which the asset can't be made are passed over.
    /// </summary>
    List<SceneObject> AddToBoards(EffectInfo info, string? only = null)
    {
        List<SceneObject> effects = [];
        foreach (var board in _partBones)
            if ((only == null || board.Name == only)
                && LumoLoad.Instantiate(info.AssetPath, board.Transform, LumoLoad.TransStayOption.Local) is { } effect)
            {
                info.TransformInfo.ApplyToTransform(effect.Transform);
                effects.Add(effect);
            }
        return effects;
    }

    /// <summary>After a crash the snow flies from the ground, and only below a ski that touches it.</summary>
    protected override void OnFrame()
    {
        if (!_shouldShowLandingEffect || RoleEntity.Transform.Parent is not { } jumper)
            return;
        // With the jumper at height 10 the limit is 10.05: a ski at 10.03 shows snow, one at 10.20
        // doesn't.
        var ground = jumper.Position.Y + AboveSnow;
        // Effect i is taken to belong to board i, so this relies on both lists having the same
        // order.
        for (var i = 0; i < _landingEffects!.Count; i++)
        {
            var effect = _landingEffects[i];
            effect.ActiveSelf = _partBones[i].Transform.Position.Y <= ground;
            effect.Transform.Position = _partBones[i].Transform.Position with { Y = ground };
        }
    }
}
