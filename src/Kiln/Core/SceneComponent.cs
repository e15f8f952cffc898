using System.Collections;

namespace Kiln;

/// <summary>On a component: this companion is added first when missing.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class NeedsAttribute(Type companion) : Attribute
{
    public Type Companion => companion;
}

/// <summary>One ability of a scene object, with hooks that the engine calls while it is enabled and its object active.</summary>
public abstract class SceneComponent : EngineObject
{
    bool _enabled = true;
    bool _awake, _on, _started, _waitsForStart;

    public SceneObject Object { get; internal set; } = null!;
    public Transform Transform => Object.Transform;

    /// <summary>A disabled component gets no hooks; its routines go on.</summary>
    public bool Enabled
    {
        get => _enabled;
        set
        {
            _enabled = value;
            RefreshOn();
        }
    }

    /// <summary>Its start hook ran.</summary>
    internal bool Started => _started;

    /// <summary>Awake, started, enabled and on an active object.</summary>
    internal bool Runs => _on && _started && !IsDestroyed;

    /// <summary>Runs the first step inside the call and binds the routine to this component's object.</summary>
    public Routine Run(IEnumerator steps) => Routines.Begin(this, steps);
    public void StopRoutines() => Routines.Stop(Object, this);

    /// <summary>Inside the creating call. A builder's objects wake together, parents first.</summary>
    protected virtual void OnWake() { }
    protected virtual void OnEnabled() { }

    /// <summary>Once, before the first frame hook and never inside the creating call.</summary>
    protected virtual void OnStart() { }

    /// <summary>Every step unless the time scale is 0.</summary>
    protected virtual void OnStep() { }
    protected virtual void OnFrame() { }

    /// <summary>After tweens, clips, routines and layout.</summary>
    protected virtual void OnLateFrame() { }
    protected virtual void OnDisabled() { }
    protected virtual void OnDestroyed() { }

    public override void Destroy()
    {
        if (IsDestroyed)
            return;
        IsDestroyed = true;
        Removal.Add(this);
    }

    public override void DestroyNow()
    {
        IsDestroyed = true;
        Removal.Remove(this);
    }

    public override string ToString() => $"{GetType().Name} on '{Object?.Name}'";

    internal void WakeAndEnable()
    {
        Wake();
        RefreshOn();
    }

    internal void Wake()
    {
        if (_awake || IsDestroyed || !Object.Active)
            return;
        _awake = true;
        var hooks = HookTable.Of(GetType());
        Hooks.Register(this, hooks);
        if (hooks.Has(Hook.Wake))
            Guard(Hook.Wake);
    }

    /// <summary>Runs the enabled or disabled hook when the component's state no longer fits the last one told.</summary>
    internal void RefreshOn(bool removed = false)
    {
        var on = _awake && _enabled && !removed && Object.Active;
        if (on == _on || (on && IsDestroyed))
            return;
        _on = on;
        Guard(on ? Hook.Enabled : Hook.Disabled);
        if (!_on || _started || _waitsForStart)
            return;
        _waitsForStart = true;
        Hooks.WaitForStart(this);
    }

    internal void Start()
    {
        _waitsForStart = false;
        if (!_on || _started || IsDestroyed)
            return;
        _started = true;
        Guard(Hook.Start);
    }

    internal void EndLife()
    {
        if (_awake)
            Guard(Hook.Destroyed);
        _awake = false;
    }

    /// <summary>One faulty hook must not stop the others.</summary>
    internal void Guard(Hook hook)
    {
        try
        {
            Call(hook);
        }
        catch (Exception error)
        {
            Log.Fault($"{hook} hook of {this}", error);
        }
    }

    void Call(Hook hook)
    {
        switch (hook)
        {
            case Hook.Wake: OnWake(); break;
            case Hook.Enabled: OnEnabled(); break;
            case Hook.Start: OnStart(); break;
            case Hook.Step: OnStep(); break;
            case Hook.Frame: OnFrame(); break;
            case Hook.LateFrame: OnLateFrame(); break;
            case Hook.Disabled: OnDisabled(); break;
            case Hook.Destroyed: OnDestroyed(); break;
        }
    }
}
