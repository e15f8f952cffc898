namespace Kiln;

public static class Scenes
{
    public static string Current => throw new NotImplementedException();
    public static int CurrentIndex => throw new NotImplementedException();

    /// <summary>Acts in the next frame. Null and an error line for an unknown name.</summary>
    public static SceneLoad? Load(string name, bool additive = false) => throw new NotImplementedException();
    public static IWait Unload(string name) => throw new NotImplementedException();

    /// <summary>Name and index of a scene whose objects are awake and not yet started.</summary>
    public static event Action<string, int>? Loaded { add { } remove { } }
}

public class SceneLoad : IWait
{
    public bool Done => throw new NotImplementedException();
    public float Progress => throw new NotImplementedException();

    /// <summary>Ready, but not shown yet.</summary>
    public bool Held { get; set; }
}
