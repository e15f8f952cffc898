/*
 * Turns item ids into meshes that move with one skeleton. Init has the skeleton loaded; once it is
 * there, its bones are listed by name and the first outfit goes on, the recorded one or the basic
 * one. Each later wish to add, remove or reset goes the same way: LumoRoleDressData works out what
 * to load and what has to go, Change has the models loaded, and AddDressModelSets swaps the meshes
 * and writes the record. DressIsLoading is shared by these calls and keeps a second change from
 * starting before the first has finished.
 */
using SnowTown.Characters.Motion;
using SnowTown.Characters.Roles;
using SnowTown.Characters.Wardrobe;
using SnowTown.Kit;
using SnowTown.Records;

namespace SnowTown.Characters.Outfits;

/// <summary>
/// Dresses somebody: brings the skeleton, hangs all clothes on it, and remembers them for the next time. A change is done when
/// the call returns, and nobody is ever seen without clothes; one that is asked for during another change is dropped.
/// </summary>
public sealed partial class LumoRoleDress : LumoRoleUnitBase, ILumoRoleBodyProvider
{
    readonly Dictionary<string, Transform> _bones = [];
    LumoDressItemLoader _loader = null!;
    /// <summary>
    /// Empty until Init, so that questions asked earlier find nothing worn.
    /// </summary>
    LumoRoleDressData _data = new([]);
    Transform _rootBone = null!;

    [Inject] public LumoDressStateModel dressStateModel { get; set; } = null!;

    /// <summary>A mesh has joined the figure (true), or is about to go (false).</summary>
    public event Action<SkinnedRenderer, bool>? OnRendererChanged;

    public LumoRoleDressHolder? DressHolder { get; private set; }
    /// <summary>
    /// Turns true when the first outfit is on, not when the skeleton arrives; without a skeleton
    /// that step is not reached.
    /// </summary>
    public bool IsReady { get; private set; }
    public bool DressIsLoading { get; private set; }

    public override void Init(LumoRoleEntity owner)
    {
        base.Init(owner);
        var role = owner.RoleHolder;
        DressHolder = role.DressHolder;
        if (DressHolder == null)
            Log.Error($"[{Object.Name}<{GetType().Name}>]->Init: dress holder NOT exists!");
        // With a parent holder of another type the item list is empty, and then no id can be
        // resolved to an item.
        _data = new((role.ParentHolder as LumoAssetConfigHolder)?.ItemHolderDic ?? []);
        _data.InitBasicCoverItemDic(role.boneItemId, role.basicItemIds);
        _loader = LumoLoad.GetOrAddComponent<LumoDressItemLoader>(Object);
        _loader.LoadItemModel(role.boneItemId, OnSkeletonLoaded);
    }

    void OnSkeletonLoaded(SceneObject? skeleton)
    {
        if (skeleton == null)
            return;
        // Must be set before InitBoneDic and the first outfit, which both read it.
        _rootBone = skeleton.Transform;
        _rootBone.LocalScale = new(Owner.RoleHolder.size);
        InitBoneDic(_rootBone);
        CharacterLife.Begin(skeleton);
        // A missing record and an empty one both lead to the basic clothes.
        var items = GetRecordDressItems() is { Count: > 0 } recorded ? recorded : [.. _data.BasicItemIds];
        AddDressItem(items, worn =>
        {
            // AddDress lets the last mesh of a name win; this rebuild lets the first one win, and
            // has to wait until all are hung.
            _data.InitRendererDic(worn);
            IsReady = true;
        });
    }

    void InitBoneDic(Transform bone)
    {
        // The first bone of a name is kept; the walk still goes on below the second.
        if (!_bones.TryAdd(bone.Object.Name, bone))
            Log.Error($"[{Object.Name}<{GetType().Name}>]->InitBoneDic: duplicate bone [{bone.Object.Name}] in {_rootBone.Object.Name}");
        // An inactive child is skipped with all that hangs below it, unless the root is inactive
        // too: then activity tells nothing, and all are taken.
        foreach (var child in bone.Children)
            if (child.Object.Active || !_rootBone.Object.Active)
                InitBoneDic(child);
    }

    // ---- putting on, taking off ----

