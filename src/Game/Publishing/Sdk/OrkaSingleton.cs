namespace SnowTown.Publishing.Sdk;

/// <summary>A component that exists once, outlives scenes, and is made when first asked for.</summary>
public abstract class OrkaSingleton<T> : SceneComponent where T : OrkaSingleton<T>, new()
{
    static readonly PerRun<T?> _instance = new(() => null);
    static readonly PerRun<bool> applicationIsQuitting = new(() => false);

    /// <summary>Null while the game ends, so that nothing is made again then.</summary>
    public static T? Instance
    {
        get
        {
            if (applicationIsQuitting.Value)
                return null;
            return _instance.Value.OrNone() ?? SceneObject.FindFirst<T>() ?? new SceneObject(typeof(T).Name).Add<T>();
        }
    }

    protected override void OnWake()
    {
        if (_instance.Value.Exists() && _instance.Value != this)
        {
            Object.DestroyNow();
            applicationIsQuitting.Value = false;
            return;
        }
        Object.Persistent = true;
        _instance.Value = (T)this;
    }

    protected override void OnDestroyed() => applicationIsQuitting.Value = true;
}
