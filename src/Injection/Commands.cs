namespace Injection;

/// <summary>One action that a signal sets off. Every dispatch makes a fresh one.</summary>
public abstract class Command
{
    bool _retained;
    Action? _next;

    public abstract void Execute();

    /// <summary>The next command of a sequence waits for <see cref="Release"/>.</summary>
    protected void Retain() => _retained = true;

    /// <summary>Lets the next command of a sequence begin, at once also from inside <see cref="Execute"/>.</summary>
    protected void Release()
    {
        var next = _next;
        _next = null;
        next?.Invoke();
    }

    /// <summary>Ends the sequence here.</summary>
    protected void Fail() => _next = null;

    internal void Run(Action next)
    {
        _next = next;
        Execute();
        if (!_retained)
            Release();
    }
}

/// <summary>Which signals of a context set off which commands.</summary>
public sealed class Commands
{
    readonly Injector _injector;
    readonly Dictionary<Key, CommandBinding> _bindings = [];

    internal Commands(Injector injector) => _injector = injector;

    /// <summary>Binding a signal again adds to its binding. An unbound signal becomes a shared one of this context.</summary>
    public CommandBinding Bind<TSignal>(object? name = null) where TSignal : ISignal
    {
        if (_injector.Find<TSignal>(name) == null)
        {
            var shared = _injector.Bind<TSignal>().Shared();
            if (name != null)
                shared.Named(name);
        }
        var key = new Key(typeof(TSignal), name);
        if (!_bindings.TryGetValue(key, out var binding))
            _bindings[key] = binding = new CommandBinding(_injector);
        binding.ListenTo(_injector.Get<TSignal>(name)!);
        return binding;
    }
}

public sealed class CommandBinding
{
    readonly Injector _injector;
    readonly List<Type> _commands = [];
    ISignal? _signal;
    bool _inSequence;
    bool _once;

    internal CommandBinding(Injector injector) => _injector = injector;

    /// <summary>Commands run in the order added; the same one counts once.</summary>
    public CommandBinding To<TCommand>() where TCommand : Command
    {
        if (!_commands.Contains(typeof(TCommand)))
            _commands.Add(typeof(TCommand));
        return this;
    }

    /// <summary>Each command waits until the one before has released itself.</summary>
    public CommandBinding InSequence()
    {
        _inSequence = true;
        return this;
    }

    /// <summary>Unbound after the first complete run.</summary>
    public CommandBinding Once()
    {
        _once = true;
        return this;
    }

    // The signal may have been unbound and bound anew since the last time.
    internal void ListenTo(ISignal signal)
    {
        if (signal == _signal)
            return;
        StopListening();
        _signal = signal;
        _signal.Dispatched += OnDispatched;
    }

    void StopListening()
    {
        if (_signal != null)
            _signal.Dispatched -= OnDispatched;
        _signal = null;
    }

    void OnDispatched(object?[] values)
    {
        var arguments = new Arguments(_signal!.Takes, values);
        var commands = _commands.ToArray();
        if (_inSequence)
        {
            RunFrom(0, commands, arguments);
            return;
        }
        foreach (var type in commands)
            Make(type, arguments).Run(() => { });
        Complete();
    }

    void RunFrom(int index, Type[] commands, Arguments arguments)
    {
        if (index == commands.Length)
            Complete();
        else
            Make(commands[index], arguments).Run(() => RunFrom(index + 1, commands, arguments));
    }

    void Complete()
    {
        if (_once)
        {
            _commands.Clear();
            StopListening();
        }
    }

    Command Make(Type type, Arguments arguments)
    {
        var command = (Command)_injector.Make(type, arguments.Afresh());
        _injector.Inject(command, arguments.Afresh());
        return command;
    }
}

/// <summary>A signal's arguments, given out by type: two of one type go to two takers in order.</summary>
sealed class Arguments(Type[] types, object?[] values)
{
    public static readonly Arguments None = new([], []);

    readonly bool[] _taken = new bool[types.Length];

    public Arguments Afresh() => new(types, values);

    public bool TryTake(Type wanted, out object? value)
    {
        for (var i = 0; i < types.Length; i++)
        {
            if (!_taken[i] && wanted.IsAssignableFrom(types[i]))
            {
                _taken[i] = true;
                value = values[i];
                return true;
            }
        }
        value = null;
        return false;
    }
}
