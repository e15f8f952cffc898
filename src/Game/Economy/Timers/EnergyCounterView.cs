/*
 * Shows the state of EnergySystemService in two rhythms. Refresh redraws the amount and the
 * pictures whenever energy was charged or consumed, and Count rewrites the remaining time every
 * second, since time passes without a signal.
 */
using SnowTown.Presentation;

namespace SnowTown.Economy.Timers;

/// <summary>How much energy there is, and when the next one comes.</summary>
public sealed class EnergyCounterView : MainView
{
    public List<SceneObject> fullEnergyList = [];
    public List<SceneObject> partialEnergyList = [];
    public List<SceneObject> emptyEnergyList = [];
    public Label energyCounter = null!;
    public Label timerCounter = null!;

    [Inject] public EnergySystemService energySystemService { get; set; } = null!;
    [Inject] public EnergyChargeCompleteSignal energyChargeCompleteSignal { get; set; } = null!;
    [Inject] public EnergyConsumedCompleteSignal energyConsumedCompleteSignal { get; set; } = null!;

    protected override void AddListeners()
    {
        Listen(energyChargeCompleteSignal, Refresh);
        Listen(energyConsumedCompleteSignal, Refresh);
        // The signals only tell of changes, so the first state has to be drawn by hand.
        Refresh();
        Run(Count());
    }

    void Refresh()
    {
        // Exactly one of the three lists is visible afterwards. Empty wins: if the service
        // reported full and empty at once, only the empty list would show.
        var (full, empty) = (energySystemService.IsEnergyFull, energySystemService.IsEnergyEmpty);
        energyCounter.Text = energySystemService.EnergyAmount.ToString();
        fullEnergyList.ForEach(part => part.ActiveSelf = full && !empty);
        partialEnergyList.ForEach(part => part.ActiveSelf = !full && !empty);
        emptyEnergyList.ForEach(part => part.ActiveSelf = empty);
    }

    IEnumerator Count()
    {
        // Has no end of its own; it writes first and waits afterwards, so the text is there from
        // the start.
        while (true)
        {
            timerCounter.Text = energySystemService.IsEnergyFull ? "Full" : energySystemService.TimeLeftUntilNextCharge();
            yield return Wait.Seconds(1);
        }
    }
}
