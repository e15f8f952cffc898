/*
 * Registers what dressing needs: the signals that ask for and announce loading, the dress state,
 * and two controls created on this object. The signals are bound in an earlier step than the
 * controls because LumoAssetControl has them injected. Binding the controls as values lets others,
 * such as LumoDressItemLoader, get the same instance injected.
 */
using SnowTown.Characters.Motion;
using SnowTown.Characters.Roles;
using SnowTown.Kit;
using SnowTown.Records;

namespace SnowTown.Characters.Outfits;

/// <summary>Everybody of the game and all that they wear. The main girl lives below this object, through all scenes.</summary>
public sealed class LumoAssetModule : LumoModuleBase
{
    public LumoAssetControl AssetControl { get; private set; } = null!;
    public LumoRoleControl RoleControl { get; private set; } = null!;

    protected override void InitSignals()
    {
        base.InitSignals();
        Bind<LumoAssetLoadConfigHolderSignal>();
        Bind<LumoAssetLoadConfigHolderFinishSignal>();
        Bind<LumoAssetRequestDressItemHolderSignal>();
        Bind<LumoAssetRequestDressItemHolderFinishSignal>();
    }

    protected override void InitDatas()
    {
        base.InitDatas();
        Bind<LumoDressStateModel>();
    }

    protected override void InitObjects()
    {
        base.InitObjects();
        // Lets a sprite be asked for where only a texture exists: "icon" with path "hat" draws on
        // the texture "icon/hat", and gives null without one.
        foreach (var folder in new[] { "icon", "Sprite", "Spa", "spa_tool", "spa_category", "clinic" })
            Resources.AddFamily<Sprite>(folder, path =>
                Resources.Get<Texture>($"{folder}/{path}") is { } drawn ? Sprite.From(drawn) : null);
        AnimatorControllers.Register();
        AssetControl = LumoLoad.GetOrAddComponent<LumoAssetControl>(Object);
        BindValue(AssetControl);
        RoleControl = LumoLoad.GetOrAddComponent<LumoRoleControl>(Object);
        BindValue(RoleControl);
    }
}
