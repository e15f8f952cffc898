/*
 * Turns the bone and mesh names of a role's configuration into ids that other code can ask for.
 * LumoRoleEntity adds this unit only after its dress unit is ready, because Init looks each
 * configured name up there. From then on the bones stay as found, while the dress unit's
 * OnRendererChanged event keeps the mesh table in step with the clothes.
 */
using SnowTown.Characters.Wardrobe;
using SnowTown.Kit.Values;

namespace SnowTown.Characters.Roles;

public enum LumoRoleBoneID
{
    None = 0,
    Root = 1,
    Head = 2,
    Body = 3,
    FootLeft = 4,
    FootRight = 5,
}

public enum LumoRoleRendererID
{
    None = 0,
    Head = 1,
    Body = 2,
    Eyelash = 3,
    EyeBall = 4,
    EyeBrow = 5,
    EyeLine = 6,
    Hand = 7,
    Leg = 8,
    Arm = 9,
    body_neck = 10,
    Mouth = 11,
}

/// <summary>Knows bones and meshes by their names.</summary>
public interface ILumoRoleBodyProvider
{
    Transform? GetBone(string boneName);
    SkinnedRenderer? GetRenderer(string rendererName);
    event Action<SkinnedRenderer, bool>? OnRendererChanged;
}

/// <summary>The parts of somebody's body by id, whatever they are called and however often the clothes change.</summary>
public sealed class LumoRoleBody : LumoRoleUnitBase
{
    readonly Dictionary<LumoRoleBoneID, Transform> _bones = [];
    /// <summary>
    /// A null value means that the name is configured but no such mesh is there now.
    /// </summary>
    readonly Dictionary<LumoRoleRendererID, SkinnedRenderer?> _renderers = [];
    readonly Dictionary<string, LumoRoleRendererID> _idsByName = [];

    public override void Init(LumoRoleEntity owner)
    {
        base.Init(owner);
        if (owner.RoleHolder.BodyHolder is not { } holder || owner.Dress is not ILumoRoleBodyProvider provider)
        {
            // The tables stay empty in this case, and no event is listened to.
            LogError(nameof(Init), "body holder or provider NOT exists!");
            return;
        }
        InitBones(holder, provider);
        InitRenderers(holder, provider);
        // Comes after the first look-up, which fills _idsByName; without those names the handler
        // would ignore each change.
        provider.OnRendererChanged += OnRendererChanged;
    }

    void InitBones(LumoRoleBodyHolder holder, ILumoRoleBodyProvider provider)
    {
        // A bad entry is logged and skipped, and the rest still count. If an id comes twice, the
        // later bone replaces the earlier one.
        foreach (var (key, boneName) in holder.bodyBones)
            if (!key.ToEnum(out LumoRoleBoneID id))
                LogError(nameof(InitBones), $"bone id [{key}] NOT exists!");
            else if (provider.GetBone(boneName) is { } bone)
                _bones[id] = bone;
            else
                LogError(nameof(InitBones), $"bone name [{boneName}] NOT exists!");
    }

    void InitRenderers(LumoRoleBodyHolder holder, ILumoRoleBodyProvider provider)
    {
        // The name is kept even when the provider has no such mesh yet, so a later event can fill
        // the null. A name serves one id only, since a changed mesh is recognised by nothing but
        // its name.
        foreach (var (key, rendererName) in holder.bodyRenderers)
            if (!key.ToEnum(out LumoRoleRendererID id))
                LogError(nameof(InitRenderers), $"renderer id [{key}] NOT exists!");
            else if (_idsByName.TryAdd(rendererName, id))
                _renderers[id] = provider.GetRenderer(rendererName);
            else
                LogError(nameof(InitRenderers), $"renderer name [{rendererName}] ALREADY exists!");
    }

    void LogError(string step, string reason) => Log.Error($"[{Object.Name}<{GetType().Name}>]->{step}: {reason}");

    void OnRendererChanged(SkinnedRenderer renderer, bool added)
    {
        if (_idsByName.TryGetValue(renderer.Object.Name, out var id))
            _renderers[id] = added ? renderer : null;
    }

    /// <summary>None for clothes.</summary>
    public LumoRoleRendererID GetID(SkinnedRenderer renderer) => _idsByName.GetValue(renderer.Object.Name);

    public Transform? GetBone(LumoRoleBoneID boneId) => _bones.GetValue(boneId);

    /// <summary>
    /// Where a point of her face is now, however she holds her head. It is given as if she stood still and straight.
    /// </summary>
    public Vector3 OnHead(Vector3 atRest)
    {
        // Needs the head mesh to be present. The bone of the mesh's first vertex stands for the
        // whole head: ToBone takes the resting point into that bone's space, and ToWorld brings it
        // to where the bone is now.
        var head = GetRenderer(LumoRoleRendererID.Head)!;
        var bone = head.Mesh!.Figure[0].Bone0;
        return head.Bones[bone]!.ToWorld(Vector3.Transform(atRest, head.Mesh.Skin[bone].ToBone));
    }

    /// <summary>Null while it is covered or off.</summary>
    public SkinnedRenderer? GetRenderer(LumoRoleRendererID renderId) => _renderers.GetValue(renderId);
}
