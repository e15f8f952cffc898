/*
 * Compares a list of requirements with what the currency, inventory and progress models hold,
 * asking the one that fits each type. Those that fail are gathered and sent in a single signal,
 * and the answer is true only if there are none.
 */
using SnowTown.Data.Elements;
using SnowTown.Data.Progress;

namespace SnowTown.Backstage.Economy.Owned;

public sealed class RestrictionsNotMetSignal : Signal<List<GameElementData>>;   // those that failed

/// <summary>Whether the player has what something asks for: at least so much money, so many things, so much progress.</summary>
public sealed class RestrictionVerifier
{
    [Inject] public CurrencyStateModel currencyStateModel { get; set; } = null!;
    [Inject] public InventoryStateModel inventoryStateModel { get; set; } = null!;
    [Inject] public ProgressStateModel progressStateModel { get; set; } = null!;
    [Inject] public RestrictionsNotMetSignal restrictionsNotMetSignal { get; set; } = null!;

    public bool VerifyRestrictions(IEnumerable<GameElementData> restrictions)
    {
        // The whole list is checked, not just up to the first failure, so the signal can name
        // everything that is lacking. An empty list is met and sends nothing.
        var failed = restrictions.Where(restriction => !IsMet(restriction)).ToList();
        if (failed.Count > 0)
            restrictionsNotMetSignal.Dispatch(failed);
        return failed.Count == 0;
    }

    /// <summary>
    /// A type that none of the three models answers for counts as met.
    /// </summary>
    bool IsMet(GameElementData restriction) => restriction.type switch
    {
        GameElementType.Currency => currencyStateModel.VerifyRestriction(restriction),
        GameElementType.Item => inventoryStateModel.VerifyRestriction(restriction),
        GameElementType.State => progressStateModel.VerifyRestriction(restriction),
        _ => true,
    };
}
