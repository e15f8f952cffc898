namespace Injection;

/// <summary>What joins a context: gets its marked properties filled.</summary>
public interface IView
{
    bool RequiresContext { get; set; }
    bool RegisteredWithContext { get; set; }
    bool AutoRegisterWithContext { get; }
}

/// <summary>A set of bindings and commands. The first context's shared bindings are seen by all later ones.</summary>
public class Context
{
    public static Context? First { get; private set; }

    public Context(object? view = null)
    {
        View = view;
        Injector = new Injector(First?.Injector.Common ?? new CommonBindings());
        Commands = new Commands(Injector);
        First ??= this;
    }

    public object? View { get; }
    public Injector Injector { get; }
    public Commands Commands { get; }

    /// <summary>Forgets the first context; every run of the program begins with this.</summary>
    public static void Reset() => First = null;

    public void AddView(IView view)
    {
        Injector.Inject(view);
        view.RegisteredWithContext = true;
    }

    public void RemoveView(IView view) => view.RegisteredWithContext = false;

    public void Remove()
    {
        if (First == this)
            First = null;
    }
}
