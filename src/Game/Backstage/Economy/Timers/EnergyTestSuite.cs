/*
 * Registers two tests after injection, one spending and one charging a single energy.
 */
using SnowTown.Presentation.TestSuites;

namespace SnowTown.Backstage.Economy.Timers;

public sealed class EnergyTestSuite : TestSuite
{
    [Inject] public EnergySystemService energySystemService { get; set; } = null!;

    [AfterInjection]
    public void SetUp()
    {
        Add("Consume Energy", () => energySystemService.ConsumeEnergy(1));
        Add("Charge Energy", () => energySystemService.ChargeEnergy(1, allowOvercharge: false));
    }

    void Add(string description, Action deed) => AddTest(report =>
    {
        // Success means only that the deed did not throw; a charge skipped because energy is full
        // passes too.
        deed();
        report(new(TestCaseResultCode.Success, "Success!"));
    }, description, "", isPreconditionMet: true, "");
}
