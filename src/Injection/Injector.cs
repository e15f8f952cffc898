using System.Reflection;

namespace Injection;

/// <summary>Keeps the bindings of one context, makes objects and fills their marked properties.</summary>
public sealed class Injector
{
    readonly Dictionary<Key, Binding> _own = [];

    internal Injector(CommonBindings common) => Common = common;

    internal CommonBindings Common { get; }

    /// <summary>Hears of bindings that are replaced and of marked properties that nothing is bound for.</summary>
    public Action<string>? Warned
    {
        get => Common.Warned;
        set => Common.Warned = value;
    }

    public Binding Bind<TKey>() => Bind(typeof(TKey));
    public Binding Bind(Type key)
    {
        var binding = new Binding(this, key);
        Reopen(binding);
        return binding;
    }

    /// <summary>Removes the own and the common binding, then binds anew.</summary>
    public Binding Rebind<TKey>() => Rebind(typeof(TKey));
    public Binding Rebind(Type key)
    {
        FileOpen();
        _own.Remove(new Key(key, null));
        Common.All.Remove(new Key(key, null));
        return Bind(key);
    }

    /// <summary>Removes the own binding; when there is none, the common one.</summary>
    public void Unbind<TKey>(object? name = null) => Unbind(typeof(TKey), name);
    public void Unbind(Type key, object? name = null)
    {
        FileOpen();
        if (!_own.Remove(new Key(key, name)))
            Common.All.Remove(new Key(key, name));
    }

    public Binding? Find<TKey>(object? name = null) => Find(typeof(TKey), name);
    public Binding? Find(Type key, object? name = null)
    {
        FileOpen();
        return _own.GetValueOrDefault(new Key(key, name)) ?? Common.All.GetValueOrDefault(new Key(key, name));
    }

    /// <summary>Null when nothing is bound.</summary>
    public TKey? Get<TKey>(object? name = null) => Get(typeof(TKey), name) is TKey found ? found : default;
    public object? Get(Type key, object? name = null) => Find(key, name)?.Provide();

    public void Inject(object target) => Inject(target, Arguments.None);

    internal void Inject(object target, Arguments arguments)
    {
        var plan = Common.PlanOf(target.GetType());
        foreach (var (property, name) in plan.Properties)
        {
            if (arguments.TryTake(property.PropertyType, out var value))
                property.SetValue(target, value);
            else if (Find(property.PropertyType, name) is { } binding)
                property.SetValue(target, binding.Provide());
            else if (!IsOptional(property))
                Warned?.Invoke($"{target.GetType().Name}.{property.Name}: nothing is bound for {new Key(property.PropertyType, name)}");
        }
        plan.After?.Invoke(target, BindingFlags.DoNotWrapExceptions, null, null, null);
    }

    internal object Make(Type type, Arguments arguments)
    {
        if (type.IsAbstract)
            throw new InvalidOperationException($"{type.Name} is bound to no class that could be made");
        var constructor = type.GetConstructors().MaxBy(c => c.GetParameters().Length)
            ?? throw new InvalidOperationException($"{type.Name} has no public constructor");
        var values = constructor.GetParameters()
            .Select(p => arguments.TryTake(p.ParameterType, out var value) ? value : Get(p.ParameterType))
            .ToArray();
        return constructor.Invoke(BindingFlags.DoNotWrapExceptions, null, values, null);
    }

    /// <summary>
    /// A binding is filed when the next one begins or something is asked for: only then are its name and place known.
    /// </summary>
    internal void Reopen(Binding binding)
    {
        if (Common.Open == binding)
            return;
        FileOpen();
        var place = PlaceOf(binding);
        foreach (var key in binding.Keys)
        {
            if (place.GetValueOrDefault(key) == binding)
                place.Remove(key);
        }
        Common.Open = binding;
    }

    void FileOpen()
    {
        if (Common.Open is not { } binding)
            return;
        Common.Open = null;
        var place = binding.Owner.PlaceOf(binding);
        foreach (var key in binding.Keys)
        {
            if (place.ContainsKey(key))
                Warned?.Invoke($"{key} is bound again; the new binding counts");
            place[key] = binding;
        }
    }

    Dictionary<Key, Binding> PlaceOf(Binding binding) => binding.IsCommon ? Common.All : _own;

    static bool IsOptional(PropertyInfo property) =>
        new NullabilityInfoContext().Create(property).WriteState == NullabilityState.Nullable;
}

/// <summary>What all contexts of a run have in common.</summary>
sealed class CommonBindings
{
    readonly Dictionary<Type, Plan> _plans = [];

    public readonly Dictionary<Key, Binding> All = [];
    public Binding? Open;
    public Action<string>? Warned;

    public Plan PlanOf(Type type)
    {
        if (!_plans.TryGetValue(type, out var plan))
            _plans[type] = plan = type.BaseType == null ? Plan.Empty : PlanOf(type.BaseType).Extended(type);
        return plan;
    }
}

/// <summary>Which members of a class the injector fills and calls; base classes come first.</summary>
sealed record Plan(List<(PropertyInfo Property, object? Name)> Properties, MethodInfo? After)
{
    const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    public static readonly Plan Empty = new([], null);

    /// <summary>With what the next class adds to its base.</summary>
    public Plan Extended(Type type)
    {
        var properties = Properties;
        foreach (var property in type.GetProperties(Declared))
        {
            if (property.GetCustomAttribute<InjectAttribute>() is { } mark)
                properties = [.. properties, (property, mark.Name)];
        }
        return new Plan(properties, Array.Find(type.GetMethods(Declared), m => m.IsDefined(typeof(AfterInjectionAttribute)))
            ?? After);
    }
}
