namespace Kiln;

/// <summary>A thing in a scene: a name and a place in the tree, and components for what it looks like and does.</summary>
public partial class SceneObject : EngineObject
{
    readonly List<SceneComponent> _components = [];
    Area? _area;
    bool _activeSelf = true;

    public SceneObject(string name = "", Transform? parent = null)
    {
        Name = name;
        Transform = new Transform(this);
        Building.Touch(this);
        Transform.Enter(parent);
        Active = parent?.Object.Active ?? true;
    }

    public Transform Transform { get; }

    /// <summary>The interface rectangle, made on first use.</summary>
    public Area Area => _area ??= new Area(this);
    public bool HasArea => _area != null;

    /// <summary>Itself and all its parents are active.</summary>
    public bool Active { get; private set; }

    public bool ActiveSelf
    {
        get => _activeSelf;
        set
        {
            _activeSelf = value;
            RefreshActive();
        }
    }

    /// <summary>Survives scene loads.</summary>
    public bool Persistent { get; set; }
    public string Tag { get; set; } = "";

    /// <summary>0 to 31.</summary>
    public int Layer { get; set; }

    /// <summary>What it was made from.</summary>
    public ObjectTemplate? Template { get; internal set; }

    internal List<SceneComponent> Components => _components;

    /// <summary>Routines that end with this object's activity.</summary>
    internal List<Routine>? Routines { get; set; }

    /// <summary>Made or changed by a builder that still runs; it wakes when the builder is done.</summary>
    internal bool InBuilding { get; set; }

    /// <summary>The scene that takes it along when it goes; counts for objects without a parent.</summary>
    internal string Home { get; set; } = "";

    /// <summary>With everything below.</summary>
    public void SetLayer(int layer)
    {
        Layer = layer;
        foreach (var child in Transform.Children)
            child.Object.SetLayer(layer);
    }

    /// <summary>The component wakes inside this call, after <paramref name="set"/> gave it its fields.</summary>
    public T Add<T>(Action<T>? set = null) where T : SceneComponent, new()
    {
        AddCompanions(typeof(T));
        var component = new T();
        Join(component, () => set?.Invoke(component));
        return component;
    }

    public SceneComponent Add(Type type)
    {
        AddCompanions(type);
        var component = (SceneComponent)Activator.CreateInstance(type)!;
        Join(component, null);
        return component;
    }

    void Join(SceneComponent component, Action? set)
    {
        component.Object = this;
        component.Name = Name;
        _components.Add(component);
        set?.Invoke();
        if (Building.IsOn)
            Building.Touch(this);
        else if (Active)
            component.WakeAndEnable();
    }

    void AddCompanions(Type type)
    {
        foreach (var companion in HookTable.Of(type).Companions)
            if (Get(companion) == null)
                Add(companion);
    }

    internal void Forget(SceneComponent component) => _components.Remove(component);

    /// <summary>Counts at once for everything below; the hooks run at the end of the frame.</summary>
    public override void Destroy()
    {
        if (IsDestroyed)
            return;
        MarkDestroyed();
        Removal.Add(this);
    }

    public override void DestroyNow()
    {
        MarkDestroyed();
        Removal.Remove(this);
    }

    internal void MarkDestroyed()
    {
        IsDestroyed = true;
        foreach (var component in _components)
            component.IsDestroyed = true;
        foreach (var child in Transform.Children)
            child.Object.MarkDestroyed();
    }

    /// <summary>
    /// After a change of the own switch or of the parent: brings the whole tree up to date, then runs the hooks.
    /// </summary>
    internal void RefreshActive()
    {
        var active = _activeSelf && (Transform.Parent?.Object.Active ?? true);
        if (active == Active)
            return;
        SetActive(active);
        if (!active)
            Waking.Sleep(this);
        else if (Building.IsOn)
            Building.Touch(this);
        else
            Waking.Wake(this);
    }

    void SetActive(bool active)
    {
        Active = active;
        foreach (var child in Transform.Children)
            if (child.Object._activeSelf)
                child.Object.SetActive(active);
    }
}
