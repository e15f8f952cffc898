using SnowTown.Presentation;
using SnowTown.Publishing.Services;

namespace SnowTown.Publishing.Pages;

/// <summary>For buttons with which developers try the publisher's pages by hand.</summary>
public sealed class VireoDemo : GameView
{
    [Inject] public IBannerAds bannerAds { get; set; } = null!;
    [Inject] public RequestInterstitialSignal requestInterstitialSignal { get; set; } = null!;

    public void ShowBanners() => bannerAds.Show();
    public void HideBanners() => bannerAds.Hide();
    public void ShowInterstitial() => requestInterstitialSignal.Dispatch(null);
}
