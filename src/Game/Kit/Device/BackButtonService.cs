/*
 * Turns the release of Escape into a question to the registered listeners. OnFrame lets the core
 * services have the press first; only if OnBackPressed returns false does AskListeners go from the
 * last added to the first, until one returns true.
 */
using SnowTown.Foundation.Tasks;
using SnowTown.Kernel.Services;
using SnowTown.Presentation;
using SnowTown.Presentation.BackButton;
using SnowTown.Publishing.Services;

namespace SnowTown.Kit.Device;

/// <summary>Asks the newest listener first when the back key is let go.</summary>
public sealed class BackButtonService : MainView, IBackButtonService
{
    readonly List<IBackButtonListener> _listeners = [];

    [Inject] public IOrkaCoreServices orkaCoreServices { get; set; } = null!;

    public void AddListener(IBackButtonListener listener) => _listeners.Add(listener);
    public void RemoveListener(IBackButtonListener listener) => _listeners.Remove(listener);
    public void DefaultBackButtonAction() => App.Quit();
    public ITask GetInitializer(IServiceResolver resolver) =>
        resolver.TaskFactory.FromEnumerableAction(EnumerableAction.NullAction);

    protected override void OnFrame()
    {
        if (Keys.Released(Key.Escape) && !orkaCoreServices.OnBackPressed())
            AskListeners();
    }

    // Over a copy: one that is asked may send others away.
    void AskListeners()
    {
        foreach (var listener in _listeners.AsEnumerable().Reverse().ToList())
        {
            // With A, B and C added in that order, C is asked first. If C removes B and returns
            // false, B is still in the copy but is skipped, and A comes next.
            if (_listeners.Contains(listener) && listener.HandleBackButtonPress())
                return;
        }
    }
}
