using SnowTown.Characters.Outfits;
using SnowTown.Kit;
using SnowTown.Presentation;

namespace SnowTown.Characters.Roles;

/// <summary>Makes everybody of the game, and keeps those that live longer than a scene: the player's girl above all.</summary>
public sealed class LumoRoleControl : GameView
{
    readonly Dictionary<string, LumoRoleEntity> _mainRoles = [];

    [Inject] public LumoAssetControl assetControl { get; set; } = null!;

    /// <summary>The girl that the present scene is about.</summary>
    public LumoRoleEntity? CurRole { get; set; }

    public static string GetRoleKey(string roleId, string roleName) => $"{roleId}|{roleName}";

    /// <summary>Stays through all scenes. <paramref name="recordDress"/> counts when she is made.</summary>
    public LumoRoleEntity? GetOrCreateMainRole(string roleId, string roleName, bool recordDress)
    {
        var key = GetRoleKey(roleId, roleName);
        if (_mainRoles.TryGetValue(key, out var known))
            return known;
        if (CreateTempRole(roleId, roleName, Transform, recordDress) is not { } made)
            return null;
        _mainRoles.Add(key, made);
        return made;
    }

    /// <summary>
    /// Belongs to the caller and goes with its parent. Null, with an error line, for a role that nothing is known about.
    /// </summary>
    public LumoRoleEntity? CreateTempRole(string roleId, string roleName, Transform? parent, bool recordDress = false)
    {
        if (assetControl.ConfigHolder?.GetRoleHolder(roleId) is not { } holder)
        {
            Log.Error($"{GetType().Name}->CreateTempRole: can NOT found role holder for role id {roleId}");
            return null;
        }
        // She is dressed here, where everything is awake: her place may still be hidden.
        var role = LumoLoad.InstantiateOrCreate<LumoRoleEntity>("", Transform);
        role.Object.Name = roleName;
        role.DressRecrodKey = GetRoleKey(roleId, roleName);
        role.IsDressRecordActive = recordDress;
        role.Init(holder);
        LumoLoad.SetParent(role, parent);
        if (parent != null)
            role.Object.SetLayer(parent.Object.Layer);
        return role;
    }

    public bool DestoryMainRole(string roleId, string roleName) => DestoryMainRole(GetRoleKey(roleId, roleName));

    public bool DestoryMainRole(string roleKey)
    {
        if (!_mainRoles.Remove(roleKey, out var role))
            return false;
        role.Object.Destroy();
        return true;
    }
}
