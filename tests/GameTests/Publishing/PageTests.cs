/*
 * Plays the game up to the cover page and checks how publisher pages and banners announce
 * themselves. The constructor subscribes to the two interstitial signals once the scene stands,
 * and the listeners append to _reports, so each test reads the order of events from that one list.
 * Dispose closes the game first and reads the journal afterwards, which lets an error logged while
 * closing fail the test as well.
 */
using SnowTown.Playing;
using SnowTown.Publishing.Pages;
using SnowTown.Publishing.Sdk;
using SnowTown.Publishing.Services;
using SnowTown.Start.Application;
using SnowTown.Start.Bindings;

namespace GameTests.Publishing;

public sealed class PageTests : IDisposable
{
    readonly Player _game = Player.Start();
    readonly List<string> _reports = [];

    public PageTests()
    {
        _game.Until("scene CoverPage");
        Get<InterstitialShownSignal>().Add(result => _reports.Add($"shown {result.success}"));
        Get<InterstitialDoneSignal>().Add(result => _reports.Add($"done {result.success}"));
    }

    public void Dispose()
    {
        _game.Dispose();
        Assert.Empty(_game.Journal.Errors);
    }

    static T Get<T>() => GameApplication.Instance!.ModuleContainer.Get<ContextRoot>()!.context!.Injector.Get<T>()!;

    [Fact]
    public void PlayersSeeNoPagesAndNobodyWaitsForOne()
    {
        // No Wait follows, so both refusals have to arrive before Dispatch returns.
        Get<RequestInterstitialSignal>().Dispatch(null);
        Assert.Equal(["shown False", "done False"], _reports);

        var page = Get<ILocationManager>().Get(ApplicationLocation.MoreApps);
        page.Closed.Add(result => _reports.Add($"closed {result.success}"));
        page.Open(null, -1);
        Assert.Equal("closed False", _reports[^1]);
    }

    [Fact]
    public void ScreensMakeRoomForABannerWhileItShows()
    {
        var banners = Get<IBannerAds>();
        Assert.False(banners.IsActive());
        new SceneObject("Banner").Add<OrkaBannersDebug>();
        // The callbacks note the state at the moment each promise resolves; the height is rounded
        // to two digits, so 0.08 stands for a share of the screen.
        banners.Show().Then(() => _reports.Add($"up {banners.IsShowing} {banners.GetAdHeightInPercentage():0.00}"));
        banners.Hide().Then(() => _reports.Add($"down {banners.IsShowing}"));
        Assert.Equal(["up True 0.08", "down False"], _reports);
    }

    [Fact]
    public void ATestBuildShowsAPageUntilItIsClosed()
    {
        // Has to be set before the request: without it the same Dispatch reports False twice, as
        // the first test shows.
        NVPCore.IncludedServices.interstitials = true;
        Get<RequestInterstitialSignal>().Dispatch(null);
        // Shown is reported at once, while done has to wait for the tap on the close button.
        Assert.Equal(["shown True"], _reports);
        _game.Wait(1.2f);
        _game.Tap("PublisherScreen/WinterPage/CloseButton");
        _game.Wait(0.1f);
        Assert.Equal(["shown True", "done True"], _reports);
        Assert.Null(Interface.OnlyBelow);
    }
}
