/*
 * Requests clothes by signal and builds scene objects from the answer. LoadItemDict files the
 * callback under a request id and dispatches the request; LumoAssetControl loads the assets and
 * answers on a signal that all loaders share. OnLoaded picks out its own answers by id, has Make
 * instantiate the models and GiveMaterials dress them, then hands them to the callback. The other
 * load methods narrow that result to one item or one model.
 */
using SnowTown.Characters.Wardrobe;
using SnowTown.Kit;
using SnowTown.Kit.Holders;
using SnowTown.Presentation;

namespace SnowTown.Characters.Outfits;

/// <summary>Turns items into objects below its own. The answer usually comes before the call returns, but needn't.</summary>
public sealed class LumoDressItemLoader : GameView
{
    /// <summary>
    /// Shared by all loaders, since answers are matched by id alone and separate counters would
    /// repeat ids. It is raised before use, so the first id is "0".
    /// </summary>
    static readonly PerRun<int> _lastAnonymousId = new(() => -1);

    readonly Dictionary<string, Action<Dictionary<LumoDressItemHolder, List<SceneObject>>>?> _waiting = [];
    bool _isListening;

    [Inject] public LumoAssetRequestDressItemHolderSignal dressRequestItemHolderSignal { get; set; } = null!;
    [Inject] public LumoAssetRequestDressItemHolderFinishSignal dressRequestItemHolderFinishSignal { get; set; } = null!;
    [Inject] public LumoAssetControl dressHolderControl { get; set; } = null!;

    public bool HasProcessingRequest => _waiting.Count > 0;
    public bool RequestIsProcessing(string requestId) => _waiting.ContainsKey(requestId);

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(true);
    }

    protected override void RemoveListeners()
    {
        Listen(false);
        base.RemoveListeners();
    }

    /// <summary>
    /// While the config hasn't been read there are no holders, so the request is refused like an
    /// empty one.
    /// </summary>
    public string LoadItemDict(
        IEnumerable<string> itemIds, Action<Dictionary<LumoDressItemHolder, List<SceneObject>>>? finishAction,
            string requestId = "") =>
        LoadItemDict(dressHolderControl.ConfigHolder?.GetItemHolders(itemIds), finishAction, requestId);

    /// <summary>The request's id; empty when there was nothing to ask for.</summary>
    public string LoadItemDict(
        List<LumoDressItemHolder>? itemHolders, Action<Dictionary<LumoDressItemHolder, List<SceneObject>>>? finishAction,
            string requestId = "")
    {
        if (itemHolders is not { Count: > 0 })
            return Refuse("item holders is EMPTY !");
        if (requestId == "")
            requestId = $"{++_lastAnonymousId.Value}";
        if (_waiting.ContainsKey(requestId))
            return Refuse($"request id [{requestId}] ALREADY exists!");
        Listen(true);
        // Must be filed before the dispatch: the answer can arrive inside that call, and OnLoaded
        // ignores ids it doesn't find here.
        _waiting.Add(requestId, finishAction);
        dressRequestItemHolderSignal.Dispatch(itemHolders, requestId);
        return requestId;

        // A refused caller still gets its callback, with an empty dictionary, so it needn't wait
        // for an answer that won't come.
        string Refuse(string reason)
        {
            Log.Error($"[{Object.Name}<{GetType().Name}>]->LoadItems: {reason}");
            finishAction?.Invoke([]);
            return "";
        }
    }

    /// <summary>Null when there is no such item.</summary>
    public string LoadItemModelList(string itemId, Action<List<SceneObject>?> finishAction) =>
        LoadItemDict([itemId], models => finishAction(models.Values.FirstOrDefault()));

    public string LoadItemModel(string itemId, Action<SceneObject?> finishAction) =>
        LoadItemModelList(itemId, models => finishAction(models?.FirstOrDefault()));

    /// <summary>
    /// Only forgets the callback: the loading isn't stopped, but its answer is ignored and
    /// finishAction isn't called.
    /// </summary>
    public void CancelRequest(string requestId) => _waiting.Remove(requestId);

    /// <summary>
    /// The flag makes repeated calls harmless, so LoadItemDict can ask for listening each time
    /// without adding the handler again.
    /// </summary>
    void Listen(bool listens)
    {
        if (listens == _isListening)
            return;
        _isListening = listens;
        if (listens)
            dressRequestItemHolderFinishSignal.Add(OnLoaded);
        else
            dressRequestItemHolderFinishSignal.Remove(OnLoaded);
    }

    /// <summary>Everybody's answers come here.</summary>
    void OnLoaded(List<LumoDressItemHolder> itemHolders, string requestId)
    {
        if (!_waiting.ContainsKey(requestId))
            return;
        var models = new Dictionary<LumoDressItemHolder, List<SceneObject>>();
        foreach (var item in itemHolders)
        {
            models[item] = Make(item);
            // Only after Make, which still reads the holders' loaded models and materials.
            item.UnloadAsset();
        }
        // Taken out before the callback runs, so that the callback can start a new request under
        // the same id.
        _waiting.Remove(requestId, out var finishAction);
        finishAction?.Invoke(models);
    }

    /// <summary>A model that couldn't be loaded, which its holder has reported, is left out.</summary>
    List<SceneObject> Make(LumoDressItemHolder item)
    {
        var models = new List<SceneObject>();
        for (var i = 0; i < item.modelHolders.Count; i++)
            if (LumoLoad.Instantiate(item.modelHolders[i].AssetEntity, Transform) is { } model)
            {
                GiveMaterials(model, item.modelHolders[i]);
                // Numbered by holder, not by result: if the first of three fails, the names end in
                // _1 and _2.
                model.Name = $"{item.id}_{i}";
                models.Add(model);
            }
        return models;
    }

    /// <summary>Where some meshes are named to take the materials, the others go.</summary>
    static void GiveMaterials(SceneObject model, LumoAssetModelHolder holder)
    {
        var materials = holder.materialHolders.Select(material => material.AssetEntity).OfType<Material>().ToList();
        // Without any loaded material the model keeps its own, and no mesh is removed, even if
        // some are named.
        if (materials.Count == 0)
            return;
        foreach (var renderer in model.GetAll<Renderer>(Search.Below | Search.Inactive))
            if (holder.TargetSmrSet.Count > 0 && !holder.TargetSmrSet.Contains(renderer.Object.Name))
                renderer.Object.DestroyNow();
            else
                GiveMaterials(renderer, materials);
    }

    static void GiveMaterials(Renderer renderer, List<Material> materials)
    {
        var mesh = (renderer as SkinnedRenderer)?.Mesh ?? (renderer as MeshRenderer)?.Mesh;
        renderer.Materials.Clear();
        // One material per mesh part, from the start of the list: three materials on a two-part
        // mesh give two. Without a mesh it gets all; a mesh without parts still gets one.
        foreach (var material in materials.Take(Math.Max(mesh?.Parts.Length ?? materials.Count, 1)))
            renderer.Materials.Add(material);
    }
}
