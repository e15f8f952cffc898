namespace Injection;

/// <summary>
/// What a context answers when a key is asked for: an instance of the key itself, of another class, or a given value.
/// </summary>
public sealed class Binding
{
    readonly List<Type> _keys;
    Type _class;
    object? _name;
    object? _value;
    bool _shared;
    bool _hasValue;
    bool _making;

    internal Binding(Injector owner, Type key)
    {
        Owner = owner;
        _keys = [key];
        _class = key;
    }

    internal Injector Owner { get; }
    internal bool IsCommon { get; private set; }
    internal IEnumerable<Key> Keys => _keys.Select(type => new Key(type, _name));

    /// <summary>A second key for the same instance.</summary>
    public Binding And<TKey>() => And(typeof(TKey));
    public Binding And(Type key)
    {
        Owner.Reopen(this);
        _keys.Add(key);
        return this;
    }

    /// <summary>The class to make. Without it: the key itself.</summary>
    public Binding To<T>() => To(typeof(T));
    public Binding To(Type type)
    {
        if (!_keys.TrueForAll(key => key.IsAssignableFrom(type)))
            throw new ArgumentException($"{type.Name} is no {string.Join(" or ", _keys.Select(key => key.Name))}");
        _class = type;
        return this;
    }

    /// <summary>An existing object, which the context leaves as it is. Null is a value too.</summary>
    public Binding ToValue(object? value)
    {
        _value = value;
        _hasValue = true;
        return this;
    }

    /// <summary>Named and unnamed bindings of one key are different ones.</summary>
    public Binding Named(object name)
    {
        Owner.Reopen(this);
        _name = name;
        return this;
    }

    /// <summary>One instance, made on the first request; otherwise every request gets a new one.</summary>
    public Binding Shared()
    {
        _shared = true;
        return this;
    }

    /// <summary>All contexts see the binding.</summary>
    public Binding AcrossContexts()
    {
        Owner.Reopen(this);
        IsCommon = true;
        return this;
    }

    internal object? Provide()
    {
        if (_hasValue)
            return _value;
        if (_making)
            throw new InvalidOperationException($"The constructor of {_class.Name} asks for a {_class.Name}");
        _making = true;
        object made;
        try
        {
            made = Owner.Make(_class, Arguments.None);
        }
        finally
        {
            _making = false;
        }
        if (_shared)
            Keep(made);
        else
            Owner.Inject(made);
        return made;
    }

    // Kept before it is filled, since services refer to each other.
    void Keep(object made)
    {
        _value = made;
        _hasValue = true;
        try
        {
            Owner.Inject(made);
        }
        catch
        {
            _hasValue = false;
            throw;
        }
    }
}

readonly record struct Key(Type Type, object? Name)
{
    public override string ToString() => Name == null ? Type.Name : $"{Type.Name} '{Name}'";
}
