namespace Kiln;

/// <summary>Where to look for a component. The own object always counts; depth first.</summary>
[Flags]
public enum Search
{
    Here = 0,
    Below = 1,
    Above = 2,
    Inactive = 4,
}

public class SceneObject : EngineObject
{
    public SceneObject(string name = "", Transform? parent = null) => throw new NotImplementedException();

    public Transform Transform { get; } = null!;

    /// <summary>The interface rectangle, made on first use.</summary>
    public Area Area => throw new NotImplementedException();
    public bool HasArea => throw new NotImplementedException();

    /// <summary>Itself and all its parents are active.</summary>
    public bool Active => throw new NotImplementedException();
    public bool ActiveSelf { get; set; }

    /// <summary>Survives scene loads.</summary>
    public bool Persistent { get; set; }
    public string Tag { get; set; } = "";
    public int Layer { get; set; }

    /// <summary>With everything below.</summary>
    public void SetLayer(int layer) => throw new NotImplementedException();

    /// <summary>What it was made from.</summary>
    public ObjectTemplate? Template => throw new NotImplementedException();

    public T Add<T>(Action<T>? set = null) where T : SceneComponent, new() => throw new NotImplementedException();
    public SceneComponent Add(Type type) => throw new NotImplementedException();
    public T? Get<T>(Search where = Search.Here) where T : class => throw new NotImplementedException();
    public object? Get(Type type, Search where = Search.Here) => throw new NotImplementedException();
    public IReadOnlyList<T> GetAll<T>(Search where = Search.Here) where T : class => throw new NotImplementedException();

    public static SceneObject? Find(string name) => throw new NotImplementedException();
    public static IReadOnlyList<SceneObject> FindTag(string tag) => throw new NotImplementedException();
    public static T? FindFirst<T>() where T : class => throw new NotImplementedException();
    public static IReadOnlyList<T> FindAll<T>() where T : class => throw new NotImplementedException();
}