    public void AddDressItem(string itemId, Action<LumoDressItemModelSet?>? endAction = null) =>
        AddDressItem([itemId], worn => endAction?.Invoke(worn.FirstOrDefault()));

    /// <summary>
    /// What doesn't go with them comes off. The end action gets all that is now worn of the request and its refills.
    /// </summary>
    public void AddDressItem(IReadOnlyList<string> itemIds, Action<List<LumoDressItemModelSet>>? endAction = null)
    {
        // The end action of a dropped call is not run, so a caller must not wait for it.
        if (DressIsLoading)
            return;
        var result = itemIds.Select(_data.GetDress).OfType<LumoDressItemModelSet>().ToList();
        List<string> request = [.. itemIds.Where(id => !_data.ItemIsDressed(id))];
        if (request.Count == 0)
        {
            endAction?.Invoke(result);
            return;
        }
        // Say a dress over top and legs is worn and a shirt is asked for: conflicts gets the
        // dress, toLoad gets the shirt and, for the legs, what was last worn there or else a basic
        // item.
        var toLoad = _data.PrepareAddDressItems(request, out var conflicts);
        if (toLoad.Count == 0)
            Log.Error($"[{Object.Name}<{GetType().Name}>]->AddDressItem: there is no '{string.Join("', '", request)}'");
        Change(toLoad, conflicts, () =>
        {
            // Looked up only now, because the sets of the loaded items are made during the change.
            result.AddRange(toLoad.Select(_data.GetDress).OfType<LumoDressItemModelSet>());
            endAction?.Invoke(result);
        });
    }

    public void RemoveDressItem(string itemId, Action? endAction = null) => RemoveDressItem([itemId], endAction);

    /// <summary>What was worn there before comes back. The last piece that covers a part of the body stays on.</summary>
    public void RemoveDressItem(IReadOnlyList<string> itemIds, Action? endAction = null)
    {
        if (DressIsLoading)
            return;
        List<string> removal = [.. itemIds.Where(_data.ItemIsDressed)];
        if (removal.Count == 0)
        {
            endAction?.Invoke();
            return;
        }
        // An item that would only be replaced by itself is struck from both lists. Take off a
        // basic shirt with nothing else to put there: toLoad and conflicts lose it, it stays on,
        // and the end action still runs.
        var toLoad = _data.PrepareRemoveDressItems(removal, out var conflicts);
        Change(toLoad, conflicts, endAction);
    }

    public void RemoveDressItemByCategory(string categoryId) => RemoveDressItem(GetDressIdsByCategory(categoryId));

    public void ResetDressItem(string itemId, Action<LumoDressItemHolder?>? endAction = null) =>
        ResetDressItem([itemId], items => endAction?.Invoke(items.FirstOrDefault()));

    /// <summary>Worn things are made anew.</summary>
    public void ResetDressItem(IReadOnlyList<string> itemIds, Action<List<LumoDressItemHolder>>? endAction = null)
    {
        if (DressIsLoading)
            return;
        var items = itemIds.Select(_data.GetDress).OfType<LumoDressItemModelSet>().Select(worn => worn.ItemHolder).ToList();
        // The same items are both conflict and load, so the old meshes go and new ones come under
        // the same ids. They move to the end of the wearing order.
        Change([.. items.Select(item => item.id)], items.ConvertAll(item => new LumoDressItemConflictData(item)), () =>
            endAction?.Invoke(items));
    }

    void Change(List<string> toLoad, List<LumoDressItemConflictData> conflicts, Action? endAction)
    {
        // Nothing to load can still mean something to take off, so Finish runs here too, with no
        // models.
        if (toLoad.Count == 0)
        {
            Finish([]);
            return;
        }
        // Set before the load: if the loader calls back before it returns, setting it afterwards
        // would leave it true, and later changes would be dropped.
        DressIsLoading = true;
        _loader.LoadItemDict(toLoad, Finish);

        void Finish(Dictionary<LumoDressItemHolder, List<SceneObject>> models)
        {
            AddDressModelSets(models, conflicts);
            // Cleared before the end action, which may therefore ask for the next change itself.
            DressIsLoading = false;
            endAction?.Invoke();
        }
    }

