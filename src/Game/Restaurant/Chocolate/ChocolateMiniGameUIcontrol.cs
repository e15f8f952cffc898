/*
 * Adds a back button to the shared mini-game screen. RestMiniGameChocolate decides when it shows,
 * through FrontStepShowSignal; a press goes out as FrontStepClickSignal, which the game answers by
 * returning to the creams.
 */
using SnowTown.Kit.Buttons;
using SnowTown.Restaurant.Frame;

namespace SnowTown.Restaurant.Chocolate;

/// <summary>With a way back to the step before.</summary>
public sealed class ChocolateMiniGameUIcontrol : MiniGameUIControl
{
    public const string FrontStep = "FrontStep";

    [Inject] public FrontStepShowSignal frontstepshowSignal { get; set; } = null!;
    [Inject] public FrontStepClickSignal frontstepClickSignal { get; set; } = null!;

    public SceneObject? frontButton { get; set; }

    protected override void OnStart()
    {
        base.OnStart();
        // Hidden until the game reaches the toppings.
        ControlFrontButton(false);
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(frontstepshowSignal, ControlFrontButton);
    }

    /// <summary>
    /// The assignment runs only if the button exists, so a screen without one is left alone.
    /// </summary>
    void ControlFrontButton(bool show) => _ = frontButton.Exists() && (frontButton.ActiveSelf = show);

    protected override void OnButtonClickWithButtonName(LumoUINormalButton button, string? pButtonName)
    {
        if (pButtonName == FrontStep)
            frontstepClickSignal.Dispatch();
        else
            base.OnButtonClickWithButtonName(button, pButtonName);
    }
}
