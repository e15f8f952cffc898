using SnowTown.Characters.Wardrobe;
using SnowTown.Kit;
using SnowTown.Kit.Holders;

namespace SnowTown.Characters.Outfits;

// What is worn: asked for, hidden and shown again; and things that are attached without being clothes.
public sealed partial class LumoRoleDress
{
    const string Gloves = "gloves", Hands = "hand";

    readonly Dictionary<string, SceneObject> _extras = [];

    public bool ItemIsDressed(string itemId) => _data.ItemIsDressed(itemId);
    public LumoDressItemModelSet? GetDressItem(string itemId) => _data.GetDress(itemId);
    public List<LumoDressItemModelSet> GetDressItemsByCategory(string categoryId) => _data.GetDressItemsByCategory(categoryId);
    public List<string> GetDressIdsByCategory(string categoryId) => _data.GetDressIdsByCategory(categoryId);
    public List<LumoDressItemModelSet> GetAllDressItems() => _data.GetAllDressItems();
    public List<string> GetAllDressIds() => _data.GetAllDressIds();
    public List<string> GetAllNonMainItemIds() => _data.GetAllNonMainItemIds();

    public List<LumoDressItemModelSet> GetDressItemsByCoverLayer(LumoDressCoverLayer coverLayer) =>
        GetAllDressItems().FindAll(worn => worn.ItemHolder.IsCoverLayerConflicted(coverLayer));

    public List<string> GetDressItemIdsByCoverLayer(LumoDressCoverLayer coverLayer) =>
        GetDressItemsByCoverLayer(coverLayer).ConvertAll(worn => worn.ItemHolder.id);

    // Hidden things stay worn and are saved.

    public void SetDressItemsActive(string itemId, bool active)
    {
        if (GetDressItem(itemId) is { } worn)
            SetActive([worn], active);
    }

    public void SetDressItemsActiveByCategory(string categoryId, bool active) =>
        SetActive(GetDressItemsByCategory(categoryId), active);

    public void SetDressItemsActiveByCoverLayer(LumoDressCoverLayer coverLayer, bool active) =>
        SetActive(GetDressItemsByCoverLayer(coverLayer), active);

    void SetActive(List<LumoDressItemModelSet> items, bool active)
    {
        items.ForEach(worn => worn.IsActive = active);
        if (items.Exists(worn => worn.ItemHolder.Category?.id == Gloves))
            BareHands(!active);
    }

    /// <summary>Gloves are worn instead of hands: while they are hidden, she needs some.</summary>
    void BareHands(bool areSeen)
    {
        if (GetDressObject(Hands) is { } old)
            OnRendererChanged?.Invoke(RendererOf(old), false);
        RemoveDressObject(Hands);
        if (areSeen)
            _loader.LoadItemModel(Hands, hands =>
            {
                if (hands != null && AddDressObject(Hands, hands))
                    OnRendererChanged?.Invoke(RendererOf(hands), true);
            });

        static SkinnedRenderer RendererOf(SceneObject hands) => hands.Get<SkinnedRenderer>(Search.Below | Search.Inactive)!;
    }

    public LumoRoleDressSceneHolder? GetDressSceneHolder(string sceneId) => DressHolder?.GetSceneHolder(sceneId);

    /// <summary>Below a hat the band of earmuffs lies flat, or it would come through; goggles go round it.</summary>
    void FitToHat()
    {
        var hat = GetAllDressItems().Find(worn => worn.ItemHolder.Category?.id is "hat" or "helmet")?.ItemHolder;
        foreach (var renderer in GetAllDressItems().SelectMany(worn => worn.ItemRenderers))
            for (var i = 0; i < renderer.Mesh!.Shapes.Length; i++)
                if (renderer.Mesh.Shapes[i].Name == "with hat")
                    renderer.SetShape(i, hat is { leavesCrownOpen: false } ? 100 : 0);
                else if (renderer.Mesh.Shapes[i].Name == "on flat hair")
                    renderer.SetShape(i, hat is { leavesCrownOpen: true } ? 100 : 0);
    }

    // ---- crowds ----

    const string Crowd = "crowd/";   // before the path of a mesh

    /// <summary>One of many, farther away: drawn with a quarter of the triangles.</summary>
    public bool IsInCrowd
    {
        get;
        set
        {
            if (value == field)
                return;
            field = value;
            foreach (var worn in GetAllDressItems())
                worn.ItemRenderers.ForEach(ChooseMesh);
            Owner.Appearance.Refresh();
        }
    }

    /// <summary>In the form that this figure needs.</summary>
    public Mesh? MeshAt(string path) => (IsInCrowd ? Resources.Get<Mesh>(Crowd + path) : null) ?? Resources.Get<Mesh>(path);

    /// <summary>The same piece in the form that this figure needs: hair below a hat stays flat.</summary>
    void ChooseMesh(SkinnedRenderer renderer)
    {
        if (renderer.Mesh is { } mesh)
            renderer.Mesh = MeshAt(mesh.Name.Replace(Crowd, "")) ?? mesh;
    }

    // ---- attached things ----

    /// <summary>False when there is something under that id.</summary>
    public bool AddDressObject(string id, SceneObject thing)
    {
        if (!_extras.TryAdd(id, thing))
            return false;
        LumoLoad.SetParent(thing, Transform);
        RebindModelBone(thing);
        return true;
    }

    public bool AddDressObject(string id, string assetPath) =>
        !_extras.ContainsKey(id) && LumoLoad.Instantiate(assetPath) is { } thing && AddDressObject(id, thing);

    public SceneObject? GetDressObject(string id) => _extras.GetValueOrDefault(id);

    public bool RemoveDressObject(string id, bool destoryGo = true)
    {
        if (!_extras.Remove(id, out var thing))
            return false;
        if (destoryGo)
            thing.Destroy();
        return true;
    }
}
