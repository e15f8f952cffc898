namespace Kiln;

/// <summary>Which pose survives a change of parent.</summary>
public enum Keep
{
    Local,
    World,
}

public class ObjectTemplate(Action<SceneObject> build) : EngineObject
{
    public Action<SceneObject> Build => build;

    /// <summary>The object and everything below is awake when it returns, and starts later in the frame.</summary>
    public SceneObject Create(Transform? parent = null, Keep keep = Keep.Local)
    {
        SceneObject? made = null;
        Building.Begin();
        try
        {
            made = new SceneObject(Name, keep == Keep.Local ? parent : null) { Template = this };
            build(made);
            made.Transform.SetParent(parent, keep);
        }
        catch
        {
            made?.DestroyNow();   // half an object helps nobody
            throw;
        }
        finally
        {
            Building.End();
        }
        return made;
    }
}

/// <summary>On a static method that builds an object: registers it as a template under a resource path.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class TemplateAttribute(string path) : Attribute
{
    public string Path => path;
}

/// <summary>On a static method that builds a scene.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class SceneAttribute(string name) : Attribute
{
    public string Name => name;
    public int Index { get; set; } = -1;
}
