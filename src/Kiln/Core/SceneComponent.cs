using System.Collections;

namespace Kiln;

/// <summary>On a component: this companion is added first when missing.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class NeedsAttribute(Type companion) : Attribute
{
    public Type Companion => companion;
}

public abstract class SceneComponent : EngineObject
{
    public SceneObject Object { get; internal set; } = null!;
    public Transform Transform => Object.Transform;
    public bool Enabled { get; set; } = true;

    /// <summary>Runs the first step inside the call and binds the routine to this component's object.</summary>
    public Routine Run(IEnumerator steps) => throw new NotImplementedException();
    public void StopRoutines() => throw new NotImplementedException();

    protected virtual void OnWake() { }
    protected virtual void OnEnabled() { }
    protected virtual void OnStart() { }
    protected virtual void OnStep() { }
    protected virtual void OnFrame() { }
    protected virtual void OnLateFrame() { }
    protected virtual void OnDisabled() { }
    protected virtual void OnDestroyed() { }
}
