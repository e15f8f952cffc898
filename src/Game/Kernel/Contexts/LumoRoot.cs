using SnowTown.Kernel.Application;

namespace SnowTown.Kernel.Contexts;

/// <summary>
/// The door to the game's context: what is bound here is found by every view, module and command of all contexts.
/// Nothing but <see cref="Context"/> works before the game has started.
/// </summary>
public sealed class LumoRoot
{
    static readonly PerRun<LumoRoot> _instance = new(() => new LumoRoot());

    Context? _context;

    LumoRoot()
    {
    }

    public static LumoRoot Instance => _instance.Value;

    /// <summary>Null until the application has built it.</summary>
    public static Context? Context =>
        Instance._context ??= IApplication.Instance?.Contexts?.GameRoot?.context;

    static Injector Injector =>
        Context?.Injector ?? throw new InvalidOperationException(
            "The game's context isn't there yet: the application hasn't started");

    /// <summary>Null when nothing is bound.</summary>
    public static T? GetInstance<T>(object? name = null) => Injector.Get<T>(name);

    public static Binding Bind<T>(object? name = null) => Name(Injector.Bind<T>().Shared(), name);
    public static Binding BindType<T, TClass>(object? name = null) where TClass : T => BindType<T>(typeof(TClass), name);
    public static Binding BindType<T>(Type type, object? name = null) => Name(Injector.Bind<T>().To(type).Shared(), name);
    public static Binding BindValue<T>(T value, object? name = null) => Name(Injector.Bind<T>().ToValue(value), name);
    public static void Unbind<T>(object? name = null) => Injector.Unbind<T>(name);

    public static CommandBinding BindCommand<TSignal, TCommand>(object? name = null)
        where TSignal : ISignal
        where TCommand : Command =>
        Context!.Commands.Bind<TSignal>(name).To<TCommand>();

    // The same, but what is bound already stays.
    public static Binding StuffBind<T>(object? name = null) => Injector.Find<T>(name) ?? Bind<T>(name);
    public static Binding StuffBindType<T, TClass>(object? name = null) where TClass : T =>
        Injector.Find<T>(name) ?? BindType<T, TClass>(name);
    public static Binding StuffBindType<T>(Type type, object? name = null) => Injector.Find<T>(name) ?? BindType<T>(type, name);
    public static Binding StuffBindValue<T>(T value, object? name = null) => Injector.Find<T>(name) ?? BindValue(value, name);

    static Binding Name(Binding binding, object? name)
    {
        binding.AcrossContexts();
        return name == null ? binding : binding.Named(name);
    }
}
