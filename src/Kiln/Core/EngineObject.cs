using System.Diagnostics.CodeAnalysis;

namespace Kiln;

/// <summary>What can be destroyed while others still point to it: scene objects, components, loaded assets.</summary>
public abstract class EngineObject
{
    public string Name { get; set; } = "";
    public bool IsDestroyed { get; protected internal set; }

    /// <summary>Counts at once; what hangs on it is removed at the end of the frame.</summary>
    public virtual void Destroy() => IsDestroyed = true;

    /// <summary>Removes everything inside the call. Only for second copies of singletons and for pictures.</summary>
    public virtual void DestroyNow() => Destroy();

    public override string ToString() => $"{GetType().Name} '{Name}'";
}

public static class EngineObjects
{
    /// <summary>Neither null nor destroyed.</summary>
    public static bool Exists([NotNullWhen(true)] this EngineObject? thing) => thing is { IsDestroyed: false };

    /// <summary>For <c>cached.OrNone() ?? Make()</c>: a destroyed object counts as none.</summary>
    public static T? OrNone<T>(this T? thing) where T : EngineObject => thing.Exists() ? thing : null;

    /// <summary>Makes a child object.</summary>
    public static SceneObject Child(this SceneObject parent, string name) => new(name, parent.Transform);
}
