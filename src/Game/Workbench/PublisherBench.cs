using SnowTown.Publishing.Sdk;

namespace SnowTown.Workbench;

/// <summary>The clip and a page alone, for developers: <c>start scene=PresentBench</c>, <c>start scene=PageBench</c>.</summary>
static class PublisherBench
{
    [Scene("PresentBench")]
    static void Present() => NVPCore.Publisher.RewardedAds.Show(watched => Log.Info($"watched: {watched}"));

    [Scene("PageBench")]
    static void Page()
    {
        NVPCore.IncludedServices.interstitials = true;
        NVPCore.Publisher.Pages.Show(() => Log.Info("closed"));
    }
}
