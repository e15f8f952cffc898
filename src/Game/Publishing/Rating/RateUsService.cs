/*
 * Puts the game's own conditions, an active service and a configured page, in front of
 * OrkaRateUsService. Without that service the point methods and ShouldShowRateUs answer false, and
 * Show does nothing.
 */
using SnowTown.Data.Parameters;
using SnowTown.Publishing.Sdk;
using SnowTown.Publishing.Services;

namespace SnowTown.Publishing.Rating;

/// <summary>Asks for a rating only where there is a page to give it on.</summary>
public sealed class RateUsService : IRateUsService
{
    bool serviceActive = true;

    [Inject] public GeneralParameterConfigModel generalParameters { get; set; } = null!;

    static OrkaRateUsService? orkaRateUs => ORKAMgr.Instance.GetRateUs();

    string Page => generalParameters.GetString("RateUsUrl");

    public bool NeverShow => !ShouldShowRateUs();

    public bool SmallSatisfactionPointReached() => orkaRateUs?.SmallSatisfactionPointReached() == true;
    public bool LargeSatisfactionPointReached() => orkaRateUs?.LargeSatisfactionPointReached() == true;
    /// <summary>
    /// The order matters: a yes from orkaRateUs resets the points, so it is asked last, when
    /// nothing else can still refuse.
    /// </summary>
    public bool ShouldShowRateUs() => serviceActive && Page != "" && orkaRateUs?.ShouldShowRateUs() == true;
    public void Show(bool userAction) => orkaRateUs?.Show(Page);

    public void DialogResultEvent(RateUsDialogResult result, bool neverShow, bool userAction)
    {
        if (result == RateUsDialogResult.Rate)
            Show(userAction);
        // Independent of the result, so one answer can both open the page and end the asking.
        if (neverShow)
            orkaRateUs?.NeverShow();
    }

    public void SetActive(bool active) => serviceActive = active;
}
