/*
 * Puts a view that makes room for banners on a plain object and plays the banner service itself,
 * with a stub and hand-sent signals.
 */
using SnowTown.Look;
using SnowTown.Playing;
using SnowTown.Publishing.Pages;
using SnowTown.Publishing.Services;

namespace GameTests.Presentation;

public class BannerRoomTests
{
    /// <summary>
    /// A banner that is not aligned to the top; its two heights agree for a picture 768 high.
    /// </summary>
    sealed class Strip : IBannerAds
    {
        public bool IsShowing { get; set; }
        public Promise Show() => new();
        public Promise Hide() => new();
        public bool IsAlignedToTop() => false;
        public float GetAdHeight() => 76.8f;
        public float GetAdHeightInPercentage() => 0.1f;
        public bool IsActive() => true;
    }

    [Fact]
    public void AThingMakesRoomForAsLongAsABannerShows()
    {
        using var game = Player.Start(new() { Scene = "Workbench" });
        var thing = SceneObject.FindFirst<Canvas>()!.Object.Child("Thing").Sized(10, 10).At(0, 20);
        var strip = new Strip();
        var view = thing.Add<AdjustToBannersHeightView>();
        view.bannerAds = strip;
        game.Wait(0.1f);
        Assert.Equal(20, thing.Area.Position.Y);
        // The flag changes before the signal goes out, so whoever asks during the signal finds the
        // new state. 20 + 76.8 gives 96.8.
        strip.IsShowing = true;
        view.bannerAdsShownSignal.Dispatch();
        Assert.Equal(96.8f, thing.Area.Position.Y, 0.01f);
        strip.IsShowing = false;
        view.bannerAdsHiddenSignal.Dispatch();
        Assert.Equal(20, thing.Area.Position.Y, 0.01f);
    }
}
