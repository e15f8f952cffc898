namespace SnowTown.Publishing.Services;

public sealed class BannerAdsShownSignal : Signal;
public sealed class BannerAdsHiddenSignal : Signal;

public interface IBannerAds
{
    bool IsShowing { get; }
    Promise Show();
    Promise Hide();
    bool IsAlignedToTop();
    float GetAdHeight();

    /// <summary>Share of the screen's height, 0 to 1.</summary>
    float GetAdHeightInPercentage();
    bool IsActive();
}

/// <summary>Claims to show a banner without height, so that nothing moves out of its way.</summary>
public sealed class NullBannerAds : IBannerAds
{
    public bool IsShowing => true;
    public Promise Show() => new();
    public Promise Hide() => new();
    public bool IsAlignedToTop() => false;
    public float GetAdHeight() => 0;
    public float GetAdHeightInPercentage() => 0;
    public bool IsActive() => false;
}
