using SnowTown.Kernel.Services;

namespace SnowTown.Presentation.BackButton;

public interface IBackButtonListener
{
    void SubscribeToBackButtonEvent();
    void UnSubscribeFromBackButtonEvent();

    /// <summary>True when handled: nobody older is asked then.</summary>
    bool HandleBackButtonPress();
}

public interface IBackButtonService : IService
{
    void AddListener(IBackButtonListener listener);
    void RemoveListener(IBackButtonListener listener);

    /// <summary>Leaves the game. For listeners that know nothing better.</summary>
    void DefaultBackButtonAction();
}

public sealed class NullBackButtonService : NullService, IBackButtonService
{
    public void AddListener(IBackButtonListener listener)
    {
    }

    public void RemoveListener(IBackButtonListener listener)
    {
    }

    public void DefaultBackButtonAction()
    {
    }
}
