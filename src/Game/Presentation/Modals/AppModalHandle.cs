/*
 * Follows one popup from request to end. Open gets an object, either the lent one or one made from
 * the template or its pool, hands it the data and opens its AppModalView. The view's end comes
 * back through OnViewClosed to the listeners, among them the modality manager, which then calls
 * Destroy. Destroy lets go of the view and gives its object back, releases it to the pool or
 * destroys it.
 */
using SnowTown.Foundation.Extensions;
using SnowTown.Kernel.Application;
using SnowTown.Presentation.Assets;
using SnowTown.Presentation.Pooling;

namespace SnowTown.Presentation.Modals;

/// <summary>A popup from a template, or an object that is in the scene already and is lent to the popups.</summary>
public class AppModalHandle<TData> : IModalHandle
{
    readonly string? prefabPath;
    readonly SceneObject? _existing;
    /// <summary>
    /// Looked up once, when the handle is created. Without a pool, popups are created and destroyed
    /// each time.
    /// </summary>
    readonly ObjectPool? _objectPool = IApplication.Instance?.GetComponent<ObjectPool>();
    /// <summary>
    /// Noted before the popup is moved under Parent, so that GiveBack can return a lent object to
    /// its old place.
    /// </summary>
    Transform? originParent;
    AppModalView? _view;

    public AppModalHandle(SceneObject prefab, TData? data = default)
    {
        _existing = prefab;
        Data = data;
    }

    public AppModalHandle(string prefabPath, TData? data = default)
    {
        this.prefabPath = prefabPath;
        Data = data;
    }

    public AppModalHandle(string prefabPath, IModalMaskType maskType) : this(prefabPath) => MaskType = maskType;

    public event Action<IModalHandle>? CloseCompleteEvent;
    public event Action? OpenHandlerEvent;
    public event Action? CloseHandlerEvent;

    public IModalMaskType MaskType { get; set; }
    public SceneObject? Parent { get; set; }
    public TData? Data { get; set; }
    public string Id { get; set; } = "";
    public bool IsUsingExistingGameObject => _existing != null;
    /// <summary>
    /// Asks by path, which the pool learns only through its own path methods; Make asks by
    /// template.
    /// </summary>
    public bool IsCached => prefabPath != null && _objectPool?.IsInPool(prefabPath) == true;
    public AppModalView? AppModalView => _view;
    /// <summary>
    /// For "GamePopups/GenericDialog" this gives "GenericDialog". The path is set whenever no
    /// existing object was passed.
    /// </summary>
    public string Name => _existing?.Name ?? prefabPath!.Split('/')[^1];

    public void Open()
    {
        if (_view != null)
            return;
        _view = GetView();
        if (_view == null)
        {
            // A popup that can't open reports itself as closed, so the manager drops it and goes
            // on to the next one.
            CloseCompleteEvent?.Invoke(this);
            return;
        }
        // Comes before the view opens, so the popup can fill itself first. A handle made without
        // data passes on the default value, null for classes.
        _view.Object.GetComponentOrInterface<IModalDataReceiver<TData>>()?.SetData(Data!);
        _view.CloseCompleteEvent += OnViewClosed;
        OpenHandlerEvent?.Invoke();
        _view.Open();
    }

    public void Close() => _view?.Close();
    public void MoveToBackground() => _view?.MoveToBackground();
    public void RetunToForeground() => _view?.RetunToForeground();

    public void Destroy()
    {
        if (_view == null)
            return;
        // A pooled view serves other handles later; a subscription left behind would report their
        // closing to this handle.
        _view.CloseCompleteEvent -= OnViewClosed;
        if (_existing != null)
            GiveBack(_existing);
        else if (_objectPool != null)
            _objectPool.Release(_view.Object);
        else
            _view.Object.Destroy();
        _view = null;
    }

    void OnViewClosed()
    {
        // The handle's own listeners come first, because the manager answers the second event by
        // destroying the handle and opening the next popup.
        CloseHandlerEvent?.Invoke();
        CloseCompleteEvent?.Invoke(this);
    }

    AppModalView? GetView()
    {
        var popup = _existing ?? Make();
        if (popup == null)
            return null;
        originParent = popup.Transform.Parent;
        popup.Transform.SetParent(Parent?.Transform);
        // Closing switches a popup's object off, so the search has to include inactive ones.
        if (popup.Get<AppModalView>(Search.Inactive) is { } view)
            return view;
        Complain(_objectPool?.IsInstanceAllocated(popup) == true
            ? $"GetViewFromCache {popup.Name} dous not contain AppModalBase component"
            : $"Open {popup.Name} does not contain AppModalBase component");
        if (_existing != null)
            GiveBack(popup);
        else
            popup.Destroy();
        return null;
    }

    SceneObject? Make()
    {
        var assets = IApplication.Instance?.GetService<IAssetManager>();
        var template = assets?.GetResource<ObjectTemplate>(prefabPath!, isCascading: true);
        if (template == null)
            Complain($"Open prefab {prefabPath} not found");
        else if (_objectPool?.IsInPool(template) == true)
            return _objectPool.Allocate(template);
        return template?.Create(Parent?.Transform);
    }

    void GiveBack(SceneObject popup)
    {
        // An object that had no parent goes back to having none. If its old parent has been
        // destroyed meanwhile, the object is destroyed too.
        if (originParent == null || originParent.Object.Exists())
            popup.Transform.SetParent(originParent, Keep.World);
        else
            popup.Destroy();
    }

    static void Complain(string text) => Log.Logger.Log(LogKind.Error, nameof(AppModalHandle), text);
}

/// <summary>The usual form, with data of any kind.</summary>
public class AppModalHandle : AppModalHandle<object>
{
    public AppModalHandle(SceneObject prefab) : base(prefab)
    {
    }

    public AppModalHandle(string prefabPath) : base(prefabPath)
    {
    }

    public AppModalHandle(string prefabPath, IModalMaskType maskType) : base(prefabPath, maskType)
    {
    }
}
