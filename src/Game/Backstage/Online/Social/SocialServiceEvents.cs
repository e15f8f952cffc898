/*
 * Passes the outcome of the first sign-in on as a signal, together with the player's social id. If
 * the service is authenticated when injection ends, Init reports that at once; otherwise it waits
 * for the service's event.
 */
using SnowTown.Foundation.Logging;
using SnowTown.Publishing.Services;

namespace SnowTown.Backstage.Online.Social;

public sealed class SocialServiceAuthenticateSignal : Signal<bool, string>;   // whether she is signed in, and her id

/// <summary>Tells once how the first sign-in went.</summary>
public sealed class SocialServiceEvents
{
    [Inject] public SocialServiceAuthenticateSignal authenticateSignal { get; set; } = null!;
    [Inject] public ISocialService socialService { get; set; } = null!;

    [AfterInjection]
    public void Init()
    {
        if (socialService.IsAuthenticated)
            OnAuthenticate(true);
        else
            socialService.onAuthenticateEvent += OnAuthenticate;
    }

    void OnAuthenticate(bool res)
    {
        CoreLogger.LogDebug(nameof(SocialServiceEvents), $"OnAuthenticate {res}");
        // One report is enough, even if it is a failure, so later events go unheard. When Init
        // calls directly nothing was subscribed, and removing an absent handler does no harm.
        socialService.onAuthenticateEvent -= OnAuthenticate;
        authenticateSignal.Dispatch(res, socialService.SocialId);
    }
}
