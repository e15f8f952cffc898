using SnowTown.Kit.Holders;

namespace SnowTown.Characters.Wardrobe;

/// <summary>Somebody of the game: what they are made of and begin with.</summary>
public sealed class LumoRoleHolder : LumoHolderBase
{
    /// <summary>The item whose model is the skeleton.</summary>
    public string boneItemId = "player";

    /// <summary>Worn at the very first, and whenever a place is free.</summary>
    public List<string> basicItemIds = ["head", "body"];
    public string dressId = "common";
    public string bodyId = "common";
    public bool enableShadow;

    /// <summary>Of the whole figure.</summary>
    public float size = 1;

    /// <summary>A face of their own: number by <see cref="Looks.ShapingCategory"/>.</summary>
    public Dictionary<string, int> features = [];
    public bool hasFreckles;

    public LumoRoleDressHolder? DressHolder { get; private set; }
    public LumoRoleBodyHolder? BodyHolder { get; private set; }

    public override void LinkParent(LumoHolderBase? parentHolder)
    {
        base.LinkParent(parentHolder);
        var root = parentHolder as LumoAssetConfigHolder;
        DressHolder = root?.GetRoleDressHolder(dressId);
        BodyHolder = root?.GetRoleBodyHolder(bodyId);
    }

    public override string PrintContent(string indentations) =>
        $"{base.PrintContent(indentations)} boneItemId={boneItemId} dressId={dressId} bodyId={bodyId} enableShadow={enableShadow}\n"
        + $"{PrintSubValues(indentations + "\t", nameof(basicItemIds), basicItemIds)}{indentations}";
}

/// <summary>How the bones and meshes are called that the game asks for by id.</summary>
public sealed class LumoRoleBodyHolder : LumoHolderBase
{
    public Dictionary<string, string> bodyBones = [];
    public Dictionary<string, string> bodyRenderers = [];

    public override string PrintContent(string indentations) =>
        $"{base.PrintContent(indentations)}\n{PrintSubValues(indentations + "\t", nameof(bodyBones), bodyBones)}"
        + $"{PrintSubValues(indentations + "\t", nameof(bodyRenderers), bodyRenderers)}{indentations}";
}
