using System.Runtime.CompilerServices;
using SnowTown.Kernel.Application;
using SnowTown.Kernel.Contexts;

namespace SnowTown.Presentation;

/// <summary>
/// The base of everything on the screen that works with the rest of the game. It joins the game's context when it wakes:
/// from then on its marked properties are filled and its listeners are added; both end with the view.
/// </summary>
public abstract class GameView : SceneComponent, IView
{
    public enum ViewType
    {
        GameView = 0,
        MainView = 1,
    }

    bool _isRegisterFired;
    Context? _context;
    Action? _stopListening;

    [Inject] public StartSignal startSignal { get; set; } = null!;
    [Inject] public StartSceneSignal sceneStartSignal { get; set; } = null!;
    [Inject] public GameStateModel gameStateModel { get; set; } = null!;
    [Inject] public ILogger logger { get; set; } = null!;

    /// <summary>The class name; empty until the view has joined a context.</summary>
    public string Tag { get; set; } = "";

    public bool RequiresContext { get; set; } = true;
    public bool RegisteredWithContext { get; set; }
    public virtual bool AutoRegisterWithContext => true;

    protected override void OnWake()
    {
        RegisterView();
        if (!RegisteredWithContext && AutoRegisterWithContext)
            Join(Object.Get<IContextView>(Search.Above)?.context);
        FireRegister();
    }

    protected override void OnStart()
    {
        if (!RegisteredWithContext && AutoRegisterWithContext)
        {
            Join(Object.Get<IContextView>(Search.Above)?.context ?? Context.First);
            if (!RegisteredWithContext && RequiresContext)
                Log.Error($"{GetType().Name} on {Object.Name} found no context to join");
        }
        FireRegister();
    }

    protected override void OnDestroyed()
    {
        try
        {
            if (RegisteredWithContext)
                OnUnRegister();
        }
        finally
        {
            StopListening();
        }
    }

    public virtual void RegisterView() => RegisterWithContextType(ViewType.GameView);

    public virtual void OnStartGame()
    {
    }

    public virtual void OnStartScene(string sceneName)
    {
    }

    protected virtual void OnRegister()
    {
        AddListeners();
        SetTag();
    }

    protected virtual void SetTag() => Tag = GetType().Name;

    protected virtual void OnUnRegister()
    {
        _context?.RemoveView(this);
        StopListening();
        RemoveListeners();
    }

    /// <summary>
    /// The place to call <see cref="Listen"/>. What is added otherwise is removed in <see cref="RemoveListeners"/>.
    /// </summary>
    protected virtual void AddListeners()
    {
    }

    protected virtual void RemoveListeners()
    {
    }

    /// <summary>Until this view ends.</summary>
    protected void Listen<TListener, TArguments>(SignalBase<TListener, TArguments> signal, TListener listener)
        where TListener : Delegate
        where TArguments : struct, ITuple
    {
        signal.Add(listener);
        _stopListening += () => signal.Remove(listener);
    }

    /// <inheritdoc cref="Listen{TListener,TArguments}"/>
    protected void Listen(Button button, Action listener)
    {
        button.Clicked += listener;
        _stopListening += () => button.Clicked -= listener;
    }

    void StopListening()
    {
        _stopListening?.Invoke();
        _stopListening = null;
    }

    public virtual void RegisterWithContextType(ViewType viewType)
    {
        if (RegisteredWithContext || IApplication.Instance?.Contexts is not { } root)
            return;
        if (viewType == ViewType.MainView)
            Join(root.context);
        else if (root.GameRoot != null)
            Join(root.GameRoot.context);
        else
            Log.Error("Error loading game context, Game Root (the bootstrap) is null");
    }

    void Join(Context? context)
    {
        _context = context;
        context?.AddView(this);
    }

    void FireRegister()
    {
        if (!RegisteredWithContext || _isRegisterFired)
            return;
        _isRegisterFired = true;
        OnRegister();
    }
}

/// <summary>A view of the framework's own context, for what works in every scene.</summary>
public abstract class MainView : GameView
{
    public override void RegisterView() => RegisterWithContextType(ViewType.MainView);
}
