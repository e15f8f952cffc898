/*
 * Gives each request and event about pages, the shelf and banners a type of its own, by which it
 * can be injected; ShowInterstitialCommand dispatches the two that carry a LocationResult, the
 * others are plain notices or requests.
 */
using SnowTown.Publishing.Services;

namespace SnowTown.Publishing.Pages;

public sealed class RequestInterstitialSignal : Signal<ApplicationLocation?>;   // none: between scenes
public sealed class InterstitialShownSignal : Signal<LocationResult>;           // also when it couldn't be shown
public sealed class InterstitialDoneSignal : Signal<LocationResult>;
public sealed class OrkaSessionStartSignal : Signal;
public sealed class OrkaRestartAppSignal : Signal;
public sealed class RequestAppShelfSignal : Signal;
public sealed class RequestBannersSignal : Signal;
public sealed class BannerAdsWillDisplaySignal : Signal;
public sealed class BannerAdsClosedSignal : Signal;
