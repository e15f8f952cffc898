/*
 * Registers one test after injection that reports whether any item can be bought now; either
 * answer is valid, so the result is always Inconclusive.
 */
using SnowTown.Presentation.TestSuites;

namespace SnowTown.Backstage.Economy.Store;

public sealed class StoreTestSuite : TestSuite
{
    [Inject] public IStoreManager storeManager { get; set; } = null!;

    [AfterInjection]
    public void SetUp() => AddTest(
        report => report(new(TestCaseResultCode.Inconclusive,
            storeManager.AnyItemAvailableToBuy(CurrencyType.AutoDetect).ToString())),
        "Any Item Available To Buy", "Returns True/False", isPreconditionMet: true, "");
}
