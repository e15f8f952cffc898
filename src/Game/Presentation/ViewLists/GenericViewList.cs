/*
 * Keeps a row of item views made from templates, with the view and the object of an item at the
 * same index of two lists. OnWake fetches the asset manager, loads templates known by path alone,
 * then turns the objects already listed into items. AddItem creates an object, hangs it below this
 * one and hands it to Enter; removals go through RemoveItemAt. Subclasses follow both through
 * OnItemAdded and OnItemRemoved, whose base versions raise the public events.
 */
using SnowTown.Foundation.Logging;
using SnowTown.Kernel.Application;
using SnowTown.Presentation.Assets;

namespace SnowTown.Presentation.ViewLists;

/// <summary>An item that shows a record.</summary>
public interface IGenericListData<in TData>
{
    void SetData(TData data);
}

/// <summary>
/// Lets an item view be found by its id: the search calls Identify in list order and stops at the
/// first that agrees.
/// </summary>
public interface IIdentifiable<TDataId>
{
    TDataId GetId();
    bool Identify(TDataId other);
}

/// <summary>A row of items below its own object, each made from a template.</summary>
public abstract class GenericViewList<TItemView, TItemData, TDataId> : SceneComponent where TItemView : class
{
    const string Module = "GenericViewList";

    readonly List<TItemView> _itemList = [];
    IAssetManager? _assetManager;

    /// <summary>For the first item, when it has a template.</summary>
    public PrefabData prefabDataFirst = new();
    public PrefabData prefabData = new();

    /// <summary>The objects of the items. What stands here in the beginning becomes an item.</summary>
    public List<SceneObject> gameObjectList = [];

    public event Action<TItemView>? ItemAddedAction;
    public event Action<TItemView>? ItemRemovedAction;

    public IReadOnlyList<TItemView> ItemList => _itemList;

    public void LoadPrefab(string prefabPath)
    {
        // A path that is already loaded isn't loaded again, but one whose load failed is tried
        // anew, since its template is still null.
        if (prefabPath != prefabData.itemPrefabPath || prefabData.itemPrefab == null)
            Load(prefabData, prefabPath);
    }

    /// <summary>A new object of the right template, not yet in the list.</summary>
    public SceneObject? AddItemGo()
    {
        // Only an empty list takes the first template, or the common one if there is none. After
        // Reset the next item counts as the first again.
        var template = _itemList.Count == 0 ? prefabDataFirst.itemPrefab ?? prefabData.itemPrefab : prefabData.itemPrefab;
        if (template == null)
            CoreLogger.LogError(Module, "AddItemGo missing prefab");
        return template?.Create();
    }

    public TItemView? AddItem()
    {
        if (AddItemGo() is not { } itemGo)
            return null;
        itemGo.Transform.SetParent(Transform);
        if (itemGo.Get<TItemView>() is { } itemView)
        {
            // The object goes in before Enter, so that both lists have the same length when
            // OnItemAdded runs.
            gameObjectList.Add(itemGo);
            Enter(itemView, itemGo);
            return itemView;
        }
        CoreLogger.LogError(Module, $"AddItem {itemGo} missing component {typeof(TItemView).FullName}");
        itemGo.Destroy();
        return null;
    }

    public TItemView? AddItem(TItemData data)
    {
        // OnItemAdded has already run when the data arrives, so its listeners see the item without
        // data.
        var itemView = AddItem();
        (itemView as IGenericListData<TItemData>)?.SetData(data);
        return itemView;
    }

    public void SetItems(IReadOnlyList<TItemData> items)
    {
        Reset();
        AddItems(items);
    }

    public void AddItems(IReadOnlyList<TItemData> items)
    {
        foreach (var data in items)
            AddItem(data);
    }

    /// <summary>-1 when no item answers to it.</summary>
    public int GetItemIndexById(TDataId id) =>
        _itemList.FindIndex(item => item is IIdentifiable<TDataId> known && known.Identify(id));

    /// <summary>
    /// An unknown id gives index -1, which yields null here and is ignored by RemoveItemAt.
    /// </summary>
    public TItemView? GetItemById(TDataId id) => _itemList.ElementAtOrDefault(GetItemIndexById(id));
    public void RemoveItemById(TDataId id) => RemoveItemAt(GetItemIndexById(id));

    public void RemoveItemAt(int index)
    {
        if (index < 0 || index >= _itemList.Count)
            return;
        // Listeners are told first, while the object still exists and the item still has its
        // index.
        OnItemRemoved(_itemList[index], gameObjectList[index]);
        gameObjectList[index].Destroy();
        _itemList.RemoveAt(index);
        gameObjectList.RemoveAt(index);
    }

    public void Reset()
    {
        // From the end, so no remaining item changes its index: three items go as 2, 1, 0.
        for (var i = _itemList.Count - 1; i >= 0; i--)
            RemoveItemAt(i);
    }

    protected override void OnWake()
    {
        // Each item has its object at the same place of the other list, so what doesn't become an item can't stay there.
        List<SceneObject> present = [];
        if (_itemList.Count == 0)
            (present, gameObjectList) = (gameObjectList, present);
        if (IApplication.Instance is not { } application)
            return;
        _assetManager = application.GetService<IAssetManager>();
        foreach (var data in new[] { prefabDataFirst, prefabData })
        {
            if (data.itemPrefab == null && data.itemPrefabPath != "")
                Load(data, data.itemPrefabPath);
        }
        foreach (var itemGo in present)
        {
            if (itemGo.Get<TItemView>() is not { } itemView)
                continue;
            gameObjectList.Add(itemGo);
            Enter(itemView, itemGo);
        }
    }

    protected override void OnDestroyed()
    {
        // Listeners still hear of these removals, so the events are cleared only afterwards.
        Reset();
        ItemAddedAction = ItemRemovedAction = null;
    }

    protected virtual void OnItemAdded(TItemView itemView, SceneObject itemGo) => ItemAddedAction?.Invoke(itemView);
    protected virtual void OnItemRemoved(TItemView itemView, SceneObject itemGo) => ItemRemovedAction?.Invoke(itemView);

    void Enter(TItemView itemView, SceneObject itemGo)
    {
        _itemList.Add(itemView);
        OnItemAdded(itemView, itemGo);
    }

    /// <summary>
    /// The path is kept even if nothing is found. Before OnWake there is no asset manager, so the
    /// load fails with a logged error, and OnWake tries the kept path again.
    /// </summary>
    void Load(PrefabData data, string path)
    {
        (data.itemPrefabPath, data.itemPrefab) = (path, _assetManager?.GetResource<ObjectTemplate>(path));
        if (data.itemPrefab == null)
            CoreLogger.LogError(Module, $"LoadPrefab cannot find prefab {path}");
    }
}

public abstract class GenericViewList<TItemView, TItemData> : GenericViewList<TItemView, TItemData, string>
    where TItemView : class;
public abstract class GenericViewList<TItemView> : GenericViewList<TItemView, object> where TItemView : class;
public abstract class GenericViewList : GenericViewList<SceneComponent>;
