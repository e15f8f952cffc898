/*
 * Registers a scene that opens the clip through the publisher's rewarded ads and logs the answer,
 * so the usual route is tried.
 */
namespace SnowTown.Publishing.Local;

/// <summary>The clip alone, for developers: <c>start scene=PresentBench</c>.</summary>
static class PresentBench
{
    [Scene("PresentBench")]
    static void Build() => new SceneObject("Starter").Add<Starter>();

    sealed class Starter : SceneComponent
    {
        protected override void OnStart() => Sdk.NVPCore.Publisher.RewardedAds.Show(watched => Log.Info($"watched: {watched}"));
    }
}
