using System.Reflection;

namespace Kiln;

enum Hook
{
    Wake,
    Enabled,
    Start,
    Step,
    Frame,
    LateFrame,
    Disabled,
    Destroyed,
}

/// <summary>What a class of components asks of the engine; only overridden hooks cost time.</summary>
sealed class HookTable
{
    static readonly PerRun<Dictionary<Type, HookTable>> _all = new(() => []);
    readonly int _overridden;

    HookTable(Type type)
    {
        foreach (var hook in Enum.GetValues<Hook>())
            if (type.GetMethod("On" + hook, BindingFlags.Instance | BindingFlags.NonPublic,
                [])!.DeclaringType != typeof(SceneComponent))
                _overridden |= 1 << (int)hook;
        Companions = [.. type.GetCustomAttributes<NeedsAttribute>(inherit: true).Select(needs => needs.Companion)];
    }

    public Type[] Companions { get; }

    public bool Has(Hook hook) => (_overridden & 1 << (int)hook) != 0;

    public static HookTable Of(Type type)
    {
        var all = _all.Value;
        return all.TryGetValue(type, out var table) ? table : all[type] = new HookTable(type);
    }
}

/// <summary>Components with one frame hook, in the order in which they woke.</summary>
sealed class HookList(Hook hook)
{
    readonly List<SceneComponent> _components = [];

    public void Add(SceneComponent component) => _components.Add(component);

    public void Run()
    {
        var count = _components.Count;   // what wakes meanwhile hasn't started
        for (var i = 0; i < count; i++)
            if (_components[i].Runs)
                _components[i].Guard(hook);
    }

    public void Clean() => _components.RemoveAll(static component => component.IsDestroyed);
}

static class Hooks
{
    sealed class Lists
    {
        public readonly HookList Step = new(Hook.Step), Frame = new(Hook.Frame), LateFrame = new(Hook.LateFrame);
        public List<SceneComponent> Starting = [], Spare = [];
    }

    static readonly PerRun<Lists> _lists = new(() => new Lists());

    public static void Register(SceneComponent component, HookTable hooks)
    {
        var lists = _lists.Value;
        if (hooks.Has(Hook.Step))
            lists.Step.Add(component);
        if (hooks.Has(Hook.Frame))
            lists.Frame.Add(component);
        if (hooks.Has(Hook.LateFrame))
            lists.LateFrame.Add(component);
    }

    public static void WaitForStart(SceneComponent component) => _lists.Value.Starting.Add(component);

    /// <summary>Until none is left: a start hook may make objects that start too.</summary>
    public static void RunStart()
    {
        var lists = _lists.Value;
        while (lists.Starting.Count > 0)
        {
            (lists.Starting, lists.Spare) = (lists.Spare, lists.Starting);
            foreach (var component in lists.Spare)
                component.Start();
            lists.Spare.Clear();
        }
    }

    public static void RunStep() => _lists.Value.Step.Run();
    public static void RunFrame() => _lists.Value.Frame.Run();
    public static void RunLateFrame() => _lists.Value.LateFrame.Run();

    /// <summary>Never while a list is walked.</summary>
    public static void Clean()
    {
        var lists = _lists.Value;
        lists.Step.Clean();
        lists.Frame.Clean();
        lists.LateFrame.Clean();
    }
}
