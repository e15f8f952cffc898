/*
 * Remembers the height at which its object starts and sets it anew, with or without the banner's
 * height, whenever a banner is shown or hidden.
 */
using SnowTown.Presentation;
using SnowTown.Publishing.Services;

namespace SnowTown.Publishing.Pages;

/// <summary>Lifts its object above a banner for as long as one shows.</summary>
public sealed class AdjustToBannersHeightView : GameView
{
    float originalY;

    [Inject] public IBannerAds bannerAds { get; set; } = null!;
    [Inject] public BannerAdsShownSignal bannerAdsShownSignal { get; set; } = null!;
    [Inject] public BannerAdsHiddenSignal bannerAdsHiddenSignal { get; set; } = null!;

    public void UpdatePosition()
    {
        // The provider gives a fraction, not a percentage.
        var lift = bannerAds.IsShowing ? bannerAds.GetAdHeightInPercentage() * Screen.Height : 0;
        Object.Area.Position = Object.Area.Position with { Y = originalY + lift };
    }

    protected override void OnStart()
    {
        base.OnStart();
        // Read before the first lift; read afterwards, a showing banner would count twice.
        originalY = Object.Area.Position.Y;
        UpdatePosition();
    }

    protected override void AddListeners()
    {
        Listen(bannerAdsShownSignal, UpdatePosition);
        Listen(bannerAdsHiddenSignal, UpdatePosition);
    }
}
