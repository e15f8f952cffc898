/*
 * Remembers the last outfit of each role on top of the locks that the base classes keep. The model
 * passes calls on to the data and saves after a change; reading does not save.
 */
using SnowTown.Kit.Locks;

namespace SnowTown.Records;

/// <summary>What everybody wore last, and which clothes are unlocked.</summary>
public sealed class LumoDressStateData : LumoLockableStateData
{
    /// <summary>By the role's key, in the order in which the things were put on.</summary>
    public Dictionary<string, List<string>> roleDressItemIds = [];

    public override string GetStateName() => "lumoDressState";
    public override string ToLogString() => $"{base.ToLogString()}, roleDressItemIds [{roleDressItemIds.Count}]";

    /// <summary>
    /// Keeps the caller's list itself, not a copy, so a later change to that list changes the
    /// record without saving it.
    /// </summary>
    public void UpdateRoleDressItems(string roleKey, List<string> dressItemIds) => roleDressItemIds[roleKey] = dressItemIds;
    /// <summary>
    /// Null for a role that has no outfit recorded yet.
    /// </summary>
    public List<string>? GetRoleDressItems(string roleKey) => roleDressItemIds.GetValueOrDefault(roleKey);

    protected override LumoLockableStateData Create() => new LumoDressStateData();

    protected override void CloneContent(LumoLockableStateData source)
    {
        base.CloneContent(source);
        // The dictionary is new but its lists are shared: replacing an outfit in one copy leaves
        // the other alone, editing a list in place shows in both.
        roleDressItemIds = new(((LumoDressStateData)source).roleDressItemIds);
    }
}

public sealed class LumoDressStateModel : LumoLockableStateModel<LumoDressStateData>
{
    /// <summary>Saved at once.</summary>
    public void UpdateRoleDressItems(string roleKey, List<string> dressItemIds)
    {
        _data.UpdateRoleDressItems(roleKey, dressItemIds);
        Save();
    }

    public List<string>? GetRoleDressItems(string roleKey) => _data.GetRoleDressItems(roleKey);
}
