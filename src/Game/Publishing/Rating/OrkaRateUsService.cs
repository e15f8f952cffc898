/*
 * Decides whether the question for a rating may be asked, and leads to the rating page. The game
 * reports good moments through the two point methods, which first check for a new version and then
 * ask ShouldShow. Points, refusal and time of the last showing are fields loaded from preferences
 * at construction. Show stores the time and hands over to NVPRateUs, which logs the press and
 * opens the page or a notice that there is no connection.
 */
using System.Globalization;
using SnowTown.Publishing.Sdk;

namespace SnowTown.Publishing.Rating;

/// <summary>
/// When parents may be asked: never again once they said so, and not twice within minutes. Points for good moments count up
/// to a threshold, which is 0; a new version begins to count anew.
/// </summary>
public sealed class OrkaRateUsService : IOrkaService
{
    const string NeverKey = "NVPRateUsNeverShow", PointsKey = "satisfactionPoints", DisplayedKey = "lastDisplayed",
        VersionKey = "lastUpdatedVersion";
    const int _coolDown = 3;   // minutes
    const int _satisfactionPointsThreshold = 0;

    int _satisfactionPoints = Preferences.Get(PointsKey, 0);
    bool _neverShow = Preferences.Get(NeverKey, 0) == 1;
    /// <summary>
    /// A missing or unreadable time becomes MinValue, so long ago that the cool-down is over.
    /// </summary>
    DateTime _lastDisplayed =
        DateTime.TryParse(Preferences.Get(DisplayedKey, ""), CultureInfo.InvariantCulture, out var shown)
            ? shown
            : DateTime.MinValue;

    /// <summary>A yes uses up the points.</summary>
    public bool ShouldShowRateUs() => ShouldShow(resetPoints: true);

    public bool SmallSatisfactionPointReached()
    {
        // Must come before the point is added: on a new version it sets the points to 0 and would
        // wipe out the new one.
        UpdateInfo();
        _satisfactionPoints++;
        return ShouldShow(resetPoints: false);
    }

    public bool LargeSatisfactionPointReached()
    {
        UpdateInfo();
        // Lifts the points past the threshold in one step, whatever they were, but a refusal for
        // good or a running cool-down still holds.
        _satisfactionPoints = _satisfactionPointsThreshold + 1;
        return ShouldShow(resetPoints: false);
    }

    public void Show(string page)
    {
        _lastDisplayed = Clock.Date;
        Preferences.Set(DisplayedKey, _lastDisplayed.ToString(CultureInfo.InvariantCulture));
        Preferences.Save();
        NVPRateUs.Button(page);
    }

    public void NeverShow()
    {
        _neverShow = true;
        Preferences.Set(NeverKey, 1);
        Preferences.Save();
    }

    bool ShouldShow(bool resetPoints)
    {
        // The first reason that applies is the one logged. A gap of 2 minutes refuses, one of 3
        // passes. Duration drops the sign, so a clock set back by an hour counts as 60 minutes and
        // not as -60. With the threshold at 0, 0 points already pass.
        var refusal = _neverShow ? "_neverShow = true"
            : (Clock.Date - _lastDisplayed).Duration().TotalMinutes < _coolDown ? "CoolDown is not over"
            : _satisfactionPoints < _satisfactionPointsThreshold
                ? $"_satisfactionPoints '{_satisfactionPoints}' < _satisfactionPointsThreshold '{_satisfactionPointsThreshold}'"
            : null;
        if (refusal != null)
            Log.Info($"ShouldShow return false since {refusal}");
        else if (resetPoints)
            ResetPoints();
        return refusal == null;
    }

    void ResetPoints()
    {
        _satisfactionPoints = 0;
        Preferences.Set(PointsKey, 0);
    }

    /// <summary>1.2.3 counts as 123.</summary>
    void UpdateInfo()
    {
        // The version must consist of digits and dots, or int.Parse throws. With 123 stored, 1.2.4
        // gives 124, which is stored and resets the points; 1.2.3 again changes nothing. The
        // default of -1 makes a first run count as new.
        var version = int.Parse(App.Version.Replace(".", ""), CultureInfo.InvariantCulture);
        if (Preferences.Get(VersionKey, -1) >= version)
            return;
        Preferences.Set(VersionKey, version);
        ResetPoints();
    }
}

/// <summary>The way to the page where parents rate the game.</summary>
public static class NVPRateUs
{
    public static void Button(string page)
    {
        var isConnected = NVPCore.IsConnectedToTheInternet();
        Log.Info("NVPRateUs::Button:");
        // Logged before the branch, so presses without a connection are counted too.
        ORKAMgr.Instance.GetAnalyticsService()?.LogEvent(7, "rateUsButton", new()
        {
            ["showrateus"] = isConnected,
            ["never"] = false,
            ["later"] = false,
            ["noInternet"] = !isConnected,
            ["response"] = isConnected ? "rate" : "NA",
        }, timed: false);
        if (isConnected)
            App.Open(page);
        else
            SocialNotConnectedCanvas.Show(SocialNotConnectedCanvas.RateUs);
    }
}
