using SnowTown.Characters.Looks;
using SnowTown.Characters.Motion;
using SnowTown.Characters.Outfits;
using SnowTown.Characters.Wardrobe;
using SnowTown.Kit;
using SnowTown.Presentation;

namespace SnowTown.Characters.Roles;

/// <summary>Something of its own that a scene keeps with somebody.</summary>
public interface ILumoRoleCustomData;

/// <summary>One side of somebody: clothes, body, face.</summary>
public abstract class LumoRoleUnitBase : GameView
{
    public LumoRoleEntity Owner { get; private set; } = null!;

    public virtual void Init(LumoRoleEntity owner) => Owner = owner;
}

/// <summary>Somebody of the game: the girl herself, a rival, a dancer.</summary>
public sealed class LumoRoleEntity : GameView
{
    const string ShadowTemplate = "role/role_shadow";

    readonly Dictionary<string, LumoRoleUnitBase> _units = [];
    QWCharacterAnimation? _animation;

    /// <summary>Dressed, and all below can be used.</summary>
    public bool IsReady { get; private set; }
    public LumoRoleDress Dress { get; private set; } = null!;

    /// <summary>From here on there once <see cref="IsReady"/>.</summary>
    public LumoRoleBody Body { get; private set; } = null!;

    /// <summary>Face, skin and hair colour.</summary>
    public RoleAppearance Appearance { get; private set; } = null!;

    /// <summary>Only where the role's configuration wants one.</summary>
    public LumoRoleShadow? Shadow { get; private set; }

    public LumoRoleHolder RoleHolder { get; private set; } = null!;
    public string DressRecrodKey { get; internal set; } = "";

    /// <summary>The clothes are saved, and come back the next time.</summary>
    public bool IsDressRecordActive { get; internal set; }
    public ILumoRoleCustomData? CustomData { get; set; }

    /// <summary>Plays clips by name.</summary>
    public QWCharacterAnimation Animation => _animation = _animation.OrNone() ?? FindAnimation();

    QWCharacterAnimation FindAnimation() =>
        LumoLoad.GetOrAddComponent<QWCharacterAnimation>(Object.Get<StateMachine>(Search.Below | Search.Inactive)?.Object
            ?? Object);

    public void Init(LumoRoleHolder roleHolder)
    {
        RoleHolder = roleHolder;
        Dress = AddUnit<LumoRoleDress>();
        Run(GetReady());
    }

    IEnumerator GetReady()
    {
        while (!Dress.IsReady)
            yield return Wait.EndOfFrame;
        Body = AddUnit<LumoRoleBody>();
        Appearance = AddUnit<RoleAppearance>();
        if (RoleHolder.enableShadow)
            CastShadow();
        IsReady = true;
    }

    void CastShadow()
    {
        Shadow = LumoLoad.Instantiate<LumoRoleShadow>(ShadowTemplate, Transform, LumoLoad.TransStayOption.Local);
        if (Shadow != null)
            Shadow.FollowTarget = Body.GetBone(LumoRoleBoneID.Root);
    }

    /// <summary>The same one every time.</summary>
    public T AddUnit<T>() where T : LumoRoleUnitBase, new()
    {
        if (GetUnit<T>() is { } known)
            return known;
        var unit = LumoLoad.GetOrAddComponent<T>(Object);
        unit.Init(this);
        _units.Add(typeof(T).Name, unit);
        return unit;
    }

    public T? GetUnit<T>() where T : LumoRoleUnitBase => _units.GetValueOrDefault(typeof(T).Name) as T;

    public void RemoveUnit<T>() where T : LumoRoleUnitBase
    {
        if (_units.Remove(typeof(T).Name, out var unit))
            unit.Destroy();
    }
}