    void AddDressModelSets(Dictionary<LumoDressItemHolder, List<SceneObject>> itemModelsDic,
        List<LumoDressItemConflictData> conflictDatas)
    {
        // Old items go first. Removal works by id, so after a reset in the other order it would
        // take off the new meshes.
        foreach (var conflict in conflictDatas)
            RemoveDressModelSet(conflict.itemHolder.id);
        foreach (var (item, models) in itemModelsDic)
            AddDressModelSet(item, models);
        FitToHat();
        _rootBone.Object.Get<LivingFigure>()?.ChangedClothes();
        // Comes after both loops, so that the record holds the finished outfit.
        RecordDressItems();
        Resources.FreeUnused();
    }

    void AddDressModelSet(LumoDressItemHolder itemHolder, List<SceneObject> itemModels)
    {
        var worn = new LumoDressItemModelSet(itemHolder);
        foreach (var model in itemModels)
        {
            RebindModelBone(model);
            foreach (var renderer in model.GetAll<SkinnedRenderer>(Search.Below | Search.Inactive))
            {
                // Moved out of the model, which is destroyed below and would take the mesh along.
                renderer.Transform.SetParent(_rootBone);
                renderer.Object.Layer = _rootBone.Object.Layer;
                worn.ItemRenderers.Add(renderer);
                if (IsInCrowd)
                    ChooseMesh(renderer);
                // Listeners hear this before AddDress, so GetDress doesn't know the new item yet.
                OnRendererChanged?.Invoke(renderer, true);
            }
            model.Destroy();
        }
        // Comes last because it enters the meshes by name from the list filled above.
        _data.AddDress(worn);
    }

    void RemoveDressModelSet(string itemId)
    {
        foreach (var renderer in _data.GetDress(itemId)?.ItemRenderers ?? [])
        {
            // Told first, while the mesh is still active and its item still counts as worn.
            OnRendererChanged?.Invoke(renderer, false);
            renderer.Object.ActiveSelf = false;   // also a picture taken before the frame ends doesn't show it
            renderer.Object.Destroy();
        }
        // Also remembers an item of a main category as the last cover of its parts, from which
        // later gaps are filled.
        _data.RemoveDress(itemId);
    }

    // ---- one skeleton for all ----

    /// <summary>From now on the model moves with this figure's bones; its own ones go.</summary>
    public void RebindModelBone(SceneObject model)
    {
        var renderers = model.GetAll<SkinnedRenderer>(Search.Below | Search.Inactive);
        if (renderers.Count == 0)
            Log.Error($"[{Object.Name}<{GetType().Name}>]->RebindModelBone: missing smrs for model {model.Name}");
        foreach (var renderer in renderers)
        {
            RebindSmrBone(renderer);
            // Lifts nested meshes directly under the model, so that they outlive the branches
            // destroyed below.
            if (renderer.Object != model)
                renderer.Transform.SetParent(model.Transform);
        }
        foreach (var child in model.Transform.Children.ToArray())
            if (child.Object.Get<SkinnedRenderer>() == null)
                child.Object.Destroy();
    }

    void RebindSmrBone(SkinnedRenderer renderer)
    {
        renderer.Bind(_rootBone);
        // Bones and Skin run in parallel, so the index of an empty place gives the name of the
        // bone that wasn't found. The mesh is kept all the same.
        for (var i = 0; i < renderer.Bones.Count; i++)
            if (renderer.Bones[i] == null)
                Log.Error($"[{Object.Name}<{GetType().Name}>]->RebindSmrBone: missing bone [{renderer.Mesh!.Skin[i].Name}] for {renderer.Object.Name}");
    }

    public Transform? GetBone(string boneName) => _bones.GetValueOrDefault(boneName);
    public SkinnedRenderer? GetRenderer(string rendererName) => _data.GetRenderer(rendererName);

    // ---- the record ----

    public void RecordDressItems()
    {
        if (Owner.IsDressRecordActive)
            dressStateModel.UpdateRoleDressItems(Owner.DressRecrodKey, GetAllDressIds());
    }

    /// <summary>
    /// Null while recording is off, which OnSkeletonLoaded treats like an empty record.
    /// </summary>
    public List<string>? GetRecordDressItems() =>
        Owner.IsDressRecordActive ? dressStateModel.GetRoleDressItems(Owner.DressRecrodKey) : null;
}
