namespace SnowTown.Publishing.Services;

/// <summary>Short clips that earn the player something when watched to the end.</summary>
public interface IRewardedAds
{
    /// <summary>True when the clip was watched to its end.</summary>
    Promise<bool> ShowAd();
    bool IsAdReady();
    bool IsAdPlaying();
}

/// <summary>Always ready, never watched.</summary>
public sealed class NullRewardedAds : IRewardedAds
{
    readonly Promise<bool> _unwatched = new();

    public NullRewardedAds() => _unwatched.Resolve(false);

    public Promise<bool> ShowAd() => _unwatched;
    public bool IsAdReady() => true;
    public bool IsAdPlaying() => false;
}
