namespace Kiln;

/// <summary>Objects without a parent.</summary>
static class Roots
{
    static readonly PerRun<List<SceneObject>> _all = new(() => []);

    public static List<SceneObject> All => _all.Value;
}

/// <summary>Wakes and puts to sleep whole trees, parents first: all wake hooks before the first enabled hook.</summary>
static class Waking
{
    static readonly PerRun<Stack<List<SceneComponent>>> _spare = new(() => new());

    public static void Wake(SceneObject top)
    {
        var components = Collect(top);
        Wake(components);
        Return(components);
    }

    public static void Wake(List<SceneObject> tops)
    {
        var components = Rent();
        foreach (var top in tops)
            Collect(top, components);
        Wake(components);
        Return(components);
    }

    static void Wake(List<SceneComponent> components)
    {
        foreach (var component in components)
            component.Wake();
        foreach (var component in components)
            component.RefreshOn();
    }

    public static void Sleep(SceneObject top)
    {
        var components = Collect(top);
        foreach (var component in components)
            component.RefreshOn();
        foreach (var component in components)
            if (!component.Object.Active)
                Routines.Stop(component.Object);
        Return(components);
    }

    public static void End(SceneObject top)
    {
        var components = Collect(top);
        foreach (var component in components)
            component.RefreshOn(removed: true);
        foreach (var component in components)
        {
            Routines.Stop(component.Object);
            component.EndLife();
        }
        Return(components);
    }

    static List<SceneComponent> Collect(SceneObject top)
    {
        var components = Rent();
        Collect(top, components);
        return components;
    }

    static void Collect(SceneObject o, List<SceneComponent> components)
    {
        components.AddRange(o.Components);
        foreach (var child in o.Transform.Children)
            Collect(child.Object, components);
    }

    // Hooks wake and end other objects, so several lists are in use at a time.
    static List<SceneComponent> Rent() => _spare.Value.TryPop(out var list) ? list : [];

    static void Return(List<SceneComponent> list)
    {
        list.Clear();
        _spare.Value.Push(list);
    }
}

/// <summary>While a template or scene is being built nothing wakes; then it wakes as a whole.</summary>
static class Building
{
    sealed class State
    {
        public int Depth;
        public List<SceneObject> Touched = [];
    }

    static readonly PerRun<State> _state = new(() => new State());

    public static bool IsOn => _state.Value.Depth > 0;

    public static void Begin() => _state.Value.Depth++;

    public static void End()
    {
        var state = _state.Value;
        if (--state.Depth > 0)
            return;
        var touched = state.Touched;
        state.Touched = [];
        var tops = touched.FindAll(static o => o.Transform.Parent is not { Object.InBuilding: true });
        foreach (var o in touched)
            o.InBuilding = false;
        Waking.Wake(tops);
    }

    public static void Touch(SceneObject o)
    {
        if (!IsOn || o.InBuilding)
            return;
        o.InBuilding = true;
        _state.Value.Touched.Add(o);
    }
}

/// <summary>Takes destroyed objects out of the game, with their last hooks.</summary>
static class Removal
{
    static readonly PerRun<List<EngineObject>> _waiting = new(() => []);

    public static void Add(EngineObject thing) => _waiting.Value.Add(thing);

    /// <summary>Includes what the last hooks destroy.</summary>
    public static void Run()
    {
        var waiting = _waiting.Value;
        if (waiting.Count == 0)
            return;
        for (var i = 0; i < waiting.Count; i++)
            Remove(waiting[i]);
        waiting.Clear();
        Hooks.Clean();
    }

    public static void Remove(EngineObject thing)
    {
        if (thing is SceneObject o)
            Remove(o);
        else if (thing is SceneComponent component)
            Remove(component);
    }

    static void Remove(SceneObject o)
    {
        if (!o.Transform.Leave())
            return;
        o.MarkDestroyed();   // children that came after the call
        Waking.End(o);
    }

    static void Remove(SceneComponent component)
    {
        component.RefreshOn(removed: true);
        Routines.Stop(component.Object, component);
        component.EndLife();
        component.Object.Forget(component);
    }
}
