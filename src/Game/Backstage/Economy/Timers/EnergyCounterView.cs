/*
 * Shows the energy amount, one of three pictures and the time to the next charge. Refresh redraws
 * them on either energy signal and on enabling, while the Count routine renews the time text each
 * second. That routine does more than display: TimeLeftUntilNextCharge adds the energy that has
 * come due, and the signal it sends then leads back into Refresh.
 */
using SnowTown.Look;
using SnowTown.Presentation;

namespace SnowTown.Backstage.Economy.Timers;

/// <summary>How much energy there is, and when the next one comes.</summary>
public sealed class EnergyCounterView : MainView
{
    const string Full = "Full";

    public List<SceneObject> fullEnergyList = [];
    public List<SceneObject> partialEnergyList = [];
    public List<SceneObject> emptyEnergyList = [];
    public Label energyCounter = null!;
    public Label timerCounter = null!;

    [Inject] public EnergySystemService energySystemService { get; set; } = null!;
    [Inject] public EnergyChargeCompleteSignal energyChargeCompleteSignal { get; set; } = null!;
    [Inject] public EnergyConsumedCompleteSignal energyConsumedCompleteSignal { get; set; } = null!;

    /// <summary>A whole flash, a small one, or its shadow; beside it the number and the time.</summary>
    public static EnergyCounterView Build(SceneObject parent, string name = "Energy")
    {
        var pill = Ui.Pill(parent, name, 250);
        var (full, partial) = (Ui.Icon(pill, "Full", "energy", 70), Ui.Icon(pill, "Partial", "energy", 50));
        var empty = Ui.Picture(pill, "Empty", Sprites.Ghost("energy"), 60, 60);
        // All three pictures share one place, as Refresh shows exactly one at a time.
        foreach (var look in new[] { full, partial, empty })
            look.At(Corner.Left, 18, 1);
        var amount = Ui.Write(pill.Child("Amount").Filling(), "", Ui.Heading with { Size = 32 }, Palette.White,
            new(56, 2, 140, 4));
        var time = Ui.Write(pill.Child("Time").Filling(), "", Ui.Small, Palette.White, new(110, 2, 16, 4));
        return pill.Add<EnergyCounterView>(view =>
        {
            (view.energyCounter, view.timerCounter) = (amount, time);
            (view.fullEnergyList, view.partialEnergyList, view.emptyEnergyList) =
                ([full.Object], [partial.Object], [empty.Object]);
        });
    }

    protected override void AddListeners()
    {
        Listen(energyChargeCompleteSignal, Refresh);
        Listen(energyConsumedCompleteSignal, Refresh);
    }

    protected override void OnEnabled()
    {
        Refresh();
        Run(Count());
    }

    void Refresh()
    {
        // Empty outranks full below, so that with a maximum of 0 just the shadow is shown.
        var (full, empty) = (energySystemService.IsEnergyFull, energySystemService.IsEnergyEmpty);
        energyCounter.Text = energySystemService.EnergyAmount.ToString();
        // Otherwise the text is left to Count, which writes the remaining time on its next pass.
        if (full)
            timerCounter.Text = Full;
        fullEnergyList.ForEach(part => part.ActiveSelf = full && !empty);
        partialEnergyList.ForEach(part => part.ActiveSelf = !full && !empty);
        emptyEnergyList.ForEach(part => part.ActiveSelf = empty);
    }

    IEnumerator Count()
    {
        while (true)
        {
            // While the energy is full the service is not asked, as there is no next charge to
            // count down to.
            timerCounter.Text = energySystemService.IsEnergyFull ? Full : energySystemService.TimeLeftUntilNextCharge();
            yield return Wait.Seconds(1);
        }
    }
}
