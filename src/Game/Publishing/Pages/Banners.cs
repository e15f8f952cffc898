/*
 * Turns the banner events of the SDK into promises and signals for the game. Show and Hide hand
 * out a promise and ask the service; the answer comes back through OrkaEventSystem to Change,
 * which settles that promise and dispatches the signal. OrkaBannersDebug is the service here: it
 * switches a plain strip on or off and raises the events itself. Init must have run before any
 * event can be heard.
 */
using SnowTown.Look;
using SnowTown.Publishing.Sdk;
using SnowTown.Publishing.Services;

namespace SnowTown.Publishing.Pages;

/// <summary>Strips at the edge of the screen. Players never see one; developers have <see cref="OrkaBannersDebug"/>.</summary>
public sealed class OrkaBannerAdsProvider : IBannerAds
{
    /// <summary>
    /// Each stands for the next event of its kind; callers who ask before it share the same
    /// promise.
    /// </summary>
    Promise showBannersPromise = new(), hideBannersPromise = new();

    [Inject] public BannerAdsShownSignal bannerAdsShownSignal { get; set; } = null!;
    [Inject] public BannerAdsHiddenSignal bannerAdsHiddenSignal { get; set; } = null!;

    [Inject] public BannerAdsWillDisplaySignal bannerAdsWillDisplaySignal { get; set; } = null!;
    [Inject] public BannerAdsClosedSignal bannerAdsClosedSignal { get; set; } = null!;

    public bool IsShowing { get; private set; }

    static OrkaBannersDebug? Service => ORKAMgr.Instance.GetBannersService();

    [AfterInjection]
    public void Init()
    {
        OrkaEventSystem.Instance!.onBannerShownEvent += () => Change(true, ref showBannersPromise, bannerAdsShownSignal);
        OrkaEventSystem.Instance.onBannerWillDisplayEvent += bannerAdsWillDisplaySignal.Dispatch;
        OrkaEventSystem.Instance.onBannerCloseEvent += bannerAdsClosedSignal.Dispatch;
        OrkaEventSystem.Instance.onBannerHiddenEvent += () => Change(false, ref hideBannersPromise, bannerAdsHiddenSignal);
    }

    public Promise Show()
    {
        Log.Info("OrkaBannerAdsProvider: showing banner ads");
        // Taken before the service is called, because the event can arrive within that call and
        // put a new promise in the field.
        var shown = showBannersPromise;
        Service?.Show();
        return shown;
    }

    public Promise Hide()
    {
        Log.Info("OrkaBannerAdsProvider: hiding banner ads");
        var hidden = hideBannersPromise;
        Service?.Hide();
        return hidden;
    }

    public bool IsActive() => Service != null;
    public bool IsAlignedToTop() => false;
    public float GetAdHeight() => Service != null ? OrkaBannersDebug.AdHeight : 0;
    /// <summary>
    /// A fraction of the screen despite its name: 60 on a height of 1200 gives 0.05.
    /// </summary>
    public float GetAdHeightInPercentage() => GetAdHeight() / Screen.Height;

    void Change(bool isShowing, ref Promise promise, Signal signal)
    {
        // Field and flag change first, so that listeners read the new IsShowing and a request made
        // from within them gets a fresh promise.
        var settled = promise;
        (promise, IsShowing) = (new(), isShowing);
        settled.Resolve();
        signal.Dispatch();
    }
}

/// <summary>A strip without content, to see how screens make room for one.</summary>
public sealed class OrkaBannersDebug : OrkaSingleton<OrkaBannersDebug>
{
    public const float AdHeight = 60;
    const int AboveScenes = 400;

    /// <summary>
    /// Built on first use, by Show or Hide.
    /// </summary>
    SceneObject Strip => field ??= MakeStrip();

    public void Show()
    {
        OrkaEventSystem.Instance?.onBannerWillDisplay();
        Strip.ActiveSelf = true;
        OrkaEventSystem.Instance?.onBannerShown();
    }

    public void Hide()
    {
        Strip.ActiveSelf = false;
        OrkaEventSystem.Instance?.onBannerHidden();
    }

    SceneObject MakeStrip()
    {
        Object.Add<Canvas>(canvas => canvas.Order = AboveScenes);
        // The inset from the top leaves just AdHeight at the lower edge.
        var strip = Object.Child("Strip").Filling(top: Screen.Height - AdHeight);
        strip.Add<Picture>(ground => ground.Color = Palette.Stone.ToColor());
        Ui.Text(strip, "Text", "Banner !", Ui.Small).Filling();
        return strip;
    }
}
